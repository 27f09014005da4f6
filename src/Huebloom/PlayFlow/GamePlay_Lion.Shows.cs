using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// His shows while one board goes and the next one comes, and his ways in and out.
public sealed partial class GamePlay_Lion
{
    private const string MemoryShows = "Memory_match/Transition/";
    private const float Outside = -300;

    /// <summary>The show before, 1 to 3. They take turns through all games.</summary>
    private static readonly Shared<int> LionTransationCount = new(0);

    /// <summary>He leans in from the side, or must not.</summary>
    private bool isAnimStart = true;

    public IEnumerator<Wait> LionTransation()
    {
        GoHome();
        LionTransationCount.Value = LionTransationCount % 3 + 1;
        Play("Dance_Reverse", State.Transacrion);
        yield return 0.3f;
        Node.Order = BeforeBoard;
        switch (LionTransationCount.Value)
        {
            case 1: FlyWithHat(); break;
            case 2: RunAndSkid(); break;
            default:
                yield return 0.1f;
                Play("Skateboard_1");
                break;
        }
        yield return 1;
    }

    private void FlyWithHat()
    {
        Play("Fan_On_Head_Step_1");
        Sound(FanInOutSound);
        Sound(FanSound, 0.05f);
    }

    private void RunAndSkid()
    {
        Play("Running_Animation");
        Sound(LionRun1, 0.1f);
        Sound(LionRun2, 0.6f);
        Sound(LionRun1, 1.1f);
        Sound(SkidSound, 1.6f);
        Run(SkidSmoke());
    }

    private IEnumerator<Wait> SkidSmoke()
    {
        yield return 1.58f;
        var smoke = ParticleSpawner.ParticlePool.Spawn("sket_smoke");
        smoke.SetParent(Node.Parent);
        smoke.ScreenPosition = Node.ScreenPosition + new Vector2(49, 6);
    }

    /// <summary>The memory games' shows: a merry walk and the wheels of a bus, in turn.</summary>
    public IEnumerator<Wait> LionTransationMemoryMatchColor()
    {
        GoHome();
        AnimState = State.Transacrion;
        LionTransationCount.Value = LionTransationCount == 1 ? 2 : 1;
        bool walks = LionTransationCount == 1;
        yield return 0.3f;
        Node.Order = BesideBoard;
        string show = MemoryShows + (walks ? "Pk_N_Fun_Walk_N_Loop_T" : "Pk_N_Wheels_On_The_Bus_02");
        var player = LionSkeletonAnimation.Player;
        player.Set(show + "_P");
        player.Queue(show, loop: true);
        player.Queue(show + "_R", delay: 2.5f);
        yield return 0.05f;
        if (AudioManager.Instance.SoundStatus) Run(ShowMusic(walks ? 2.1f : 2.3f));
        yield return 1;
    }

    private IEnumerator<Wait> ShowMusic(float seconds)
    {
        ownSound.Clip = transitionSound;
        ownSound.Volume = 1;
        ownSound.Play();
        yield return seconds;
        yield return ownSound.VolumeTo(0, 0.5f);
        ownSound.Stop();
    }

    /// <summary>Leaves to the left.</summary>
    public IEnumerator<Wait> SideStepOut(float time)
    {
        lionShowingThumb = true;
        if (time > 0) yield return time;
        Play("Screen_Exit", State.Normal);
        Sound(Lion_out);
        Node.MoveTo(home with { X = Outside }, 0.7f);
    }

    public IEnumerator<Wait> SideStepIn(float time)
    {
        lionShowingThumb = false;
        Node.Turn = 0;
        if (time > 0) yield return time;
        Play("Screen_Entry", State.Normal);
        Sound(Lion_in);
        Node.MoveTo(home, 0.5f);
    }

    /// <summary>From now on he may lean in from the side.</summary>
    public void setSideEntryFlag() => isAnimStart = false;

    public void setSideEntryFlagDisable() => isAnimStart = true;

    /// <summary>A right balloon: his thumb goes up at the edge of the screen.</summary>
    public IEnumerator<Wait> showProperBalloonBlastAnim() => LeanIn("Entry_Thumbs_Up", 0.2f, 4);

    /// <summary>A wrong balloon: smiles it away.</summary>
    public IEnumerator<Wait> showWrongBalloonBlastAnim() => LeanIn("Entry_Smile", 0, 3);

    public IEnumerator<Wait> showEntry_Pointing() => LeanIn("Entry_Pointing", 0, 4);

    private IEnumerator<Wait> LeanIn(string animation, float after, float seconds)
    {
        if (isAnimStart) yield break;
        isAnimStart = lionShowingThumb = true;
        var ui = GameUIController.Instance;
        Node.Turn = ui.isNotchDevice ? -55 : -60;
        Node.MoveXTo(ui.isNotchDevice ? ui.NotchDifference * -0.5f - 90 : -90, 0.3f).Ease(Ease.Linear);
        AnimState = State.TouchComplete;
        if (after > 0) yield return after;
        Play(animation);
        yield return seconds;
        Play("Idle");
        yield return Wait.Frame;
        Node.MoveXTo(Node.X - 400, 0.4f);
        isAnimStart = false;
    }
}

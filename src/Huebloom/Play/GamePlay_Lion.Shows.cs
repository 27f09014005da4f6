using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// His shows while one board goes and the next one comes, and his ways in and out.
public sealed partial class GamePlay_Lion
{
    private const float Outside = -300;

    /// <summary>He leans in from the side, or must not.</summary>
    private bool isAnimStart = true;

    /// <summary>Flies with a hat, runs and skids, or skates by, in turn.</summary>
    public void LionTransation() => DoAtHome("Between boards");

    private bool IsInShow => IsShow(LionSkeletonAnimation.Routines.Current);

    private static bool IsShow(string? routine) => routine is "Fly" or "Run and skid" or "Skate";

    /// <summary>The memory games' shows: a merry walk and the wheels of a bus, in turn.</summary>
    public void LionTransationMemoryMatchColor()
    {
        GoHome();
        Soon(0.3f, "Parade | Bus");
    }

    private void RaiseSmoke()
    {
        var smoke = ParticleSpawner.Spawn("sket_smoke", Node.Parent);
        smoke.ScreenPosition = Node.ScreenPosition + new Vector2(49, 6);
    }

    private IEnumerator<Wait> ShowMusic()
    {
        ownSound.Clip = transitionSound;
        ownSound.Volume = 1;
        ownSound.Play();
        yield return 2.2f;
        yield return ownSound.VolumeTo(0, 0.5f);
        ownSound.Stop();
    }

    /// <summary>He isn't there yet, and will step in.</summary>
    public void WaitOutside()
    {
        isAnimStart = lionShowingThumb = true;
        Node.X = Outside;
    }

    /// <summary>Leaves to the left.</summary>
    public Wait SideStepOut(float time)
    {
        lionShowingThumb = true;
        return Run(Step("Step out", time, home with { X = Outside }, 0.7f));
    }

    public Wait SideStepIn(float time)
    {
        EndLean();
        lionShowingThumb = false;
        Node.Turn = 0;
        return Run(Step("Step in", time, home, 0.5f));
    }

    private IEnumerator<Wait> Step(string routine, float after, Vector2 to, float seconds)
    {
        if (after > 0) yield return after;
        Do(routine);
        yield return Node.MoveTo(to, seconds);
    }

    /// <summary>From now on he may lean in from the side.</summary>
    public void setSideEntryFlag() => isAnimStart = false;

    public void setSideEntryFlagDisable() => isAnimStart = true;

    /// <summary>A right balloon: his thumb goes up at the edge of the screen.</summary>
    public Wait showProperBalloonBlastAnim() => LeanIn("Entry_Thumbs_Up", 0.2f, 4);

    /// <summary>A wrong balloon: smiles it away.</summary>
    public Wait showWrongBalloonBlastAnim() => LeanIn("Entry_Smile", 0, 3);

    public Wait showEntry_Pointing() => LeanIn("Entry_Pointing", 0, 4);

    private Wait LeanIn(string animation, float after, float seconds) => isAnimStart ? Wait.Frame : Run(Lean(animation, after, seconds), nameof(Lean));

    // He comes to stand beside the board, so he doesn't lean back any more.
    private void EndLean()
    {
        StopTask(nameof(Lean));
        World.Tweens.Stop(Node);
    }

    private IEnumerator<Wait> Lean(string animation, float after, float seconds)
    {
        isAnimStart = lionShowingThumb = true;
        var ui = GameUIController.Instance;
        Node.Turn = ui.isNotchDevice ? -55 : -60;
        Node.MoveXTo(ui.isNotchDevice ? ui.NotchDifference * -0.5f - 90 : -90, 0.3f).Ease(Ease.Linear);
        if (after > 0) yield return after;
        LionSkeletonAnimation.Player.Set(animation);
        yield return seconds;
        LionSkeletonAnimation.Player.Set("Idle");
        yield return Wait.Frame;
        Node.MoveXTo(Node.X - 400, 0.4f);
        isAnimStart = false;
    }
}

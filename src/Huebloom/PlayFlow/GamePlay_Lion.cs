using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Pipkin beside the board of every game: he points, praises, shakes his head and dances, and cheers up a child who waits.
/// One thing leads to another as GamePlay_Lion.Chains tells.
/// </summary>
public sealed partial class GamePlay_Lion : Component
{
    /// <summary>What he is about; on it depends what an animation leads to.</summary>
    public enum State { Normal, Complete, Transacrion, StickerCollect, GiftCollect, TouchComplete }

    private const int BesideBoard = 5, BeforeBoard = 9;
    private static readonly Registered<GamePlay_Lion> instance = new();

    [Part("Pipkin")] public Skeleton LionSkeletonAnimation = null!;
    [Part(".")] private AudioSource ownSound = null!;
    [Part] public Clip? NoSound, ClapSound, JumpSound, WhistleSound, SkateBoardSound, transitionSound, SkidSound;
    [Part] public Clip? LionRun1, LionRun2, FanInOutSound, FanSound, VoiceWhileHelicopter, Lion_in, Lion_out, Lion_Hi, Whoooo, Wooahhoo;

    /// <summary>Beside the board, as the template has him.</summary>
    private Vector2 home, homeScale;

    public static GamePlay_Lion? Instance => instance.Value;

    public State AnimState { get; private set; }

    /// <summary>The child is touching the board.</summary>
    public bool userIntract { get; set; }

    /// <summary>He praises; more praise has to wait.</summary>
    public bool MotivationAnimRunning { get; private set; }

    /// <summary>He stepped out or leans in from the side: nothing puts him back to his place.</summary>
    public bool lionShowingThumb { get; private set; }

    // The game with the balloon shapes places and scales him itself.
    private bool IsPlacedByGame => GameUIController.Instance.UICanvas.Child("Mode9-MatchTheBalloonShape") != null;

    protected override void OnCreate()
    {
        instance.Register(this);
        (home, homeScale) = (Node.Position, Node.Scale);
        LionSkeletonAnimation.Player.Completed += ended => GoOnAfter(ended.Name);
    }

    protected override void OnEnable()
    {
        userIntract = false;
        GoHome();
    }

    // Whatever was under way ends with his tasks, so nothing else would bring him back.
    protected override void OnDisable()
    {
        World.Tweens.Stop(Node);
        lionShowingThumb = MotivationAnimRunning = false;
        GoHome();
    }

    /// <summary>Stands at his place and breathes.</summary>
    public void Idle()
    {
        lionShowingThumb = false;
        GoHome();
        Node.Order = BesideBoard;
        IdelCount = 0;
        Play("Idle", State.Normal);
    }

    public IEnumerator<Wait> PlayClip(Clip? CurrentClip, float Delay, SoundType soundtype)
    {
        if (Delay > 0) yield return Delay;
        AudioManager.Instance.PlayClip(CurrentClip, 0, soundtype);
    }

    private void GoHome()
    {
        Node.Turn = 0;
        if (!lionShowingThumb && !IsPlacedByGame) (Node.Position, Node.Scale) = (home, homeScale);
    }

    private void Play(string animation, State? state = null)
    {
        AnimState = state ?? AnimState;
        LionSkeletonAnimation.Player.Set(animation);
    }

    private void Sound(Clip? clip, float after = 0) => Run(PlayClip(clip, after, SoundType.sfx));
}

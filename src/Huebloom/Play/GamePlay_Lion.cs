using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Pipkin beside the board of every game: he points, praises, shakes his head and dances, and cheers up a child who waits.
/// What he does one after another, and with which sounds, is told in content/moves/routines-companion.tsv.
/// </summary>
public sealed partial class GamePlay_Lion : Component, IEachFrame
{
    private const int BesideBoard = 5, BeforeBoard = 9;
    private static readonly Registered<GamePlay_Lion> instance = new();

    [Part("Pipkin")] public Skeleton LionSkeletonAnimation = null!;
    [Part(".")] private AudioSource ownSound = null!;
    [Part] public Clip? transitionSound;

    /// <summary>Beside the board, as the template has him.</summary>
    private Vector2 home, homeScale;

    private int LionMotivationCount;

    public static GamePlay_Lion? Instance => instance.Value;

    /// <summary>The child carries or draws something: he doesn't cheer up who is busy.</summary>
    public bool userIntract { get; set; }

    /// <summary>He praises; more praise has to wait.</summary>
    public bool MotivationAnimRunning { get; private set; }

    /// <summary>He stepped out or leans in from the side: nothing puts him back to his place.</summary>
    public bool lionShowingThumb { get; private set; }

    private static bool IsPlacedByGame => Surroundings.Present is { PlacesPipkin: true };

    protected override void OnCreate()
    {
        instance.Register(this);
        (home, homeScale) = (Node.Position, Node.Scale);
        LionSkeletonAnimation.Routines.Began += OnBegan;
        LionSkeletonAnimation.Player.Reached += (_, cue) => OnCue(cue);
        LionSkeletonAnimation.Player.Completed += _ => MotivationAnimRunning = false;
    }

    protected override void OnEnable()
    {
        userIntract = false;
        Hear(InputController.OnBackButtonPressedEvent, () => userIntract = false);
        GoHome();
    }

    // Whatever was under way ends with his tasks, so nothing else would bring him back.
    protected override void OnDisable()
    {
        World.Tweens.Stop(Node);
        lionShowingThumb = MotivationAnimRunning = false;
        GoHome();
    }

    /// <summary>Whoever touches the screen is playing.</summary>
    public void EachFrame()
    {
        if ((userIntract || World.Input.Touches.Count > 0) && LionSkeletonAnimation.Routines.Current == "Idle") LionSkeletonAnimation.Routines.StartOver();
    }

    /// <summary>A game begins: he is there.</summary>
    public static void Come() => GameUIController.Instance.UICanvas.Child("GamePlayPipkin/GamePlay-Lion")?.Active = true;

    public bool IsAt(Vector2 finger) => Node.Shown && LionSkeletonAnimation.Node.Contains(finger);

    /// <summary>Stands at his place and breathes.</summary>
    public void Idle()
    {
        EndLean();
        lionShowingThumb = false;
        Do("Idle");
    }

    private void OnBegan(string routine)
    {
        if (routine == "Idle") GoHome();
        if (routine is "Idle" or "Parade" or "Bus") Node.Order = BesideBoard;
        if (IsShow(routine)) Node.Order = BeforeBoard;
    }

    private void OnCue(string cue)
    {
        switch (cue)
        {
            case "Encourage": Encourage(); break;
            case "Good Job": Narrator.Say(cue); break;
            case "Smoke": RaiseSmoke(); break;
            case "Music": Run(ShowMusic()); break;
            case "Lion_Hi": Narrator.Praise(ClipOf(cue)); break;
            default: AudioManager.Play(ClipOf(cue)); break;
        }
    }

    private static Clip? ClipOf(string cue) => World.Clips.For(nameof(GamePlay_Lion), cue);

    // The child has been waiting for long.
    private void Encourage()
    {
        if (IsPlacedByGame) Idle();
        if (AudioManager.Instance.IsAudioSoundPlaying()) return;
        if (LionMotivationCount++ % 2 != 0) Narrator.Remind("You Can Do It");
        else if (Game?.AskAgain() != true) Narrator.Remind("I believe in you");
    }

    // While a reward lies over it, it asks nothing.
    private static PlayScreen? Game => ScreenManager.Instance.checkPreiousScreen() ? null : StackManager.Instance.PeekScreen()?.Get<PlayScreen>();

    /// <summary>Stands where he stands beside all boards, also when the game places him.</summary>
    public void StandBesideBoard() => (Node.Position, Node.Scale) = (home, homeScale);

    private void GoHome()
    {
        Node.Turn = 0;
        if (!lionShowingThumb && !IsPlacedByGame) StandBesideBoard();
    }

    private void Do(string routine) => LionSkeletonAnimation.Do(routine);
}

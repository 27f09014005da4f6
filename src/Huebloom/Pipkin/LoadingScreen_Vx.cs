using Huebloom.Engine;

namespace Huebloom;

/// <summary>Leaves close over the screen while a game comes or goes, and Pipkin plays in front of them.</summary>
public sealed class LoadingScreen_Vx : Component
{
    private const float SecondsToClose = 0.5f, SecondsUnseen = 1, SecondsToGetReady = 0.4f, SecondsToOpen = 0.3f;
    private static readonly Registered<LoadingScreen_Vx> registered = new();

    /// <summary>The leaves are gone: a game that waited for it may start. One that comes later asks <see cref="IsUp"/> first.</summary>
    public static readonly SharedEvent GameStartEvent = new();

    [Part] private Node[] Curtain = [];
    [Part] private Node[] Acts = [];
    [Part] public Clip? ball_Jump_big_1, ball_Jump_big_2, ball_Jump_small_1, ball_Jump_small_2, mud_Jump, pogo_Stick_1, pogo_Stick_2;
    private readonly Queue<Node> actsOnWayIn = [];
    private Node? lastOnWayIn;
    private bool isClosed;

    public static bool IsUp => registered.Value is { Node.Shown: true };

    /// <summary>The leaves hide what is behind them: nothing there can be touched or reached with keys.</summary>
    public static bool IsClosed => IsUp && registered.Value!.isClosed;

    protected override void OnCreate() => registered.Register(this);

    /// <summary>Begins anew if it is up already.</summary>
    public void InitLoadingScreen()
    {
        Node.Active = isClosed = true;
        AudioManager.Instance.StopBackgroundMusicinOurStory();
        World.Scene.Curtain = null;
        foreach (var part in Curtain) part.Play("Close");
        SetLoadingAnimation(NextAct());
        RunAnew(OpenAgain(), nameof(OpenAgain));
    }

    private IEnumerator<Wait> OpenAgain()
    {
        yield return SecondsToClose;
        World.Scene.Curtain = Node;
        yield return SecondsUnseen;
        // What has come is drawn for the first time, and in its very own sizes, before anybody sees it.
        World.Scene.Curtain = null;
        yield return SecondsToGetReady;
        isClosed = false;
        foreach (var part in Curtain) part.Play("Open");
        yield return SecondsToOpen;
        Node.Active = false;
        if (!AudioManager.Instance.MusicStatus) AudioManager.Instance.StartBackgroundMusicinOurStory();
        GameStartEvent.Raise();
    }

    // Four games that are opened bring all four acts, in random order. The way home shows another one than the ways before and after it.
    private Node NextAct()
    {
        if (actsOnWayIn.Count == 0)
        {
            do Acts.Shuffle();
            while (Acts[0] == lastOnWayIn);
            foreach (var act in Acts) actsOnWayIn.Enqueue(act);
        }
        if (GameUIController.Instance.MainMenu.Active) return lastOnWayIn = actsOnWayIn.Dequeue();
        Node[] others = [.. Acts.Where(act => act != lastOnWayIn && act != actsOnWayIn.Peek())];
        return others.Pick();
    }

    private void SetLoadingAnimation(Node act)
    {
        foreach (var each in Acts) each.Active = each == act;
        var pipkin = MainScreen_Pipkin.Instance.Lend(act, _PipkinState.LoadingScreen).Pipkin;
        var sounds = SoundsOf(act.Name);
        int landings = 0;
        pipkin.Reached += _ =>
        {
            pipkin.PlayClip(sounds[landings++ % sounds.Length]);
            act.Child("Splash")?.Get<ParticleEmitter>()?.Restart();
        };
        pipkin.Play("Intro/Loading/" + act.Name, loop: true);
    }

    private Clip?[] SoundsOf(string act) => act switch
    {
        "Pk_Ball_Jump" => [ball_Jump_big_1, ball_Jump_big_2],
        "Pk_Football" => [ball_Jump_small_1, ball_Jump_small_2],
        "Pk_Mud_Jump_Dirt" => [mud_Jump],
        _ => [pogo_Stick_1, pogo_Stick_2],
    };
}

using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>What Pipkin is lent for.</summary>
public enum _PipkinState { None, LoadingScreen, PipkinTouch, Jump, Brush, BalloonPop, BalloonRelease, PeekBoo, FindPipkinInGift }

/// <summary>The one animated Pipkin: how he comes and goes, what he says as he moves, and what he does when nobody asks for anything.</summary>
public sealed partial class ManagePipkinParent : Component
{
    private const string Idle = "Intro/Idle", Blink = "Intro/Idle_EB";
    private const string Hello = "Intro/Pipkin_Room_Touch/Pk_Hi_I'm_Pipkin", Hi = "Intro/Pipkin_Room_Touch/Pk_Hi", Wonder = "Intro/Pipkin_Room_Touch/Pk_Wondering";

    [Part(".")] private Skeleton skeleton = null!;
    [Part(".")] private AudioSource src_audio = null!;
    [Part(".")] private Image shadow = null!;
    [Part] private Node[] Props = [];
    [Part] private Node BalloonwithHand = null!;
    [Part] public Clip? Touch_Hi_iam_Pipkin, Touch_Hi, balloonPop;
    private TimedTask? act;
    private int PipkinIdleAnimCounter;

    public _PipkinState _currentPipkinState { get; private set; }

    /// <summary>His animation came to a named moment, such as a landing. Whoever listens is forgotten when he goes elsewhere.</summary>
    public event Action<string>? Reached;

    protected override void OnCreate()
    {
        skeleton.Player.Started += OnStarted;
        skeleton.Player.Reached += OnReached;
        skeleton.Player.Completed += OnCompleted;
    }

    public PlayingAnimation Play(string animation, bool loop = false) => skeleton.Player.Set(animation, loop);

    /// <summary>Speaks after a delay, if sound is on now.</summary>
    public void PlayClip(Clip? CurrentClip, float Delay = 0)
    {
        if (CurrentClip == null || !AudioManager.Instance.SoundStatus) return;
        if (Delay <= 0) src_audio.PlayOneShot(CurrentClip);
        else CallLater(() => src_audio.PlayOneShot(CurrentClip), Delay, nameof(PlayClip));
    }

    /// <summary>Leaves all that he was doing and stands somewhere else; at home, for none, he is out of sight.</summary>
    internal void GoTo(Node place, _PipkinState state)
    {
        StopAllTasks();
        CancelAllCalls();
        World.Tweens.Stop(Node);
        src_audio.Stop();
        Reached = null;
        Node.SetParent(place);
        (Node.Position, Node.Scale, Node.Turn, Node.Alpha) = (Vector2.Zero, Vector2.One, 0, 1);
        _currentPipkinState = state;
        PipkinIdleAnimCounter = 0;
        // The hill of the loading screen has one of its own; bushes and boxes hide his feet.
        shadow.Alpha = state is _PipkinState.LoadingScreen or _PipkinState.PeekBoo or _PipkinState.FindPipkinInGift ? 0 : 1;
        BalloonwithHand.Active = false;
        Node.Active = state != _PipkinState.None;
        Play(Idle, loop: true);
    }

    private void OnStarted(PlayingAnimation begun)
    {
        foreach (var prop in Props) prop.Active = begun.Name.EndsWith($"/{prop.Name}", StringComparison.Ordinal);
        if (begun.Name == Hello) PlayClip(Touch_Hi_iam_Pipkin);
        if (begun.Name == Hi) PlayClip(Touch_Hi);
        if (begun.Name == "Intro/Pk_Woow_Pop_Bubble" && LocaleManager.IsEnglish) PlayClip(balloonPop);
    }

    // Whatever he was asked to do once, he is himself again afterwards.
    private void OnCompleted(PlayingAnimation ended)
    {
        if (act is { Ended: false } || ended is { Loop: true, Name: not Idle }) return;
        string next = ended.Name switch
        {
            Idle => Pastime(),
            Hello => Blink,
            Blink => Wonder,
            _ => Idle,
        };
        PipkinIdleAnimCounter++;
        if (next != ended.Name) Play(next, loop: next == Idle);
    }

    // In the room he greets the child now and then.
    private string Pastime()
    {
        if (_currentPipkinState != _PipkinState.PipkinTouch) return PipkinIdleAnimCounter < 3 ? Idle : Blink;
        if (PipkinIdleAnimCounter >= 20) PipkinIdleAnimCounter = 0;
        return PipkinIdleAnimCounter switch { 1 => Hello, 10 => Wonder, 15 => Hi, _ => Idle };
    }
}

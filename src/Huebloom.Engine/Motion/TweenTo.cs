using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// A change that the template tells and code starts by its id: a board that slides up, a banner that leaves.
/// It goes from wherever the object is. Several with one id start together.
/// </summary>
public sealed class TweenTo : Component
{
    private readonly List<Tween> playing = [];

    public string Id { get; set; } = "";

    /// <summary>The anchored position.</summary>
    public Vector2? Move { get; set; }

    public Vector2? Scale { get; set; }
    public float? Turn { get; set; }
    public float? Fade { get; set; }
    public float Seconds { get; set; } = 1;
    public float After { get; set; }
    public Ease Ease { get; set; }

    /// <summary>-1 is for ever.</summary>
    public int Times { get; set; } = 1;

    /// <summary>There and back in turn, instead of from the start again.</summary>
    public bool Yoyo { get; set; }

    /// <summary>Starts by itself each time the object is shown.</summary>
    public bool WhenShown { get; set; }

    protected internal override void OnEnable()
    {
        if (WhenShown) Play();
    }

    public void Play()
    {
        foreach (var tween in playing) tween.Stop();
        playing.Clear();
        if (Move is { } place) Start(Node.MoveTo(place, Seconds));
        if (Scale is { } scale) Start(Node.ScaleTo(scale, Seconds));
        if (Turn is { } turn) Start(Node.TurnTo(turn, Seconds));
        if (Fade is { } alpha) Start(Node.FadeTo(alpha, Seconds));
    }

    private void Start(Tween tween)
    {
        playing.Add(tween);
        tween.Named(Id).After(After).Ease(Ease);
        if (Yoyo) tween.Yoyo(Times);
        else tween.Loop(Times);
    }
}

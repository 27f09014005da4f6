namespace Huebloom.Engine;

/// <summary>The only clock of the game: it counts whole frames, sixty a second.</summary>
public sealed class Clock
{
    public const double FrameTime = 1 / 60.0;

    /// <summary>Ends are compared with this much patience, so that 1.5 seconds are exactly 90 frames.</summary>
    public const double Patience = 1e-4;

    private double still;

    /// <summary>Frames since the start, also while game time stands still.</summary>
    public long Frame { get; private set; }

    /// <summary>Seconds of game time since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds since the start, also while game time stands still.</summary>
    public double Real => Frame * FrameTime;

    /// <summary>How much game time this frame brings: 0 while it stands still.</summary>
    public double Delta { get; private set; }

    /// <summary>1 is life speed, 0 stops game time.</summary>
    public float Speed { get; set; } = 1;

    internal void Tick(bool paused)
    {
        Frame++;
        Delta = paused ? 0 : FrameTime * Speed;
        still += FrameTime - Delta;
        Now = Frame * FrameTime - still;
    }
}

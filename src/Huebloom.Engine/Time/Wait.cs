namespace Huebloom.Engine;

/// <summary>What a timed task waits for before its next step. Every wait lasts at least one frame.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Seconds, RealSeconds, EndOfFrame, Condition, Task }

    internal Kind What { get; private init; }
    internal float Length { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal TimedTask? Other { get; private init; }

    public static readonly Wait Frame = new() { What = Kind.Frame };
    public static readonly Wait EndOfFrame = new() { What = Kind.EndOfFrame };

    public static Wait Seconds(float seconds) => new() { What = Kind.Seconds, Length = seconds };

    /// <summary>Goes on counting while game time stands still.</summary>
    public static Wait RealSeconds(float seconds) => new() { What = Kind.RealSeconds, Length = seconds };

    public static Wait Until(Func<bool> condition) => new() { What = Kind.Condition, Condition = condition };

    public static Wait For(TimedTask task) => new() { What = Kind.Task, Other = task };

    public static implicit operator Wait(float seconds) => Seconds(seconds);

    public static implicit operator Wait(TimedTask task) => For(task);
}

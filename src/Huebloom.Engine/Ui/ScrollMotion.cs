namespace Huebloom.Engine;

/// <summary>How far a list may go along one axis, and how long its window is.</summary>
internal readonly record struct ScrollLimits(float Least, float Most, float Window)
{
    private const float Give = 0.55f;

    /// <summary>Where a list is that a finger wants to hold at a place: beyond its ends it follows less and less.</summary>
    public float Held(float wanted, bool elastic)
    {
        float inside = Math.Clamp(wanted, Least, Most), beyond = wanted - inside;
        if (!elastic || beyond == 0) return inside;
        return inside + MathF.Sign(beyond) * Window * (1 - 1 / (MathF.Abs(beyond) * Give / Window + 1));
    }

    /// <summary>The way back of <see cref="Held"/>: where a finger must pull to hold an elastic list at a place.</summary>
    public float Pull(float held)
    {
        float inside = Math.Clamp(held, Least, Most), beyond = MathF.Min(MathF.Abs(held - inside), Window * 0.9f);
        return inside + MathF.Sign(held - inside) * (1 / (1 - beyond / Window) - 1) * Window / Give;
    }
}

/// <summary>The gliding of a list along one axis: what the finger gave it fades, and its ends pull it back.</summary>
internal sealed class ScrollMotion
{
    private const float Frame = (float)Clock.FrameTime;

    /// <summary>The part of the speed that is left after a second.</summary>
    private const float Fading = 0.135f;

    /// <summary>How hard the ends pull; with twice its root as brake the list comes to rest without swinging.</summary>
    private const float Pull = 180;

    private float speed, push;
    private float? last;

    public void Stop() => (speed, push, last) = (0, 0, null);

    /// <summary>Moves the list on by a distance within the next moments.</summary>
    public void Push(float distance)
    {
        speed = 0;
        push += distance;
    }

    /// <summary>On its way by a <see cref="Push"/>.</summary>
    public bool IsPushed => push != 0;

    /// <summary>Learns the speed from a finger that holds the list.</summary>
    public void Watch(float place)
    {
        speed += ((place - (last ?? place)) / Frame - speed) * 0.4f;
        last = place;
    }

    /// <summary>The place one frame later.</summary>
    public float Next(float place, ScrollLimits limits, bool elastic)
    {
        last = null;
        if (push != 0)
        {
            float part = MathF.Abs(push) < 0.5f ? push : push * 0.25f;
            push -= part;
            // Pulled beyond an end it glides back from there.
            return Math.Clamp(place + part, Math.Min(place, limits.Least), Math.Max(place, limits.Most));
        }
        float beyond = place - Math.Clamp(place, limits.Least, limits.Most);
        if (beyond != 0 && !elastic) return StopAt(place - beyond);
        if (beyond != 0) speed += (-Pull * beyond - 2 * MathF.Sqrt(Pull) * speed) * Frame;
        else speed *= MathF.Pow(Fading, Frame);
        if (MathF.Abs(beyond) < 0.3f && MathF.Abs(speed) < 6) return StopAt(place - beyond);
        return place + speed * Frame;
    }

    private float StopAt(float place)
    {
        speed = 0;
        return place;
    }
}

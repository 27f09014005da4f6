namespace Huebloom.Engine;

/// <summary>How a change runs from its beginning to its end. Where none is named: <see cref="OutQuad"/>.</summary>
public enum Ease
{
    OutQuad, Linear, InQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InOutQuart, InSine, OutSine, InOutSine,
    InBack, OutBack, InOutBack, OutBounce, InBounce, OutElastic, InElastic, InExpo, OutExpo,
}

public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The part of the way (0..1, with overshoot beyond) at a part of the time (0..1).</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InQuad => t * t,
        Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - Cube(1 - t),
        Ease.InOutCubic => t < 0.5f ? 4 * Cube(t) : 1 - 4 * Cube(1 - t),
        Ease.InOutQuart => t < 0.5f ? 8 * t * Cube(t) : 1 - 8 * (1 - t) * Cube(1 - t),
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.OutBack => 1 - Ease.InBack.At(1 - t),
        Ease.InOutBack => t < 0.5f ? Ease.InBack.At(2 * t) / 2 : 1 - Ease.InBack.At(2 - 2 * t) / 2,
        Ease.OutBounce => Bounce(t),
        Ease.InBounce => 1 - Bounce(1 - t),
        Ease.OutElastic => t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * 2 * MathF.PI / 3) + 1,
        Ease.InElastic => 1 - Ease.OutElastic.At(1 - t),
        Ease.InExpo => t == 0 ? 0 : MathF.Pow(2, 10 * t - 10),
        Ease.OutExpo => t == 1 ? 1 : 1 - MathF.Pow(2, -10 * t),
        _ => 1 - (1 - t) * (1 - t),
    };

    private static float Cube(float x) => x * x * x;

    private static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t - 1.5f / 2.75f) * (t - 1.5f / 2.75f) + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t - 2.25f / 2.75f) * (t - 2.25f / 2.75f) + 0.9375f,
        _ => 7.5625f * (t - 2.625f / 2.75f) * (t - 2.625f / 2.75f) + 0.984375f,
    };
}

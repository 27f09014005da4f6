using Huebloom.Engine;

namespace Huebloom;

/// <summary>One landscape along the road: it repeats for ever, and what is far away passes slowly.</summary>
public sealed class BackgroundData : Component
{
    private const float FarShare = 0.15f, HalfOfPuddle = 55;

    /// <summary>Canvas units a second at game speed 1. Whatever stands on the road passes just as fast.</summary>
    public float Speed = 148;

    [Part] public Node Sky = null!;
    [Part("Far")] private RawImage far = null!;
    [Part("BackgroundLayer")] private RawImage town = null!;
    [Part("RoadLayer")] private RawImage road = null!;

    /// <summary>Canvas units until a point of the picture, told as a part of its width, comes to the left edge.</summary>
    public float WayTo(float point) => (1 + point - town.WindowAt.X) % 1 * town.Picture!.Width;

    public void Roll(float way)
    {
        Scroll(far, way * FarShare);
        Scroll(town, way);
        Scroll(road, way);
    }

    /// <summary>A puddle lies there. The drawing tells for each lane how far from its left edge.</summary>
    public bool IsWet(int lane, float x)
    {
        var picture = road.Picture!;
        float left = road.Node.Centre.X - road.Node.Size.X / 2, puddle = SvgReader.Numbers(picture.Note("puddles") ?? "")[lane];
        return Math.Abs((x - left + road.WindowAt.X * picture.Width) % picture.Width - puddle) < HalfOfPuddle;
    }

    /// <summary>Its sky comes out over the one that was there.</summary>
    public void ClearTheSky(float seconds)
    {
        Sky.BringToFront();
        Sky.Active = true;
        Sky.Alpha = 0;
        Sky.FadeTo(1, seconds);
    }

    private static void Scroll(RawImage layer, float way) => layer.WindowAt = layer.WindowAt with { X = (layer.WindowAt.X + way / layer.Picture!.Width) % 1 };
}

using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>The place of one part in its shape. It takes every part of its form.</summary>
public sealed class ShapePlace : Component
{
    private static readonly SKColor Wrong = new(189, 61, 47);

    [Part] private Image MaskImg = null!;

    public string? Form { get; private set; }

    public bool IsFree { get; set; } = true;

    /// <summary>The drawing of the part tells where it belongs.</summary>
    public void Become(Picture part)
    {
        float[] at = SvgReader.Numbers(part.Note("at") ?? "0 0");
        Form = part.Note("form");
        MaskImg.Picture = World.Pictures.Get(part.Path + "-light");
        (Node.Position, Node.Size) = (new Vector2(at[0], at[1]), new Vector2(part.Width, part.Height));
    }

    /// <summary>Here!</summary>
    public void Light() => Light(SKColors.White, 0.5f, 0.5f);

    /// <summary>Something else belongs here.</summary>
    public void Refuse() => Light(Wrong, 0.25f, 0.3f);

    private void Light(SKColor colour, float rise, float fall)
    {
        World.Tweens.Stop(MaskImg.Node);
        MaskImg.Colour = colour;
        MaskImg.Node.FadeTo(1, rise);
        MaskImg.Node.FadeTo(0, fall).After(rise);
    }
}

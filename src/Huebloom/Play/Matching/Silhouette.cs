using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>The empty place of a shape on the board. Its object is named after the shape, and what belongs there ends up in its picture.</summary>
public sealed class Silhouette : Component
{
    private static readonly SKColor Here = new(255, 226, 122), Wrong = new(255, 82, 70);

    [Part("Img-Obj")] private Image picture = null!;
    [Part("Img-Glow")] private Image glow = null!;
    [Part("Img-Full", Optional = true)] private Image? full = null!;

    public Node Picture => picture.Node;

    /// <summary>How large it gets when a thing comes near.</summary>
    public float Grown { get; set; } = 1.2f;

    /// <summary>Nothing was laid here yet.</summary>
    public bool IsEmpty => Picture.GetBelow<ShapeToy>() == null;

    /// <summary>A thing lies here and hides it.</summary>
    public bool IsCovered => Picture.GetBelow<ShapeToy>() is { Vanishes: false };

    public void Become(string shapeName, Picture? looks)
    {
        Node.Name = shapeName;
        picture.Picture = looks;
        picture.TakeNaturalSize();
        glow.Picture = World.Pictures.Get("Textures/MatchObj/Glow/" + shapeName);
    }

    /// <summary>Some of what vanishes here has arrived, and the shape comes out: 1 is all of it.</summary>
    public void Fill(float share)
    {
        full?.Picture = World.Pictures.Get("Textures/Mode-9/Full/" + Node.Name);
        full?.Node.FadeTo(share, 0.4f);
    }

    /// <summary>Lights up for a moment: here!</summary>
    public void Glow() => Light(Here, 0.2f, 0, 0.35f);

    /// <summary>Turns red for a moment: this is another shape.</summary>
    public void Refuse() => Light(Wrong, 0.1f, 0.4f, 0.1f);

    private void Light(SKColor colour, float rise, float stay, float fall)
    {
        World.Tweens.Stop(glow.Node);
        glow.Colour = colour;
        glow.Node.FadeTo(1, rise).Ease(Ease.Linear);
        glow.Node.FadeTo(0, fall).Ease(Ease.Linear).After(rise + stay);
    }
}

using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>The empty place of a shape on the board. Its object is named after the shape, and what belongs there ends up in its picture.</summary>
public sealed class Silhouette : Component
{
    private static readonly SKColor Here = new(255, 226, 122), Wrong = new(255, 82, 70);

    [Part("Img-Obj")] private Image picture = null!;
    [Part("Img-Glow")] private Image glow = null!;

    public Node Picture => picture.Node;

    /// <summary>Until its thing is there, only the glow lies in the picture.</summary>
    public bool IsEmpty => Picture.Children.Count == 1;

    public void Become(string shapeName)
    {
        Node.Name = shapeName;
        picture.Picture = World.Pictures.Get("Textures/MatchObj/DummyImage/" + shapeName);
        picture.TakeNaturalSize();
        glow.Picture = World.Pictures.Get("Textures/MatchObj/Glow/" + shapeName);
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

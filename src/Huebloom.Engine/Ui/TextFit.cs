using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// Makes the object of a text as wide or high as its lines are, so that a picture can follow the last word.
/// A text that chooses its own width ends its lines only where it says so.
/// </summary>
public sealed class TextFit : Component, ILayout
{
    public Fit Fit { get; set; } = Fit.Width;

    protected internal override void OnCreate()
    {
        if (Fit != Fit.Height && Node.Get<Label>() is { } label) label.Wrap = false;
    }

    public bool Arrange()
    {
        if (Node.Get<Label>() is not { } label) return false;
        var (before, size) = (Node.Size, Vector2.Zero);
        for (int i = 0; i < label.Lines.Count; i++)
        {
            var place = label.Lines[i].Place;
            size = new Vector2(Math.Max(size.X, place.Width), place.Bottom - label.Lines[0].Place.Top);
        }
        size = new Vector2(Fit is Fit.Width or Fit.Both ? size.X : before.X, Fit is Fit.Height or Fit.Both ? size.Y : before.Y);
        if (Vector2.DistanceSquared(size, before) < 0.01f) return false;
        Node.Size = size;
        return true;
    }
}

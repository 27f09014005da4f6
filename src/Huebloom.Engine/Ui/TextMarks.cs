using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>The blinking caret of a text field and the colour over its marked letters, on the object of its text.</summary>
internal sealed class TextMarks : Graphic
{
    private static readonly SKColor MarkColour = new(0x2F, 0x9B, 0xF0, 0x60);
    private readonly SKPaint brush = new() { IsAntialias = true };
    private readonly List<SKRect> marked = [];
    private SKRect caret;
    private long since;

    public TextMarks() => Touchable = false;

    /// <summary>Takes over the places of the caret and the marked letters.</summary>
    public void Show(Label label, EditedText text)
    {
        since = World.Clock.Frame;
        caret = label.CaretAt(text.Caret);
        marked.Clear();
        for (int letter = text.Marked.Start; letter < text.Marked.End; letter++)
        {
            var (from, to) = (label.CaretAt(letter), label.CaretAt(letter + 1));
            if (from.Top == to.Top) marked.Add(new SKRect(Math.Min(from.Left, to.Left), from.Top, Math.Max(from.Left, to.Left), from.Bottom));
        }
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha)
    {
        brush.Color = MarkColour;
        foreach (var letter in marked) canvas.DrawRect(letter, brush);
        if ((World.Clock.Frame - since) % 60 >= 34) return;
        brush.Color = Colour;
        canvas.DrawRoundRect(caret.Left - 1.5f, caret.Top + 2, 3, caret.Height - 4, 1.5f, 1.5f, brush);
    }
}

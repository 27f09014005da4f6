using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A text on the screen, in any language, laid out in its object's rectangle.</summary>
public sealed class Label : Graphic, ITellsItself
{
    private TextStyle style = new();
    private TextLayout? layout;
    private (string Text, TextStyle Style, Vector2 Size) laidOut;

    /// <summary>May hold &lt;b&gt; and &lt;color=#RRGGBB&gt;.</summary>
    public string Text { get; set; } = "";

    /// <inheritdoc cref="TextStyle.Font"/>
    public string? Font { get => style.Font; set => style.Font = value; }

    /// <inheritdoc cref="TextStyle.Size"/>
    public float FontSize { get => style.Size; set => style.Size = value; }

    public bool Bold { get => style.Bold; set => style.Bold = value; }

    /// <inheritdoc cref="TextStyle.BestFit"/>
    public bool BestFit { get => style.BestFit; set => style.BestFit = value; }

    public float MinSize { get => style.MinSize; set => style.MinSize = value; }

    public float MaxSize { get => style.MaxSize; set => style.MaxSize = value; }

    public TextAlign Align { get => style.Align; set => style.Align = value; }

    /// <inheritdoc cref="TextStyle.LineSpacing"/>
    public float LineSpacing { get => style.LineSpacing; set => style.LineSpacing = value; }

    /// <inheritdoc cref="TextStyle.Wrap"/>
    public bool Wrap { get => style.Wrap; set => style.Wrap = value; }

    /// <inheritdoc cref="TextStyle.Literal"/>
    public bool Literal { get => style.Literal; set => style.Literal = value; }

    /// <summary>The width of the line around the letters; 0 for none.</summary>
    public float Outline { get; set; }

    public SKColor OutlineColour { get; set; } = SKColors.Black;

    /// <summary>Lays the text out now, if need be, and gives its lines.</summary>
    public IReadOnlyList<TextLine> Lines => Layout(Node.Size).Lines;

    /// <inheritdoc cref="TextLayout.CaretAt"/>
    public SKRect CaretAt(int letter) => Layout(Node.Size).CaretAt(letter);

    /// <inheritdoc cref="TextLayout.LetterAt"/>
    public int LetterAt(float x, float y) => Layout(Node.Size).LetterAt(x, y);

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha) =>
        Layout(size).Draw(canvas, Colour.WithAlpha((byte)(Colour.Alpha * alpha)), OutlineColour, Outline);

    protected internal override void OnDestroy() => layout?.Dispose();

    public string Tell() => Text == "" ? "" : $"text \"{Text.Replace('\n', ' ')}\"";

    // Where the objects around it change sides, a text that begins at one side begins at the other.
    private TextLayout Layout(Vector2 size)
    {
        var style = this.style;
        if (Node.Parent is { IsReversed: true }) style.Align = style.Align.Other;
        if (layout != null && laidOut.Text == Text && laidOut.Style == style && laidOut.Size == size) return layout;
        layout?.Dispose();
        laidOut = (Text, style, size);
        return layout = new TextLayout(World.Fonts, Text, style, new SKSize(size.X, size.Y));
    }
}

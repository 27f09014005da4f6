using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A text laid out in a box: its lines, and the picture of it. To draw it again costs next to nothing.</summary>
public sealed class TextLayout : IDisposable
{
    private readonly ShapedText text;
    private readonly List<TextLine> lines = [];
    private readonly List<(SKColor? Colour, SKTextBlob Glyphs)> colours = [];
    private readonly SKTextBlob? all;
    private readonly SKPaint brush = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    public TextLayout(FontSet fonts, string content, TextStyle style, SKSize box)
    {
        text = new ShapedText(fonts, content, style);
        var fitter = new LineFitter(text, style, box);
        Size = fitter.Size;
        var glyphs = new List<PlacedGlyph>();
        float height = (text.Top + text.Bottom) * Size, distance = height * style.LineSpacing;
        float top = (box.Height - height - distance * (fitter.Lines.Count - 1)) * ((int)style.Align / 3) / 2;
        foreach (var (start, end) in fitter.Lines)
        {
            float width = text.Width(start, end) * Size, left = (box.Width - width) * ((int)style.Align % 3) / 2;
            lines.Add(new TextLine(text.Text[start..end], start, SKRect.Create(left, top, width, height)));
            Place(start, end, new SKPoint(left, top + text.Top * Size), glyphs);
            top += distance;
        }
        if (glyphs.Count == 0) return;
        all = Picture(glyphs);
        foreach (var glyph in glyphs)
            if (!colours.Exists(known => known.Colour == glyph.Colour))
                colours.Add((glyph.Colour, Picture(glyphs.FindAll(other => other.Colour == glyph.Colour))));
    }

    public IReadOnlyList<TextLine> Lines => lines;

    /// <summary>The size of the letters; with best fit, the one that was chosen.</summary>
    public float Size { get; }

    /// <summary>Draws the text with the top left corner of its box at (0, 0), y down. The outline lies around the letters and is this wide.</summary>
    public void Draw(SKCanvas canvas, SKColor colour, SKColor outlineColour = default, float outline = 0)
    {
        if (all == null) return;
        bool faded = outline > 0 && colour.Alpha < 255;
        if (faded)
        {
            // Letters and outline fade as one, or the outline would show through.
            brush.Color = SKColors.Black.WithAlpha(colour.Alpha);
            canvas.SaveLayer(SKRect.Inflate(all.Bounds, outline, outline), brush);
            colour = colour.WithAlpha(255);
        }
        if (outline > 0)
        {
            brush.Style = SKPaintStyle.Stroke;
            brush.StrokeWidth = outline * 2;
            brush.Color = outlineColour;
            canvas.DrawText(all, 0, 0, brush);
            brush.Style = SKPaintStyle.Fill;
        }
        foreach (var (own, glyphs) in colours)
        {
            brush.Color = own?.WithAlpha(colour.Alpha) ?? colour;
            canvas.DrawText(glyphs, 0, 0, brush);
        }
        if (faded) canvas.Restore();
    }

    /// <summary>The place before a letter of the text, as high as its line and without width.</summary>
    public SKRect CaretAt(int letter)
    {
        var line = lines[Math.Max(0, lines.FindLastIndex(line => line.Start <= letter))];
        int end = line.Start + line.Text.Length, nearest = -1;
        float x = line.Place.Left, left = x, right = x;
        bool runsLeft = false;
        foreach (var (run, glyph) in InOrder(line.Start, end))
        {
            float from = x;
            x += glyph.Advance * Size;
            if (glyph.Letter > letter || glyph.Letter < nearest) continue;
            left = glyph.Letter == nearest ? left : from;
            (nearest, right, runsLeft) = (glyph.Letter, x, run.RunsLeft);
        }
        // Spaces at the end of a line take part only here.
        float spaces = letter > end ? text.Width(end, Math.Min(letter, text.Text.Length)) * Size : 0;
        bool isBefore = nearest == letter;
        float at = isBefore == runsLeft ? right + spaces : left - spaces;
        return SKRect.Create(at, line.Place.Top, 0, line.Place.Height);
    }

    /// <summary>The letter of the text before which a touched caret would stand.</summary>
    public int LetterAt(float x, float y)
    {
        int number = Math.Max(0, lines.FindLastIndex(line => line.Place.Top <= y));
        int start = lines[number].Start, end = number + 1 < lines.Count ? lines[number + 1].Start - 1 : text.Text.Length;
        var whole = System.Globalization.StringInfo.ParseCombiningCharacters(text.Text).Append(text.Text.Length).ToHashSet();
        return Enumerable.Range(start, end - start + 1).Where(whole.Contains).MinBy(letter => Math.Abs(CaretAt(letter).Left - x));
    }

    private void Place(int start, int end, SKPoint at, List<PlacedGlyph> glyphs)
    {
        foreach (var (run, glyph) in InOrder(start, end))
        {
            glyphs.Add(new PlacedGlyph(run.Face, glyph.Id, at + new SKPoint(glyph.X * Size, glyph.Y * Size), text.ColourOf(glyph.Letter)));
            at.X += glyph.Advance * Size;
        }
    }

    // The glyphs of a line as they stand from left to right. Runs that go to the left change places: first the numbers
    // and names within them back, then the whole stretch.
    private IEnumerable<(TextRun Run, Glyph Glyph)> InOrder(int start, int end)
    {
        var runs = text.Runs.FindAll(run => run.Start < end && run.End > start);
        for (int level = 2; level > 0; level--)
            for (int i = 0; i < runs.Count; i++)
            {
                int first = i;
                while (i < runs.Count && runs[i].Level >= level) i++;
                runs.Reverse(first, i - first);
            }
        foreach (var run in runs)
            for (int i = 0; i < run.GlyphCount; i++)
            {
                var glyph = text.Glyphs[run.RunsLeft ? run.FirstGlyph + run.GlyphCount - 1 - i : run.FirstGlyph + i];
                if (glyph.Letter >= start && glyph.Letter < end) yield return (run, glyph);
            }
    }

    private SKTextBlob Picture(List<PlacedGlyph> glyphs)
    {
        using var builder = new SKTextBlobBuilder();
        for (int start = 0, end; start < glyphs.Count; start = end)
        {
            var face = glyphs[start].Face;
            for (end = start; end < glyphs.Count && glyphs[end].Face == face;) end++;
            var ids = new ushort[end - start];
            var points = new SKPoint[end - start];
            for (int i = start; i < end; i++) (ids[i - start], points[i - start]) = (glyphs[i].Id, glyphs[i].At);
            using var font = face.At(Size);
            builder.AddPositionedRun(ids, font, points);
        }
        return builder.Build()!;
    }

    public void Dispose()
    {
        foreach (var (_, glyphs) in colours) glyphs.Dispose();
        all?.Dispose();
        brush.Dispose();
    }

    private readonly record struct PlacedGlyph(FontFace Face, ushort Id, SKPoint At, SKColor? Colour);
}

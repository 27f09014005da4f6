using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Huebloom.Engine;

/// <summary>A glyph at size 1, with the place of its letter in the text.</summary>
internal readonly record struct Glyph(ushort Id, int Letter, float Advance, float X, float Y);

/// <summary>Letters that are drawn with one typeface and run one way. Their glyphs stand in the order of the letters.</summary>
internal readonly record struct TextRun(int Start, int End, int FirstGlyph, int GlyphCount, FontFace Face, byte Level)
{
    public bool RunsLeft => Level % 2 == 1;
}

/// <summary>A text turned into glyphs and measured at size 1: from here on, fitting it into a box is arithmetic.</summary>
internal sealed class ShapedText
{
    // A line is at least this high, so that "ace" stands on the same line as "Élan".
    private const float UsualTop = 0.92f, UsualBottom = 0.26f, Air = 0.03f;

    private readonly List<TextPart> parts = [];
    private readonly float[] places;

    public ShapedText(FontSet fonts, string text, TextStyle style)
    {
        Text = Markup.Read(text, style, parts);
        places = new float[Text.Length + 1];
        using var letters = new Buffer();
        FindRuns(fonts, style.Font, letters);
        for (int i = 1; i < places.Length; i++) places[i] += places[i - 1];
    }

    /// <summary>What is read, without tags.</summary>
    public string Text { get; }

    public List<TextRun> Runs { get; } = [];

    public List<Glyph> Glyphs { get; } = [];

    /// <summary>How far the text reaches above and below the line it stands on.</summary>
    public float Top { get; private set; } = UsualTop;

    /// <inheritdoc cref="Top"/>
    public float Bottom { get; private set; } = UsualBottom;

    public float Width(int start, int end) => places[end] - places[start];

    public SKColor? ColourOf(int letter)
    {
        foreach (var part in parts)
            if (letter < part.End)
                return part.Colour;
        return null;
    }

    // One call of the shaper takes one typeface, one script and one direction.
    private void FindRuns(FontSet fonts, string? font, Buffer letters)
    {
        byte[]? levels = ReadingOrder.Levels(Text);
        var last = default(Way);
        int start = 0, part = 0;
        for (int i = 0; i < Text.Length;)
        {
            Rune.DecodeFromUtf16(Text.AsSpan(i), out var letter, out int length);
            while (i >= parts[part].End) part++;
            var way = WayOf(letter.Value, last, parts[part].Bold, fonts, font) with { Level = levels?[i] ?? 0 };
            if (way != last)
            {
                Shape(start, i, last, letters);
                (start, last) = (i, way);
            }
            i += length;
        }
        Shape(start, Text.Length, last, letters);
    }

    private static Way WayOf(int letter, Way last, bool bold, FontSet fonts, string? font)
    {
        switch (CharUnicodeInfo.GetUnicodeCategory(letter))
        {
            case UnicodeCategory.Control: return last with { Face = null };
            case UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format: return last;
        }
        uint script = FontSet.ScriptOf(letter);
        if (!FontSet.IsShared(script)) return new Way(fonts.Find(letter, script, font, bold), script, bold);
        return last.Bold == bold && last.Face?.Has(letter) == true ? last : new Way(fonts.Find(letter, script, font, bold), last.Script, bold);
    }

    private void Shape(int start, int end, Way way, Buffer letters)
    {
        if (way.Face is not { } face || start == end) return;
        letters.ClearContents();
        letters.AddUtf16(Text, start, end - start);
        letters.Direction = way.Level % 2 == 0 ? HarfBuzzSharp.Direction.LeftToRight : HarfBuzzSharp.Direction.RightToLeft;
        letters.Script = way.Script;
        face.Shape(letters);
        var infos = letters.GetGlyphInfoSpan();
        var positions = letters.GetGlyphPositionSpan();
        int first = Glyphs.Count;
        for (int i = 0; i < infos.Length; i++)
        {
            int at = way.Level % 2 == 0 ? i : infos.Length - 1 - i;
            var (id, letter, position) = (infos[at].Codepoint, (int)infos[at].Cluster, positions[at]);
            var glyph = new Glyph((ushort)id, letter, position.XAdvance * face.Unit, position.XOffset * face.Unit, -position.YOffset * face.Unit);
            Glyphs.Add(glyph);
            places[letter + 1] += glyph.Advance;
            var (top, bottom) = face.Ink(id);
            Top = Math.Max(Top, top - glyph.Y + Air);
            Bottom = Math.Max(Bottom, bottom + glyph.Y + Air);
        }
        Runs.Add(new TextRun(start, end, first, Glyphs.Count - first, face, way.Level));
    }

    private readonly record struct Way(FontFace? Face, uint Script, bool Bold, byte Level = 0);
}

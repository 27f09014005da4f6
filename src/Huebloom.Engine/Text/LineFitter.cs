using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Chooses the size of a text and where its lines end, so that it fits its box and reads well.</summary>
internal sealed class LineFitter
{
    private readonly ShapedText text;
    private readonly TextStyle style;
    private readonly SKSize box;
    private readonly bool wrap;
    private readonly bool[] chances;

    public LineFitter(ShapedText text, TextStyle style, SKSize box)
    {
        (this.text, this.style, this.box) = (text, style, box);
        wrap = style.Wrap && box.Width > 0;
        chances = LineBreaks.In(text.Text);
        Size = style.BestFit ? LargestThatFits() : LargestWithoutCuts();
        BreakAt(Size);
        if (Lines.Count > 1 && wrap && (int)style.Align % 3 == 1) Balance(box.Width / Size);
    }

    public float Size { get; }

    /// <summary>Start and end of every line in the text, without the spaces after it.</summary>
    public List<(int Start, int End)> Lines { get; } = [];

    private float LargestThatFits()
    {
        if (Fits(style.MaxSize)) return style.MaxSize;
        float fits = Math.Min(style.MinSize, style.MaxSize), tooLarge = style.MaxSize;
        while (tooLarge - fits > 0.25f)
        {
            float middle = (fits + tooLarge) / 2;
            if (Fits(middle)) fits = middle;
            else tooLarge = middle;
        }
        return fits;
    }

    // A word longer than its box makes the text smaller, down to half, before it is cut in two.
    private float LargestWithoutCuts()
    {
        float size = style.Size;
        while (size > style.Size / 2 && !BreakAt(size)) size *= 0.96f;
        return size;
    }

    private bool Fits(float size)
    {
        if (!BreakAt(size) || (text.Top + text.Bottom) * (1 + (Lines.Count - 1) * style.LineSpacing) * size > box.Height) return false;
        return wrap || Lines.TrueForAll(line => text.Width(line.Start, line.End) * size <= box.Width);
    }

    // Centred lines of similar length look calmer than a long one with a single word below.
    private void Balance(float width)
    {
        int count = Lines.Count;
        float enough = width, tooNarrow = width / 2;
        while (enough - tooNarrow > 0.1f)
        {
            float middle = (enough + tooNarrow) / 2;
            if (Break(middle) && Lines.Count == count) enough = middle;
            else tooNarrow = middle;
        }
        Break(enough);
    }

    private bool BreakAt(float size) => Break(wrap ? box.Width / size : float.MaxValue);

    /// <summary>Ends lines before they get wider than this; false when a word had to be cut for it.</summary>
    private bool Break(float width)
    {
        Lines.Clear();
        bool whole = true;
        int start = 0, chance = 0;
        for (int i = 0; i < text.Text.Length; i++)
        {
            if (text.Text[i] == '\n')
            {
                Add(start, i);
                start = chance = i + 1;
                continue;
            }
            if (i > start && chances[i]) chance = i;
            if (i == start || LineBreaks.IsSpace(text.Text[i]) || text.Width(start, i + 1) <= width + 0.001f) continue;
            if (chance == start)
            {
                chance = i;
                whole = false;
            }
            Add(start, chance);
            start = i = chance;
        }
        Add(start, text.Text.Length);
        return whole;
    }

    private void Add(int start, int end)
    {
        while (end > start && LineBreaks.IsSpace(text.Text[end - 1])) end--;
        Lines.Add((start, end));
    }
}

using System.Globalization;
using System.Text;

namespace Huebloom.Engine;

/// <summary>A text with a caret and a marked stretch, as keys change it. Moves by whole letters, whatever they are made of.</summary>
internal sealed class EditedText
{
    private int anchor;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    public (int Start, int End) Marked => (Math.Min(anchor, Caret), Math.Max(anchor, Caret));

    public bool HasMarked => anchor != Caret;

    public void Set(string text)
    {
        Text = text;
        Place(text.Length);
    }

    /// <summary>Moves the caret; what lies between it and its last place is marked when asked for.</summary>
    public void Place(int caret, bool mark = false)
    {
        Caret = Math.Clamp(caret, 0, Text.Length);
        if (!mark) anchor = Caret;
    }

    public void MarkAll() => (anchor, Caret) = (0, Text.Length);

    public void Move(int by, bool mark)
    {
        if (HasMarked && !mark) Place(by < 0 ? Marked.Start : Marked.End);
        else Place(Next(by), mark);
    }

    /// <summary>Puts letters in place of the marked ones, as many as there is room for.</summary>
    public void Type(string letters, int limit, Func<Rune, bool>? allows)
    {
        Cut();
        var each = StringInfo.GetTextElementEnumerator(letters);
        while (each.MoveNext())
        {
            string letter = each.GetTextElement();
            if (limit > 0 && Text.Length + letter.Length > limit) break;
            if (allows != null && !letter.EnumerateRunes().All(allows)) continue;
            Text = Text.Insert(Caret, letter);
            Place(Caret + letter.Length);
        }
    }

    /// <summary>Removes what is marked, or else the letter before or after the caret.</summary>
    public void Erase(int by)
    {
        if (!HasMarked) Place(Next(by), mark: true);
        Cut();
    }

    private void Cut()
    {
        var (start, end) = Marked;
        Text = Text.Remove(start, end - start);
        Place(start);
    }

    private int Next(int by)
    {
        if (by > 0) return Caret + StringInfo.GetNextTextElementLength(Text.AsSpan(Caret));
        int before = 0;
        foreach (int start in StringInfo.ParseCombiningCharacters(Text))
            if (start < Caret)
                before = start;
        return before;
    }
}

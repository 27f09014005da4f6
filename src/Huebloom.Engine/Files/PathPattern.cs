namespace Huebloom.Engine;

/// <summary>A path with {names} in it: it recognises paths of its form and can be filled in to make one.</summary>
internal readonly struct PathPattern(string text)
{
    /// <summary>What the names stand for in a path, or none when the path has another form. A name never crosses a "/".</summary>
    public Dictionary<string, string>? Match(string path)
    {
        var names = new Dictionary<string, string>();
        int at = 0, from = 0;
        while (true)
        {
            int open = text.IndexOf('{', from), plainEnd = open < 0 ? text.Length : open;
            if (string.Compare(path, at, text, from, plainEnd - from, StringComparison.OrdinalIgnoreCase) != 0) return null;
            at += plainEnd - from;
            if (open < 0) return at == path.Length ? names : null;

            int close = text.IndexOf('}', open), next = text.IndexOf('{', close);
            string stop = text[(close + 1)..(next < 0 ? text.Length : next)];
            int end = stop.Length == 0 ? path.Length : path.IndexOf(stop, at, StringComparison.OrdinalIgnoreCase);
            if (end <= at || path.AsSpan(at, end - at).Contains('/')) return null;
            names[text[(open + 1)..close]] = path[at..end];
            (at, from) = (end, close + 1);
        }
    }

    public string Fill(IReadOnlyDictionary<string, string> names)
    {
        string path = text;
        foreach (var (name, value) in names) path = path.Replace($"{{{name}}}", value);
        return path;
    }

    public override string ToString() => text;
}

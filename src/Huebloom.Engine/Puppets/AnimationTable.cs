using System.Globalization;

namespace Huebloom.Engine;

/// <summary>
/// The names by which the game asks its characters for animations. Every role has names of its own: Pipkin beside a board,
/// Pipkin in the car, the friends in the garden. Letter case counts for nothing.
/// </summary>
public sealed class AnimationTable
{
    private readonly Dictionary<string, Dictionary<string, PuppetAnimation>> roles = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> Roles => roles.Keys;

    public IEnumerable<PuppetAnimation> Of(string role) => roles.TryGetValue(role, out var names) ? names.Values : [];

    public PuppetAnimation? Find(string role, string name) => roles.GetValueOrDefault(role)?.GetValueOrDefault(name);

    /// <summary>
    /// Adds a table: role, name, move, length, events and notes with tabs between them, headings first.
    /// A name such as "Walk/{Pk,Db}_Walk" stands for two.
    /// </summary>
    public void Add(string file)
    {
        string[] lines = Patience.ReadLines(file);
        for (int i = 1; i < lines.Length; i++)
        {
            string[] cells = lines[i].Split('\t');
            if (cells.Length < 3)
            {
                if (lines[i].Trim() != "") Log.Error($"{Path.GetFileName(file)}, line {i + 1}: role, name and move are needed");
                continue;
            }
            try { Add(cells[0], cells[1], cells[2], cells.ElementAtOrDefault(3) ?? "", cells.ElementAtOrDefault(4) ?? ""); }
            catch (FormatException problem) { Log.Error($"{Path.GetFileName(file)}, line {i + 1}: {problem.Message}"); }
        }
    }

    private void Add(string role, string names, string move, string length, string events)
    {
        if (!roles.TryGetValue(role, out var known)) roles[role] = known = new(StringComparer.OrdinalIgnoreCase);
        bool spoken = length.StartsWith("voice:", StringComparison.Ordinal);
        var animation = new PuppetAnimation(names, move, spoken || length == "" ? null : Number(length), spoken ? length[6..] : null)
        {
            Events = Events(events),
        };
        foreach (string name in Names(names)) known[name] = animation with { Name = name };
    }

    private static IEnumerable<string> Names(string pattern)
    {
        int open = pattern.IndexOf('{'), close = pattern.IndexOf('}');
        return open < 0 || close < open ? [pattern] : pattern[(open + 1)..close].Split(',').Select(choice => pattern[..open] + choice + pattern[(close + 1)..]);
    }

    // Events' names may hold blanks: a new one begins at a number with a colon.
    internal static List<PuppetEvent> Events(string text)
    {
        var events = new List<PuppetEvent>();
        foreach (string word in text == "" ? [] : text.Split(' '))
        {
            int colon = word.IndexOf(':');
            if (colon > 0 && double.TryParse(word.AsSpan(0, colon), CultureInfo.InvariantCulture, out double at)) events.Add(new PuppetEvent(at, word[(colon + 1)..]));
            else if (events.Count > 0) events[^1] = events[^1] with { Name = $"{events[^1].Name} {word}" };
            else throw new FormatException($"'{text}' should begin with a time");
        }
        return events;
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}

namespace Huebloom.Engine;

/// <summary>What a character does one after another, such as jump, whistle and dance.</summary>
public sealed class Routine(string name)
{
    /// <summary>What follows a routine after which the character holds its last pose.</summary>
    public const string Stay = "stay";

    public string Name => name;

    public List<RoutineStep> Steps { get; } = [];

    /// <summary>The routine that follows, or several to choose from; empty for the role's first one, in which it rests.</summary>
    public string Then { get; internal set; } = "";
}

/// <param name="Animation">Its name, or several to choose from: "A | B" take turns, "A ? B" come by chance.</param>
/// <param name="Rounds">How many times, before the next step comes.</param>
/// <param name="Cues">What the game is told on the way, with seconds: a sound, a word, something to do.</param>
public sealed record RoutineStep(string Animation, int Rounds, IReadOnlyList<PuppetEvent> Cues);

/// <summary>The routines of all roles, from the tables moves/routines-*.tsv.</summary>
public sealed class RoutineTable
{
    private readonly Dictionary<string, List<Routine>> roles = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> Roles => roles.Keys;

    /// <summary>The first one is what the role does when nothing else is asked of it.</summary>
    public IReadOnlyList<Routine> Of(string role) => roles.GetValueOrDefault(role) ?? [];

    /// <summary>Adds a table: role, routine, animation, rounds, cues and what follows, with tabs between them, headings first. A row without role or routine goes on with the one above.</summary>
    public void Add(string file)
    {
        string[] lines = Patience.ReadLines(file);
        string role = "";
        for (int i = 1; i < lines.Length; i++)
        {
            if (lines[i].Trim() == "") continue;
            string[] cells = [.. lines[i].Split('\t'), "", "", "", "", ""];
            if (cells[0] != "") role = cells[0];
            try { Add(role, cells[1], cells[2], cells[3], cells[4], cells[5]); }
            catch (FormatException problem) { Log.Error($"{Path.GetFileName(file)}, line {i + 1}: {problem.Message}"); }
        }
    }

    private void Add(string role, string name, string animation, string rounds, string cues, string then)
    {
        if (!roles.TryGetValue(role, out var routines)) roles[role] = routines = [];
        if (name != "") routines.Add(new Routine(name));
        if (routines.Count == 0 || animation == "") throw new FormatException("a routine and an animation are needed");
        routines[^1].Steps.Add(new RoutineStep(animation, rounds == "" ? 1 : int.Parse(rounds), AnimationTable.Events(cues)));
        routines[^1].Then = then;
    }
}

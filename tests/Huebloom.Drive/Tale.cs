using System.Globalization;
using Huebloom.Engine;

namespace Huebloom.Drive;

/// <summary>Tells in words what is on the screen and what was heard.</summary>
internal sealed class Tale(Player player)
{
    /// <summary>Shown objects with their places, below an object where one is named: "tree [NAME] [DEPTH]".</summary>
    public string Tree(string rest)
    {
        int depth = 4;
        int last = rest.LastIndexOf(' ');
        if (int.TryParse(rest[(last + 1)..], out int given)) (depth, rest) = (given, last < 0 ? "" : rest[..last]);
        var root = rest == "" ? player.World.Root : player.Find(rest) ?? throw new InvalidOperationException($"{rest} is not to be seen");
        var lines = new List<string>();
        Add(root, 0);
        return string.Join("; ", lines);

        void Add(Node node, int level)
        {
            lines.Add($"{new string('>', level)}{node.Name} {Place(node)}");
            if (level < depth)
                foreach (var child in node.Children)
                    if (child.Shown)
                        Add(child, level + 1);
        }
    }

    public string Of(Node node)
    {
        var parts = new List<string> { node.Path, $"at {Place(node)}", $"size {Number(node.Size.X)}x{Number(node.Size.Y)}" };
        if (node.ShownAlpha < 1) parts.Add($"alpha {Number(node.ShownAlpha)}");
        foreach (var component in node.Components)
            if (component is ITellsItself teller && teller.Tell() is { Length: > 0 } told)
                parts.Add(told);
        return string.Join("; ", parts);
    }

    /// <summary>What was played since this was asked last: second, source and name of each clip.</summary>
    public string Heard() =>
        string.Join("; ", player.World.Speakers.TakeHeard().Select(heard => string.Create(CultureInfo.InvariantCulture, $"{heard.Second:0.00} {heard.Source} {heard.Clip}")));

    private static string Place(Node node) => $"{Number(node.Centre.X)},{Number(node.Centre.Y)}";

    private static string Number(float value) => value.ToString("0.##", CultureInfo.InvariantCulture);
}

using System.IO.Enumeration;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Who plays which animation in the game, for those who want to look at it: content/resources/DataFiles/Cast.tsv. The first line that fits holds.</summary>
public static class Casting
{
    private static readonly Shared<List<string[]>> rows = new(() => World.Current.Content.Find("resources/DataFiles/Cast", ".tsv") is { } table
        ? File.ReadLines(table).Skip(1).Select(line => line.Split('\t')).Where(cells => cells.Length == 3).ToList() : []);

    /// <summary>Names of characters, or paths of toys.</summary>
    public static string[] For(string role, string animation) =>
        rows.Value.Find(row => row[0] == role && FileSystemName.MatchesSimpleExpression(row[1], animation))?[2].Split(' ') ?? ["pipkin"];
}

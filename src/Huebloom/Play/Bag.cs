using Huebloom.Engine;

namespace Huebloom;

/// <summary>Names that are drawn by chance: each comes once before any comes again.</summary>
public sealed class Bag(IEnumerable<string> all)
{
    private readonly List<string> left = [];

    public string Draw()
    {
        if (left.Count == 0) left.AddRange(all);
        int drawn = World.Current.Random.Next(left.Count);
        string name = left[drawn];
        left.RemoveAt(drawn);
        return name;
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>What is drawn by chance: each comes once before any comes again.</summary>
public sealed class Bag<T>(IEnumerable<T> all)
{
    private readonly List<T> left = [];

    public T Draw()
    {
        if (left.Count == 0) left.AddRange(all);
        int drawn = World.Current.Random.Next(left.Count);
        var one = left[drawn];
        left.RemoveAt(drawn);
        return one;
    }
}

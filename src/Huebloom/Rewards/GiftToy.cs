using Huebloom.Engine;

namespace Huebloom;

/// <summary>The toy in a present. Nobody sees it until it jumps out; then it floats above its box.</summary>
public sealed class GiftToy : Component
{
    [Part("Toy")] private Image picture = null!;
    private int number;

    /// <summary>It will be one of these that the child doesn't have. A child with more toys than "few" may get any of them.</summary>
    public void Draw(int first, int last, int few)
    {
        int[] all = [.. Enumerable.Range(first, last + 1 - first)], owned = [.. Collection.Toys.Select(toy => toy.Number)];
        int[] left = owned.Length > few ? all : [.. all.Except(owned)];
        if (left.Length == 0) left = all;
        number = left[World.Random.Next(left.Length)];
        picture.Picture = World.Pictures.Get($"Textures/Toys/{number}");
        picture.TakeNaturalSize();
    }

    public void JumpOut() => Node.Play("GiftCollect");

    /// <summary>The child has it from now on.</summary>
    public void Keep() => UserDataManager.Instance.AddGiftsIntoXml($"{number}");
}

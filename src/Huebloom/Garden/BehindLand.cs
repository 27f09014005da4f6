using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A layer behind the garden's lawn that repeats for ever and passes by more slowly the further away it is.</summary>
public sealed class BehindLand : Component, IEachFrame
{
    [Part(".")] private RawImage image = null!;
    private BackGroundMoving garden = null!;

    /// <summary>1 goes with the land, 0 stands still.</summary>
    public float Speed { get; set; }

    protected override void OnStart() => garden = Node.GetAbove<BackGroundMoving>()!;

    public void EachFrame()
    {
        if (image.Picture is not { } picture) return;
        var (from, to) = garden.View;
        image.WindowSize = new Vector2((to - from) / picture.Width, 1);
        image.WindowAt = new Vector2(from * Speed / picture.Width % 1, 0);
    }
}

using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// A sheet that screens are laid out on. It shows at least its reference size and as much more as the window's shape gives.
/// </summary>
public sealed class Canvas : Component, IEachFrame
{
    public const float Width = 1136, Height = 640;

    /// <summary>Canvas units in one world unit, in which some distances and speeds are told.</summary>
    public const float WorldUnit = 64;

    private Vector2 reference = new(Width, Height);

    public Vector2 Reference
    {
        get => reference;
        set
        {
            if (reference == value) return;
            reference = value;
            Fit();
        }
    }

    protected internal override void OnCreate() => Fit();

    public void EachFrame() => Fit();

    private void Fit()
    {
        var root = World.Root.Size;
        float scale = Math.Min(root.X / reference.X, root.Y / reference.Y);
        Node.Scale = new Vector2(scale);
        Node.SizeDelta = root / scale;
    }
}

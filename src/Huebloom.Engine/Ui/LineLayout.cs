using System.Numerics;

namespace Huebloom.Engine;

/// <summary>Children side by side, from the left.</summary>
public sealed class RowLayout : Layout
{
    public float Spacing { get; set; }

    protected override Vector2 Measure()
    {
        var size = new Vector2(Spacing * Math.Max(0, Items.Count - 1), 0);
        foreach (var item in Items) size = new Vector2(size.X + item.Size.X, Math.Max(size.Y, item.Size.Y));
        return size;
    }

    protected override void Place(Vector2 start)
    {
        foreach (var item in Items)
        {
            Put(item, start.X, Padding.Y + (Inside.Y - item.Size.Y) * (1 - Align.Y));
            start.X += item.Size.X + Spacing;
        }
    }

    protected override int Settings() => Spacing.GetHashCode();
}

/// <summary>Children below each other, from the top.</summary>
public sealed class ColumnLayout : Layout
{
    public float Spacing { get; set; }

    protected override Vector2 Measure()
    {
        var size = new Vector2(0, Spacing * Math.Max(0, Items.Count - 1));
        foreach (var item in Items) size = new Vector2(Math.Max(size.X, item.Size.X), size.Y + item.Size.Y);
        return size;
    }

    protected override void Place(Vector2 start)
    {
        foreach (var item in Items)
        {
            Put(item, Padding.X + (Inside.X - item.Size.X) * Align.X, start.Y);
            start.Y += item.Size.Y + Spacing;
        }
    }

    protected override int Settings() => Spacing.GetHashCode();
}

using System.Numerics;

namespace Huebloom.Engine;

/// <summary>Children of one size in rows and columns, from the upper left, row by row.</summary>
public sealed class GridLayout : Layout
{
    /// <summary>The size that every child gets.</summary>
    public Vector2 Cell { get; set; } = new(100);

    public Vector2 Spacing { get; set; }

    /// <summary>How many stand in a row; 0: as many as fit, or as <see cref="Rows"/> asks for.</summary>
    public int Columns { get; set; }

    /// <summary>How many rows share the children; 0: as many as are needed.</summary>
    public int Rows { get; set; }

    private int InARow => Math.Max(1,
        Columns > 0 ? Columns :
        Rows > 0 ? (Items.Count + Rows - 1) / Rows :
        (int)((Inside.X + Spacing.X + 0.01f) / Math.Max(1, Cell.X + Spacing.X)));

    protected override Vector2 Measure()
    {
        if (Items.Count == 0) return Vector2.Zero;
        foreach (var item in Items) item.Size = Cell;
        int wide = Math.Min(InARow, Items.Count), high = (Items.Count + InARow - 1) / InARow;
        return new Vector2(wide, high) * (Cell + Spacing) - Spacing;
    }

    protected override void Place(Vector2 start)
    {
        for (int i = 0; i < Items.Count; i++)
            Put(Items[i], start.X + i % InARow * (Cell.X + Spacing.X), start.Y + i / InARow * (Cell.Y + Spacing.Y));
    }

    protected override int Settings() => HashCode.Combine(Cell, Spacing, Columns, Rows);
}

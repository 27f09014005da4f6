using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Moves an object from one edge of its parent to the other where the game is read from the right, and its text along.</summary>
public sealed class LTR_RTL_Arabic : MirroredLayout
{
    /// <summary>A text that begins at one side begins at the other.</summary>
    public bool IsTextDirectionChange { get; set; } = true;

    /// <summary>The object itself is turned round too, as an arrow has to be.</summary>
    public bool IsDirectionChange { get; set; }

    protected override void Mirror(bool mirrored)
    {
        if (IsTextDirectionChange && Node.Get<Label>() is { } text) text.Align = text.Align.Other;
        if (Node.AnchorMin != Node.AnchorMax || Node.AnchorMin.X is not (0 or 1)) return;
        float beside = IsDirectionChange ? (1 - 2 * Node.Pivot.X) * Node.Size.X : 0;
        Node.X = -Node.X + (mirrored ? -beside : beside);
        Node.AnchorMin = Node.AnchorMax = new Vector2(1 - Node.AnchorMin.X, Node.AnchorMin.Y);
        Node.Pivot = new Vector2(1 - Node.Pivot.X, Node.Pivot.Y);
        if (IsDirectionChange) Node.Scale *= new Vector2(-1, 1);
    }
}

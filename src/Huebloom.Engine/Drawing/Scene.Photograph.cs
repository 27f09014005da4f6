/*
 * Draws one branch of the scene's list into an image of its own, with the same DrawOne and Clip as
 * a frame.
 */
using SkiaSharp;

namespace Huebloom.Engine;

public sealed partial class Scene
{
    /// <summary>A picture of one shown object with all below it, as large as its rectangle, whatever lies around or over it.</summary>
    public SKImage Photograph(Node node, float pixelsPerUnit)
    {
        if (Changed) List();
        var size = node.Size;
        using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, (int)(size.X * pixelsPerUnit)), Math.Max(1, (int)(size.Y * pixelsPerUnit))));
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.White);
        canvas.Scale(pixelsPerUnit);
        // Undoes the node's own placing, so that its top left corner lands on pixel 0, 0.
        canvas.Concat(DrawingMatrix(node, size).Invert());
        float around = node.Parent?.ShownAlpha ?? 1;
        // Makes each RasterShelf paint a missing size at once instead of using a near one.
        world.Pictures.IsExact = true;
        foreach (var item in shown)
        {
            if (!IsBelow(item.Graphic.Node, node)) continue;
            int before = canvas.Save();
            if (item.Mask != null && IsBelow(item.Mask.Node, node)) Clip(canvas, item.Mask);
            // Takes out the fading of what holds the node: 0.25 under a parent at 0.5 is drawn at
            // 0.5.
            DrawOne(canvas, item.Graphic, item.Graphic.Node.ShownAlpha / Math.Max(around, 0.001f));
            canvas.RestoreToCount(before);
        }
        world.Pictures.IsExact = false;
        return surface.Snapshot();
    }

    private static bool IsBelow(Node? node, Node above)
    {
        for (; node != null; node = node.Parent)
            if (node == above)
                return true;
        return false;
    }
}

using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Everything that is drawn, in its order: the picture of each frame, and what lies under a finger.</summary>
public sealed partial class Scene
{
    private static readonly List<string> KnownLayers = ["Default", "NewVx", "UI", "Top"];

    private readonly World world;
    private readonly List<Shown> shown = [];
    private readonly List<Shape> shapes = [];
    private bool sorted;
    private int firstSeen;

    internal Scene(World world) => this.world = world;

    internal bool Changed { get; set; } = true;

    internal bool HasNewPictures { get; set; }

    /// <summary>Seen where nothing is drawn, and around a picture that does not fill the window.</summary>
    public SKColor Background { get; set; } = SKColors.Black;

    /// <summary>An object that hides all that lies behind it: that is not drawn, and other threads paint meanwhile what has come there.</summary>
    public Node? Curtain
    {
        get;
        set => (field, Changed) = (value, true);
    }

    /// <summary>How many pictures, texts and puppets the frame holds.</summary>
    public int Count
    {
        get
        {
            if (Changed) List();
            return shown.Count;
        }
    }

    /// <summary>The shapes of all objects that are shown, those in front last.</summary>
    internal List<Shape> Shapes
    {
        get
        {
            if (Changed) List();
            return shapes;
        }
    }

    internal void Draw(SKCanvas canvas)
    {
        if (Changed) List();
        var device = world.Device;
        canvas.Clear(Background);
        canvas.Save();
        var (x, y, width, height) = device.Viewport;
        var view = SKRect.Create(x * device.Width, (1 - y - height) * device.Height, width * device.Width, height * device.Height);
        canvas.ClipRect(view);
        canvas.Translate(view.MidX, view.MidY);
        canvas.Scale(device.PixelsPerUnit, -device.PixelsPerUnit);
        if (HasNewPictures) BeginPictures(canvas);
        Mask? clip = null;
        int unclipped = canvas.Save();
        for (int i = firstSeen; i < shown.Count; i++)
        {
            var item = shown[i];
            float alpha = item.Graphic.Node.ShownAlpha;
            if (alpha <= 0.002f) continue;
            if (item.Mask != clip)
            {
                canvas.RestoreToCount(unclipped);
                unclipped = canvas.Save();
                clip = item.Mask;
                if (clip != null) Clip(canvas, clip);
            }
            DrawOne(canvas, item.Graphic, alpha);
        }
        canvas.RestoreToCount(unclipped);
        canvas.Restore();
    }

    // What has just appeared is painted on all cores, before the first of it is drawn.
    private void BeginPictures(SKCanvas canvas)
    {
        HasNewPictures = false;
        foreach (var (graphic, _, _, _, _, _) in shown)
        {
            if (graphic.Node.ShownAlpha <= 0.002f) continue;
            int before = canvas.Save();
            canvas.Concat(DrawingMatrix(graphic.Node, graphic.Node.Size));
            graphic.PrepareNow(canvas, graphic.Node.Size);
            canvas.RestoreToCount(before);
        }
    }

    private static void DrawOne(SKCanvas canvas, Graphic graphic, float alpha)
    {
        int before = canvas.Save();
        var size = graphic.Node.Size;
        canvas.Concat(DrawingMatrix(graphic.Node, size));
        try { graphic.Draw(canvas, size, alpha); }
        catch (Exception problem) { Log.Once($"{graphic}: {problem.Message}"); }
        canvas.RestoreToCount(before);
    }

    private static void Clip(SKCanvas canvas, Mask mask)
    {
        if (Around(mask) is { } outer) Clip(canvas, outer);
        var size = mask.Node.Size;
        var place = canvas.TotalMatrix;
        canvas.Concat(DrawingMatrix(mask.Node, size));
        var box = SKRect.Create(size.X, size.Y);
        if (mask.Corner > 0) canvas.ClipRoundRect(new SKRoundRect(box, mask.Corner), SKClipOperation.Intersect, antialias: true);
        else canvas.ClipRect(box, SKClipOperation.Intersect, antialias: true);
        canvas.SetMatrix(place);
    }

    private static bool Shows(Mask mask, Vector2 point) => mask.Node.Contains(point) && (Around(mask) is not { } outer || Shows(outer, point));

    private static Mask? Around(Mask mask)
    {
        for (var above = mask.Node.Parent; above != null; above = above.Parent)
            if (above.Get<Mask>() is { IsOn: true } outer)
                return outer;
        return null;
    }

    // The picture is turned over once, here: drawings have y down and begin at the top left.
    private static SKMatrix DrawingMatrix(Node node, Vector2 size)
    {
        var corner = node.Corner;
        var m = Matrix3x2.CreateScale(1, -1) * Matrix3x2.CreateTranslation(corner.X, corner.Y + size.Y) * node.Matrix;
        return new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
    }

    /// <summary>The topmost picture at a point of the screen that takes touches, or none.</summary>
    /// <param name="resting">What a finger came down on counts as lying there, also when it gives way or sways, until something comes in front.</param>
    public Node? Hit(Vector2 point, Node? resting = null) => Top(point, resting)?.Graphic.Node;

    private Shown? Top(Vector2 point, Node? resting = null)
    {
        if (Changed) List();
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            var (graphic, mask, touchable) = (shown[i].Graphic, shown[i].Mask, shown[i].Touchable);
            if (graphic.Node == resting) return shown[i];
            if (!touchable || !graphic.Touchable || graphic.Gone || !graphic.IsOn || !Covers(graphic, point)) continue;
            if (mask != null && !Shows(mask, point)) continue;
            return shown[i];
        }
        return null;
    }

    /// <summary>The topmost shape that a finger reaches at a point: no edge of a list hides it, and nothing else that takes touches lies over it.</summary>
    internal Shape? Reached(Vector2 point)
    {
        var top = Top(point);
        for (int i = shapes.Count - 1; i >= 0; i--)
        {
            var shape = shapes[i];
            if (!shape.Touchable || !shape.Contains(point) || shape.Mask is { } mask && !Shows(mask, point)) continue;
            if (top is not { } seen || seen.Graphic.Node.IsIn(shape.Node) || shape.Place.CompareTo((seen.Layer, seen.Order, seen.Place)) > 0) return shape;
        }
        return null;
    }

    private static bool Covers(Graphic graphic, Vector2 point)
    {
        var size = graphic.Node.Size;
        var own = graphic.Node.FromScreen(point) - graphic.Node.Corner;
        return !float.IsNaN(own.X) && graphic.Covers(new Vector2(own.X, size.Y - own.Y), size);
    }

    private void List()
    {
        (Changed, HasNewPictures) = (false, true);
        shown.Clear();
        shapes.Clear();
        sorted = true;
        Collect(world.Root, 0, 0, null, true);
        if (!sorted)
        {
            shown.Sort(static (a, b) => a.Layer != b.Layer ? a.Layer - b.Layer : a.Order != b.Order ? a.Order - b.Order : a.Place - b.Place);
            shapes.Sort(static (a, b) => a.Place.CompareTo(b.Place));
        }
        firstSeen = Curtain == null ? 0 : Math.Max(0, shown.FindIndex(item => item.Graphic.Node.IsIn(Curtain)));
    }

    private void Collect(Node node, int layer, int order, Mask? mask, bool touchable)
    {
        if (node.Layer != null) layer = LayerNumber(node.Layer);
        order = node.Order ?? order;
        touchable &= node.TakesTouches;
        if (node.Lifted) mask = null;
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Graphic { IsOn: true } graphic)
            {
                if (shown.Count > 0 && (shown[^1].Layer, shown[^1].Order) != (layer, order)) sorted = false;
                shown.Add(new Shown(graphic, mask, layer, order, shown.Count + shapes.Count, touchable));
            }
            else if (node.Components[i] is Shape { IsOn: true } shape)
            {
                (shape.Place, shape.Mask, shape.Touchable) = ((layer, order, shown.Count + shapes.Count), mask, touchable);
                if (shapes.Count > 0 && shapes[^1].Place.CompareTo(shape.Place) > 0) sorted = false;
                shapes.Add(shape);
            }
        if (node.Get<Mask>() is { IsOn: true } own) mask = own;
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i].Shown)
                Collect(node.Children[i], layer, order, mask, touchable);
    }

    private static int LayerNumber(string name)
    {
        int place = KnownLayers.FindIndex(known => known.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (place >= 0) return place;
        Log.Once($"There is no layer '{name}'");
        return 0;
    }

    private readonly record struct Shown(Graphic Graphic, Mask? Mask, int Layer, int Order, int Place, bool Touchable);
}

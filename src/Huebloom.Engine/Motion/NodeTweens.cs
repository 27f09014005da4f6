using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>The changes over time of an object: where it is, its size, scale, turn, alpha and colour.</summary>
public static class NodeTweens
{
    /// <summary>The anchored position.</summary>
    public static Tween MoveTo(this Node node, Vector2 to, float seconds) => Change(node, seconds, static n => n.Position, static (n, v) => n.Position = v, to);

    public static Tween MoveXTo(this Node node, float to, float seconds) => Change(node, seconds, static n => n.X, static (n, v) => n.X = v, to);

    public static Tween MoveYTo(this Node node, float to, float seconds) => Change(node, seconds, static n => n.Y, static (n, v) => n.Y = v, to);

    public static Tween LocalMoveTo(this Node node, Vector2 to, float seconds) => Change(node, seconds, static n => n.LocalPosition, static (n, v) => n.LocalPosition = v, to);

    public static Tween LocalMoveXTo(this Node node, float to, float seconds) =>
        Change(node, seconds, static n => n.LocalPosition.X, static (n, v) => n.LocalPosition = new Vector2(v, n.LocalPosition.Y), to);

    public static Tween LocalMoveYTo(this Node node, float to, float seconds) =>
        Change(node, seconds, static n => n.LocalPosition.Y, static (n, v) => n.LocalPosition = new Vector2(n.LocalPosition.X, v), to);

    /// <summary>The place on the screen, whatever the parents do.</summary>
    public static Tween ScreenMoveTo(this Node node, Vector2 to, float seconds) => Change(node, seconds, static n => n.ScreenPosition, static (n, v) => n.ScreenPosition = v, to);

    public static Tween ScreenMoveXTo(this Node node, float to, float seconds) =>
        Change(node, seconds, static n => n.ScreenPosition.X, static (n, v) => n.ScreenPosition = new Vector2(v, n.ScreenPosition.Y), to);

    public static Tween ScaleTo(this Node node, float to, float seconds) => node.ScaleTo(new Vector2(to), seconds);

    public static Tween ScaleTo(this Node node, Vector2 to, float seconds) => Change(node, seconds, static n => n.Scale, static (n, v) => n.Scale = v, to);

    public static Tween ScaleXTo(this Node node, float to, float seconds) => Change(node, seconds, static n => n.Scale.X, static (n, v) => n.Scale = new Vector2(v, n.Scale.Y), to);

    public static Tween ScaleYTo(this Node node, float to, float seconds) => Change(node, seconds, static n => n.Scale.Y, static (n, v) => n.Scale = new Vector2(n.Scale.X, v), to);

    public static Tween TurnTo(this Node node, float degrees, float seconds) => Change(node, seconds, static n => n.Turn, static (n, v) => n.Turn = v, degrees);

    /// <summary>Fades the object with all its children.</summary>
    public static Tween FadeTo(this Node node, float to, float seconds) => Change(node, seconds, static n => n.Alpha, static (n, v) => n.Alpha = v, to);

    /// <summary>Fades one picture or text alone.</summary>
    public static Tween FadeTo(this Graphic graphic, float to, float seconds) =>
        Change(graphic.Node, seconds, _ => graphic.Alpha, (_, v) => graphic.Alpha = v, to);

    /// <summary>Lets a bar or ring grow or shrink.</summary>
    public static Tween FillTo(this Image image, float to, float seconds) =>
        Change(image.Node, seconds, _ => image.Amount, (_, v) => image.Amount = v, to);

    /// <summary>Swings about the present scale and comes back to it.</summary>
    public static Tween PunchScale(this Node node, Vector2 by, float seconds, int swings = 5) =>
        Swing(node, seconds, static n => n.Scale, static (n, v) => n.Scale = v, t => by * Swinging(t, swings));

    public static Tween PunchTurn(this Node node, float by, float seconds, int swings = 5)
    {
        float rest = 0;
        return new Tween(seconds, () => rest = node.Turn, t => node.Turn = rest + by * Swinging(t, swings)).On(node).Ease(Engine.Ease.Linear);
    }

    /// <summary>Trembles about the present place and comes to rest.</summary>
    public static Tween Shake(this Node node, Vector2 by, float seconds) =>
        Swing(node, seconds, static n => n.Position, static (n, v) => n.Position = v, t => by * (1 - t) * new Vector2(MathF.Sin(t * seconds * 71), MathF.Sin(t * seconds * 59 + 1)) * (t < 1 ? 1 : 0));

    /// <summary>Moves through points of the parent, rounded at each of them.</summary>
    public static Tween MoveAlong(this Node node, IReadOnlyList<Vector2> points, float seconds)
    {
        var way = new List<Vector2>();
        return new Tween(seconds, () => way = [node.LocalPosition, .. points], t => node.LocalPosition = Curve.At(way, t)).On(node);
    }

    /// <summary>Turns the change round: starts at this value and comes to the present one.</summary>
    public static Tween MoveFrom(this Node node, Vector2 from, float seconds)
    {
        var to = node.Position;
        node.Position = from;
        return node.MoveTo(to, seconds);
    }

    private static Tween Change(Node node, float seconds, Func<Node, float> get, Action<Node, float> set, float to)
    {
        float from = 0;
        Tween tween = null!;
        return tween = new Tween(seconds, () => from = get(node), t => set(node, tween.Snapped(from + (to - from) * t))).On(node);
    }

    private static Tween Change(Node node, float seconds, Func<Node, Vector2> get, Action<Node, Vector2> set, Vector2 to)
    {
        var from = Vector2.Zero;
        Tween tween = null!;
        return tween = new Tween(seconds, () => from = get(node), t => set(node, tween.Snapped(from + (to - from) * t))).On(node);
    }

    private static Tween Swing(Node node, float seconds, Func<Node, Vector2> get, Action<Node, Vector2> set, Func<float, Vector2> offset)
    {
        var rest = Vector2.Zero;
        return new Tween(seconds, () => rest = get(node), t => set(node, rest + offset(t))).On(node).Ease(Engine.Ease.Linear);
    }

    private static float Swinging(float t, int swings) => t >= 1 ? 0 : MathF.Sin(t * swings * MathF.PI) * (1 - t);

    public static SKColor Mix(SKColor from, SKColor to, float t) => new(
        Step(from.Red, to.Red, t), Step(from.Green, to.Green, t), Step(from.Blue, to.Blue, t), Step(from.Alpha, to.Alpha, t));

    private static byte Step(byte from, byte to, float t) => (byte)Math.Clamp(from + (to - from) * t + 0.5f, 0, 255);
}

using System.Numerics;

namespace Huebloom.Engine;

/// <summary>Hands out objects that come and go often, such as effects, by name, and takes them back to use them again.</summary>
public sealed class ObjectPool : Component
{
    private const string Return = "return to the pool";
    private static readonly Shared<Dictionary<string, ObjectPool>> Pools = new(() => []);
    private readonly Dictionary<string, List<Node>> free = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The path of the file that holds their templates.</summary>
    public string Templates { get; set; } = "";

    /// <summary>The pool on the object of this name, or none.</summary>
    public static ObjectPool? Named(string name) => Pools.Value.GetValueOrDefault(name) is { Gone: false } pool ? pool : null;

    protected internal override void OnCreate() => Pools.Value[Node.Name] = this;

    /// <summary>
    /// An object of this name, shown and at rest; whoever asks for it gives it a parent and a place. One that was destroyed
    /// with its parent is replaced by a new one. A name without a template gives an object that does nothing.
    /// </summary>
    public Node Spawn(string name)
    {
        if (free.GetValueOrDefault(name) is { } waiting)
            for (; waiting.Count > 0; waiting.RemoveAt(waiting.Count - 1))
                if (waiting[^1] is { Gone: false } node)
                {
                    waiting.RemoveAt(waiting.Count - 1);
                    return Show(node);
                }
        return Template.Create($"{Templates}/{name}", Node) ?? Node.Nothing;
    }

    /// <summary>Takes an object back after some seconds. Asked again, only the last time counts.</summary>
    public void Despawn(Node node, float seconds = 0)
    {
        Keep(node);
        if (seconds > 0) Tween.Wait(seconds).On(node).Named(Return).WhenDone(() => TakeBack(node));
        else TakeBack(node);
    }

    /// <summary>Forgets that an object was to come back.</summary>
    public void Keep(Node node) => World.Tweens.Stop(node, Return);

    private void TakeBack(Node node)
    {
        if (node.Gone) return;
        node.Active = false;
        node.SetParent(Node);
        if (!free.TryGetValue(node.Name, out var waiting)) free[node.Name] = waiting = [];
        if (!waiting.Contains(node)) waiting.Add(node);
    }

    private static Node Show(Node node)
    {
        (node.Position, node.Scale, node.Turn, node.Alpha) = (Vector2.Zero, Vector2.One, 0, 1);
        node.Active = true;
        return node;
    }
}

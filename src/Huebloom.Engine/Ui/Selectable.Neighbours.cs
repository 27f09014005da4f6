using System.Numerics;

namespace Huebloom.Engine;

// Where the keys lead from a control: to the neighbour that it names, else to the nearest one in that direction. One that names itself keeps the focus.
public abstract partial class Selectable
{
    private const int MostPassedOver = 7;

    public Selectable? Left { get; set; }
    public Selectable? Right { get; set; }
    public Selectable? Up { get; set; }
    public Selectable? Down { get; set; }

    /// <summary>Switched off, keys don't lead here: for what only fingers are to pull, and bars that a list moves by itself.</summary>
    public bool ForKeys { get; set; } = true;

    /// <summary>Keys may lead here by themselves: a finger could touch the control, too. What covers half the screen is a backdrop.</summary>
    internal bool IsInReach =>
        this is { ForKeys: true, IsOn: true, Interactable: true } && Node is { IsTouchable: true, ShownAlpha: > 0 } &&
        (Node.Size.X < Canvas.Width / 2 || Node.Size.Y < Canvas.Height / 2) &&
        (World.Root.Contains(Node.Centre) || Node.GetAbove<ScrollView>() != null);

    /// <summary>The control that an arrow key leads to, or none; it may be hidden.</summary>
    public Selectable? Neighbour(Direction direction) => Named(direction) ?? Nearest(direction);

    private Selectable? Named(Direction direction)
    {
        var named = direction switch
        {
            Direction.Left => Left,
            Direction.Right => Right,
            Direction.Up => Up,
            _ => Down,
        };
        return named.Alive() ? named : null;
    }

    /// <summary>Hands the focus on to a neighbour; those that are hidden or switched off are passed over.</summary>
    internal void GoTo(Direction direction)
    {
        var next = Neighbour(direction);
        for (int passed = 0; next != null && passed < MostPassedOver; passed++)
        {
            if (next is { IsOn: true, Interactable: true })
            {
                next.Select();
                return;
            }
            next = next.Neighbour(direction);
        }
    }

    /// <summary>Hands the focus on as Tab does: to the neighbour on the right if one is named, else in the order of the template and round again.</summary>
    internal void GoOn(bool back)
    {
        var way = back ? Direction.Left : Direction.Right;
        if (Named(way) != null)
        {
            GoTo(way);
            return;
        }
        var controls = World.Selection.Reachable.ToList();
        int next = controls.IndexOf(this) + (back ? -1 : 1);
        if (controls.Count > 0) controls[(next + controls.Count) % controls.Count].Select();
    }

    // To the left and right the same row comes first, then the rest of the list that the control stands in. What another list hides is nowhere near.
    private Selectable? Nearest(Direction direction)
    {
        var ahead = direction switch
        {
            Direction.Left => -Vector2.UnitX,
            Direction.Right => Vector2.UnitX,
            Direction.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var from = Node.Centre + ahead * Vector2.Dot(ahead, ahead * Node.Size / 2);
        bool isSideways = direction is Direction.Left or Direction.Right;
        Selectable? best = null;
        var bestScore = (InRow: false, InList: false, Score: 0f);
        var list = Node.GetAbove<ScrollView>();
        foreach (var other in World.Selection.Reachable)
        {
            var way = other.Node.Centre - from;
            float straight = Vector2.Dot(way, ahead);
            if (other == this || straight <= 0) continue;
            var around = other.Node.GetAbove<ScrollView>();
            if (around != null && around != list && !around.Window.Contains(other.Node.Centre)) continue;
            float aside = Aside(way - straight * ahead, other);
            var score = (isSideways && IsInRowWith(other), around != null && around == list, straight / (straight * straight + aside * aside));
            if (score.CompareTo(bestScore) > 0) (best, bestScore) = (other, score);
        }
        return best;
    }

    // One that lies straight ahead is preferred to a nearer one aside. A wide button lies ahead of all that it is as wide as; more or less so.
    private float Aside(Vector2 way, Selectable other)
    {
        var between = Vector2.Abs(way) - (Node.Size + other.Node.Size) / 2;
        return Math.Max(way.X != 0 ? between.X : between.Y, way.Length() / 4);
    }

    private bool IsInRowWith(Selectable other) =>
        MathF.Abs(Node.Centre.Y - other.Node.Centre.Y) < Math.Max(Node.Size.Y, other.Node.Size.Y) / 2;
}

using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// Makes a seat of a toy that is a puppet, such as a car, a swing or a trolley: the objects in it lie between its back and its front.
/// Somebody who takes the seat goes along with the toy, and the toy moves in step with him. Its drawing tells where he sits.
/// </summary>
public sealed class Seat : Component, IAnimated
{
    /// <summary>The point of every friend's drawing on which he stands.</summary>
    private static readonly Vector2 Ground = new(300, 770);

    /// <summary>How high he hops on his way there, in parts of his size.</summary>
    private const float Hop = 0.2f;

    [Part(".")] private Skeleton toy = null!;
    private readonly Node front = new("Front");
    private (Node? Parent, string? Layer, int? Order, Vector2 Scale, Vector2 Place, float Size) before;
    private double arrives;

    /// <summary>How long it takes to get there from where he is.</summary>
    public float Seconds { get; set; } = 0.2f;

    /// <summary>Who sits there, or none.</summary>
    public Skeleton? Rider { get; private set; }

    protected internal override void OnCreate()
    {
        if (toy.Figure.Drawing.Seat == null) Log.Error($"{toy.Character}.svg needs data-seat and data-seat-scale: they tell where friends sit on it, and how large they are there");
        // In a copy of a toy there is that of the other one.
        Node.Children.FirstOrDefault(child => child.Get<Front>() != null)?.Destroy();
        front.Add(new Front { Toy = toy });
        front.SetParent(Node);
        front.Stretch();
        Animate(0);
    }

    /// <summary>Takes the seat. Whoever sat there gets up.</summary>
    public void Take(Skeleton rider)
    {
        Leave();
        Rider = rider;
        var node = rider.Node;
        before = (node.Parent, node.Layer, node.Order, node.Scale, node.ScreenPosition, SizeOf(node));
        arrives = World.Clock.Now + Seconds;
        node.SetParent(Node);
        // Drawn with the toy, wherever he was drawn before.
        (node.Layer, node.Order) = (null, null);
        rider.Player.Started += Join;
        if (rider.Player.Current is { } playing) Join(playing);
        Animate(0);
    }

    /// <summary>Gets up: he is where he sat, but hangs where he did before and has his own size again.</summary>
    public void Leave()
    {
        if (Rider is not { } rider) return;
        Rider = null;
        rider.Player.Started -= Join;
        var node = rider.Node;
        if (node.Parent != Node) return;
        var place = node.ScreenPosition;
        node.SetParent(before.Parent.Alive() ? before.Parent : Node.Parent);
        (node.Layer, node.Order, node.Scale, node.Turn, node.ScreenPosition) = (before.Layer, before.Order, before.Scale, 0, place);
    }

    public void Animate(double seconds)
    {
        // He hops in from before it.
        int last = Way > 0.5f ? -1 : toy.Figure.Drawing.Find(Place.After);
        toy.LastPart = last < 0 ? toy.Figure.Drawing.Parts.Length : last;
        if (Node.Children[^1] != front) front.BringToFront();
        if (Rider is not { } rider) return;
        // Somebody has put him elsewhere.
        if (rider.Node.Parent != Node) Leave();
        else Sit(rider);
    }

    private PuppetSeat Place => toy.Figure.Drawing.Seat ?? new PuppetSeat(Ground, 1, "back");

    /// <summary>How much of the way there is left.</summary>
    private float Way => Seconds > 0 && Rider != null ? (float)Math.Clamp((arrives - World.Clock.Now) / Seconds, 0, 1) : 0;

    private void Sit(Skeleton rider)
    {
        var (place, turn, scale) = toy.PlaceOf("thing", Place.Place);
        var (foot, own) = rider.Standing(Ground);
        var node = rider.Node;
        (node.Turn, node.Scale) = (turn, scale * Place.Scale / own);
        node.LocalPosition = place - Vector2.TransformNormal(foot * node.Scale, Matrix3x2.CreateRotation(turn * MathF.PI / 180));
        float way = Way;
        if (way == 0) return;
        var goal = node.ScreenPosition;
        node.Scale *= float.Lerp(1, before.Size / SizeOf(node), way);
        node.ScreenPosition = Vector2.Lerp(goal, before.Place, way) + new Vector2(0, 4 * way * (1 - way) * Hop * node.Size.Y * SizeOf(node));
    }

    private static float SizeOf(Node node) => new Vector2(node.Matrix.M21, node.Matrix.M22).Length();

    // Parts that only the toy has are moved by the rider's own moves.
    private void Join(PlayingAnimation playing)
    {
        if (toy.Figure.Drawing.Fit(playing.Move).Length > 0) toy.Player.Join(playing);
    }

    /// <summary>The parts of the toy that lie over its rider. Touches reach him through them.</summary>
    private sealed class Front : Graphic
    {
        public Skeleton Toy { get; init; } = null!;

        protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha) => Toy.Draw(canvas, size, alpha, Toy.LastPart + 1, int.MaxValue);

        protected internal override bool Covers(Vector2 point, Vector2 size) => false;
    }
}

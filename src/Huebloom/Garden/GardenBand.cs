using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A strip of grass on which things and friends stand. Its children are what stands there, in front of the strips behind it; its part
/// "Floor" tells how high it lies, and stops whoever falls.
/// </summary>
public sealed class GardenBand : Component, IEachFrame
{
    private const float Margin = 100, Ahead = 500;

    private readonly HashSet<Node> near = [];
    [Part("Floor")] private BoxShape floor = null!;

    private BackGroundMoving garden = null!;

    /// <summary>What a friend does who falls on it.</summary>
    public string Landing { get; set; } = "";

    /// <summary>From the middle of the land upwards.</summary>
    public float Height => floor.Node.Y;

    /// <summary>A friend who flies lands on it; otherwise he passes it.</summary>
    public bool IsFirm { get => floor.Solid; set => floor.Solid = value; }

    protected override void OnCreate() => garden = Node.GetAbove<BackGroundMoving>()!;

    // What nobody sees costs nothing. Friends go on, and so does the toy on which one plays.
    public void EachFrame()
    {
        var (from, to) = garden.View;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            var thing = Node.Children[i];
            if (thing == floor.Node || garden.Pipkin.Node.IsIn(thing) || garden.Dabbet.Node.IsIn(thing)) continue;
            if (thing.Get<IGardenActivities>() is { IsactivityFree: false }) continue;
            float room = thing.Size.X * thing.Scale.X + Margin, away = Math.Max(from - thing.X, thing.X - to) - room;
            thing.Active = away < 0;
            // Painted by another thread before it comes into sight.
            if (away > Ahead) near.Remove(thing);
            else if (near.Add(thing)) Graphic.Prepare(thing);
        }
    }

    /// <summary>Something stands here that would be seen before a place of the land.</summary>
    public bool Hides(Vector2 place)
    {
        var screen = Node.ToScreen(place + new Vector2(Node.Corner.X, 0));
        return Node.Children.Any(thing => thing != floor.Node && thing.Contains(screen));
    }

    /// <summary>Whoever stands further up is further away, and looks smaller.</summary>
    public static float SizeAt(float height) => Math.Clamp(1 - (height + 320) * 0.15f / 420, 0.85f, 1);

    /// <summary>Hangs something here, in front of all that stands on this strip.</summary>
    public void Take(Node thing, Vector2 place)
    {
        thing.SetParent(Node);
        (thing.Layer, thing.Order, thing.Turn, thing.Position) = (null, null, 0, place);
    }
}

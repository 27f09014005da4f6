using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

public enum CharacterName { Pipkin, Dabbet }

/// <summary>
/// Pipkin or Dabbet in the garden: stands about, goes for a walk, and plays with whatever toy a child drops it on.
/// It does one thing after another as the routines of the garden tell.
/// </summary>
public sealed partial class GardenFriend : Component
{
    /// <summary>Half of its width, and how tall it is.</summary>
    public const float Half = 80, Height = 260;

    private static readonly Vector2 Chest = new(300, 560);

    private BackGroundMoving garden = null!;
    [Part(".")] private Image shadow = null!;

    /// <summary>The figure; its player tells the cues of what it does.</summary>
    [Part(".")] public Skeleton Puppet { get; private set; } = null!;

    /// <summary>What it plays on just now, or none.</summary>
    public GardenToy? Toy { get; internal set; }

    public CharacterName characterName => Puppet.Character == "dabbet" ? CharacterName.Dabbet : CharacterName.Pipkin;

    /// <summary>Where it stands: from the beginning of the land, and up from its middle.</summary>
    public Vector2 Place => garden.InLand(Node.ScreenPosition);

    protected override void OnCreate()
    {
        garden = Node.GetAbove<BackGroundMoving>()!;
        skips = characterName == CharacterName.Dabbet;
        Puppet.Routines.Began += OnBegan;
        Puppet.Player.Reached += (_, cue) => OnReached(cue);
        StopFlying();
    }

    /// <summary>Begins a routine in place of whatever it was doing; whoever had asked for that is told.</summary>
    /// <param name="whenOver">Called once, when it is over or the child has taken the friend away.</param>
    public Doing Do(string routine, Action? whenOver = null) => Puppet.Do(routine, whenOver);

    /// <summary>Stands in the land at once, as large and as far in front as its height says.</summary>
    /// <param name="on">The strip of grass, where the height doesn't tell it.</param>
    public void StandAt(Vector2 place, GardenBand? on = null)
    {
        (on ?? garden.BandAt(place.Y)).Take(Node, place);
        Node.Scale = new Vector2(GardenBand.SizeAt(place.Y));
    }

    /// <summary>Goes to a place of the land within a time, as when it hops off a toy.</summary>
    /// <inheritdoc cref="StandAt"/>
    public Tween MoveTo(Vector2 place, float seconds, GardenBand? on = null)
    {
        var (from, size) = (Place, Node.Scale.Y);
        StandAt(place, on);
        float grown = Node.Scale.Y;
        (Node.Position, Node.Scale) = (from, new Vector2(size));
        return Tween.Value(0, 1, seconds, part =>
        {
            Node.Position = Vector2.Lerp(from, place, part);
            Node.Scale = new Vector2(float.Lerp(size, grown, part));
        }).On(Node).Ease(Ease.Linear);
    }
}

using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Points to a friend who is out of sight, and leads there. It stands at the edge of the window behind which the friend is.</summary>
public sealed class GardenArrow : Component, IEachFrame
{
    // Higher up it would lie under the way home.
    private const float Beyond = 100, Above = 100, Room = 100, Highest = 150, Lowest = -258, Side = 125, Glides = 0.2f;

    [Part("Button")] private Node button = null!;
    private BackGroundMoving garden = null!;
    private Vector2 place;
    private float rest;

    public CharacterName Friend { get; set; }

    /// <summary>It stands at the right edge.</summary>
    public bool AtRight { get; set; }

    /// <summary>The other friend's arrow at this edge: this one makes room for it.</summary>
    public GardenArrow? Neighbour { get; set; }

    private GardenFriend Leader => Friend == CharacterName.Pipkin ? garden.Pipkin : garden.Dabbet;

    protected override void OnCreate()
    {
        garden = Node.GetAbove<BackGroundMoving>()!;
        (button.Active, Node.IsFlipped, rest) = (false, AtRight, Node.X);
    }

    public void EachFrame()
    {
        var (from, to) = garden.View;
        float stands = (AtRight ? to : from) + rest;
        var friend = Leader;
        float x = friend.Place.X;
        bool wasThere = button.Active;
        button.Active = friend is { IsReady: true, IsHeld: false } && (AtRight ? x > to + Beyond : x < from - Beyond);
        if (!button.Active) return;
        var other = Neighbour is { button.Active: true } ? Neighbour : null;
        place = garden.IsAtBoard(stands) ? BelowBoard(other) : AtHeight(BesideOther(Math.Min(friend.Place.Y + Above, Highest), stands), other);
        Node.Position = wasThere ? Vector2.Lerp(Node.Position, place, Glides) : place;
    }

    private float Edge => rest + (AtRight ? -NotchRoom : NotchRoom);

    // Where the other friend stands it lies over his head, or at his feet.
    private float BesideOther(float height, float stands)
    {
        var feet = Leader.Other.Place;
        float over = feet.Y + GardenFriend.Height + Room / 2, under = feet.Y - Room / 2;
        bool isOnHim = Math.Abs(feet.X - stands) < GardenFriend.Half + Room / 2 && height < over && height > under;
        return !isOnHim ? height : over <= Highest ? over : under;
    }

    private Vector2 AtHeight(float height, GardenArrow? other)
    {
        if (other != null && Math.Abs(height - other.place.Y) < Room) height = other.place.Y + (other.place.Y + Room > Highest ? -Room : Room);
        return new Vector2(Edge, height);
    }

    // Nobody draws there: side by side the arrows leave paper, pencils and duster free.
    private Vector2 BelowBoard(GardenArrow? other) => new(other == null ? Edge : Edge + (AtRight ? -Side : Side), Lowest);

    // The device may have been turned meanwhile.
    private float NotchRoom => GameUIController.Instance switch
    {
        { BothSideNotch: true } ui => ui.NotchDifference / 2,
        { isNotchDevice: true } ui when ui.NotchOrientation == (AtRight ? 1 : -1) => ui.NotchDifference,
        _ => 0,
    };

    public void ArrowButtonClicked()
    {
        if (InputController.canInput) garden.GoTo(Leader);
    }
}

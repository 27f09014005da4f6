using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>What the child has to see to its end before the room's buttons, things and people answer again. The question for his name gives way.</summary>
public enum RoomHolder { Nobody, Walk, Act, NameGame, Dance }

/// <summary>The Pipkin who lives in the house: he passes his time, plays with his things, and walks from room to room.</summary>
public sealed class PipkinRoomCharacterAnimations : Component
{
    /// <summary>How he rests: alone in his room he greets the child every now and then, with others he listens.</summary>
    public const string Rest = "Idle", QuietRest = "Idle in a sub-room";

    private const string NameGame = "Name game";

    [Part] private Node BlockImage = null!;
    [Part("Touch")] private Node touchZones = null!;
    [Part(".")] private Button PipkinButton = null!;
    private RoomHolder holder;
    private bool hasAskedForHisName;
    private string way = "";

    [Part(".")] public Skeleton Body { get; private set; } = null!;

    /// <summary>Nobody holds the room, or he only asks for his name: whatever is pressed ends the question.</summary>
    public bool ButtonsClickble => holder is RoomHolder.Nobody or RoomHolder.NameGame;

    /// <summary>He dances with his friends.</summary>
    public bool IsDancing => holder == RoomHolder.Dance;

    /// <summary>In his own room he is tickled, in the others he speaks when he is touched.</summary>
    public bool IsAtHome
    {
        set => (touchZones.Active, PipkinButton.Interactable) = (value, !value);
    }

    protected override void OnStart()
    {
        Body.Routines.Began += OnBegan;
        Body.Routines.Ended += _ => LetGo(RoomHolder.NameGame);
        Body.Do(Rest);
    }

    /// <summary>False when somebody else holds the room.</summary>
    public bool Hold(RoomHolder by)
    {
        if (!ButtonsClickble) return false;
        holder = by;
        BlockImage.Active = by is RoomHolder.Walk or RoomHolder.Act;
        // What he does next begins in a moment: he no longer begins to greet.
        if (BlockImage.Active) Body.Do(QuietRest);
        return true;
    }

    /// <summary>The one way to let go; of what somebody else holds by now nothing changes.</summary>
    public void LetGo(RoomHolder by)
    {
        if (holder != by) return;
        holder = RoomHolder.Nobody;
        BlockImage.Active = false;
    }

    /// <summary>Skips to another place and rests there in his way.</summary>
    public void GoTo(Vector2 place, float seconds, string rest)
    {
        Body.Routines.RestsIn = rest;
        // The friends live on his left, which is the child's right.
        way = place.X > Node.X ? "Happy_Walk_Left" : "Happy_Walk_Right";
        Body.Do(way);
        Node.MoveTo(place, seconds).Ease(Ease.Linear);
    }

    public void Brake() => Body.Do(way + " stops");

    // He asks only once whether the child remembers his name.
    private void OnBegan(string routine)
    {
        if (routine != NameGame) return;
        if (hasAskedForHisName || !Hold(RoomHolder.NameGame)) Body.Do(Rest);
        else hasAskedForHisName = true;
    }
}

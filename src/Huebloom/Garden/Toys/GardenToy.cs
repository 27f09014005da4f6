using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A toy in the garden: a friend who is dropped on it plays there as the routine of its name tells, and hops off beside it, Pipkin to the
/// left and Dabbet to the right. The cues in that routine say when he may not be taken away, when he hops off, and what the toy does meanwhile.
/// </summary>
public class GardenToy : Component, IGardenActivities
{
    // Who covers only its edge may stay.
    private const float Steps = 0.2f, Settles = 0.3f, Edge = 30;

    [Part(".")] protected Skeleton toy = null!;
    protected BackGroundMoving garden = null!;
    private int turn, rounds;
    private bool isOn;

    /// <summary>What a friend does here, each visit the next one; without it the routine of the toy's own name.</summary>
    public string[] Plays { get; set; } = [];

    /// <summary>Where Dabbet lands when she hops off, from the toy's own place; Pipkin does on the other side.</summary>
    public Vector2 Lands { get; set; } = new(120, -40);

    /// <summary>Where Pipkin lands, if that isn't the other side.</summary>
    public Vector2? PipkinLands { get; set; }

    public float LandsIn { get; set; } = 0.32f;

    /// <summary>Parts of a friend that would stick out of it, such as a tail.</summary>
    public string[] Hides { get; set; } = [];

    /// <summary>Where the moves have carried either friend at the end, as down a slide.</summary>
    public Vector2? Carries { get; set; }

    /// <summary>He doesn't sit on it but stands this far beside it, on the side where he was dropped, and stays there.</summary>
    public Vector2? Beside { get; set; }

    /// <summary>His feet are on the grass, as before a ball.</summary>
    public bool IsOnGrass { get; set; }

    /// <summary>Lawn at its left that belongs to the play, as for whoever kicks a ball.</summary>
    public float Room { get; set; }

    /// <summary>How often he does the row with the cue Round. A visit that was broken off counts for the next one.</summary>
    public int Rounds { get; set; } = int.MaxValue;

    /// <summary>The size that it takes at the first visit, and keeps.</summary>
    public float? Settled { get; set; }

    /// <summary>It has a tune of its own: the garden's music is silent meanwhile.</summary>
    public bool HasTune { get; set; }

    /// <summary>How it becomes whole again.</summary>
    public string Mends { get; set; } = "Still";

    /// <summary>Who plays here, or none.</summary>
    public GardenFriend? Friend { get; private set; }

    /// <summary>The friend can't be taken away just now.</summary>
    public bool HoldsFast { get; private set; }

    public virtual bool IsactivityFree => Friend == null;

    /// <summary>The stretch of the land that a visit takes: the toy, and where the friend comes to stand afterwards.</summary>
    public (float From, float To) Stage
    {
        get
        {
            float width = Node.Size.X * Node.Scale.X, left = Place.X - width * Node.Pivot.X, stands = Place.X + End.X;
            return (Math.Min(left - Room, stands - GardenFriend.Half), Math.Max(left + width, stands + GardenFriend.Half));
        }
    }

    /// <summary>Whoever stands there is seen in front of who plays here, or stands where he will.</summary>
    public bool IsHiddenFrom(Vector2 place) =>
        place.X > Stage.From - Edge && place.X < Stage.To + Edge && place.Y < Place.Y + 1 && place.Y > Place.Y - GardenFriend.Height;

    /// <summary>Where it stands when the friend hops off.</summary>
    protected virtual Vector2 Place => Node.Position;

    /// <summary>The view moves so that all of it is seen. Switched off, the toy sees to that itself, as the car that goes for a ride.</summary>
    protected virtual bool ComesIntoSight => true;

    /// <summary>A friend begins; tells the routine.</summary>
    public event Action<GardenFriend, string>? Began;

    /// <summary>The friend was taken away in the middle.</summary>
    public event Action? BrokenOff;

    /// <summary>Where friends sit, if they do.</summary>
    protected virtual Seat? Seat => Node.Get<Seat>();

    /// <summary>The point in the land from which a friend hops off.</summary>
    protected virtual Vector2 Ground => Node.Position;

    // Notes rise as long as somebody plays.
    private Node? Notes => Node.Child("Notes");

    // The egg sings itself.
    private HeardInSight Singer => Node.Get<HeardInSight>() ?? Friend!.Node.Get<HeardInSight>()!;

    private AudioControlNewVx Music => garden.Node.Get<AudioControlNewVx>()!;

    protected override void OnCreate() => garden = Node.GetAbove<BackGroundMoving>()!;

    public void EnterState(GardenFriend friend)
    {
        (Friend, friend.Toy, isOn) = (friend, this, true);
        if (Settled is { } size) Node.ScaleTo(size, Settles);
        if (HasTune) Music.StopContentBackgroundMusic(Singer);
        Notes?.Active = true;
        friend.Puppet.Player.Reached += OnReached;
        string routine = Plays.Length == 0 ? Node.Name : Plays[turn % Plays.Length];
        friend.Puppet.Without = Hides;
        Receive(friend);
        if (ComesIntoSight) garden.SnapObjectToScreenEdge(this);
        friend.Do(routine, PutBack);
        Began?.Invoke(friend, routine);
    }

    /// <summary>He comes to where he plays.</summary>
    protected virtual void Receive(GardenFriend friend)
    {
        if (Beside != null) GoTo(End);
        else Seat!.Take(friend.Puppet);
    }

    // From the toy to where the friend comes to stand.
    private Vector2 End => Beside is { } place ? place with { X = Friend!.Place.X > Node.X ? place.X : -place.X } : Carries ?? Landing;

    /// <summary>He steps to a place beside or on the toy, and is seen in front of it.</summary>
    protected void GoTo(Vector2 fromToy) => Friend!.MoveTo(Node.Position + fromToy, Steps, on: Node.Parent!.Get<GardenBand>());

    private void OnReached(PlayingAnimation playing, string cue) => Reached(cue);

    protected virtual void Reached(string cue)
    {
        switch (cue)
        {
            case "Hold": HoldsFast = true; break;
            case "Let go": HoldsFast = false; break;
            case "Counts": turn++; break;
            case "Round" when ++rounds >= Rounds: Friend!.Puppet.Routines.GoOn(); break;
            case "Off": HopOff(); break;
        }
    }

    private void HopOff()
    {
        (isOn, rounds) = (false, 0);
        EndTune();
        GetUp();
        Friend!.MoveTo(Ground + Landing, LandsIn);
    }

    protected Vector2 Landing => Friend!.characterName == CharacterName.Dabbet ? Lands : PipkinLands ?? Lands with { X = -Lands.X };

    // As large as he was there.
    private void GetUp()
    {
        var friend = Friend!.Node;
        float size = new Vector2(friend.Matrix.M21, friend.Matrix.M22).Length() / new Vector2(garden.Content.Matrix.M21, garden.Content.Matrix.M22).Length();
        Seat?.Leave();
        Friend.Puppet.Without = [];
        friend.Scale = new Vector2(size);
    }

    // What goes round ends here; a last laugh may ring out.
    private void EndTune()
    {
        Friend!.Node.Get<AudioSource>()?.Clip = null;
        Notes?.Active = false;
        Music.StartBackgroundAudioClip(Singer);
    }

    private void PutBack()
    {
        var friend = Friend!;
        bool isBroken = friend.IsHeld && isOn;
        if (isOn) EndTune();
        if (isOn && Beside == null)
        {
            GetUp();
            if (!friend.IsHeld) friend.StandAt(Ground + End);
        }
        friend.Puppet.Player.Reached -= OnReached;
        (Friend, friend.Toy, HoldsFast, isOn) = (null, null, false, false);
        if (isBroken) Break(friend);
        // What it has begun by itself, such as a swing that swings on, comes to its end.
        if (isBroken || toy.Routines.Current == null) toy.Do(Mends);
        Left(friend);
    }

    // No stars of a bump go along with him.
    private void Break(GardenFriend friend)
    {
        foreach (var effect in friend.Node.AllBelow<DestroyObject>().ToArray()) ParticleSpawner.ParticlePool.Despawn(effect.Node);
        BrokenOff?.Invoke();
    }

    /// <summary>The friend has gone, and the toy is free.</summary>
    protected virtual void Left(GardenFriend friend) { }
}

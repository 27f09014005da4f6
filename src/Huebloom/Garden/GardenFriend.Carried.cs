using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// In the child's hand, through the air, and back on the grass.
public sealed partial class GardenFriend : ICarried, IContactStart
{
    private const float Weight = 1.5f, SetDownSeconds = 0.3f, Step = 60, HighStep = 140, LostAfter = 5, Room = 70, Upright = 20, RollSeconds = 0.2f, UnderButton = 190;
    private const int ThrowsUntilDizzy = 3;
    private const double DizzyWithin = 10;

    private readonly Queue<double> throws = [];

    [Part(".")] private Body body = null!;
    [Part(".")] private BoxShape trunk = null!;
    [Part("Face")] private Node face = null!;

    /// <summary>Thrown or let go, and not on the grass yet.</summary>
    public bool IsInTheAir { get; private set; }

    /// <summary>Hangs from the child's finger.</summary>
    public bool IsHeld { get; private set; }

    // One after the other: nobody is picked up while the other one flies.
    public bool CanBeCarried => IsReady && Toy is not { HoldsFast: true } && !garden.Pipkin.IsInTheAir && !garden.Dabbet.IsInTheAir;

    // Whoever plays on a toy plays on, and sparkles answer.
    public void Tapped()
    {
        if (Toy != null) ParticleSpawner.Spawn("touch_sparkles", garden.Node).ScreenPosition = Node.Child("Tummy")!.Centre;
        else if (Node.Parent?.Get<GardenBand>() != null && Puppet.Routines.Current != WakesUp) Do("Tickled");
    }

    public void PickedUp(Node by)
    {
        garden.EndHandHelp();
        IsHeld = true;
        // In the middle of a hop he is where his body shows, not where his object is.
        var chest = Node.ToScreen(Puppet.PlaceOf("body", Chest).Place);
        Do(by == face ? "Held by the face" : "Held by the tummy");
        World.Tweens.Stop(Node);
        Node.SetParent(garden.Hand);
        (Node.Layer, Node.Order, Node.Turn) = (null, null, 0);
        Puppet.Figure.StayInPlace("body");
        Node.ScreenPosition += chest - Node.ToScreen(Puppet.PlaceOf("body", Chest).Place);
        Carried();
    }

    // On some toys he was smaller.
    public void Carried() => Node.Scale = Vector2.Lerp(Node.Scale, new Vector2(GardenBand.SizeAt(Place.Y)), 0.2f);

    public void DroppedOn(IGardenActivities toy)
    {
        IsHeld = false;
        StandAt(Place);
        toy.EnterState(this);
    }

    public void Thrown(Vector2 velocity)
    {
        var from = Place;
        TakeOff(from);
        var below = garden.BandBelow(from);
        foreach (var band in garden.Bands) band.IsFirm = band.Height <= below.Height;
        throws.Enqueue(World.Clock.Now);
        (body.Velocity, body.Gravity) = (velocity, Weight);
        body.Enabled = trunk.Enabled = true;
        Do(velocity.X < 0 ? "Fly left" : "Fly right");
        CallAnew(ComeBack, LostAfter);
    }

    // Over the house and behind the drawing board he passes all grass but the nearest. On the furthest, the button that leads home would hide his face.
    private void Fly()
    {
        if (Place.X < garden.View.From + UnderButton) garden.Bands[0].IsFirm = false;
        if (garden.BandBelow(Place) != garden.Bands[^1]) return;
        for (int i = 0; i < garden.Bands.Count - 1; i++) garden.Bands[i].IsFirm = false;
    }

    public void SetDown(Node? busy = null)
    {
        var (from, to) = (Place, busy == null ? Place : Beside(busy));
        TakeOff(from);
        var band = garden.BandBelow(to);
        float fall = from.Y - band.Height;
        Do(fall < Step ? "Set down" : "Fall");
        Node.MoveTo(to with { Y = band.Height }, SetDownSeconds * Math.Max(1, fall / HighStep)).Ease(Ease.InQuad).WhenDone(() => Land(band, fall < Step ? null : band.Landing));
    }

    private Vector2 Beside(Node toy)
    {
        float middle = garden.InLand(toy.Centre).X, half = toy.Size.X / 2 + Room;
        float x = characterName == CharacterName.Pipkin ? middle - half : middle + half;
        // Whoever slides comes to stand there.
        if (toy.Get<GardenToy>() is { Carries: { } end } && x > toy.X) x = Math.Max(x, toy.X + end.X + 2 * Room);
        return new Vector2(Math.Clamp(x, Room, garden.Content.Size.X - Room), Place.Y);
    }

    void IContactStart.ContactStart(Contact contact)
    {
        if (IsInTheAir && contact.Other.Solid && contact.Other.Node.GetAbove<GardenBand>() is { } band) Land(band, IsDizzy() ? "Dizzy" : band.Landing);
    }

    private bool IsDizzy()
    {
        while (throws.TryPeek(out double first) && first < World.Clock.Now - DizzyWithin) throws.Dequeue();
        if (throws.Count < ThrowsUntilDizzy) return false;
        throws.Clear();
        return true;
    }

    private void TakeOff(Vector2 from)
    {
        (IsInTheAir, IsHeld) = (true, false);
        Node.SetParent(garden.Air);
        Node.Position = from;
    }

    // He has flown over an end of the land.
    private void ComeBack() => Land(garden.Bands[^1], garden.Bands[^1].Landing);

    private void Land(GardenBand band, string? routine)
    {
        float x = Math.Clamp(Place.X, Room, garden.Content.Size.X - Room);
        var before = Trunk;
        StopFlying();
        StandAt(new Vector2(x, band.Height));
        if (routine != null) Do(routine);
        RollOver(before);
    }

    private (Vector2 Place, float Turn) Trunk => Puppet.PlaceOf("body", Chest) is var (place, turn, _) ? (garden.InLand(Node.ToScreen(place)), turn) : default;

    // He may have come down head first, and is on his feet in a moment.
    private void RollOver((Vector2 Place, float Turn) before)
    {
        var (rest, now) = (Node.Position, Trunk);
        float turn = MathF.IEEERemainder(before.Turn - now.Turn, 360);
        if (Math.Abs(turn) < Upright) return;
        var (way, chest) = (before.Place - now.Place, now.Place - rest);
        Lean(1);
        Tween.Value(1, 0, RollSeconds, Lean).On(Node).Ease(Ease.OutQuad);

        void Lean(float left)
        {
            Node.Turn = turn * left;
            Node.Position = rest + way * left + chest - Vector2.Transform(chest, Matrix3x2.CreateRotation(Node.Turn * MathF.PI / 180));
        }
    }

    private void StopFlying()
    {
        CancelCall(nameof(ComeBack));
        (body.Velocity, body.Gravity) = (default, 0);
        body.Enabled = trunk.Enabled = IsInTheAir = false;
    }
}

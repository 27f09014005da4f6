using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin's racing car. It stays at its place on the screen, changes between three lanes and feels what it runs into.</summary>
public sealed class CarController : Component, IEachFrame, IContactStart
{
    private const float PlaceOnRoad = 70, LaneSeconds = 0.3f, HornEvery = 8;

    /// <summary>Degrees for each canvas unit of its way.</summary>
    private const float WheelTurn = 1.4f;

    [Part("Lanes/*")] private Node[] lanes = [];
    [Part("Chassis")] private Animator body = null!;
    [Part("Tire")] private Node carWheel1 = null!;
    [Part("Tire1")] private Node carWheel2 = null!;
    [Part("Ground")] private UVScrollingBackground road = null!;
    [Part("Mode_Car")] private Mode_Car game = null!;
    [Part(".")] public AudioSource Engine = null!;
    [Part] public Clip? startEntry;
    [Part] public Clip? moveUpDownSound;
    [Part] public Clip? hornSound1;
    [Part] public Clip? hornSound2;
    private float lane = 1, lastX;

    /// <summary>0 is the upper one. It counts as reached when the car sets off for it.</summary>
    public int currentLane { get; private set; } = 1;

    public bool isTransitioning { get; private set; }

    protected override void OnStart() => (lastX, Node.Order) = (Node.X, ObstacleManager.OrderOf(currentLane) + 1);

    /// <summary>Comes from the left to its place.</summary>
    public void CarEntryAnimation(float duration)
    {
        AudioManager.Instance.PlayClip(startEntry, 0, SoundType.None);
        Node.MoveXTo(PlaceOnRoad, duration).Ease(Ease.Linear);
        CallRepeatedly(PlayHornSound, 0, HornEvery);
    }

    public void MoveUp() => TransitionToLane(currentLane - 1);

    public void MoveDown() => TransitionToLane(currentLane + 1);

    public void MoveToCenterLane() => TurnTo(1);

    /// <summary>At once, whatever the car is doing.</summary>
    public void TurnTo(int target)
    {
        isTransitioning = false;
        TransitionToLane(Math.Clamp(target, 0, lanes.Length - 1));
    }

    /// <summary>Shows what happens to it, such as a bump in the road, if there is a motion for it.</summary>
    public void Feel(string what)
    {
        if (body.Has(what)) body.Play(what);
    }

    public void EachFrame()
    {
        int above = Math.Min((int)lane, lanes.Length - 2);
        float place = float.Lerp(lanes[above].ScreenPosition.Y, lanes[above + 1].ScreenPosition.Y, lane - above);
        Node.ScreenPosition = Node.ScreenPosition with { Y = place };
        carWheel2.Turn = carWheel1.Turn = (carWheel1.Turn - (road.Way + Node.X - lastX) * WheelTurn) % 360;
        lastX = Node.X;
    }

    void IContactStart.ContactStart(Contact contact)
    {
        if (contact.Other.Node.Get<Obstacle>() is { } thing) game.RunInto(thing);
    }

    private void TransitionToLane(int target)
    {
        if (isTransitioning || target == currentLane || target < 0 || target >= lanes.Length) return;
        Feel(target < currentLane ? "Up" : "Down");
        currentLane = target;
        isTransitioning = true;
        Node.Order = ObstacleManager.OrderOf(target) + 1;
        AudioManager.Instance.PlayClip(moveUpDownSound, 0, SoundType.None);
        World.Tweens.Stop(Node, nameof(lane));
        Tween.Value(lane, target, LaneSeconds, now => lane = now).On(Node).Named(nameof(lane)).Ease(Ease.InOutSine).WhenDone(() => isTransitioning = false);
    }

    private void PlayHornSound()
    {
        if (!Narrator.IsTeaching && !game.IsResting) AudioManager.Instance.PlayClip(ConstantData.GetRandomBoolean() ? hornSound1 : hornSound2, 0, SoundType.None);
    }
}

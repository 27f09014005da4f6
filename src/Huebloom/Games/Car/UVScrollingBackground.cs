using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The road. The car stands still on the screen, and the ground passes under it. Between levels it leads through a tunnel,
/// and on the other side lies another landscape.
/// </summary>
public sealed class UVScrollingBackground : Component, IEachFrame
{
    private const float Playing = 4, Changing = 8;

    /// <summary>How much game speed it gains or loses in a second.</summary>
    private const float Pull = 16;

    private const float backgroundWidth = 2556, JoinIsGone = -1704, TunnelIsNear = 224;

    /// <summary>Every landscape stops at the same place of its picture.</summary>
    private const float endPointVal = 0.545f;

    private const float LowestToGrow = 755, Growth = 0.8f, roadDefaultHeight = 620;

    [Part("Themes/*")] private BackgroundData[] themes = [];
    [Part] private Node BGJoin_Rect = null!;
    [Part] private Node Tunnel_Rect = null!;
    [Part("Car")] private CarController car = null!;
    [Part] public Clip? carTunnelPassing;
    private int active;
    private float speed;
    private bool isWaitingForEndpoint, isTunnelCrossingStarted;

    /// <summary>How fast it passes once it is under way: 4 in play, more with a booster, less over a bump.</summary>
    public float gameSpeed { get; private set; } = Playing;

    /// <summary>The ground passes; switched off, it comes to rest.</summary>
    public bool isScrollingEnabled { get; set; }

    /// <summary>The next landscape is on its way.</summary>
    public bool isSliding { get; private set; }

    /// <summary>Canvas units that the ground passed in this frame, and with it all that stands on it.</summary>
    public float Way { get; private set; }

    /// <summary>Whoever drives there splashes.</summary>
    public bool IsWet(int lane, float x) => !isSliding && Theme.IsWet(lane, x);

    private BackgroundData Theme => themes[active];

    private BackgroundData Next => themes[(active + 1) % themes.Length];

    protected override void OnEnable()
    {
        Hear(ResolutionDetector.OnResolutionChangedEvent, _ => ResizeRoad());
        ResizeRoad();
    }

    /// <summary>Another speed for a while. The latest one counts.</summary>
    public void ChangeSpeed(float to, float seconds)
    {
        gameSpeed = to;
        CallAnew(SetDefaultGameSpeed, seconds);
    }

    /// <summary>Back to the speed of play, unless the landscape is changing.</summary>
    public void SetDefaultGameSpeed()
    {
        if (!isSliding) gameSpeed = Playing;
    }

    /// <summary>The level is done: the road runs on to its stopping point, and the next landscape is painted.</summary>
    public void OnLevelCompleteWaitingForEndpoint()
    {
        isWaitingForEndpoint = true;
        Array.ForEach([Next.Node, Next.Sky, BGJoin_Rect], Graphic.Prepare);
    }

    /// <summary>The next landscape stands beside the present one, with a tunnel over the place where they meet.</summary>
    public void SetNextActiveBackground()
    {
        Next.Node.X = backgroundWidth;
        Next.Node.Active = true;
        BGJoin_Rect.X = backgroundWidth / 2 + BGJoin_Rect.Size.X / 2;
        BGJoin_Rect.Active = true;
    }

    public void TriggerTransition()
    {
        isWaitingForEndpoint = isTunnelCrossingStarted = isScrollingEnabled = false;
        isSliding = true;
        gameSpeed = Changing;
        Next.ClearTheSky(2);
    }

    public void EachFrame()
    {
        float seconds = (float)World.Clock.Delta, wanted = isScrollingEnabled || isSliding ? gameSpeed : 0;
        speed += Math.Clamp(wanted - speed, -Pull * seconds, Pull * seconds);
        Way = speed * Theme.Speed * seconds;
        if (isSliding) Slide();
        else Theme.Roll(Way);
        if (isWaitingForEndpoint && Theme.WayTo(endPointVal) < WayToRest) isWaitingForEndpoint = isScrollingEnabled = false;
    }

    private float WayToRest => speed * speed / (2 * Pull) * Theme.Speed;

    private void Slide()
    {
        Theme.Node.X -= Way;
        BGJoin_Rect.X -= Way;
        float left = Next.Node.X;
        Next.Node.X = Math.Max(0, left - Way);
        if (left < Way) Next.Roll(Way - left);
        if (!isTunnelCrossingStarted && Tunnel_Rect.Centre.X < car.Node.Centre.X + TunnelIsNear) CrossTheTunnel();
        if (BGJoin_Rect.X < JoinIsGone) Arrive();
    }

    // Nobody sees how the car gets to the middle lane.
    private void CrossTheTunnel()
    {
        isTunnelCrossingStarted = true;
        car.MoveToCenterLane();
        AudioManager.Instance.PlayClip(carTunnelPassing, 0, SoundType.None);
    }

    private void Arrive()
    {
        Theme.Node.Active = BGJoin_Rect.Active = false;
        active = (active + 1) % themes.Length;
        isSliding = false;
    }

    // On high windows the lanes take a part of the room.
    private void ResizeRoad() =>
        Node.SizeDelta = Node.SizeDelta with { Y = roadDefaultHeight + MathF.Floor(Math.Max(0, CanvasAutoScalar.currentCanvasScalerHeight - LowestToGrow) * Growth) };
}

using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

public enum FishType { Normal, Dark, Electric, Crab, Puffer, Whale, Dolphin }

/// <summary>Something that swims from one side of the sea to the other. The child touches it, and the game decides what comes of that.</summary>
public sealed class FishController : Component
{
    private const float Beyond = 150, HurrySeconds = 5.5f;
    private float slowest = float.PositiveInfinity;
    private bool isSwimming;

    /// <summary>What it looks like, to be asked for: "Star", "Red"; nothing for all but normal fish.</summary>
    public string Kind { get; private set; } = "";

    public FishType fishType { get; set; }

    /// <summary>Seconds from side to side.</summary>
    public float smoothTime { get; set; } = 15;

    /// <summary>It walks on the ground, and never turns round.</summary>
    public bool Walks { get; set; }

    /// <summary>The animated figure, where it is one.</summary>
    public Skeleton? Figure => Node.GetBelow<Skeleton>();

    /// <summary>1: it swims to the left, as all are drawn.</summary>
    public int Facing { get; private set; } = 1;

    private float Edge => World.Root.Size.X / World.Root.Size.Y * Node.Parent!.Size.Y / 2 + Beyond;

    public void Become(string kind, Picture? picture)
    {
        Kind = kind;
        Node.GetBelow<Image>()!.Picture = picture;
    }

    /// <summary>Comes in from one side.</summary>
    public void StartMoving(bool fromRight, float height)
    {
        Facing = fromRight ? 1 : -1;
        Node.Position = new Vector2(Edge * Facing, height);
        if (!Walks) Node.Scale = new Vector2(Facing, 1);
        SwimOn(smoothTime);
    }

    /// <summary>Goes on to the other side, and is gone.</summary>
    public void SwimOn(float secondsForAll)
    {
        if (Gone) return;
        float to = -Edge * Facing;
        Stop();
        isSwimming = true;
        Node.MoveXTo(to, Math.Min(secondsForAll, slowest) * Math.Abs(to - Node.X) / (2 * Edge)).Ease(Ease.Linear).Named(nameof(SwimOn)).WhenDone(Node.Destroy);
    }

    public void Stop()
    {
        isSwimming = false;
        World.Tweens.Stop(Node, nameof(SwimOn));
    }

    /// <summary>It can still be touched.</summary>
    public bool CanBeCaught => Node.Below("Touch") is { Active: true };

    public void LeaveInPeace() => Node.Below("Touch")?.Active = false;

    /// <summary>Something new begins: it is away before the child looks for the next fish. Who is playing comes to the end first.</summary>
    public void HurryAway()
    {
        LeaveInPeace();
        slowest = HurrySeconds;
        if (isSwimming) SwimOn(HurrySeconds);
    }

    private void OnFishButtonClick()
    {
        if (InputController.canInput) Node.GetAbove<FishingMode_GamePlay>()!.OnFishButtonClick(this);
    }
}

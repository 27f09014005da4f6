using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Dabbet looks over the doors at home and stands beside the games of a view. Once in a while she hops across the board of a child who builds shapes.</summary>
public sealed class RabbitMoving : HomeRabbit
{
    /// <summary>So long she goes down.</summary>
    public const float SecondsToStepAside = 0.25f;

    private const int maxIdleCount = 3;
    private const float HeightToHide = 400;
    private static readonly Registered<RabbitMoving> registered = new();
    private Node? home;
    private int idleCount, placeAtHome;
    private bool isRabbitInScreen;

    public static RabbitMoving? instance => registered.Value;

    [Part] private Node DabbetPlace = null!;

    /// <summary>Her place at home. The doors hang higher in high windows, and the first one is on the other side where people read from the right.</summary>
    public Vector2 BehindTheDoors => home!.FromScreen(DabbetPlace.ScreenPosition);

    /// <summary>Her place while a view with games is open.</summary>
    public Vector2 BesideTheGames { get; set; }

    /// <summary>A view with games is open, and she stands beside them.</summary>
    public bool _isRabbitMoveOutSide { get; set; }

    // Narrow windows have less room.
    private static float ScaleForWindow => ResolutionDetector.Instance.AspectRatio < 1.5f ? 30 : 33;

    protected override void OnCreate()
    {
        registered.Register(this);
        (home, placeAtHome) = (Node.Parent, Node.Index);
        Node.Scale = new Vector2(ScaleForWindow);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Hear(ResolutionDetector.OnResolutionChangedEvent, _ => CallLater(FollowTheDoors, 0));
        Hear(LocaleManager.OnLocaleChangedEvent, _ => CallLater(FollowTheDoors, 0));
        CallLater(FollowTheDoors, 0);
    }

    public void FollowTheDoors()
    {
        if (Node.Parent != home || _isRabbitMoveOutSide) return;
        Node.Position = BehindTheDoors;
        Node.Active = DabbetPlace.Active;
    }

    public void MoveDabbet(Vector2 position, bool updateOnlyX = false)
    {
        if (Node.Parent != home) ComeBack();
        World.Tweens.Stop(Node);
        Node.Position = updateOnlyX ? new Vector2(position.X, Node.Y) : position;
        Node.Active = _isRabbitMoveOutSide || DabbetPlace.Active;
    }

    /// <summary>Goes down behind the lower edge while she looks in elsewhere, or comes up again.</summary>
    public void StepAside(bool isAway)
    {
        if (_isRabbitMoveOutSide) Node.MoveYTo(BesideTheGames.Y - (isAway ? HeightToHide : 0), SecondsToStepAside).After(isAway ? 0 : 0.3f);
    }

    public void AnimateDabbet(string animationName)
    {
        idleCount = 0;
        CallLater(() => Play(animationName), 0, nameof(AnimateDabbet));
    }

    protected override void AfterAnimation(string ended)
    {
        if (ended == "Jump") return;
        idleCount = Answers.Contains(ended) ? 0 : (idleCount + 1) % maxIdleCount;
        Play(idleCount == 0 && ended == "Idle" ? "Idle_EB" : "Idle");
    }

    /// <summary>Hops once across the screen, from the right to the left. Whoever shows the board runs it; nothing can be touched meanwhile.</summary>
    public IEnumerator<Wait> RabbitPassWithJump()
    {
        if (isRabbitInScreen) yield break;
        isRabbitInScreen = true;
        InputController.Instance.DisableInput();
        try
        {
            float half = StepOut();
            for (int hop = 0; hop < 4; hop++)
            {
                Play("Jump");
                yield return 0.31f;
                Node.LocalMoveXTo(half - (hop + 1) * half / 2, 0.86f);
                yield return 0.865f;
            }
            InputController.Instance.EnableInput();
        }
        finally
        {
            // Also when the board is closed under her, unless she has been called home by then.
            if (Node.Parent != home) ComeBack();
            isRabbitInScreen = false;
        }
    }

    private void ComeBack()
    {
        World.Tweens.Stop(Node);
        Node.Active = false;
        Node.SetParent(home);
        Node.Index = placeAtHome;
    }

    // Home is hidden while a game is on, so she leaves it for a while. Gives half of her way: to just outside of the screen.
    private float StepOut()
    {
        World.Tweens.Stop(Node);
        Node.Active = false;
        Node.SetParent(GameUIController.Instance.UICanvas);
        Node.Scale = new Vector2(ScaleForWindow);
        float half = Math.Max(700, (Node.Parent!.Size.X + Node.Size.X * Node.Scale.X) / 2);
        Node.LocalPosition = new Vector2(half, 0);
        Node.Active = true;
        return half;
    }
}

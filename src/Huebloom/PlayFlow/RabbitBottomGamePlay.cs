using Huebloom.Engine;

namespace Huebloom;

/// <summary>The rabbit that peeks in from the lower corner of a game.</summary>
public sealed class RabbitBottomGamePlay : Component
{
    private static readonly Registered<RabbitBottomGamePlay> registered = new();

    /// <summary>A rabbit is on her way across the screen: no second one comes.</summary>
    public static readonly Shared<bool> isRabbitInScreen = new(false);

    public static RabbitBottomGamePlay? instance => registered.Value;

    public bool isRabbitInCorner { get; private set; }

    protected override void OnCreate() => registered.Register(this);

    public void RabbitGoesDown() => isRabbitInCorner = false;
}

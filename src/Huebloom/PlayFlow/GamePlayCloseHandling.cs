using Huebloom.Engine;

namespace Huebloom;

/// <summary>The slide-to-close control of every game, and the one way to close a game or let it go on by its screen's name.</summary>
public sealed class GamePlayCloseHandling : Component
{
    private static readonly Registered<GamePlayCloseHandling> instance = new();

    public static GamePlayCloseHandling? Instance => instance.Value;

    protected override void OnCreate() => instance.Register(this);

    public static void GamePlayCloseFunCalling(string ModeName)
    {
        ConstantData.isClosePressed.Value = false;
        if (Game(ModeName) is { } mode) ((Component)mode).Run(mode.OnClose());
    }

    private static IPlayMode? Game(string screenName) => GameUIController.Instance.UICanvas.Child(screenName)?.Get<IPlayMode>();
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>The way through the home screen with the keyboard.</summary>
public sealed class MainScreenNavigation : Component
{
    private static readonly Registered<MainScreenNavigation> instance = new();

    public static MainScreenNavigation? Instance => instance.Value;

    protected override void OnCreate() => instance.Register(this);

    public void MainMenuSelectFirstSelectable() { }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>On a screen that fills the window: home behind it is not painted until the last such screen has gone.</summary>
public sealed class HidesHome : Component
{
    private static readonly Shared<int> screens = new(0);

    protected override void OnEnable() => Count(1);

    protected override void OnDisable() => Count(-1);

    private static void Count(int more)
    {
        screens.Value += more;
        MainScreen.Present?.Node.Alpha = screens > 0 ? 0 : 1;
    }
}

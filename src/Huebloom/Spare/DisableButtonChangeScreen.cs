using Huebloom.Engine;

namespace Huebloom;

/// <summary>Hides what is inside a button of the home screen while a grown-up is asked, and the whole button on other screens where ratings are given.</summary>
public sealed class DisableButtonChangeScreen : Component
{
    protected override void OnEnable() => Hear(StackManager.OnScreenStatusUpdatedEvent, OnScreen);

    private void OnScreen(bool opened, string name)
    {
        if (name.StartsWith("GrownUpScreen", StringComparison.OrdinalIgnoreCase)) ShowInside(false);
        else if (name == "MainScreen") ShowInside(true);
        else if (NativeReview_Manager.IsRateUsFlowEnable) Node.Active = false;
    }

    private void ShowInside(bool shown)
    {
        if (Node.Children is [var inside, ..]) inside.Active = shown;
    }
}

using Huebloom.Engine;

namespace Huebloom;

// A child who plays for the first time: half-way up all balloons stand still, and a hand points at the right one.
public sealed partial class BalloonAndShapePopMode
{
    private const float SecondsOfQuiet = 30;

    private Node? ClickHint;

    private string HelpKey => isColorPopMode ? "ColorBalloonhelp" : "ShapeBalloonhelp";

    private bool isShowHelp => UserDataManager.GetPrefsValueInt(HelpKey) == 0;

    private IEnumerator<Wait> showHandHelp()
    {
        yield return Until(() => !isShowHelp || sky.First is { } first && first.Node.ScreenPosition.Y >= 0);
        if (!isShowHelp) yield break;
        sky.IsStill = true;
        ClickHint = Template.Create("Prefabs/hand_click", sky.First!.Node);
        while (isShowHelp)
        {
            yield return SecondsOfQuiet;
            if (isShowHelp) Narrator.Remind(Question);
        }
    }

    // The child has popped one: the others rise on.
    private void EndHelp()
    {
        if (!isShowHelp) return;
        UserDataManager.Instance.SetPrefsValue(HelpKey, "1");
        ClickHint?.Destroy();
        sky.IsStill = false;
    }
}

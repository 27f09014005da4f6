using Huebloom.Engine;

namespace Huebloom;

// A child who plays for the first time: half-way up all balloons stand still, and a hand points at the right one.
public sealed partial class BalloonAndShapePopMode
{
    private const float SecondsOfQuiet = 30;

    private IEnumerator<Wait> showHandHelp()
    {
        yield return Until(() => !Help.IsDue || sky.First is { } first && first.Node.ScreenPosition.Y >= 0);
        if (!Help.IsDue) yield break;
        sky.IsStill = true;
        Help.PointAt(sky.First!.Node);
        while (Help.IsDue)
        {
            yield return SecondsOfQuiet;
            if (Help.IsDue) Narrator.Remind(Question);
        }
    }

    // The child has popped one: the others rise on.
    private void EndHelp()
    {
        if (!Help.IsDue) return;
        Help.Done();
        sky.IsStill = false;
    }
}

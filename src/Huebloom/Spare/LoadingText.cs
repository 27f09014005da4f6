using Huebloom.Engine;

namespace Huebloom;

/// <summary>Counts dots behind "Loading", so that one sees that something happens.</summary>
public sealed class LoadingText : Component
{
    [Part(".")] private Label text = null!;
    private int count;

    protected override void OnEnable()
    {
        count = 0;
        CallRepeatedly(ChangeText, 1, 1);
    }

    protected override void OnDisable()
    {
        CancelAllCalls();
        text.Text = "";
    }

    private void ChangeText() => text.Text = new string('.', ++count % 4);
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>A caption that tells about the story of the game in three sentences that take turns.</summary>
public sealed class SloganUpdate : Component
{
    private const float SecondsUntilFirst = 1.2f, SecondsOfOne = 7.8f, SecondsToRead = 5;

    private static readonly string[] Slogans = ["Check out our inspirational story.", "The story behind our journey.", "Why we create free apps without ads?"];

    private int ShowCount;

    private Label currentText => Node.Children[0].Get<Label>()!;

    protected override void OnEnable()
    {
        ShowCount = 0;
        currentText.Node.Alpha = 0;
        CallRepeatedly(ShowDisplayText, SecondsUntilFirst, SecondsOfOne);
    }

    protected override void OnDisable()
    {
        CancelCall(nameof(ShowDisplayText));
        World.Tweens.Stop(currentText.Node);
    }

    private void ShowDisplayText()
    {
        currentText.Text = Slogans[ShowCount++ % Slogans.Length];
        Sequence.Of(currentText.Node, () => currentText.Node.FadeTo(1, 1), () => currentText.Node.FadeTo(0, 1).After(SecondsToRead));
    }
}

namespace Huebloom;

/// <summary>Two ways to help the game: a word on the page where it was found, or a friend who hears of it.</summary>
public sealed class ReviewAndSupportPopup : Popup
{
    private void openRate() => Press(() =>
    {
        CloseInvoke();
        StackManager.Instance.OpenRateUS();
    }, 0.2f);

    private void OnSharebuttonClick() => Press(NativeShareController.Instance.ShareGame);

    private void OnCloseButtonPressed() => Press(CloseInvoke, 0);
}

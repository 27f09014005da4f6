namespace Huebloom;

/// <summary>Two pages with little moving pictures of the friends, for grown-ups to send.</summary>
public sealed class AnimatedGifsPopupScript : Popup
{
    protected override void OnEnable() => AudioManager.Instance.StopBackgroundMusicinOurStory();

    protected override void OnDisable() => AudioManager.Present?.StartBackgroundMusicinOurStory();

    private void OnAnimatedGifsButtonClicked(string page) => Press(() =>
    {
        if (!World.Device.IsOnline)
        {
            StackManager.Instance.SpawnUIScreen("NoInternetConnectionErrorPopup");
            return;
        }
        CloseInvoke();
        Addresses.Open(page);
    });

    private void OnClosebtnPressed() => Press(CloseInvoke, 0);
}

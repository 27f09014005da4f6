using Huebloom.Engine;

namespace Huebloom;

// The ways to help: each leads out of this page, so the founder stops speaking.
public sealed partial class Setting_Home
{
    private static StackManager Screens => StackManager.Instance;

    private void OpenPage(string name) => PressOnline(() => Addresses.Open(name));

    private void onOurStoreVideoButtonClicked() => PressButton(() => OurStory_Video.Open(), opens: nameof(OurStory_Video));

    private void onRateUsButtonClicked() => PressOnline(() =>
    {
        World.Keys.Set(NativeReview_Manager.IsDue, 1);
        NativeReview_Manager.Instance.DisplayReviewConditions(0.5f, isFromButtonClick: true);
    });

    private void onShare() => PressButton(() => NativeShareController.Instance.ShareGame());

    private void onGiphyButtonClicked() => PressButton(() => Screens.SpawnUIScreen("Animatedgifs_Popup"));

    private void onTranslationFeedback() => PressButton(() => Screens.SpawnUIScreen("TranslationFeedbackPopup"));

    private void PressOnline(Action act) => PressButton(() =>
    {
        if (World.Device.IsOnline) act();
        else Screens.SpawnUIScreen("NoInternetConnectionErrorPopup");
    });

    private void PressButton(Action act, string? opens = null)
    {
        if (!InputController.canInput) return;
        if (opens != null) Screens.Prepare(opens);
        Setting_Panel_New.Instance?.ShowPress();
        if (open != null && thisAudioSource.IsPlaying) Pause();
        InputController.Instance.LockFor(0.5f);
        CallLater(act, SecondsToSeeButton, nameof(PressButton));
    }
}

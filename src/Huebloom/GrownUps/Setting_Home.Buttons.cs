/*
 * Answers the buttons of the page. The handlers give their action to PressToLeave, directly or
 * through PressOnline, which runs it only when the device is online and shows an error popup
 * otherwise.
 */
using Huebloom.Engine;

namespace Huebloom;

// The ways to help: each leads out of this page, so the founder stops speaking.
public sealed partial class Setting_Home
{
    private static StackManager Screens => StackManager.Instance;

    private void OpenPage(string name) => PressOnline(() => Addresses.Open(name));

    private void onOurStoreVideoButtonClicked() => PressToLeave(() => OurStory_Video.Open(), opens: nameof(OurStory_Video));

    private void onRateUsButtonClicked() => PressOnline(() =>
    {
        World.Keys.Set(NativeReview_Manager.IsDue, 1);
        NativeReview_Manager.Instance.DisplayReviewConditions(0.5f, isFromButtonClick: true);
    });

    private void onShare() => PressToLeave(() => NativeShareController.Instance.ShareGame());

    private void onGiphyButtonClicked() => PressToLeave(() => Screens.SpawnUIScreen("Animatedgifs_Popup"));

    private void onTranslationFeedback() => PressToLeave(() => Screens.SpawnUIScreen("TranslationFeedbackPopup"));

    /// <summary>
    /// The check runs inside the action, so a playing recording is paused even when only the error
    /// popup comes.
    /// </summary>
    private void PressOnline(Action act) => PressToLeave(() =>
    {
        if (World.Device.IsOnline) act();
        else Screens.SpawnUIScreen("NoInternetConnectionErrorPopup");
    });

    private void PressToLeave(Action act, string? opens = null) => Press(() =>
    {
        // Pause needs an open recording. It stays open, so a later press on it goes on from the
        // same place.
        if (open != null && thisAudioSource.IsPlaying) Pause();
        act();
    }, opens: opens);
}

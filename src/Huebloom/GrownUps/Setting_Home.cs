/*
 * Shows the ways to help that are available now and plays the founder's recordings through one
 * shared AudioSource. The field open tells which recording that source holds, playing or paused,
 * and is null when there is none. A press reaches PlayOrPause, which opens, pauses or resumes, or
 * starts Fetch when the pack is missing. EachFrame shows the time and closes a recording near its
 * end. Background music stops in GoOn and returns in Pause and CloseRecording.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The first page of the grown-ups' corner: a word from the founder and ways to help. In English the founder speaks, too;
/// the recordings are a pack that is fetched when the first one is wanted.
/// </summary>
public sealed partial class Setting_Home : Popup, IEachFrame
{
    private const float AlmostOver = 0.2f;

    [Part] private Node goSpeechAudio = null!;
    [Part] private Node btnOurstory = null!;
    [Part] private Node btnRateUs = null!;
    [Part] private Node translationFeedback = null!;
    [Part] private Node Buttons = null!;
    [Part(".")] private AudioSource thisAudioSource = null!;

    /// <summary>The recording that is open in its player.</summary>
    private FounderRecording? open;

    private static AssetDeliveryGoogleController Delivery => AssetDeliveryGoogleController.Instance;

    protected override void OnCreate() => MakeNetworkButtons();

    protected override void OnEnable()
    {
        Hear(LocaleManager.OnLocaleChangedEvent, _ => Show());
        Show();
    }

    protected override void OnDisable()
    {
        CloseRecording();
        // CloseRecording deals only with the open recording; a row that shows a download is not
        // that one and is reset here.
        ShowTitlesOnly();
    }

    private void ShowTitlesOnly()
    {
        foreach (var recording in goSpeechAudio.AllBelow<FounderRecording>()) recording.Close();
    }

    private void Show()
    {
        // A change of language also leads here, and the recordings may not be available in the new
        // one.
        CloseRecording();
        goSpeechAudio.Active = ConstantData.IsSpeechAvailable;
        btnOurstory.Active = OurStoryDownloadController.isVideoDownloadAtPath();
        btnRateUs.Active = NativeReview_Manager.IsRateUsFlowEnable;
        translationFeedback.Active = !LocaleManager.IsEnglish && Addresses.Has("messages");
        Buttons.Active = HasAny(Buttons);
        // Comes after goSpeechAudio is switched, because the cards and the letter are laid out by
        // whether it is active.
        ShowCards();
    }

    private void onSpeechNormalPlayButtonClicked(FounderRecording recording)
    {
        if (InputController.Press(answer: ShowPress)) PlayOrPause(recording);
    }

    private void PlayOrPause(FounderRecording recording)
    {
        if (Delivery.IsSpeechBundleDownloaded())
        {
            // Another recording replaces the open one, while a second press on the same one pauses
            // it and a third resumes it.
            if (open != recording) Open(recording);
            else if (thisAudioSource.IsPlaying) Pause();
            else GoOn();
        }
        else if (!PackStore.Instance.IsReachable) StackManager.Instance.SpawnUIScreen("NoInternetConnectionErrorPopup");
        else RunAnew(Fetch(recording), nameof(Fetch));
    }

    // Whoever leaves the page meanwhile finds the recordings there the next time.
    private IEnumerator<Wait> Fetch(FounderRecording recording)
    {
        ShowTitlesOnly();
        var request = PackStore.Instance.Fetch(AssetDeliveryGoogleController.SpeechFounderAssetName);
        while (request is { IsOver: false })
        {
            recording.ShowDownload(request.Progress);
            yield return Wait.Frame;
        }
        recording.Close();
        // PlayOrPause checks for the pack again before it opens the recording. A request that is
        // null or failed ends here, with the row closed.
        if (request is { State: PackState.Ready }) PlayOrPause(recording);
    }

    private void Open(FounderRecording recording)
    {
        // Must run before open is replaced, or the earlier row would never be closed. It may start
        // the music, which GoOn then stops again.
        CloseRecording();
        open = recording;
        thisAudioSource.Clip = AssetDeliveryGoogleController.GetAssetBundleSoundForSpeech(recording.ClipName);
        GoOn();
    }

    /// <summary>
    /// Starts or resumes the clip in the source; open must be set before.
    /// </summary>
    private void GoOn()
    {
        AudioManager.Instance.StopBackgroundMusicinOurStory();
        thisAudioSource.Play();
        open!.ShowButton(isPlaying: true);
    }

    private void Pause()
    {
        thisAudioSource.Pause();
        open!.ShowButton(isPlaying: false);
        AudioManager.Instance.StartBackgroundMusicinOurStory();
    }

    private void CloseRecording()
    {
        // With nothing open the music is left as it is, so callers need not check first.
        if (open == null) return;
        thisAudioSource.Stop();
        open.Close();
        open = null;
        AudioManager.Instance.StartBackgroundMusicinOurStory();
    }

    public void EachFrame()
    {
        if (open == null || !thisAudioSource.IsPlaying) return;
        float length = thisAudioSource.Clip?.Length ?? 0;
        open.ShowTime(thisAudioSource.Time, length);
        // The end is caught while the clip still plays, since the check at the top returns once it
        // has stopped. A clip of 30 seconds closes at about 29.8; without a clip the length is 0
        // and it closes at once.
        if (length - thisAudioSource.Time <= AlmostOver) CloseRecording();
    }
}

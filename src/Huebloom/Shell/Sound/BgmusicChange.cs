using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The background music: changes its track as the child comes home, plays and finishes a level. It sinks, changes and rises again.
/// The last request for the volume wins, and so does the last one for a track; a change under way still happens.
/// </summary>
public sealed class BgmusicChange : Component
{
    private const float Low = 0.3f;
    private static readonly Registered<BgmusicChange> registered = new();

    /// <summary>The music stays low after the next finished level.</summary>
    public static readonly Shared<bool> DoFadeBg = new(false);

    [Part(".")] public AudioSource BgSource = null!;
    [Part] public Clip? Bg1;
    [Part] public Clip? GamePlayBg1;
    [Part] public Clip? ToyAndStickerBgMusic;
    [Part] public Clip? TaskCompleteBg1;
    [Part] public Clip? TaskCompleteBg234;
    private Tween? fade;
    private int asked, changed;

    public static BgmusicChange? instance => registered.Value;

    private static bool IsMusicOn => AudioManager.Instance.MusicStatus;

    protected override void OnCreate() => registered.Register(this);

    protected override void OnEnable() => AudioManager.Instance.OnMusicStatusChangedEvent += OnMusicSwitched;

    protected override void OnDisable() => AudioManager.Present?.OnMusicStatusChangedEvent -= OnMusicSwitched;

    protected override void OnStart()
    {
        BgSource.AlwaysHeard = true;
        BgSource.Clip = Bg1;
        BgSource.Loop = true;
        if (IsMusicOn) BgSource.Play();
    }

    public void startGamePlayMusic()
    {
        if (UserDataManager.IsSwitchedOn("isMusicEnabled"))
            Change(Surroundings.Present?.Music ?? GamePlayBg1, 1.1f, 1, 0.7f, 0.9f);
    }

    /// <summary>A level is done.</summary>
    public void TaskComplete(bool Mode = false)
    {
        if (!IsMusicOn) return;
        Change(Mode ? TaskCompleteBg1 : Surroundings.Present?.DoneMusic ?? TaskCompleteBg234, 1.1f, 1, DoFadeBg ? Low : 1, 0.9f);
        DoFadeBg.Value = false;
    }

    public void TaskComplete23()
    {
        if (IsMusicOn) Change(TaskCompleteBg234, 1.1f, 1, 1, 0.9f);
    }

    public void ToyStickerBgMusic()
    {
        if (IsMusicOn) Change(ToyAndStickerBgMusic, 1.1f, 0.8f, 0.8f, 0.9f);
    }

    /// <summary>The tune that is heard begins again, as for something special.</summary>
    public void PlayAnew()
    {
        if (IsMusicOn) Change(BgSource.Clip, 0.6f, 0.5f, 1, 0.6f, anew: true);
    }

    public void StampBgMusic()
    {
        if (IsMusicOn) Change(Bg1, 1.1f, 0.8f, 0.8f, 0.9f);
    }

    public void MainMenuMusic()
    {
        if (IsMusicOn) Change(Bg1, 0.6f, 0.4f, 1, 1);
    }

    /// <summary>Back to the track that fits where the child is.</summary>
    public void StartPlayAgain() => CallLater(PlayWhereTheChildIs, 0.3f);

    private void PlayWhereTheChildIs()
    {
        if (!IsMusicOn) return;
        if (GameUIController.Instance.MainMenu.Shown) Change(Bg1, 0.9f, 0.8f, 0.8f, 0.8f);
        else startGamePlayMusic();
    }

    public void StopBackgroundForFunActivities()
    {
        Log.Info("Calling StopBackgroundForFunActivities");
        FadeTo(0, 2);
    }

    /// <summary>The one way to the music's volume.</summary>
    public void FadeTo(float volume, float seconds)
    {
        fade?.Stop();
        float from = BgSource.Volume;
        fade = Tween.Value(from, volume, seconds, now => BgSource.Volume = now).On(Node).Ease(Ease.Linear);
    }

    private void Change(Clip? track, float fallSeconds, float pause, float volume, float riseSeconds, bool anew = false)
    {
        FadeTo(Low, fallSeconds);
        var falling = fade;
        int number = ++asked;
        CallLater(() =>
        {
            if (number < changed) return;
            changed = number;
            // What plays already plays on.
            if (anew || BgSource.Clip != track || !BgSource.IsPlaying)
            {
                BgSource.Clip = track;
                BgSource.Loop = true;
                if (IsMusicOn) BgSource.Play();
            }
            if (fade == falling) FadeTo(volume, riseSeconds);
        }, pause, nameof(Change));
    }

    private void OnMusicSwitched(bool on)
    {
        // Another child plays, who likes music, too.
        if (on && BgSource.IsPlaying) return;
        BgSource.Stop();
        if (!on) return;
        // It may have been silent while the child came home.
        if (GameUIController.Instance.MainMenu.Shown && BgSource.Clip != Bg1)
        {
            BgSource.Clip = Bg1;
            FadeTo(1, 1);
        }
        BgSource.Play();
    }
}

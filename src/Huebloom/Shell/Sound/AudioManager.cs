using Huebloom.Engine;

namespace Huebloom;

/// <summary>The source a clip plays on.</summary>
public enum SoundType { music, sfx, motivational, None, vocal }

/// <summary>The current child's music and sound switches, and every short sound of the game.</summary>
public sealed partial class AudioManager : Singleton<AudioManager>
{
    private const int MostRepeats = 5;

    [Part("General")] public AudioSource audioSource = null!;
    [Part("Effects")] public AudioSource _SFX = null!;
    [Part("Voices")] public AudioSource _Vocals = null!;
    [Part("Praise")] public AudioSource _Motivational = null!;
    [Part] public Clip? buttonClickSound;
    [Part] public Clip? gamePlayClickSound;

    // How often each clip has repeated itself since the last touch.
    private readonly Dictionary<Clip, int> repeats = [];
    private double lastRepeat;

    public event Action<bool>? OnMusicStatusChangedEvent;

    public event Action<bool>? OnSoundStatusChangedEvent;

    public bool MusicStatus { get; private set; } = true;

    public bool SoundStatus
    {
        get;
        private set
        {
            field = value;
            World.Speakers.IsQuiet = !value;
        }
    } = true;

    protected override void OnStart() => initAudioStatus();

    /// <summary>Takes over the switches of the child who plays now.</summary>
    public void initAudioStatus() => (MusicStatus, SoundStatus) = (UserDataManager.IsSwitchedOn("isMusicEnabled"), UserDataManager.IsSwitchedOn("isSoundEnabled"));

    public void SetMusicStatus(bool Status)
    {
        MusicStatus = Status;
        UserDataManager.Instance.SetPrefsValue("isMusicEnabled", Status ? "0" : "1");
        OnMusicStatusChangedEvent?.Invoke(Status);
    }

    public void SetSoundStatus(bool Status)
    {
        SoundStatus = Status;
        UserDataManager.Instance.SetPrefsValue("isSoundEnabled", Status ? "0" : "1");
        OnSoundStatusChangedEvent?.Invoke(Status);
    }

    public void PlayButtonClickSound() => PlayClip(buttonClickSound, 0, SoundType.music);

    public void PlayGameplayClickSound() => PlayClip(gamePlayClickSound, 0, SoundType.music);

    /// <summary>An effect, such as that of a thing that is touched.</summary>
    public static void Play(Clip? clip, float after = 0) => Instance.PlayClip(clip, after, SoundType.sfx);

    /// <summary>As <see cref="Play"/>, for what sounds again and again by itself: it is silent after five times, until somebody touches the screen.</summary>
    public static void PlayAgain(Clip? clip)
    {
        if (clip != null && Instance.IsStillHeard(clip)) Play(clip);
    }

    private bool IsStillHeard(Clip clip)
    {
        double now = World.Clock.Real;
        if (World.Input.SecondsUntouched < now - lastRepeat) repeats.Clear();
        lastRepeat = now;
        repeats[clip] = repeats.GetValueOrDefault(clip) + 1;
        return repeats[clip] <= MostRepeats;
    }

    /// <summary>
    /// Plays a clip on top of what its source plays, after a delay. The switch counts at the call:
    /// a sound that is on its way comes even if sound is switched off meanwhile. Words wait for their turn; see <see cref="Narrator"/>.
    /// </summary>
    public void PlayClip(Clip? CurrentClip, float Delay, SoundType soundtype)
    {
        if (CurrentClip == null || !SoundStatus) return;
        if (Delay <= 0) PlayNow(CurrentClip, soundtype);
        else CallLater(() => PlayNow(CurrentClip, soundtype), Delay, nameof(PlayClip));
    }

    /// <summary>What a game says or was about to say is not heard any more when the child has left it.</summary>
    internal void ForgetDelayedClips()
    {
        CancelCall(nameof(PlayClip));
        Narrator.Instance.Hush();
    }

    /// <summary>The game is out of sight: nothing of it is heard any more.</summary>
    internal void SilenceGame()
    {
        ForgetDelayedClips();
        _SFX.Stop();
        audioSource.Stop();
    }

    public bool IsAudioSoundPlaying() => audioSource.IsPlaying;

    /// <summary>Silences the music while a screen plays sound of its own; the child's choice stays stored.</summary>
    public void StopBackgroundMusicinOurStory()
    {
        MusicStatus = false;
        OnMusicStatusChangedEvent?.Invoke(false);
    }

    public void StartBackgroundMusicinOurStory()
    {
        MusicStatus = UserDataManager.IsSwitchedOn("isMusicEnabled");
        OnMusicStatusChangedEvent?.Invoke(MusicStatus);
    }

    private void PlayNow(Clip clip, SoundType type)
    {
        switch (type)
        {
            case SoundType.vocal: Narrator.Name(clip); break;
            case SoundType.motivational: Narrator.Praise(clip); break;
            case SoundType.sfx: _SFX.PlayOneShot(clip); break;
            default: audioSource.PlayOneShot(clip); break;
        }
    }
}

namespace Huebloom.Engine;

/// <summary>
/// Plays a film without frames: the motion "Film" of its object's animator moves the pictures while its audio source tells the story.
/// </summary>
public sealed class VideoPlayer : Component, IEachFrame
{
    private const string Film = "Film";

    [Part(".")] private Animator pictures = null!;
    [Part(".")] private AudioSource narration = null!;

    public event Action? PrepareCompleted;

    public event Action? Ended;

    public bool IsPrepared { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Held in its middle: <see cref="Play"/> goes on from there.</summary>
    public bool IsPaused => IsPrepared && !IsPlaying && Time > 0 && Time < Length;

    /// <summary>The seconds that have been played.</summary>
    public double Time { get; private set; }

    public double Length => IsPrepared ? pictures.Playing!.Length : 0;

    protected internal override void OnCreate()
    {
        narration.AlwaysHeard = true;
        pictures.Completed += _ => End();
    }

    protected internal override void OnDisable() => Stop();

    /// <summary>Shows the first picture; a frame later the film can be played.</summary>
    public void Prepare()
    {
        Stop();
        pictures.Play(Film);
        if (pictures.Playing != null) CallLater(BeReady, 0);
    }

    public void Play()
    {
        if (!IsPrepared || IsPlaying) return;
        if (!IsPaused)
        {
            Time = 0;
            pictures.Play(Film);
        }
        (IsPlaying, pictures.Speed) = (true, 1);
        narration.Play();
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        (IsPlaying, pictures.Speed) = (false, 0);
        narration.Pause();
    }

    /// <summary>Ends the film where it is; it has to be prepared again.</summary>
    public void Stop()
    {
        CancelCall(nameof(BeReady));
        (IsPrepared, IsPlaying, Time, pictures.Speed) = (false, false, 0, 0);
        narration.Stop();
    }

    void IEachFrame.EachFrame()
    {
        if (IsPlaying) Time = Math.Min(Time + Clock.FrameTime, Length);
    }

    private void BeReady()
    {
        IsPrepared = true;
        PrepareCompleted?.Invoke();
    }

    private void End()
    {
        if (!IsPlaying) return;
        (IsPlaying, Time, pictures.Speed) = (false, Length, 0);
        Ended?.Invoke();
    }
}

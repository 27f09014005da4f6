namespace Huebloom.Engine;

/// <summary>
/// Lets an object be heard: a clip of its own, which can loop and pause, and short ones on top of it. What plays and
/// when it ends follows the frames of the game alone; a device only lets it be heard. Hidden, it is silent.
/// </summary>
public sealed class AudioSource : Component, IEachFrame, ITellsItself
{
    private readonly List<Shot> shots = [];
    private PlayingClip? sound;
    private double place;
    private bool playing, paused, wentRound;

    /// <summary>Another clip ends the one that plays; it starts with <see cref="Play"/>.</summary>
    public Clip? Clip
    {
        get;
        set
        {
            if (field == value) return;
            EndOwn();
            field = value;
        }
    }

    /// <summary>0 is silent, 1 as the clip was made. Also holds for what plays already.</summary>
    public float Volume
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value) return;
            field = value;
            sound?.Volume = value;
            foreach (var shot in shots) shot.Sound?.Volume = value * shot.Volume;
        }
    } = 1;

    public bool Loop
    {
        get;
        set
        {
            field = value;
            sound?.Loop = value;
        }
    }

    /// <summary>It is heard although the sounds of the game are switched off, as music and films are.</summary>
    public bool AlwaysHeard { get; set; }

    public SoundKind Kind { get; set; }

    /// <summary>Its own clip starts whenever the object is shown.</summary>
    public bool PlayWhenShown { get; set; }

    public bool IsPlaying => (playing && !paused) || shots.Count > 0;

    private bool IsHeard => AlwaysHeard || !World.Speakers.IsQuiet;

    /// <summary>How many seconds of its own clip have been played.</summary>
    public float Time => (float)place;

    protected internal override void OnEnable()
    {
        if (PlayWhenShown) Play();
    }

    protected internal override void OnDisable() => Stop();

    /// <summary>Plays its own clip from the start, or on after a pause.</summary>
    public void Play()
    {
        if (paused)
        {
            Hold(false);
            return;
        }
        EndOwn();
        if (!IsOn || Clip is not { } clip) return;
        playing = true;
        if (IsHeard) sound = World.Speakers.Play(clip, Node.Name, Volume, Loop, AlwaysHeard ? SoundKind.Music : Kind);
    }

    /// <summary>Plays a clip once, whatever else sounds.</summary>
    public void PlayOneShot(Clip? clip, float volume = 1)
    {
        if (!IsOn || clip == null) return;
        var heard = IsHeard ? World.Speakers.Play(clip, Node.Name, Volume * volume, false, Kind) : null;
        shots.Add(new Shot { Sound = heard, Volume = volume, Left = clip.Length });
    }

    /// <summary>Ends everything that plays here.</summary>
    public void Stop()
    {
        EndOwn();
        foreach (var shot in shots) shot.Sound?.Stop();
        shots.Clear();
    }

    /// <summary>Holds its own clip until <see cref="Play"/>.</summary>
    public void Pause() => Hold(playing);

    public Tween VolumeTo(float to, float seconds)
    {
        float from = 0;
        return new Tween(seconds, () => from = Volume, t => Volume = from + (to - from) * t).On(Node);
    }

    void IEachFrame.EachFrame()
    {
        for (int i = shots.Count - 1; i >= 0; i--)
        {
            shots[i].Left -= Clock.FrameTime;
            if (shots[i].Left <= Clock.Patience) shots.RemoveAt(i);
        }
        if (!playing || paused) return;
        place += Clock.FrameTime;
        double length = Clip.Length;
        if (place < length - Clock.Patience) return;
        if (Loop) (place, wentRound) = (Math.Max(0, place - length), true);
        else EndOwn(byItself: !wentRound);
    }

    string ITellsItself.Tell() => playing ? $"plays {Clip}" : "";

    // A clip that ends by itself may fade away in the loudspeakers a moment later than here.
    private void EndOwn(bool byItself = false)
    {
        if (!byItself) sound?.Stop();
        sound = null;
        (playing, paused, wentRound, place) = (false, false, false, 0);
    }

    private void Hold(bool hold)
    {
        paused = hold;
        sound?.Paused = hold;
    }

    private sealed class Shot
    {
        public PlayingClip? Sound;
        public float Volume;
        public double Left;
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The voice that leads a child through the game. It says one thing at a time: a new command ends the one before it, a name is said to its end,
/// and praise gives way to both. Each call can be waited for, <c>yield return Narrator.Say("Touch", "Red")</c>, and takes as long with the sound
/// switched off; what nobody has recorded takes no time.
/// </summary>
public sealed class Narrator : Singleton<Narrator>, IEachFrame
{
    /// <summary>So long a name or praise waits for silence. After that its moment is over.</summary>
    private const float Patience = 1;

    /// <summary>Who has let so many reminders pass isn't there.</summary>
    private const int MostReminders = 5;

    private enum Weight { Praise, Name, Command }

    private Turn? speaking, waiting;
    private int reminders;

    /// <summary>Something is being said that the child should hear to its end.</summary>
    public static bool IsTeaching => Instance.speaking is { Weight: > Weight.Praise };

    /// <summary>Says what is to be done, or anything else that must be heard: a sentence of Sentences.tsv with its words, or clips one after another.</summary>
    public static Wait Say(params string[] words) => Instance.Begin(Weight.Command, Sentences.Find(words));

    /// <summary>As <see cref="Say(string[])"/>, for a clip of the game's own.</summary>
    public static Wait Say(Clip? clip) => Instance.Begin(Weight.Command, Only(clip));

    /// <summary>Says what the thing is called that the child touches or has found. It waits a moment for its turn; of several the last one is said.</summary>
    public static Wait Name(params string[] words) => Instance.Begin(Weight.Name, Sentences.Find(words));

    /// <inheritdoc cref="Name(string[])"/>
    public static Wait Name(Clip? clip) => Instance.Begin(Weight.Name, Only(clip));

    /// <summary>Cheers the child up, where there is silence for it.</summary>
    public static Wait Praise(string words) => Instance.Begin(Weight.Praise, Sentences.Find([words]));

    /// <inheritdoc cref="Praise(string)"/>
    public static Wait Praise(Clip? clip) => Instance.Begin(Weight.Praise, Only(clip));

    /// <summary>
    /// As <see cref="Name(string[])"/>, to a child who hesitates. A game that was left open falls silent after five times, until somebody
    /// touches the screen: whoever reminds only shows what to do.
    /// </summary>
    public static Wait Remind(params string[] words)
    {
        if (IsAlone) return Wait.Frame;
        Instance.reminders++;
        return Name(words);
    }

    /// <summary>Nobody has touched the screen since the last reminders: a game that goes on by itself only shows what to do.</summary>
    public static bool IsAlone => Instance.reminders >= MostReminders;

    void IEachFrame.EachFrame()
    {
        if (World.Input.Touches.Count > 0 || World.Input.AnyKeyDown) reminders = 0;
    }

    /// <summary>How long <see cref="Say(string[])"/> would speak.</summary>
    public static float Seconds(params string[] words) => Sentences.Find(words).Seconds;

    /// <summary>Says nothing more, as when the child leaves a game.</summary>
    public void Hush()
    {
        End(ref waiting);
        End(ref speaking);
    }

    private static Speech Only(Clip? clip) => new(clip == null ? [] : [clip], 0);

    private Wait Begin(Weight weight, Speech speech)
    {
        if (speech.Clips.Length == 0 || waiting?.Weight > weight) return Wait.Frame;
        if (weight == Weight.Name && speaking is { Weight: Weight.Name } same && same.Speech.Clips.SequenceEqual(speech.Clips)) return same.Task!;
        End(ref waiting);
        if (speaking?.Weight is Weight.Praise && weight > Weight.Praise || speaking?.Weight is Weight.Command && weight is Weight.Command) End(ref speaking);
        var turn = waiting = new Turn(weight, speech);
        return turn.Task = Run(Speak(turn));
    }

    private IEnumerator<Wait> Speak(Turn turn)
    {
        double patience = World.Clock.Real + Patience;
        if (speaking != null) yield return Until(() => speaking == null || (turn.Weight < Weight.Command && World.Clock.Real > patience));
        waiting = null;
        if (speaking != null) yield break;
        speaking = turn;
        for (int i = 0; i < turn.Speech.Clips.Length; i++)
        {
            if (i > 0) yield return turn.Speech.Pause;
            turn.Source.Clip = turn.Speech.Clips[i];
            turn.Source.Play();
            yield return Until(() => !turn.Source.IsPlaying);
        }
        speaking = null;
    }

    private void End(ref Turn? turn)
    {
        if (turn == null) return;
        turn.Task?.Stop();
        if (turn == speaking) turn.Source.Stop();
        turn = null;
    }

    private sealed class Turn(Weight weight, Speech speech)
    {
        public Weight Weight => weight;
        public Speech Speech => speech;
        public AudioSource Source { get; } = weight == Weight.Praise ? AudioManager.Instance._Motivational : AudioManager.Instance._Vocals;
        public TimedTask? Task { get; set; }
    }
}

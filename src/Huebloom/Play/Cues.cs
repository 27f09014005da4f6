using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Carries out what the puppets of a place say by their cues: words, sounds, effects, and what one of them begins for another.
/// It stands on the screen. Whoever is out of the picture is silent, and so are all when the child has been gone for long; what comes between
/// ends what is still heard of somebody.
/// </summary>
public sealed class Cues : Component
{
    private const string Says = "Say ", Loops = "Loop ", Shows = "Show ", At = " at ", Does = " does ", Songs = "effects/songs/";

    private const float ChildIsGone = 300;

    private readonly List<Skeleton> puppets = [];
    private Skeleton? speaker;

    protected override void OnCreate()
    {
        foreach (var puppet in Node.AllBelow<Skeleton>()) Follow(puppet);
    }

    protected override void OnDisable() => Narrator.Present?.Hush();

    /// <summary>For a puppet that comes later than the place.</summary>
    public void Follow(Skeleton puppet)
    {
        puppets.Add(puppet);
        if (puppet.Character == "dabbet") puppet.Routines.Rename = AsDabbet;
        puppet.Player.Reached += (_, cue) => CarryOut(puppet, puppet.Routines.Rename(cue));
        puppet.Routines.Ended += isDone => EndSounds(puppet, isDone);
    }

    /// <summary>Nothing more is heard of somebody.</summary>
    public void Hush(Skeleton puppet)
    {
        puppet.Node.Get<AudioSource>()?.Stop();
        if (speaker != puppet) return;
        speaker = null;
        Narrator.Instance.Hush();
    }

    // Pipkin and Dabbet share routines: what is his in them is hers when she does them.
    private static string AsDabbet(string name) => name.Replace("Pk_", "Db_").Replace("pipkin-", "dabbet-");

    // Other cues are for the screen itself.
    private void CarryOut(Skeleton puppet, string cue)
    {
        if (cue.StartsWith(Says, StringComparison.Ordinal)) Say(puppet, cue[Says.Length..]);
        else if (cue.StartsWith(Loops, StringComparison.Ordinal)) Loop(puppet, cue[Loops.Length..]);
        else if (cue.StartsWith(Shows, StringComparison.Ordinal)) Show(puppet, cue[Shows.Length..].Split(At));
        else if (cue.Split(Does) is [var who, var what]) Named(who)?.Do(what);
        else if (cue.Contains('/') && (IsHeard(puppet) || IsVerse(puppet, cue))) SourceOf(puppet).PlayOneShot(World.Clips.Find(cue));
    }

    // "Punch_Hit", or "Punch_Hit at 50 66": from the puppet's middle.
    private static void Show(Skeleton puppet, string[] effect)
    {
        var shown = ParticleSpawner.Spawn(effect[0], puppet.Node);
        if (effect.Length > 1) shown.Position = TemplateValues.Point(effect[1]);
    }

    // One voice at a time. Who only passes the time doesn't break in on others.
    private void Say(Skeleton puppet, string words)
    {
        bool isIdle = puppet.Routines.Current == puppet.Routines.RestsIn;
        if (!IsHeard(puppet) || isIdle && (Narrator.IsTeaching || puppets.Exists(other => other != puppet && IsSounding(other)))) return;
        speaker = puppet;
        Narrator.Say(World.Clips.For("", words));
    }

    private static void Loop(Skeleton puppet, string sound)
    {
        if (!IsHeard(puppet)) return;
        var source = SourceOf(puppet);
        (source.Clip, source.Loop) = (World.Clips.Find(sound), true);
        source.Play();
    }

    // A last laugh may ring out; what goes round may not.
    private void EndSounds(Skeleton puppet, bool isDone)
    {
        if (isDone) puppet.Node.Get<AudioSource>()?.Clip = null;
        else Hush(puppet);
    }

    private Skeleton? Named(string name) => puppets.Find(puppet => puppet.Alive() && puppet.Node.Shown && puppet.Node.Name == name);

    private static AudioSource SourceOf(Skeleton puppet) => puppet.Node.GetOrAdd<AudioSource>();

    private static bool IsSounding(Skeleton puppet) => puppet.Alive() && puppet.Node.Get<AudioSource>() is { IsPlaying: true, Volume: > 0 };

    private static bool IsChildGone => World.Input.SecondsUntouched >= ChildIsGone;

    // A song goes on out of sight, where HeardInSight keeps it silent, and is heard from where it is by then when the singer is seen again.
    private static bool IsVerse(Skeleton puppet, string cue) => cue.StartsWith(Songs, StringComparison.Ordinal) && !IsChildGone && puppet.Node.Get<HeardInSight>() != null;

    private static bool IsHeard(Skeleton puppet)
    {
        if (IsChildGone) return false;
        var node = puppet.Node;
        float middle = node.Centre.X, half = Math.Abs(node.ToScreen(node.Corner).X - middle);
        return node.Shown && Math.Abs(middle) - half < World.Root.Size.X / 2;
    }
}

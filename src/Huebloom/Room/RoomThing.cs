using Huebloom.Engine;

namespace Huebloom;

/// <summary>A thing in Pipkin's house that answers a tap: a puppet that moves and is heard.</summary>
public class RoomThing : Button
{
    /// <summary>What the puppet does; "A | B" take turns, "A ? B" are left to chance.</summary>
    public string Does { get; set; } = "";

    /// <summary>What it does at the very first tap.</summary>
    public string WakesWith { get; set; } = "";

    /// <summary>What is heard, in turn.</summary>
    public Clip[] Sounds { get; set; } = [];

    /// <summary>For so long nothing else can be touched.</summary>
    public float Lock { get; set; } = 1;

    /// <summary>For so long after its sound the people in the room go on idling.</summary>
    public float Peace { get; set; } = 2;

    /// <summary>Things that do their part along with it, such as the curtains with the lamp.</summary>
    public RoomThing[] With { get; set; } = [];

    /// <summary>What Pipkin remembers when he sees it; every second tap, because a frame holds two photos.</summary>
    public string Reminds { get; set; } = "";

    /// <summary>It answers also while all dance.</summary>
    public bool Always { get; set; }

    private int taps;

    [Part("Pipkin")] protected PipkinRoomCharacterAnimations Pipkin = null!;

    protected override void OnClick()
    {
        var people = Node.GetAbove<CharacterManager>();
        if (!InputController.canInput || !Always && Pipkin.IsDancing || Reminds != "" && people is { IsSomebodyHeard: true }) return;
        if (Lock > 0) InputController.Instance.LockFor(Lock);
        float seconds = Answer();
        foreach (var other in With) seconds = Math.Max(seconds, other.Answer());
        if (Always) return;
        people?.OnThingTouched(seconds + Peace);
        if (Reminds != "" && taps % 2 == 1) people?.Remember(Reminds);
    }

    /// <summary>Moves and is heard; tells for how many seconds.</summary>
    protected float Answer()
    {
        int tap = taps++;
        string move = tap == 0 && WakesWith != "" ? WakesWith : Does;
        if (move != "") Node.Get<Skeleton>()?.Do(move);
        if (Sounds.Length == 0) return 0;
        var sound = Sounds[tap % Sounds.Length];
        Node.GetOrAdd<AudioSource>().PlayOneShot(sound);
        return sound.Length;
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>A thing in his room that Pipkin can't resist: he plays the instrument, juggles, dances to the radio, or laughs at the monkey.</summary>
public sealed class PipkinsThing : RoomThing
{
    private const float SecondsToSeeTap = 0.75f;

    /// <summary>What he does; without it the routine of the thing's own name.</summary>
    public string Makes { get; set; } = "";

    /// <summary>It has gone from its place while he has it.</summary>
    public bool IsTaken { get; set; }

    /// <summary>What it does itself, again and again, as long as he does.</summary>
    public string Along { get; set; } = "";

    [Part] public Clip? AppearSound;

    private Node? Notes => Node.Child("Notes");

    protected override void OnClick() => Begin(AtOnce ? 0 : SecondsToSeeTap);

    private void Begin(float after)
    {
        if (!InputController.canInput || !Pipkin.Hold(RoomHolder.Act)) return;
        if (after > 0) AudioManager.Instance.PlayButtonClickSound();
        Answer();
        // On Pipkin, because the thing itself may be hidden.
        if (after > 0) Pipkin.CallLater(Perform, after, Node.Name);
        else Perform();
    }

    private void Perform()
    {
        var puppet = Node.Get<Skeleton>();
        if (Along != "") puppet?.Player.Set(Along, loop: true);
        Notes?.Active = true;
        if (IsTaken) Node.Active = false;
        Pipkin.Body.Do(Makes == "" ? Node.Name : Makes, PutBack);
    }

    private void PutBack()
    {
        if (Gone) return;
        Pipkin.LetGo(RoomHolder.Act);
        Notes?.Active = false;
        if (Along != "" && Node.Get<Skeleton>() is { } puppet)
        {
            puppet.Player.Clear();
            puppet.Figure.StandAsDrawn();
        }
        if (!IsTaken) return;
        Node.Active = true;
        ParticleSpawner.Spawn("toy_back_effect", Node);
        Node.GetOrAdd<AudioSource>().PlayOneShot(AppearSound);
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin beside the rings: he walks in, asks, is glad or shakes his head, dances, and asks again when it was quiet for a while.</summary>
public sealed class PipkinControllerHammer : Component
{
    private const float SecondsOfQuiet = 12;
    private static readonly string[] Yes = ["Dance_Step", "Clap", "C_Saying_Yes_2"], No = ["Saying_No", "Saying_No_1", "Saying_No_2"];

    [Part("Pipkin")] private Skeleton pipkin = null!;
    [Part] public Clip? walkAudio, celebrationAudio, ClapSound, NoSound;
    private bool isIn, isAsking, isInReaction;

    private Hammer_MainPanel Game => Node.GetAbove<Hammer_MainPanel>()!;

    public void PlayEntrySequence() => Run(AskForTarget());

    private IEnumerator<Wait> AskForTarget()
    {
        isAsking = true;
        if (!isIn)
        {
            isIn = true;
            AudioManager.Play(walkAudio);
            Node.Play("Come");
            pipkin.Do("Screen_Entry");
            yield return 1;
        }
        pipkin.Do(Game.isHammerColorMode ? "Ask for colour" : "Ask for shape");
        yield return Narrator.Say(Game.isHammerColorMode ? "Find the Color" : "Find the Shape", Game.currentTargetShape);
        isAsking = false;
        RemindLater();
    }

    public void PlayCorrectAnimation() => React(Yes);

    public void PlayWrongAnimation()
    {
        if (React(No)) AudioManager.Play(NoSound);
    }

    // One after another: quick hits don't make him fidget.
    private bool React(string[] ways)
    {
        if (isInReaction || isAsking) return false;
        isInReaction = true;
        string way = ways.Pick();
        if (way == "Clap") AudioManager.Play(ClapSound);
        pipkin.Do(way, () => isInReaction = false);
        RemindLater();
        return true;
    }

    public void PlayCelebration()
    {
        pipkin.Do("Level done");
        AudioManager.Play(celebrationAudio);
    }

    private void RemindLater() => CallAnew(PlayIdleAnimation, SecondsOfQuiet);

    public void StopReminding() => CancelCall(nameof(PlayIdleAnimation));

    private void PlayIdleAnimation()
    {
        pipkin.Do("Shoping_mode/Pk_Point_Up");
        Narrator.Remind(Game.currentTargetShape);
        RemindLater();
    }
}

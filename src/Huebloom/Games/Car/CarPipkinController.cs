using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin at the wheel. What he does, and what he says to it, stands in content/moves/routines-car.tsv.</summary>
public sealed class CarPipkinController : Component
{
    [Part(".")] private Skeleton pipkin = null!;
    [Part("Chassis")] private Seat seat = null!;

    protected override void OnCreate() => pipkin.Player.Reached += (_, cue) => Say(cue);

    protected override void OnStart()
    {
        seat.Seconds = 0;
        seat.Take(pipkin);
        Do("Drive");
    }

    public Doing Do(string routine) => pipkin.Do(routine);

    /// <summary>The car has met something that he likes, or a bump.</summary>
    public void React(Obstacle thing)
    {
        Do(thing.myObstacleType.ToString());
        // The car drives on by itself when nobody steers it any more: then he falls silent.
        if (thing.currentTarget is { } target) Narrator.Remind(target.Name);
    }

    private static void Say(string cue)
    {
        // Words are said where they are recorded; an "ooh" is heard in every language.
        if (cue is not ("Pk_Waterbubble" or "Pk_Faster_WhenSpeed" or "Pk_Fantastic_Rain")) AudioManager.Instance.PlayClip(World.Clips.For(nameof(CarPipkinController), cue), 0, SoundType.None);
        else if (!Narrator.IsAlone) Narrator.Praise(cue);
    }
}

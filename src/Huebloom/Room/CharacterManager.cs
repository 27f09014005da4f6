using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// What the rooms of Pipkin's family and of his friends share: he introduces everybody, each of them speaks when it is tapped, and when
/// nobody has touched anything for a while they do something by themselves.
/// </summary>
public abstract class CharacterManager : Component
{
    private const string Next = "what comes next";
    private const float HeBegins = 0.5f, Patience = 10;

    private readonly List<Skeleton> people = [];
    private Doing? introduction, line;
    private bool isVisited;

    [Part("Pipkin")] protected PipkinRoomCharacterAnimations Pipkin = null!;

    /// <summary>Whoever was tapped is still telling something.</summary>
    public bool IsSomebodyHeard => line is { IsOver: false };

    /// <summary>Where he stands, from the middle of the room.</summary>
    public Vector2 PipkinsPlace { get; set; }

    /// <summary>The role of those who live here.</summary>
    protected abstract string Role { get; }

    /// <summary>The routine in which Pipkin tells who is who.</summary>
    protected abstract string Introduction { get; }

    /// <summary>Nobody has touched anything for a while.</summary>
    protected abstract void PassTime();

    /// <summary>What was begun for the introduction is put back, whether it was heard to its end or not.</summary>
    protected virtual void AfterIntroduction() => WaitFor(0);

    protected override void OnStart()
    {
        foreach (var one in Node.AllBelow<Skeleton>().Where(one => one.Role == Role))
        {
            one.Do(one.Routines.RestsIn = $"{one.Node.Name} idles");
            // The cat goes its own way.
            if (one.Node.Get<RoomThing>() == null) people.Add(one);
        }
    }

    /// <summary>Pipkin sets out for this room and will be here in so many seconds.</summary>
    public virtual void Enter(float seconds)
    {
        isVisited = true;
        RunAnew(Introduce(seconds - HeBegins), Next);
    }

    /// <summary>He sets out from here.</summary>
    public void Leave()
    {
        isVisited = false;
        StopTask(Next);
        Rest();
    }

    /// <summary>A thing was tapped: whoever speaks by himself stops, and they go on idling for so long. Who is being introduced goes on.</summary>
    public void OnThingTouched(float seconds)
    {
        if (introduction is { IsOver: false } || !Pipkin.ButtonsClickble) return;
        Rest();
        WaitFor(seconds);
    }

    /// <summary>Somebody was tapped and tells about himself.</summary>
    public void OnChacterButtonClick(Skeleton thisTransform) => Speak(thisTransform, thisTransform.Node.Name);

    /// <summary>Pipkin remembers the day of a photo; not while he introduces somebody.</summary>
    public void Remember(string routine)
    {
        if (introduction is not { IsOver: false }) Speak(Pipkin.Body, routine);
    }

    private void Speak(Skeleton who, string routine)
    {
        if (!isVisited || IsSomebodyHeard || !Pipkin.ButtonsClickble) return;
        Rest();
        StopTask(Next);
        line = who.Do(routine, () => WaitFor(1));
    }

    /// <summary>They idle for so long, and for ten seconds more. Then they do something by themselves.</summary>
    protected void WaitFor(float seconds)
    {
        if (isVisited) RunAnew(Wait(seconds), Next);
    }

    private IEnumerator<Wait> Wait(float seconds)
    {
        yield return seconds + Patience;
        PassTime();
    }

    private IEnumerator<Wait> Introduce(float after)
    {
        yield return after;
        introduction = Pipkin.Body.Do(Introduction, AfterIntroduction);
    }

    private void Rest()
    {
        foreach (var one in people.Append(Pipkin.Body))
            if (one.Routines.Current != one.Routines.RestsIn)
                one.Do(one.Routines.RestsIn);
    }
}

namespace Huebloom.Engine;

/// <summary>
/// Lets a puppet do what the routines of its role tell, one animation after another. What is asked of it ends what it was doing;
/// afterwards it goes on by itself. An animation that is set past this class is left alone.
/// </summary>
public sealed class Routines
{
    private readonly PuppetPlayer player;
    private readonly RoutineTable table;
    private readonly Random random;
    private readonly Dictionary<string, int> turns = [];
    private Doing? doing;
    private PlayingAnimation? playing;
    private int step, round;
    private bool begins, startsOver;

    public Routines(PuppetPlayer player, RoutineTable table, Random random)
    {
        (this.player, this.table, this.random) = (player, table, random);
        player.Started += OnStarted;
        player.Completed += OnCompleted;
    }

    /// <summary>A routine begins, asked for or by itself; tells its name.</summary>
    public event Action<string>? Began;

    /// <summary>A routine is over: done to its end (true), or something came between.</summary>
    public event Action<bool>? Ended;

    /// <summary>What it does when nothing else is asked of it, such as "In the pool"; from the start the first routine of its role.</summary>
    public string RestsIn { get => field ??= table.Of(player.Role) is [var first, ..] ? first.Name : ""; set; }

    /// <summary>Where twins share their routines: how this one's animations are called, such as "Db_Slide" for "Pk_Slide".</summary>
    public Func<string, string> Rename { get; set; } = static name => name;

    /// <summary>The name of the routine that is being done; none while something else is played or a last pose held.</summary>
    public string? Current => doing?.Name;

    /// <summary>Does a routine, or any single animation, from its beginning; of "A | B" the one whose turn it is.</summary>
    /// <param name="whenOver">Called once when it is over, whether it was done or something came between: the place to put back what was taken for it.</param>
    public Doing Do(string name, Action? whenOver = null)
    {
        End();
        name = Choose(name);
        var routine = table.Of(player.Role).FirstOrDefault(routine => routine.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        var begun = doing = new Doing(routine ?? new Routine(name) { Steps = { new RoutineStep(name, 1, []) } }, whenOver);
        startsOver = false;
        Began?.Invoke(begun.Name);
        if (doing == begun) Begin(0);
        return begun;
    }

    /// <summary>Begins the present routine anew as soon as the present animation has ended.</summary>
    public void StartOver() => startsOver = true;

    /// <summary>Goes on with the next row of the present routine, whatever rounds are left: when the present animation has ended, or at once.</summary>
    public void GoOn(bool atOnce = false)
    {
        round = int.MaxValue - 1;
        if (atOnce && doing is { } now && step + 1 < now.Routine.Steps.Count) Begin(step + 1);
    }

    private void Begin(int number)
    {
        (step, round) = (number, 0);
        Play();
    }

    private void Play()
    {
        var now = doing!.Routine.Steps[step];
        begins = true;
        playing = player.Set(Rename(Choose(now.Animation)), [.. now.Cues.Select(cue => cue with { Name = Choose(cue.Name) })]);
        begins = false;
    }

    private void OnStarted(PlayingAnimation started)
    {
        if (!begins) End();
    }

    private void OnCompleted(PlayingAnimation ended)
    {
        if (doing is not { } done || ended != playing) return;
        if (startsOver) Begin(0);
        else if (++round < done.Routine.Steps[step].Rounds) Play();
        else if (step + 1 < done.Routine.Steps.Count) Begin(step + 1);
        else
        {
            End(isDone: true);
            GoOnAfter(done.Routine);
        }
        startsOver = false;
    }

    private void GoOnAfter(Routine done)
    {
        if (doing != null || done.Then == Routine.Stay) return;
        string next = done.Then == "" ? RestsIn : done.Then;
        if (next != "") Do(next);
    }

    private void End(bool isDone = false)
    {
        if (doing is not { } over) return;
        doing = null;
        over.End();
        Ended?.Invoke(isDone);
    }

    private string Choose(string names)
    {
        if (names.Split(" ? ") is { Length: > 1 } chances) return chances[random.Next(chances.Length)];
        string[] inTurn = names.Split(" | ");
        int turn = turns.GetValueOrDefault(names);
        turns[names] = turn + 1;
        return inTurn[turn % inTurn.Length];
    }
}

/// <summary>A routine that a puppet was asked for. It can be waited for: <c>yield return pipkin.Do("Wave");</c></summary>
public sealed class Doing
{
    private readonly Action? whenOver;

    internal Doing(Routine routine, Action? whenOver) => (Routine, this.whenOver) = (routine, whenOver);

    public string Name => Routine.Name;

    /// <summary>It was done, or something came between.</summary>
    public bool IsOver { get; private set; }

    internal Routine Routine { get; }

    public static implicit operator Wait(Doing doing) => Wait.Until(() => doing.IsOver);

    internal void End()
    {
        IsOver = true;
        whenOver?.Invoke();
    }
}

/*
 * Checks how a puppet strings animations into routines: steps, rounds, cues, what follows, and
 * what is put back when a routine is over. The constructor writes a table of routines whose
 * animations each last one second, so the seconds played tell how many animations must have begun.
 * Started animations and cues go into one list, which Seen plays on, reads out and empties. The
 * last test leaves this small table and checks the routines of the game itself.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Puppets;

public sealed class RoutinesTests : IDisposable
{
    /// <summary>
    /// An empty role or routine carries on from the line above, so look is the second step of Rest.
    /// In a cue, "|" parts the rounds: spin says one in its first round and two in its second.
    /// After Play it parts the routines that take turns, while "?" leaves the choice to chance.
    /// </summary>
    private const string Table = """
        role	routine	animation	rounds	cues	then
        host	Rest	idle	2
        		look
        	Dance	jump		0.5:land
        		spin	2	0:one | two
        	Sleep	lie			stay
        	Play	jump			Dance | Sleep
        	Guess	hop ? skip ? jump
        """;

    private readonly Playground play = new();
    private readonly List<string> seen = [];
    private readonly Skeleton puppet = new() { Character = "test", Role = "host" };

    public RoutinesTests()
    {
        play.WriteContent("pictures/characters/test.svg", """<svg viewBox="0 0 9 9"><g id="body"/></svg>""");
        play.WriteContent("moves/test.xml", """<moves><move name="second" length="1"/></moves>""");
        play.WriteContent("moves/test.tsv", "role\tname\tmove\n" + string.Join('\n', "idle look jump spin lie hop skip wink".Split(' ').Select(name => $"host\t{name}\tsecond")));
        play.WriteContent("moves/routines-test.tsv", Table);
        play.Make("puppet", puppet);
        puppet.Player.Started += playing => seen.Add(playing.Name);
        puppet.Player.Reached += (_, cue) => seen.Add(cue);
    }

    public void Dispose() => play.Dispose();

    private string Seen(double seconds)
    {
        play.Play(seconds);
        string all = string.Join(' ', seen);
        seen.Clear();
        return all;
    }

    [Fact]
    public void One_thing_leads_to_another_and_in_the_end_to_rest()
    {
        puppet.Do("dance");
        // Jump takes one second and spin two, so Rest begins at 3 with two rounds of idle, then
        // look at 5 and idle again at 6.
        Assert.Equal("jump land spin one spin two idle idle look idle", Seen(6.5));
        puppet.Do("Sleep");
        Assert.Equal("lie", Seen(5));
        // The table has no routine called wink, so the animation of that name is played once and
        // the puppet then goes to rest.
        puppet.Do("wink");
        puppet.Routines.RestsIn = "Sleep";
        Assert.Equal("wink lie", Seen(5));
        puppet.Do("Play");
        puppet.Routines.RestsIn = "Play";
        // Play leads to Dance the first time. Dance names nothing to follow, so the puppet rests
        // in Play, which now leads to Sleep and stays there.
        Assert.Equal("jump jump land spin one spin two jump lie", Seen(9));
    }

    [Fact]
    public void What_was_taken_is_put_back_once_whether_it_was_done_or_something_came_between()
    {
        int back = 0;
        void PutBack() => back++;
        var dance = puppet.Do("Dance", PutBack);
        Seen(1);
        Assert.Equal((0, false), (back, dance.IsOver));
        puppet.Do("Sleep", PutBack);
        Assert.Equal((1, true), (back, dance.IsOver));
        Seen(3);
        // Sleep keeps the puppet lying, yet counts as done once its step is over, so its action
        // has run too.
        Assert.Equal(2, back);

        puppet.Do("Dance", PutBack);
        // Set goes past the routines. The dance is given up and put back, and nothing follows
        // wink.
        puppet.Player.Set("wink");
        Assert.Equal("jump wink", Seen(5));
        Assert.Equal((3, null), (back, puppet.Routines.Current));
    }

    [Fact]
    public void A_child_who_plays_makes_the_waiting_begin_anew()
    {
        puppet.Do("Rest");
        Seen(1.5);
        // At 1.5 seconds the second idle is running and look would be next. Starting over puts two
        // more idles before it.
        puppet.Routines.StartOver();
        Assert.Equal("idle idle look", Seen(3));
    }

    [Fact]
    public void Chance_brings_each_of_several()
    {
        // Guess rests in itself, so 30 seconds give about thirty draws.
        puppet.Routines.RestsIn = "Guess";
        puppet.Do("Guess");
        Assert.Equal(["hop", "jump", "skip"], Seen(30).Split(' ').Distinct().Order());
    }

    [Fact]
    public void Every_routine_of_the_game_has_its_animations_and_a_way_on()
    {
        using var game = new TestGame();
        var cast = PuppetCast.Current;
        // Collects steps that name an unknown animation, and followers that are neither empty,
        // Stay nor a routine of the same role. Choices are split first, so each name in them is
        // checked.
        var wrong = from role in cast.Routines.Roles
                    let routines = cast.Routines.Of(role)
                    from routine in routines
                    from name in routine.Steps.SelectMany(step => Names(step.Animation)).Where(name => !cast.Has(role, name))
                        .Concat(Names(routine.Then).Where(name => name is not ("" or Routine.Stay) && routines.All(other => other.Name != name)))
                    select $"{role}, {routine.Name}: {name}";
        // Without any roles the list of wrong names would be empty as well.
        Assert.NotEmpty(cast.Routines.Roles);
        Assert.Empty(wrong);

        static string[] Names(string choice) => choice.Split([" | ", " ? "], StringSplitOptions.None);
    }
}

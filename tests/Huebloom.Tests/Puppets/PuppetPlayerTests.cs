/*
 * Drives a puppet's player through small content of its own and checks what it tells and when. The
 * constructor writes a drawing, two moves and a table of names, makes one puppet from them and
 * notes the player's events in one list, in the order they come. Each test then sets or queues
 * animations, lets the playground run for some seconds and compares the list, so the order of the
 * notes matters as much as their words. The last test uses a second playground, because it has to
 * break one of the files before the puppet is made.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Puppets;

public sealed class PuppetPlayerTests : IDisposable
{
    private const string Drawing = """
        <svg viewBox="0 0 100 100">
          <g id="body" data-joint="50 100"><rect x="40" y="40" width="20" height="60"/></g>
          <g id="arm" data-joint="60 50" data-parent="body"><rect x="60" y="45" width="30" height="10"/></g>
        </svg>
        """;

    private const string Moves = """
        <moves>
          <move name="wave" length="1.5"><turn part="arm" at="0 0.5 1.5" by="0 -90 -40"/></move>
          <move name="sway" length="1" loop="true"><turn part="body" at="0 0.5 1" by="0 10 0"/></move>
        </moves>
        """;

    /// <summary>
    /// The columns are parted by tabs. Braces give one line several names, here Wave/Pk_Hi and
    /// Wave/Db_Hi. An empty length leaves the move its own, so both last 1.5 seconds, while Slow
    /// stretches the same move to 3. Talk takes the length of a voice clip.
    /// </summary>
    private const string Names = """
        role	name	move	length	events	note
        host	Wave/{Pk,Db}_Hi	wave		0.5:Up high 1:Down	both friends
        host	Slow	wave	3	0.5:Up
        host	Talk	sway	voice:hello	0.5:Laugh
        host	Idle	sway
        """;

    private readonly Playground play = new();
    private readonly List<string> heard = [];
    private readonly Skeleton skeleton = new() { Character = "test", Role = "host" };

    public PuppetPlayerTests()
    {
        play.WriteContent("pictures/characters/test.svg", Drawing);
        play.WriteContent("moves/test.xml", Moves);
        play.WriteContent("moves/test.tsv", Names);
        play.Make("puppet", skeleton);
        Player.Started += playing => heard.Add($"start {playing.Name}");
        Player.Completed += playing => heard.Add($"end {playing.Name}");
        Player.Interrupted += playing => heard.Add($"interrupted {playing.Name}");
        Player.Reached += (_, what) => heard.Add(what);
    }

    private PuppetPlayer Player => skeleton.Player;

    public void Dispose() => play.Dispose();

    [Fact]
    public void An_animation_ends_on_its_very_frame_and_holds_its_last_pose()
    {
        // The table writes Wave/Pk_Hi, so this also shows that case does not matter in a name. The
        // move lasts 1.5 seconds, which is 90 frames: after 89 the end is not yet told, and the
        // next one brings it.
        Player.Set("wave/pk_hi");
        play.Play(89 / 60.0);
        Assert.Equal(["start wave/pk_hi", "Up high", "Down"], heard);
        play.Play(1 / 60.0);
        Assert.Equal("end wave/pk_hi", heard[^1]);
        play.Play(5);
        Assert.Equal(4, heard.Count);
        var paw = System.Numerics.Vector2.Transform(new(90, 50), skeleton.Figure.PlaceOf("arm"));
        // The point lies 30 to the right of the arm's joint at 60 50. The last key turns the arm
        // by -40 degrees, so x must stay at 60 + 30 * cos 40, about 82.98, long after the end.
        Assert.Equal(60 + 30 * MathF.Cos(40 * MathF.PI / 180), paw.X, 0.01);
    }

    [Fact]
    public void A_task_that_waits_the_length_goes_on_after_the_end_was_told()
    {
        foreach (string name in new[] { "Wave/Db_Hi", "Idle", "Slow" })
        {
            heard.Clear();
            skeleton.Run(Steps());
            // The task wakes at the very moment the animation ends, so the end has to be told
            // first in that frame. The extra 0.1 second leaves room for both notes.
            play.Play(Player.LengthOf(name) + 0.1);
            Assert.Equal([$"end {name}", "task"], heard.Where(what => what is "task" || what.StartsWith("end")));

            IEnumerator<Wait> Steps()
            {
                Player.Clear();
                Player.Set(name);
                yield return (float)Player.LengthOf(name);
                heard.Add("task");
            }
        }
    }

    [Fact]
    public void A_loop_tells_the_end_of_every_pass_and_the_next_animation_is_set_there()
    {
        int passes = 0;
        Player.Completed += playing =>
        {
            // The constructor's listener came first, so the third "end Idle" is noted before this
            // sets Slow. A loop is still running when a pass ends, which is why Idle is also told
            // as interrupted.
            if (playing.Name == "Idle" && ++passes == 3) Player.Set("Slow");
        };
        Player.Set("Idle", loop: true);
        play.Play(3);
        Assert.Equal(["start Idle", "end Idle", "end Idle", "end Idle", "interrupted Idle", "start Slow"], heard);
        play.Play(3);
        Assert.Equal(["Up", "end Slow"], heard[^2..]);
    }

    [Fact]
    public void Setting_over_an_animation_interrupts_it_clearing_first_does_not()
    {
        Player.Set("Idle");
        Player.Set("Slow");
        // Clear drops Slow without a word, so the next Set finds nothing to interrupt.
        Player.Clear();
        Player.Set("Idle");
        Assert.Equal(["start Idle", "interrupted Idle", "start Slow", "start Idle"], heard);
    }

    [Fact]
    public void Queued_animations_follow_at_the_end_or_after_a_delay()
    {
        Player.Queue("Wave/Pk_Hi");
        Player.Queue("Idle", loop: true);
        // Without a delay an animation waits for the end of the one before; with one it counts
        // from that one's start. Idle begins at 1.5 seconds, so Slow is due at 4: at 3.95 the last
        // note is still the pass that ended at 3.5, and at 4.05 Slow has begun.
        Player.Queue("Slow", delay: 2.5);
        play.Play(1.5);
        Assert.Equal("start Idle", heard[^1]);
        play.Play(2.45);
        Assert.Equal("end Idle", heard[^1]);
        play.Play(0.1);
        Assert.Equal("start Slow", heard[^1]);
        Assert.DoesNotContain("interrupted Idle", heard);
        Player.Clear();
        Player.Set("Idle", loop: true);
        // Queued behind a loop without a delay, Slow waits for the running pass to finish, which
        // is after one second.
        Player.Queue("Slow");
        play.Play(1);
        Assert.Equal(["end Idle", "start Slow"], heard[^2..]);
    }

    [Fact]
    public void An_unknown_name_lasts_a_second_and_is_said_once()
    {
        Assert.False(Player.Has("Fly"));
        Player.Set("Fly");
        play.Play(1);
        Player.Set("Fly");
        // An animation that has ended stays the current one, so setting over it still tells an
        // interruption.
        Assert.Equal(["start Fly", "end Fly", "interrupted Fly", "start Fly"], heard);
        Assert.Single(play.World.Journal.Troubles, line => line.Text.Contains("'Fly'"));
    }

    [Fact]
    public void Who_speaks_moves_as_long_as_the_clip_and_in_whole_rounds()
    {
        // Sway lasts 1 second, so a clip of 2.2 seconds holds two rounds of 1.1 each. The cue at
        // 0.5 is stretched with them to 0.55, and is therefore heard at 0.6 but not at 0.5.
        PuppetCast.Current.ClipLength = _ => 2.2;
        Assert.Equal(2.2, Player.Set("Talk").Length);
        play.Play(0.5);
        Assert.DoesNotContain("Laugh", heard);
        play.Play(0.1);
        Assert.Contains("Laugh", heard);
        play.Play(1.6);
        Assert.Equal("end Talk", heard[^1]);
        // A clip length handed to Set goes before the 3 seconds in the table.
        Assert.Equal(4, Player.Set("Slow", clip: 4).Length);
    }

    [Fact]
    public void Time_can_run_faster_or_stand_still()
    {
        Player.TimeScale = 2;
        Player.Set("Idle");
        play.World.Clock.Speed = 0;
        play.Play(3);
        Assert.Single(heard);
        play.World.Clock.Speed = 1;
        // Half a second at double speed is the whole second that Idle lasts.
        play.Play(0.5);
        Assert.Equal("end Idle", heard[^1]);
    }

    [Fact]
    public void A_listener_that_fails_or_leaves_does_not_silence_the_rest()
    {
        void Fail(PlayingAnimation _)
        {
            // Leaving in the middle of the call changes the list of listeners while it is being
            // told. The second Set no longer reaches Fail, hence two notes of "last" but a single
            // trouble.
            Player.Started -= Fail;
            throw new InvalidOperationException("oh");
        }
        Player.Started += Fail;
        Player.Started += _ => heard.Add("last");
        Player.Set("Idle");
        Player.Set("Idle");
        Assert.Equal(2, heard.Count(what => what == "last"));
        Assert.Single(play.World.Journal.Troubles);
    }

    [Theory]
    [InlineData("moves/test.xml", "<moves>\n<move name=\"wave\" length=\"x\"></move></moves>", "test.xml, line 2")]
    [InlineData("moves/test.tsv", "role\tname\tmove\nhost\tSlow\twave\tsoon", "test.tsv, line 2")]
    [InlineData("pictures/characters/test.svg", "<svg viewBox='0 0 9 9'>\n<g>\n<path d='?'/></g></svg>", "test.svg: <path>")]
    public void Broken_files_are_named_and_the_puppet_keeps_time(string file, string text, string said)
    {
        using var other = new Playground();
        other.WriteContent("pictures/characters/test.svg", Drawing);
        other.WriteContent("moves/test.xml", Moves);
        other.WriteContent("moves/test.tsv", Names);
        // Replaces one of the three good files above, so each case has exactly one broken file.
        other.WriteContent(file, text);
        var puppet = new Skeleton { Character = "test", Role = "host", Animation = "Slow", Loop = false };
        other.Make("puppet", puppet);
        other.Play(3);
        Assert.True(puppet.Player.Current!.Ended);
        Assert.Contains(other.World.Journal.Troubles, line => line.Text.Contains(said));
    }
}

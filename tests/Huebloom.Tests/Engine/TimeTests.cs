using Huebloom.Engine;

namespace Huebloom.Tests.Engine;

public class TimeTests
{
    private sealed class Owner : Component;

    private static IEnumerator<Wait> Say(List<string> lines, params Wait[] waits)
    {
        lines.Add("begin");
        foreach (var wait in waits)
        {
            yield return wait;
            lines.Add(World.Current.Clock.Frame.ToString());
        }
    }

    [Fact]
    public void A_task_begins_at_once_and_waits_whole_frames()
    {
        using var play = new Playground();
        var owner = new Owner();
        play.Make("owner", owner);
        var lines = new List<string>();
        owner.Run(Say(lines, 0f, 0.5f, Wait.Frame));
        Assert.Equal(["begin"], lines);
        play.Play(1);
        Assert.Equal(["begin", "1", "31", "32"], lines);
    }

    [Fact]
    public void A_task_ends_with_its_owner_hidden_but_a_delayed_call_comes()
    {
        using var play = new Playground();
        var owner = new Owner();
        var node = play.Make("owner", owner);
        var lines = new List<string>();
        owner.Run(Say(lines, 0.2f));
        owner.CallLater(() => lines.Add("called"), 0.2f, "call");
        node.Active = false;
        node.Active = true;
        play.Play(0.5);
        Assert.Equal(["begin", "called"], lines);
        owner.CallLater(() => lines.Add("never"), 0.1f, "call");
        node.Destroy();
        play.Play(0.5);
        Assert.DoesNotContain("never", lines);
    }

    [Fact]
    public void Tasks_and_calls_stop_by_name()
    {
        using var play = new Playground();
        var owner = new Owner();
        play.Make("owner", owner);
        var lines = new List<string>();
        owner.Run(Say(lines, 0.1f), "Say");
        owner.Run(Say(lines, 0.1f), "Say");
        owner.Run(Say(lines, 0.1f));
        owner.StopTask("Say");
        owner.CallRepeatedly(() => lines.Add("again"), 0.1f, 0.2f, "again");
        Assert.True(owner.IsCallPending("again"));
        play.Play(0.4);
        owner.CancelCall("again");
        play.Play(1);
        Assert.Equal(["begin", "begin", "begin", "6", "again", "again"], lines);
    }

    [Fact]
    public void A_task_goes_on_in_the_frame_in_which_the_one_it_waits_for_ends()
    {
        using var play = new Playground();
        var owner = new Owner();
        play.Make("owner", owner);
        var lines = new List<string>();
        owner.Run(Outer());
        play.Play(1);
        Assert.Equal(["30", "30"], lines);

        IEnumerator<Wait> Outer()
        {
            yield return owner.Run(Inner());
            lines.Add(World.Current.Clock.Frame.ToString());
        }

        IEnumerator<Wait> Inner()
        {
            yield return 0.5f;
            lines.Add(World.Current.Clock.Frame.ToString());
        }
    }

    [Fact]
    public void A_task_that_stops_itself_comes_to_its_next_wait_and_who_waits_for_it_goes_on()
    {
        using var play = new Playground();
        var owner = new Owner();
        play.Make("owner", owner);
        var lines = new List<string>();
        owner.Run(Outer());
        play.Play(0.5);
        Assert.Equal(["stopped", "at the wait", "cleaned", "outer 6"], lines);

        IEnumerator<Wait> Outer()
        {
            yield return owner.Run(Inner(), "Inner");
            lines.Add($"outer {World.Current.Clock.Frame}");
        }

        IEnumerator<Wait> Inner()
        {
            try
            {
                yield return 0.1f;
                owner.StopTask("Inner");
                lines.Add("stopped");
                yield return Reached();
                lines.Add("never");
            }
            finally { lines.Add("cleaned"); }
        }

        Wait Reached()
        {
            lines.Add("at the wait");
            return Wait.Frame;
        }
    }

    [Fact]
    public void A_component_switched_off_alone_keeps_its_tasks_and_may_start_new_ones()
    {
        using var play = new Playground();
        var owner = new Owner();
        var node = play.Make("owner", owner);
        var lines = new List<string>();
        owner.Run(Say(lines, 0.1f));
        owner.Enabled = false;
        owner.Run(Say(lines, 0.1f));
        play.Play(0.2);
        Assert.Equal(["begin", "begin", "6", "6"], lines);
        node.Active = false;
        owner.Run(Say(lines));
        Assert.Equal(4, lines.Count);
        owner.CallLater(() => lines.Add($"call {play.World.Clock.Frame}"), 0, "zero");
        Assert.Equal(4, lines.Count);
        play.Play(0.1);
        Assert.Equal("call 13", lines[^1]);
    }

    [Fact]
    public void Game_time_can_stand_still_while_real_time_goes_on()
    {
        using var play = new Playground();
        var owner = new Owner();
        var node = play.Make("owner", owner);
        var lines = new List<string>();
        owner.Run(Say(lines, 0.1f));
        owner.Run(SayReally());
        node.MoveXTo(100, 0.1f).WhenDone(() => lines.Add("moved"));
        play.World.Clock.Speed = 0;
        play.Play(1);
        Assert.Equal(["begin", "real"], lines);
        play.World.Clock.Speed = 1;
        play.Play(0.1);
        Assert.Equal(["begin", "real", "moved", "66"], lines);

        IEnumerator<Wait> SayReally()
        {
            yield return Wait.RealSeconds(0.1f);
            lines.Add("real");
        }
    }

    [Fact]
    public void Tweens_run_from_where_they_find_their_object()
    {
        using var play = new Playground();
        var node = play.Make("node");
        var lines = new List<string>();
        node.MoveXTo(100, 1).After(0.5f).Ease(Ease.Linear).WhenDone(() => lines.Add("done"));
        node.X = 40;
        play.Play(1);
        Assert.Equal(70, node.X, 1);
        Assert.Empty(lines);
        play.Play(0.5);
        Assert.Equal(100, node.X);
        Assert.Equal(["done"], lines);
        node.MoveYTo(10, 0.2f).Yoyo(2);
        play.Play(0.1);
        Assert.True(node.Y > 5);
        play.Play(0.3);
        Assert.Equal(0, node.Y);
        Sequence.Of(node, () => node.ScaleTo(2, 0.1f), () => node.ScaleTo(3, 0.1f)).WhenDone(() => lines.Add("both"));
        play.Play(0.1);
        Assert.Equal(2, node.Scale.X);
        play.Play(0.1);
        Assert.Equal((3, "both"), (node.Scale.X, lines[^1]));
        Assert.Equal(0, play.World.Tweens.Count);
    }

    [Fact]
    public void The_end_of_a_game_waits_for_what_other_threads_do_for_it()
    {
        bool isDone = false;
        using (new Playground())
            Aside.Run(() =>
            {
                Thread.Sleep(200);
                isDone = true;
            });
        Assert.True(isDone);
    }

    [Fact]
    public void Shared_values_begin_anew_with_each_game()
    {
        var value = new Shared<int>(5);
        using (new Playground()) value.Value = 7;
        using (new Playground()) Assert.Equal(5, value.Value);
    }
}

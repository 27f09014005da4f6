using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Motion;

public sealed class TweenTests : IDisposable
{
    private readonly Playground play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_template_tells_tweens_that_are_played_by_id()
    {
        play.WriteContent("resources/Board.xml", """
            <object name="Board" at="0 -400" alpha="0">
              <TweenTo id="MoveUp" move="0 -200" seconds="0.5" />
              <TweenTo id="MoveUp" fade="1" seconds="0.25" />
              <TweenTo id="MoveDown" move="0 -400" seconds="0.5" after="0.1" ease="InBack" />
              <TweenTo whenShown="true" scale="1.2 1.2" seconds="0.5" times="-1" yoyo="true" />
            </object>
            """);
        var board = Template.Create("Board")!;
        play.Play(0.5);
        Assert.Equal((new Vector2(0, -400), 1.2f), (board.Position, board.Scale.X));
        board.Play("MoveUp");
        play.Play(0.25);
        Assert.Equal((1f, true), (board.Alpha, board.Y > -300));
        board.Play("movedown");
        play.World.Tweens.Stop(board, "MoveUp");
        float y = board.Y;
        play.Play(0.1);
        Assert.Equal(y, board.Y);
        play.Play(0.5);
        Assert.Equal(-400, board.Y);
        Assert.Empty(play.World.Journal.Troubles);
    }

    [Fact]
    public void The_later_tween_wins_whole_units_are_kept_and_stopping_can_complete()
    {
        var node = play.Make("node");
        var seen = new List<float>();
        node.MoveXTo(100, 1);
        node.MoveXTo(-10, 0.5f).Snap().EachStep(() => seen.Add(node.X));
        play.Play(0.4);
        Assert.All(seen, x => Assert.True(x < 3 && x == MathF.Round(x)));
        play.Play(0.6);
        Assert.Equal(100, node.X);
        bool done = false;
        node.MoveYTo(50, 1).Named("up").WhenDone(() => done = true);
        play.Play(0.1);
        play.World.Tweens.Stop("up", complete: true);
        Assert.Equal((true, 50f, 100f), (done, node.Y, node.X));
    }

    [Fact]
    public void Stopping_ends_what_is_under_way_and_not_what_begins_because_of_it()
    {
        var (node, gone) = (play.Make("node"), play.Make("gone"));
        int swings = 0;
        void Swing() => node.TurnTo(++swings, 1).WhenDone(Swing);
        Swing();
        play.World.Tweens.Stop(node, complete: true);
        Assert.Equal((2, 1f), (swings, node.Turn));
        var never = node.MoveYTo(5, 0.1f).Loop(0);
        play.Play(0.2);
        Assert.True(never.Ended);
        var last = gone.MoveXTo(5, 1).WhenDone(() => swings = 0);
        gone.Destroy();
        last.Stop(complete: true);
        Assert.Equal(2, swings);
    }

    [Fact]
    public void A_sequence_can_be_held_completed_and_lose_the_object_it_moves()
    {
        var (node, other) = (play.Make("node"), play.Make("other"));
        int done = 0;
        Tween Go() => Sequence.Of(node, () => other.MoveXTo(100, 0.5f), () => node.MoveYTo(50, 0.5f)).WhenDone(() => done++);
        var held = Go();
        play.Play(0.1);
        float x = other.X;
        held.Paused = true;
        play.Play(1);
        Assert.Equal((x, 0f), (other.X, node.Y));
        held.Paused = false;
        play.Play(1);
        Assert.Equal((100f, 50f, 1), (other.X, node.Y, done));

        (other.X, node.Y) = (0, 0);
        Go().Stop(complete: true);
        Assert.Equal((100f, 50f, 2), (other.X, node.Y, done));

        var lost = Go();
        other.Destroy();
        play.Play(0.1);
        Assert.True(lost.Ended);
        Assert.Equal((2, 0), (done, play.World.Tweens.Count));
    }

    [Fact]
    public void Hidden_objects_move_on_and_gone_ones_end_in_silence()
    {
        var (hidden, gone) = (play.Make("hidden"), play.Make("gone"));
        var lines = new List<string>();
        hidden.MoveXTo(100, 0.5f).WhenDone(() => lines.Add("hidden"));
        gone.MoveXTo(100, 0.5f).WhenDone(() => lines.Add("gone"));
        hidden.Active = false;
        gone.Destroy();
        play.Play(0.5);
        Assert.Equal((100f, "hidden", 0), (hidden.X, string.Join(' ', lines), play.World.Tweens.Count));
    }
}

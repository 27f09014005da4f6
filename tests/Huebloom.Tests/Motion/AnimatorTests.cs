using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Motion;

public sealed class AnimatorTests : IDisposable
{
    private readonly Playground play = new();
    private readonly List<string> lines = [];

    public AnimatorTests() => TemplateKinds.AddClasses(typeof(AnimatorTests).Assembly);

    public void Dispose() => play.Dispose();

    public sealed class Listener : Component
    {
        public int Claps;
        private void Clap() => Claps++;
    }

    private Node Make(string motions)
    {
        play.WriteContent("resources/Board.xml", $"<object name='Board' at='10 20'><Listener/><Animator>{motions}</Animator><object name='Head' at='0 50'/></object>");
        var board = Template.Create("Board")!;
        var animator = board.Get<Animator>()!;
        animator.Entered += motion => lines.Add($"+{motion.Name}");
        animator.Left += motion => lines.Add($"-{motion.Name}");
        animator.Completed += motion => lines.Add($"{motion.Name} {World.Current.Clock.Frame}");
        return board;
    }

    private const string Idle = "<motion name='Idle' length='1' loop='true' first='true'><shift at='0 0.5 1' by='0,0 0,10 0,0' ease='linear'/></motion>";
    private const string Sad = "<motion name='Sad' length='0.5' next='Idle'><turn part='Head' at='0 0.25 0.5' by='0 20 0'/><grow at='0 0.5' by='1,1 2,2' ease='linear'/><event at='0' call='Clap'/><event at='0.5' call='Clap'/></motion>";

    [Fact]
    public void A_motion_is_played_by_name_and_the_next_one_follows()
    {
        var board = Make(Idle + Sad);
        play.Play(0.25);
        Assert.Equal(new Vector2(10, 25), board.Position, (a, b) => Vector2.Distance(a, b) < 0.01f);
        board.Play("sad");
        Assert.Equal((new Vector2(10, 20), 0f), (board.Position, board.Child("Head")!.Turn));
        play.Play(0.25);
        Assert.Equal((20f, 1.5f), (board.Child("Head")!.Turn, board.Scale.X));
        play.Play(0.25);
        Assert.Equal(["-Idle", "+Sad", "Sad 45", "-Sad", "+Idle"], lines);
        Assert.Equal((2, 2f), (board.Get<Listener>()!.Claps, board.Scale.X));
    }

    [Fact]
    public void A_puppet_acts_as_a_motion_tells_and_waits_with_it()
    {
        play.WriteContent("pictures/characters/stick.svg", "<svg viewBox='0 0 100 100'><g id='head' data-joint='50 50'><circle r='9'/></g></svg>");
        play.WriteContent("moves/moves.xml", "<moves><move name='nod' length='1'><turn part='head' at='0 1' by='0 40' ease='linear'/></move><move name='rock' length='1' loop='true'><turn part='head' at='0 1' by='0 -20' ease='linear'/></move></moves>");
        play.WriteContent("resources/Stage.xml", "<object name='Stage'><Animator><motion name='Film' length='9' first='true'><act part='Stick' at='0 2' as='nod rock'/></motion></Animator><puppet name='Stick' character='stick' size='100 100'/></object>");
        var stage = Template.Create("Stage")!;
        float Turn() => stage.Child("Stick")!.Get<Skeleton>()!.PlaceOf("head", new Vector2(50, 50)).Turn;
        play.Play(0.5);
        Assert.Equal(-20, Turn(), 1f);
        play.Play(1);
        Assert.Equal(-40, Turn(), 1f);
        play.Play(2.75);
        Assert.Equal(5, Turn(), 1f);
        stage.Get<Animator>()!.Speed = 0;
        play.Play(2);
        Assert.Equal(5, Turn(), 1f);
        stage.Get<Animator>()!.Speed = 1;
        stage.Play("Film");
        play.Play(0.5);
        Assert.Equal(-20, Turn(), 1f);
    }

    [Fact]
    public void A_task_that_waits_as_long_as_a_motion_goes_on_after_its_end()
    {
        var board = Make(Sad);
        play.World.Step();
        board.Get<Listener>()!.Run(Wait());
        play.Play(1);
        Assert.Equal(["+Sad", "Sad 31", "waited 31"], lines);

        IEnumerator<Wait> Wait()
        {
            board.Play("Sad");
            yield return 0.5f;
            lines.Add($"waited {World.Current.Clock.Frame}");
        }
    }

    [Fact]
    public void Triggers_flags_and_numbers_lead_from_motion_to_motion()
    {
        var board = Make("""
            <motion name='Closed' length='0.1' first='true'/>
            <motion name='Open' length='0.1' on='tap' from='Closed'/>
            <motion name='Wait' length='0.1' on='!busy' from='Work'/>
            <motion name='Close' length='0.1' on='tap' from='Open' next='Closed'/>
            <motion name='Work' length='0.1' loop='true' on='busy'/>
            <motion name='Fly' length='0.1' on='Release = 2'/>
            """);
        var animator = board.Get<Animator>()!;
        string[] Names() => [.. lines.Where(line => line[0] == '+')];
        animator.Trigger("tap");
        animator.Trigger("tap");
        play.Play(0.3);
        Assert.Equal(["+Open", "+Close", "+Closed"], Names());
        animator.Set("busy", true);
        play.Play(0.3);
        animator.Set("busy", false);
        animator.Set("Release", 1);
        animator.Set("Release", 2);
        Assert.Equal(["+Work", "+Wait", "+Fly"], Names()[3..]);
        board.Active = false;
        animator.Trigger("tap");
        animator.Set("Release", 0);
        board.Active = true;
        Assert.Equal("Closed", animator.Playing?.Name);
        Assert.Empty(play.World.Journal.Troubles);
        animator.Trigger("nothing");
        board.Play("Nowhere");
        Assert.Equal(2, play.World.Journal.Troubles.Count);
    }

    [Fact]
    public void A_motion_that_is_hidden_half_way_is_over()
    {
        var board = Make("<motion name='Nod' length='1'><turn part='Head' at='0 0.5 1' by='0 30 5'/></motion>");
        board.Play("Nod");
        play.Play(0.5);
        board.Active = false;
        board.Active = true;
        play.Play(0.1);
        Assert.Equal(5, board.Child("Head")!.Turn);
        Assert.Equal(["+Nod", "-Nod"], lines);
    }

    [Fact]
    public void A_copy_moves_on_its_own_and_a_broken_motion_is_named()
    {
        var board = Make("\n<motion name='Bad' length='1'><jump at='0' by='0'/></motion>" + Sad);
        var copy = board.Copy();
        Assert.Contains("Board.xml, line 2: ", Assert.Single(play.World.Journal.Troubles.Select(trouble => trouble.Text).Distinct()));
        copy.Play("Sad");
        play.Play(0.25);
        Assert.Equal((0f, 20f), (board.Child("Head")!.Turn, copy.Child("Head")!.Turn));
    }

    [Fact]
    public void Switched_off_it_writes_nothing_and_code_may_move_what_it_moves()
    {
        var board = Make(Idle + Sad);
        var animator = board.Get<Animator>()!;
        board.Play("Sad");
        play.Play(0.1);
        animator.Enabled = false;
        board.Scale = Vector2.Zero;
        play.Play(1);
        animator.Play("Sad", 0.2f);
        Assert.Equal(Vector2.Zero, board.Scale);
        animator.Enabled = true;
        play.World.Step();
        Assert.True(board.Scale.X > 1);
        play.Play(0.5);
        board.MoveTo(new(200, 0), 0.3f);
        play.Play(2);
        Assert.Equal(200, board.X);
        Assert.InRange(board.Y, 0, 10);
        animator.Speed = 0;
        float y = board.Y;
        play.Play(0.5);
        Assert.Equal(y, board.Y);
        animator.Speed = 1;
        animator.Play("Idle", 0.5f);
        Assert.Equal(new Vector2(200, 10), board.Position);
    }
}

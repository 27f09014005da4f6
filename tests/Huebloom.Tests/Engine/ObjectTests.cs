using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Engine;

public class ObjectTests
{
    private sealed class Diary(List<string> lines, string name = "") : Component, IEachFrame
    {
        protected override void OnCreate() => lines.Add(name + "create");
        protected override void OnEnable() => lines.Add(name + "enable");
        protected override void OnStart() => lines.Add(name + "start");
        protected override void OnDisable() => lines.Add(name + "disable");
        protected override void OnDestroy() => lines.Add(name + "destroy");
        public void EachFrame() => lines.Add(name + "frame");
    }

    [Fact]
    public void An_object_lives_in_order()
    {
        using var play = new Playground();
        var lines = new List<string>();
        var parent = new Node("parent");
        parent.Add(new Diary(lines, "a "));
        var child = new Node("child");
        child.Add(new Diary(lines, "b "));
        child.SetParent(parent);
        var second = new Node("second child");
        second.Add(new Diary(lines, "c "));
        second.SetParent(parent);
        parent.SetParent(null);
        Assert.Equal(["a create", "b create", "c create", "a enable", "b enable", "c enable"], lines);
        lines.Clear();
        play.World.Step();
        Assert.Equal(["a start", "b start", "c start", "a frame", "b frame", "c frame"], lines);
        lines.Clear();
        parent.Destroy();
        Assert.False(child.Alive());
        Assert.Empty(lines);
        play.World.Step();
        Assert.Equal(["a disable", "b disable", "c disable", "b destroy", "c destroy", "a destroy"], lines);
    }

    [Fact]
    public void What_shall_be_destroyed_soon_goes_even_when_its_motions_are_stopped()
    {
        using var play = new Playground();
        var node = play.Make("popup");
        node.Destroy(0.2f);
        node.Active = false;
        play.World.Tweens.Stop(node);
        play.Play(0.1);
        Assert.True(node.Alive());
        play.Play(0.1);
        Assert.False(node.Alive());
    }

    [Fact]
    public void A_hidden_object_is_created_at_its_first_showing()
    {
        using var play = new Playground();
        var lines = new List<string>();
        var node = new Node("hidden") { Active = false };
        node.Add(new Diary(lines));
        node.SetParent(null);
        play.World.Step();
        Assert.Empty(lines);
        node.Active = true;
        node.Active = false;
        node.Active = true;
        Assert.Equal(["create", "enable", "disable", "enable"], lines);
    }

    private sealed class Ear(SharedEvent<string> news, List<string> lines) : Component
    {
        protected override void OnEnable() => Hear(news, lines.Add);
    }

    [Fact]
    public void What_is_hidden_hears_nothing_and_what_is_shown_again_hears_once()
    {
        using var play = new Playground();
        var (news, lines) = (new SharedEvent<string>(), new List<string>());
        var node = play.Make("ear", new Ear(news, lines));
        news.Raise("shown");
        node.Active = false;
        news.Raise("hidden");
        node.Active = true;
        news.Raise("again");
        node.Destroy();
        play.World.Step();
        news.Raise("gone");
        Assert.Equal(["shown", "again"], lines);
        Assert.False(news.HasListeners);
    }

    [Fact]
    public void A_failing_component_does_not_stop_the_others()
    {
        using var play = new Playground();
        var lines = new List<string>();
        play.Make("bad", new Bad(), new Diary(lines));
        play.Play(0.1);
        Assert.Contains("frame", lines);
        Assert.NotEmpty(play.World.Journal.Troubles);
    }

    private sealed class Bad : Component, IEachFrame
    {
        protected override void OnCreate() => throw new InvalidOperationException("created badly");
        public void EachFrame() => throw new InvalidOperationException("framed badly");
    }

    [Fact]
    public void Rectangles_hang_on_their_parents_by_anchors()
    {
        using var play = new Playground(1136, 852);
        var board = play.Make("board");
        board.Stretch();
        var button = new Node("button") { AnchorMin = new(1, 0), AnchorMax = new(1, 0), Pivot = new(1, 0), Position = new(-10, 10), Size = new(80, 60) };
        button.SetParent(board);
        Assert.Equal(new Vector2(1136, 852), board.Size);
        Assert.Equal(new Vector2(558, -416), button.ScreenPosition);
        Assert.True(button.Contains(new Vector2(550, -410)));
        board.Scale = new(0.5f);
        Assert.Equal(new Vector2(279, -208), button.ScreenPosition);
        button.Turn = 90;
        Assert.True(Vector2.Distance(new(279, -168), button.ToScreen(new(80, 0))) < 0.01f);
    }

    [Fact]
    public void Another_parent_can_keep_the_place_on_the_screen()
    {
        using var play = new Playground();
        var near = play.Make("near");
        (near.Position, near.Scale, near.Turn) = (new(100, 50), new(2), 30);
        var far = play.Make("far");
        (far.Position, far.Scale, far.Turn) = (new(-200, 0), new(0.5f), -60);
        var child = new Node("child") { Position = new(10, 20), Scale = new(1, 3) };
        child.SetParent(near);
        var corner = child.ToScreen(new(50, 50));
        child.SetParent(far, keepScreenPlace: true);
        Assert.True(Vector2.Distance(corner, child.ToScreen(new(50, 50))) < 0.01f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_mirrored_object_stays_mirrored_and_upright_under_another_parent(float parentSide)
    {
        using var play = new Playground();
        var hook = play.Make("hook");
        hook.Scale = new(parentSide, 1);
        var fish = play.Make("fish");
        (fish.Scale, fish.Turn) = (new(-1, 1), 10);
        var (nose, back) = (fish.ToScreen(new(50, 0)), fish.ToScreen(new(0, 50)));
        fish.SetParent(hook, keepScreenPlace: true);
        Assert.True(Vector2.Distance(nose, fish.ToScreen(new(50, 0))) < 0.01f && Vector2.Distance(back, fish.ToScreen(new(0, 50))) < 0.01f);
        // Whoever sets its size afterwards, as for a catch that shrinks, keeps it upright.
        fish.Scale = new(fish.Scale.X > 0 ? 0.6f : -0.6f, 0.6f);
        Assert.True(fish.ToScreen(new(0, 50)).Y > fish.ScreenPosition.Y, "it hangs upside down");
    }

    [Fact]
    public void What_hangs_on_something_of_no_size_is_there_again_when_that_grows()
    {
        using var play = new Playground();
        var popup = play.Make("popup");
        var child = play.Make("child");
        child.Position = new(100, 50);
        popup.Scale = Vector2.Zero;
        child.SetParent(popup, keepScreenPlace: true);
        child.ScreenPosition = new(7, 7);
        child.ScreenMoveTo(new(30, 30), 0.1f);
        play.Play(0.2);
        popup.Scale = Vector2.One;
        Assert.True(child.Contains(child.Centre) && child.Matrix.GetDeterminant() > 0.5f, $"{child.Matrix}");
    }
}

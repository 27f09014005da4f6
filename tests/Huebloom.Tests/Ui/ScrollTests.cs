using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

public sealed class ScrollTests : IDisposable
{
    private readonly Playground play = new();
    private readonly Hand hand;
    private readonly List<Vector2> told = [];

    public ScrollTests() => hand = new Hand(play.World);

    public void Dispose() => play.Dispose();

    // A window of 200 x 200 over rows of 100.
    private ScrollView Make(int rows, string attributes = "", string around = "{0}")
    {
        string list = $"""
            <scroll name="List" size="200 200" {attributes}>
              <column name="Content" size="200 0" anchor="0.5 1" pivot="0.5 1" fit="Height">
                {string.Concat(Enumerable.Range(0, rows).Select(row => $"<button name='{row}' size='200 100'/>"))}
              </column>
            </scroll>
            """;
        play.WriteContent("resources/List.xml", string.Format(around, list));
        Template.Create("List");
        var view = play.World.Root.Below("List")!.Get<ScrollView>()!;
        view.Changed += told.Add;
        play.World.Step();
        return view;
    }

    [Fact]
    public void A_list_begins_at_its_top_and_tells_where_it_stands()
    {
        var view = Make(6);
        Assert.Equal([new Vector2(0, 1)], told);
        Assert.Equal(new Vector2(0, 50), view.Node.Below("0")!.Centre);
        play.Play(0.1);
        Assert.Single(told);
        view.VerticalPosition = 0.5f;
        Assert.Equal(200, view.Content!.Y);
        play.World.Step();
        view.Content.Y = 400;
        play.World.Step();
        Assert.Equal([new Vector2(0, 0.5f), Vector2.Zero], told[1..]);
        view.Node.Below("5")!.Destroy();
        play.Play(1);
        Assert.Equal((300, 0), (view.Content.Y, view.VerticalPosition));
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_scrolls_and_clicks_nothing()
    {
        var view = Make(6);
        int clicks = 0;
        var button = view.Node.Below("1")!.Get<Button>()!;
        button.Clicked += () => clicks++;
        hand.Push(new Vector2(0, -50), new Vector2(0, 60), 10, hold: true);
        Assert.InRange(view.Content!.Y, 50, 60);
        Assert.False(button.IsPressed);
        hand.Press(new Vector2(0, -20), 1);
        hand.Move(new Vector2(0, -90), 1);
        Assert.InRange(view.Content.Y, 50, 60);
        hand.Release(1);
        play.World.Device.Focus(false);
        Assert.False(view.IsDragged);
        Assert.Equal(0, clicks);
        play.World.Device.Focus(true);
        play.Play(1);
        hand.Tap(view.Node.Below("1")!);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Of_two_fingers_that_push_a_list_the_one_that_stays_goes_on()
    {
        var view = Make(20);
        hand.Press(new Vector2(0, -50));
        hand.Press(new Vector2(40, -50), 1);
        hand.Move(new Vector2(0, -10));
        hand.Move(new Vector2(40, -10), 1);
        hand.Release();
        float before = view.Content!.Y;
        hand.Move(new Vector2(40, 0), 1);
        hand.Move(new Vector2(40, 50), 1);
        Assert.InRange(view.Content.Y - before, 45, 65);
        hand.Release(1);
        Assert.False(view.IsDragged);
    }

    [Theory]
    [InlineData("", 40, 400)]
    [InlineData("glides='false'", 0, 0)]
    public void A_list_that_is_let_go_in_motion_glides_on(string attributes, float least, float most)
    {
        var view = Make(20, attributes);
        hand.Push(new Vector2(0, -80), new Vector2(0, 80), 6);
        float before = view.Content!.Y;
        play.Play(3);
        Assert.InRange(view.Content.Y - before, least, most);
        before = view.Content.Y;
        play.Play(0.5);
        Assert.Equal(before, view.Content.Y, 0.5f);
    }

    [Theory]
    [InlineData("", -90, -20)]
    [InlineData("elastic='false'", 0, 0)]
    public void Its_ends_give_way_and_pull_it_back(string attributes, float least, float most)
    {
        var view = Make(6, attributes);
        hand.Push(new Vector2(0, 80), new Vector2(0, -160), 10, hold: true);
        Assert.InRange(view.Content!.Y, least, most);
        hand.Release();
        play.Play(2);
        Assert.Equal(0, view.Content.Y);
    }

    [Fact]
    public void A_list_that_was_switched_off_under_a_finger_goes_on_without_a_jump()
    {
        var view = Make(6);
        hand.Push(Vector2.Zero, new Vector2(0, 40), 10, hold: true);
        float before = view.Content!.Y;
        view.Vertical = false;
        hand.Move(new Vector2(0, 90));
        view.Vertical = true;
        hand.Move(new Vector2(0, 92));
        Assert.Equal(before + 2, view.Content.Y, 0.1f);
    }

    [Fact]
    public void A_short_list_comes_back_to_its_top()
    {
        var view = Make(1);
        hand.Push(new Vector2(0, 50), new Vector2(0, -90), 10);
        play.Play(2);
        Assert.Equal((0, 1), (view.Content!.Y, view.VerticalPosition));
    }

    [Fact]
    public void The_wheel_moves_it_and_stops_at_the_end()
    {
        var view = Make(4);
        var middle = play.World.Input.ToPixels(Vector2.Zero);
        play.World.Input.Wheel(middle.X, middle.Y, 0, -1);
        play.Play(1);
        Assert.Equal(60, view.Content!.Y, 0.1f);
        for (int i = 0; i < 5; i++) play.World.Input.Wheel(middle.X, middle.Y, 0, -1);
        play.Play(1);
        Assert.Equal(200, view.Content.Y, 0.1f);
    }

    [Fact]
    public void A_drag_across_goes_to_the_list_around_it()
    {
        var inner = Make(6, around: """
            <scroll name="Around" size="400 200" horizontal="true" vertical="false">
              <object name="Content" size="1000 200" anchor="0 0.5" pivot="0 0.5"><object name="Page" at="-300 0" size="400 200">{0}</object></object>
            </scroll>
            """);
        var outer = play.World.Root.Below("Around")!.Get<ScrollView>()!;
        hand.Push(Vector2.Zero, new Vector2(-60, 20), 10, hold: true);
        Assert.InRange(outer.Content!.X, -60, -40);
        Assert.Equal(0, inner.Content!.Y);
        hand.Release();
        outer.HorizontalPosition = 0;
        hand.Push(Vector2.Zero, new Vector2(20, 60), 10, hold: true);
        Assert.Equal(0, outer.Content.X);
        Assert.InRange(inner.Content.Y, 40, 60);
        hand.Release();
        hand.Push(Vector2.Zero, new Vector2(-90, 0), 4);
        hand.Press(Vector2.Zero);
        float stopped = outer.Content.X;
        play.Play(0.5);
        Assert.Equal((stopped, true), (outer.Content.X, stopped < -50));
    }

    [Fact]
    public void A_bar_follows_the_list_and_the_list_the_bar()
    {
        var view = Make(4, "verticalBar='Bar'", """
            <object name="Both">{0}<scrollbar name="Bar" at="150 0" size="20 200" direction="Up"><image name="Handle" size="20 0"/></scrollbar></object>
            """);
        var bar = view.VerticalBar!;
        Assert.Equal((1, 0.5f), (bar.Value, bar.Size));
        view.VerticalPosition = 0.25f;
        play.World.Step();
        Assert.Equal(0.25f, bar.Value);
        hand.Push(bar.Handle!.Centre, new Vector2(0, -100), 4);
        play.World.Step();
        Assert.Equal((0, 200), (view.VerticalPosition, view.Content!.Y));
    }
}

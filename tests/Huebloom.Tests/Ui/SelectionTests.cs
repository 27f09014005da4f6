using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

public sealed class SelectionTests : IDisposable
{
    private readonly Playground play = new();
    private readonly Hand hand;
    private readonly List<string> heard = [];

    public SelectionTests() => hand = new Hand(play.World);

    public void Dispose() => play.Dispose();

    private Selection Selection => play.World.Selection;

    private string Focus => Selection.Current?.Node.Name ?? "";

    private sealed class Listening(List<string> heard) : Component, ISelected, ISubmit
    {
        public void Selected() => heard.Add("+" + Node.Name);
        public void Deselected() => heard.Add("-" + Node.Name);
        public void Submitted() => heard.Add("!" + Node.Name);
    }

    private Button Make(string name, float x, float y)
    {
        var button = new Button();
        button.Clicked += () => heard.Add(name);
        play.Make(name, new Image(), button, new Listening(heard)).Position = new Vector2(x, y);
        return button;
    }

    [Fact]
    public void Arrows_and_tab_lead_to_the_nearest_control_or_the_named_one()
    {
        var (a, b, c, d) = (Make("a", -200, 0), Make("b", 0, 30), Make("c", 200, 0), Make("d", 0, -200));
        a.Select();
        hand.Strike(Key.Right);
        Assert.Equal("b", Focus);
        hand.Strike(Key.Down);
        Assert.Equal("d", Focus);
        hand.Strike(Key.Up);
        hand.Strike(Key.Tab);
        Assert.Equal("c", Focus);
        hand.Strike(Key.Tab, Key.LeftShift);
        Assert.Equal("b", Focus);
        (b.Up, b.Down) = (c, b);
        hand.Strike(Key.Down);
        Assert.Equal("b", Focus);
        hand.Strike(Key.Up);
        Assert.Equal("c", Focus);
        b.Node.Active = false;
        c.Left = b;
        hand.Strike(Key.Left);
        Assert.Equal(("a", b), (Focus, c.Neighbour(Direction.Left)));
        b.Node.Destroy();
        Assert.Same(a, c.Neighbour(Direction.Left));
        a.Node.Destroy();
        Assert.Null(Selection.Current);
    }

    [Fact]
    public void Keys_press_the_focused_control_unless_they_are_not_to_be_heard()
    {
        var (a, b) = (Make("a", -200, 0), Make("b", 200, 0));
        a.Select();
        hand.Strike(Key.Enter);
        hand.Strike(Key.Space);
        Assert.Equal(["+a", "a", "!a", "a", "!a"], heard);
        heard.Clear();
        Selection.HearsKeys = false;
        hand.Strike(Key.Enter);
        hand.Strike(Key.Right);
        Selection.HearsKeys = true;
        play.World.Input.Locked = true;
        hand.Strike(Key.Enter);
        play.World.Input.Locked = false;
        a.Interactable = false;
        hand.Strike(Key.Enter);
        Assert.Empty(heard);
        hand.Strike(Key.Right);
        Assert.Equal(["-a", "+b"], heard);
    }

    [Fact]
    public void A_touch_takes_the_focus_along()
    {
        var (a, b) = (Make("a", -200, 0), Make("b", 200, 0));
        hand.Tap(a.Node);
        Assert.Equal("a", Focus);
        hand.Tap(b.Node);
        Assert.Equal(["+a", "a", "-a", "+b", "b"], heard);
        hand.Press(new Vector2(0, 300));
        Assert.Equal("b", Focus);
    }

    [Fact]
    public void Up_to_six_hidden_controls_in_a_row_are_passed_over()
    {
        var row = Enumerable.Range(0, 9).Select(place => Make($"{place}", place * 40, 0)).ToArray();
        for (int i = 0; i < 8; i++) (row[i].Right, row[i + 1].Left) = (row[i + 1], row[i]);
        for (int i = 1; i < 8; i++) row[i].Node.Active = false;
        row[0].Select();
        hand.Strike(Key.Right);
        Assert.Equal("0", Focus);
        row[1].Node.Active = true;
        row[1].Interactable = false;
        row[7].Node.Active = true;
        hand.Strike(Key.Right);
        Assert.Equal("7", Focus);
    }

    [Fact]
    public void Keys_lead_to_what_a_finger_could_touch_on_the_screen_in_front()
    {
        var (a, below, aside) = (Make("a", 0, 0), Make("below", 0, -100), Make("aside", 300, 0));
        var front = play.Make("front");
        a.Node.SetParent(front);
        a.Select();
        hand.Strike(Key.Down);
        Assert.Equal("below", Focus);
        Selection.Screen = front;
        a.Select();
        hand.Strike(Key.Down);
        hand.Strike(Key.Tab);
        Assert.Equal("a", Focus);
        foreach (var button in new[] { below, aside }) button.Node.SetParent(front);
        below.Node.TakesTouches = false;
        hand.Strike(Key.Down);
        Assert.Equal("a", Focus);
        aside.Node.Position = new Vector2(700, 0);
        hand.Strike(Key.Right);
        Assert.Equal("a", Focus);
        aside.Node.Position = new Vector2(500, 0);
        hand.Strike(Key.Right);
        Assert.Equal("aside", Focus);
    }

    [Fact]
    public void An_arrow_along_a_slider_pulls_its_handle()
    {
        play.WriteContent("resources/Slider.xml", "<slider size='200 40'><object name='Track'><image name='Handle'/></object></slider>");
        var slider = Template.Create("Slider")!.Get<Slider>()!;
        var above = Make("above", 0, 200);
        slider.Select();
        hand.Strike(Key.Right);
        hand.Strike(Key.Right);
        hand.Strike(Key.Left);
        Assert.Equal(0.1f, slider.Value, 3);
        hand.Strike(Key.Up);
        Assert.Same(above, Selection.Current);
    }
}

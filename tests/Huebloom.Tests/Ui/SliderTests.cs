using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

public sealed class SliderTests : IDisposable
{
    private readonly Playground play = new();
    private readonly Hand hand;
    private readonly List<float> changes = [];

    public SliderTests() => hand = new Hand(play.World);

    public void Dispose() => play.Dispose();

    // A track of 200 units from -100 to 100 with a handle of 40.
    private Slider Make(string attributes, string kind = "slider")
    {
        play.WriteContent("resources/Slider.xml", $"""
            <{kind} name="Slider" size="200 40" {attributes}>
              <image name="Back" fill="true" />
              <object name="Track" fill="true"><image name="Handle" size="40 40" /></object>
            </{kind}>
            """);
        var slider = Template.Create("Slider")!.Get<Slider>()!;
        slider.Changed += changes.Add;
        return slider;
    }

    [Theory]
    [InlineData("Right", 0.25f, -50, 0)]
    [InlineData("Left", 0.25f, 50, 0)]
    [InlineData("Up", 1, 0, 20)]
    [InlineData("Down", 1, 0, -20)]
    public void The_handle_stands_where_the_value_says(string direction, float value, float x, float y)
    {
        var slider = Make($"direction='{direction}' value='{value}'");
        Assert.Equal(new Vector2(x, y), slider.Handle!.Centre);
        Assert.Empty(changes);
    }

    [Fact]
    public void The_handle_is_pulled_without_a_jump_and_not_beyond_its_track()
    {
        var slider = Make("");
        hand.Press(new Vector2(-90, 10));
        Assert.Empty(changes);
        hand.Move(new Vector2(-88, 10));
        Assert.Equal(0.01f, slider.Value, 3);
        hand.Move(new Vector2(60, 200));
        Assert.Equal(0.75f, slider.Value, 3);
        hand.Move(new Vector2(500, 10));
        Assert.Equal(1, slider.Value);
        slider.Value = 0;
        hand.Move(new Vector2(90, 10));
        hand.Release();
        Assert.Equal((0, 0, 4), (slider.Value, changes[^1], changes.Count));
        hand.Tap(slider.Node);
        Assert.Equal(0.5f, slider.Value, 3);
        slider.Interactable = false;
        hand.Push(Vector2.Zero, new Vector2(50, 0), 5);
        Assert.Equal(0.5f, slider.Value, 3);
    }

    [Fact]
    public void One_finger_pulls_while_another_taps()
    {
        var slider = Make("");
        int clicks = 0;
        var button = new Button();
        button.Clicked += () => clicks++;
        play.Make("button", new Image(), button).Position = new Vector2(0, 200);
        hand.Press(new Vector2(-100, 0), 0);
        hand.Move(new Vector2(0, 0), 0);
        hand.Tap(button.Node, 1);
        hand.Press(new Vector2(80, 0), 1);
        hand.Move(new Vector2(90, 0), 1);
        Assert.Equal((1, 0.5f), (clicks, slider.Value));
        hand.Release(1);
        hand.Move(new Vector2(20, 0), 0);
        Assert.Equal(0.6f, slider.Value, 3);
        play.World.Device.Focus(false);
        Assert.False(slider.IsPressed);
    }

    [Fact]
    public void A_scrollbar_has_a_handle_as_long_as_what_is_seen()
    {
        var bar = (Scrollbar)Make("", "scrollbar");
        bar.Size = 0.5f;
        bar.Handle!.SizeDelta = new Vector2(0, 40);
        Assert.Equal((100, -50), (bar.Handle.Size.X, bar.Handle.Centre.X));
        hand.Push(new Vector2(-50, 0), new Vector2(50, 0), 3);
        Assert.Equal((0.5f, 0), (bar.Value, bar.Handle.Centre.X));
        bar.Value = 1;
        Assert.Equal((50, 1), (bar.Handle.Centre.X, changes[^1]));
    }

    [Fact]
    public void A_switch_changes_its_look_and_tells_of_it_by_finger_and_by_code()
    {
        play.WriteContent("resources/Toggle.xml", "<toggle name='Sound' on='true'><image name='On'/><image name='Off'/></toggle>");
        var toggle = Template.Create("Toggle")!.Get<Toggle>()!;
        var told = new List<bool>();
        toggle.Changed += told.Add;
        Assert.Equal((true, false), (toggle.Node.Child("On")!.Shown, toggle.Node.Child("Off")!.Shown));
        hand.Tap(toggle.Node);
        Assert.Equal((false, true), (toggle.Node.Child("On")!.Shown, toggle.Node.Child("Off")!.Shown));
        toggle.On = false;
        toggle.On = true;
        Assert.Equal([false, true], told);
    }

    private sealed class WayOut : Component
    {
        public readonly List<string> Heard = [];
        private void Held() => Heard.Add("held");
        private void Begun() => Heard.Add("begun");
        private void Pulled(Slider slider)
        {
            if (slider.Value < 0.95f) return;
            Heard.Add("out");
            slider.Value = 0;
        }
        private void Ended() => Heard.Add("ended");
        private void Left() => Heard.Add("left");
    }

    [Fact]
    public void A_screen_hears_every_step_of_a_pull()
    {
        TemplateKinds.AddClasses(typeof(SliderTests).Assembly);
        play.WriteContent("resources/Close.xml", """
            <object name="Close"><WayOut />
              <slider name="Slider" size="200 40" change="Pulled"><OnEnter call="Held"/><OnDragStart call="Begun"/><OnDragEnd call="Ended"/><OnLeave call="Left"/>
                <object name="Track" size="200 40"><image name="Handle" size="40 40" /></object>
              </slider>
            </object>
            """);
        var screen = Template.Create("Close")!;
        hand.Push(new Vector2(-100, 0), new Vector2(195, 0), 10);
        Assert.Equal(["held", "begun", "out", "ended", "left"], screen.Get<WayOut>()!.Heard);
        Assert.Equal(0, screen.GetBelow<Slider>()!.Value);
    }
}

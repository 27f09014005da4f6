using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

public sealed class ButtonTests : IDisposable
{
    private readonly Playground play = new();
    private readonly Hand hand;
    private readonly List<string> clicked = [];

    public ButtonTests() => hand = new Hand(play.World);

    public void Dispose() => play.Dispose();

    private Button Make(string name, float x, Node? parent = null)
    {
        var button = new Button();
        button.Clicked += () => clicked.Add(name);
        var node = play.Make(name, new Image(), button);
        node.Position = new Vector2(x, 0);
        if (parent != null) node.SetParent(parent);
        return button;
    }

    [Fact]
    public void A_click_is_a_press_and_a_release_on_the_same_button()
    {
        var (yes, no) = (Make("yes", -200), Make("no", 200));
        hand.Tap(yes.Node);
        hand.Press(yes.Node);
        hand.Move(no.Node.Centre);
        hand.Release();
        hand.Press(no.Node);
        hand.Move(new Vector2(0, 300));
        hand.Release();
        Assert.Equal(["yes"], clicked);
        no.Interactable = false;
        hand.Tap(no.Node);
        Assert.Equal(["yes"], clicked);
    }

    [Fact]
    public void A_pressed_button_gives_way_springs_back_and_leaves_its_scale_alone()
    {
        var button = Make("button", 0);
        button.Node.Scale = new Vector2(2);
        hand.Press(new Vector2(0, 99));
        play.Play(0.2);
        Assert.InRange(Top(), 60, 90);
        hand.Release();
        Assert.Equal(["button"], clicked);
        play.World.Tweens.Stop(button.Node); // the game's own changes of the button, not this one
        play.Play(1);
        Assert.Equal((100, new Vector2(2)), (Top(), button.Node.Scale));

        float Top() => button.Node.ToScreen(new Vector2(0, 50)).Y;
    }

    [Fact]
    public void Two_fingers_press_two_buttons_or_one_button_once()
    {
        var (left, right) = (Make("left", -200), Make("right", 200));
        hand.Press(left.Node, 0);
        hand.Press(right.Node, 1);
        hand.Release(0);
        hand.Release(1);
        Assert.Equal(["left", "right"], clicked);
        hand.Press(left.Node, 0);
        hand.Press(left.Node, 1);
        hand.Release(0);
        hand.Release(1);
        Assert.Equal(["left", "right", "left"], clicked);
        // A hand that has rested on it for a while doesn't keep another finger away.
        hand.Press(left.Node, 0);
        play.Play(0.5);
        hand.Press(left.Node, 1);
        hand.Release(1);
        hand.Release(0);
        Assert.Equal(["left", "right", "left", "left"], clicked);
        Assert.False(left.IsPressed);
    }

    [Fact]
    public void No_button_stays_pressed_whatever_happens_meanwhile()
    {
        var happenings = new Dictionary<string, Action<Button>>
        {
            ["focus"] = _ => play.World.Device.Focus(false),
            ["pause"] = _ => play.World.Device.Pause(true),
            ["locked"] = _ => play.World.Input.Locked = true,
            ["hidden"] = button => button.Node.Active = false,
            ["disabled"] = button => button.Enabled = false,
            ["off"] = button => button.Interactable = false,
        };
        foreach (var (name, happen) in happenings)
        {
            var button = Make(name, 0);
            hand.Press(button.Node);
            Assert.True(button.IsPressed, name);
            happen(button);
            play.World.Device.Focus(true);
            play.World.Device.Pause(false);
            hand.Release();
            play.World.Input.Locked = false;
            Assert.False(button.IsPressed, name);
            play.Play(1);
            Assert.Equal(new Vector2(1, 1), button.Node.ToScreen(Vector2.One));
            button.Node.Destroy();
        }
        Assert.Empty(clicked);
    }

    [Fact]
    public void A_finger_that_rests_on_a_button_when_a_lock_ends_presses_it_and_a_tap_before_that_does_nothing()
    {
        var button = Make("button", 0);
        play.World.Input.Locked = true;
        hand.Tap(button.Node);
        hand.Press(button.Node);
        play.Play(0.1);
        Assert.False(button.IsPressed);
        play.World.Input.Locked = false;
        play.Play(0.1);
        Assert.True(button.IsPressed);
        hand.Release();
        Assert.Equal(["button"], clicked);
    }

    [Fact]
    public void A_press_that_was_not_heard_before_the_window_lost_its_focus_is_forgotten()
    {
        var button = Make("button", 0);
        play.World.Input.Press(0, 568, 320);
        play.World.Device.Focus(false);
        play.World.Device.Focus(true);
        play.Play(0.1);
        Assert.False(button.IsPressed);
        Assert.Empty(play.World.Input.Touches);
    }

    private sealed class ButtonTestScreen : Component
    {
        public readonly List<string> Heard = [];
        private void Plain() => Heard.Add("plain");
        private void Given(Node node) => Heard.Add("node " + node.Name);
        private void Control(Button button) => Heard.Add("button " + button.Node.Name);
        private void Page(int page) => Heard.Add("page " + page);
        private void Finger(Touch touch) => Heard.Add("finger " + touch.Finger);
        private IEnumerator<Wait> Later()
        {
            yield return 0.5f;
            Heard.Add("later");
        }
    }

    [Theory]
    [InlineData("<button name='Go' click='Plain'/>", "plain")]
    [InlineData("<button name='Go' click='Given'/>", "node Go")]
    [InlineData("<button name='Go' click='Given Row'/>", "node Row")]
    [InlineData("<button name='Go' click='Control'/>", "button Go")]
    [InlineData("<button name='Go' click='Page 3'/>", "page 3")]
    [InlineData("<button name='Go' click='Later'/>", "later")]
    [InlineData("<button name='Go'><OnPress call='Finger'/></button>", "finger 0")]
    public void A_template_names_what_a_control_calls(string button, string heard)
    {
        TemplateKinds.AddClasses(typeof(ButtonTests).Assembly);
        play.WriteContent("resources/Test.xml", $"<object name='Test'><ButtonTestScreen/><object name='Row'/>{button}</object>");
        var screen = Template.Create("Test")!;
        hand.Tap(screen.Child("Go")!);
        play.Play(0.6);
        Assert.Equal([heard], screen.Get<ButtonTestScreen>()!.Heard);
        Assert.Empty(play.World.Journal.Troubles);
    }
}

using System.Numerics;
using Huebloom.Engine;
using Huebloom.Tests.Ui;

namespace Huebloom.Tests.Engine;

public sealed class PointerTests : IDisposable
{
    private readonly Playground play = new();
    private readonly Hand hand;
    private readonly List<string> heard = [];

    public PointerTests() => hand = new Hand(play.World);

    public void Dispose() => play.Dispose();

    private sealed class Toy(List<string> heard) : Component, IEnter, ILeave, IPress, IRelease, IClick, IDragStart, IDrag, IDragEnd, IDrop
    {
        public void Enter(Touch touch) => Say("enter");
        public void Leave(Touch touch) => Say("leave");
        public void Press(Touch touch) => Say("press");
        public void Release(Touch touch) => Say("release");
        public void Click(Touch touch) => Say("click");
        public void DragStart(Touch touch) => Say("start");
        public void Drag(Touch touch) { if (!heard[^1].EndsWith("drag")) Say("drag"); }
        public void DragEnd(Touch touch) => Say("end");
        public void Drop(Touch touch) => Say($"gets {touch.Hit?.Name}");
        private void Say(string what) => heard.Add($"{Node.Name} {what}");
    }

    private Node Make(string name, float x)
    {
        var node = play.Make(name, new Image(), new Toy(heard));
        node.X = x;
        return node;
    }

    [Fact]
    public void What_has_been_covered_under_a_resting_finger_is_not_clicked_when_it_is_lifted()
    {
        var toy = Make("toy", 0);
        hand.Press(toy);
        toy.X = 300;
        hand.Release();
        Assert.Contains("toy click", heard);
        heard.Clear();
        hand.Press(toy);
        play.Make("popup", new Image()).Stretch();
        hand.Release();
        Assert.Contains("toy release", heard);
        Assert.DoesNotContain("toy click", heard);
    }

    [Theory]
    [InlineData(40, 1)]
    [InlineData(60, 0)]
    public void A_finger_that_slips_off_a_small_button_has_still_pressed_it(float slip, int clicks)
    {
        int heard = 0;
        var button = new Button();
        button.Clicked += () => heard++;
        var node = play.Make("button", new Image(), button);
        node.Size = new Vector2(30);
        hand.Press(node);
        hand.Move(new Vector2(slip / 2, 0));
        hand.Move(new Vector2(slip, 0));
        hand.Release();
        Assert.Equal(clicks, heard);
    }

    [Fact]
    public void A_finger_is_told_in_order()
    {
        var (toy, box) = (Make("toy", -200), Make("box", 200));
        hand.Tap(toy);
        Assert.Equal(["toy enter", "toy press", "toy release", "toy click", "toy leave"], heard);
        heard.Clear();
        hand.Move(box.Centre);
        Assert.Empty(heard);
        hand.Press(toy);
        hand.Move(box.Centre);
        hand.Release();
        Assert.Equal(["toy enter", "toy press", "toy leave", "box enter", "toy start", "toy drag", "toy release", "box gets toy", "toy end", "box leave"], heard);
    }

    [Theory]
    [InlineData("locked", "toy drag, toy release, box gets toy, toy end")]
    [InlineData("hidden", "toy release, box gets toy, toy end")]
    [InlineData("destroyed", "")]
    [InlineData("cancelled", "toy release, toy end")]
    public void What_happens_to_a_toy_on_its_way_decides_what_is_still_told(string happening, string told)
    {
        var (toy, box) = (Make("toy", -200), Make("box", 200));
        hand.Press(toy);
        hand.Move(new Vector2(0, 100));
        heard.RemoveAll(line => !line.StartsWith("box"));
        heard.Add("");
        switch (happening)
        {
            case "locked": play.World.Input.Locked = true; break;
            case "hidden": toy.Active = false; break;
            case "destroyed": toy.Destroy(); break;
            case "cancelled": play.World.Device.Focus(false); break;
        }
        hand.Move(box.Centre);
        hand.Release();
        play.Play(0.1);
        Assert.Equal(told, string.Join(", ", heard.Skip(1).Where(line => !line.EndsWith("enter") && !line.EndsWith("leave"))));
        Assert.Empty(play.World.Journal.Troubles);
        Assert.Empty(play.World.Input.Touches);
    }
}

using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

/// <summary>A board with a list of things to carry, a basket, a sheet to draw on, and whatever a test lays over them.</summary>
public sealed class FingerTests : IDisposable
{
    private static readonly Vector2 Thing = new(-200, 0), Hidden = new(-200, -110), Basket = new(200, 0), Sheet = new(0, 200), Nowhere = new(0, -200);

    private readonly TestGame game = new();
    private readonly Board board = new();
    private readonly Node screen;

    public FingerTests()
    {
        Player.Play(0.5);
        GameUIController.Instance.DisableMainMenu(true);
        screen = new Node("Screen");
        screen.Stretch();
        screen.Add(board);
        board.Drag = screen.Add<FingerDrag>();
        board.Stroke = screen.Add<FingerStroke>();
        var list = Put("List", new(-200, 0), new(150, 150), screen, new ScrollView(), new TouchArea(), new Mask());
        var content = Put("Content", default, new(150, 600), list);
        list.Get<ScrollView>()!.Content = content;
        board.Thing = Put("Thing", default, new(80), content, new Image(), new BoxShape());
        Put("Hidden", Hidden - Thing, new(80), content, new Image(), new BoxShape());
        board.Place = Put("Basket", Basket, new(100), screen, new Image(), new BoxShape(), new Taker());
        Put("Sheet", Sheet, new(200, 100), screen, new Image(), new BoxShape());
        screen.SetParent(GameUIController.Instance.UICanvas);
        StackManager.Instance.PushScreen(screen);
        Player.Play(0.1);
    }

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private static Node Put(string name, Vector2 at, Vector2 size, Node parent, params Component[] components)
    {
        var node = new Node(name) { Position = at, SizeDelta = size };
        foreach (var component in components) node.Add(component);
        node.SetParent(parent);
        return node;
    }

    private string Told()
    {
        string told = string.Join(", ", board.Told);
        board.Told.Clear();
        return told;
    }

    [Fact]
    public void What_is_lifted_out_of_a_list_is_seen_everywhere_and_the_list_stands_still()
    {
        Player.Press(Thing);
        Player.Play(0.05);
        Player.Move(Nowhere);
        Player.Play(0.2);
        Assert.Equal(Nowhere, board.Thing.Centre);
        Assert.Equal(board.Thing, Player.World.Scene.Hit(Nowhere));
        // The shelf moves on meanwhile, and the thing finds back to its place on it.
        board.Thing.Parent!.X += 30;
        Player.Play(0.05);
        Assert.Equal(Nowhere, board.Thing.Centre);
        Player.Release();
        Player.Play(0.5);
        Assert.Equal(Thing + new Vector2(30, 0), board.Thing.Centre);
        Assert.Equal("took Thing, refused Thing", Told());
    }

    [Theory]
    [InlineData("button")]
    [InlineData("popup")]
    [InlineData("reward")]
    [InlineData("edge")]
    [InlineData("lock")]
    public void What_cannot_be_seen_or_touched_is_not_taken(string by)
    {
        switch (by)
        {
            case "button": Put("Button", Thing, new(100), screen, new Image(), new Button()); break;
            case "popup": Put("Popup", default, new(1136, 640), GameUIController.Instance.UICanvas, new Image()); break;
            case "reward": ScreenManager.Instance.SpawnSpecialScreen("PipkinSpecialScreen", screen); break;
            case "lock": InputController.Instance.DisableInputForDelay(1); break;
        }
        Player.Play(0.1);
        Player.Drag(by == "edge" ? Hidden : Thing, Basket, 0.1);
        if (by is not ("edge" or "button")) Player.Drag(Sheet, Nowhere, 0.1);
        Assert.Equal("", Told());
    }

    [Fact]
    public void A_basket_takes_a_thing_while_the_finger_is_still_down()
    {
        board.TakesAtOnce = true;
        Player.Press(Thing);
        Player.Play(0.05);
        Player.Move(Basket + new Vector2(30, 0));
        Player.Play(0.05);
        Assert.False(board.Drag.IsBusy);
        Player.Move(Nowhere);
        Player.Play(0.05);
        Player.Release();
        Player.Play(0.5);
        Assert.Equal("took Thing, basket took it", Told());
        Assert.Equal(Basket, board.Thing.Centre);
    }

    [Fact]
    public void A_stroke_is_told_whole_and_ends_over_what_the_finger_reached()
    {
        board.Stroke.Step = 50;
        Player.Press(Sheet);
        Player.Play(0.05);
        Player.Press(Thing, finger: 1);
        Player.Move(Basket);
        Player.Play(0.05);
        Player.Release();
        Player.Play(0.05);
        Assert.Equal(7, board.Way.Count);
        Assert.Equal(Sheet, board.Way[0].From);
        Assert.Equal(Basket, board.Way[^1].To);
        Assert.All(board.Way.Zip(board.Way.Skip(1)), pair => Assert.Equal(pair.First.To, pair.Second.From));
        Assert.Equal("drew from Sheet, took Thing, ended over Basket", Told());
    }

    [Fact]
    public void A_stroke_begins_where_the_hand_comes_onto_the_sheet_and_a_finger_that_stays_down_draws_on()
    {
        Player.Press(new(-400, 200));
        Player.Play(0.1);
        // So quick that no frame sees it on the sheet.
        Player.Move(new(400, 200));
        Player.Play(0.1);
        Assert.InRange(board.Way[0].To.X, -100, -60);
        Assert.Equal(new(400, 200), board.Way[^1].To);
        board.Stroke.Finish();
        Player.Play(0.1);
        Player.Move(Sheet);
        Player.Play(0.1);
        Player.Release();
        Player.Play(0.1);
        Assert.Equal("drew from Sheet, drew from Sheet, ended over nothing", Told());
    }

    [Fact]
    public void A_hand_that_rests_on_the_board_gives_way()
    {
        var wayHome = board.Stroke.slider = Put("Slider", Nowhere, new(10), screen);
        Player.Press(Sheet);
        Player.Press(Thing, finger: 1);
        Player.Play(0.1);
        Assert.False(wayHome.TakesTouches);
        Player.Play(0.4);
        Assert.True(wayHome.TakesTouches);
        Player.Press(Sheet + new Vector2(50, 0), finger: 2);
        Player.Play(0.05);
        Player.Move(Sheet + new Vector2(50, 20), finger: 2);
        Player.Play(0.05);
        Assert.False(wayHome.TakesTouches);
        Assert.Equal(Sheet + new Vector2(50, 20), board.Way[^1].To);
        Player.Drag(Thing + new Vector2(20, 0), Nowhere, 0.2, finger: 3);
        Assert.Equal("took Thing, drew from Sheet, drew from Sheet, took Thing, gave back Thing, refused Thing", Told());
    }

    [Fact]
    public void The_fingers_of_a_flat_hand_do_one_thing()
    {
        for (int finger = 0; finger < 4; finger++) Player.Press(Thing + new Vector2(10 * finger, 0), finger);
        Player.Play(0.3);
        for (int finger = 0; finger < 4; finger++)
        {
            Player.Release(finger);
            Player.Play(0.02);
        }
        Assert.Equal("took Thing, refused Thing", Told());
    }

    [Fact]
    public void A_finger_that_has_waited_and_the_next_one_are_no_flat_hand()
    {
        InputController.Instance.DisableInputForDelay(0.3f);
        Player.Press(Thing);
        Player.Play(0.35);
        Player.Press(Thing + new Vector2(10, 0), finger: 1);
        Player.Play(0.1);
        Player.Release();
        Player.Play(0.1);
        Assert.Equal("took Thing, refused Thing, took Thing", Told());
    }

    [Fact]
    public void Who_takes_a_thing_while_touches_are_locked_has_it_when_the_lock_ends()
    {
        InputController.Instance.DisableInputForDelay(0.5f);
        Player.Press(Thing);
        Player.Play(0.3);
        Player.Move(Nowhere);
        Player.Play(0.1);
        Assert.Equal("", Told());
        Player.Play(0.15);
        // It glides there.
        Assert.InRange(Vector2.Distance(Nowhere, board.Thing.Centre), 5, 150);
        Player.Play(0.2);
        Assert.Equal(Nowhere, board.Thing.Centre);
        // A finger is answered once: what it slides over later stays.
        board.Drag.Finish();
        InputController.Instance.DisableInputForDelay(0.1f);
        Player.Play(0.5);
        Player.Release();
        Player.Play(0.5);
        Assert.Equal("took Thing", Told());
    }

    [Theory]
    [InlineData("focus")]
    [InlineData("pause")]
    [InlineData("finger")]
    [InlineData("hidden")]
    public void However_a_finger_goes_its_drag_and_its_stroke_end_once_and_judge_nothing(string by)
    {
        Player.Press(Thing);
        Player.Press(Sheet, finger: 1);
        Player.Play(0.05);
        Player.Move(Basket);
        Player.Move(Basket, finger: 1);
        Player.Play(0.05);
        var world = Player.World;
        switch (by)
        {
            case "focus": world.Device.Focus(false); world.Device.Focus(true); break;
            case "pause": world.Device.Pause(true); Player.Play(1); world.Device.Pause(false); break;
            case "hidden": screen.Active = false; Player.Play(0.1); screen.Active = true; break;
            default: world.Input.Cancel(0); world.Input.Cancel(1); break;
        }
        Player.Play(0.5);
        Player.Release();
        Player.Release(1);
        Player.Play(0.1);
        Assert.Equal(["drew from Sheet", "ended over nothing", "gave back Thing", "took Thing"], Told().Split(", ").Order());
        Assert.Equal(Thing, board.Thing.Centre);
    }

    private sealed class Taker : Component;

    private sealed class Board : Component, IDragBoard, IStrokeBoard
    {
        public List<string> Told { get; } = [];

        public List<(Vector2 From, Vector2 To)> Way { get; } = [];

        public bool TakesAtOnce { get; set; }

        public FingerDrag Drag { get; set; } = null!;

        public FingerStroke Stroke { get; set; } = null!;

        public Node Thing { get; set; } = Node.Nothing;

        public Node Place { get; set; } = Node.Nothing;

        public Node? OnTouchStart(Node touched)
        {
            if (touched.Name is not ("Thing" or "Hidden")) return null;
            Told.Add($"took {touched.Name}");
            return touched;
        }

        public void OnDragObject(Node held)
        {
            if (!TakesAtOnce || Drag.Over<Taker>() == null) return;
            Drag.Finish();
            Told.Add("basket took it");
            held.SetParent(Place);
            held.Position = Vector2.Zero;
        }

        public bool OnDragObjectEnd(Node held)
        {
            Told.Add($"refused {held.Name}");
            return false;
        }

        public void OnDragCancelled(Node held) => Told.Add($"gave back {held.Name}");

        public bool OnStrokeStart(Node touched, Vector2 at)
        {
            if (touched.Name != "Sheet") return false;
            Told.Add("drew from Sheet");
            return true;
        }

        public void OnStroke(Vector2 from, Vector2 to) => Way.Add((from, to));

        public void OnStrokeEnd() => Told.Add($"ended over {Stroke.Over<Taker>()?.Node.Name ?? "nothing"}");
    }
}

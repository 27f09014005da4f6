using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>The window in every shape that a person can pull it to.</summary>
public sealed class WindowShapeTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private static bool IsInside(Node node, Vector2 screen)
    {
        var corners = new[] { node.ToScreen(node.Corner), node.ToScreen(node.Corner + node.Size) };
        return corners.All(corner => Math.Abs(corner.X) <= screen.X / 2 + 1 && Math.Abs(corner.Y) <= screen.Y / 2 + 1);
    }

    private void AssertAllIsSeen(string when)
    {
        var screen = Player.World.Root.Size;
        Assert.True(screen.X >= 1135.9 && screen.Y >= 639.9, $"{when}: {screen}");
        Assert.All(Player.World.Root.AllBelow<Button>(hiddenToo: false).Where(button => button.Soft), button => Assert.True(IsInside(button.Node, screen), $"{when}: {button.Node.Path}"));
        Assert.All(Player.World.Root.AllBelow<FillImageCover>(hiddenToo: false), cover => Assert.True(cover.Node.Size.X >= screen.X - 1 && cover.Node.Size.Y >= screen.Y - 1, $"{when}: {cover.Node.Path}"));
    }

    [Theory]
    [InlineData(1920, 1080, ScreenType.Normal, false)]
    [InlineData(2048, 1536, ScreenType.ExtraTall, false)]
    [InlineData(1280, 800, ScreenType.NormalTall, false)]
    [InlineData(2400, 1080, ScreenType.ExtraWide, false)]
    [InlineData(900, 900, ScreenType.BelowExtraTallFold6, true)]
    [InlineData(700, 1200, ScreenType.BelowExtraTallFold6, true)]
    [InlineData(3000, 800, ScreenType.ExtraWide, true)]
    public void Half_a_second_after_a_change_the_layout_follows_the_window(int width, int height, ScreenType type, bool hasBars)
    {
        StackManager.Instance.SpawnUIScreen("QuitConformPopup");
        Player.Play(1);
        Player.World.Device.Resize(width, height);
        Player.Play(0.5);
        Assert.Equal(type, ResolutionDetector.Instance.screenType);
        var (_, _, seenWidth, seenHeight) = Player.World.Device.Viewport;
        Assert.Equal(hasBars, seenWidth * seenHeight < 1);
        AssertAllIsSeen($"{width}x{height}");
    }

    [Fact]
    public void Ten_seconds_of_dragging_an_edge_break_nothing()
    {
        var told = new List<Vector2>();
        ResolutionDetector.OnResolutionChangedEvent.Add(told.Add);
        for (int frame = 0; frame <= 600; frame++)
        {
            Player.World.Device.Resize((int)(1200 + 1000 * Math.Sin(frame / 40.0)), (int)(700 + 500 * Math.Cos(frame / 90.0)));
            Player.Play(1 / 60.0);
            if (frame % 30 == 0) Player.Picture().Dispose();
        }
        Player.Play(0.5);
        AssertAllIsSeen("after ten seconds");
        Assert.Equal(new Vector2(Player.World.Device.Width, Player.World.Device.Height), told[^1]);
        Assert.InRange(told.Count, 20, 30);
        Assert.DoesNotContain(Player.World.Journal.Troubles, trouble => trouble.Level is LogLevel.Exception or LogLevel.Error);
    }

    [Fact]
    public void Objects_take_the_place_and_size_that_each_shape_gives_them()
    {
        Node Make(string name, params Component[] components)
        {
            var node = new Node(name) { Position = new(5, 7) };
            foreach (var component in components) node.Add(component);
            node.SetParent(GameUIController.Instance.UICanvas);
            return node;
        }
        var placed = Make("placed", new ObjectPosition { Tall = new(30, 40), Wide = new(50, 60), updateOnlyX = true }, new ObjectScale { WideScreenScale = new(2) });
        var lion = Make("lion", new LionPosition { TallScreenPosition = new(1, 2), WideScreenPosition = new(3, 4) });
        var badge = Make("badge", new ScreenScale { wideScreenScale = new(1.5f) });
        var sparkle = new Node("sparkle");
        sparkle.SetParent(Make("effect", new ParticleScaler { wideScreenScale = new(1.2f) }));

        void In(int width, int height, params (Node Node, Vector2 Place, float Scale)[] expected)
        {
            Player.World.Device.Resize(width, height);
            Player.Play(0.5);
            foreach (var (node, place, scale) in expected) Assert.Equal((place, new Vector2(scale)), (node.Position, node.Scale));
        }
        In(1500, 1000, (placed, new(30, 7), 0.8f), (lion, new(1, 2), 1), (badge, new(5, 7), 0.9375f), (sparkle, default, 0.9375f));
        In(2100, 1000, (placed, new(50, 7), 2), (lion, new(3, 4), 1), (badge, new(5, 7), 1.5f), (sparkle, default, 1.2f));
        // No place is told for Pipkin here: he stays.
        In(2400, 1000, (placed, new(0, 7), 1), (lion, new(3, 4), 1), (badge, new(5, 7), 1.5f));
        placed.Active = false;
        In(1500, 1000, (placed, new(0, 7), 1), (lion, new(1, 2), 1));
    }

    [Theory]
    [InlineData(499, false, false)]
    [InlineData(500, false, true)]
    [InlineData(500, true, false)]
    public void Only_a_tablet_that_belongs_to_the_game_alone_may_be_held_upright(int shortSide, bool isShared, bool mayStandUpright)
    {
        var told = new List<bool>();
        Player.World.Root.GetBelow<DeviceTypeDetector>()!.OnMultiWindowStateChanged += told.Add;
        (Player.World.Device.ShortSide, Player.World.Device.IsMultiWindow) = (shortSide, isShared);
        for (int width = 1000; width < 1003; width++)
        {
            Player.World.Device.Resize(width, 600);
            Player.Play(0.1);
        }
        Assert.Equal(mayStandUpright, Player.World.Device.MayStandUpright);
        Assert.Equal(isShared ? [true] : [], told);
    }
}

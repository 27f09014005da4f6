using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Core;

/// <summary>The window in every shape that a person can pull it to.</summary>
public sealed class WindowShapeTests : IDisposable
{
    private readonly Games game = Games.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private static bool IsInside(Node node, Vector2 screen)
    {
        var corners = new[] { node.ToScreen(node.Corner), node.ToScreen(node.Corner + node.Size) };
        return corners.All(corner => Math.Abs(corner.X) <= screen.X / 2 + 1 && Math.Abs(corner.Y) <= screen.Y / 2 + 1);
    }

    private void AssertAllButtonsAreSeen(string when)
    {
        var screen = Player.World.Root.Size;
        Assert.True(screen.X >= 1135.9 && screen.Y >= 639.9, $"{when}: {screen}");
        Assert.All(Player.World.Root.AllBelow<Button>(hiddenToo: false).Where(button => button.Soft), button => Assert.True(IsInside(button.Node, screen), $"{when}: {button.Node.Path}"));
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
        AssertAllButtonsAreSeen($"{width}x{height}");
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
        AssertAllButtonsAreSeen("after ten seconds");
        Assert.Equal(new Vector2(Player.World.Device.Width, Player.World.Device.Height), told[^1]);
        Assert.InRange(told.Count, 20, 30);
        Assert.DoesNotContain(Player.World.Journal.Troubles, trouble => trouble.Level is LogLevel.Exception or LogLevel.Error);
    }
}

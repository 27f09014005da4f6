using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Garden;

/// <summary>A child draws on the board in the garden and finds its picture again.</summary>
public sealed class DrawingBoardTests : IDisposable
{
    private readonly TestGame game = new("--screen", "NewActivityVx");
    private Node paper = null!;

    public DrawingBoardTests() => GoToTheBoard();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_picture_stays_on_the_board_and_strokes_never_push_the_land()
    {
        var garden = Node.FindShown<BackGroundMoving>()!;
        float view = garden.View.From;
        var (from, to) = (paper.ToScreen(new(-200, -200)), paper.ToScreen(new(200, 200)));
        game.Player.Drag(from, to, 0.05);
        Assert.Equal(view, garden.View.From);
        for (int i = 0; i <= 40; i++) Assert.False(IsWhite(-200 + i * 10));

        game.Restart("--screen", "NewActivityVx");
        GoToTheBoard();
        for (int i = 0; i <= 40; i++) Assert.False(IsWhite(-200 + i * 10));

        paper.GetAbove<TexturePainter>()!.ClearTexture();
        Assert.True(IsWhite(0));
        game.Restart("--screen", "NewActivityVx");
        GoToTheBoard();
        Assert.True(IsWhite(0));
    }

    [Theory]
    [InlineData("Edge", -300, 60)]
    [InlineData("Green", 0, 0)]
    public void A_finger_from_the_frame_or_a_pencil_paints_from_the_edge_of_the_paper_on_and_the_board_stays(string from, float x, float y)
    {
        var garden = Node.FindShown<BackGroundMoving>()!;
        float view = garden.View.From;
        game.Player.Drag(game.Player.Find(from)!.ToScreen(new(x, y)), paper.Centre, 0.3);
        Assert.Equal(view, garden.View.From);
        Assert.False(IsWhite(0));
        // Beside the board the land can be pushed again.
        game.Player.Drag(new(0, -300), new(-100, -300), 0.2);
        Assert.NotEqual(view, garden.View.From);
    }

    [Theory]
    [InlineData(640, 360)]
    [InlineData(2560, 1440)]
    public void A_picture_is_kept_as_fine_from_any_window(int width, int height)
    {
        game.Player.World.Device.Resize(width, height);
        game.Player.Play(0.1);
        Draw(new(-200, 0), new(200, 0));
        game.Restart("--screen", "NewActivityVx");
        using var kept = SKBitmap.Decode(game.Player.World.Files.Read("paintedTexture.png"));
        Assert.Equal((512, 512), (kept.Width, kept.Height));
    }

    [Fact]
    public void The_duster_wipes_and_is_hinted_at_until_a_child_has_used_it()
    {
        var duster = game.Player.Find("Duster")!;
        for (int i = 0; i < 2; i++) Draw(new(-200, -100 * i), new(200, -100 * i));
        Assert.True(Hints());
        game.Player.Draw([game.Player.Find("Grip")!.Centre, paper.ToScreen(new(-200, 0)), paper.ToScreen(new(200, 0))], 0.5);
        Assert.True(paper.Get<PaintPaper>()!.IsLeft(new Vector2(256, 256)));

        // The pencil is back in its colour, and nothing hints at the duster again.
        for (int i = 0; i < 4; i++) Draw(new(-200, 0), new(200, 0));
        Assert.False(paper.Get<PaintPaper>()!.IsLeft(new Vector2(256, 256)));
        Assert.False(Hints());

        bool Hints() => duster.Get<Skeleton>()!.Player.Current != null;
    }

    private void Draw(Vector2 from, Vector2 to)
    {
        game.Player.Drag(paper.ToScreen(from), paper.ToScreen(to), 0.1);
        game.Player.Play(0.1);
    }

    private bool IsWhite(float diagonal) => paper.Get<PaintPaper>()!.IsLeft(new Vector2(256 + diagonal));

    private void GoToTheBoard()
    {
        Assert.True(game.Player.PlayUntil(() => InputController.canInput && Node.FindShown<BackGroundMoving>() is { Pipkin.CanBeCarried: true }, 30));
        var garden = Node.FindShown<BackGroundMoving>()!;
        garden.MoveBy(4700 - garden.View.From);
        game.Player.Play(0.1);
        paper = game.Player.Find("_texturePainter")!;
    }
}

using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests;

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

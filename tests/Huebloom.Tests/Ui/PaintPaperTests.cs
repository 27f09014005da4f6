using System.Numerics;
using Huebloom.Engine;
using Huebloom.Tests.Play;
using SkiaSharp;

namespace Huebloom.Tests.Ui;

public class PaintPaperTests
{
    private const string Cover = "<rect width='300' height='300' fill='#fff'/>";

    /// <summary>A square of 300 units that lies on the screen at twice its size, its lower left corner in the middle.</summary>
    private static PaintPaper Square(Playground play, string drawing)
    {
        play.WriteContent("pictures/square.svg", $"<svg viewBox='0 0 300 300'><g id='all'>{drawing}</g></svg>");
        var paper = new PaintPaper { Picture = play.World.Pictures.Get("square") };
        var node = play.Make("Square", paper);
        (node.Size, node.Scale, node.Pivot) = (new Vector2(300), new Vector2(2), Vector2.Zero);
        return paper;
    }

    // The dab is 100 wide. A tick is a point that is gone.
    [Theory]
    [InlineData(150, 150, true, false, "in the middle it is round")]
    [InlineData(20, 150, true, true, "near the left edge the whole square goes")]
    [InlineData(150, 10, true, true, "near the lower edge too")]
    [InlineData(290, 150, true, false, "at the right edge it is pushed inside")]
    [InlineData(150, 345, true, true, "beyond the upper edge the whole square goes")]
    public void A_dab_wipes_away_what_lies_under_the_brush(int x, int y, bool middle, bool corner, string why)
    {
        using var play = new Playground();
        var paper = Square(play, Cover);
        paper.Paint(new Vector2(x, y) * 2, new Vector2(x, y) * 2);
        int left = Math.Clamp(x - 50, 0, 200), low = Math.Clamp(y - 50, 0, 200);
        Assert.True(middle != paper.IsLeft(new(left + 50, low + 50)), why);
        Assert.True(corner != paper.IsLeft(new(left + 3, low + 3)), why);
        Assert.True(paper.IsLeft(new((left + 150) % 300, (low + 150) % 300)), "the rest stays");
        paper.Renew();
        Assert.True(paper.IsLeft(new(left + 50, low + 50)));
    }

    [Fact]
    public void Only_what_there_is_to_wipe_counts_and_a_quick_finger_leaves_no_gaps()
    {
        using var play = new Playground();
        // Colour in the left half only.
        var paper = Square(play, "<rect width='150' height='300' fill='#c33'/>");
        Assert.Equal(1, paper.Left);
        paper.Paint(new(460, 0), new(460, 600));
        Assert.Equal(1, paper.Left);
        paper.Paint(new(100, -40), new(100, 640));
        Assert.Equal(1 / 3f, paper.Left, 0.02f);
        paper.Paint(new(240, -40), new(240, 640));
        Assert.Equal(0, paper.Left);
    }

    [Fact]
    public void Colour_stays_on_what_is_white_and_is_kept_in_a_file()
    {
        using var play = new Playground();
        var paper = Square(play, "<rect x='20' width='260' height='300' fill='#fff'/><rect x='140' width='20' height='300' fill='#000'/><rect x='200' width='40' height='300' fill='#0000ff'/>");
        (paper.Ink, paper.Brush) = (SKColors.Red, 40);
        paper.Paint(new(0, 200), new(600, 200));
        Look();
        Assert.Equal(1 - 40 / 300f, paper.Left, 0.02f);
        byte[] file = paper.Save()!;
        paper.Renew();
        Assert.Equal(SKColors.White, Seen(60, 100));
        Assert.False(paper.Load([1, 2, 3]));
        Assert.True(paper.Load(file));
        Look();

        void Look()
        {
            Assert.Equal(SKColors.Red, Seen(60, 100));
            Assert.Equal(SKColors.White, Seen(60, 140));
            Assert.Equal(SKColors.Black, Seen(150, 100));
            Assert.Equal(SKColors.Blue, Seen(220, 100));
            Assert.Equal(SKColors.Lime, Seen(8, 100));
        }

        SKColor Seen(int x, int y)
        {
            play.World.Scene.Background = SKColors.Lime;
            using var bitmap = new SKBitmap(1136, 640);
            using var canvas = new SKCanvas(bitmap);
            play.World.Draw(canvas);
            return bitmap.GetPixel(568 + x * 2, 320 - y * 2);
        }
    }

    [Fact]
    public void The_help_for_new_painters_begins_again_and_again()
    {
        using var game = new TestGame();
        game.Player.Play(0.5);
        var help = Template.Create("Prefabs/GameplayPrefab/Mode4/ScretchpadHelp", TinyGame.Open().Node)!;
        game.Player.Play(0.1);
        var paper = help.GetBelow<PaintPaper>()!;
        for (int round = 0; round < 3; round++)
        {
            Assert.True(game.Player.PlayUntil(() => game.Player.Find("HelpClick") != null, 4));
            game.Player.Play(2.5);
            Assert.False(paper.IsLeft(new(190, 190)));
            Assert.True(game.Player.PlayUntil(() => game.Player.Find("HelpClick") == null, 1));
            Assert.True(paper.IsLeft(new(190, 190)));
        }
    }
}

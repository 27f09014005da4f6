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

    [Theory]
    [InlineData(150, 150)]
    [InlineData(20, 150)]
    [InlineData(290, 10)]
    [InlineData(150, 345)]
    [InlineData(-52, 150)]
    public void A_dab_is_round_at_the_edges_too_and_beside_the_picture_it_wipes_nothing(int x, int y)
    {
        using var play = new Playground();
        var paper = Square(play, Cover);
        paper.Paint(new Vector2(x, y) * 2, new Vector2(x, y) * 2);
        for (int across = 4; across < 300; across += 8)
            for (int up = 4; up < 300; up += 8)
            {
                float distance = Vector2.Distance(new(x, y), new(across, up));
                if (MathF.Abs(distance - 50) > 2) Assert.True(paper.IsLeft(new(across, up)) == distance > 50, $"at {across}, {up}");
            }
        paper.Renew();
        Assert.Equal(1, paper.Left);
        paper.Finish();
        Assert.Equal(0, paper.Left);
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

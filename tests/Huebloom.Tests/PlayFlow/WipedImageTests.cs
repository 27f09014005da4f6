using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.PlayFlow;

public class WipedImageTests
{
    /// <summary>A square of 300 units that lies on the screen at twice its size, its lower left corner in the middle.</summary>
    private static WipedImage Square(Playground play)
    {
        play.WriteContent("pictures/square.svg", "<svg viewBox='0 0 300 300'><rect id='all' width='300' height='300' fill='#fff'/></svg>");
        var image = new WipedImage { Picture = play.World.Pictures.Get("square") };
        var node = play.Make("Square", image);
        (node.Size, node.Pivot) = (new Vector2(600), Vector2.Zero);
        return image;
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
        var image = Square(play);
        image.Wipe(new Vector2(x, y) * 2);
        int left = Math.Clamp(x - 50, 0, 200), low = Math.Clamp(y - 50, 0, 200);
        Assert.True(middle != image.IsLeft(left + 50, low + 50), why);
        Assert.True(corner != image.IsLeft(left + 3, low + 3), why);
        Assert.True(image.IsLeft((left + 150) % 300, (low + 150) % 300), "the rest stays");
        image.Renew();
        Assert.True(image.IsLeft(left + 50, low + 50));
    }

    [Fact]
    public void The_help_for_new_painters_begins_again_and_again()
    {
        using var game = new Games();
        game.Player.Play(0.5);
        var help = Template.Create("Prefabs/GameplayPrefab/Mode4/ScretchpadHelp", TinyGame.Open().Node)!;
        game.Player.Play(0.1);
        for (int round = 0; round < 3; round++)
        {
            Assert.True(game.Player.PlayUntil(() => game.Player.Find("HelpClick") != null, 4));
            game.Player.Play(2.5);
            Assert.False(help.GetBelow<WipedImage>()!.IsLeft(165, 165));
            Assert.True(game.Player.PlayUntil(() => game.Player.Find("HelpClick") == null, 1));
            Assert.True(help.GetBelow<WipedImage>()!.IsLeft(165, 165));
        }
    }
}

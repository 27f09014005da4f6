using Huebloom.Drive;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Outreach;

/// <summary>What grown-ups pass on: the picture lies in their own folder, the words are ready to be pasted.</summary>
public sealed class PassingOnTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private string[] Pictures => [.. Directory.GetFiles(Player.System.PicturesFolder).Select(file => Path.GetFileName(file)).Order()];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_photograph_has_a_name_of_its_own_and_the_picture_of_the_game_is_there_once()
    {
        game.GiveAddresses();
        Player.World.Files.Write("Child_1.jpg", [1, 2, 3]);
        string photograph = Player.World.Files.Path("Child_1.jpg");
        NativeShareController.Instance.Share(Paper.Certificate, photograph);
        NativeShareController.Instance.Share(Paper.Certificate, photograph);
        NativeShareController.Instance.Share(Paper.Worksheet, photograph);
        NativeShareController.Instance.ShareGame();
        NativeShareController.Instance.ShareGame();
        Assert.Equal(["Huebloom Certificate 2.jpg", "Huebloom Certificate.jpg", "Huebloom Worksheet.jpg", "Huebloom.png"], Pictures);
        Assert.Equal($"show {Path.Combine(Player.System.PicturesFolder, "Huebloom.png")}", Player.System.Asked[^1]);
        Assert.Equal("copy We play Huebloom, a free game about colors and shapes for small children. Have a look: https://huebloom.example/sharing", Player.System.Asked[^2]);
        using var picture = SKBitmap.Decode(Path.Combine(Player.System.PicturesFolder, "Huebloom.png"));
        Assert.Equal((1200, 630), (picture.Width, picture.Height));
    }

    [Fact]
    public void What_the_person_keeps_under_that_name_stays()
    {
        Directory.CreateDirectory(Player.System.PicturesFolder);
        string own = Path.Combine(Player.System.PicturesFolder, "Huebloom.png");
        File.WriteAllText(own, "mine");
        NativeShareController.Instance.ShareGame();
        NativeShareController.Instance.ShareGame();
        Assert.Equal("mine", File.ReadAllText(own));
        Assert.Equal(["Huebloom 2.png", "Huebloom.png"], Pictures);
        Assert.EndsWith("Have a look", Player.System.Asked[0]);
    }

    [Fact]
    public void A_picture_that_can_not_be_kept_is_not_shown()
    {
        File.WriteAllText(Player.System.PicturesFolder, "a file in the place of the folder");
        NativeShareController.Instance.ShareGame();
        Player.Play(0.5);
        Assert.Equal("CommonPopup", Player.Top);
        Assert.StartsWith("copy", Assert.Single(Player.System.Asked));
    }

    [Fact]
    public void When_the_folder_does_not_open_the_page_says_where_the_picture_lies()
    {
        Player.System.Answer = false;
        NativeShareController.Instance.ShareGame();
        Player.Play(0.5);
        Assert.EndsWith(Path.Combine(Player.System.PicturesFolder, "Huebloom.png"), Player.Find("Message")!.Get<Label>()!.Text.Replace("\u200B", ""));
    }
}

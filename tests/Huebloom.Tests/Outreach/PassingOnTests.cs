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
    public void Each_picture_is_kept_once_under_a_name_of_its_own()
    {
        game.GiveAddresses();
        Player.World.Files.Write("Child_1.jpg", [1, 2, 3]);
        string photograph = Player.World.Files.Path("Child_1.jpg");
        for (int press = 0; press < 3; press++) NativeShareController.Instance.Share(Paper.Certificate, photograph);
        Player.World.Files.Write("Child_1.jpg", [4, 5, 6]);
        NativeShareController.Instance.Share(Paper.Certificate, photograph);
        NativeShareController.Instance.Share(Paper.Worksheet, photograph);
        NativeShareController.Instance.ShareGame();
        NativeShareController.Instance.ShareGame();
        Assert.Equal(["Huebloom Certificate 2.jpg", "Huebloom Certificate.jpg", "Huebloom Worksheet.jpg", "Huebloom.png"], Pictures);
        Assert.Equal($"show {Path.Combine(Player.System.PicturesFolder, "Huebloom Certificate.jpg")}", Assert.Single(Player.System.Asked, asked => asked.StartsWith("show")));
        Assert.Equal("copy We play Huebloom, a free game about colors and shapes for small children. Have a look: https://huebloom.example/sharing", Player.System.Asked[^1]);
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
    public void The_grown_up_is_told_what_to_do_with_the_words_and_the_picture()
    {
        NativeShareController.Instance.ShareGame();
        Player.Play(0.5);
        Assert.Equal("The message is copied. Paste it wherever you like, and add the picture “Huebloom.png”.", Player.Find("CommonPopup/Content/Message")!.Get<Label>()!.Text);
        Player.Key(Key.Escape);
        Player.Play(12);
        NativeShareController.Instance.ShareGame();
        Assert.Equal(["copy", "show", "copy", "show"], Player.System.Asked.Select(asked => asked.Split(' ')[0]));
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

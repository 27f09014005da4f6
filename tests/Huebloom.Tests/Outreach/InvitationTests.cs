using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.GrownUps;

namespace Huebloom.Tests.Outreach;

/// <summary>Small popups that lead outside.</summary>
public sealed class InvitationTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public InvitationTests() => game.GiveAddresses("gifs/giphy", "gifs/other");

    public void Dispose() => game.Dispose();

    private void Open(string screen, string button)
    {
        StackManager.Instance.SpawnUIScreen(screen);
        Player.Play(1);
        Player.Tap(button);
        Player.Play(1);
    }

    [Theory]
    [InlineData("YoutubeWatchVideoScreen", "Btn_Watch", "open https://huebloom.example/videos", "MainScreen")]
    [InlineData("WhyItsFreeNew", "Btn_Share", "copy", "CommonPopup")]
    public void What_a_child_may_open_leads_on_through_the_gate(string popup, string button, string asked, string then)
    {
        Open(popup, button);
        Assert.Equal(("GrownUpScreen", 0), (Player.Top, Player.System.Asked.Count));
        Gate.Pass(Player);
        Player.Play(1.5);
        Assert.StartsWith(asked, Player.System.Asked[0]);
        Assert.Equal(then, Player.Top);
    }

    [Fact]
    public void Moving_pictures_need_the_network_and_the_music_waits_for_them()
    {
        StackManager.Instance.SpawnUIScreen("SettingScreen");
        Player.Play(1);
        Player.Tap("Gifs");
        Player.Play(1);
        Assert.Equal(("Animatedgifs_Popup", false), (Player.Top, AudioManager.Instance.MusicStatus));
        Player.Tap("Giphy");
        Player.Play(1);
        Assert.Equal("NoInternetConnectionErrorPopup", Player.Top);
        StackManager.Instance.Close();
        Player.World.Device.Online = true;
        Player.Tap("Other");
        Player.Play(1);
        Assert.Equal(["open https://huebloom.example/gifs/other"], Player.System.Asked);
        Assert.Equal(("SettingScreen", true), (Player.Top, AudioManager.Instance.MusicStatus));
    }

    [Fact]
    public void Three_sentences_about_the_story_take_turns()
    {
        var caption = new Node("Caption");
        caption.Add<SloganUpdate>();
        var text = new Node("Text");
        var label = text.Add<Label>();
        text.SetParent(caption);
        caption.SetParent(MainScreen.Instance.Node);
        var read = new List<string>();
        for (int sentence = 0; sentence < 4; sentence++)
        {
            Player.Play(sentence == 0 ? 3 : 7.8);
            Assert.Equal(1, text.Alpha);
            read.Add(label.Text);
        }
        Assert.Equal((3, read[0]), (read.Distinct().Count(), read[3]));
    }

    [Theory]
    [InlineData(22, 37, false, 660)]
    [InlineData(22, 37, true, -120)]
    [InlineData(7, 15, true, 120)]
    [InlineData(14, 0, false, 0)]
    [InlineData(23, 0, true, 600)]
    public void Messages_stay_out_of_the_night(int hour, int minute, bool isChangeTime, int minutes)
    {
        Player.System.Now = new DateTime(2027, 1, 5, hour, minute, 0);
        Assert.Equal(minutes, NotificationControllernew.setTime(0, isChangeTime));
    }
}

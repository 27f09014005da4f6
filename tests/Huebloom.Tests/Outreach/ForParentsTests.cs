using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.GrownUps;

namespace Huebloom.Tests.Outreach;

/// <summary>The page that tells parents why there is such a game.</summary>
public sealed class ForParentsTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private AboutusNew Page => Player.Find("ForParents")!.Get<AboutusNew>()!;

    public void Dispose() => game.Dispose();

    private void Open()
    {
        StackManager.Instance.SpawnUIScreen("ForParents");
        Player.Play(1);
    }

    private void Tap(string name, double wait = 0.8)
    {
        Assert.True(Player.Tap(name) != null, $"{name} can't be touched");
        Player.Play(wait);
    }

    [Theory]
    [InlineData("EN", "Btn_OurStory Btn_ForParents Btn_Inspiring", "ForParentContent", true, true)]
    [InlineData("AR", "Btn_OurStory Btn_ForParents Btn_Inspiring", "ForParentContent", false, false)]
    [InlineData("KN", "Btn_ForParents Btn_Inspiring", "ForParentContent", false, true)]
    public void A_language_has_the_pages_that_are_written_in_it(string language, string tabs, string open, bool hasFilm, bool hasThanks)
    {
        LocaleManager.Instance.ChangeLocale(language);
        Open();
        Assert.Equal(tabs, string.Join(' ', Player.Find("Header")!.Children.Where(tab => tab.Active).Select(tab => tab.Name)));
        Assert.NotNull(Player.Find(open));
        Assert.Equal((hasFilm, hasThanks), (Page.Node.Below("VideoContainer")!.Active, Page.Node.Below("BottomText")!.Active));
    }

    [Fact]
    public void A_touch_on_the_board_reads_and_one_beside_it_leads_home()
    {
        Open();
        Player.Tap(Player.Find("ForParents/Content/Board")!.Centre);
        Player.Play(1);
        Assert.Equal("ForParents", Player.Top);
        Player.Tap(new System.Numerics.Vector2(-530, 0));
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void The_marks_beside_the_story_go_along_with_it_and_lead_there()
    {
        Open();
        Tap("Btn_OurStory");
        Assert.Equal(1, Page.CurrentPage);
        Tap("page3_dot");
        Assert.Equal(3, Page.CurrentPage);
        var list = Player.Find("scroll")!;
        Player.Drag(list.Centre, list.Centre + new System.Numerics.Vector2(0, -150), 0.3);
        Player.Play(1.5);
        Assert.InRange(Page.CurrentPage, 1, 2);
        Player.Key(Key.Tab);
        Player.Find("page4_dot")!.Get<Button>()!.Select();
        Player.Key(Key.Enter);
        Player.Play(0.8);
        Assert.Equal(4, Page.CurrentPage);
    }

    [Fact]
    public void Friends_are_told_once_a_grown_up_has_come()
    {
        game.GiveAddresses();
        Open();
        Tap("Btn_OurStory");
        Tap("shareButton");
        Assert.Equal("GrownUpScreen", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.Equal(("ForParents", 0), (Player.Top, Player.System.Asked.Count));
        Tap("shareButton");
        Gate.Pass(Player);
        Player.Play(1);
        Assert.Equal(["copy", "show"], Player.System.Asked.Select(asked => asked.Split(' ')[0]));
        Assert.Single(Directory.GetFiles(Player.System.PicturesFolder));
    }

    [Fact]
    public void Home_is_hidden_until_the_page_below_the_film_has_gone_too()
    {
        Open();
        Tap("Btn_OurStory");
        Tap("VideoContainer");
        Assert.Equal(("OurStory_Video", null), (Player.Top, Player.Find("btnShare")));
        Tap("OurStory_Video/Btn-Close", 1);
        Assert.Equal(("ForParents", 0), (Player.Top, MainScreen.Instance.Node.Alpha));
        Tap("ForParents/Content/Btn-Close", 1);
        Assert.Equal(("MainScreen", 1, true), (Player.Top, MainScreen.Instance.Node.Alpha, AudioManager.Instance.MusicStatus));
    }
}

using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Outreach;

/// <summary>Grown-ups give stars, and write what could be better.</summary>
public sealed class StarsTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private int Kept(string key) => Player.World.Keys.GetInt(key);

    private void Open()
    {
        Player.World.Device.Online = true;
        StackManager.Instance.SpawnUIScreen("SettingScreen");
        StackManager.Instance.SpawnUIScreen("StarForGame");
        Player.Play(1);
    }

    private void Tap(string name, double wait = 0.6)
    {
        Assert.True(Player.Tap(name) != null, $"{name} can't be touched");
        Player.Play(wait);
    }

    private int Lit => Enumerable.Range(1, 5).Count(star => Player.Find($"star_{star}/Lit") != null);

    [Fact]
    public void Who_thinks_again_within_two_seconds_has_given_only_the_last_stars()
    {
        game.GiveAddresses();
        Open();
        Tap("star_3", 1.8);
        Assert.Equal(3, Lit);
        Tap("star_5", 1.8);
        Assert.Equal(5, Lit);
        Player.Play(0.3);
        Assert.Equal("Thank you! You made our day.", Player.Find("txt_5starLoveGame")!.Get<Label>()!.Text);
        Assert.NotNull(Player.Find("confetti"));
        Player.Play(2.7);
        Assert.Equal("StarForGame", Player.Top);
        Player.Play(0.9);
        Assert.Equal(("SettingScreen", 5, 0), (Player.Top, Kept("GivenNumberOfStar"), Kept("DisLikeCounter")));
        Player.Play(1.2);
        Assert.Equal(["open https://huebloom.example/rating"], Player.System.Asked);
        Assert.Equal((1, 1), (Kept("RateUsDone"), Kept("IsReviewFlowCompleted")));
    }

    [Fact]
    public void A_finger_that_slides_over_the_stars_gives_as_many_as_it_leaves_lit()
    {
        Open();
        Player.Drag(Player.Find("star_1")!.Centre, Player.Find("star_4")!.Centre, 0.5);
        Assert.Equal(4, Lit);
        Player.Key(Key.Escape);
        Player.Play(0.5);
        Assert.Equal((4, 1, 6), (Kept("GivenNumberOfStar"), Kept("DisLikeCounter"), Kept("NextAutoStarPopUpLaunchCount")));
    }

    [Fact]
    public void Without_a_way_to_write_fewer_stars_are_thanked_at_once()
    {
        Open();
        Tap("star_2", 2.2);
        Assert.Equal("Thank you for telling us!", Player.Find("txt_5starLoveGame")!.Get<Label>()!.Text);
        Player.Play(2.5);
        Assert.Equal("SettingScreen", Player.Top);
    }

    [Fact]
    public void A_letter_stays_until_it_has_arrived_and_is_sent_once()
    {
        game.GiveAddresses();
        Open();
        Tap("star_3", 2.2);
        Tap("InputField");
        Player.Type("More cats");
        Player.World.Device.Online = false;
        Player.Tap("Btn-Send");
        Player.Tap("Btn-Send");
        Player.Play(1);
        Assert.Equal(("More cats", true, 0), (Player.Find("InputField")!.Get<TextField>()!.Text, Player.Find("Txt_Errormsg") != null, Player.System.Asked.Count));
        Player.World.Device.Online = true;
        Player.Tap("Btn-Send");
        Player.Tap("Btn-Send");
        Player.Play(1);
        Assert.EndsWith("/feedback_api/userfeedback_api.php feedback=More cats&appname=Huebloom&language=English&appversion=1.0&platform=Google", Assert.Single(Player.System.Asked));
        Assert.Equal("Thank you for telling us!", Player.Find("txt_5starLoveGame")!.Get<Label>()!.Text);
        Player.Play(2);
        Assert.Equal(("SettingScreen", 3), (Player.Top, Kept("GivenNumberOfStar")));
    }

    [Fact]
    public void The_hand_comes_every_other_time_and_goes_when_a_star_is_touched()
    {
        Open();
        Player.Play(1);
        Assert.NotNull(Player.Find("star_5/Hand"));
        Tap("star_1", 0.1);
        Assert.Null(Player.Find("star_5/Hand"));
        Player.Key(Key.Escape);
        Player.Play(1);
        StackManager.Instance.SpawnUIScreen("StarForGame");
        Player.Play(2);
        Assert.Null(Player.Find("star_5/Hand"));
    }

    [Theory]
    [InlineData("RateForGame")]
    [InlineData("ReviewAndRatePopup")]
    public void Only_a_page_that_was_opened_counts_as_rated(string popup)
    {
        foreach (int opened in new[] { 0, 1 })
        {
            StackManager.Instance.SpawnUIScreen(popup);
            Player.Play(2.2);
            Tap("Btn_Rate", 1);
            Assert.Equal(("MainScreen", opened), (Player.Top, Kept("RateUsDone")));
            game.GiveAddresses();
        }
    }
}

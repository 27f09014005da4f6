using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Home;

/// <summary>The friends on the home screen, as a child sees, hears and touches them.</summary>
public sealed class FriendsTests : IDisposable
{
    private readonly TestGame game = new("--offline");

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private string[] Heard() => [.. Player.World.Speakers.TakeHeard().Select(heard => heard.Clip).Where(clip => clip is not ("pot-far" or "stir" or "painted-far" or "click"))];

    private string Doing(string puppet) => Player.Find(puppet)!.Get<Skeleton>()!.Player.Current!.Name;

    private void OpenGames()
    {
        Player.Tap("Btn-Colors");
        Player.Play(1.2);
        Assert.Equal(GamePlayButtonStatus.Colors, MainScreen.Instance.currentGamePlayButtonStatus);
    }

    [Fact]
    public void Pipkin_wakes_up_and_then_rests_greets_and_shows_the_games_in_turn()
    {
        var seen = new List<string>();
        Player.Play(0.4);
        Player.Find("MAinMenu_Lion")!.Get<Skeleton>()!.Player.Started += playing => seen.Add(playing.Name);
        Player.Play(50);
        Assert.Equal(
            "Idle Idle Showing_Alphabets Smiling Idle Idle Idle Idle Idle_EB Front_W_S_Hi Idle Idle Idle Showing_Alphabets Front_W_S_Hi",
            string.Join(' ', seen.Take(15)));
    }

    [Fact]
    public void Pipkin_greets_aloud_a_few_times_and_then_only_waves_until_he_is_touched()
    {
        Player.Play(80);
        Assert.Equal(3, Heard().Count(clip => clip == "LionIntrodSound"));
        Player.Play(60);
        Assert.DoesNotContain("LionIntrodSound", Heard());
        Player.Tap("MAinMenu_Lion");
        Player.Play(2);
        Assert.Contains("LionIntrodSound", Heard());
    }

    [Theory]
    [InlineData("MAinMenu_Lion", "LionIntrodSound", "pipkin-laugh")]
    [InlineData("Rabbit", "Rabbit_Hi", "dabbet-giggle")]
    [InlineData("GiraffeSkeleton", "toy-laugh-2", "toy-laugh-2")]
    public void Every_friend_answers_a_touch_once_however_often_it_is_touched(string friend, string first, string second)
    {
        Player.Play(9);
        Heard();
        foreach (string answer in new[] { first, second })
        {
            for (int touch = 0; touch < 5; touch++)
            {
                Player.Tap(friend);
                Player.Play(0.1);
            }
            Player.Play(3);
            Assert.Equal([answer], Heard());
        }
        AudioManager.Instance.SetSoundStatus(false);
        Player.Tap(friend);
        Player.Play(2);
        Assert.Empty(Heard());
    }

    [Fact]
    public void Beside_the_games_Dabbet_says_hello_from_a_corner_though_Pipkin_is_not_there_and_she_is_never_there_twice()
    {
        bool IsBesideGames() => Player.Find("Rabbit")!.Centre.Y > -320;
        game.Restart("--offline");
        Player.Play(4);
        OpenGames();
        Assert.True(IsBesideGames());
        bool IsInCorner() => Player.Find("Other_Spine") is { } other && other.Centre.X > -Player.World.Root.Size.X / 2 - 90;
        Assert.False(Player.PlayUntil(() => IsInCorner() && Player.Find("Rabbit")!.Centre.Y > -440, 11));
        Assert.True(IsInCorner());
        Assert.False(IsBesideGames());
        Player.Play(8);
        Assert.Contains("Rabbit_Hi", Heard());
        Assert.Null(Player.Find("Other_Spine"));
        Assert.True(IsBesideGames());
        Player.Play(30);
        Assert.DoesNotContain("Rabbit_Hi", Heard());
    }

    [Fact]
    public void Dabbet_greets_whoever_opens_a_view_also_after_minutes_at_the_doors()
    {
        game.Restart("--offline");
        Player.Play(100);
        OpenGames();
        Heard();
        Player.Play(8);
        Assert.Contains("Rabbit_Hi", Heard());
    }

    [Fact]
    public void Without_any_game_there_is_no_door_to_look_over()
    {
        foreach (var each in HomeGame.All) UserDataManager.Instance.SetPrefsValue(each.HiddenKey, "1");
        ConstantData.Instance.CheckToggleStatus();
        Player.Play(0.1);
        Assert.Null(Player.Find("Rabbit"));
        MainScreen.Instance.Node.Active = false;
        MainScreen.Instance.Node.Active = true;
        Player.Play(0.1);
        Assert.Null(Player.Find("Rabbit"));
        UserDataManager.Instance.SetPrefsValue(HomeGame.All[0].HiddenKey, "0");
        ConstantData.Instance.CheckToggleStatus();
        Assert.NotNull(Player.Find("Rabbit"));
    }

    [Fact]
    public void Back_at_the_doors_Dabbet_leaves_her_corner()
    {
        game.Restart("--offline");
        Player.Play(4);
        OpenGames();
        Player.PlayUntil(() => Player.Find("Other_Spine") != null, 20);
        Player.Play(0.2);
        Player.Tap("HomeButton");
        Player.Play(1);
        Assert.Null(Player.Find("Other_Spine"));
        Assert.Equal(RabbitMoving.instance!.BehindTheDoors, RabbitMoving.instance.Node.Position);
    }

    [Fact]
    public void Nobody_speaks_under_a_popup_or_comes_by_among_the_doors()
    {
        Player.Play(20);
        Assert.Null(Player.Find("Other_Spine"));
        StackManager.Instance.SpawnUIScreen("QuitConformPopup");
        Heard();
        Player.Play(40);
        Assert.DoesNotContain(Heard(), clip => clip != "home");
    }

    [Fact]
    public void The_giraffe_paints_a_flower_in_each_round_also_when_she_is_touched_in_between()
    {
        int Strokes() => Player.Find("Picture")!.Children.Count(stroke => stroke.Active);
        Player.Play(10);
        Player.Tap("GiraffeSkeleton");
        Player.PlayUntil(() => Doing("GiraffeSkeleton") == "P_Idle_3", 60);
        Assert.Equal(9, Strokes());
        Player.PlayUntil(() => Doing("GiraffeSkeleton") == "P_1", 5);
        Player.Play(1);
        Assert.Equal(0, Strokes());
        Player.PlayUntil(() => Doing("GiraffeSkeleton") == "P_Idle_2", 60);
        Assert.Empty(Player.Find("BoardParticleParent")!.Children);
        Assert.Equal(9, Strokes());
    }

    [Fact]
    public void The_giraffe_is_heard_at_her_first_pictures_and_then_leaves_the_child_in_peace()
    {
        int Pots() => Player.World.Speakers.TakeHeard().Count(heard => heard.Clip == "pot-far");
        Player.Play(60);
        Assert.InRange(Pots(), 4, 20);
        Player.Play(20);
        Pots();
        Player.Play(60);
        Assert.Equal(0, Pots());
    }

    [Fact]
    public void Dabbet_hops_across_a_board_once_while_nothing_can_be_touched()
    {
        var (board, rabbit) = BoardAndRabbit();
        board.Run(rabbit.RabbitPassWithJump());
        board.Run(rabbit.RabbitPassWithJump());
        float from = rabbit.Node.Centre.X;
        Player.Play(2.4);
        Assert.True(rabbit.Node.Shown);
        Assert.False(InputController.canInput);
        Assert.Equal(0, rabbit.Node.Centre.X, 1f);
        Player.Play(2.2);
        Assert.Equal(-from, rabbit.Node.Centre.X, 20f);
        Player.Play(0.2);
        Assert.False(rabbit.Node.Shown);
        Assert.True(InputController.canInput);
    }

    [Fact]
    public void A_board_that_closes_takes_Dabbet_along()
    {
        var (board, rabbit) = BoardAndRabbit();
        board.Run(rabbit.RabbitPassWithJump());
        Player.Play(1);
        board.Node.Destroy();
        GameUIController.Instance.EnableMainMenu();
        Player.Play(1);
        Assert.True(rabbit.Node.Shown);
        Assert.Equal(rabbit.BehindTheDoors, rabbit.Node.Position);
        Assert.True(rabbit.Node.Index < Player.Find("MainScreenHuebloomHomeButtonContainer")!.Index);
        Assert.True(InputController.canInput);
    }

    private (Component Board, RabbitMoving Rabbit) BoardAndRabbit()
    {
        Player.Play(4);
        GameUIController.Instance.DisableMainMenu(false);
        var board = new Node("Board");
        var owner = board.Add<ParticleComponent>();
        board.SetParent(GameUIController.Instance.UICanvas);
        StackManager.Instance.PushScreen(board);
        return (owner, RabbitMoving.instance!);
    }
}

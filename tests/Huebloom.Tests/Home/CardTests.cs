using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Content;

namespace Huebloom.Tests.Home;

/// <summary>Which cards a child sees, where they lie, and what they say.</summary>
public sealed class CardTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private static MainScreen Home => MainScreen.Instance;

    public void Dispose() => game.Dispose();

    private void Open(string door)
    {
        Player.Tap(door);
        Player.Play(1.1);
    }

    private List<Node> Cards() => [.. Home.Node.AllBelow<ModeButton>(hiddenToo: false).Select(card => card.Node)];

    [Fact]
    public void A_hidden_game_is_missing_for_one_child_only_and_leaves_no_gap()
    {
        Open("Btn-Shapes");
        var places = Cards().Select(card => card.Position).ToList();
        UserDataManager.Instance.SetPrefsValue("isTraceMode", "1");
        ConstantData.Instance.CheckToggleStatus();
        Assert.DoesNotContain(Cards(), card => card.Name == "Btn-TraceShape");
        Assert.Equal(places.Count - 1, Cards().Count);
        UserDataManager.Instance.CreateNewUserXML("Ben");
        UserContainEdit.LetPlay("Ben", isFromStart: false);
        Assert.Equal(places, Cards().Select(card => card.Position));
        foreach (var hidden in HomeGame.All)
        {
            Assert.InRange(Cards().Average(card => card.ScreenPosition.X), -3, 3);
            UserDataManager.Instance.SetPrefsValue(hidden.HiddenKey, "1");
            ConstantData.Instance.CheckToggleStatus();
        }
        Assert.Empty(Cards());
    }

    [Fact]
    public void The_card_of_a_game_that_nobody_has_drawn_yet_shows_a_present() =>
        Assert.Equal("GiftBox", new HomeGame("Undrawn", GamePlayButtonStatus.Shapes, "Undrawn").Picture?.Name);

    [Fact]
    public void A_door_whose_games_are_all_hidden_goes_and_the_others_close_up()
    {
        void Hide(string value, GamePlayButtonStatus kind)
        {
            foreach (var hidden in HomeGame.All.Where(game => game.View == kind)) UserDataManager.Instance.SetPrefsValue(hidden.HiddenKey, value);
            ConstantData.Instance.CheckToggleStatus();
            Player.Play(1.1);
        }
        float X(string door) => Player.Find(door)!.Centre.X;
        float[] all = [X("Btn-Colors"), X("Btn-Shapes"), X("Btn-Fun")];
        Open("Btn-Shapes");
        Hide("1", GamePlayButtonStatus.Shapes);
        Assert.Equal((GamePlayButtonStatus.Home, null), (Home.currentGamePlayButtonStatus, Player.Find("Btn-Shapes")));
        Assert.Equal(all[1], (X("Btn-Colors") + X("Btn-Fun")) / 2, 1f);
        Assert.Equal((all[1] - all[0]) / 2, all[1] - X("Btn-Colors"), 1f);
        Hide("0", GamePlayButtonStatus.Shapes);
        Assert.Equal(all, new[] { X("Btn-Colors"), X("Btn-Shapes"), X("Btn-Fun") });
    }

    [Fact]
    public void However_many_cards_there_are_none_lies_on_another()
    {
        Assert.Equal([new(280, -225), new Vector2(480, -225)], Enumerable.Range(0, 2).Select(card => CardPlaces.Of(card, 2)));
        for (int count = 1; count <= 19; count++)
        {
            var places = Enumerable.Range(0, count).Select(card => CardPlaces.Of(card, count)).ToList();
            foreach (var (one, other) in places.SelectMany((one, i) => places.Skip(i + 1).Select(other => (one, other))))
                Assert.True(Math.Abs(one.X - other.X) > 190 || Math.Abs(one.Y - other.Y) > 210, $"{one} and {other} of {count}");
        }
    }

    [Fact]
    public void The_water_slide_is_new_to_each_child_until_it_has_played()
    {
        Open("Btn-Fun");
        Assert.NotNull(Player.Find("Btn-WaterSlide/Icons/AlertIcon"));
        Assert.Null(Player.Find("Btn-HammerMode/Icons/AlertIcon"));
        Player.Tap("Btn-WaterSlide");
        Player.Play(1.2);
        StackManager.Instance.LoadMainMenuFromGameplay();
        Player.Play(0.1);
        Assert.Null(Player.Find("Btn-WaterSlide/Icons/AlertIcon"));
        UserDataManager.Instance.CreateNewUserXML("Ben");
        UserContainEdit.LetPlay("Ben", isFromStart: false);
        Assert.NotNull(Player.Find("Btn-WaterSlide/Icons/AlertIcon"));
    }

    [Fact]
    public void A_game_that_does_not_arrive_is_told_and_can_be_tried_again()
    {
        Open("Btn-Fun");
        var icons = Player.Find("Btn-CarMode")!.GetBelow<PackIcons>()!;
        icons.Pack = "mode_rocket";
        Home.SetDownloadingIcons();
        var store = new SlowStore();
        PackStore.Instance.Source = store;
        Player.Tap("Btn-CarMode");
        Assert.Equal("NoInternetConnectionErrorPopup", Player.Top);
        StackManager.Instance.Close();
        Player.Play(0.6);

        Player.World.Device.Online = true;
        for (int press = 1; press <= 2; press++)
        {
            store.HoldIndex();
            Assert.NotNull(Player.Find("Btn-CarMode/Icons/DownloadIcon"));
            Player.Tap("Btn-CarMode");
            Assert.NotNull(Player.Find("Btn-CarMode/Icons/ProgressIcon"));
            Assert.Equal("MainScreen", Player.Top);
            store.FailIndex();
            Assert.True(Player.PlayUntil(() => Player.Top == "CommonPopup", 5));
            Assert.Null(Player.Find("Btn-CarMode/Icons/ProgressIcon"));
            StackManager.Instance.Close();
            Player.Play(0.6);
        }
        GameAssetManager.Instance.AddAssetBundle("mode_rocket");
        Assert.NotNull(Player.Find("Btn-CarMode/Icons/AlertIcon"));
    }
}

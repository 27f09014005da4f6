using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Home;

/// <summary>The home screen as a child finds it: doors, cards, and a way into every game and out again.</summary>
public sealed class HomeScreenTests : IDisposable
{
    private readonly TestGame game = new("--offline");

    private Player Player => game.Player;

    private static MainScreen Home => MainScreen.Instance;

    private string CardsInView => string.Join(", ", Player.World.Root.AllBelow<ModeButton>(hiddenToo: false).Select(card => card.Game.Name));

    public void Dispose() => game.Dispose();

    private void Tap(string name, double wait = 1.1)
    {
        Player.Tap(name);
        Player.Play(wait);
    }

    [Fact]
    public void A_door_opens_once_and_as_soon_as_home_is_there()
    {
        Player.Play(0.1);
        Player.Tap("Btn-Colors");
        Player.Play(0.6);
        Player.Tap("Btn-Fun");
        Assert.Equal(GamePlayButtonStatus.Home, Home.currentGamePlayButtonStatus);
        Player.Play(1);
        Assert.Equal("FillColor, CreatePairOFColor, LearnColor, FishColorMode, HammerColorMode, FillTheColorMode, MatchTheColorMode", CardsInView);
        Tap("HomeButton");
        Assert.Equal("", CardsInView);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2400, 1080)]
    public void Every_button_can_be_seen_and_touched_in_every_view(int width, int height)
    {
        Player.World.Device.Resize(width, height);
        Player.World.Keys.Set("IsFirstTimeUserAdd", 1);
        game.GiveAddresses();
        Player.Play(3.2);
        foreach (string door in new[] { "", "Btn-Colors", "Btn-Shapes", "Btn-Fun" })
        {
            if (door != "") Tap(door, 1.3);
            var buttons = Home.Node.AllBelow<Selectable>(hiddenToo: false).ToList();
            Assert.InRange(buttons.Count, 12, 20);
            foreach (var button in buttons)
            {
                var node = button.Node;
                Assert.True(Player.World.Scene.Hit(node.Centre)?.GetAbove<Selectable>() == button, $"{node.Name} lies under {Player.World.Scene.Hit(node.Centre)} in {door} at {width}");
                var corner = Vector2.Abs(node.Centre) + node.Size / 2;
                var half = Player.World.Root.Size / 2;
                Assert.True(corner.X <= half.X && corner.Y <= half.Y, $"{node.Name} leaves the screen in {door} at {width}");
            }
            if (door != "") Tap("HomeButton");
        }
    }

    [Fact]
    public void Arrow_keys_lead_from_anywhere_to_everywhere()
    {
        Player.Play(3.2);
        foreach (string door in new[] { "", "Btn-Colors", "Btn-Shapes", "Btn-Fun" })
        {
            if (door != "") Tap(door, 1.3);
            var buttons = Home.Node.AllBelow<Selectable>(hiddenToo: false).ToList();
            foreach (var start in buttons)
            {
                var reached = new HashSet<Selectable> { start };
                for (var next = new Queue<Selectable>(reached); next.TryDequeue(out var button);)
                {
                    button.Select();
                    Player.Play(1 / 60.0);
                    foreach (var way in Enum.GetValues<Direction>())
                        if (button.Neighbour(way) is { } found && reached.Add(found)) next.Enqueue(found);
                }
                Assert.True(buttons.All(reached.Contains), $"from {start.Node.Name} in {door} no key leads to {string.Join(", ", buttons.Except(reached).Select(left => left.Node.Name))}");
            }
            if (door != "") Tap("HomeButton");
        }
    }

    [Fact]
    public void Every_card_opens_its_game_and_the_child_comes_back_to_the_same_cards()
    {
        Player.Play(3.2);
        foreach (var (door, view) in new[] { ("Btn-Colors", GamePlayButtonStatus.Colors), ("Btn-Shapes", GamePlayButtonStatus.Shapes), ("Btn-Fun", GamePlayButtonStatus.Funs) })
        {
            Tap(door);
            foreach (var each in HomeGame.All.Where(each => each.View == view))
            {
                Player.Tap("Btn-" + each.Name);
                Player.Tap("Btn-" + HomeGame.All.Last(other => other.View == view).Name);
                Player.Play(1.4);
                Assert.Equal((each.Screen, false, each), (Player.Top, Home.Node.Shown, StackManager.Instance.PeekScreen()?.Get<PlayScreen>()?.Card));
                GoHome(each.Name);
                Assert.Equal((view, false), (Home.currentGamePlayButtonStatus, each.IsNew));
                Assert.Null(Player.Find($"Btn-{each.Name}/Icons/AlertIcon"));
            }
            Tap("HomeButton");
        }
    }

    private void GoHome(string from)
    {
        Assert.True(Player.PlayUntil(() => InputController.canInput, 10), $"{from} never lets the child in");
        Player.Key(Key.Escape);
        Player.Key(Key.Escape);
        Assert.True(Player.PlayUntil(() => Player.Top == "MainScreen" && InputController.canInput, 4), $"{from} keeps the child");
        // Pipkin's loading screen goes.
        Player.Play(1.5);
    }
}

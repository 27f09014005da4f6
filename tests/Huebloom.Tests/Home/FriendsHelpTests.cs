using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Home;

/// <summary>The first help, as a family and its keyboard meet it.</summary>
public sealed class FriendsHelpTests : IDisposable
{
    private readonly Games game = new("--offline");

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Any_key_and_any_touch_end_the_keyboard_help_but_only_when_it_is_in_front()
    {
        Player.World.Keys.Set("AppLaunchCountForHelp", 3);
        Player.Play(4);
        foreach (var end in new Action[] { () => Player.Key(Key.A), () => Player.Key(Key.Escape), () => Player.Tap("KeyBoardIntialHelp") })
        {
            StackManager.Instance.SpawnUIScreen("KeyBoardIntialHelp");
            StackManager.Instance.SpawnUIScreen("CommonPopup");
            Player.Play(0.6);
            Player.Key(Key.A);
            Assert.Equal("CommonPopup", Player.Top);
            Player.Tap("Btn-Close");
            Player.Play(1);
            Assert.Equal("KeyBoardIntialHelp", Player.Top);
            end();
            Player.Play(0.1);
            Assert.Equal("MainScreen", Player.Top);
            Player.Play(0.6);
        }
    }
}

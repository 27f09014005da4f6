/*
 * Follows home through two screens that take its place one after the other: it leaves the tree
 * while they are open and returns with its track after a single close.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>Screens that take the place of home without being a game, such as Pipkin's room.</summary>
public class HomesPlaceTests
{
    [Fact]
    public void Home_is_back_with_its_music_when_the_last_of_them_is_closed()
    {
        using var game = TestGame.AtHome();
        var (player, screens) = (game.Player, StackManager.Instance);
        screens.SpawnUIScreen("FishingMode_GamePlay");
        // Silence now makes the last assertions meaningful: the music can play at the end only if
        // closing starts it again.
        AudioManager.Instance.StopBackgroundMusicinOurStory();
        player.Play(2);
        Assert.Null(player.Find("MainScreen"));
        // The fishing screen is replaced, not covered, so the one Close below leads home and not
        // back to it.
        screens.ReplaceScreen("Mode_Car");
        player.Play(1);
        Assert.Equal(("Mode_Car", null), (player.Top, player.Find("MainScreen")));
        Assert.Null(player.Find("FishingMode_GamePlay"));
        screens.Close();
        player.Play(2);
        Assert.Equal("MainScreen", player.Top);
        Assert.NotNull(player.Find("MainScreen"));
        Assert.True(BgmusicChange.instance!.BgSource.IsPlaying);
        Assert.Equal("home", BgmusicChange.instance.BgSource.Clip!.Name);
    }
}

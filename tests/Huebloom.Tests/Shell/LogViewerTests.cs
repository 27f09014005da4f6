/*
 * Checks the log window, which exists when the game is started for its makers: a long touch or a
 * reported exception opens it, and it then lists what is written until it is switched off. The
 * tests hold a point of home, write through Log and count the children of the list.
 */
using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>The log on the screen, which only makers of the game ever see.</summary>
public class LogViewerTests
{
    private static readonly Vector2 Meadow = new(0, -300);

    /// <summary>
    /// A closed window has no list to find and counts as zero.
    /// </summary>
    private static int Lines(Player player) => player.Find("LogViewer/Window/List/ScrollView/Content")?.Children.Count ?? 0;

    private static void Hold(Player player, double seconds)
    {
        player.Press(Meadow);
        player.Play(seconds);
        player.Release();
        player.Play(0.1);
    }

    [Fact]
    public void A_touch_of_three_seconds_opens_it_and_it_gathers_what_is_written()
    {
        using var game = TestGame.AtHome("--makers");
        var player = game.Player;
        Hold(player, 2.9);
        // Two touches of 2.9 seconds must not add up to one long enough.
        Hold(player, 2.9);
        Log.Info("not seen");
        player.Play(0.1);
        Assert.Null(player.Find("LogViewer/Window"));
        Hold(player, 3.1);
        Assert.Equal(1, Lines(player));
        Log.Info("<b>seen</b>");
        player.Play(0.1);
        // The tags stay in the text as they were written.
        Assert.Equal("<b>seen</b>", player.Find("logTxt")!.Get<Label>()!.Text);
        player.Tap("LogItem");
        // The count is one again, as it was before the line was written and tapped.
        Assert.Equal(1, Lines(player));
        for (int line = 0; line < 100; line++) Log.Info($"line {line}");
        player.Play(0.1);
        // A hundred more lines leave between 50 and 60 in the list, so older ones have to go as
        // new ones come.
        Assert.InRange(Lines(player), 50, 60);
        player.Tap("Btn-Off");
        Log.Info("not seen");
        player.Play(0.1);
        Assert.Null(player.Find("LogViewer/Window"));
    }

    [Fact]
    public void An_exception_opens_it_with_the_way_to_its_place()
    {
        using var game = TestGame.AtHome("--makers");
        Log.Problem(new InvalidOperationException("broken"), "here");
        game.Player.Play(0.1);
        Assert.Contains("broken", game.Player.Find("logTxt")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Families_never_see_it()
    {
        using var game = TestGame.AtHome();
        // Both ways of opening are tried, and even the outer node has to be missing, not just its
        // window.
        Hold(game.Player, 4);
        Log.Problem(new InvalidOperationException("broken"), "here");
        game.Player.Play(0.1);
        Assert.Null(game.Player.Find("LogViewer"));
    }
}

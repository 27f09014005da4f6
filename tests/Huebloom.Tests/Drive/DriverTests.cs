using Huebloom.Drive;

namespace Huebloom.Tests.Drive;

public sealed class DriverTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_line_gets_one_line_back_that_says_whether_it_went_well()
    {
        var driver = new Driver(game.Player);
        string shot = Path.Combine(game.Folder, "shot.png");
        string[] well =
        [
            "top", "wait 0.1", "until MainScreen 1", "get MainScreen", "tree", "tree MainScreen", "tree MainScreen 1", "heard", "size 1024 768", "key escape", "key 5", "wait 1", "key Escape", "wait 1",
            "press 0,0", "move 9,9", "release", "press -9.5,0 3", "release 3", "drag 0,0 100,-50 0.2", "type abc", "device some", "child some", "network off", "network on", "focus off", "focus on",
            "pause on", "wait 1", "pause off", "monkey 2", $"shot {shot}",
        ];
        string[] badly =
        [
            "dance", "wait -1", "wait NaN", "key 99", "press NaN,0", "wait", "wait long", "until", "until MainScreen", "until Nobody 0.1", "get", "get Nobody", "tree Nobody", "tap", "tap Nobody", "tap 5000,5000", "key", "key Nope", "press", "press 1", "release x",
            "drag", "drag 0,0", "drag 0,0 0.3", "drag Nobody 0,0 1", "size", "size 9", "size 0 0", "focus", "pause maybe", "monkey", "shot", $"shot {shot}/inside.png",
        ];
        Assert.All(well, line => Assert.Matches("^ok( .*)?$", driver.Do(line)));
        Assert.All(badly, line => Assert.Matches("^no .+$", driver.Do(line)));
        Assert.True(File.Exists(shot));
    }

    [Fact]
    public void A_game_that_was_left_answers_no_more()
    {
        var driver = new Driver(game.Player);
        foreach (string line in new[] { "key Escape", "wait 1", "tap Btn-Yes", "wait 1" }) Assert.StartsWith("ok", driver.Do(line));
        Assert.Equal("no the game has ended", driver.Do("wait 1"));
    }

    [Fact]
    public void A_tap_says_what_was_hit()
    {
        var driver = new Driver(game.Player);
        Assert.EndsWith("/Btn-Shapes", driver.Do("tap Btn-Shapes"));
        Assert.Equal("ok MainScreen", driver.Do("top"));
    }
}

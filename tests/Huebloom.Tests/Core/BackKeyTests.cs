using Huebloom.Engine;

namespace Huebloom.Tests.Core;

public class BackKeyTests
{
    [Fact]
    public void Escape_at_home_asks_before_quitting_and_takes_the_question_back()
    {
        using var game = new Games();
        game.Player.Play(3.1);
        game.Player.Key(Key.Escape);
        Assert.Equal("QuitConformPopup", game.Player.Top);
        game.Player.Play(0.5);
        game.Player.Key(Key.Escape);
        Assert.Equal("MainScreen", game.Player.Top);
    }
}

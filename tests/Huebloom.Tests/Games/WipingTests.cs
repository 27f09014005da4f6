using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

/// <summary>A child of two doesn't tap: its finger comes down and wipes on.</summary>
public class WipingTests
{
    [Theory]
    [InlineData("MatchTheShapeMode", "card-open")]
    [InlineData("FillTheColorMode", "pot")]
    [InlineData("FishColorMode", "right", "wrong-2")]
    public void What_a_finger_comes_down_on_is_touched_also_when_it_wipes_on(string card, params string[] answers)
    {
        using var game = new TestGame("--screen", card);
        var player = game.Player;
        player.Play(14);
        player.World.Speakers.TakeHeard();
        var thing = player.World.Root.AllBelow<Button>(hiddenToo: false).First(button => button.AtOnce && Math.Abs(button.Node.Centre.X) < 500).Node.Centre;
        player.Drag(thing, thing + new Vector2(-60, 200), 0.3);
        Assert.Contains(player.World.Speakers.TakeHeard(), heard => answers.Contains(heard.Clip));
    }
}

using Huebloom.Tests.Rewards;

namespace Huebloom.Tests.Sound;

/// <summary>A toddler's tap has opened something, and then the toddler ran away.</summary>
public class LeftAloneTests
{
    [Fact]
    public void The_giraffe_at_home_paints_on_in_silence()
    {
        using var game = TestGame.AtHome();
        AssertFallsSilent(game);
    }

    [Fact]
    public void Dabbet_looks_at_the_stickers_in_silence()
    {
        using var game = new TestGame();
        _ = new Reward<CollectSticker>(game.Player);
        AssertFallsSilent(game);
    }

    private static void AssertFallsSilent(TestGame game)
    {
        game.Player.Play(60);
        Assert.NotEmpty(game.Player.World.Speakers.TakeHeard());
        game.Player.Play(140);
        game.Player.World.Speakers.TakeHeard();
        game.Player.Play(600);
        Assert.Empty(game.Player.World.Speakers.TakeHeard());
    }
}

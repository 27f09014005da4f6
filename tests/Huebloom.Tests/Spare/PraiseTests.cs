namespace Huebloom.Tests.Spare;

public class PraiseTests
{
    [Fact]
    public void Ten_words_of_praise_are_all_heard_before_one_comes_again()
    {
        using var game = new TestGame();
        game.Player.Play(0.1);
        game.Player.World.Speakers.TakeHeard();
        for (int call = 0; call < 11; call++)
        {
            GamePlaySounds.Instance.PlayCorrectMotivationSound();
            game.Player.Play(2);
        }
        string[] heard = [.. game.Player.World.Speakers.TakeHeard().Where(heard => heard.Source == "Praise").Select(heard => heard.Clip)];
        Assert.Equal(11, heard.Length);
        Assert.Equal(10, heard.Take(10).Distinct().Count());
        Assert.Equal(heard[0], heard[10]);
    }
}

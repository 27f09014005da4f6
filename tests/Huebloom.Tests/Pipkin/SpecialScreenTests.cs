using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Play;

namespace Huebloom.Tests.Pipkin;

/// <summary>Pipkin's show after every third level.</summary>
public class SpecialScreenTests
{
    private static void FinishThirdLevel(Player player, TinyGame tiny)
    {
        GameUIController.Instance.LevelCompleteCount = 2;
        tiny.Told.Clear();
        tiny.Finish();
        player.Play(0.6);
        player.Tap("NextButton");
        player.Play(0.1);
    }

    /// <summary>Plays the show to its end; gives back how long it took and what was seen of him.</summary>
    private static (double Seconds, _PipkinState Act) Watch(Player player)
    {
        double begin = player.Seconds;
        var act = _PipkinState.None;
        while (ScreenManager.Instance.checkPreiousScreen() && player.Seconds < begin + 30)
        {
            Assert.False(InputController.canInput);
            Assert.Null(player.Find("Slider"));
            player.Key(Key.Escape);
            player.Play(0.1);
            if (player.Find("Pipkin_Vx")?.Get<ManagePipkinParent>() is { } pipkin) act = pipkin._currentPipkinState;
        }
        return (player.Seconds - begin, act);
    }

    [Theory]
    [InlineData("EN", "count123", "pickaboo")]
    [InlineData("IT", "count123_it", "pickaboo_it")]
    public void Three_shows_bring_all_three_acts_and_each_lets_the_game_go_on_by_itself(string language, params string[] said)
    {
        using var game = new TestGame();
        var player = game.Player;
        SpokenLanguage.Instance.Choose(LocaleManager.Instance.GetLocaleFromCode(language)!);
        Assert.True(player.PlayUntil(() => SpokenLanguage.Instance.Spoken.languageLocale == language, 20));
        var tiny = TinyGame.Begin(player);
        var seen = new HashSet<_PipkinState>();
        for (int show = 0; show < 3; show++)
        {
            FinishThirdLevel(player, tiny);
            var (seconds, act) = Watch(player);
            Assert.InRange(seconds, 8, 20);
            Assert.True(seen.Add(act));
            player.Play(2);
            Assert.Equal(["board gone", "counted", "next board"], tiny.Told);
            Assert.True(InputController.canInput);
            Assert.Null(player.Find("Pipkin_Vx"));
            Assert.Equal("Mode3-MatchTheShape", player.Top);
        }
        Assert.Equal([_PipkinState.Jump, _PipkinState.BalloonRelease, _PipkinState.PeekBoo], seen.Order());
        Assert.Subset(player.World.Speakers.TakeHeard().Select(clip => clip.Clip).ToHashSet(), said.ToHashSet());
    }

    [Fact]
    public void Without_sound_he_performs_at_the_same_pace_in_silence()
    {
        double[] seconds = [.. new[] { true, false }.Select(sound =>
        {
            using var game = new TestGame();
            var tiny = TinyGame.Begin(game.Player);
            AudioManager.Instance.SetSoundStatus(sound);
            FinishThirdLevel(game.Player, tiny);
            game.Player.World.Speakers.TakeHeard();
            double length = Watch(game.Player).Seconds;
            Assert.Equal(sound, game.Player.World.Speakers.TakeHeard().Any(clip => clip.Source == "Pipkin_Vx"));
            return length;
        })];
        Assert.Equal(seconds[0], seconds[1], 3);
    }
}

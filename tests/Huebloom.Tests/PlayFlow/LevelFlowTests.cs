using Huebloom.Drive;

namespace Huebloom.Tests.PlayFlow;

public class LevelFlowTests
{
    private static readonly string[] OneLevel = ["hints off", "board gone", "counted", "next board"];

    private static TinyGame Begin(Player player)
    {
        player.Play(0.5);
        var tiny = TinyGame.Open();
        player.Play(0.5);
        return tiny;
    }

    private static void FinishLevel(Player player, TinyGame tiny)
    {
        tiny.Finish();
        player.Play(0.6);
        player.Tap("NextButton");
        player.Play(0.1);
    }

    [Fact]
    public void Next_leads_from_board_to_board_once_however_often_it_is_pressed()
    {
        using var game = new Games();
        var tiny = Begin(game.Player);
        tiny.Finish();
        game.Player.Play(0.6);
        for (int tap = 0; tap < 4; tap++) game.Player.Tap(game.Player.Find("NextButton")!.Centre);
        Assert.Null(game.Player.Find("Slider"));
        game.Player.Play(2);
        Assert.Equal(OneLevel, tiny.Told);
        Assert.Equal(1, GameUIController.Instance.LevelCompleteCount);
        Assert.True(InputController.canInput);
        Assert.NotNull(game.Player.Find("Slider"));
        Assert.Null(game.Player.Find("NextButton"));
    }
}

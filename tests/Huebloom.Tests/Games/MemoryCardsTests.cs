using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class MemoryCardsTests
{
    private static TestGame Open(string screen = "MatchTheColorMode")
    {
        var game = new TestGame("--screen", screen);
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player) => Assert.True(player.PlayUntil(() => InputController.canInput && Cards().All(IsClosed), 8));

    private static MemoryMatchInfo[] Cards() => [.. World.Current.Root.AllBelow<MemoryMatchInfo>()];

    private static MemoryMatchInfo[] Pair(int number) => [.. Cards().Where(card => card.PairId == number)];

    private static bool IsClosed(MemoryMatchInfo card) => card.Node.Below("closeTab")!.Alpha == 1 && card.Node.Below("openTab")!.Alpha == 0;

    private static string[] Heard(Player player) => [.. player.World.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip))];

    private static void Turn(Player player, MemoryMatchInfo first, MemoryMatchInfo second)
    {
        player.Tap(first.Node.Centre);
        player.Play(0.55);
        player.Tap(second.Node.Centre);
    }

    private static bool HandPointsAt(Player player, MemoryMatchInfo card) => player.Find("HandHelp") is { } hand && (hand.ScreenPosition - card.Node.Centre).Length() < 1;

    [Theory]
    [InlineData("MatchTheColorMode", "Find the same color cards", 10)]
    [InlineData("MatchTheShapesMode", "Find the same shape cards", 13)]
    public void Six_cards_show_three_pictures_and_close(string screen, string instruction, int pictures)
    {
        using var game = new TestGame("--screen", screen);
        var player = game.Player;
        player.Play(4.4);
        Assert.Equal(pictures, World.Current.Root.GetBelow<MemoryCards>()!.lstModeImages.DistinctBy(picture => picture.Name).Count());
        Assert.Equal([2, 2, 2], Cards().GroupBy(card => (card.PairId, card.Node.Name)).Select(pair => pair.Count()));
        Assert.DoesNotContain(Cards(), IsClosed);
        player.Tap(Cards()[0].Node.Centre);
        player.Play(1.15);
        Assert.All(Cards(), card => Assert.True(IsClosed(card)));
        string[] said = Heard(player);
        Assert.Contains(instruction, said);

        var pair = Pair(1);
        Turn(player, pair[0], pair[1]);
        player.Play(2);
        Assert.Contains(pair[0].Node.Name, Heard(player));
        Assert.All(pair, card => Assert.True(card.isCorrect && !IsClosed(card)));
    }

    [Fact]
    public void Two_different_cards_turn_back_and_can_be_tried_again()
    {
        using var game = Open();
        var player = game.Player;
        var (one, other) = (Pair(1)[0], Pair(2)[0]);
        player.Tap(one.Node.Centre);
        player.Play(0.55);
        Assert.Null(player.Find("touch_sparkles"));
        player.Tap(one.Node.Centre);
        Assert.True(one.isOpen, "a second tap leaves it open");
        Assert.NotNull(player.Find("touch_sparkles"));
        player.Tap(other.Node.Centre);
        player.Play(1.45);
        Assert.False(IsClosed(one) || IsClosed(other));
        player.Play(0.2);
        Assert.True(IsClosed(one) && IsClosed(other));
        player.Play(0.4);
        Turn(player, one, Pair(1)[1]);
        Assert.True(one.isCorrect);
    }

    [Fact]
    public void After_three_misses_a_hand_shows_a_pair_one_card_after_the_other()
    {
        using var game = Open();
        var player = game.Player;
        for (int miss = 0; miss < 3; miss++)
        {
            Assert.Null(player.Find("HandHelp"));
            Turn(player, Pair(1)[0], Pair(2)[0]);
            player.Play(2.05);
        }
        player.Play(0.4);
        var first = Cards()[0];
        var twin = Pair(first.PairId).Single(card => card != first);
        Assert.True(HandPointsAt(player, first));
        player.Tap(first.Node.Centre);
        player.Play(0.4);
        Assert.True(HandPointsAt(player, twin));
        player.Tap(twin.Node.Centre);
        player.Play(0.1);
        Assert.True(first.isCorrect);
        Assert.Null(player.Find("HandHelp"));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_first_time_a_hand_comes_by_itself_unless_hints_are_off(bool hints)
    {
        using var game = new TestGame("--screen", "MatchTheColorMode");
        ConstantData.IsShowHintEverytime.Value = hints;
        game.Player.Play(6);
        Assert.Equal(hints, game.Player.Find("HandHelp") != null);
        game.Restart("--screen", "MatchTheColorMode");
        game.Player.Play(8);
        Assert.Null(game.Player.Find("HandHelp"));
    }

    [Fact]
    public void Three_pairs_finish_the_board_and_a_certificate_that_waits_does_not_end_the_game()
    {
        using var game = Open();
        var player = game.Player;
        foreach (int pair in new[] { 1, 2, 3 })
        {
            Turn(player, Pair(pair)[0], Pair(pair)[1]);
            player.Play(4.1);
        }
        player.World.Keys.Set("isCertificateUnlockPopupShow", 1);
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 3));
        player.Play(0.5);
        player.Tap("NextButton");
        Assert.True(player.PlayUntil(() => player.Top == "CertificateGetPopup", 4));
        Assert.True(player.PlayUntil(() => InputController.canInput && player.Top == "MatchTheColorMode", 20));
        Assert.All(Cards(), card => Assert.True(IsClosed(card) && !card.isCorrect));
    }

    [Fact]
    public void Who_is_wrong_at_once_after_a_pair_has_heard_what_it_was()
    {
        using var game = Open();
        var player = game.Player;
        Turn(player, Pair(1)[0], Pair(1)[1]);
        foreach (var card in new[] { Pair(2)[0], Pair(3)[0] })
            for (int tap = 0; tap < 60 && !card.isOpen; tap++) player.Tap(card.Node.Centre);
        Assert.Contains(Pair(1)[0].Node.Name, Heard(player));
    }

    [Fact]
    public void A_toddler_who_taps_on_solved_cards_gets_on()
    {
        using var game = Open();
        var player = game.Player;
        for (int number = 1; number <= 3; number++)
        {
            Turn(player, Pair(number)[0], Pair(number)[1]);
            player.Play(4.1);
        }
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 3));
        player.Play(1);
        for (int tap = 0; tap < 4; tap++)
        {
            player.Tap(Cards()[0].Node.Centre);
            player.Play(0.4);
        }
        Assert.Null(player.Find("NextButton"));
    }
}

using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.GrownUps;

/// <summary>The gate before everything that is meant for grown-ups.</summary>
public sealed class GateTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private string Shown => string.Concat(Player.Find("Boxes")!.AllBelow<Label>(hiddenToo: false).Select(digit => digit.Text));

    public void Dispose() => game.Dispose();

    private void Open(ScreenToOpen target)
    {
        ConstantData._ScreenToOpen.Value = target;
        StackManager.Instance.SpawnUIScreen("GrownUpScreen");
        Player.Play(1);
    }

    private void Type(string digits)
    {
        foreach (char digit in digits) Player.Key(Key.D0 + (digit - '0'));
    }

    /// <summary>Reads the question as a grown-up does.</summary>
    private string Answer() => Gate.AnswerOn(Player);

    [Fact]
    public void The_digits_of_the_words_lead_to_the_settings()
    {
        Player.Tap("Btn-Setting");
        Player.Play(2);
        string answer = Answer();
        Assert.Equal(4, answer.Length);
        Type(answer);
        Assert.Equal(("GrownUpScreen", answer), (Player.Top, Shown));
        Player.Play(0.25);
        Assert.Equal("SettingScreen", Player.Top);
        Assert.Null(Player.Find("GrownUpScreen"));
        Assert.Equal(1, Player.World.Keys.GetInt("LaunchCountUpdate"));
    }

    [Theory]
    [InlineData("EN", GateQuestionKind.Words, true)]
    [InlineData("AR", GateQuestionKind.Words, false)]
    [InlineData("AR", GateQuestionKind.Times, true)]
    public void Each_digit_stands_below_its_word_and_numbers_are_written_from_the_left(string language, GateQuestionKind kind, bool isFromLeft)
    {
        LocaleManager.Instance.ChangeLocale(language);
        GateQuestion.Kind = kind;
        Open(ScreenToOpen.Home);
        var boxes = Player.Find("Boxes")!;
        Assert.Equal(isFromLeft, !boxes.IsReversed);
        if (kind == GateQuestionKind.Words) Assert.Equal(isFromLeft, boxes.Children[0].Centre.X < boxes.Children[1].Centre.X);
    }

    [Fact]
    public void Wrong_digits_shake_and_go_and_the_question_stays()
    {
        Open(ScreenToOpen.Home);
        string answer = Answer(), wrong = answer == "5555" ? "6666" : "5555";
        foreach (char digit in wrong) Player.Tap(Player.Find("GrownUpScreen")!.AllBelow<Button>().Single(key => key.Node.Child("Digit")?.Get<Label>()!.Text == digit.ToString()).Node.Centre);
        Type(answer);
        Player.Play(0.5);
        Assert.Equal(wrong, Shown);
        Player.Play(1);
        Assert.Equal(("", answer, "GrownUpScreen"), (Shown, Answer(), Player.Top));
        Type(answer[..3]);
        Player.Key(Key.Backspace);
        Assert.Equal(answer[..2], Shown);
        Type(answer[2..]);
        Player.Play(0.3);
        Assert.Equal("SettingScreen", Player.Top);
    }

    [Fact]
    public void A_right_answer_that_comes_while_input_is_locked_counts_when_the_lock_ends()
    {
        Open(ScreenToOpen.Home);
        InputController.Instance.DisableInputForDelay(1);
        Type(Answer());
        Player.Play(0.5);
        Assert.Equal("GrownUpScreen", Player.Top);
        Player.Play(0.5);
        Assert.Equal("SettingScreen", Player.Top);
    }

    [Theory]
    [InlineData(GateQuestionKind.Plus, 6, 13)]
    [InlineData(GateQuestionKind.Minus, 1, 8)]
    [InlineData(GateQuestionKind.Times, 6, 20)]
    public void Sums_are_small_and_squares_are_never_asked(GateQuestionKind kind, int least, int most)
    {
        for (int time = 0; time < 200; time++)
        {
            var question = GateQuestion.Ask(kind);
            Assert.InRange(int.Parse(question.Answer), least, most);
            string[] words = question.Text!.Split(' ');
            if (kind == GateQuestionKind.Times) Assert.NotEqual(words[0], words[2]);
        }
        GateQuestion.Kind = kind;
        Open(ScreenToOpen.Home);
        Type(Answer());
        Player.Play(0.3);
        Assert.Equal("SettingScreen", Player.Top);
    }

    [Theory]
    [InlineData("0")]
    [InlineData("7")]
    [InlineData("x")]
    public void A_kind_of_question_that_there_is_not_counts_as_words(string stored)
    {
        game.Player.World.Keys.Set("GrownUpNumtype", stored);
        Assert.Equal(GateQuestionKind.Words, GateQuestion.Kind);
    }

    [Fact]
    public void The_question_is_asked_in_the_languages_of_the_game_and_of_the_computer()
    {
        game.Restart("--offline", "--language", "de");
        Player.Play(4);
        Open(ScreenToOpen.Home);
        string english = Player.Find("RandomPassword")!.Get<Label>()!.Text, german = Player.Find("RandomPassword_English")!.Get<Label>()!.Text;
        Assert.Equal((Gate.Read(english, "EN"), 4), (Gate.Read(german, "DE"), Gate.Read(german, "DE").Length));
        StackManager.Instance.Close();
        LocaleManager.Instance.ChangeLocale("DE");
        Open(ScreenToOpen.Home);
        Assert.Null(Player.Find("RandomPassword_English"));
    }

    [Fact]
    public void Links_open_only_where_there_is_a_page()
    {
        Open(ScreenToOpen.HomeYoutube);
        Type(Answer());
        Player.Play(1);
        Assert.Equal(("MainScreen", 0), (Player.Top, Player.System.Asked.Count));
        game.GiveAddresses();
        Player.Play(2);
        Open(ScreenToOpen.HomeYoutube);
        Type(Answer());
        Player.Play(1);
        Assert.Equal(["open https://huebloom.example/videos"], Player.System.Asked);
    }

    [Fact]
    public void A_toddler_who_has_hit_the_button_is_soon_back_at_the_games_and_nobody_speaks_any_more()
    {
        Open(ScreenToOpen.Home);
        string answer = Answer(), wrong = answer[0] == '5' ? "6" : "5";
        Type(answer[..1]);
        Player.Play(25);
        Type(answer[1..2]);
        for (int tap = 0; tap < 9; tap++)
        {
            Player.Play(3);
            Type(wrong);
        }
        Assert.Equal("GrownUpScreen", Player.Top);
        Player.Play(3.5);
        Assert.Equal("MainScreen", Player.Top);
        // Who leaves in the middle of "Please ask an adult" hears no more of it.
        Open(ScreenToOpen.Home);
        Assert.True(AudioManager.Instance._Motivational.IsPlaying);
        Player.Key(Key.Escape);
        Player.Play(0.1);
        Assert.False(AudioManager.Instance._Motivational.IsPlaying);
    }

    [Fact]
    public void A_toddler_who_taps_for_an_hour_gets_through_no_more_often_than_by_luck()
    {
        int guesses = 0, passed = 0;
        for (double end = Player.Seconds + 3600; Player.Seconds < end;)
        {
            if (Player.Top != "GrownUpScreen") Open(ScreenToOpen.Home);
            var keys = Player.Find("GrownUpScreen")!.AllBelow<Button>(hiddenToo: false).Where(button => button.Node.Name == "DigitKey").ToArray();
            string answer = Answer();
            string before = Shown;
            Player.Tap(keys[Player.World.Random.Next(keys.Length)].Node.Centre);
            if (Shown.Length == 4 && before.Length == 3) guesses++;
            Player.Play(0.3);
            if (Player.Top != "SettingScreen") continue;
            Assert.Equal(answer, before + answer[^1]);
            passed++;
            StackManager.Instance.Close();
        }
        Assert.InRange(guesses, 500, 5000);
        Assert.InRange(passed, 0, 2);
    }
}

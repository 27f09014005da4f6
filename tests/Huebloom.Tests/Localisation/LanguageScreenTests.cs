/*
 * Plays the language screens from the first start to the main screen, including slow, failed and
 * offline fetches. The game begins as a first start on an Italian computer, and a SlowStore stands
 * as the source of packs, so a voice pack comes or breaks only when a test calls Arrive or Fail.
 * Tests tap or press keys, let game time run with Play, then compare the top screen, the language
 * and the stored keys. Tests that still want to hold packs back after a Restart set the source
 * again.
 */
using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Content;

namespace Huebloom.Tests.Localisation;

/// <summary>The language screens, played by a grown-up's finger.</summary>
public sealed class LanguageScreenTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so the game exists before
    /// PackStore.Instance is given its source.
    /// </summary>
    private readonly TestGame game = TestGame.FirstStart("--language", "it");
    private readonly SlowStore store = new();

    public LanguageScreenTests() => PackStore.Instance.Source = store;

    private Player Player => game.Player;

    private static string Language => LocaleManager.Instance.currentLocale.languageLocale;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The wait lets the answer to the tap play out before the next check. Tests shorten it to act
    /// early, or lengthen it for slower changes of screen.
    /// </summary>
    private void Tap(string name, double wait = 0.6)
    {
        Player.Tap(name);
        Player.Play(wait);
    }

    /// <summary>
    /// The name may be a path such as btnContinue/Text. A missing node or label ends the test with
    /// a null reference.
    /// </summary>
    private string TextOf(string name) => Player.Find(name)!.Get<Label>()!.Text;

    private void OpenList()
    {
        StackManager.Instance.SpawnUIScreen("SelectLanguagePopup");
        Player.Play(0.6);
    }

    [Fact]
    public void With_keys_whoever_has_chosen_goes_on_at_once()
    {
        Assert.True(Player.PlayUntil(() => Player.Top == "InitialLanguageSelect", 5));
        Player.Play(1);
        foreach (var key in new[] { Key.Enter, Key.Right, Key.Enter, Key.Enter })
        {
            Player.Key(key);
            Player.Play(0.5);
        }
        // The store never sends the pack here, so the download screen stays up and Italian is
        // still only wanted, not yet spoken.
        Assert.Equal(("DownloadingLanguage", "IT"), (Player.Top, SpokenLanguage.Instance.Wanted?.languageLocale));
    }

    /// <summary>
    /// Needs a game fresh from its first start. It leaves the download screen open with the Italian
    /// pack still on its way, and the caller decides whether that pack arrives, fails or keeps the
    /// family waiting.
    /// </summary>
    private void ChooseOwnAtFirstStart()
    {
        Player.Play(1.5);
        Player.Key(Key.Escape);
        Player.Play(1.6);
        Assert.Equal("InitialLanguageSelect", Player.Top);
        Tap("RightBox");
        Assert.Equal("Continua in italiano", TextOf("btnContinue/Text"));
        Tap("btnContinue");
        Assert.Equal("DownloadingLanguage", Player.Top);
    }

    [Fact]
    public void The_very_first_touch_of_a_family_chooses_its_language()
    {
        Assert.True(Player.PlayUntil(() => Player.Top == "InitialLanguageSelect", 3));
        Player.Play(0.5);
        // A tenth of a second instead of the usual 0.6 makes the second tap come early; the button
        // must already carry the new language and take the tap.
        Tap("RightBox", 0.1);
        Assert.Equal("Continua in italiano", TextOf("btnContinue/Text"));
        // Whoever is quick needn't tap twice.
        Tap("btnContinue");
        Assert.Equal("DownloadingLanguage", Player.Top);
    }

    [Fact]
    public void A_language_that_comes_while_a_card_is_pressed_is_offered_after_the_game()
    {
        ChooseOwnAtFirstStart();
        game.Restart("--language", "it");
        PackStore.Instance.Source = store;
        Player.Play(6);
        Tap("Btn-Colors", 1.5);
        Player.Tap("Btn-FillColor");
        Player.Play(0.2);
        // The pack comes 0.2 seconds after the card was tapped. The chosen game must still open
        // and stay on top for the next four seconds, and the offer may show only once the player
        // has gone home.
        store.Arrive();
        Player.Play(4);
        Assert.Equal("Mode4-FillColors", Player.Top);
        TestGame.SlideHome();
        Player.Play(4);
        Assert.Equal("PreferedLangugaeDownloadedPopup", Player.Top);
        Tap("ButtonLeft");
        Assert.Equal(("MainScreen", "IT"), (Player.Top, Language));
    }

    [Fact]
    public void The_first_language_is_the_computers_own_and_comes_as_soon_as_its_voices_are_here()
    {
        ChooseOwnAtFirstStart();
        store.BringHalf();
        Player.Play(0.1);
        Assert.Equal(("45%", "Arrivano le voci..."), (TextOf("downloadingProgress"), TextOf("downloadingContent")));
        store.Arrive();
        Player.Play(0.2);
        // The launch count moves to 2 together with the step to the help popup; while a failed
        // fetch is still being told, it stays at 1.
        Assert.Equal(("OnBoardingHelpPopup", "IT", 2), (Player.Top, Language, Player.World.Keys.GetInt("AppLaunchCountForHelp")));
        // The second start has to find Italian among what was stored, and must not show the help
        // or the offer again.
        game.Restart("--language", "it");
        Player.Play(2);
        Assert.Equal(("MainScreen", "IT"), (Player.Top, Language));
    }

    [Fact]
    public void Who_does_not_wait_begins_in_English_and_is_asked_again_when_the_language_is_ready()
    {
        ChooseOwnAtFirstStart();
        // Ten seconds without a pack bring the warning. Waiting is offered once: after another ten
        // seconds the popup has no wait button, and within 16 more the game goes on by itself in
        // English.
        Player.Play(10);
        Assert.Equal("SlowInternetConnectionErrorPopup", Player.Top);
        Tap("btn_Wait");
        Assert.Equal("DownloadingLanguage", Player.Top);
        Player.Play(10);
        Assert.Equal("SlowInternetConnectionErrorPopup", Player.Top);
        Assert.Null(Player.Find("btn_Wait"));
        Player.Play(16);
        Assert.Equal(("OnBoardingHelpPopup", "EN"), (Player.Top, Language));
        store.Arrive();
        Player.Play(0.2);
        // A pack that comes after English has begun doesn't change the language under the player;
        // the offer waits for the next start.
        Assert.Equal("EN", Language);

        game.Restart("--language", "it");
        Player.Play(1);
        Assert.Equal(("PreferedLangugaeDownloadedPopup", "Italiano"), (Player.Top, TextOf("buttonLeft_text_main")));
        Tap("ButtonLeft");
        Assert.Equal(("MainScreen", "IT"), (Player.Top, Language));
        // Once the offer is taken, another start goes straight to the main screen in Italian.
        game.Restart("--language", "it");
        Player.Play(1);
        Assert.Equal(("MainScreen", "IT"), (Player.Top, Language));
    }

    [Fact]
    public void A_first_wish_outlives_the_end_of_the_program_and_is_offered_as_soon_as_it_can_be_heard()
    {
        ChooseOwnAtFirstStart();
        game.Restart("--language", "it");
        // The restarted game has to ask for the pack again by itself from the wish it stored, for
        // the test chooses nothing a second time. Until the pack arrives, the main screen runs in
        // English.
        PackStore.Instance.Source = store;
        Player.Play(6);
        Assert.Equal(("MainScreen", "EN"), (Player.Top, Language));
        store.Arrive();
        Player.Play(1);
        Assert.Equal(("PreferedLangugaeDownloadedPopup", "Italiano"), (Player.Top, TextOf("buttonLeft_text_main")));
        Tap("ButtonLeft");
        Assert.Equal(("MainScreen", "IT"), (Player.Top, Language));
    }

    [Fact]
    public void Without_a_network_everything_is_chosen_that_lies_on_this_computer()
    {
        game.Restart("--offline");
        OpenList();
        // Nothing calls Arrive here, so German must come from packs the restarted game can reach
        // without a network.
        Tap("DE");
        Tap("btnContinue");
        Assert.True(Player.PlayUntil(() => (Player.Top, Language) == ("MainScreen", "DE"), 5));
        // From here the packs are held back, so French can't be had offline: a message comes up
        // and German stays.
        PackStore.Instance.Source = store;
        OpenList();
        Tap("FR");
        Tap("btnContinue");
        Assert.Equal(("CommonPopup", "DE"), (Player.Top, Language));
    }

    [Theory]
    [InlineData(true, "ui_language_failed")]
    [InlineData(false, "ui_connection_failed")]
    public void A_first_language_that_fails_is_told_before_the_first_start_goes_on(bool isOnline, string message)
    {
        // Online, the fetch itself has to break, so the store is told to fail. Offline, losing the
        // connection is enough, and another message is expected.
        ChooseOwnAtFirstStart();
        Player.World.Device.Online = isOnline;
        if (isOnline) store.Fail();
        Player.Play(1);
        // The message is in Italian, the language that was wanted, though the game goes on in
        // English after it. The count still being 1 shows that the first start waits until the
        // message is closed.
        Assert.Equal(("CommonPopup", LocaleManager.Instance.GetTextFromIDByLocaleCode(message, "IT"), 1), (Player.Top, TextOf("Message"), Player.World.Keys.GetInt("AppLaunchCountForHelp", 1)));
        Tap("Btn-Close", 1);
        Assert.Equal(("OnBoardingHelpPopup", "EN", 2), (Player.Top, Language, Player.World.Keys.GetInt("AppLaunchCountForHelp", 1)));
    }

    [Fact]
    public void The_list_changes_the_language_and_a_fetch_that_fails_is_told()
    {
        game.Restart();
        PackStore.Instance.Source = store;
        OpenList();
        Tap("FR");
        Tap("btnContinue");
        store.Arrive();
        Player.Play(0.2);
        Assert.Equal(("MainScreen", "FR"), (Player.Top, Language));
        OpenList();
        Tap("PT");
        Tap("btnContinue");
        Assert.Equal("DownloadingLanguage", Player.Top);
        // Escape must not leave the download screen while the fetch is running.
        Player.Key(Key.Escape);
        Assert.Equal("DownloadingLanguage", Player.Top);
        store.Fail();
        Player.Play(0.6);
        // The failure is told in Portuguese, which was asked for, while French stays the language
        // of the game.
        Assert.Equal(("CommonPopup", LocaleManager.Instance.GetTextFromIDByLocaleCode("ui_language_failed", "PT")), (Player.Top, TextOf("Message")));
        Tap("Btn-Close", 1);
        Assert.Equal(("MainScreen", "FR"), (Player.Top, Language));
    }

    [Fact]
    public void Feedback_stays_until_it_has_arrived()
    {
        game.Restart();
        game.GiveAddresses();
        StackManager.Instance.SpawnUIScreen("TranslationFeedbackPopup");
        Player.Play(0.6);
        Tap("InputField");
        // Blanks alone count as nothing written: no request goes out, but they stay in the field.
        Player.Type("  ");
        Tap("Btn-Send");
        Assert.Empty(Player.System.Asked);
        Tap("InputField");
        Player.Type("Blau & rot");
        Player.World.Device.Online = false;
        Tap("Btn-Send");
        Assert.NotNull(Player.Find("Txt_Errormsg"));
        Player.World.Device.Online = true;
        Tap("Btn-Send", 1);
        Assert.Equal("ThanksPopup", Player.Top);
        // The two blanks before Blau are those of the first try, so the field kept its text
        // through both refused sends. Assert.Single also proves that the try without a network
        // asked for nothing.
        Assert.EndsWith("/Kids_Comments/usercomments_kids.php feedback=  Blau & rot&appname=Huebloom&language=English&appversion=1.0&platform=Google", Assert.Single(Player.System.Asked));
        // The thanks close by themselves within three seconds; nobody taps.
        Player.Play(3);
        Assert.Equal("MainScreen", Player.Top);
    }
}

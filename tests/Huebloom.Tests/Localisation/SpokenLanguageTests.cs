/*
 * Checks how the language of the texts and that of the voice move together or apart while packs
 * are late, missing or broken. A test chooses a language, lets the awaited pack come with Arrive
 * or breaks it with Fail, and compares the pair in Now. The stored keys carry the choice over a
 * restart, so Restart can also start the game from values that a test makes up. Where real clips
 * are needed, the slow store gives way to the packs that come with the game.
 */
using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Content;

namespace Huebloom.Tests.Localisation;

/// <summary>Texts and voice, as a family finds them while packs come late, never, or out of turn.</summary>
public sealed class SpokenLanguageTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly SlowStore store = new();

    public SpokenLanguageTests() => PackStore.Instance.Source = store;

    private Player Player => game.Player;

    private DeviceKeys Keys => Player.World.Keys;

    /// <summary>The languages of texts and voice.</summary>
    private static (string Texts, string Voice) Now => (LocaleManager.Instance.currentLocale.languageLocale, SpokenLanguage.Instance.Spoken.languageLocale);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Returns without waiting for a pack. The short play is enough only for a language whose
    /// voices are already here.
    /// </summary>
    private void Choose(string code)
    {
        SpokenLanguage.Instance.Choose(LocaleManager.Instance.GetLocaleFromCode(code)!);
        Player.Play(0.1);
    }

    /// <summary>From the packs that come with the game.</summary>
    private void ChooseFromRealStore(string code)
    {
        // Replaces the slow store, so Arrive has no hold on packs afterwards.
        PackStore.Instance.Source = new PackFolder(PackStore.Address);
        SpokenLanguage.Instance.Choose(LocaleManager.Instance.GetLocaleFromCode(code)!);
        Assert.True(Player.PlayUntil(() => Now == (code, code), 20));
    }

    /// <summary>
    /// Checks which pack was asked for last before letting it come, so a row of calls also tests
    /// the order of the fetches.
    /// </summary>
    private void Arrive(string pack)
    {
        Assert.Equal(pack, store.Asked.Last());
        store.Arrive();
        Player.Play(0.2);
    }

    /// <summary>
    /// The keys are written first, because the new run reads them as it starts. The slow store is
    /// set again afterwards to hold back what that run asks for.
    /// </summary>
    private void Restart(params (string Key, string Value)[] keys)
    {
        foreach (var (key, value) in keys) Keys.Set(key, value);
        game.Restart();
        PackStore.Instance.Source = store;
        Player.Play(0.1);
    }

    [Fact]
    public void A_language_that_is_here_changes_texts_and_voice_together_and_stays()
    {
        Choose("DE");
        Arrive("sound_de");
        Assert.Equal(("DE", "DE"), Now);
        Choose("EN");
        // No Arrive follows: a pack that has come once is at hand for the second choice.
        Choose("DE");
        Assert.Equal(("DE", "DE"), Now);
        Assert.Same(Clip("sound_de", "Blue"), AssetDeliveryGoogleController.LoadAudioFromAssetBundle("Blue"));
        Restart();
        Assert.Equal(("DE", "DE"), Now);
        // These keys keep the language, its pack and its loading text for the next start.
        Assert.Equal(("DE", "sound_de", "Lädt..."), (Keys.GetText("SelectedLanguageForDownload"), Keys.GetText("OtherLanguageIs"), Keys.GetText("DisplayLoadingScreen")));
    }

    [Fact]
    public void Voices_that_arrive_late_are_heard_only_if_their_language_is_still_wanted()
    {
        Choose("PL");
        Assert.Equal(("EN", "EN"), Now);
        Choose("IT");
        Choose("FR");
        Assert.Equal(("EN", "EN"), Now);
        // What nobody waits for any more gives way, and comes afterwards.
        Arrive("sound_fr");
        Assert.Equal(("FR", "FR"), Now);
        Arrive("sound_ja_pl");
        Arrive("sound_ro_it");
        Assert.Equal(("FR", "FR"), Now);
        Choose("LT");
        Arrive("sound_lt_ne_th");
        Assert.Equal(("LT", "LT"), Now);
    }

    [Fact]
    public void A_broken_fetch_is_told_and_the_old_language_speaks_on_also_at_the_next_start()
    {
        var told = new List<Locale>();
        Choose("DE");
        Arrive("sound_de");
        SpokenLanguage.OnFetchFailed.Add(told.Add);
        Choose("PL");
        store.Fail();
        Player.Play(0.1);
        Assert.Equal((("DE", "DE"), "PL"), (Now, Assert.Single(told).languageLocale));
        // Polish is chosen again but hasn't come when the game restarts, so the next start must go
        // back to German, the last language that was really here.
        Choose("PL");
        Restart();
        Assert.Equal(("DE", "DE"), Now);
    }

    [Fact]
    public void English_speaks_for_a_language_whose_voices_are_missing_until_they_come()
    {
        // The stored pack name isn't the one that now holds Bulgarian. The texts stay Bulgarian,
        // English speaks for them, and the game asks for sound_bg_ca by itself, just once in five
        // seconds.
        Restart(("currentLocaleCode", "BG"), ("OtherLanguageIs", "bulgariansound"));
        Assert.Equal(("BG", "EN"), Now);
        Assert.Same(Clip("englishsound", "Blue"), AssetDeliveryGoogleController.LoadAudioFromAssetBundle("Blue"));
        Player.Play(5);
        Assert.Equal(["sound_bg_ca"], store.Asked);
        Assert.Equal("0", Keys.GetText("IsMergeLangBundlePatchCompleted"));
        Arrive("sound_bg_ca");
        Assert.Equal((("BG", "BG"), "sound_bg_ca", "1"), (Now, Keys.GetText("OtherLanguageIs"), Keys.GetText("IsMergeLangBundlePatchCompleted")));
    }

    [Fact]
    public void A_language_that_nobody_has_recorded_is_read_and_English_speaks_in_whole_sentences()
    {
        // Without the index the game can't tell whether a pack exists, so the choice has to wait.
        // Once the index shows that Italian has none, the texts change alone.
        store.HoldIndex();
        Choose("IT");
        Assert.Equal(("EN", "EN"), Now);
        store.SendIndexWithout("sound_ro_it");
        Player.Play(0.1);
        Assert.Equal(("IT", "EN"), Now);
        // The answer follows the voice and not the texts: false for Italian texts with an English
        // voice, true once Lithuanian is heard.
        Assert.False(AudioManager.IsNewLocalizationLanguage());
        Choose("LT");
        Arrive("sound_lt_ne_th");
        Assert.True(AudioManager.IsNewLocalizationLanguage());
    }

    [Fact]
    public void Whoever_speaks_moves_as_long_as_the_words_last_in_the_language_that_is_heard()
    {
        double Seconds() => PuppetCast.Current.ClipLength("Match the shapes");
        Assert.Equal(Clip("englishsound", "Match the shapes").Length, Seconds());
        ChooseFromRealStore("DE");
        Assert.Equal(Clip("sound_de", "Match the shapes").Length, Seconds());
        // Guards the check before it: if both clips were equally long, that one would prove
        // nothing.
        Assert.NotEqual(Clip("englishsound", "Match the shapes").Length, Seconds());
        // This clip keeps its English length although German is spoken.
        Assert.Equal(Clip("englishsound", "WenloIntro1").Length, PuppetCast.Current.ClipLength("WenloIntro1"));
    }

    [Fact]
    public void A_game_speaks_the_chosen_language_also_after_a_restart()
    {
        ChooseFromRealStore("AR");
        StackManager.Instance.SpawnUIScreen("Mode3-MatchTheShape");
        Player.Play(2);
        Assert.Contains(Player.World.Speakers.TakeHeard(), heard => heard.Clip == "Match the shapes_ar");
        // No language is given on the command line, so the Arabic voice must come from the stored
        // choice.
        game.Restart("--screen", "Mode3-MatchTheShape");
        Player.Play(2);
        Assert.Contains(Player.World.Speakers.TakeHeard(), heard => heard.Clip == "Match the shapes_ar");
    }

    /// <summary>
    /// In order: an unknown code, German texts with the English pack, a forced change to English,
    /// and a sound pair. The first three start wholly in English, the last in German.
    /// </summary>
    [Theory]
    [InlineData("XX", "sound_xx", "0", "EN")]
    [InlineData("DE", "englishsound", "0", "EN")]
    [InlineData("DE", "sound_de", "1", "EN")]
    [InlineData("DE", "sound_de", "0", "DE")]
    public void Whatever_was_stored_there_is_a_language(string texts, string pack, string forced, string now)
    {
        // German is brought in first, so a fall back to English can't be blamed on missing voices.
        Choose("DE");
        Arrive("sound_de");
        Restart(("currentLocaleCode", texts), ("OtherLanguageIs", pack), ("isForceChangeToEnglishForMergeAsset", forced));
        Assert.Equal((now, now), Now);
        // The code that was really used is written back, and the forced change is cleared so that
        // it works only once.
        Assert.Equal((now, 0), (Keys.GetText("currentLocaleCode"), Keys.GetInt("isForceChangeToEnglishForMergeAsset")));
    }

    private Clip? Clip(string pack, string name) => Player.World.Clips.InPack(pack, name);
}

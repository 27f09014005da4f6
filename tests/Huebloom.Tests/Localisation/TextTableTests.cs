/*
 * Checks the translated texts and the rules for putting them on the screen. Some tests read the
 * shipped string tables directly and compare them with English or look for lines that can't break.
 * Others write a tiny table of their own into a Playground, so that missing, empty and doubled
 * entries can be tried on purpose. The rest try capitals, words put into sentences, and how a
 * language asked for at the start or named by the computer is found.
 */
using System.Xml.Linq;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Localisation;

public sealed class TextTableTests
{
    /// <summary>
    /// ToDictionary throws on a doubled name, so a shipped table with one fails here, although the
    /// game itself would take the first.
    /// </summary>
    private static Dictionary<string, string> Table(string code) =>
        XDocument.Load(Path.Combine(Options.FindContent(), $"resources/Locales/strings-{code}.xml")).Descendants("string")
            .ToDictionary(text => text.Attribute("name")!.Value, text => text.Value);

    [Fact]
    public void Every_language_has_room_for_the_words_that_the_game_puts_in()
    {
        var english = Table("EN");
        using var game = new TestGame();
        Assert.Equal(48, LocaleManager.Instance.locales.Count);
        foreach (var locale in LocaleManager.Instance.locales)
        {
            var table = Table(locale.languageLocale);
            // The mark ### must stand in a translation exactly when it stands in the English text.
            // A key that English lacks throws; a text missing from a translation isn't noticed
            // here.
            Assert.Equal([], table.Where(text => text.Value.Contains("###") != english[text.Key].Contains("###")).Select(text => $"{locale.languageName}: ### in {text.Key}"));
            // Passes only if English uses the English pack and another language doesn't: true
            // against false for English, false against true for the rest.
            Assert.NotEqual(locale.IsEnglish, VoiceClips.PackOf(locale.languageLocale) != VoiceClips.English);
        }
    }

    /// <summary>
    /// Lines may break at a zero-width space, a blank or a line end. A stretch of more than 20
    /// characters between them is reported by its key.
    /// </summary>
    [Fact]
    public void Thai_lines_can_end_between_words() =>
        Assert.Empty(Table("TH").Where(text => text.Value.Split('\u200B', ' ', '\n').Any(part => part.Length > 20)).Select(text => $"{text.Key}: tools/texts/thai marks its words"));

    [Fact]
    public void A_missing_text_is_English_an_empty_one_stays_empty_and_the_first_of_two_counts()
    {
        using var ground = new Playground();
        // The content is written before LocaleManager.Instance is touched, so the manager finds
        // these two languages.
        ground.WriteContent("resources/Locale.xml", """<Locale><language code="EN" name="English" title="English"/><language code="IW" name="Hebrew" title="עברית" computer="he"/></Locale>""");
        ground.WriteContent("resources/Locales/strings-EN.xml", """<r><string name="txtloading">Loading</string><string name="COLOR">THINGS</string><string name="age">Age ###</string></r>""");
        ground.WriteContent("resources/Locales/strings-IW.xml", """<r><g><string name="txtloading">טוען</string></g><string name="txtloading">שתיים</string><string name="COLOR"/></r>""");
        ground.World.Device.Language = "Hebrew";
        var manager = LocaleManager.Instance;
        // The name he belongs only to the computer attribute, so it changes nothing here; the code
        // iw is found in small letters too.
        manager.ChangeLocale("he");
        Assert.True(manager.currentLocale.IsEnglish);
        manager.ChangeLocale("iw");
        // In order: the first of two entries, an empty entry kept empty, a missing one taken from
        // English, and a name that no table has, which gives an empty text.
        Assert.Equal(("טוען", "", "Age ###", ""), (manager.GetTextFromID("txtloading"), manager.GetTextFromID("COLOR"), manager.GetTextFromID("age"), manager.GetTextFromID("none")));
        Assert.Equal("Loading", manager.GetTextFromIDByLocaleCode("txtloading", "EN"));
        Assert.Equal("txtloading", manager.GetIDFromText("טוען"));

        var label = ground.Make("Text", new Label { Text = "Loading" }, new LocaleText_uGUI { txtID = "COLOR" }).Get<Label>()!;
        Assert.Equal("", label.Text);
        label.setTextWithID("txtloading");
        // The label shows the text with a right-to-left mark in front, while GetTextFromID gives
        // it bare. The same marked text is stored for the loading screen.
        Assert.Equal(RightToLeft.Mark + "טוען", label.Text);
        Assert.Equal(RightToLeft.Mark + "טוען", ground.World.Keys.GetText("DisplayLoadingScreen"));
        // The alternate text counts only in English; in Hebrew this label shows the same as the
        // other.
        var other = ground.Make("Other", new Label(), new CustomTextScript { txtID = "txtloading", AlternateEnglishText = "Wait" }).Get<Label>()!;
        Assert.Equal(label.Text, other.Text);
        manager.ChangeLocale("EN");
        Assert.Equal(("Loading", "Wait"), (label.Text, other.Text));
    }

    /// <summary>
    /// German ß grows to SS, and Turkish keeps i and ı apart as İ and I. Greek drops its accents,
    /// but the ι of Μάιου gains two dots, since without the accent αι would read as one sound. Tags
    /// are raised along with the text.
    /// </summary>
    [Theory]
    [InlineData("Match the shapes", "EN", "MATCH THE SHAPES")]
    [InlineData("Große Kreise", "DE", "GROSSE KREISE")]
    [InlineData("Çizgi film ışığı", "TR", "ÇİZGİ FİLM IŞIĞI")]
    [InlineData("Το μπλε σχήμα του Μάιου, προϊόν", "EL", "ΤΟ ΜΠΛΕ ΣΧΗΜΑ ΤΟΥ ΜΑΪΟΥ, ΠΡΟΪΟΝ")]
    [InlineData("<b>цвет</b>", "RU", "<B>ЦВЕТ</B>")]
    public void Capitals_follow_the_language(string text, string code, string capitals) => Assert.Equal(capitals, Capitals.Of(text, code));

    /// <summary>
    /// In the middle of a sentence the word loses its capital, except in German, which keeps it. At
    /// the start, as in the Spanish case, it stays as given, and an empty word only removes the
    /// mark.
    /// </summary>
    [Theory]
    [InlineData("FR", "Éclate le ballon ###", "Rouge", "Éclate le ballon rouge")]
    [InlineData("SV", "Fortsätt på ###", "Engelska", "Fortsätt på engelska")]
    [InlineData("VI", "Làm nổ bóng ###", "Đỏ", "Làm nổ bóng đỏ")]
    [InlineData("ES", "### primero", "Rojo", "Rojo primero")]
    [InlineData("DE", "Weiter auf ###", "Englisch", "Weiter auf Englisch")]
    [InlineData("FR", "Éclate ###", "", "Éclate ")]
    public void A_word_in_the_middle_of_a_sentence_begins_as_its_language_wants(string code, string sentence, string word, string shown) =>
        Assert.Equal(shown, new Locale("", "", code).PutIn(sentence, word));

    [Fact]
    public void A_screen_that_is_asked_for_plays_in_the_language_that_is_asked_for()
    {
        string folder = Directory.CreateTempSubdirectory("huebloom-").FullName;
        // The block closes the player before its data folder is deleted. Nothing is played in
        // between, so language, voice and screen must be ready once the constructor returns.
        using (var player = new Player(Options.Read(["--data", folder, "--language", "ar", "--screen", "popColor"])))
        {
            Assert.Equal(("AR", "AR", "Mode7-8-PopMode"), (LocaleManager.Instance.currentLocale.languageLocale, SpokenLanguage.Instance.Spoken.languageLocale, player.Top));
            Assert.True(player.Seconds < 0.5, "home had time to begin");
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Names come as English words, culture codes with either separator, or with a script. Malay
    /// and Malayalam show that a shared beginning mustn't decide, and a language the game lacks, or
    /// no name, gives English.
    /// </summary>
    [Theory]
    [InlineData("German", "DE")]
    [InlineData("de-AT", "DE")]
    [InlineData("ChineseTraditional", "ZHTR")]
    [InlineData("zh-Hans", "ZHSI")]
    [InlineData("Norwegian Bokmål", "NO")]
    [InlineData("id", "IN")]
    [InlineData("Malay", "MS")]
    [InlineData("Malayalam", "ML")]
    [InlineData("zh-TW", "ZHTR")]
    [InlineData("zh_Hant_SG", "ZHTR")]
    [InlineData("zh-CN", "ZHSI")]
    [InlineData("Icelandic", "EN")]
    [InlineData("", "EN")]
    public void The_language_of_the_computer_is_found_by_many_names(string computer, string code)
    {
        using var game = new TestGame("--language", computer);
        // The last value is 2 where the computer's language comes out as English and 1 for the
        // others.
        Assert.Equal((code, code, code == "EN" ? 2 : 1), (LocaleManager.Instance.getSystemLanguageCode(), game.Player.World.Keys.GetText("getDeviceSystemLanguage"), game.Player.World.Keys.GetInt("ShowChangeLanguageButtonHelp")));
    }
}

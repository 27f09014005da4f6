using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Localisation;

/// <summary>Words are longer in other languages: none is cut in two, and none runs out of its button.</summary>
public sealed class TextsFitTests : IDisposable
{
    private const float Slack = 1;

    private readonly TestGame game = TestGame.AtHome();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("SettingScreen")]
    [InlineData("workSheetPopup")]
    [InlineData("worksheetZoomPopup")]
    [InlineData("ShopPopUp")]
    [InlineData("MoreAppsNew")]
    [InlineData("VisibleMode")]
    [InlineData("TeachingMode")]
    [InlineData("ModifyGrownUpScreen")]
    [InlineData("HideMainScreenButtons")]
    [InlineData("AddUpdateUserDetail")]
    [InlineData("DeleteUser")]
    [InlineData("ForParents")]
    [InlineData("TranslationFeedbackPopup")]
    [InlineData("ReviewAndRatePopup")]
    [InlineData("WayToSupportShare")]
    [InlineData("ShopItemBuyConformationPopup")]
    [InlineData("KeyBoardIntialHelp")]
    [InlineData("QuitConformPopup")]
    [InlineData("MobileDataPopup")]
    [InlineData("SlowInternetConnectionErrorPopup")]
    [InlineData("Showcase")]
    [InlineData("CertificateZoomPopup")]
    public void Every_text_of_a_screen_fits_its_place_in_every_language(string name)
    {
        game.Player.World.Device.Country = "US";
        game.GiveAddresses();
        var screen = StackManager.Instance.SpawnUIScreen(name)!;
        game.Player.Play(1);
        var tabs = screen.GetBelow<Tabs>();
        foreach (var locale in LocaleManager.Instance.locales)
        {
            LocaleManager.Instance.ChangeLocale(locale.languageLocale);
            for (int page = 0; page < (tabs?.Pages.Length ?? 1); page++)
            {
                tabs?.Fill(page);
                game.Player.Play(0.05);
                Assert.All(screen.AllBelow<Label>(hiddenToo: false), label => Assert.True(Fits(label), $"{locale.languageName}, {label.Node.Path}: {label.Text}"));
            }
        }
    }

    private static bool Fits(Label label)
    {
        var (size, lines) = (label.Node.Size, label.Lines);
        float room = size.Y * 0.1f + Slack;
        return lines.All(line => line.Place.Top > -room && line.Place.Bottom < size.Y + room && line.Place.Width < size.X + Slack && !IsCut(label.Text, line.Start));
    }

    // Only scripts with small letters tell for certain that a word goes on.
    private static bool IsCut(string text, int at) => at > 0 && at < text.Length && char.IsLower(text[at - 1]) && char.IsLower(text[at]);
}

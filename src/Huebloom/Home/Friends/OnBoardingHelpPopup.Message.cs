using Huebloom.Engine;

namespace Huebloom;

// The founder's message to parents, and the film that tells the story behind it.
public sealed partial class OnBoardingHelpPopup
{
    [Part] private Node PlayICon = null!;
    [Part] private Node Hand_ClickParent = null!;
    [Part] private Node gm_1 = null!;
    [Part] private Node gm_2 = null!;
    [Part] private Label vorlText = null!;
    [Part] private Label vorlText2 = null!;

    private void SetTextAndFont(Locale locale)
    {
        FindPages();
        PlayICon.Active = OurStoryDownloadController.isVideoDownloadAtPath();
        gm_1.Active = locale.IsEnglish;
        gm_2.Active = !locale.IsEnglish;
        string signature = "- " + Capitals.Of(LocalizationExtention.Find("txt_messagefromvorl1") ?? "", locale.languageLocale);
        vorlText.setText(signature, locale);
        vorlText2.setText(signature, locale);
    }

    private void onPlayVideoButtonClick()
    {
        Hand_ClickParent.Active = false;
        Press(() =>
        {
            World.Keys.Set("AppLaunchCountForOurHelpStory_Video", 1);
            World.Keys.Set(MainScreen.StoryWasSeen, 1);
            MainScreen.Present?.ShowNews();
            OurStory_Video.Open(isFromHelp: true);
        }, opens: nameof(OurStory_Video));
    }
}

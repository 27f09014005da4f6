/*
 * Carries out what was wanted once the gate has been passed. Match calls LetThrough, which reads
 * the target that Ask stored, closes the gate and hands the target to Open. Open then shows a
 * screen or page itself, or passes the target on to the top screen if that has an ISentForGrownUp.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A screen that has sent for a grown-up, to print or to share something. It hears when one has come.</summary>
public interface ISentForGrownUp
{
    void OnGrownUpCame(ScreenToOpen target);
}

// What lies behind the gate.
public sealed partial class GrownUpScreen
{
    private const float LockOfLinks = 2;

    // The gate goes first: what opens now lies over the screen that sent for it.
    private void LetThrough()
    {
        var target = ConstantData._ScreenToOpen.Value;
        // OnDisable reads this when the gate closes, to tell a granted change of child from a
        // refused one, so it has to be set before CloseInvoke.
        DoesCodeMatch = target == ScreenToOpen.ChangeUser;
        NativeShareController.Instance.OnGrownUpCame();
        CloseInvoke();
        Open(target);
    }

    private static void Open(ScreenToOpen target)
    {
        switch (target)
        {
            case ScreenToOpen.SelectLangugage:
                InputController.Instance.DisableInputForDelay(0.5f);
                StackManager.Instance.SpawnUIScreen("SelectLanguagePopup");
                break;
            case ScreenToOpen.OurStory: NativeShareController.Instance.ShareGame(); break;
            case ScreenToOpen.certificate or ScreenToOpen.certificateFullScreen: TellAsker(target); break;
            case ScreenToOpen.worksheet:
                // Without an asker on top, the main screen shows the worksheets, if there is one.
                if (!TellAsker(target)) MainScreen.Present?.ShowWorksheetScreen();
                break;
            case ScreenToOpen.HomeYoutube: OpenPage(Addresses.Of("videos")); break;
            case ScreenToOpen.HomeYoutubeVideo or ScreenToOpen.PlayStore or ScreenToOpen.ShopStore or ScreenToOpen.ShopStoreBook or ScreenToOpen.WoodenToyStore:
                InputController.Instance.DisableInputForDelayKeyboard(LockOfLinks);
                TellAsker(target);
                break;
            // Nothing opens here, because OnDisable of the gate has already told
            // UserChangebtnMainScreen the outcome.
            case ScreenToOpen.ChangeUser: break;
            case ScreenToOpen.AboutUsNativeReview:
                World.Keys.Set(NativeReview_Manager.IsOver, 1);
                StackManager.Instance.OpenRateUS();
                break;
            case ScreenToOpen.MoreApps: OpenSettings(ScreenList.ParentApps); break;
            default: OpenSettings(ScreenList.Home); break;
        }
    }

    /// <summary>
    /// If no screen or panel comes back, the page is simply not set.
    /// </summary>
    private static void OpenSettings(ScreenList page) => StackManager.Instance.SpawnUIScreen("SettingScreen")?.Get<Setting_Panel_New>()?.currentActiveScreen = page;

    private static void OpenPage(string address)
    {
        InputController.Instance.DisableInputForDelayKeyboard(LockOfLinks);
        MainScreen.Present?.OpenShop(address);
    }

    /// <summary>
    /// Returns false when the top screen has no ISentForGrownUp, which lets the caller fall back on
    /// something else.
    /// </summary>
    private static bool TellAsker(ScreenToOpen target)
    {
        var asker = StackManager.Instance.PeekScreen()?.Get<ISentForGrownUp>();
        asker?.OnGrownUpCame(target);
        return asker != null;
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>The gate before everything that is meant for grown-ups.</summary>
public sealed class GrownUpScreen : Popup
{
    /// <summary>The answer was right.</summary>
    private bool DoesCodeMatch;

    protected override void OnDisable()
    {
        if (ConstantData._ScreenToOpen != ScreenToOpen.ChangeUser) return;
        if (DoesCodeMatch) UserChangebtnMainScreen.Instance?.OnSuccessfulPasswordMatch();
        else UserChangebtnMainScreen.Instance?.OnWrongPassword();
    }

    private void OnYes() => Press(() =>
    {
        DoesCodeMatch = true;
        CloseInvoke();
        switch (ConstantData._ScreenToOpen.Value)
        {
            case ScreenToOpen.ChangeUser: break;
            case ScreenToOpen.SelectLangugage: StackManager.Instance.SpawnUIScreen("SelectLanguagePopup"); break;
            case ScreenToOpen.HomeYoutube: ShopController.OpenExternalURL(ConstantData.youTubeURL); break;
            case ScreenToOpen.worksheet: MainScreen.Instance.ShowWorksheetScreen(); break;
            default: StackManager.Instance.SpawnUIScreen("SettingScreen"); break;
        }
    }, 0);

    private void OnCloseButtonPressed() => Press(CloseInvoke, 0);
}

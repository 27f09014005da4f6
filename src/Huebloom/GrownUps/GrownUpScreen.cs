using Huebloom.Engine;

namespace Huebloom;

/// <summary>The gate before everything that is meant for grown-ups.</summary>
public sealed class GrownUpScreen : Component
{
    /// <summary>The answer was right, and another child is to play.</summary>
    private bool DoesCodeMatch;

    protected override void OnDisable()
    {
        if (ConstantData._ScreenToOpen != ScreenToOpen.ChangeUser) return;
        if (DoesCodeMatch) UserChangebtnMainScreen.Instance?.OnSuccessfulPasswordMatch();
        else UserChangebtnMainScreen.Instance?.OnWrongPassword();
    }

    private void OnYes()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        DoesCodeMatch = ConstantData._ScreenToOpen == ScreenToOpen.ChangeUser;
        StackManager.Instance.OnBackButtonPressed(true);
        switch (ConstantData._ScreenToOpen.Value)
        {
            case ScreenToOpen.ChangeUser: break;
            case ScreenToOpen.SelectLangugage: StackManager.Instance.SpawnUIScreen("SelectLanguagePopup"); break;
            case ScreenToOpen.HomeYoutube: ShopController.OpenExternalURL(ConstantData.youTubeURL); break;
            default: StackManager.Instance.SpawnUIScreen("SettingScreen"); break;
        }
    }

    private void OnCloseButtonPressed()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.OnBackButtonPressed(false);
    }
}

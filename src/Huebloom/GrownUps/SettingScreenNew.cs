using Huebloom.Engine;

namespace Huebloom;

/// <summary>The page of switches. They belong to the child who plays, but for the friends' dance and the question of the gate.</summary>
public sealed class SettingScreenNew : Component
{
    private const string WasAddPressed = "DoesAddBtnClickedOnce";

    [Part] private Label Txt_UserName = null!;
    [Part("Txt-ADD")] private Node addHint = null!;
    [Part] private Label textSelectLangTitle = null!;
    [Part] private Label textSelectLangTitleOther = null!;
    [Part] private Label textCurrentLang = null!;

    protected override void OnEnable()
    {
        Hear(LocaleManager.OnLocaleChangedEvent, SetLanguageTexts);
        Hear(UserContainEdit.OnChangeUser, (name, _) => ShowName(name));
        Hear(UpdateUser.OnEditUserDetails, OnEditUserDetails);
        SetLanguageTexts(LocaleManager.Instance.currentLocale);
        ShowName(UserDataManager.CurrentActiveFile);
        SelectLanguagePopup.Prepare();
    }

    // Until children have names, the row says what it is there for.
    private void ShowName(string name)
    {
        Txt_UserName.Text = UserDataManager.AreChildrenNamed ? $"( {ProfileName.Shown(name)} )" : "";
        addHint.Active = !UserDataManager.AreChildrenNamed && World.Keys.GetInt(WasAddPressed) == 0;
    }

    private void OnEditUserDetails(string newUserName, string OldUserName) => ShowName(UserDataManager.CurrentActiveFile);

    // People who landed in a strange language find the way out in that of their computer.
    private void SetLanguageTexts(Locale locale)
    {
        var languages = LocaleManager.Instance;
        var own = languages.GetLocaleFromCode(languages.getSystemLanguageCode())!;
        bool isStrange = !locale.IsEnglish && !own.Equals(locale);
        textSelectLangTitleOther.Node.Active = isStrange;
        // Alone the title has room for two lines.
        textSelectLangTitle.Node.Size = textSelectLangTitle.Node.Size with { Y = isStrange ? 28 : 48 };
        textSelectLangTitleOther.setText($"({languages.GetTextFromIDByLocaleCode("title_selectLanguage", own.languageLocale)})", own);
        textCurrentLang.setText(locale.IsEnglish ? locale.languageTitle : $"{locale.languageTitle} ({locale.languageName})", locale);
    }

    private void CheckMusicIsOn(bool isOn) => AudioManager.Instance.SetMusicStatus(isOn);

    private void CheckSoundIsOn(bool isOn) => AudioManager.Instance.SetSoundStatus(isOn);

    private void OnADDUserBtnClicked()
    {
        if (!InputController.canInput) return;
        World.Keys.Set(WasAddPressed, 1);
        addHint.Active = false;
        Open("AddUpdateUserDetail");
    }

    private void OnSelectlanguageBtn() => Open("SelectLanguagePopup");

    private void Open(string screen)
    {
        if (InputController.Press()) StackManager.Instance.SpawnUIScreen(screen);
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks a family whose first language is slow to come whether it wants to wait or to begin in English.</summary>
public sealed class SlowInternetConnectionErrorPopup : LanguageScreen
{
    private const float SecondsToAnswer = 15;

    [Part] private Label txtTitle = null!;
    [Part] private Node btn_Wait = null!;
    [Part] private Node btn_Skip = null!;
    [Part] private Node btnClose = null!;

    /// <summary>The family has waited once already: without an answer the game begins in English.</summary>
    public bool isHideWaitBtn { get; set; }

    protected override void OnStart()
    {
        var wanted = SpokenLanguage.Instance.Wanted;
        string Text(string id) => Languages.GetTextFromIDByLocaleCode(id, wanted.languageLocale);
        txtTitle.setText(Text("txtInternetIssue"), wanted);
        btn_Wait.GetBelow<Label>()!.setText(Text("txt_wait"), wanted);
        btn_Skip.GetBelow<Label>()!.setText(wanted.PutIn(Text("txt_ContinueIn"), Text("txt_EnglishWord")), wanted);
        btn_Wait.Active = !isHideWaitBtn;
        btnClose.Active = isHideWaitBtn;
        if (!isHideWaitBtn) return;
        btn_Skip.X = 0;
        CallLater(Skip, SecondsToAnswer);
    }

    private void OnWaitButtonClick() => Press(() =>
    {
        DownloadingLanguage.Instance.WaitLanguagePackDownloadScreen();
        CloseInvoke();
    });

    private void OnSkipButtonClick() => Press(Skip);

    private void OnCloseClick() => Press(CloseInvoke);

    private static void Skip() => DownloadingLanguage.Present?.OnCloseResponce();
}

namespace Huebloom;

/// <summary>A grown-up writes what sounds odd in a translation.</summary>
public sealed class TranslationfeedbackPopup : LanguageScreen
{
    private void OnArrived()
    {
        CloseInvoke();
        StackManager.Instance.SpawnUIScreen("ThanksPopup");
    }

    private void OnCloseBtnClick() => Press(CloseInvoke, 0.1f);
}

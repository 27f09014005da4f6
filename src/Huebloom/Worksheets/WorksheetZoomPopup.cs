using Huebloom.Engine;

namespace Huebloom;

/// <summary>One sheet in full, to be printed and shared.</summary>
public sealed class WorksheetZoomPopup() : PaperPopup(Paper.Worksheet)
{
    [Part] private Node Sheet = null!;
    [Part] private Image worksheet_Image = null!;
    private Action? behindGate;

    public static void Open(int sheet)
    {
        WorksheetController.Instance.currentlyZoomWorksheet = sheet;
        StackManager.Instance.SpawnUIScreen("worksheetZoomPopup");
    }

    protected override int Number => WorksheetController.Instance.currentlyZoomWorksheet;

    protected override void OnStart() => worksheet_Image.Picture = WorksheetController.getSpriteFromDownloadAsset(Number);

    // All sheets lie behind the gate: whoever has come this far is grown up.
    protected override void AskGrownUp(Action act, bool isAgain)
    {
        behindGate = act;
        if (isAgain) GrownUpScreen.Ask(ScreenToOpen.worksheet);
        else act();
    }

    public override void OnGrownUpCame(ScreenToOpen target) => behindGate?.Invoke();

    protected override void Photograph(Action<string> then)
    {
        CameraScript.Instance.CapturedScreen_Obj = Sheet;
        CameraScript.Instance.loadScreenForCapture(then);
    }

    private void onBackBtnClick() => Press(CloseInvoke, 0.1f);
}

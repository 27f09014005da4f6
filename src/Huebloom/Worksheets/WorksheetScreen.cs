using Huebloom.Engine;

namespace Huebloom;

/// <summary>The table with sheets to print, at home and in the settings. A sheet that isn't here yet is fetched, one at a time, and then shown.</summary>
public sealed class WorksheetScreen : Popup
{
    private const float SecondsToSee = 0.1f;

    private static WorksheetController Sheets => WorksheetController.Instance;

    private static StackManager Screens => StackManager.Instance;

    protected override void OnEnable() => Hear(WorksheetController.OnWorksheetDownloadCompleted, OnworksheetBundleDownloadCompletedEvent);

    // Whoever looks at something else by now isn't disturbed.
    private void OnworksheetBundleDownloadCompletedEvent(int sheet, bool isHere)
    {
        if (isHere && Screens.IsInFront(Node)) WorksheetZoomPopup.Open(sheet);
    }

    public void Open(int sheet)
    {
        if (Sheets.isWorksheetBundleDownloaded(sheet)) Press(() => WorksheetZoomPopup.Open(sheet), SecondsToSee);
        else if (Sheets.Pictures.Loading == 0) Press(() => Fetch(sheet), SecondsToSee);
    }

    private static void Fetch(int sheet)
    {
        if (Sheets.Pictures.IsHere(sheet) || PackStore.Instance.IsReachable) Sheets.Pictures.Ask(sheet);
        else Screens.SpawnUIScreen("NoInternetConnectionErrorPopup");
    }

    private void onPintrestBtnClick() => Press(() => Screens.SpawnUIScreen(World.Device.IsOnline ? "PintrestConformationPopup" : "NoInternetConnectionErrorPopup"), SecondsToSee);

    private void onCloseClick() => Press(CloseInvoke, SecondsToSee);
}

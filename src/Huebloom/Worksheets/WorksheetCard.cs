using Huebloom.Engine;

namespace Huebloom;

/// <summary>One of the sheets on the table: a touch shows it in full, or fetches it first.</summary>
public sealed class WorksheetCard : Component, IEachFrame
{
    [Part] private Node Btn_Download = null!, DownlodingProgress = null!;
    [Part] private Label DownloadPer = null!;

    /// <summary>Its number stands at the end of its name.</summary>
    public int Sheet { get; private set; }

    private static WorksheetController Sheets => WorksheetController.Instance;

    protected override void OnCreate() => Sheet = ExtentionMenthods.TryParseInt(Node.Name[(Node.Name.IndexOf('_') + 1)..], 1);

    protected override void OnEnable() => EachFrame();

    public void EachFrame()
    {
        DownlodingProgress.Active = Sheets.Pictures.Loading == Sheet;
        Btn_Download.Active = !DownlodingProgress.Active && !Sheets.isWorksheetBundleDownloaded(Sheet);
        DownloadPer.Text = $"{Sheets.Pictures.Percent}%";
    }

    private void onZoomButtonClick() => Node.GetAbove<WorksheetScreen>()?.Open(Sheet);
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Keeps the ten sheets that families print: five worksheets, and five pages to color. Two come with the game, the others in a pack.</summary>
public sealed class WorksheetController : Singleton<WorksheetController>
{
    private const string AskedKey = "WorksheetBundleDownloadDataDetails", RenumberedKey = "WorksheetPatchCompletedVersionCode38";

    /// <summary>Somebody asked for a sheet: its number, and whether it is here now.</summary>
    public static readonly SharedEvent<int, bool> OnWorksheetDownloadCompleted = new();

    public PicturePack Pictures { get; private set; } = null!;

    /// <summary>The sheet that is shown in full.</summary>
    public int currentlyZoomWorksheet { get; set; } = 1;

    /// <summary>A sheet belongs to the family when it is here and was asked for.</summary>
    public bool isWorksheetBundleDownloaded(int sheet) => Pictures.IsHere(sheet) && Pictures.WasAskedFor(sheet);

    public static Picture? getSpriteFromDownloadAsset(int sheet) => World.Pictures.Get($"worksheets/worksheet_{sheet}");

    protected override void OnCreate()
    {
        base.OnCreate();
        Pictures = (PicturePack)Node.Add(new PicturePack("worksheet_all", AskedKey, OnWorksheetDownloadCompleted, 1, 2));
    }

    protected override void OnStart()
    {
        if (World.Keys.GetInt(RenumberedKey) == 0) Renumber();
        Pictures.BringBack();
    }

    // Older versions had thirteen sheets in another order.
    private static void Renumber()
    {
        World.Keys.Set(RenumberedKey, 1);
        var asked = GameUIController.StringToListConvert(World.Keys.GetText(AskedKey, "1"), ',');
        if (asked.Count < 2) return;
        if (asked.Contains("1")) asked.Add("2");
        if (asked.Remove("6")) asked.Add("5");
        if (asked.Remove("7")) asked.Add("4");
        foreach (string gone in new[] { "11", "12", "13" }) asked.Remove(gone);
        World.Keys.Set(AskedKey, GameUIController.ListToStringConvert(asked, ','));
    }
}

/*
 * Migrates the device's keys and the children's files when the stored version number is lower than
 * the running one. BringUpToDate leads: the import of old collections and the reset of the other
 * games' keys have flags of their own and come before the version check. After it the children's
 * files are completed, then device keys are set, and the new version number is stored.
 */
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Brings what older versions have left up to date, once. Preferences are not listed here:
/// whatever a child's file lacks comes from the template "Child 1".
/// </summary>
internal sealed class OlderVersions(UserDataManager store)
{
    private const int LastWithFreeStickers = 36, LastWithLongVoiceNames = 20, StickerSlots = 18;

    /// <summary>Values of the device that are set when the last version was this one or an older one.</summary>
    private static readonly (int UpTo, string Key, int Value)[] DeviceKeys =
    [
        (33, "IsMergeLangBundlePatchCompleted", 0),
        (34, "isCertificateAdded", 1),
        (37, "SettingPanelLaunchCount", 1),
        (37, "NextAutoStarPopUpLaunchCount", 2),
        (38, "Shop_CurrentLaunchCountForInitalHelp", 1),
        (44, "ISPipkinGardenOpen", 0),
        (44, "isNewPipkinRoomAvilable", 0),
    ];

    /// <summary>Files from before children had profiles, and where their records belong now.</summary>
    private static readonly (string File, string Record, string Group)[] Collections =
        [("StampData.xml", "StampCollection", "Stamps"), ("ToyCollection.xml", "ToyData", "Gifts"), ("StickerCollection.xml", "StickerData", "Stickers")];

    private static readonly string[] OldDeviceKeys =
    [
        "isMusicEnabled", "isSoundEnabled", "isAllowStopBetween", "IsMoreAppBtn", "IsOurStoryBtn", "IsShopBtn", "IsYouTubebtn",
        "isTraceMode", "isCreateMode", "isMaTchMode", "isFillMode", "isPairMode", "isLearnColorMode", "teachmode", "SelectedShape",
    ];

    /// <summary>Which of the makers' other games were looked at.</summary>
    private static readonly string[] OtherGamesKeys = ["MoreAppKidsClicked", "MoreAppParentClicked", "MoreAppAlertBtn", "IsMoreAppBtn"];

    /// <summary>
    /// As a type, DeviceKeys is the engine's key store; in an expression it is the table above.
    /// </summary>
    private static DeviceKeys Keys => World.Current.Keys;

    public void BringUpToDate()
    {
        if (Keys.GetInt("PatchV111") == 0 && UserDataManager.StudentData is { } child) ImportCollections(child);
        // Has to follow the import: IsMoreAppBtn is in both key lists, and the import hands its
        // value to the child before it is deleted here.
        if (Keys.GetInt("MufflePopUpdate") == 0) ShowOtherGamesAsNew();
        int last = Keys.GetInt("CurrentGameVersionCode");
        if (last >= UserDataManager.CurrentGameVersionCode) return;
        foreach (string name in store.LoadCreatedUserDataFromAddUser()) UpdateChild(name, last);
        // With last = 37 the rows for 37, 38 and 44 apply, those for 33 and 34 don't.
        foreach (var (upTo, key, value) in DeviceKeys)
            if (last <= upTo)
                Keys.Set(key, value);
        if (last <= LastWithLongVoiceNames && Keys.GetText("OtherLanguageIs").Contains("englishsound")) Keys.Set("OtherLanguageIs", "englishsound");
        // Stored only after the steps above: a run that breaks off earlier is repeated, and
        // repeating them gives the same values.
        Keys.Set("CurrentGameVersionCode", UserDataManager.CurrentGameVersionCode);
        if (last is > 0 and < NativeReview_Manager.NewReviewFlowIntegratedVersionCode) store.CallLater(() => AskForRatingAnew(last), 0.5f);
    }

    private static void ShowOtherGamesAsNew()
    {
        Keys.Set("MufflePopUpdate", 1);
        foreach (string key in OtherGamesKeys) Keys.Delete(key);
    }

    private void ImportCollections(XDocument child)
    {
        // Set before anything is moved, so later calls skip the import and don't add the same
        // records again.
        Keys.Set("PatchV111", 1);
        if (!Collections.Any(old => XMLParser.fileExists(old.File, FileLocation.PersistantResource))) return;
        foreach (string key in OldDeviceKeys.Where(Keys.Has))
        {
            store.SetPrefsValue(key, Keys.GetText(key));
            Keys.Delete(key);
        }
        foreach (var (file, record, group) in Collections)
        {
            if (XMLParser.ParseXML(file, FileLocation.PersistantResource) is not { } old) continue;
            child.Root!.Element(group)!.Add(old.Root!.Elements(record));
            // The old file goes only once its records are saved with the child.
            if (store.SaveStudentData()) World.Current.Files.Delete(file);
        }
    }

    private static void UpdateChild(string name, int last)
    {
        // The child in play is changed in the loaded document, or its next save would overwrite
        // the update with the older state.
        bool isCurrent = name == UserDataManager.CurrentActiveFile;
        if ((isCurrent ? UserDataManager.StudentData : ProfileFiles.Read(name)) is not { } child) return;
        bool changed = ChildTemplate.Complete(child);
        if (last <= LastWithFreeStickers)
        {
            var placed = child.Descendants("Stickers").Elements("sticker").Attributes("parent").ToList();
            // Spreads the stickers over the slots in document order: the 1st gets Block1, the 18th
            // Block18, the 19th Block1 again.
            for (int i = 0; i < placed.Count; i++) placed[i].Value = $"Block{i % StickerSlots + 1}";
            changed |= placed.Count > 0;
        }
        if (changed) ProfileFiles.Write(name, child);
    }

    private static void AskForRatingAnew(int last)
    {
        // After a dislike the next request is counted from the present number of launches; without
        // one, and not yet rated, it gets a fixed number. Whoever has rated without a dislike
        // keeps the old value.
        int dislikes = Keys.GetInt("DisLikeCounter");
        if (dislikes > 0)
            Keys.Set("AutoLaunchStarRatingLaunchCount",
                Keys.GetInt(SelectLangugaeFromSystemLangaugeController.LaunchCount) + NativeReview_Manager.AutoLaunchStarRatingLaunchCountIncrement_OldUser);
        else if (Keys.GetInt("RateUsDone") == 0)
            Keys.Set("AutoLaunchStarRatingLaunchCount", NativeReview_Manager.AutoLaunchStarRatingLaunchCount);
        Keys.Set("RateFlowVersionCode", last);
    }
}

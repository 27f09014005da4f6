using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Keeps the children's profiles: who plays now, how each child's game is set up and what each has won.
/// Every change is written at once, so nothing is lost when the window closes.
/// </summary>
public sealed partial class UserDataManager : Singleton<UserDataManager>
{
    public const int CurrentGameVersionCode = 49;

    /// <summary>A child's file was loaded, a little while ago.</summary>
    public static readonly SharedEvent OnLoadUser = new();

    private static readonly Shared<XDocument?> studentData = new((XDocument?)null);

    // The last change of the current child could not be written.
    private bool wasRefused;

    /// <summary>The current child's document, or none when there is no file that can be read: then nothing is kept.</summary>
    public static XDocument? StudentData => studentData.Value;

    /// <summary>The name of the child who plays now.</summary>
    public static string CurrentActiveFile
    {
        get => World.Keys.GetText("CurrentActiveFile") is var name && ProfileName.IsUsable(name) ? name : ChildTemplate.Name;
        set => World.Keys.Set("CurrentActiveFile", value);
    }

    /// <summary>Reads the child who played last before the rest of the game is there: the opening already keeps to its switches.</summary>
    public static void ReadAhead()
    {
        if (ProfileFiles.Exists(CurrentActiveFile)) studentData.Value = ProfileFiles.Read(CurrentActiveFile);
    }

    protected override void OnCreate()
    {
        World.Files.DeleteHalfWritten();
        if (!World.Keys.Has("CurrentActiveFile")) BeginOnNewDevice();
        LoadUserList();
        LoadCurrentUserData();
        new OlderVersions(this).BringUpToDate();
        RememberDate();
    }

    protected override void OnEnable()
    {
        World.Keys.Set("IsDeviceSupportVideo", 1);
        World.Keys.Set("IsRateUsFlowEnable", 1);
    }

    protected override void OnDestroy()
    {
        SaveWhatWasRefused();
        RememberDate();
    }

    /// <summary>The current child's setting as a number; 0 when it is missing.</summary>
    public static int GetPrefsValueInt(string PrefsName) =>
        int.TryParse(GetPrefsValueString(PrefsName), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : 0;

    /// <summary>The current child's setting; empty text when it is missing.</summary>
    public static string GetPrefsValueString(string PrefsName) => Preference(PrefsName)?.Attribute("Value")?.Value ?? "";

    /// <summary>A switch of the current child. They are stored the other way round: "1" is off.</summary>
    public static bool IsSwitchedOn(string PrefsName) => GetPrefsValueInt(PrefsName) == 0;

    /// <summary>Changes a setting of the current child. Settings that a new child does not have can't be kept.</summary>
    public void SetPrefsValue(string PrefsName, string Value)
    {
        if (StudentData == null) return;
        if (Preference(PrefsName) is not { } preference)
        {
            Log.Once($"DataFiles/Child 1.xml has no preference '{PrefsName}': it is not kept");
            return;
        }
        string clean = string.Concat(Value.EnumerateRunes().Where(rune => rune.Value > char.MaxValue || XmlConvert.IsXmlChar((char)rune.Value)));
        if (preference.Attribute("Value")?.Value == clean) return;
        preference.SetAttributeValue("Value", clean);
        SaveStudentData();
    }

    /// <summary>
    /// Loads the file of the child who plays now. Without one that can be understood the child begins anew under its name, also where
    /// nothing can be written.
    /// </summary>
    public void LoadCurrentUserData()
    {
        studentData.Value = ReadChild(CurrentActiveFile) ?? BeginAnew(CurrentActiveFile);
        CallLater(OnFireLoadUserEvent, 0.6f);
    }

    /// <summary>False when there is nothing to save or the file could not be written.</summary>
    public bool SaveStudentData()
    {
        if (StudentData is not { } child) return false;
        wasRefused = !ProfileFiles.Write(CurrentActiveFile, child);
        return !wasRefused;
    }

    /// <summary>The current child's game ends here: a disk that was full may have room again for what it has changed since.</summary>
    public void SaveWhatWasRefused()
    {
        if (wasRefused) SaveStudentData();
    }

    private static XElement? Preference(string name) => Group("Prefference")?.Elements().FirstOrDefault(item => item.Name.LocalName == name);

    private static XElement? Group(string name) => StudentData?.Root?.Element(name);

    private static XDocument? ReadChild(string name)
    {
        if (ProfileFiles.Read(name) is not { } child) return null;
        if (ChildTemplate.Complete(child)) ProfileFiles.Write(name, child);
        return child;
    }

    // A file that can't be moved may be a good one that something else holds for a moment: it must not be written over.
    private static XDocument? BeginAnew(string name)
    {
        if (!ProfileFiles.SetAside(name) || ChildTemplate.New() is not { } child) return null;
        ProfileFiles.Write(name, child);
        return child;
    }

    // A new child's file; an old one is never replaced.
    private static bool CreateDataXML(string name) =>
        ProfileFiles.Exists(name) || ChildTemplate.New() is { } child && ProfileFiles.Write(name, child);

    private static void BeginOnNewDevice()
    {
        World.Keys.Set("CurrentGameVersionCode", CurrentGameVersionCode);
        World.Keys.Set("AutoLaunchStarRatingLaunchCount", NativeReview_Manager.AutoLaunchStarRatingLaunchCount);
        foreach (string key in new[] { "IsMergeLangBundlePatchCompleted", "isHammerModeNewBadge", "isHammerColorModeNewBadge", "Sticker_Event" })
            World.Keys.Set(key, 1);
    }

    private static void RememberDate() =>
        World.Keys.Set("LastOpenedDate", ConstantData.GetCurrentDateTime().ToString(CultureInfo.InvariantCulture));

    private void OnFireLoadUserEvent() => OnLoadUser.Raise();
}

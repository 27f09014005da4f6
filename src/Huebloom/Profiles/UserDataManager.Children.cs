using System.Xml.Linq;

namespace Huebloom;

// The list of children: adding, renaming, deleting. False always means that nothing has changed.
public sealed partial class UserDataManager
{
    // Notes on an entry of the list while its files are still to follow.
    private const string FormerName = "FormerName", IsLeaving = "IsLeaving";

    private const string NamedKey = "IsFirstTimeUserAdd";

    private XDocument? xDocUserData;

    private IEnumerable<XElement> Entries =>
        xDocUserData?.Descendants("StudentName").Where(entry => ProfileName.IsUsable(NameOf(entry)) && entry.Attribute(IsLeaving) == null) ?? [];

    /// <summary>A grown-up has given the children names: home says who plays.</summary>
    public static bool AreChildrenNamed
    {
        get => World.Keys.GetInt(NamedKey) == 1;
        set => World.Keys.Set(NamedKey, value ? 1 : 0);
    }

    /// <summary>The children's names, oldest profile first.</summary>
    public List<string> LoadCreatedUserDataFromAddUser() => Entries.Select(NameOf).ToList();

    public int CheckUsersCount() => Entries.Count();

    /// <summary>The name is taken, by a child or by something else.</summary>
    public bool IsStudentAddAlready(string EnterName) => ProfileName.IsReserved(EnterName) ||
        Entries.Select(NameOf).Any(name => ProfileName.IsSame(name, EnterName) || ProfileName.IsSame(ProfileName.Shown(name), EnterName));

    /// <summary>Another child can have this name.</summary>
    public bool IsNameFree(string name) => ProfileName.IsUsable(name) && !IsStudentAddAlready(name);

    /// <summary>The name is free, or it is the child's own, written in another way.</summary>
    public bool CanBeRenamed(string name, string newName) =>
        IsNameFree(newName) || ProfileName.IsUsable(newName) && newName != name && Entries.Select(NameOf).Where(other => ProfileName.IsSame(other, newName)).SequenceEqual([name]);

    /// <summary>What the child who plays wins now is still there at the next start.</summary>
    public bool CanKeep() => SaveStudentData() && SaveUserData();

    /// <summary>Adds a child, who plays from then on.</summary>
    public bool CreateNewUserXML(string FileName)
    {
        if (IsHeld(FileName) || !IsNameFree(FileName) || !CreateDataXML(FileName)) return false;
        string before = CurrentActiveFile;
        if (OnAddNewUser(FileName))
        {
            LoadCurrentUserData();
            return true;
        }
        EntryOf(FileName)?.Remove();
        CurrentActiveFile = before;
        return false;
    }

    /// <summary>Puts a child on the list and lets it play. Where the list can't be written, it is on it until the game ends.</summary>
    public bool OnAddNewUser(string StudentName)
    {
        xDocUserData?.Root?.Add(new XElement("StudentName", new XAttribute("Name", StudentName)));
        CurrentActiveFile = StudentName;
        return ToSetBoolValuesOfUsers();
    }

    /// <summary>Writes on the list who plays now, for people who read it and for a start that knows it from nowhere else.</summary>
    public bool ToSetBoolValuesOfUsers()
    {
        foreach (var entry in Entries) entry.SetAttributeValue("IsActive", NameOf(entry) == CurrentActiveFile);
        return SaveUserData();
    }

    public bool SaveUserData() => xDocUserData is { } list && ProfileFiles.Write(ProfileFiles.List, list);

    /// <summary>Deletes a child's profile. When this child was playing, the first one on the list plays on; the last one stays.</summary>
    public bool OnDeleteXml(string FileName)
    {
        if (IsHeld(FileName) || CheckUsersCount() == 1 || EntryOf(FileName) is not { } entry || !Note(entry, IsLeaving, "true") || !FinishDeleting(entry)) return false;
        if (FileName == CurrentActiveFile && Entries.FirstOrDefault() is { } first) LoadFirstUserAfterDeleteSelected(NameOf(first));
        return true;
    }

    public void LoadFirstUserAfterDeleteSelected(string UserName)
    {
        CurrentActiveFile = UserName;
        LoadCurrentUserData();
        ToSetBoolValuesOfUsers();
    }

    /// <summary>Gives a child another name and keeps everything it has won. When it was playing, it plays on.</summary>
    public bool OnEditUserDetails(string newXmlName, string OldXmlName)
    {
        if (IsHeld(OldXmlName) || IsHeld(newXmlName) || !CanBeRenamed(OldXmlName, newXmlName) || EntryOf(OldXmlName) is not { } entry) return false;
        // What lies under this name is on no list: it must not be taken for this child's.
        if (!ProfileName.IsSame(newXmlName, OldXmlName) && !ProfileFiles.Delete(newXmlName)) return false;
        entry.SetAttributeValue("Name", newXmlName);
        if (Note(entry, FormerName, OldXmlName)) return FinishRenaming(entry);
        entry.SetAttributeValue("Name", OldXmlName);
        return false;
    }

    // The list says first what is meant, then the files follow. So a start can finish what a crash has cut off.
    private bool Note(XElement entry, string what, string value)
    {
        entry.SetAttributeValue(what, value);
        if (SaveUserData()) return true;
        entry.SetAttributeValue(what, null);
        return false;
    }

    private bool FinishRenaming(XElement entry)
    {
        string name = NameOf(entry), former = entry.Attribute(FormerName)!.Value;
        // For some systems "anna" and "Anna" are one file: it only gets another name.
        bool isSame = ProfileName.IsSame(name, former);
        bool isKept = isSame ? ProfileFiles.Rename(former, name)
            : ProfileFiles.Exists(name) || ProfileFiles.Read(former) is { } child && ProfileFiles.Write(name, child);
        if (isKept)
        {
            if (CurrentActiveFile == former) CurrentActiveFile = name;
            World.Keys.Save();
        }
        else entry.SetAttributeValue("Name", former);
        // What another program holds just then follows at the next start.
        if (!isKept || ProfileFiles.RenamePhotograph(former, name) && (isSame || ProfileFiles.Delete(former))) entry.SetAttributeValue(FormerName, null);
        SaveUserData();
        return isKept;
    }

    private bool FinishDeleting(XElement entry)
    {
        bool isGone = ProfileFiles.Delete(NameOf(entry));
        if (isGone)
        {
            LocalNotificationController.Forget(NameOf(entry));
            entry.Remove();
        }
        else entry.SetAttributeValue(IsLeaving, null);
        SaveUserData();
        return isGone;
    }

    private void LoadUserList()
    {
        xDocUserData = ProfileFiles.Read(ProfileFiles.List);
        if (xDocUserData == null) BeginNewList();
        else FinishWhatWasBegun();
        // A computer that has forgotten everything still has the children.
        if (!World.Keys.Has(NamedKey) && Entries.Any(entry => NameOf(entry) != ChildTemplate.Name)) AreChildrenNamed = true;
        if (EntryOf(World.Keys.GetText("CurrentActiveFile")) != null) return;
        if ((Entries.FirstOrDefault(entry => entry.Attribute("IsActive")?.Value == "true") ?? Entries.FirstOrDefault()) is { } playing) CurrentActiveFile = NameOf(playing);
        else OnAddNewUser(CurrentActiveFile);
    }

    // With all children whose files are there.
    private void BeginNewList()
    {
        ProfileFiles.SetAside(ProfileFiles.List);
        xDocUserData = ProfileFiles.FromTemplate(ProfileFiles.List);
        foreach (string name in ProfileFiles.Children) xDocUserData?.Root?.Add(new XElement("StudentName", new XAttribute("Name", name)));
        ToSetBoolValuesOfUsers();
    }

    // Tries again to bring after a renamed child what another program had just then. Where it still has it, whoever got one of the two names now
    // could get that, too.
    private bool IsHeld(string name)
    {
        FinishWhatWasBegun();
        return Entries.Any(entry => entry.Attribute(FormerName) is { Value: var former } && (NameOf(entry) == name || ProfileName.IsSame(former, name)));
    }

    private void FinishWhatWasBegun()
    {
        foreach (var entry in (xDocUserData?.Descendants("StudentName") ?? []).Where(entry => ProfileName.IsUsable(NameOf(entry))).ToList())
            if (entry.Attribute(IsLeaving) != null) FinishDeleting(entry);
            else if (entry.Attribute(FormerName) is { Value: var former } && ProfileName.IsUsable(former) && EntryOf(former) == null) FinishRenaming(entry);
            else entry.SetAttributeValue(FormerName, null);
        // A child whose file was there before the list knew of it.
        foreach (string name in ProfileFiles.Names.ToList())
            if (!Entries.Any(entry => ProfileName.IsSame(NameOf(entry), name)) && ProfileFiles.Read(name) is { } child && ChildTemplate.IsUntouched(child))
                ProfileFiles.Delete(name);
    }

    private XElement? EntryOf(string name) => Entries.FirstOrDefault(entry => NameOf(entry) == name);

    private static string NameOf(XElement entry) => entry.Attribute("Name")?.Value ?? "";
}

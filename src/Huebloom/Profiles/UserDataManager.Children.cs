using System.Xml.Linq;

namespace Huebloom;

// The list of children: adding, renaming, deleting.
public sealed partial class UserDataManager
{
    private const string ListFile = "UserData";

    private XDocument? xDocUserData;

    private IEnumerable<XElement> Entries =>
        xDocUserData?.Descendants("StudentName").Where(entry => ProfileName.IsUsable(NameOf(entry))) ?? [];

    /// <summary>A grown-up has given the children names: home says who plays.</summary>
    public static bool AreChildrenNamed
    {
        get => World.Keys.GetInt("IsFirstTimeUserAdd") == 1;
        set => World.Keys.Set("IsFirstTimeUserAdd", value ? 1 : 0);
    }

    /// <summary>The children's names, oldest profile first.</summary>
    public List<string> LoadCreatedUserDataFromAddUser() => Entries.Select(NameOf).ToList();

    public int CheckUsersCount() => Entries.Count();

    /// <summary>The name is taken, by a child or by something else.</summary>
    public bool IsStudentAddAlready(string EnterName) =>
        ProfileName.IsReserved(EnterName) || Entries.Any(entry => ProfileName.IsSame(NameOf(entry), EnterName));

    /// <summary>Adds a child, who plays from then on. False when the name can't be had or the child's file could not be written.</summary>
    public bool CreateNewUserXML(string FileName)
    {
        if (!ProfileName.IsUsable(FileName) || IsStudentAddAlready(FileName) || !CreateDataXML(FileName)) return false;
        CurrentActiveFile = FileName;
        LoadCurrentUserData();
        OnAddNewUser(FileName);
        return true;
    }

    /// <summary>Puts a child on the list and lets it play.</summary>
    public void OnAddNewUser(string StudentName)
    {
        if (xDocUserData?.Root is not { } list) return;
        list.Add(new XElement("StudentName", new XAttribute("Name", StudentName), new XAttribute("IsActive", true)));
        CurrentActiveFile = StudentName;
        ToSetBoolValuesOfUsers();
    }

    /// <summary>Writes on the list who plays now, for people who read it.</summary>
    public void ToSetBoolValuesOfUsers()
    {
        foreach (var entry in Entries) entry.SetAttributeValue("IsActive", NameOf(entry) == CurrentActiveFile);
        SaveUserData();
    }

    public bool SaveUserData() => xDocUserData is { } list && ProfileFiles.Write(ListFile, list);

    /// <summary>Deletes a child's profile. When this child was playing, the first one on the list plays on; the last one stays.</summary>
    public void OnDeleteXml(string FileName)
    {
        if (!ProfileName.IsUsable(FileName) || CheckUsersCount() == 1) return;
        ProfileFiles.Delete(FileName);
        Entries.FirstOrDefault(entry => NameOf(entry) == FileName)?.Remove();
        SaveUserData();
        if (FileName == CurrentActiveFile && Entries.FirstOrDefault() is { } first) LoadFirstUserAfterDeleteSelected(NameOf(first));
    }

    public void LoadFirstUserAfterDeleteSelected(string UserName)
    {
        CurrentActiveFile = UserName;
        LoadCurrentUserData();
        ToSetBoolValuesOfUsers();
    }

    /// <summary>
    /// Gives a child another name and keeps everything it has won. False when the name can't be had or the file can't be copied:
    /// then nothing has changed. When this child plays now, the caller says so by <see cref="CurrentActiveFile"/>.
    /// </summary>
    public bool OnEditUserDetails(string newXmlName, string OldXmlName)
    {
        if (!ProfileName.IsUsable(newXmlName) || IsStudentAddAlready(newXmlName)) return false;
        if (Entries.FirstOrDefault(entry => NameOf(entry) == OldXmlName) is not { } renamed) return false;
        var child = OldXmlName == CurrentActiveFile ? StudentData : ProfileFiles.Read(OldXmlName);
        if (child == null || !ProfileFiles.Write(newXmlName, child)) return false;
        renamed.SetAttributeValue("Name", newXmlName);
        if (!SaveUserData())
        {
            renamed.SetAttributeValue("Name", OldXmlName);
            ProfileFiles.Delete(newXmlName);
            return false;
        }
        ProfileFiles.Delete(OldXmlName);
        return true;
    }

    // A list that can't be read is left as it is, for people to mend.
    private void LoadUserList()
    {
        xDocUserData = ProfileFiles.Exists(ListFile) ? ProfileFiles.Read(ListFile) : ProfileFiles.FromTemplate(ListFile);
        if (!IsStudentAddAlready(CurrentActiveFile)) OnAddNewUser(CurrentActiveFile);
    }

    private static string NameOf(XElement entry) => entry.Attribute("Name")?.Value ?? "";
}

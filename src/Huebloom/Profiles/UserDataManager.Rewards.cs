using System.Xml.Linq;

namespace Huebloom;

// What the current child has won: toys, stickers, stamps and the way to the seven certificates.
public sealed partial class UserDataManager
{
    /// <summary>How many rewards lie in "Gifts", "Stickers" or "Stamps".</summary>
    public static int GetElementCount(string EleName) => Group(EleName)?.Elements().Count() ?? 0;

    /// <summary>The rewards of a group, oldest first: "Gifts" holds "Toy", "Stickers" holds "sticker", "Stamps" holds "Stamp". None without a group.</summary>
    public static XElement[]? GetToyArrayData(string Element, string ElementChild) => Group(Element)?.Elements(ElementChild).ToArray();

    /// <summary>Of all rewards older than the newest of a group, forgets those that the child has once more; the file follows when it is written the next time.</summary>
    /// <param name="number">The attribute that tells which thing it is.</param>
    public static void ForgetOldDoubles(string Element, string ElementChild, string number, int newest)
    {
        var rewards = GetToyArrayData(Element, ElementChild) ?? [];
        var seen = new HashSet<string?>();
        foreach (var (age, reward) in rewards.Reverse().Index())
            if (!seen.Add(reward.Attribute(number)?.Value) && age >= newest)
                reward.Remove();
    }

    public void AddGiftsIntoXml(string Toyname) => AddReward("Gifts", new XElement("Toy", new XAttribute("name", Toyname)));

    public void AddStickersIntoXml(string matchvalue, float x, float y, string Tagretname) => AddReward("Stickers", new XElement("sticker",
        new XAttribute("name", Tagretname), new XAttribute("x", x), new XAttribute("y", y), new XAttribute("parent", matchvalue)));

    public void AddStampIntoXml(string ImageName, string SelectedStampObjectName)
    {
        AddReward("Stamps", new XElement("Stamp", new XAttribute("name", SelectedStampObjectName), new XAttribute("ImageName", ImageName)));
        SetPrefsValue("StampHelp", "1");
    }

    /// <summary>The records of the certificates, or none while no child is loaded.</summary>
    public XElement[]? getCurrentChildElements() => StudentData?.Descendants("CertificateData").Elements("Certificate").ToArray();

    public void updateCertificateDataInStudentData(string id, string completeDate, string completeCount)
    {
        if (getCurrentChildElements()?.FirstOrDefault(record => record.Attribute("id")?.Value == id) is { } certificate)
        {
            certificate.SetAttributeValue("completeDate", completeDate);
            certificate.SetAttributeValue("completeCount", completeCount);
        }
        SaveStudentData();
    }

    private void AddReward(string group, XElement reward)
    {
        if (Group(group) is not { } rewards) return;
        rewards.Add(reward);
        SaveStudentData();
    }
}

using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom.Tests.Profiles;

public sealed class ProfileStoreTests : IDisposable
{
    private readonly TestGame game = new();

    private static UserDataManager Store => UserDataManager.Instance;

    public void Dispose() => game.Dispose();

    private string Path(string name) => System.IO.Path.Combine(game.Folder, name);

    private string Names => string.Join(", ", Store.LoadCreatedUserDataFromAddUser());

    [Fact]
    public void A_new_device_has_one_child_with_a_file_that_people_can_read()
    {
        var list = XDocument.Load(Path("UserData.xml")).Root!.Elements().Single();
        Assert.Equal("""<StudentName Name="Child 1" IsActive="true" />""", list.ToString());
        byte[] bytes = File.ReadAllBytes(Path("Child 1.xml"));
        Assert.Equal((byte)'<', bytes[0]);
        Assert.Contains("\n    <isMusicEnabled Type=\"int\" Value=\"0\" />", File.ReadAllText(Path("Child 1.xml")));
        Assert.DoesNotContain("<?xml", File.ReadAllText(Path("Child 1.xml")));
        Assert.Equal((49, "Child 1"), (game.Player.World.Keys.GetInt("CurrentGameVersionCode"), game.Player.World.Keys.GetText("CurrentActiveFile")));
    }

    [Fact]
    public void Settings_rewards_and_certificates_are_there_after_a_restart()
    {
        Store.SetPrefsValue("CertificateChildName", "Zoë & \"Bär\" \u0001");
        Store.SetPrefsValue("isFillMode", "1");
        Store.SetPrefsValue("noSuchThing", "1");
        Store.AddGiftsIntoXml("12");
        Store.AddStickersIntoXml("Block4", -12.5f, 0.1f, "33");
        Store.AddStampIntoXml("27", "block9");
        Store.updateCertificateDataInStudentData("5", "March/2024", "50");
        game.Restart();
        game.Player.Play(0.1);
        Assert.Equal("Zoë & \"Bär\" ", UserDataManager.GetPrefsValueString("CertificateChildName"));
        Assert.Equal((1, 0, 1), (UserDataManager.GetPrefsValueInt("isFillMode"), UserDataManager.GetPrefsValueInt("noSuchThing"), UserDataManager.GetPrefsValueInt("StampHelp")));
        Assert.False(ConstantData.isFillColorModeModeVisible);
        Assert.Equal("""<Toy name="12" />""", UserDataManager.GetToyArrayData("Gifts", "Toy")!.Single().ToString());
        Assert.Equal("""<sticker name="33" x="-12.5" y="0.1" parent="Block4" />""", UserDataManager.GetToyArrayData("Stickers", "sticker")!.Single().ToString());
        Assert.Equal("""<Stamp name="block9" ImageName="27" />""", UserDataManager.GetToyArrayData("Stamps", "Stamp")!.Single().ToString());
        Assert.Equal("""<Certificate id="5" completeDate="March/2024" completeCount="50" />""", Store.getCurrentChildElements()![4].ToString());
    }

    [Fact]
    public void Every_preference_that_the_game_names_is_in_the_template()
    {
        string content = Options.FindContent();
        var known = XDocument.Load(System.IO.Path.Combine(content, "resources/DataFiles/Child 1.xml")).Root!.Element("Prefference")!.Elements().Select(key => key.Name.LocalName);
        var named = Directory.GetFiles(System.IO.Path.Combine(content, "../src/Huebloom"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), "(?:PrefsValue(?:Int|String)?|IsSwitchedOn)\\(\"(\\w+)\"")).Select(match => match.Groups[1].Value).ToList();
        Assert.Contains("isMusicEnabled", named);
        Assert.Empty(named.Except(known));
    }

    [Fact]
    public void A_setting_that_stays_the_same_is_not_written_again()
    {
        File.Delete(Path("Child 1.xml"));
        Store.SetPrefsValue("isMusicEnabled", "0");
        Assert.False(File.Exists(Path("Child 1.xml")));
        Store.SetPrefsValue("isMusicEnabled", "1");
        Assert.True(File.Exists(Path("Child 1.xml")));
    }

    [Fact]
    public void Children_are_added_renamed_and_deleted_with_their_files()
    {
        Assert.True(Store.CreateNewUserXML("Anna"));
        Assert.True(Store.CreateNewUserXML("Émile 2"));
        Assert.False(Store.CreateNewUserXML("anna"));
        Store.AddGiftsIntoXml("7");
        Assert.Equal("Child 1, Anna, Émile 2", Names);
        Assert.Equal(["false", "false", "true"], XDocument.Load(Path("UserData.xml")).Root!.Elements().Select(entry => entry.Attribute("IsActive")!.Value));

        Assert.True(Store.OnEditUserDetails("Bea", "Émile 2"));
        UserDataManager.CurrentActiveFile = "Bea";
        Store.SetPrefsValue("ShapeNumber", "3");
        Assert.False(File.Exists(Path("Émile 2.xml")) || File.Exists(Path("Émile 2.xml.copy")));
        game.Restart();
        Assert.Equal((1, 3), (UserDataManager.GetElementCount("Gifts"), UserDataManager.GetPrefsValueInt("ShapeNumber")));

        Store.OnDeleteXml("Bea");
        Assert.Equal("Child 1", UserDataManager.CurrentActiveFile);
        Assert.Equal(0, UserDataManager.GetElementCount("Gifts"));
        Store.OnDeleteXml("Child 1");
        Store.OnDeleteXml("Anna");
        Assert.Equal("Anna", Names);
        Assert.Equal(["Anna.xml", "UserData.xml"], Directory.GetFiles(game.Folder, "*.xml").Select(System.IO.Path.GetFileName).Order());
    }

    [Fact]
    public void A_childs_last_certificate_goes_with_it_and_nobody_is_led_to_it_any_more()
    {
        Store.CreateNewUserXML("Anna B");
        var (files, keys) = (game.Player.World.Files, game.Player.World.Keys);
        files.Write("Anna_B.jpg", "a certificate");
        keys.Set("CertUnlockNotificationChild", "Anna B");
        Store.OnEditUserDetails("Ann", "Anna B");
        UpdateUser.OnEditUserDetails.Raise("Ann", "Anna B");
        Assert.Equal((false, "a certificate", "Ann"), (files.Exists("Anna_B.jpg"), files.ReadText("Ann.jpg"), keys.GetText("CertUnlockNotificationChild")));
        LocalNotificationController.Instance.OnCertificateEarned();
        Store.OnDeleteXml("Ann");
        game.Restart();
        Assert.Equal("", string.Join(" ", Directory.GetFiles(game.Folder).Where(file => Path(file).Contains("Ann") || File.ReadAllText(file).Contains("Ann"))));
    }

    [Fact]
    public void A_deleted_child_doesnt_take_the_way_to_anothers_certificate_along()
    {
        var keys = game.Player.World.Keys;
        keys.Set("IsCertUnlockNotification", 3);
        keys.Set("CertUnlockNotificationChild", "Child 1");
        Store.CreateNewUserXML("Ben");
        LocalNotificationController.Instance.OnCertificateEarned();
        Store.OnDeleteXml("Ben");
        Assert.True(LocalNotificationController.Instance.IsDue);
    }

    [Fact]
    public void A_date_beyond_the_calendar_of_the_computer_stops_no_start()
    {
        var usual = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-SA");
            using var world = new World(new WorldSettings { DataFolder = game.Folder, ContentFolder = Options.FindContent(), System = new NoSystem { Now = new DateTime(2080, 1, 2, 3, 4, 5) } });
            Assert.Equal(1, Store.CheckUsersCount());
            world.Keys.Set("AppLastOpenedDate", "٢٣/٠٨/٩٩ ٠٩:٢٦ ص");
            Assert.False(ConstantData.Is5daysForNativePopup());
            Assert.Equal("01/02/2080 03:04:05", world.Keys.GetText("LastOpenedDate"));
        }
        finally { CultureInfo.CurrentCulture = usual; }
    }

    [Theory]
    [InlineData("UserData")]
    [InlineData("userdata ")]
    [InlineData("con")]
    [InlineData("LPT1")]
    [InlineData("../outside")]
    [InlineData("a/b")]
    [InlineData("C:")]
    [InlineData("   ")]
    [InlineData("-'")]
    [InlineData("")]
    [InlineData("12345678901234567890123456789012345678901")]
    public void Names_that_could_harm_other_files_are_refused(string name)
    {
        Assert.False(Store.CreateNewUserXML(name));
        Assert.False(Store.OnEditUserDetails(name, "Child 1"));
        game.Player.World.Keys.Set("CurrentActiveFile", name);
        File.WriteAllText(Path("UserData.xml"), new XElement("UserData", new XElement("StudentName", new XAttribute("Name", name))).ToString());
        game.Restart();
        Assert.Equal(("Child 1", "Child 1"), (UserDataManager.CurrentActiveFile, Names));
        Assert.Equal(["Child 1.xml", "UserData.xml"], Directory.GetFiles(game.Folder, "*.xml", SearchOption.AllDirectories).Select(System.IO.Path.GetFileName).Order());
    }

    [Theory]
    [InlineData("cut in half")]
    [InlineData("gone")]
    [InlineData("with a document type")]
    public void A_broken_file_is_replaced_by_its_last_good_copy(string harm)
    {
        Store.CreateNewUserXML("Anna");
        Store.AddGiftsIntoXml("7");
        foreach (string file in new[] { "Anna.xml", "UserData.xml" })
        {
            string text = File.ReadAllText(Path(file));
            if (harm == "gone") File.Delete(Path(file));
            else File.WriteAllText(Path(file), harm == "cut in half" ? text[..(text.Length / 2)] : "<!DOCTYPE a [<!ENTITY e SYSTEM \"file:///etc/hostname\">]>" + text);
        }
        game.Restart();
        Assert.Equal(("Anna", "Child 1, Anna", 1), (UserDataManager.CurrentActiveFile, Names, UserDataManager.GetElementCount("Gifts")));
        Assert.NotNull(XDocument.Load(Path("Anna.xml")));
    }

    public static readonly TheoryData<string, string> Damages = new()
    {
        { "cut off", "<Child><Prefference>" },
        { "nested without end", string.Concat(Enumerable.Repeat("<Child>", 200_000)) + string.Concat(Enumerable.Repeat("</Child>", 200_000)) },
        { "huge", new string(' ', 17 << 20) + "<Child />" },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_child_whose_file_and_copy_are_broken_begins_anew_and_both_are_kept(string harm, string text)
    {
        foreach (string file in new[] { "Child 1.xml", "Child 1.xml.copy" }) File.WriteAllText(Path(file), text);
        game.Restart();
        Assert.True(Store.CanKeep(), harm);
        Store.AddGiftsIntoXml("7");
        game.Restart();
        Assert.Equal((1, "Child 1"), (UserDataManager.GetElementCount("Gifts"), Names));
        Assert.Equal((text, text), (File.ReadAllText(Path("Child 1.xml.broken")), File.ReadAllText(Path("Child 1.xml.copy.broken"))));
    }

    [Fact]
    public void A_child_whose_file_is_gone_begins_anew_under_its_name()
    {
        Store.CreateNewUserXML("Anna");
        Store.CreateNewUserXML("Ben");
        foreach (string file in Directory.GetFiles(game.Folder, "Anna*")) File.Delete(file);
        UserDataManager.CurrentActiveFile = "Anna";
        Store.LoadCurrentUserData();
        Store.AddGiftsIntoXml("7");
        Assert.Equal(("Anna", 1, "Child 1, Anna, Ben"), (UserDataManager.CurrentActiveFile, UserDataManager.GetElementCount("Gifts"), Names));
        Assert.True(File.Exists(Path("Anna.xml")));
    }

    [Fact]
    public void What_a_file_lacks_is_added_when_it_is_loaded()
    {
        File.WriteAllText(Path("Child 1.xml"), """<Child><Prefference><isFillMode Type="int" Value="1" /></Prefference><CertificateData><Certificate id="3" completeDate="" completeCount="9" /></CertificateData></Child>""");
        game.Restart();
        Store.AddStampIntoXml("1", "block1");
        Store.updateCertificateDataInStudentData("7", "", "2");
        game.Restart();
        Assert.Equal((1, 1, 1), (UserDataManager.GetPrefsValueInt("isFillMode"), UserDataManager.GetPrefsValueInt("StampHelp"), UserDataManager.GetElementCount("Stamps")));
        Assert.Equal(["1 0", "2 0", "3 9", "4 0", "5 0", "6 0", "7 2"], Store.getCurrentChildElements()!.Select(one => $"{one.Attribute("id")!.Value} {one.Attribute("completeCount")!.Value}").Order());
    }

    [Fact]
    public void A_child_of_an_older_version_gets_what_came_since()
    {
        Store.CreateNewUserXML("Anna");
        for (int i = 0; i < 19; i++) Store.AddStickersIntoXml("Old", 1, 2, "5");
        Store.CreateNewUserXML("Bea");
        var anna = XDocument.Load(Path("Anna.xml"));
        anna.Descendants("isCarMode").Remove();
        anna.Save(Path("Anna.xml"));
        var keys = game.Player.World.Keys;
        keys.Set("CurrentGameVersionCode", 36);
        keys.Set("ISPipkinGardenOpen", 1);
        keys.Set("IsMergeLangBundlePatchCompleted", 1);
        keys.Set("MoreAppKidsClicked", 1);
        keys.Delete("MufflePopUpdate");
        game.Restart();
        anna = XDocument.Load(Path("Anna.xml"));
        Assert.Single(anna.Descendants("isCarMode"));
        Assert.Equal(["Block1", "Block18", "Block1"], new[] { 0, 17, 18 }.Select(i => anna.Descendants("sticker").ElementAt(i).Attribute("parent")!.Value));
        keys = game.Player.World.Keys;
        Assert.Equal((49, 0, 1, 2), (keys.GetInt("CurrentGameVersionCode"), keys.GetInt("ISPipkinGardenOpen"), keys.GetInt("IsMergeLangBundlePatchCompleted"), keys.GetInt("NextAutoStarPopUpLaunchCount")));
        Assert.False(keys.Has("MoreAppKidsClicked"));
    }

    [Fact]
    public void Collections_from_before_there_were_profiles_are_taken_over_and_unreadable_ones_left()
    {
        var keys = game.Player.World.Keys;
        keys.Set("PatchV111", 0);
        keys.Set("isFillMode", 1);
        File.WriteAllText(Path("StampData.xml"), """<All><StampCollection name="a" /><Other /></All>""");
        File.WriteAllText(Path("ToyCollection.xml"), "<All><ToyData");
        game.Restart();
        Assert.Equal((1, 0, 1), (UserDataManager.GetElementCount("Stamps"), UserDataManager.GetElementCount("Gifts"), UserDataManager.GetPrefsValueInt("isFillMode")));
        Assert.Equal((false, true), (File.Exists(Path("StampData.xml")), File.Exists(Path("ToyCollection.xml"))));
        Assert.False(game.Player.World.Keys.Has("isFillMode"));
    }
}

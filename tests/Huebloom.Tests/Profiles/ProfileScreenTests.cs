using System.Globalization;
using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.GrownUps;

namespace Huebloom.Tests.Profiles;

public sealed class ProfileScreenTests : IDisposable
{
    private readonly TestGame game = new("--screen", "SettingScreen");

    private Player Player => game.Player;

    private static UserDataManager Store => UserDataManager.Instance;

    private string RowsFromTop => string.Join(", ", Player.Find("Container")!.Children.Select(row => row.Name));

    private string Awake => Player.Find("Container")!.Children.Single(row => row.Get<UserContainEdit>()!.toggle.On).Name;

    public void Dispose() => game.Dispose();

    private void Tap(string name, double wait = 0.7)
    {
        Player.Tap(name);
        Player.Play(wait);
    }

    private void OpenList()
    {
        Player.Play(0.5);
        Tap("Btn_Settings", 1.2);
        Tap("Links/AddUser");
        Assert.Equal("AddUpdateUserDetail", Player.Top);
    }

    private void Add(string name)
    {
        Tap("Addbtn");
        Player.Type(name);
        Tap("Btn-Confirm");
    }

    [Fact]
    public void A_new_child_is_on_top_and_plays_and_no_name_is_given_twice()
    {
        OpenList();
        Assert.NotNull(Player.Find("Img-BlackHelp"));
        Tap("Addbtn");
        Player.Type("Anna!");
        Assert.Equal("Anna", Player.Find("InputField")!.Get<TextField>()!.Text);
        Tap("Btn-Confirm");
        Assert.Equal(("AddUpdateUserDetail", "Anna, Child 1", "Anna", "Anna"), (Player.Top, RowsFromTop, Awake, UserDataManager.CurrentActiveFile));
        Assert.True(File.Exists(Path.Combine(game.Folder, "Anna.xml")));
        Assert.Null(Player.Find("Img-BlackHelp"));

        Tap("Addbtn");
        Player.Type("anna");
        Player.Tap("Btn-Confirm");
        Player.Play(0.8);
        Assert.NotNull(Player.Find("Txt_Errormsg"));
        Player.Play(0.4);
        Assert.Null(Player.Find("Txt_Errormsg"));
        Player.Type("   ");
        Tap("Btn-Confirm");
        Assert.Equal(("AddUser", 2), (Player.Top, Store.CheckUsersCount()));
        Player.Key(Key.Escape);
        Player.Play(0.7);
        Assert.Equal("Anna, Child 1", RowsFromTop);
    }

    [Fact]
    public void Names_are_written_in_any_script()
    {
        OpenList();
        foreach (string name in new[] { "Jörg", "अनुष्का", "محمد", "𠮷田" })
        {
            Tap("Addbtn");
            foreach (var letter in $"<{name}/>".EnumerateRunes()) Player.Type(letter.ToString());
            Tap("Btn-Confirm");
            Assert.Equal(name, UserDataManager.CurrentActiveFile);
        }
        Add("JO\u0308RG");
        Assert.Equal(("AddUser", 5), (Player.Top, Store.CheckUsersCount()));
        game.Restart("--screen", "SettingScreen");
        OpenList();
        Assert.Equal("𠮷田, محمد, अनुष्का, Jörg, Child 1", RowsFromTop);
        Tap("محمد/Btn-Delete");
        Assert.Equal("\u200EDelete محمد with all stickers, toys, stamps, and certificates?", Player.Find("DeleteUser/Content/Text")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData("रवि")]
    [InlineData("น้ำผึ้ง")]
    [InlineData("Zoe\u0308")]
    public void A_touch_never_puts_the_caret_inside_a_letter(string name)
    {
        Player.Play(0.5);
        StackManager.Instance.SpawnUIScreen("AddUser");
        Player.Play(0.7);
        var field = Player.Find("InputField")!.Get<TextField>()!;
        int[] between = [.. StringInfo.ParseCombiningCharacters(name), name.Length];
        var found = new HashSet<int>();
        for (float x = -field.Node.Size.X / 2 + 5; x < 0; x += 4)
        {
            field.Text = name;
            Player.Tap(field.Node.Centre + new Vector2(x, 0));
            Player.Type("x");
            Player.Play(1 / 60.0);
            found.Add(field.Text.IndexOf('x'));
        }
        Assert.Equal(between, found.Order());
    }

    [Fact]
    public void A_name_can_be_written_in_another_way_but_not_as_that_of_a_sister()
    {
        OpenList();
        Add("anna");
        Add("Mia");
        UserDataManager.Instance.LoadFirstUserAfterDeleteSelected("anna");
        Store.AddGiftsIntoXml("7");
        Assert.False(Store.OnEditUserDetails("mia", "anna"));
        Tap("anna/Btn-Edit");
        Player.Find("InputField")!.Get<TextField>()!.Text = "";
        Player.Type("Anna");
        Tap("Btn-Confirm", 1);
        Assert.Equal(("Mia, Anna, Child 1", "Anna"), (RowsFromTop, UserDataManager.CurrentActiveFile));
        game.Restart();
        Player.Play(0.5);
        Assert.Equal(("Anna", 7), (UserDataManager.CurrentActiveFile, Assert.Single(Collection.Toys).Number));
        Assert.Equal(["Anna.xml", "Anna.xml.copy"], Directory.GetFiles(game.Folder).Select(Path.GetFileName).Where(file => file!.StartsWith("anna", StringComparison.OrdinalIgnoreCase)).Order());
    }

    [Fact]
    public void Names_keep_their_hyphen_and_lose_blanks_at_their_ends_and_two_old_ones_that_differ_so_stay_two_children()
    {
        OpenList();
        Add(" Anne-Marie  O’Neil ");
        Assert.Equal(("Anne-Marie O’Neil", false), (UserDataManager.CurrentActiveFile, Store.IsNameFree("anne-marie  O'Neil")));
        Add("Anna");
        // As older versions have stored it.
        Assert.True(Store.OnAddNewUser("Anna "));
        Store.LoadCurrentUserData();
        Store.AddGiftsIntoXml("7");
        game.Restart("--screen", "SettingScreen");
        Assert.Equal((4, "Anna ", 1), (Store.CheckUsersCount(), UserDataManager.CurrentActiveFile, Collection.Toys.Count));
        UserContainEdit.LetPlay("Anna", isFromStart: false);
        Assert.Empty(Collection.Toys);
        OpenList();
        Tap("Anna /Btn-Edit");
        Tap("Btn-Confirm", 1);
        Assert.Equal(("AddUpdateUserDetail", 4), (Player.Top, Store.CheckUsersCount()));
        Add("Anna");
        Assert.Equal(("AddUser", 4), (Player.Top, Store.CheckUsersCount()));
    }

    [Fact]
    public void Save_without_a_change_only_closes_the_popup()
    {
        OpenList();
        Tap("Btn-Edit");
        Assert.Equal("UpdateUser", Player.Top);
        Tap("Btn-Confirm", 1);
        Assert.Equal(("AddUpdateUserDetail", "Child 1", false), (Player.Top, RowsFromTop, UserDataManager.AreChildrenNamed));
    }

    [Fact]
    public void Opening_the_list_changes_nothing()
    {
        Player.Play(0.5);
        Store.AddGiftsIntoXml("7");
        // What is not on the disk any more is still there for the child who plays.
        File.Copy(Path.Combine(game.Folder, "UserData.xml"), Path.Combine(game.Folder, "Child 1.xml"), overwrite: true);
        int music = 0;
        AudioManager.Instance.OnMusicStatusChangedEvent += _ => music++;
        OpenList();
        Assert.Equal((0, 1), (music, Collection.Toys.Count));
    }

    [Fact]
    public void A_renamed_child_keeps_what_it_has_won()
    {
        OpenList();
        Add("Anna");
        Store.AddStickersIntoXml("Block1", 1, 2, "5");
        Tap("Anna/Btn-Edit");
        Player.Key(Key.Backspace);
        Player.Type("e");
        Player.Key(Key.Enter);
        Player.Play(0.7);
        Assert.Equal(("Anne, Child 1", "Anne", "Anne"), (RowsFromTop, Awake, UserDataManager.CurrentActiveFile));
        Store.SetPrefsValue("isFillMode", "1");
        Assert.False(File.Exists(Path.Combine(game.Folder, "Anna.xml")));
        game.Restart();
        Assert.Equal((1, 1), (UserDataManager.GetElementCount("Stickers"), UserDataManager.GetPrefsValueInt("isFillMode")));
    }

    [Fact]
    public void Deleting_the_child_who_plays_wakes_the_oldest_and_the_last_one_stays()
    {
        OpenList();
        Add("Anna");
        Add("Ben");
        Tap("Ben/Btn-Delete");
        Assert.Contains("Ben", Player.Find("DeleteUser/Content/Text")!.Get<Label>()!.Text);
        Tap("Btn-No");
        Assert.Equal("Ben, Anna, Child 1", RowsFromTop);
        Tap("Ben/Btn-Delete");
        Tap("Btn-Yes");
        Assert.Equal(("Anna, Child 1", "Child 1", "Child 1"), (RowsFromTop, Awake, UserDataManager.CurrentActiveFile));
        Tap("Child 1/Btn-Delete");
        Tap("Btn-Yes");
        Tap("Anna/Btn-Delete");
        Assert.Equal(("AddUpdateUserDetail", "Anna"), (Player.Top, RowsFromTop));
    }

    [Fact]
    public void A_child_whose_files_cant_be_deleted_stays_and_the_family_is_told()
    {
        OpenList();
        Add("Anna");
        bool isLocked = true;
        Player.World.Files.Changing += _ => { if (isLocked) throw new IOException("The disk is locked"); };
        Tap("Anna/Btn-Delete");
        Tap("Btn-Yes");
        Assert.Equal(("AddUpdateUserDetail", "Anna, Child 1", "Anna"), (Player.Top, RowsFromTop, Awake));
        Assert.NotNull(Player.Find("txt_NotKept"));
        isLocked = false;
        Player.Play(8);
        Assert.Null(Player.Find("txt_NotKept"));
        Add("Ben");
        Assert.Equal("Ben, Anna, Child 1", RowsFromTop);
    }

    [Fact]
    public void The_first_child_goes_by_a_word_of_the_language()
    {
        LocaleManager.Instance.ChangeLocale("DE");
        OpenList();
        Assert.Equal("Kind 1", Player.Find("Child 1/Txt_UserName")!.Get<Label>()!.Text);
        Tap("Addbtn");
        Player.Type("kind 1");
        Tap("Btn-Confirm");
        Assert.Equal(("AddUser", 1), (Player.Top, Store.CheckUsersCount()));
    }

    [Fact]
    public void Twenty_children_fill_the_list_and_the_one_who_plays_is_in_view()
    {
        for (int i = 2; i <= 20; i++) Store.CreateNewUserXML($"Child {i}");
        UserDataManager.CurrentActiveFile = "Child 11";
        OpenList();
        Assert.Null(Player.Find("Addbtn"));
        Assert.Equal(100 * 10 - 125, Player.Find("Container")!.Position.Y, 0.5);
        Tap("Child 11/Btn-Delete");
        Tap("Btn-Yes");
        Assert.NotNull(Player.Find("Addbtn"));
    }

    [Fact]
    public void The_badge_at_home_lets_another_child_play_after_a_grown_up_agreed()
    {
        OpenList();
        Add("Anna");
        Store.SetPrefsValue("isMusicEnabled", "1");
        Add("Ben");
        Tap("Child 1/Toggle");
        Tap("AddUpdateUserDetail/Background/Btn-Close");
        Assert.Equal("Child 1", Player.Find("UserNameLogo/Label")!.Get<Label>()!.Text);
        Tap("Links/AddUser");
        Tap("Ben/Toggle");
        Tap("AddUpdateUserDetail/Background/Btn-Close");
        for (int page = 0; page < 2; page++) Tap("SettingScreen/Content/Btn-Close", 1.2);
        Assert.Equal("Ben, Child 1, Anna", OpenBadge());
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);

        foreach (var (isGrownUp, current, music) in new[] { (false, "Ben", true), (true, "Anna", false) })
        {
            OpenBadge();
            Tap("Item 2");
            Assert.Equal(("GrownUpScreen", "Ben"), (Player.Top, UserDataManager.CurrentActiveFile));
            Player.Play(0.5);
            if (isGrownUp) Gate.Pass(Player);
            else Player.Key(Key.Escape);
            Player.Play(2);
            Assert.Equal((current, music), (UserDataManager.CurrentActiveFile, AudioManager.Instance.MusicStatus));
            Assert.Equal(current, Player.Find("UserNameLogo/Label")!.Get<Label>()!.Text);
        }
        Assert.Equal("Anna, Child 1, Ben", OpenBadge());
    }

    private string OpenBadge()
    {
        Tap("UserNameLogo");
        Assert.Equal("Dropdown List", Player.Top);
        return string.Join(", ", Player.Find("Dropdown List")!.AllBelow<Label>(hiddenToo: false).Select(label => label.Text));
    }
}

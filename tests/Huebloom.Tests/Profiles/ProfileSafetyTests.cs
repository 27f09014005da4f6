using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom.Tests.Profiles;

/// <summary>What children have won outlives crashes, damaged files and disks that refuse.</summary>
public sealed class ProfileSafetyTests : IDisposable
{
    private readonly TestGame game = new();

    public ProfileSafetyTests()
    {
        Store.CreateNewUserXML("Anna");
        Store.AddGiftsIntoXml("7");
        game.Player.World.Files.Write("Anna.jpg", "her certificate");
        game.Player.Play(0.1);
    }

    private static UserDataManager Store => UserDataManager.Instance;

    private static string Names => string.Join(", ", Store.LoadCreatedUserDataFromAddUser());

    private static (string Names, string Playing, int Gifts) Children => (Names, UserDataManager.CurrentActiveFile, UserDataManager.GetElementCount("Gifts"));

    public void Dispose() => game.Dispose();

    private string Path(string name) => System.IO.Path.Combine(game.Folder, name);

    public static readonly TheoryData<string, Action, string[]> Changes = new()
    {
        { "add", () => Store.CreateNewUserXML("Ben"), ["Child 1, Anna: Anna 1", "Child 1, Anna, Ben: Anna 1", "Child 1, Anna, Ben: Ben 0"] },
        { "rename", () => Store.OnEditUserDetails("Anne", "Anna"), ["Child 1, Anna: Anna 1", "Child 1, Anne: Anne 1"] },
        { "rename in other letters", () => Store.OnEditUserDetails("ANNA", "Anna"), ["Child 1, Anna: Anna 1", "Child 1, ANNA: ANNA 1"] },
        { "rename another", () => Store.OnEditUserDetails("Carl", "Child 1"), ["Child 1, Anna: Anna 1", "Carl, Anna: Anna 1"] },
        { "delete", () => Store.OnDeleteXml("Anna"), ["Child 1, Anna: Anna 1", "Child 1: Child 1 0"] },
        { "win", () => Store.AddGiftsIntoXml("8"), ["Child 1, Anna: Anna 1", "Child 1, Anna: Anna 2"] },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void A_crash_at_any_moment_leaves_the_children_as_before_or_after(string change, Action make, string[] allowed)
    {
        var crashes = new List<string>();
        string parent = Directory.CreateTempSubdirectory("huebloom-").FullName;
        void Crash() => crashes.Add(CopyFolder(System.IO.Path.Combine(parent, $"{crashes.Count}")));
        game.Player.World.Files.Changing += _ => Crash();
        make();
        game.Player.Play(0.1);
        Crash();
        var found = crashes.Select(StartAfterCrash).Distinct().ToList();
        Directory.Delete(parent, recursive: true);
        Assert.Equal([], found.Except(allowed).Select(state => $"{change}: {state}"));
        Assert.Equal((allowed[0], allowed[^1]), (found[0], found[^1]));
    }

    [Fact]
    public void A_file_that_another_program_holds_during_a_rename_follows_at_the_next_start()
    {
        string parent = Directory.CreateTempSubdirectory("huebloom-").FullName;
        game.Player.Dispose();
        var found = new List<string>();
        for (int held = 0, files = 1; held < files; held++)
        {
            string folder = CopyFolder(System.IO.Path.Combine(parent, $"{held}"));
            files = 0;
            using (var world = new World(new WorldSettings { DataFolder = folder, ContentFolder = Options.FindContent() }))
            {
                Assert.Equal("Child 1, Anna", Names);
                world.Files.Changing += file =>
                {
                    if (files++ == held) throw new IOException($"Another program has {file}");
                };
                Store.OnEditUserDetails("Anne", "Anna");
            }
            found.Add(StartAfterCrash(folder));
        }
        Directory.Delete(parent, recursive: true);
        Assert.Equal(["Child 1, Anna: Anna 1", "Child 1, Anne: Anne 1"], found.Distinct());
    }

    [Theory]
    [InlineData("Anna.xml")]
    [InlineData("Anna.jpg")]
    public void A_sister_who_gets_the_former_name_of_a_child_begins_with_nothing(string held)
    {
        bool isHeld = true;
        game.Player.World.Files.Changing += file =>
        {
            if (isHeld && file == held) throw new IOException($"Another program has {file}");
        };
        Assert.True(Store.OnEditUserDetails("Anne", "Anna"));
        Assert.Equal((false, false, false), (Store.CreateNewUserXML("Anna"), Store.OnEditUserDetails("Anny", "Anne"), Store.OnDeleteXml("Anne")));
        isHeld = false;
        Assert.True(Store.CreateNewUserXML("Anna"));
        Assert.Empty(Collection.Toys);
        Store.AddGiftsIntoXml("9");
        game.Restart();
        Assert.Equal("Child 1, Anne, Anna", Names);
        Assert.Equal([9], Collection.Toys.Select(toy => toy.Number));
    }

    private string CopyFolder(string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(game.Folder)) File.Copy(file, System.IO.Path.Combine(to, System.IO.Path.GetFileName(file)));
        return to;
    }

    /// <summary>The children, who plays with how many gifts, and whose files are there although they are on no list.</summary>
    private static string StartAfterCrash(string folder)
    {
        using var world = new World(new WorldSettings { DataFolder = folder, ContentFolder = Options.FindContent() });
        var (names, playing, gifts) = Children;
        var strays = new[] { "*.xml", "*.jpg" }.SelectMany(kind => Directory.GetFiles(folder, kind)).Select(System.IO.Path.GetFileNameWithoutExtension)
            .Where(file => file != "UserData" && !Store.LoadCreatedUserDataFromAddUser().Contains(file!));
        return $"{names}: {playing} {gifts}{string.Concat(strays.Select(file => $" and a stray {file}"))}";
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"CurrentActi")]
    [InlineData("null")]
    [InlineData(null)]
    public void The_device_still_knows_who_plays_when_its_file_is_damaged(string? text)
    {
        game.Player.World.Keys.Set("AppLaunchCountForHelp", 3);
        Damage("device.json", text);
        game.Restart();
        Assert.Equal((("Child 1, Anna", "Anna", 1), 3), (Children, game.Player.World.Keys.GetInt("AppLaunchCountForHelp")));
        game.Player.World.Keys.Save();
        game.Player.Dispose();
        Damage("device.json", text);
        Damage("device.json.copy", text);
        game.Restart();
        Assert.Equal((("Child 1, Anna", "Anna", 1), true), (Children, UserDataManager.AreChildrenNamed));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<UserData><StudentNa")]
    [InlineData("<html><body /></html>")]
    [InlineData(null)]
    public void A_lost_list_of_children_is_made_anew_from_their_files(string? text)
    {
        Damage("UserData.xml", text);
        Damage("UserData.xml.copy", text);
        File.WriteAllText(Path("Notes.xml"), "<html />");
        game.Restart();
        Assert.Equal(("Anna, Child 1", "Anna", 1), Children);
        Assert.True(Store.CreateNewUserXML("Ben"));
        game.Restart();
        Assert.Equal("Anna, Child 1, Ben", Names);
        Assert.Equal(text, File.Exists(Path("UserData.xml.broken")) ? File.ReadAllText(Path("UserData.xml.broken")) : null);
    }

    [Fact]
    public void A_page_under_a_childs_name_does_not_take_the_place_of_the_last_good_copy()
    {
        Damage("Anna.xml", "<html><body /></html>");
        game.Restart();
        Assert.Equal(("Child 1, Anna", "Anna", 1), Children);
        Assert.Equal("Child", XDocument.Load(Path("Anna.xml")).Root!.Name);
        Assert.Equal("<html><body /></html>", File.ReadAllText(Path("Anna.xml.broken")));
    }

    private void Damage(string file, string? text)
    {
        if (text == null) File.Delete(Path(file));
        else File.WriteAllText(Path(file), text);
    }

    [Fact]
    public void What_a_pulled_plug_has_left_goes_at_the_next_start()
    {
        File.Copy(Path("Child 1.xml"), Path("Ben.xml"));
        File.Copy(Path("Anna.xml"), Path("Carl.xml"));
        File.WriteAllText(Path("Anna.xml.new"), "<Chi");
        Directory.CreateDirectory(Path("packs/sound_de.new/Sounds"));
        game.Restart();
        Assert.Equal((false, true, false, false), (File.Exists(Path("Ben.xml")), File.Exists(Path("Carl.xml")), File.Exists(Path("Anna.xml.new")), Directory.Exists(Path("packs/sound_de.new"))));
        Assert.Equal(("Child 1, Anna", "Anna", 1), Children);
    }

    [Fact]
    public void On_a_full_disk_who_plays_keeps_what_it_has_just_won_when_the_list_is_opened()
    {
        game.Player.World.Files.Changing += _ => throw new IOException("No space left");
        Store.AddGiftsIntoXml("8");
        StackManager.Instance.SpawnUIScreen("AddUpdateUserDetail");
        game.Player.Play(1);
        Assert.Equal(("Child 1, Anna", "Anna", 2), Children);
    }

    [Theory]
    [InlineData("the game ends")]
    [InlineData("another child plays")]
    public void What_a_full_disk_has_refused_is_kept_when_there_is_room_again(string and)
    {
        bool isFull = true;
        game.Player.World.Files.Changing += _ => { if (isFull) throw new IOException("No space left"); };
        Store.AddGiftsIntoXml("8");
        isFull = false;
        if (and == "another child plays") UserContainEdit.LetPlay("Child 1", isFromStart: false);
        else game.Restart();
        UserContainEdit.LetPlay("Anna", isFromStart: false);
        Assert.Equal(("Child 1, Anna", "Anna", 2), Children);
    }

    [Fact]
    public void Nothing_changes_while_the_disk_refuses()
    {
        bool isFull = true;
        game.Player.World.Files.Changing += _ => { if (isFull) throw new IOException("No space left"); };
        Assert.Equal((false, false, false, false), (Store.CanKeep(), Store.CreateNewUserXML("Ben"), Store.OnEditUserDetails("Anne", "Anna"), Store.OnDeleteXml("Anna")));
        Assert.Equal(("Child 1, Anna", "Anna", 1), Children);
        isFull = false;
        Assert.True(Store.CanKeep());
        game.Restart();
        Assert.Equal(("Child 1, Anna", "Anna", 1), Children);
    }
}

/*
 * Fetches packs through PackStore in a running test game and checks the state in which each
 * request ends, what lies on the disk afterwards and what the next start finds. A test puts a
 * source in place, calls Fetch, and then plays game time, usually through EndOf, because requests
 * move on while the game runs. Open makes a real store folder, FarFolder passes such a folder off
 * as distant, and SlowStore lets the test decide when an answer comes. The last test asks a small
 * local web server instead and needs no game time.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Content;

/// <summary>Packs on their way from a store to the child's computer, good ones and bad ones.</summary>
public sealed class PackStoreTests : IDisposable
{
    private readonly TestGame game = new();

    private Player Player => game.Player;

    /// <summary>
    /// Looked up at each use, so after a restart it shows what the restarted game has.
    /// </summary>
    private static IReadOnlySet<string> Here => GameAssetManager.Instance.AssetBundles;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Plays until the request is over or the seconds run out, which fails the test. Fetch returns
    /// null for a pack it cannot offer, and a null request breaks off here with an exception.
    /// </summary>
    private PackState EndOf(PackRequest? request, double seconds = 5)
    {
        Assert.True(Player.PlayUntil(() => request!.IsOver, seconds));
        return request!.State;
    }

    /// <summary>
    /// The index is written from the same bytes as the zips, so size and hash agree until a test
    /// changes a file. A second call in one test uses the same folder: zips of the same name are
    /// replaced, and the index lists only the packs of the latest call.
    /// </summary>
    private void Open(params (string Pack, byte[] Zip)[] packs) =>
        PackStore.Instance.Source = new PackFolder(SlowStore.Write(Path.Combine(game.Folder, "store"), packs));

    [Fact]
    public void Every_pack_that_comes_with_the_game_arrives_in_turn_and_stays()
    {
        string[] packs = [.. Directory.GetFiles(Path.Combine(Options.FindContent(), "store"), "*.zip").Select(file => Path.GetFileNameWithoutExtension(file))];
        Assert.NotEmpty(packs);
        var arrived = new List<string>();
        GameAssetManager.OnAssetBundleAdded.Add(arrived.Add);
        // ToList makes the fetches happen here, once and in order. Without it, each pass over the
        // lazy query would call Fetch again.
        var requests = packs.Select(PackStore.Instance.Fetch).ToList();
        // Asking again for a pack that still waits gives the same request, not a second one.
        Assert.Same(requests[^1], PackStore.Instance.Fetch(packs[^1]));
        Assert.All(requests, request => Assert.Equal(PackState.Ready, EndOf(request)));
        Assert.Equal(packs, arrived);
        game.Restart();
        // The first argument of Subset is the larger set: the game may have more packs than those
        // fetched here.
        Assert.Subset(Here.ToHashSet(), packs.ToHashSet());
        Assert.Equal("Speech_0", AssetDeliveryGoogleController.GetAssetBundleSoundForSpeech("speech_0")?.Name);
        Assert.Null(PackStore.Instance.Fetch("sound_xx"));
    }

    /// <summary>
    /// Three rows put a plain Blue.ogg before the entry that must be refused, so a good first file
    /// must not save the pack. Seen from packs/bad, "../../Child 1.xml" is the child's own file in
    /// the game folder, which is why the test compares that file's text before and after.
    /// </summary>
    public static TheoryData<string, byte[]> BadPacks => new()
    {
        { "not what the index promises", [1, 2, 3] },
        { "no zip at all", Encoding.ASCII.GetBytes("no zip at all") },
        { "nothing in it", SlowStore.Zip([], []) },
        { "a program", SlowStore.Zip(["Blue.ogg", "run.exe"], [1]) },
        { "out of its folder", SlowStore.Zip(["Blue.ogg", "../../Child 1.xml"], [1]) },
        { "an absolute path", SlowStore.Zip(["Blue.ogg", "/tmp/huebloom.ogg"], [1]) },
    };

    [Theory, MemberData(nameof(BadPacks))]
    public void A_bad_pack_leaves_nothing_behind_and_holds_nobody_up(string what, byte[] bad)
    {
        Open(("bad", bad), ("good", SlowStore.Zip(["Blue.ogg"], [1])));
        if (what.StartsWith("not")) File.WriteAllBytes(Path.Combine(game.Folder, "store/bad.zip"), [1, 2, 4]);
        string child = File.ReadAllText(Path.Combine(game.Folder, "Child 1.xml"));
        // Both are asked for before any time passes, so the good pack stands in line behind the
        // bad one.
        var (first, second) = (PackStore.Instance.Fetch("bad"), PackStore.Instance.Fetch("good"));
        Assert.Equal((PackState.Failed, PackState.Ready), (EndOf(first), EndOf(second)));
        // The whole list is compared, so a half-unpacked folder under any other name would fail
        // too.
        Assert.Equal(["good"], Directory.GetDirectories(Path.Combine(game.Folder, "packs")).Select(Path.GetFileName));
        Assert.Equal(child, File.ReadAllText(Path.Combine(game.Folder, "Child 1.xml")));
        Assert.DoesNotContain("bad", Here);
    }

    [Fact]
    public void A_folder_that_another_program_has_for_a_moment_is_tried_again()
    {
        // A plain file now stands where the pack's folder has to go, so the folder cannot be put
        // there until the file is deleted.
        string place = Path.Combine(game.Folder, "packs/good");
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, "in the way");
        Open(("good", SlowStore.Zip(["Blue.ogg"], [1])));
        PackStore.Instance.IsInHurry = true;
        var request = PackStore.Instance.Fetch("good");
        Player.Play(1);
        // After a second the request is still Loading, not Failed. Once the file is gone it gets
        // to Ready by itself, without another Fetch.
        Assert.Equal(PackState.Loading, request!.State);
        File.Delete(place);
        Assert.Equal(PackState.Ready, EndOf(request));
    }

    [Fact]
    public void A_cut_connection_ends_all_that_is_on_its_way_and_later_it_can_be_tried_again()
    {
        var store = new SlowStore();
        PackStore.Instance.Source = store;
        var (first, second) = (PackStore.Instance.Fetch("sound_de"), PackStore.Instance.Fetch("sound_fr"));
        Player.Play(0.1);
        store.BringHalf();
        // Half of the bytes reads as 45%, so Progress is not the plain share of bytes. The second
        // pack waits because only one is brought at a time.
        Assert.Equal((PackState.Loading, "45%", PackState.Waiting), (first!.State, $"{first.Progress:0%}", second!.State));
        Player.World.Device.Online = false;
        Assert.Equal((PackState.Failed, PackState.Failed), (EndOf(first), EndOf(second)));
        Player.World.Device.Online = true;
        var again = PackStore.Instance.Fetch("sound_de");
        // Arrive completes the request that the store was asked for last. Without this moment the
        // store would not have been asked again yet, and Arrive would complete the one that was
        // cut off.
        Player.Play(0.1);
        store.Arrive();
        Assert.Equal(PackState.Ready, EndOf(again));
    }

    [Fact]
    public void A_store_that_never_answered_is_asked_again()
    {
        var store = new SlowStore();
        PackStore.Instance.Source = store;
        // Has to come before Fetch, because an index that is not held is answered at once.
        store.HoldIndex();
        var first = PackStore.Instance.Fetch("sound_de");
        store.GiveUpIndex();
        Assert.Equal(PackState.Failed, EndOf(first));
        // A new wait is needed, since the store would otherwise hand out the cancelled one again.
        store.HoldIndex();
        var again = PackStore.Instance.Fetch("sound_de");
        store.SendIndexWithout("sound_fr");
        Player.Play(0.1);
        store.Arrive();
        Assert.Equal(PackState.Ready, EndOf(again));
    }

    [Fact]
    public void A_network_that_answers_with_a_page_of_its_own_does_not_pass_for_the_store()
    {
        // The good index is read into list before it is overwritten. Putting it back shows that
        // the wrong page was not kept: the next Fetch reads the index anew.
        string folder = SlowStore.Write(Path.Combine(game.Folder, "store"), ("sound_de", SlowStore.Zip(["Blue.ogg"], [1]))), index = Path.Combine(folder, "index.tsv"), list = File.ReadAllText(index);
        PackStore.Instance.Source = new FarFolder(folder);
        File.WriteAllText(index, "<html>Please pay first</html>");
        Assert.Equal(PackState.Failed, EndOf(PackStore.Instance.Fetch("sound_de")));
        File.WriteAllText(index, list);
        Assert.Equal(PackState.Ready, EndOf(PackStore.Instance.Fetch("sound_de")));
    }

    [Fact]
    public void A_pack_that_the_store_has_anew_serves_until_the_new_one_is_here()
    {
        // The contents differ in length, so the size of Blue.ogg tells which pack is in use: 1
        // byte in the former, 2 in the renewed. Red is only in the former and Green only in the
        // renewed.
        byte[] former = SlowStore.Zip(["Blue.ogg", "Red.ogg"], [1]), renewed = SlowStore.Zip(["Blue.ogg", "Green.ogg"], [1, 2]), same = SlowStore.Zip(["Blue.ogg"], [3]);
        Open(("sound_de", former), ("sound_fr", same));
        foreach (string pack in new[] { "sound_de", "sound_fr" }) Assert.Equal(PackState.Ready, EndOf(PackStore.Instance.Fetch(pack)));
        game.Restart();
        Open(("sound_de", renewed), ("sound_fr", same));
        var arrived = new List<string>();
        GameAssetManager.OnAssetBundleAdded.Add(arrived.Add);
        // Inside this method File means this function, not the class of System.IO.
        string? File(string word) => Player.World.Content.Find("packs/sound_de/" + word, ".ogg");
        Player.Play(5);
        // Five seconds after the start the former pack still counts as Ready and its Red can still
        // be found. The renewed one arrives during the next ten.
        Assert.Equal(PackState.Ready, PackStore.Instance.Fetch("sound_de")!.State);
        Assert.NotNull(File("Red"));
        Player.Play(10);
        // The unchanged sound_fr is not fetched again.
        Assert.Equal(["sound_de"], arrived);
        // Red must be gone, so the folder is replaced as a whole and not merged with the former
        // one.
        Assert.Equal((2, true, true), (new FileInfo(File("Blue")!).Length, File("Green") != null, File("Red") == null));
        // A crash in the moment before the new one took its place.
        Directory.Delete(Path.Combine(game.Folder, "packs/sound_de"), recursive: true);
        game.Restart();
        // Red can only come from the former pack, so that one was kept aside and takes its place
        // again when the folder is missing at the start.
        Assert.Equal((true, true), (Here.Contains("sound_de"), File("Red") != null));
    }

    [Fact]
    public void A_pack_replaces_no_drawing_of_the_game_and_a_bottomless_one_ends_nothing()
    {
        // A reader that calls itself for each of the 100,000 nested groups would overflow the
        // stack, which ends a .NET process and cannot be caught.
        string deep = string.Concat(Enumerable.Repeat("<g>", 100_000)) + string.Concat(Enumerable.Repeat("</g>", 100_000));
        byte[] drawing = Encoding.ASCII.GetBytes($"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10">{deep}</svg>""");
        string pointer = Player.World.Pictures.Get("ui/pointer")!.Name;
        float width = Player.World.Pictures.Get("ui/pointer")!.Width;
        // The pack was made of one that had been fetched.
        Open(("sheets", SlowStore.Zip(["pictures/ui/pointer.svg", "pictures/ui/bottomless.svg", "contents.tsv"], drawing)));
        Assert.Equal(PackState.Ready, EndOf(PackStore.Instance.Fetch("sheets")));
        game.Restart();
        Assert.Contains("sheets", Here);
        Assert.Equal((pointer, width), (Player.World.Pictures.Get("ui/pointer")!.Name, Player.World.Pictures.Get("ui/pointer")!.Width));
        // All bytes at zero mean that nothing was painted: the picture exists but stays empty.
        Assert.All(Player.World.Pictures.Get("ui/bottomless")!.Copy(10, 10).Bytes, pixel => Assert.Equal(0, pixel));
    }

    [Fact]
    public void A_pack_that_was_damaged_since_is_not_here_and_can_be_fetched_again()
    {
        Open(("sound_de", SlowStore.Zip(["Blue.ogg", "Red.ogg"], [1, 2, 3])));
        Assert.Equal(PackState.Ready, EndOf(PackStore.Instance.Fetch("sound_de")));
        game.Restart();
        Assert.Contains("sound_de", Here);
        // Red.ogg shrinks from 3 bytes to 1 while the game still has the pack. The next start
        // notices and leaves the whole pack out, although Blue.ogg is intact.
        File.WriteAllBytes(Path.Combine(game.Folder, "packs/sound_de/Red.ogg"), [1]);
        game.Restart();
        Assert.DoesNotContain("sound_de", Here);
        Open(("sound_de", SlowStore.Zip(["Blue.ogg", "Red.ogg"], [1, 2, 3])));
        Assert.Equal(PackState.Ready, EndOf(PackStore.Instance.Fetch("sound_de")));
    }

    [Theory]
    [InlineData("btnYes", PackState.Ready)]
    [InlineData("btnNo", PackState.Cancelled)]
    [InlineData(null, PackState.Cancelled)]
    public void Mobile_data_is_used_only_with_a_grown_ups_word(string? answer, PackState end)
    {
        // FarFolder says that it needs the network though its packs lie on the disk, so the
        // question about mobile data comes up without a real connection.
        PackStore.Instance.Source = new FarFolder();
        Player.World.Device.IsOnMobileData = true;
        var request = PackStore.Instance.Fetch("speechfounder");
        Player.Play(1);
        Assert.Equal((PackState.NeedsPermission, "MobileDataPopup"), (request!.State, Player.Top));
        // No answer stands for closing the popup with Escape, which must count as a no.
        if (answer == null) Player.Key(Key.Escape);
        else Player.Tap(answer);
        Assert.Equal(end, EndOf(request));
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public async Task A_website_brings_what_was_promised_and_no_more()
    {
        using var site = new HttpListener();
        string address = $"http://localhost:{FreePort()}/packs/";
        site.Prefixes.Add(address);
        site.Start();
        // Answers exactly three requests, one for each Bring below, and the test waits for it at
        // the end. Another call to Bring needs a higher count here.
        var answering = Task.Run(async () =>
        {
            for (int i = 0; i < 3; i++)
            {
                var asked = await site.GetContextAsync();
                if (asked.Request.Url!.AbsolutePath == "/packs/here.zip") asked.Response.OutputStream.Write(new byte[100_000]);
                else asked.Response.StatusCode = 404;
                asked.Response.Close();
            }
        });
        var store = new PackWebsite(new Uri(address));
        long told = 0;
        // The callback overwrites told, so 100,000 at the end means that it reports the sum so
        // far, not the size of each piece. Position 0 means that the stream can be read from its
        // start.
        using (var pack = await store.Bring("here.zip", 100_000, bytes => told = bytes, default)) Assert.Equal((100_000, 0, 100_000), (pack.Length, pack.Position, told));
        // One byte below the real size is refused, while exactly 100,000 was accepted: the limit
        // itself is still allowed.
        await Assert.ThrowsAsync<InvalidDataException>(() => store.Bring("here.zip", 99_999, _ => { }, default));
        await Assert.ThrowsAsync<HttpRequestException>(() => store.Bring("gone.zip", 100, _ => { }, default));
        await answering;
    }

    private static int FreePort()
    {
        // Port 0 lets the system choose a free port. The probe is closed on return, so that the
        // web server can take the number.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}

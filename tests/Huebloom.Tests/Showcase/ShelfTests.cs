using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Showcase;

/// <summary>The collection with its shelves.</summary>
public sealed class ShelfTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private void Open()
    {
        Player.Tap("Btn-ShowCase");
        Player.Play(4);
        Assert.Equal("Showcase", Player.Top);
    }

    private static void Win(params int[] toys)
    {
        foreach (int toy in toys) UserDataManager.Instance.AddGiftsIntoXml($"{toy}");
    }

    private ShelfThing[] Things(string container) => [.. Player.Find(container)!.AllBelow<ShelfThing>()];

    [Fact]
    public void What_was_won_stands_first_in_colour_the_newest_in_front()
    {
        Win(5, 12, 5);
        Open();
        var toys = Things("ToysContainer");
        Assert.Equal(["5", "12", "1", "2"], toys.Take(4).Select(toy => toy.Node.Name));
        Assert.Equal((45, 43), (toys.Length, toys.Count(toy => !toy.Collected)));
        Assert.All(toys, toy => Assert.Equal(1, toy.Node.Scale.X));

        Player.Tap("ToysContainer/1");
        Player.Play(0.1);
        Assert.True(InputController.canInput);
        Assert.Equal(1, toys[2].Node.Scale.Y);
        Player.Tap("ToysContainer/12");
        Player.Play(0.08);
        Assert.NotEqual(1, toys[1].Node.Scale.Y);
        Assert.NotNull(toys[1].Node.Child("toy_back_effect"));
        Player.Play(1.5);
        Assert.Equal((1, 1), (toys[1].Node.Scale.X, toys[1].Node.Scale.Y));
    }

    [Theory]
    [InlineData("Btn-Toy", "ToysContainer", 45, 0, -820, -1640, -1640)]
    [InlineData("Btn-Sticker", "StickerContainer", 91, 0, -820, -1640, -2460, -3280, -4100, -4100)]
    [InlineData("Btn-Stamp", "StampContainer", 37, 0, -820, -1640, -1640)]
    public void Each_swipe_turns_one_page_on_which_nothing_is_cut(string tab, string container, int count, params int[] stops)
    {
        Open();
        Player.Tap(tab);
        Player.Play(4);
        var seen = new HashSet<string>();
        for (int page = 0; page < stops.Length; page++)
        {
            var list = Player.Find(container)!;
            var window = list.Parent!;
            Assert.Equal(stops[page], list.X, 0.5f);
            foreach (var thing in Things(container).Select(thing => thing.Node))
            {
                var at = window.FromScreen(thing.Centre).X;
                float beyond = MathF.Abs(at) - window.Size.X / 2, half = thing.Size.X / 2;
                Assert.False(MathF.Abs(beyond) < half - 1, $"{thing.Name} is cut on page {page + 1}");
                if (beyond < 0) seen.Add(thing.Name);
            }
            var dots = Player.Find("Footer")!.AllBelow<Toggle>().ToList();
            Assert.Equal(Math.Min(page, dots.Count - 1), dots.FindIndex(dot => dot.On));
            // However long the finger goes on, it is one page.
            Player.Drag(new(300, -100), new(page % 2 == 0 ? 200 : -480, -100), page % 2 == 0 ? 0.1 : 1.5);
            Player.Play(1.2);
        }
        Assert.Equal(count, seen.Count);
    }

    [Fact]
    public void In_Arabic_the_shelves_begin_at_the_right_and_a_tab_remembers_its_page()
    {
        LocaleManager.Instance.ChangeLocale("AR");
        Win(5, 12);
        Open();
        (float Newest, float Next) Seen() => (Things("ToysContainer")[0].Node.Centre.X, Things("ToysContainer")[1].Node.Centre.X);
        int Page() => Player.Find("Footer")!.AllBelow<Toggle>().ToList().FindIndex(dot => dot.On);
        var (newest, next) = Seen();
        Assert.True(newest > next && newest is > 250 and < 430, $"12 stands at {newest}, 5 at {next}");
        // The way to the second page is that of a page in an Arabic book.
        Player.Drag(new(0, -100), new(200, -100), 0.1);
        Player.Play(1.2);
        Assert.Equal(1, Page());
        Assert.Equal(newest + 820, Seen().Newest, 1f);
        Player.Tap("Btn-Stamp");
        Player.Play(0.7);
        Assert.Equal(0, Page());
        Player.Tap("Btn-Toy");
        Player.Play(0.7);
        Assert.Equal(1, Page());
        Assert.Equal(newest + 820, Seen().Newest, 1f);
    }

    [Fact]
    public void Stars_mark_the_tabs_with_something_new_until_they_were_opened()
    {
        UserDataManager.Instance.SetPrefsValue("isCertificateOpen", "0");
        Player.World.Keys.Set("Sticker_Event", 0);
        Open();
        Player.Tap("Btn-Sticker");
        Player.Play(0.6);
        Assert.Equal((null, 1), (Player.Find("Btn-Sticker/badge_animation"), Player.World.Keys.GetInt("Sticker_Event")));
        Assert.NotNull(Player.Find("Btn-Certificate/badge_animation"));
        Player.Tap("Btn-Certificate");
        Player.Play(0.6);
        Assert.Equal((null, 1), (Player.Find("Btn-Certificate/badge_animation"), UserDataManager.GetPrefsValueInt("isCertificateOpen")));
        Player.Key(Key.Escape);
        Player.Play(0.6);
        Assert.Equal("MainScreen", Player.Top);
        Assert.Null(Player.Find("Btn-ShowCase/badge_animation"));
    }

    [Fact]
    public void Events_of_the_store_lead_to_new_stamps_and_stickers()
    {
        Player.World.Keys.Set("Sticker_Event", 1);
        MainScreen.Instance.OpenStoreEvent("newstamps");
        Player.Play(1);
        Assert.Equal(ShowCaseTab.Stamps, TabClickManager_StickerShowCase.Instance!.CurrentSelectedTAB);
        Player.Key(Key.Escape);
        Player.Play(1);
        MainScreen.Instance.OpenStoreEvent("mothersday");
        Player.Play(1);
        Assert.NotNull(Player.Find("Btn-Sticker/badge_animation"));
    }

    [Fact]
    public void Old_doubles_are_forgotten_and_no_toy_ever_leaves_the_shelf()
    {
        Win([.. Enumerable.Range(1, 45), 1, 2, 3, .. Enumerable.Repeat(40, 7)]);
        Open();
        // Five are older than the newest fifty, and the child has 1, 2 and 3 once more.
        Assert.Equal((52, 4, 5, 6), (Collection.Toys.Count, Collection.Toys[0].Number, Collection.Toys[1].Number, Collection.Toys[2].Number));
        Assert.All(Things("ToysContainer"), toy => Assert.True(toy.Collected));
    }

    [Fact]
    public void The_home_menu_stays_hidden_under_the_collection_also_when_a_gate_above_it_closes()
    {
        var menu = MainScreen.Instance.mainmenu_SafeAreaCanvasGroup;
        Open();
        Assert.Equal(0, menu.Alpha);
        StackManager.Instance.SpawnUIScreen("GrownUpScreen");
        Player.Play(1);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.Equal(("Showcase", 0), (Player.Top, menu.Alpha));
        Player.Tap("Btn-Close");
        Player.Play(1);
        Assert.Equal(("MainScreen", 1), (Player.Top, menu.Alpha));
    }
}

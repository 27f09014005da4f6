/*
 * Checks the stack of screens: which is on top, which are hidden below, and what listeners are
 * told. Screens come from templates by name or stand ready in the canvas, where Place registers
 * them. The tests open and close them through StackManager or destroy the nodes directly, and then
 * compare the top with what is still there.
 */
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>Screens lie over each other, and each comes back when those over it are gone.</summary>
public sealed class ScreenStackTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private static StackManager Stack => StackManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The node starts inactive and is shown when it is spawned by its name; isScreen decides
    /// whether it hides what lies below.
    /// </summary>
    private static Node Place(string name, bool isScreen)
    {
        var node = new Node(name) { Active = false };
        node.SetParent(GameUIController.Instance.UICanvas);
        Stack.prespawedScreens.Add(new PrespawedScreen(node, isScreen));
        return node;
    }

    [Fact]
    public void A_full_screen_that_stands_ready_hides_the_one_below_until_it_closes()
    {
        var told = new List<string>();
        StackManager.OnScreenStatusUpdatedEvent.Add((opened, name) => told.Add($"{name} {opened}"));
        var overlay = Place("Overlay", isScreen: false);
        var screen = Place("Screen", isScreen: true);
        // A screen that stands ready is used itself, not copied, and as an overlay it leaves home
        // in the tree.
        Assert.Same(overlay, Stack.SpawnUIScreen("Overlay"));
        Assert.NotNull(Player.Find("MainScreen"));
        Stack.SpawnUIScreen("Screen");
        // Opening the top screen again changes nothing: the list below holds one entry for it, not
        // two.
        Stack.SpawnUIScreen("Screen");
        Assert.Equal((true, false), (screen.Shown, overlay.Shown));
        Assert.Equal(["Overlay True", "Screen True"], told);
        Player.Key(Key.Escape);
        Assert.Equal(("Overlay", true), (Player.Top, overlay.Shown));
        // The overlay is reported as opened a second time when it comes back, so listeners hear of
        // each return.
        Assert.Equal("Overlay True", told[^1]);
    }

    [Fact]
    public void A_screen_that_went_by_itself_counts_for_nothing()
    {
        var popup = Stack.SpawnUIScreen("ThanksPopup")!;
        // Destroying the node goes past the stack, which has to skip such dead entries when asked
        // for the top.
        Stack.SpawnUIScreen("QuitConformPopup")!.Destroy();
        Assert.Equal("ThanksPopup", Player.Top);
        popup.Destroy();
        Assert.Equal("MainScreen", Player.Top);
        Assert.Null(Stack.SpawnUIScreen("NoSuchScreen"));
        // Both spellings lead to one screen with one place in the stack, so a single Close is
        // enough to be home again.
        Assert.Same(Stack.SpawnUIScreen("GrownUPScreen"), Stack.SpawnUIScreen("GrownUpScreen"));
        Assert.Equal("GrownUpScreen", Player.Top);
        Stack.Close();
        Assert.Equal("MainScreen", Player.Top);
        // The background of the games may be pushed, but it does not count as the top screen.
        Stack.PushScreen(GameUIController.Instance.GamePlayNewBG);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void A_screen_that_is_prepared_is_not_heard_and_leaves_no_trace()
    {
        // This file holds the stored settings. Three seconds let home finish its own writing and
        // sounds, so a later difference can come only from preparing.
        string keys = Path.Combine(game.Folder, "device.json");
        Player.Play(3);
        Player.World.Speakers.TakeHeard();
        string before = File.ReadAllText(keys);
        // Opened for real, such screens do make themselves heard: NewActivityVx starts its garden
        // track.
        foreach (string screen in new[] { "Showcase", "PipkinRoomRewamp", "NewActivityVx", "OurStory_Video", "SelectLanguagePopup" }) Stack.Prepare(screen);
        Player.Play(1);
        Assert.Empty(Player.World.Speakers.TakeHeard());
        Assert.Equal(before, File.ReadAllText(keys));
    }

    [Fact]
    public void Popups_slide_in_as_quickly_as_their_template_says()
    {
        float Seconds(float wanted)
        {
            var popup = Template.Create("Parts/Popup", GameUIController.Instance.UICanvas)!;
            // The time has to be set before OnWindowSpawned, which starts the slide.
            popup.Get<WindowTransition>()!.Seconds = wanted;
            ExtentionMenthods.OnWindowSpawned(popup);
            double begin = Player.Seconds;
            var content = popup.Child("Content")!;
            Assert.Equal(700, content.Y);
            // The content starts 700 units away and must end at exactly zero; the tolerance below
            // leaves room for a frame.
            Assert.True(Player.PlayUntil(() => content.Y == 0, 1));
            popup.Destroy();
            return (float)(Player.Seconds - begin);
        }
        Assert.Equal(0.4f, Seconds(0.4f), 0.02f);
        Assert.Equal(0.2f, Seconds(0.2f), 0.02f);
    }
}

using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Content;
using Huebloom.Tests.GrownUps;

namespace Huebloom.Tests.Worksheets;

/// <summary>Sheets to print, from the button at home to the printer.</summary>
public sealed class WorksheetTests : IDisposable
{
    private const string Asked = "WorksheetBundleDownloadDataDetails";

    private readonly TestGame game = TestGame.AtHome();
    private readonly FarFolder store = new();

    public WorksheetTests()
    {
        PackStore.Instance.Source = store;
        Player.World.Device.Online = true;
    }

    private Player Player => game.Player;

    private string[] ToFetch => [.. Enumerable.Range(1, 10).Select(NameOf).Where(sheet => Player.Find($"{sheet}/Btn_Download") != null)];

    private string List => Player.World.Keys.GetText(Asked, "1");

    public void Dispose() => game.Dispose();

    private static string NameOf(int sheet) => sheet < 6 ? $"WorkSheet_{sheet}" : $"ColoringPage_{sheet}";

    private void Tap(string name, double wait = 1)
    {
        Assert.True(Player.Tap(name) != null, $"{name} can't be touched");
        Player.Play(wait);
    }

    private void Open()
    {
        StackManager.Instance.SpawnUIScreen("workSheetPopup");
        Player.Play(1);
    }

    private void WaitFor(string screen) => Assert.True(Player.PlayUntil(() => Player.Top == screen, 10), $"{screen} did not come");

    [Fact]
    public void A_sheet_is_fetched_shown_and_printed_behind_one_gate()
    {
        Tap("Worksheet-Button");
        Gate.Pass(Player);
        WaitFor("workSheetPopup");
        Player.Play(1);
        Assert.Equal(["WorkSheet_2", "WorkSheet_3", "WorkSheet_4", "WorkSheet_5"], ToFetch);
        Tap("WorkSheet_5/Btn_Download", 0.2);
        WaitFor("worksheetZoomPopup");
        Player.Play(1);
        Assert.Equal(("1,5", "worksheet_5"), (List, Player.Find("worksheet_Image")!.Get<Image>()!.Picture!.Name));
        Tap("btnPrint");
        Tap("btnShare");
        Assert.StartsWith("print Huebloom - Kids Learn Color and Shape Worksheet", Player.System.Asked[0]);
        Assert.StartsWith("show", Player.System.Asked[^1]);
        Assert.False(CertificatesManager.Instance!.isOnceParentOpen, "a child could print certificates now");
        Player.Key(Key.Escape);
        Player.Play(1);
        Tap("btnPrint");
        Gate.Pass(Player);
        Player.Play(1.5);
        Assert.Equal(("worksheetZoomPopup", 2), (Player.Top, Player.System.Asked.Count(asked => asked.StartsWith("print"))));
        Tap("Btn-Close");
        Assert.Equal(["WorkSheet_2", "WorkSheet_3", "WorkSheet_4"], ToFetch);
        Tap("Btn-Close");
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void A_sheet_on_its_way_comes_although_its_page_was_closed_and_then_the_next_can_be_asked_for()
    {
        var road = new TaskCompletionSource();
        store.Road = road.Task;
        Open();
        Tap("ColoringPage");
        Tap("ColoringPage_7/worksheetImage", 0.5);
        Assert.Equal("0%", Player.Find("ColoringPage_7/DownlodingProgress/DownloadPer")!.Get<Label>()!.Text);
        Tap("Btn-Close");
        StackManager.Instance.SpawnUIScreen("SettingScreen");
        Player.Play(1);
        Tap("Btn_Worksheets");
        Tap("Top_Panel/ColoringPage");
        Assert.NotNull(Player.Find("ColoringPage_7/DownlodingProgress"));
        // One at a time.
        Tap("ColoringPage_8/worksheetImage");
        Assert.NotNull(Player.Find("ColoringPage_8/Btn_Download"));
        // Nobody who reads something else is disturbed when it comes.
        Tap("Btn_Home");
        road.SetResult();
        Assert.True(Player.PlayUntil(() => List == "1,7", 10));
        Player.Play(1);
        Assert.Equal("SettingScreen", Player.Top);
        Tap("Btn_Worksheets");
        Assert.Equal(["ColoringPage_6", "ColoringPage_8", "ColoringPage_9", "ColoringPage_10"], ToFetch);
        Tap("ColoringPage_8/worksheetImage", 0.5);
        WaitFor("worksheetZoomPopup");
        Assert.Equal("1,7,8", List);
    }

    [Fact]
    public void Without_a_network_there_are_the_two_sheets_that_come_with_the_game()
    {
        Player.World.Device.Online = false;
        Open();
        Tap("WorkSheet_3/worksheetImage");
        Assert.Equal(("NoInternetConnectionErrorPopup", "1"), (Player.Top, List));
        StackManager.Instance.Close();
        Player.Play(0.5);
        Tap("WorkSheet_2/worksheetImage");
        Assert.Equal("worksheetZoomPopup", Player.Top);
        Tap("Btn-Close");
        Assert.Equal(["WorkSheet_3", "WorkSheet_4", "WorkSheet_5"], ToFetch);
        // The network goes while a sheet is on its way: it can be asked for again.
        store.Road = new TaskCompletionSource().Task;
        Player.World.Device.Online = true;
        Tap("WorkSheet_3/worksheetImage", 0.5);
        Assert.Null(Player.Find("WorkSheet_3/Btn_Download"));
        Player.World.Device.Online = false;
        Player.Play(0.5);
        Assert.NotNull(Player.Find("WorkSheet_3/Btn_Download"));
    }

    [Fact]
    public void Sheets_of_older_versions_keep_their_places()
    {
        Player.World.Keys.Set("WorksheetPatchCompletedVersionCode38", 0);
        Player.World.Keys.Set(Asked, "1,6,7,12");
        game.Restart("--offline");
        Player.Play(1);
        Assert.Equal("1,2,5,4", List);
        game.Restart("--offline");
        Player.Play(1);
        Assert.Equal("1,2,5,4", List);
    }

    [Fact]
    public void More_pages_lie_outside_and_a_question_leads_there()
    {
        Open();
        Assert.Null(Player.Find("Btn_Pintrest"));
        StackManager.Instance.Close();
        game.GiveAddresses();
        Open();
        Player.World.Device.Online = false;
        Tap("Btn_Pintrest");
        Assert.Equal("NoInternetConnectionErrorPopup", Player.Top);
        StackManager.Instance.Close();
        Player.World.Device.Online = true;
        Tap("Btn_Pintrest");
        Tap("Btn_Yes");
        Assert.Equal(["open https://huebloom.example/printables"], Player.System.Asked);
        Assert.Equal("workSheetPopup", Player.Top);
    }

    [Fact]
    public void The_hint_at_home_leads_through_the_gate_to_the_sheets()
    {
        MainScreen.Instance.ShowWorksheetHelp();
        Player.Play(1);
        Tap("Btn_Show");
        Gate.Pass(Player);
        WaitFor("workSheetPopup");
    }

    [Fact]
    public void With_keys_alone_a_sheet_is_opened_printed_and_shared()
    {
        Player.Key(Key.Down);
        Open();
        Go("WorkSheet_1", () => Player.World.Selection.Current?.Node.Parent?.Name == "WorkSheet_1");
        WaitFor("worksheetZoomPopup");
        Player.Play(1);
        foreach (string button in new[] { "btnPrint", "btnShare" }) Go(button, () => Player.World.Selection.Current?.Node.Name == button);
        Assert.Equal(["print", "copy", "show"], Player.System.Asked.Select(asked => asked.Split(' ')[0]));

        void Go(string name, Func<bool> isThere)
        {
            for (int steps = 0; !isThere(); steps++)
            {
                Assert.True(steps < 30, $"no key leads to {name}");
                Player.Key(Key.Tab);
                Player.Play(0.6);
            }
            Player.Key(Key.Enter);
            Player.Play(0.8);
        }
    }

    [Fact]
    public void Impatient_presses_on_the_cross_lead_no_further_than_one()
    {
        StackManager.Instance.SpawnUIScreen("SettingScreen");
        Player.Play(1);
        Tap("Btn_Worksheets");
        for (int press = 0; press < 4; press++) Tap("SettingScreen/Content/Btn-Close", 0.1);
        Player.Play(1);
        Assert.Equal(("SettingScreen", ScreenList.Home), (Player.Top, Setting_Panel_New.Instance!.currentActiveScreen));
    }
}

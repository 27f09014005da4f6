using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Content;
using Huebloom.Tests.GrownUps;
using Huebloom.Tests.Play;
using SkiaSharp;

namespace Huebloom.Tests.Showcase;

/// <summary>Certificates from the moment in which they are earned to the printer.</summary>
public sealed class CertificateTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private string[] Cards => [.. Player.Find("Certificate/ScrollView/Content")!.Children.Select(card => card.Name)];

    private IEnumerable<string> Printed => Player.System.Asked.Where(asked => asked.StartsWith("print"));

    public void Dispose() => game.Dispose();

    private static void Earn(params int[] certificates)
    {
        foreach (int certificate in certificates)
            for (int level = 0; level < 30; level++) CertificatesManager.Instance!.updateCertificateStauts(certificate);
    }

    private void OpenGallery()
    {
        TabClickManager_StickerShowCase.ShowCertificates();
        Player.Play(1);
    }

    private void Press(string button, double wait = 1.2)
    {
        Player.Tap(button);
        Player.Play(wait);
    }

    private void PassGate()
    {
        Assert.Equal("GrownUpScreen", Player.Top);
        Gate.Pass(Player);
        Player.Play(1.5);
    }

    [Fact]
    public void Home_points_once_at_a_new_certificate_and_opens_it_in_full()
    {
        Earn(1);
        // Left from an earlier visit.
        CertificatesManager.Instance!.isOnceParentOpen = true;
        MainScreen.Instance.backFromGamePlay();
        Player.Play(1.5);
        Assert.Equal("CertificateGotMaskPopup", Player.Top);
        Press("maskContainer/Collection");
        Assert.Equal("CertificateZoomPopup", Player.Top);
        Assert.Equal("Little Painter", Player.Find("txt_title")!.Get<Label>()!.Text);
        Press("btnPrint");
        Assert.Equal("GrownUpScreen", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(1);
        Press("btnClose", 2);
        Assert.Equal(("Showcase", ShowCaseTab.Certificates), (Player.Top, TabClickManager_StickerShowCase.Instance!.CurrentSelectedTAB));
        Player.Key(Key.Escape);
        Player.Play(1);
        MainScreen.Instance.backFromGamePlay();
        Player.Play(1.5);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void What_opened_first_at_home_doesnt_swallow_the_new_certificate()
    {
        Earn(1);
        MainScreen.Instance.backFromGamePlay();
        StackManager.Instance.SpawnUIScreen("KeyBoardIntialHelp");
        Player.Play(4);
        Assert.Equal("KeyBoardIntialHelp", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(1.5);
        Assert.Equal("CertificateGotMaskPopup", Player.Top);
    }

    [Fact]
    public void Home_shows_each_new_certificate_and_the_hand_only_once_to_each_child()
    {
        bool IsHandShown(int certificate)
        {
            Earn(certificate);
            MainScreen.Instance.backFromGamePlay();
            Player.Play(1.5);
            Assert.NotNull(Player.Find("badge/Words"));
            Assert.NotNull(Player.Find("badge/Certificate")!.Get<Image>()!.Picture);
            bool isShown = Player.Find("badge/Hand_ClickParent") != null;
            Player.Key(Key.Escape);
            Player.Play(1);
            return isShown;
        }
        Assert.Equal([true, false, false], new[] { 4, 1, 2 }.Select(IsHandShown));
        Assert.True(UserDataManager.Instance.CreateNewUserXML("Lena"));
        Assert.True(IsHandShown(1));
    }

    [Theory]
    [InlineData("", "", null)]
    [InlineData("Lena", "", "Lena")]
    [InlineData("Lena", "Leni", "Leni")]
    public void The_party_shows_the_certificate_itself_with_the_childs_name(string profile, string written, string? shown)
    {
        if (profile != "") Assert.True(UserDataManager.Instance.CreateNewUserXML(profile));
        UserDataManager.Instance.SetPrefsValue("CertificateChildName", written);
        var tiny = TinyGame.Begin(Player);
        Earn(5);
        tiny.Finish();
        Player.Play(0.6);
        Press("NextButton", 1);
        Assert.Equal("Shape Matcher", Player.Find("txt_title")!.Get<Label>()!.Text);
        Assert.True(Player.Find("certificate_Image")!.Get<Image>()!.Picture!.Width > 1000);
        Assert.Equal(shown, Player.Find("InputField/Text")?.Get<Label>()?.Text is { Length: > 0 } name ? name : null);
        Assert.Equal(shown == null, Player.Find("Stars") != null);
        Assert.Null(Player.Find("EditIcon"));
    }

    [Fact]
    public void A_full_disk_is_no_secret_when_a_certificate_is_printed()
    {
        UserDataManager.Instance.SetPrefsValue("CertificateChildName", "Mia");
        Earn(1);
        OpenGallery();
        bool isFull = true;
        Player.World.Files.Changing += _ => { if (isFull) throw new IOException("No space left"); };
        Press("Certificate_1/Bn_Print");
        PassGate();
        Assert.Equal(("CommonPopup", 0), (Player.Top, Printed.Count()));
        isFull = false;
        Player.Key(Key.Escape);
        Player.Play(1);
        Press("Certificate_1/Bn_Print");
        Assert.Single(Printed);
    }

    [Fact]
    public void The_name_is_written_once_and_printed_without_the_pen_and_a_grown_up_is_asked_once_a_visit()
    {
        Earn(1, 2);
        OpenGallery();
        // Without a name the certificate opens first.
        Press("Certificate_1/Bn_Print");
        Assert.Equal("CertificateZoomPopup", Player.Top);
        Press("EditIcon", 0.2);
        Player.Type("Mia");
        Press("btnPrint");
        PassGate();
        Assert.Equal("Mia", UserDataManager.GetPrefsValueString("CertificateChildName"));
        Assert.Single(Printed);
        Assert.EndsWith("Child_1.jpg", Printed.Single());
        Assert.NotNull(Player.Find("EditIcon"));
        using (var picture = SKBitmap.Decode(Path.Combine(game.Folder, "Child_1.jpg")))
        {
            Assert.Equal(3500, picture.Width, 1.0);
            Assert.True(IsWritten(picture, 580, 770, 420, 520), "the name is on the picture");
            Assert.False(IsWritten(picture, 965, 1030, 430, 500), "the pen is not");
        }
        Press("btnClose");
        Press("Certificate_2/Bn_Print");
        Assert.Equal(("Showcase", 2), (Player.Top, Printed.Count()));
        Player.Key(Key.Escape);
        Player.Play(1);
        OpenGallery();
        Press("Certificate_2/Bn_Share");
        PassGate();
        Assert.Contains(Player.System.Asked, asked => asked.StartsWith("show") && asked.EndsWith("Huebloom Certificate.jpg"));
    }

    [Fact]
    public void Whoever_wants_a_page_once_more_asks_a_grown_up_again()
    {
        UserDataManager.Instance.SetPrefsValue("CertificateChildName", "Mia");
        Earn(1, 2);
        OpenGallery();
        Press("Certificate_1/Bn_Print");
        PassGate();
        Press("Certificate_2/Bn_Print");
        Assert.Equal(2, Printed.Count());
        foreach (string button in new[] { "Certificate_1/Bn_Print", "Certificate_2/Bn_Print", "Certificate_1/Bn_Print" })
        {
            Press(button);
            Assert.Equal(("GrownUpScreen", 2), (Player.Top, Printed.Count()));
            Player.Key(Key.Escape);
            Player.Play(1);
        }
        Press("Certificate_1/Certificate_image");
        Press("btnPrint");
        PassGate();
        Assert.Equal(3, Printed.Count());
    }

    [Theory]
    [InlineData(true, "GrownUpScreen")]
    [InlineData(false, "Showcase")]
    public void Where_nothing_prints_a_picture_of_the_familys_own_is_opened_and_whoever_sees_none_tries_again(bool opens, string second)
    {
        UserDataManager.Instance.SetPrefsValue("CertificateChildName", "Mia");
        Earn(1);
        OpenGallery();
        Player.System.Answer = opens;
        Player.System.HasPrinter = false;
        Press("Certificate_1/Bn_Print");
        PassGate();
        Assert.Equal($"open {Path.Combine(Player.System.PicturesFolder, "Huebloom Certificate.jpg")}", Player.System.Asked[^1]);
        Press("Certificate_1/Bn_Print");
        Assert.Equal((second, opens ? 1 : 2), (Player.Top, Printed.Count()));
    }

    // Places as on the drawing, which is 1400 wide.
    private static bool IsWritten(SKBitmap picture, int left, int right, int top, int bottom)
    {
        float scale = picture.Width / 1400f;
        for (int x = left; x < right; x += 2)
            for (int y = top; y < bottom; y += 2)
                if (picture.GetPixel((int)(x * scale), (int)(y * scale)) is { Red: < 200 } or { Blue: < 200 }) return true;
        return false;
    }

    [Fact]
    public void Earned_certificates_come_first_and_pictures_that_failed_to_come_can_be_fetched_again()
    {
        PackStore.Instance.Source = new FarFolder();
        Player.World.Device.Online = true;
        Earn(2, 7, 5);
        OpenGallery();
        Assert.Equal(["Certificate_5", "Certificate_2", "Certificate_7", "Certificate_1"], Cards.Take(4));
        Assert.Equal((null, null), (Player.Find("Certificate_5/Bn_Print"), Player.Find("Certificate_1/Btn_Download")));
        Press("Certificate_5/Btn_Download");
        Player.World.Device.Online = false;
        PassGate();
        Assert.Equal("NoInternetConnectionErrorPopup", Player.Top);
        StackManager.Instance.OnBackButtonPressed(true);
        Player.Play(1);
        Player.World.Device.Online = true;
        Press("Certificate_5/Btn_Download", 0.3);
        Assert.True(Player.PlayUntil(() => Player.Top == "CertificateZoomPopup", 10));
        Player.Play(1);
        Press("btnClose");
        Assert.Equal((null, "1,5"), (Player.Find("Btn_Download"), Player.World.Keys.GetText("CertificateBundleDownloadDataDetails")));
        Assert.NotNull(Player.Find("Certificate_7/Bn_Share"));
    }

    [Fact]
    public void What_was_won_can_be_looked_at_before_its_drawing_is_here_and_home_doesnt_point_at_it_any_more()
    {
        Earn(5);
        OpenGallery();
        Assert.StartsWith("Matched", Player.Find("Certificate_5/certificate_name")!.Get<Label>()!.Text);
        Press("Certificate_5/Certificate_image");
        Assert.Equal(("CertificateZoomPopup", null), (Player.Top, Player.Find("btnPrint")));
        Assert.NotNull(Player.Find("certificate_Image")!.Get<Image>()!.Picture);
        Press("btnClose");
        Press("Btn-Close");
        MainScreen.Instance.backFromGamePlay();
        Player.Play(2);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Theory]
    [InlineData(true, "CommonPopup")]
    [InlineData(false, "NoInternetConnectionErrorPopup")]
    public void Pictures_that_dont_come_are_told(bool isOnline, string popup)
    {
        var road = new TaskCompletionSource();
        PackStore.Instance.Source = new FarFolder { Road = road.Task };
        Player.World.Device.Online = true;
        Earn(5);
        OpenGallery();
        Press("Certificate_5/Btn_Download");
        PassGate();
        if (isOnline) road.SetException(new IOException("broken"));
        else Player.World.Device.Online = false;
        Player.Play(1);
        Assert.Equal(popup, Player.Top);
        Assert.NotNull(Player.Find("Certificate_5/Btn_Download"));
    }

    [Theory]
    [InlineData("March/2026", "EN", "March 2026")]
    [InlineData("March/2026", "DE", "März 2026")]
    [InlineData("March/2026", "HU", "2026. március")]
    [InlineData("March/2026", "LT", "2026 m. kovas")]
    [InlineData("1772541000", "EN", "March 2026")]
    [InlineData("Smarch", "EN", "")]
    public void A_certificate_tells_the_month_in_the_language_of_the_game(string stored, string language, string shown)
    {
        LocaleManager.Instance.ChangeLocale(language);
        UserDataManager.Instance.updateCertificateDataInStudentData("2", stored, "10");
        CertificateZoomPopup.Open(2);
        Player.Play(0.5);
        Assert.Equal(shown, Player.Find("txt_date")!.Get<Label>()!.Text);
    }

    [Fact]
    public void In_the_middle_of_a_game_the_next_board_waits_until_the_child_has_seen_its_certificates()
    {
        var tiny = TinyGame.Begin(Player);
        Earn(5);
        tiny.Finish();
        Player.Play(0.6);
        Press("NextButton", 1);
        Press("Btn-Collect", 6);
        Assert.Equal(("Showcase", ShowCaseTab.Certificates), (Player.Top, TabClickManager_StickerShowCase.Instance!.CurrentSelectedTAB));
        Assert.DoesNotContain("next board", tiny.Told);
        Player.Key(Key.Escape);
        Player.Play(3);
        Assert.Equal("Mode3-MatchTheShape", Player.Top);
        Assert.Single(tiny.Told, "next board");
    }

    [Fact]
    public void With_keys_alone_a_child_walks_through_tabs_and_certificates_and_out_again()
    {
        Earn(1);
        OpenGallery();
        Player.Key(Key.Tab);
        Player.Find("Btn-Certificate")!.Get<Toggle>()!.Select();
        Player.Key(Key.Down);
        Player.Play(0.7);
        Assert.Equal("Certificate_1/Certificate_image", $"{Player.World.Selection.Current!.Node.Parent!.Name}/{Player.World.Selection.Current.Node.Name}");
        Player.Key(Key.Right);
        Player.Key(Key.Right);
        Assert.Equal("Bn_Print", Player.World.Selection.Current.Node.Name);
        Player.Key(Key.Left);
        Player.Key(Key.Left);
        foreach (var _ in Enumerable.Range(0, 11))
        {
            Player.Key(Key.Down);
            Player.Play(0.7);
            var focus = Player.World.Selection.Current!.Node;
            if (focus.GetAbove<CertificateCard>() is { } card) Assert.True(card.Node.GetAbove<ScrollView>()!.Window.Contains(focus.Centre), $"{card.Node.Name} is out of sight");
        }
        Assert.Equal("Certificate_7", Player.World.Selection.Current!.Node.GetAbove<CertificateCard>()?.Node.Name);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.False(Player.Top == "Showcase");
    }

    [Fact]
    public void A_notice_from_an_earlier_run_leads_to_the_certificates()
    {
        Player.World.Keys.Set("IsCertUnlockNotification", 3);
        MainScreen.Instance.CallingCharcterAnimation();
        Player.Play(2);
        Assert.Equal(("Showcase", -1), (Player.Top, Player.World.Keys.GetInt("IsCertUnlockNotification", -1)));
    }

    [Fact]
    public void A_child_who_is_quick_at_the_doors_is_led_to_the_certificate_all_the_same()
    {
        Player.World.Keys.Set("IsCertUnlockNotification", 3);
        game.Restart("--offline");
        Player.Play(0.1);
        Player.Tap("Btn-Shapes");
        Player.Play(2);
        if (Player.Find("Btn-MatchShape") != null) Player.Tap("Btn-MatchShape");
        Player.Play(4);
        Assert.Equal("Showcase", Player.Top);
    }

    [Fact]
    public void A_child_is_led_to_the_certificate_that_it_earned_before_the_game_was_closed_and_no_other_child()
    {
        UserDataManager.Instance.CreateNewUserXML("Ben");
        UserContainEdit.LetPlay("Child 1", isFromStart: false);
        Earn(1);
        game.Restart("--offline");
        UserContainEdit.LetPlay("Ben", isFromStart: false);
        Player.Play(6);
        Assert.Equal("MainScreen", Player.Top);
        TabClickManager_StickerShowCase.ShowCertificates();
        Player.Play(1);
        Player.Key(Key.Escape);
        Player.Play(1);
        UserContainEdit.LetPlay("Child 1", isFromStart: false);
        Player.Play(2);
        Assert.Equal(("Showcase", ShowCaseTab.Certificates), (Player.Top, TabClickManager_StickerShowCase.Instance!.CurrentSelectedTAB));
        Player.Key(Key.Escape);
        game.Restart("--offline");
        Player.Play(6);
        Assert.Equal("MainScreen", Player.Top);
    }
}

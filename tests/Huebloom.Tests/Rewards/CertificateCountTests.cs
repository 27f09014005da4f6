/*
 * Counts finished levels towards certificates and checks what is stored for the child and which
 * keys announce a new one. Finish reports levels one by one, and Stored reads the record of the
 * child who is playing. The announcement lives in the world's keys, apart from the child's record,
 * so a change of child has to bring the two into line.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

public class CertificateCountTests
{
    /// <summary>
    /// Single also fails when a certificate has no record or more than one.
    /// </summary>
    private static string Stored(int certificate, string what) =>
        UserDataManager.Instance.getCurrentChildElements()!.Single(record => record.Attribute("id")!.Value == $"{certificate}").Attribute(what)!.Value;

    private static void Finish(int certificate, int levels)
    {
        for (int level = 0; level < levels; level++) CertificatesManager.Instance!.updateCertificateStauts(certificate);
    }

    [Fact]
    public void The_last_level_that_a_certificate_needs_earns_it_once()
    {
        using var game = new TestGame();
        game.Player.Play(0.1);
        var keys = World.Current.Keys;
        UserDataManager.Instance.SetPrefsValue("isCertificateOpen", "1");
        Finish(1, 9);
        Assert.Equal(("9", "", 0, -1), (Stored(1, "completeCount"), Stored(1, "completeDate"), keys.GetInt("isCertificateUnlockPopupShow"), keys.GetInt("lastUnlockCertificateIndex")));
        Finish(1, 1);
        // The tenth level writes the date, raises both popup keys and takes isCertificateOpen back
        // to 0. The index counts from 0, so certificate 1 is stored as 0.
        Assert.Equal(("10", 1, 1, 1, 0), (Stored(1, "completeCount"), keys.GetInt("isCertificateUnlockPopupShow"),
            keys.GetInt("isCertificateUnlockMaskPopupShow"), keys.GetInt("lastUnlockCertificateIndex"), UserDataManager.GetPrefsValueInt("isCertificateOpen")));
        Assert.Matches("^[A-Z][a-z]+/[0-9]{4}$", Stored(1, "completeDate"));
        Finish(1, 3);
        Assert.Equal("10", Stored(1, "completeCount"));
        game.Restart();
        game.Player.Play(0.1);
        Assert.Equal("10", Stored(1, "completeCount"));
        Assert.Null(CertificateUnlockPopup.Open());
    }

    [Fact]
    public void Each_certificate_counts_for_itself_and_damaged_counts_stay_as_they_are()
    {
        using var game = new TestGame();
        game.Player.Play(0.1);
        UserDataManager.Instance.updateCertificateDataInStudentData("2", "", "many");
        UserDataManager.Instance.updateCertificateDataInStudentData("6", "", "11");
        // 0 and 8 lie just outside the seven records and must not disturb them.
        for (int certificate = 0; certificate <= 8; certificate++) Finish(certificate, 10);
        // Text that is no number is left alone. Certificate 6 starts at 11, so it goes on to 21
        // without ever standing at ten.
        Assert.Equal(["10", "many", "10", "10", "10", "21", "10"], Enumerable.Range(1, 7).Select(certificate => Stored(certificate, "completeCount")));
        // Only 1, 3 and 7 get a date: 4 and 5 reach ten but stay undated, and 6 was past ten from
        // the start.
        Assert.Equal([true, false, true, false, false, false, true], Enumerable.Range(1, 7).Select(certificate => Stored(certificate, "completeDate") != ""));
    }

    [Fact]
    public void Nobody_is_told_of_a_certificate_that_another_child_has_earned()
    {
        using var game = new TestGame();
        game.Player.Play(0.1);
        var keys = World.Current.Keys;
        UserDataManager.Instance.CreateNewUserXML("Anna");
        Finish(6, 10);
        UpdateUser.OnEditUserDetails.Raise("Anne", "Anna");
        UserContainEdit.LetPlay("Anne", isFromStart: true);
        // The news was earned under the name Anna and must outlive her being renamed to Anne.
        Assert.Equal((1, 1), (keys.GetInt("isCertificateUnlockPopupShow"), keys.GetInt("isCertificateUnlockMaskPopupShow")));
        UserContainEdit.LetPlay("Child 1", isFromStart: false);
        Assert.Equal((0, 0), (keys.GetInt("isCertificateUnlockPopupShow"), keys.GetInt("isCertificateUnlockMaskPopupShow")));
    }
}

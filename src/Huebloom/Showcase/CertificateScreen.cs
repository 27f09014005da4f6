/*
 * Fills a container with a card for each certificate and carries out what their buttons ask for.
 * OnStart makes the cards; later refreshes only redraw them, so their order stays as it was then.
 * Requests wait a moment in Press, and fetching, printing and sharing also pass AskGrownUp before
 * the work begins. Progress is read each frame, while the end of a download comes as an event.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The gallery of certificates: those that the child has earned come first, each to be looked at, printed and shared.</summary>
public sealed class CertificateScreen : Popup, IEachFrame
{
    private const float SecondsToSee = 0.2f;

    [Part] private Node certificateContainer = null!;
    private readonly List<CertificateCard> cards = [];

    private static CertificatesManager Certificates => CertificatesManager.Instance!;

    protected override void OnStart()
    {
        LocalNotificationController.Instance.ResetNotification();
        int newest = World.Keys.GetInt(CertificatesManager.LastEarned, -1);
        // False sorts before true, so unlocked ones lead and the newest heads its group; the rest
        // keep their number order. With 2 and 5 unlocked and 5 the newest, the row begins 5, 2, 1,
        // 3.
        foreach (int certificate in Enumerable.Range(1, CertificatesManager.Count).OrderBy(id => !Certificates.isCertificateUnlock(id)).ThenBy(id => id != newest))
            cards.Add(CertificateCard.Create(certificate, certificateContainer));
        LeadKeysFromTab();
    }

    protected override void OnEnable()
    {
        Hear(CertificatesManager.OnCertificateDownloadCompleted, OnCertificateBundleDownloadCompletedEvent);
        ShowAll();
        LeadKeysFromTab();
    }

    protected override void OnDisable() => Tab?.Down = null;

    private static Selectable? Tab => TabClickManager_StickerShowCase.Instance?.CertificateTab;

    private void LeadKeysFromTab()
    {
        // OnEnable may run before there are cards, so OnStart calls this again once they are made.
        if (cards.Count > 0 && Tab is { } tab) (tab.Down, cards[0].Way.Up) = (cards[0].Way, tab);
    }

    public void EachFrame()
    {
        if (Certificates.Pictures is { Loading: > 0 } coming) cards.Find(card => card.Certificate == coming.Loading)?.ShowProgress(coming.Percent);
    }

    private void ShowAll()
    {
        foreach (var card in cards) card.Show();
    }

    private void OnCertificateBundleDownloadCompletedEvent(int certificate, bool isHere)
    {
        ShowAll();
        // The cards are redrawn in any case, but a popup opens only while the collection is in
        // front, not over another window.
        if (StackManager.Instance.PeekScreen() != TabClickManager_StickerShowCase.Instance?.Node) return;
        if (isHere) CertificateZoomPopup.Open(certificate);
        else CommonPopup.SayWhyNot("ui_pictures_failed");
    }

    public void Zoom(CertificateCard card) => Press(() => CertificateZoomPopup.Open(card.Certificate), SecondsToSee);

    /// <summary>Prints or shares it. A certificate without a name is opened first, so that one can be written on it.</summary>
    public void Give(CertificateCard card, Action<string> use, bool isAgain = false)
    {
        // Without a name, use is not called: after writing one, the child has to press again.
        if (CertificateScript.ChildName == "") Zoom(card);
        else Press(() => Certificates.AskGrownUp(ScreenToOpen.certificate, () => Run(CertificateScript.Photograph(card.Certificate, use)), isAgain), SecondsToSee);
    }

    public void Download(CertificateCard card) => Press(() =>
    {
        if (IsReachable()) Certificates.AskGrownUp(ScreenToOpen.certificate, () => startDownloadCertificate(card.Certificate));
    }, SecondsToSee);

    private void startDownloadCertificate(int certificate)
    {
        // The connection may have gone while the grown-up was being asked, so it is tested again.
        if (IsReachable()) Certificates.Pictures.Ask(certificate);
        ShowAll();
    }

    private static bool IsReachable()
    {
        if (PackStore.Instance.IsReachable) return true;
        StackManager.Instance.SpawnUIScreen("NoInternetConnectionErrorPopup");
        return false;
    }
}

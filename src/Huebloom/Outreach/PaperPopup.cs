using Huebloom.Engine;

namespace Huebloom;

/// <summary>A page in full, such as a certificate, which grown-ups print and share as it is seen.</summary>
public abstract class PaperPopup(Paper kind) : Popup, ISentForGrownUp
{
    protected const float SecondsToSee = 0.2f;

    private static NativeShareController Outside => NativeShareController.Instance;

    /// <summary>Which of the certificates or sheets it is.</summary>
    protected abstract int Number { get; }

    public abstract void OnGrownUpCame(ScreenToOpen target);

    /// <summary>Does it at once where a grown-up is known to be there, else behind the gate.</summary>
    /// <param name="isAgain">A grown-up has to come once more.</param>
    protected abstract void AskGrownUp(Action act, bool isAgain);

    /// <summary>Takes a picture of the page and tells its file.</summary>
    protected abstract void Photograph(Action<string> then);

    protected void onBtnPrintClick() => Press(() =>
        AskGrownUp(() => Photograph(picture => Outside.Print(kind, Number, picture)), isAgain: Outside.WasPrinted(kind, Number)), SecondsToSee);

    protected void onBtnShareClick() => Press(() => AskGrownUp(() => Photograph(picture => Outside.Share(kind, picture)), isAgain: false), SecondsToSee);
}

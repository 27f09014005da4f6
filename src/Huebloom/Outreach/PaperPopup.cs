using Huebloom.Engine;

namespace Huebloom;

/// <summary>A page in full, such as a certificate, which grown-ups print and share as it is seen.</summary>
public abstract class PaperPopup(Paper kind) : Popup
{
    protected const float SecondsToSee = 0.2f;

    /// <summary>Takes a picture of the page and tells its file.</summary>
    protected abstract void Photograph(Action<string> then);

    protected void onBtnPrintClick() => Press(() => Photograph(picture => NativeShareController.Instance.Print(kind, picture)), SecondsToSee);

    protected void onBtnShareClick() => Press(() => Photograph(picture => NativeShareController.Instance.Share(kind, picture)), SecondsToSee);
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Thanks for a better translation, and goes by itself.</summary>
public sealed class ThanksPopup : Popup
{
    protected override void OnEnable() => CallLater(CloseInvoke, 3);

    private void OnCloseBtnClick() => Press(CloseInvoke, 0.1f);
}

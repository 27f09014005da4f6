using Huebloom.Engine;

namespace Huebloom;

/// <summary>Hands a certificate over in the middle of a game, large and with the child's name on it, and goes by itself after a while.</summary>
public sealed class CertificateUnlockPopup : Popup, IOwnWayBack
{
    [Part] private Node certificateContainer = null!;
    [Part] public Clip? soundclip, cheers;
    private int? lionsOrder;

    /// <summary>Opens the popup if a certificate was completed that nobody has told of yet.</summary>
    public static Node? Open()
    {
        if (World.Keys.GetInt(CertificatesManager.DueInPlay) != 1 || StackManager.Instance.SpawnUIScreen("CertificateGetPopup") is not { } popup) return null;
        if (LocaleManager.IsEnglish) Narrator.Say("Congratulation You got a certificate");
        return popup;
    }

    protected override void OnStart()
    {
        CertificateScript.Create(World.Keys.GetInt(CertificatesManager.LastEarned), certificateContainer).OnlyShow();
        World.Keys.Set(CertificatesManager.DueInPlay, 0);
        lionsOrder = GamePlay_Lion.Instance?.Node.Order;
        GamePlay_Lion.Instance?.Node.Order = Node.Order + 1;
        GamePlay_Lion.Instance?.HappyJump();
        InputController.Instance.EnableInput();
        AudioManager.Play(soundclip);
        AudioManager.Play(cheers, 0.3f);
        // Again where another popup lay over it.
        CallRepeatedly(CloseInvoke, 5, 5);
    }

    protected override void OnDisable() => GamePlay_Lion.Instance?.Node.Order = lionsOrder;

    // The game below goes on by itself as soon as it is in front again.
    public void GoBack(bool ignoreTouch)
    {
        StackManager.Instance.CloseWindow();
        InputController.Instance.DisableInputForDelay(2);
    }

    private void onCollectButtoClick() => Press(onCollectClick, 0);

    private void onCollectClick()
    {
        if (StackManager.Instance.PeekScreen() != Node) return;
        StackManager.Instance.Close();
        TabClickManager_StickerShowCase.ShowCertificates();
    }

    private void onCloseButtonClick() => Press(CloseInvoke, 0.2f);
}

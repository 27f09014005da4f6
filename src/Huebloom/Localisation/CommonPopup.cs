using Huebloom.Engine;

namespace Huebloom;

/// <summary>Tells the family something in a sentence, at first that nothing could be fetched from the internet and that it can play on.</summary>
public sealed class CommonPopup : ConnectionPopup
{
    private static readonly Shared<bool> isOpen = new(false);

    [Part] private Label Message = null!;

    /// <summary>There is never a second one.</summary>
    public static void Open()
    {
        if (!isOpen) StackManager.Instance.SpawnUIScreen(nameof(CommonPopup));
    }

    /// <summary>Opens the popup with another text than its own, in a language that the family has just chosen or in that of the game.</summary>
    /// <param name="place">A file on this computer, which the text is about.</param>
    public static void Say(string txtID, Locale? language = null, string place = "")
    {
        Open();
        if (StackManager.Instance.PeekScreen()?.Get<CommonPopup>() is not { } popup) return;
        popup.Message.setTextWithID(txtID);
        // A line may end after each folder.
        if (place != "") popup.Message.Text += $"\n{place.Replace(@"\", "\\\u200B").Replace("/", "/\u200B")}";
        if (language != null) popup.SpeakIn(language);
    }

    /// <param name="name">Takes the place of ### in the text.</param>
    public static void SayOf(string txtID, string name)
    {
        Say(txtID);
        StackManager.Instance.PeekScreen()?.Get<CommonPopup>()?.Message.setText(LocaleManager.Instance.GetTextFromID(txtID).Replace("###", name), LocaleManager.Instance.currentLocale);
    }

    /// <summary>What was asked for did not come: there is no network, or the text tells what is missing.</summary>
    public static void SayWhyNot(string txtID)
    {
        if (PackStore.Instance.IsReachable) Say(txtID);
        else StackManager.Instance.SpawnUIScreen("NoInternetConnectionErrorPopup");
    }

    protected override void OnEnable()
    {
        isOpen.Value = true;
        InputController.Instance.DisableInputForDelay(0.5f);
    }

    // What the family was about to do is over: the list of languages goes too, and the first start goes on.
    protected override void OnDisable()
    {
        isOpen.Value = false;
        if (StackManager.Present is not { } stack) return;
        if (stack.GetPeekScreenName() == "SelectLanguagePopup") stack.OnBackButtonPressed(true);
        if (MainScreen.IsInFront) SelectLangugaeFromSystemLangaugeController.Present?.SetPrefsForSelectLanguageFlow();
    }

    private void OnClosebtnPressed() => Press(CloseInvoke, 0);
}

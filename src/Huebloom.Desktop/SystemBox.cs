using Huebloom.Engine;
using SDL;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>One friendly sentence in a box of the system, in the language of the computer: for what the game itself can't show.</summary>
internal static unsafe class SystemBox
{
    private const string Title = "Huebloom";

    /// <summary>Answers when it was read; it lies over the window where there is one. Where no box can be shown, the sentence is on the terminal.</summary>
    public static void Say(string id, GameWindow? over = null)
    {
        var texts = LocaleManager.Instance;
        string sentence = texts.GetTextFromIDByLocaleCode(id, texts.getSystemLanguageCode());
        Log.Warning(sentence);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, Title, sentence, over == null ? null : over.Handle);
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Helps grown-ups to tell others about the game: the words for it are copied, ready to be pasted into a message.</summary>
public sealed class NativeShareController : Singleton<NativeShareController>
{
    public void onNativeShare(string ApplicationName, string filePath) =>
        World.Device.System.CopyText($"{LocaleManager.Instance.GetTextFromID("txtOurStory_message")} {Addresses.Of("sharing")}");
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Owner of the content that is fetched while the game runs.</summary>
public sealed class AssetDeliveryGoogleController : Singleton<AssetDeliveryGoogleController>
{
    /// <summary>The connection was lost while a language was being fetched: Escape acts although input is locked.</summary>
    public static readonly Shared<bool> calledFromInternetError = new(false);

    /// <summary>A language is spoken from now on; tells the name of its voices' pack.</summary>
    public static readonly SharedEvent<string> OnDownloadAssetBundle = new();

    protected override void OnCreate() { }

    /// <summary>The clip of a phrase such as "Match the shapes" in the language that is spoken, or none.</summary>
    public static Clip? LoadAudioFromAssetBundle(string _audioClip) => VoiceClips.Find(_audioClip, SpokenLanguage.Instance.Spoken.languageLocale);
}

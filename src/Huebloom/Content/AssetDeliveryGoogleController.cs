using Huebloom.Engine;

namespace Huebloom;

/// <summary>Names the packs of the game, and gives what those hold that belong to no single screen: what is spoken, and the pictures of other apps.</summary>
public sealed class AssetDeliveryGoogleController : Singleton<AssetDeliveryGoogleController>
{
    public const string mode_waterslideName = "mode_waterslide", mode_fishingName = "mode_fishing", mode_supermarketName = "mode_supermarket",
        mode_carName = "mode_car", mode_fillTheColorName = "mode_fillthecolor", mode_matchTheColorName = "mode_matchthecolor",
        mode_matchTheShapeName = "mode_matchtheshapes", PipkinGardenBundle = "pipkingarden", PipkinRoomRevampBundle = "pipkinroomrewamp",
        SpeechFounderAssetName = "speechfounder", defaultsMoreAppsBannerName = "moreappsbanner";

    /// <summary>What children play in comes with the game. Each with the device key that says so.</summary>
    public static readonly IReadOnlyDictionary<string, string> PlayPacks = new Dictionary<string, string>
    {
        [mode_waterslideName] = "IsDownloadedmode_waterslide",
        [mode_fishingName] = "IsDownloadedmode_fishmode",
        [mode_supermarketName] = "IsDownloadedmode_superMarket",
        [mode_carName] = "IsDownloadedmode_car",
        [mode_fillTheColorName] = "IsDownloadedmode_fillTheColor",
        [mode_matchTheColorName] = "IsDownloadedmode_matchTheColor",
        [mode_matchTheShapeName] = "IsDownloadedmode_matchTheShape",
        [PipkinGardenBundle] = "IsPipkingardenDownloaded",
        [PipkinRoomRevampBundle] = "isNewPipkinRoomAvilable",
    };

    /// <summary>The connection was lost while a language was being fetched: Escape acts although input is locked.</summary>
    public static readonly Shared<bool> calledFromInternetError = new(false);

    /// <summary>A language is spoken from now on; tells the name of its voices' pack.</summary>
    public static readonly SharedEvent<string> OnDownloadAssetBundle = new();

    /// <summary>The founder's message was asked for: the name of its pack, or nothing when it did not come.</summary>
    public static readonly SharedEvent<string> OnDownloadSpeechAssetBundle = new();

    /// <summary>The pictures of other apps were asked for: whether they are here.</summary>
    public static readonly SharedEvent<bool> OnBannerBundleDownloadStatus = new();

    protected override void OnCreate() { }

    /// <summary>The clip of a phrase such as "Match the shapes" in the language that is spoken, or none.</summary>
    public static Clip? LoadAudioFromAssetBundle(string _audioClip) => VoiceClips.Find(_audioClip, SpokenLanguage.Instance.Spoken.languageLocale);

    /// <summary>Whether the founder can be heard. If not yet, the message is fetched, and a grown-up is told where that is impossible.</summary>
    public bool IsSpeechBundleDownloaded()
    {
        if (IsHere(SpeechFounderAssetName)) return true;
        if (PackStore.Instance.IsReachable) Run(LoadSpeechBundle(true));
        return false;
    }

    public IEnumerator<Wait> LoadSpeechBundle(bool isFromClick)
    {
        if (IsHere(SpeechFounderAssetName)) yield break;
        var asked = StackManager.Instance.PeekScreen();
        yield return Run(Load(SpeechFounderAssetName));
        bool isHere = IsHere(SpeechFounderAssetName);
        OnDownloadSpeechAssetBundle.Raise(isHere ? SpeechFounderAssetName : "");
        // Whoever looks at something else by now isn't disturbed.
        if (!isHere && isFromClick && StackManager.Instance.PeekScreen() == asked) CommonPopup.SayWhyNot("ui_language_failed");
    }

    /// <summary>A part of the founder's message, such as "Speech_0", or none.</summary>
    public static Clip? GetAssetBundleSoundForSpeech(string SoundName) => World.Clips.InPack(SpeechFounderAssetName, SoundName);

    public IEnumerator<Wait> LoadBannerBundle()
    {
        yield return Run(Load(defaultsMoreAppsBannerName));
        OnBannerBundleDownloadStatus.Raise(IsHere(defaultsMoreAppsBannerName));
    }

    /// <summary>The picture of another app, or none.</summary>
    public static Picture? GetAssetBundleImageForBanner(string BannerName)
    {
        string path = "banners/" + BannerName.ToLowerInvariant();
        return World.Content.Find($"packs/{defaultsMoreAppsBannerName}/pictures/{path}", ".svg") == null ? null : World.Pictures.Get(path);
    }

    private static bool IsHere(string pack) => GameAssetManager.Instance.AssetBundles.Contains(pack);

    private static IEnumerator<Wait> Load(string pack)
    {
        if (PackStore.Instance.Fetch(pack) is { IsOver: false } request) yield return Until(() => request.IsOver);
    }
}

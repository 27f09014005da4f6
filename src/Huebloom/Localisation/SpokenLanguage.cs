using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The language that a family wants, the one that is spoken, and the voices on their way. Texts and voice change together, as soon as
/// the voices are here; where they can't be had, English speaks until they come. All device keys about it are written here.
/// </summary>
public sealed class SpokenLanguage : Singleton<SpokenLanguage>, IEachFrame
{
    private const float SecondsUntilMissingVoicesAreFetched = 5;
    private const string WishKey = "FirstLaunchDownloadingBundle", ReadyKey = "showPopupinmainmenu_";

    /// <summary>The voices of this language, which the family waited for, did not arrive.</summary>
    public static readonly SharedEvent<Locale> OnFetchFailed = new();

    public Locale Wanted { get; private set; } = Locale.English;

    public Locale Spoken { get; private set; } = Locale.English;

    /// <summary>The voices of the wanted language on their way; none when nobody waits for any.</summary>
    public PackRequest? Fetch
    {
        get;
        private set
        {
            if (field != value) field?.IsWaitedFor = false;
            field = value;
        }
    }

    /// <summary>The first language that the family chose and has not heard yet.</summary>
    private static Locale? Wish => LocaleManager.Instance.GetLocaleFromCode(World.Keys.GetText(WishKey));

    private static Locale Texts => LocaleManager.Instance.currentLocale;

    private static PackStore Packs => PackStore.Instance;

    protected override void OnEnable()
    {
        Hear(LocaleManager.OnLocaleChangedEvent, Follow);
        Hear(GameAssetManager.OnAssetBundleAdded, RememberReady);
        // Whoever is seen speaking moves as long as the words last in this language.
        PuppetCast.Current.ClipLength = words => ClipOf(words).Length;
        World.Speakers.WhoSpeaks = VoiceClips.WhoSpeaks;
        if (MustBeginInEnglish()) LocaleManager.Instance.ChangeLocale("EN");
        else Follow(Texts);
        CallLater(FetchMissingVoices, SecondsUntilMissingVoicesAreFetched);
    }

    /// <summary>The family chose a language. It comes at once, or when its voices have been fetched.</summary>
    public void Choose(Locale locale)
    {
        Wanted = locale;
        Fetch = IsHere(locale) ? null : Packs.Fetch(PackOf(locale));
        if (SelectLangugaeFromSystemLangaugeController.Present?.IsFirstChoice == true) World.Keys.Set(WishKey, Fetch == null ? "" : locale.languageLocale);
        Remember();
        if (Fetch == null) LocaleManager.Instance.initLocale(locale);
    }

    /// <summary>
    /// The family does not want to wait: the language so far stays. The voices come all the same, for the next time; those of its first wish
    /// also after the next start, and then it is told.
    /// </summary>
    public void KeepCurrent()
    {
        (Wanted, Fetch) = (Texts, null);
        Remember();
    }

    /// <summary>Fetches the voices of a language that the family may choose in a moment.</summary>
    public static void Prepare(Locale locale) => Packs.Fetch(PackOf(locale))?.IsWaitedFor = false;

    /// <summary>The language that the family did not wait for, once its voices are here; none before and when it was offered.</summary>
    public Locale? Ready => Wish is { } wish && wish != Texts && World.Keys.GetText(ReadyKey + PackOf(wish)) == PackOf(wish) ? wish : null;

    public void ForgetReady() => World.Keys.Set(WishKey, "");

    /// <summary>What one of the friends says, such as "pickaboo". Where only English has the words, they are said in English.</summary>
    public static Clip? ClipOf(string words) => AssetDeliveryGoogleController.LoadAudioFromAssetBundle(words) ?? World.Clips.For("", words);

    public static bool IsHere(Locale locale) => locale.IsEnglish || GameAssetManager.Instance.AssetBundles.Contains(PackOf(locale));

    /// <summary>The voices of this language can't be fetched now. One that nobody has recorded needs nothing.</summary>
    public static bool IsOutOfReach(Locale locale) => !IsHere(locale) && !Packs.IsReachable && !Packs.Lacks(PackOf(locale));

    public void EachFrame()
    {
        switch (Fetch?.State)
        {
            case PackState.Ready:
            // Nobody has recorded this language yet: it is there to read, and English speaks.
            case PackState.Failed when Wanted != Texts && Packs.Lacks(Fetch.Name):
                LocaleManager.Instance.initLocale(Wanted);
                break;
            case PackState.Failed or PackState.Cancelled:
                var missed = Wanted;
                KeepCurrent();
                OnFetchFailed.Raise(missed);
                break;
        }
    }

    // Whoever changes the texts, the voice goes along.
    private void Follow(Locale texts)
    {
        (Wanted, Fetch) = (texts, null);
        Spoken = IsHere(texts) ? texts : Locale.English;
        if (Wish == texts) ForgetReady();
        Remember();
        if (Spoken == texts) AssetDeliveryGoogleController.OnDownloadAssetBundle.Raise(PackOf(texts));
    }

    private void FetchMissingVoices()
    {
        if (Fetch != null || !Packs.IsReachable) return;
        if (Spoken != Texts) Fetch = Packs.Fetch(PackOf(Texts));
        Fetch?.IsWaitedFor = false;
        if (Wish is { } wish && !IsHere(wish)) Prepare(wish);
    }

    private void RememberReady(string pack)
    {
        if (Wish is { } wish && PackOf(wish) == pack) World.Keys.Set(ReadyKey + pack, pack);
    }

    // Older versions, and a program that was ended at the wrong moment, may leave keys that contradict each other.
    private static bool MustBeginInEnglish()
    {
        bool isForced = World.Keys.GetInt("isForceChangeToEnglishForMergeAsset") == 1;
        if (isForced) World.Keys.Set("isForceChangeToEnglishForMergeAsset", 0);
        return isForced || (Texts != Locale.English && World.Keys.GetText("OtherLanguageIs") == VoiceClips.English);
    }

    private void Remember()
    {
        var keys = World.Keys;
        keys.Set("SelectedLanguageForDownload", Wanted.languageLocale);
        keys.Set("LocaleCodeDownloading", Wanted.languageLocale);
        keys.Set("GameLanguageAfterDownload", Texts.languageLocale);
        keys.Set("PatchBundleName", PackOf(Texts));
        keys.Set("OtherLanguageIs", PackOf(Texts));
        keys.Set("IsMergeLangBundlePatchCompleted", Spoken == Texts ? "1" : "0");
    }

    private static string PackOf(Locale locale) => VoiceClips.PackOf(locale.languageLocale);
}

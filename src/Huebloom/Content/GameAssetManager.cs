using Huebloom.Engine;

namespace Huebloom;

/// <summary>Knows the packs that can be played with: those that came with the game, and those that were fetched. They stay for the whole run.</summary>
public sealed class GameAssetManager : Singleton<GameAssetManager>
{
    private const string Packs = "packs";

    /// <summary>A pack has arrived: its name.</summary>
    public static readonly SharedEvent<string> OnAssetBundleAdded = new();

    private readonly HashSet<string> assetBundles = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Their names. What a pack holds is found in the content under "packs/NAME".</summary>
    public IReadOnlySet<string> AssetBundles => assetBundles;

    protected override void OnCreate()
    {
        base.OnCreate();
        PackArchive.BringBackFormer(World.Files.Path(Packs));
        World.Files.DeleteHalfWritten(Packs);
        assetBundles.UnionWith(AssetDeliveryGoogleController.PlayPacks.Keys);
        assetBundles.UnionWith(Below(Path.Combine(World.Content.Folder, Packs)));
        foreach (string pack in Below(World.Files.Path(Packs)).ToList())
        {
            if (PackContents.AreWhole(FolderOf(pack))) Open(pack);
            else Log.Warning($"The pack {pack} is damaged: it will be fetched again");
        }
        // The home screen goes by these keys when it tells which games are new.
        foreach (string key in AssetDeliveryGoogleController.PlayPacks.Values) World.Keys.Set(key, 1);
    }

    /// <summary>Those that didn't come with the game.</summary>
    public IEnumerable<string> Fetched => assetBundles.Where(pack => Directory.Exists(FolderOf(pack)));

    /// <summary>Where the files of a fetched pack belong.</summary>
    public static string FolderOf(string pack) => World.Files.Path(Path.Combine(Packs, pack));

    /// <summary>A pack was fetched and lies in its folder.</summary>
    public void AddAssetBundle(string pack)
    {
        Open(pack);
        OnAssetBundleAdded.Raise(pack);
    }

    private void Open(string pack)
    {
        World.Content.Add(FolderOf(pack), $"{Packs}/{pack}");
        // To look for new drawings costs a child who plays a visible moment: those of a pack that is only renewed are seen after the next start.
        if (assetBundles.Add(pack) && Directory.Exists(Path.Combine(FolderOf(pack), "pictures"))) World.Pictures.Refresh();
    }

    // A folder with a point in its name is a pack that was broken off on its way.
    private static IEnumerable<string> Below(string folder) =>
        Directory.Exists(folder) ? Directory.GetDirectories(folder).Select(path => Path.GetFileName(path)).Where(name => !name.Contains('.')) : [];
}

using System.Globalization;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Starts the game: in a window, in a test or on the command line, always the same one.</summary>
public static class Game
{
    public const string Version = "1.0";

    static Game() => TemplateKinds.AddClasses(typeof(Game).Assembly);

    public static World Start(Options options, ISystem system, Action<LogLine>? log = null, bool isHeard = false)
    {
        ReadAsEverywhere();
        var world = new World(new WorldSettings
        {
            DataFolder = options.DataFolder,
            ContentFolder = Options.FindContent(),
            Seed = options.Seed,
            Width = options.Width,
            Height = options.Height,
            System = system,
            Log = log,
            IsDevelopment = options.Makers,
            IsHeard = isHeard,
        });
        if (options.Offline) world.Device.Online = false;
        if (options.Language is { } language) world.Device.Language = language;
        if (options.Store is { } store) PackStore.Address.Value = store;
        StoreEventManager.onDeepLinkActivated(options.Link);
        if (options.Makers) Template.Create("Scenes/LogViewer/LogViewer");
        if (options.Gallery) Template.Create("Scenes/Gallery");
        else if (options.Screen == Options.Opening) Template.Create("Scenes/Loading");
        else
        {
            Template.Create("Scenes/Main");
            // The home screen takes its place at the bottom first.
            world.Step();
            if (options.Language != null) PlayInLanguageOfComputer();
            if (HomeGame.Find(options.Screen) is { } game) game.Open();
            else StackManager.Instance.SpawnUIScreen(options.Screen);
            BringVoices(world);
        }
        return world;
    }

    // Numbers and names in the game's files mean the same on every computer. What it speaks and where it stands is the system's to tell.
    private static void ReadAsEverywhere() =>
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

    private static void PlayInLanguageOfComputer()
    {
        var texts = LocaleManager.Instance;
        texts.ChangeLocale(texts.getSystemLanguageCode());
        SpokenLanguage.Instance.Choose(texts.currentLocale);
    }

    // Those that lie in a folder are here within a few frames: the screen says its first word in its language.
    private static void BringVoices(World world)
    {
        var packs = PackStore.Instance;
        packs.IsInHurry = !packs.Source.NeedsNetwork;
        while (packs.IsInHurry && SpokenLanguage.Instance.Fetch != null) world.Step();
        packs.IsInHurry = false;
    }
}

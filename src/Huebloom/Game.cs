using Huebloom.Engine;

namespace Huebloom;

/// <summary>Starts the game: in a window, in a test or on the command line, always the same one.</summary>
public static class Game
{
    public const string Version = "1.0";

    static Game() => TemplateKinds.AddClasses(typeof(Game).Assembly);

    public static World Start(Options options, ISystem system, Action<LogLine>? log = null, bool isHeard = false)
    {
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
            if (options.Language != null) PlayInLanguageOfComputer(world);
            if (HomeGame.Find(options.Screen) is { } game) game.Open();
            else StackManager.Instance.SpawnUIScreen(options.Screen);
        }
        return world;
    }

    // Voices that lie in a folder are here before the screen opens: also its first words are spoken in this language.
    private static void PlayInLanguageOfComputer(World world)
    {
        var (texts, voice, packs) = (LocaleManager.Instance, SpokenLanguage.Instance, PackStore.Instance);
        texts.ChangeLocale(texts.getSystemLanguageCode());
        voice.Choose(texts.currentLocale);
        packs.IsInHurry = !packs.Source.NeedsNetwork;
        while (packs.IsInHurry && voice.Fetch != null) world.Step();
        packs.IsInHurry = false;
    }
}

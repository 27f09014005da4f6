/*
 * Holds the names in AskedFor, the lists of what is asked for, against the game's real content,
 * and then opens and paints that content. The first test unpacks the store's packs into the
 * content, gathers all known names, and reports each name that leads nowhere. The second creates
 * templates on hidden shelves, loads moves and drawings, paints the pictures, and fails if the
 * journal has new troubles. Both share one small test game, and a name with a star in it is
 * matched as a pattern.
 */
using System.IO.Compression;
using System.IO.Enumeration;
using System.Xml.Linq;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests;

/// <summary>Lists what code, templates and tables ask for and the content lacks, so that nothing is missed in play.</summary>
public sealed class ContentTests : IDisposable
{
    /// <summary>Asked for already, but not made yet. What has come must be taken off here.</summary>
    private static readonly string[] StillToCome =
    [
    ];

    private readonly TestGame game = new("--size", "142x80");
    /// <summary>
    /// Filled by the first test once the store is open; IsOpenName and LeadsSomewhere read it.
    /// While it is empty, no name with a star finds a match, and LeadsSomewhere says yes to any
    /// path.
    /// </summary>
    private string[] names = [];

    private World World => game.Player.World;

    private ContentFiles Content => World.Content;

    /// <summary>
    /// A lazy query: each pass over it reads the XML files from the disk again.
    /// </summary>
    private IEnumerable<(string Path, XElement Root)> Resources => Content.Below("resources", ".xml").Select(path => (path, XElement.Load(Content.Find(path, ".xml")!)));

    public void Dispose() => game.Dispose();

    [Fact]
    public void Nothing_is_asked_for_that_is_not_there()
    {
        // Comes before EveryName, so that the names from the store's packs are among those known.
        OpenStore();
        names = [.. EveryName()];
        // Each row keeps the names that fail its check. A picture counts only if the one returned
        // bears the file name asked for, and each English text must also exist in the other
        // languages. Phrases also pass if AskedFor lists them as sentences.
        string[] missing =
        [
            .. Missing("template", AskedFor.Templates, Template.Exists),
            .. Missing("picture", AskedFor.Pictures, name => World.Pictures.Get(name)?.Name == Path.GetFileName(name)),
            .. Missing("effect", AskedFor.Effects, name => Template.Create($"Effects/{name}", Shelf()) != null),
            .. Missing("sound", AskedFor.Sounds, sound => World.Clips.AllFor(sound.Owner, sound.Name).Length > 0),
            .. Missing("word", AskedFor.Words, path => World.Clips.Find(path) != null, "tools/voices/make speaks it"),
            .. Missing("phrase", AskedFor.Phrases, phrase => VoiceClips.Find(phrase, "EN") != null || AskedFor.Sentences.Contains(phrase), "give it a row in content/voices/en.tsv, then tools/voices/make en speaks it"),
            .. Missing("path", AskedFor.Paths, LeadsSomewhere),
            .. Missing("text", AskedFor.Texts, Texts("EN").Contains),
            .. LocaleManager.Instance.locales.SelectMany(locale => Texts("EN").Except(Texts(locale.languageLocale)).Select(id => $"text {id} in {locale.languageName}")),
            .. Missing("motion", AskedFor.Motions, Motions().Contains),
            .. Missing("move", Animations.Select(animation => animation.Move), PuppetCast.Current.Moves.Names.Contains),
            .. Missing("player", AskedFor.Players, World.Pictures.Paths.Contains),
        ];
        // The list is checked both ways. A lack that is not on it fails here; an entry that is no
        // longer lacking fails below, so the list cannot grow stale.
        var lacking = missing.Except(StillToCome).ToList();
        Assert.True(lacking.Count == 0, $"Asked for, but not there:\n{string.Join('\n', lacking)}");
        var come = StillToCome.Except(missing).ToList();
        Assert.True(come.Count == 0, $"There by now, so take it off the list of what is still to come:\n{string.Join('\n', come)}");
    }

    [Fact]
    public void Everything_can_be_opened_read_and_painted()
    {
        // Troubles from the game's own start are skipped, so only those that the steps below cause
        // are counted.
        int before = World.Journal.Troubles.Count;
        OpenTemplates();
        var cast = PuppetCast.Current;
        // ToList fixes the names before the first Find, so the loop does not depend on what
        // loading does to the collection.
        foreach (string name in cast.Moves.Names.ToList()) cast.Moves.Find(name);
        foreach (string path in Content.Below("pictures/characters", ".svg")) cast.Drawing(Path.GetFileName(path));
        PaintPictures();
        var troubles = World.Journal.Troubles.Skip(before).Select(trouble => trouble.Text).ToList();
        Assert.True(troubles.Count == 0, string.Join('\n', troubles));
    }

    /// <summary>
    /// Turns each failed name into a line such as "word Blue: tools/voices/make speaks it". Things
    /// that are not strings, such as a sound with its owner, become null in the cast and so cannot
    /// pass as open names.
    /// </summary>
    private IEnumerable<string> Missing<T>(string kind, IEnumerable<T> asked, Func<T, bool> isThere, string? how = null) =>
        asked.Distinct().Where(thing => !isThere(thing) && !IsOpenName(thing as string)).Select(thing => how == null ? $"{kind} {thing}" : $"{kind} {thing}: {how}");

    /// <summary>"Touch *" stands for names that are put together while the game runs: at least one must be there. "Face_*/body" is a layer of such a drawing.</summary>
    private bool IsOpenName(string? name) =>
        name?.Contains('*') == true && names.Any(known => FileSystemName.MatchesSimpleExpression(name, known) || FileSystemName.MatchesSimpleExpression(Path.GetDirectoryName(name), known));

    private static IEnumerable<PuppetAnimation> Animations => PuppetCast.Current.Animations.Roles.SelectMany(PuppetCast.Current.Animations.Of);

    // Whatever something can be told to do: what puppets dance, and what templates call their motions, tweens, triggers and numbers.
    private HashSet<string> Motions() => Animations.Select(animation => animation.Name).Concat(PuppetCast.Current.Moves.Names)
        .Concat(Resources.SelectMany(file => file.Root.DescendantsAndSelf().Attributes()).Where(attribute => attribute.Name.LocalName is "name" or "on" or "id").Select(attribute => attribute.Value.Split(" = ")[0]))
        .ToHashSet(StringComparer.OrdinalIgnoreCase);

    // Other paths, such as those of objects in a screen, begin with a name that nothing here begins with.
    private bool LeadsSomewhere(string path) =>
        !names.Any(name => name.StartsWith(path[..(path.IndexOf('/') + 1)], StringComparison.OrdinalIgnoreCase))
        || names.Any(name => FileSystemName.MatchesSimpleExpression(path, name) || name.StartsWith(path + "/")) || Template.Exists(path);

    /// <summary>
    /// Puts one thing under several names, because it can be asked for in several ways. A file
    /// resources/A/b.xml is known as resources/A/b and as A/b, and if its root is "templates", an
    /// element named c in it adds A/b/c. Recorded words are also known by their bare file name.
    /// </summary>
    private IEnumerable<string> EveryName()
    {
        var files = new[] { "resources", "pictures", "moves", "packs", "effects", "music" }.SelectMany(folder => Content.Below(folder, "")).Select(path => Path.ChangeExtension(path, null)).ToList();
        return files.Concat(files.Where(path => path.StartsWith("resources/")).Select(path => path["resources/".Length..]))
            .Concat(Resources.Where(file => file.Root.Name == "templates").SelectMany(file => file.Root.Elements().Select(one => $"{file.Path["resources/".Length..]}/{one.Attribute("name")?.Value}")))
            .Concat(World.Pictures.Paths).Concat(Texts("EN")).Concat(Motions()).Concat(Content.Below("packs", ".ogg").Select(path => Path.GetFileName(path)))
            .Concat(Animations.SelectMany(animation => animation.Events.Select(moment => moment.Name).Prepend(animation.Name)));
    }

    /// <summary>
    /// The set tells upper and lower case apart, unlike the one from Motions. A language without
    /// its file ends the test with an exception instead of a line in the list.
    /// </summary>
    private HashSet<string> Texts(string language) =>
        XElement.Load(Content.Find($"resources/Locales/strings-{language}", ".xml")!).Descendants("string").Select(text => text.Attribute("name")!.Value).ToHashSet();

    private void OpenStore()
    {
        foreach (string zip in Directory.GetFiles(Path.Combine(Content.Folder, "store"), "*.zip"))
        {
            string pack = Path.GetFileNameWithoutExtension(zip);
            // Unpacking throws if a file is already there, so this can run only once per test
            // game. The packs land among the game's own files and are then added under packs/ and
            // their name, the path by which they are looked up.
            ZipFile.ExtractToDirectory(zip, World.Files.Path(pack));
            Content.Add(World.Files.Path(pack), $"packs/{pack}");
        }
    }

    // Templates that stand in others are opened with them.
    private void OpenTemplates()
    {
        // Locale files and data tables are XML too, but cannot be created as templates.
        var files = Resources.Where(file => !file.Path.StartsWith("resources/Locale") && !file.Path.StartsWith("resources/DataFiles")).ToList();
        // The paths that other files name in a template attribute. OpenTemplates passes these
        // over, as well as files whose root is "templates".
        var used = files.SelectMany(file => file.Root.DescendantsAndSelf().Attributes("template")).Select(attribute => $"resources/{attribute.Value}").ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var (path, root) in files)
            if (root.Name != "templates" && !used.Contains(path))
                Template.Create(path["resources/".Length..], path.Contains("/GameplayPrefab/") ? ShelfOfGames() : Shelf());
    }

    // The boards of a game call its methods.
    private static Node ShelfOfGames()
    {
        var shelf = Shelf();
        // Puts one of each concrete game on the shelf, so a board finds its methods whichever game
        // it belongs to. A new game class needs a public constructor without parameters, or
        // CreateInstance throws.
        foreach (var game in typeof(PlayScreen).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(PlayScreen)) && !type.IsAbstract)) shelf.Add((Component)Activator.CreateInstance(game)!);
        return shelf;
    }

    /// <summary>A hidden place: what is put there has all its parts, but does not begin to live.</summary>
    private static Node Shelf()
    {
        // Inactive from the moment it is made, before anything can be put on it. Each call gives a
        // new shelf, so templates do not meet each other's parts.
        var shelf = new Node("Shelf") { Active = false };
        shelf.SetParent(null);
        return shelf;
    }

    /// <summary>
    /// Draws the whole world once and then each picture in its own size from the top left corner;
    /// what reaches beyond 142 by 80 is cut off. The pixels are not looked at: an exception or a
    /// trouble in the journal is what fails the test.
    /// </summary>
    private void PaintPictures()
    {
        using var bitmap = new SKBitmap(142, 80);
        using var canvas = new SKCanvas(bitmap);
        World.Draw(canvas);
        foreach (string path in World.Pictures.Paths)
        {
            var picture = World.Pictures.Get(path)!;
            picture.Draw(canvas, SKRect.Create(picture.Width, picture.Height));
        }
    }
}

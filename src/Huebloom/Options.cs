using System.Globalization;

namespace Huebloom;

/// <summary>What a person may add to <c>./play</c> and <c>./drive</c>.</summary>
public sealed record Options
{
    public const string Help = """
        --data DIR       keep the children's files in this folder
        --screen NAME    begin with this screen
        --gallery        show every picture and move in the place of the game
        --makers         with the tools of its makers: all languages, and the log after a touch of three seconds
        --language CODE  language of this computer, such as de; with --screen it is played in
        --seed N         the same number brings the same game again
        --window         begin as a window; F11 fills the screen and brings the window back
        --size 1280x720  size of the window, which it then begins as
        --offline        as if there were no network
        --event NAME     home opens what is new, such as newstamps
        --store WHERE    fetch packs from this folder or https address
        """;

    private const int SmallestSide = 64, LargestSide = 16384;

    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Huebloom");

    /// <summary>What a child sees first.</summary>
    public const string Opening = "Loading";

    public string Screen { get; private init; } = Opening;

    public bool Gallery { get; private init; }
    public bool Makers { get; private init; }
    public string? Language { get; init; }
    public int? Seed { get; private init; }
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>It doesn't begin as the family last had it.</summary>
    public bool IsWindow { get; private init; }
    public bool Offline { get; private init; }

    /// <summary>A link to something new in the game, such as "huebloom:?event=newstamps".</summary>
    public string Link { get; private init; } = "";

    /// <summary>None: the store that comes with the game.</summary>
    public string? Store { get; private init; }

    /// <summary>What a program is started with. None when the person asked for help or typed something wrong, and has got an answer.</summary>
    public static Options? ReadOrAnswer(IReadOnlyList<string> words, out int status)
    {
        status = 0;
        if (words.Contains("--help"))
        {
            Console.WriteLine(Help);
            return null;
        }
        try { return Read(words); }
        catch (FormatException wrong)
        {
            Console.Error.WriteLine(wrong.Message);
            status = 2;
            return null;
        }
    }

    /// <summary>Throws a <see cref="FormatException"/> with a sentence for the person who typed it.</summary>
    public static Options Read(IReadOnlyList<string> words)
    {
        var options = new Options();
        for (int i = 0; i < words.Count; i++)
        {
            string word = words[i];
            string Next() => ++i < words.Count ? words[i] : throw new FormatException($"{word} needs a value");
            options = word switch
            {
                "--data" => options with { DataFolder = Folder(word, Next()) },
                "--screen" => options with { Screen = Next() },
                "--gallery" => options with { Gallery = true, IsWindow = true },
                "--makers" => options with { Makers = true },
                "--language" => options with { Language = Next() },
                "--seed" => options with { Seed = Number(word, Next()) },
                "--window" => options with { IsWindow = true },
                "--size" => options.Sized(Next()) with { IsWindow = true },
                "--offline" => options with { Offline = true },
                "--store" => options with { Store = Place(Next()) },
                "--event" => options with { Link = $"event={Next()}" },
                _ when word.StartsWith("huebloom:", StringComparison.Ordinal) => options with { Link = word },
                _ => throw new FormatException($"{word} is not known. Known are:\n{Help}"),
            };
        }
        return options;
    }

    /// <summary>The folder "content" beside the program or above it: people edit it in place. A program for a Mac keeps it among its resources.</summary>
    public static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            foreach (string place in new[] { "content", Path.Combine("Resources", "content") })
            {
                string content = Path.Combine(folder.FullName, place);
                if (Directory.Exists(Path.Combine(content, "resources"))) return content;
            }
        return Path.Combine(AppContext.BaseDirectory, "content");
    }

    private Options Sized(string text) =>
        text.Split('x') is [var width, var height] && Side(width) is { } wide && Side(height) is { } high
            ? this with { Width = wide, Height = high }
            : throw new FormatException($"--size can't be {text}; a window is 1280x720, for example, with {SmallestSide} to {LargestSide} pixels to each side");

    private static int? Side(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int side) && side is >= SmallestSide and <= LargestSide ? side : null;

    private static string Place(string text) =>
        !text.Contains("://") ? Folder("--store", text)
        : Uri.TryCreate(text, UriKind.Absolute, out var address) && address is { Scheme: "https", Host: not "" } ? text
        : throw new FormatException($"--store can't be {text}: only a folder or an https address is safe");

    private static string Folder(string option, string text)
    {
        try { return Path.GetFullPath(text); }
        catch (ArgumentException) { throw new FormatException($"{option} can't be '{text}': it names a folder"); }
    }

    private static int Number(string option, string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : throw new FormatException($"{option} can't be {text}");
}

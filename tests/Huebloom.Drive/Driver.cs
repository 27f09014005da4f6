using System.Globalization;
using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Drive;

/// <summary>Understands the lines of <c>./drive</c>: each gets one line back, beginning "ok" or "no".</summary>
public sealed class Driver(Player player)
{
    public const string Help = """
        Plays as told by lines on standard input, and answers each with one that begins with "ok" or "no". A PLACE is the name of something that is seen,
        or X,Y from the middle of the picture, which is 1136 x 640, y up.

        tap PLACE
        drag PLACE PLACE SECONDS
        press X,Y [FINGER]      also move X,Y [FINGER] and release [FINGER]
        key NAME                such as Escape
        type TEXT
        wait SECONDS
        until NAME SECONDS      waits until it is seen
        play SECONDS            levels, as a child plays them
        monkey SECONDS          plays wildly, and tells where a child gets no further
        reward NAME             the game in front goes on as after a level that earns it
        shot FILE               a picture, as PNG
        top                     the screen in front
        tree [NAME] [DEPTH]     what is seen, and where
        get NAME                more of one thing
        heard                   what sounded since this was asked last
        asked                   what the game wanted of the computer since then, such as to print
        child KEY               what is kept of the child
        device KEY              what is kept on this computer
        language CODE
        size W H                of the window
        focus on|off            also pause on|off and network on|off

        """;

    private readonly Tale tale = new(player);
    private readonly CalmPlayer calm = new(player);

    public string Do(string line)
    {
        string[] words = line.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries);
        string rest = words.Length > 1 ? words[1].Trim() : "";
        try
        {
            player.World.Enter();
            if (player.World.Quit) return "no the game has ended";
            return $"ok {Answer(words[0], rest).ReplaceLineEndings(" ")}".TrimEnd();
        }
        catch (Exception problem) when (problem is FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
        {
            return $"no '{line}' is not understood: ./drive --help tells what is";
        }
        catch (Exception problem)
        {
            return $"no {problem.Message.ReplaceLineEndings(" ")}";
        }
    }

    private string Answer(string verb, string rest)
    {
        switch (verb)
        {
            case "tap": return player.Tap(Place(rest))?.Path ?? throw new InvalidOperationException("nothing lies there");
            case "press": return Finger(rest, player.Press);
            case "move": return Finger(rest, player.Move);
            case "release": player.Release(rest == "" ? 0 : int.Parse(rest)); player.Play(1 / 60.0); return "";
            case "drag": return Drag(rest);
            case "key": player.Key(KeyOf(rest)); return "";
            case "type": player.Type(rest); return "";
            case "wait": player.Play(Number(rest)); return "";
            case "until": return Until(rest);
            case "top": return player.Top;
            case "tree": return tale.Tree(rest);
            case "get": return tale.Of(Found(rest));
            case "heard": return tale.Heard();
            case "asked": return Asked();
            case "child": return UserDataManager.GetPrefsValueString(rest);
            case "device": return player.World.Keys.GetText(rest);
            case "language": Speak(rest); return "";
            case "size": Resize(rest); return "";
            case "focus": player.World.Device.Focus(IsOn(rest)); return "";
            case "pause": player.World.Device.Pause(IsOn(rest)); return "";
            case "network": player.World.Device.Online = IsOn(rest); return "";
            case "play": return Levels(Number(rest));
            case "monkey": return new Monkey(player).Play(Number(rest));
            case "reward": return Reward(rest);
            case "shot": return Shot(rest);
            default: throw new FormatException();
        }
    }

    private string Finger(string rest, Action<Vector2, int> act)
    {
        string[] words = rest.Split(' ');
        act(Place(words[0]), words.Length > 1 ? int.Parse(words[1]) : 0);
        player.Play(1 / 60.0);
        return "";
    }

    // The names of objects may hold blanks: the last word is the time, and the first split that names two places is meant.
    private string Drag(string rest)
    {
        string[] words = rest.Split(' ');
        double seconds = Number(words[^1]);
        for (int split = 1; split < words.Length - 1; split++)
        {
            string from = string.Join(' ', words[..split]), to = string.Join(' ', words[split..^1]);
            if (!IsPlace(from) || !IsPlace(to)) continue;
            player.Drag(Place(from), Place(to), seconds);
            return "";
        }
        throw new InvalidOperationException("there are no two places in it that can be seen");
    }

    private string Until(string rest)
    {
        int last = rest.LastIndexOf(' ');
        double begin = player.Seconds;
        string name = rest[..last];
        return player.PlayUntil(() => player.Find(name) != null, Number(rest[last..]))
            ? string.Create(CultureInfo.InvariantCulture, $"{player.Seconds - begin:0.00}")
            : throw new InvalidOperationException($"{name} did not come");
    }

    // What the game wanted of the computer since this was asked last, such as to print a page.
    private string Asked()
    {
        string told = string.Join("; ", player.System.Asked);
        player.System.Asked.Clear();
        return told;
    }

    private string Levels(double seconds)
    {
        double end = player.Seconds + seconds;
        int levels = 0;
        calm.Stay();
        for (; player.Seconds < end; levels++) calm.FinishLevel();
        return $"{levels} levels finished, now on {player.Top}";
    }

    // The game in front goes on as after a level that earns this reward.
    private string Reward(string name)
    {
        var game = StackManager.Present?.PeekScreen()?.Get<PlayMode>() ?? throw new InvalidOperationException("a game with levels must be open");
        ScreenManager.Instance.Surprise = name;
        game.onNextCall();
        // The board goes first.
        player.PlayUntil(ScreenManager.Instance.checkPreiousScreen, 5);
        return ScreenManager.Instance.SpwnedScreenName?.Name ?? throw new InvalidOperationException($"{name} did not come");
    }

    // Texts and voices come together, once the game is open.
    private void Speak(string code)
    {
        player.PlayUntil(() => player.Top != Options.Opening, 60);
        var wanted = LocaleManager.Instance.GetLocaleFromCode(code) ?? throw new InvalidOperationException($"nobody speaks {code}");
        SpokenLanguage.Instance.Choose(wanted);
        if (!player.PlayUntil(() => LocaleManager.Instance.currentLocale == wanted, 60)) throw new InvalidOperationException($"the voices of {wanted.languageName} did not come");
    }

    private void Resize(string rest)
    {
        int[] sides = Array.ConvertAll(rest.Split(' '), int.Parse);
        if (sides.Min() < 1) throw new InvalidOperationException("a window has at least one pixel");
        player.World.Device.Resize(sides[0], sides[1]);
        player.Play(1 / 60.0);
    }

    private string Shot(string file)
    {
        using var picture = player.Picture();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, png.ToArray());
        return file;
    }

    private Node Found(string name) => (name == "" ? null : player.Find(name)) ?? throw new InvalidOperationException($"{name} is not to be seen");

    private bool IsPlace(string text) => Point(text) != null || player.Find(text) != null;

    private Vector2 Place(string text) => Point(text) ?? Found(text).Centre;

    private static Vector2? Point(string text) =>
        text.Split(',') is [var x, var y] && float.TryParse(x, CultureInfo.InvariantCulture, out float left) && float.TryParse(y, CultureInfo.InvariantCulture, out float up)
            && float.IsFinite(left) && float.IsFinite(up)
            ? new Vector2(left, up)
            : null;

    private static double Number(string text) =>
        double.Parse(text, CultureInfo.InvariantCulture) is >= 0 and < double.PositiveInfinity and var number ? number : throw new FormatException();

    // The digits have names of their own: 5 is the key with a 5 on it.
    private static Key KeyOf(string name) => Enum.Parse<Key>(name is [>= '0' and <= '9', ..] ? $"D{name}" : name, ignoreCase: true);

    private static bool IsOn(string text) => text switch { "on" => true, "off" => false, _ => throw new FormatException($"on or off, not '{text}'") };
}

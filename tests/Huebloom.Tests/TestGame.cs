using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests;

/// <summary>
/// Starts the whole game in a folder of its own, with a fixed seed, for a family that needs no first help any more: at home, unless the
/// options name another screen or the opening.
/// </summary>
public sealed class TestGame : IDisposable
{
    private const string HelpStage = "AppLaunchCountForHelp";

    private readonly string folder = Directory.CreateTempSubdirectory("huebloom-").FullName;

    public TestGame(params string[] options)
    {
        Player = Start("1", options);
        Player.World.Keys.Set(HelpStage, 3);
    }

    /// <summary>A family that has never seen the game.</summary>
    public static TestGame FirstStart(params string[] options)
    {
        var game = new TestGame(options);
        game.Player.World.Keys.Set(HelpStage, 1);
        return game;
    }

    /// <summary>At home, where a child can touch everything.</summary>
    public static TestGame AtHome(params string[] options)
    {
        var game = new TestGame(["--offline", .. options]);
        Assert.True(game.Player.PlayUntil(() => InputController.canInput && game.Player.Top == "MainScreen", 10));
        return game;
    }

    public string Folder => folder;

    public Player Player { get; private set; }

    /// <summary>Ends the game and starts it again with the same folder.</summary>
    public void Restart(params string[] options)
    {
        Player.Dispose();
        Player = Start("2", options);
    }

    /// <summary>The child has pulled the slider to its end.</summary>
    public static void SlideHome()
    {
        StackManager.Instance.IsCloseUsingSlider = true;
        StackManager.Instance.OnBackButtonPressed(true);
    }

    /// <summary>From now on the game has pages outside, each at https://huebloom.example/NAME, and home shows what leads there.</summary>
    public void GiveAddresses(params string[] more)
    {
        string file = Path.Combine(Folder, "addresses.tsv");
        string[] names = ["videos", "toys", "books", "shirts", "apps", "rating", "sharing", "follow", "printables", "messages", .. more];
        File.WriteAllLines(file, ["name\taddress", .. names.Select(name => $"{name}\thttps://huebloom.example/{name}")]);
        Addresses.ReadFrom(file);
        MainScreen.Present?.CheckMainScreenBtnOnOFF();
    }

    public void Dispose()
    {
        Player.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    // The language is that of the computer; what is played in the family chooses.
    private Player Start(string seed, string[] words)
    {
        var options = Options.Read(["--data", Folder, "--seed", seed, "--screen", "MainScreen", .. words]);
        return new Player(options with { Language = null }, new NoSystem { Language = options.Language ?? "English" });
    }
}

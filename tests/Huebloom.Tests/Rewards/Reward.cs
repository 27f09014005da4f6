using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Play;

namespace Huebloom.Tests.Rewards;

/// <summary>A reward that lies over a game, opened as after a level.</summary>
internal sealed class Reward<T> where T : Component
{
    private readonly TinyGame game;

    public Reward(Player player)
    {
        Player = player;
        game = TinyGame.Begin(player);
        game.Finish();
        player.Play(0.6);
        ScreenManager.Instance.Surprise = typeof(T).Name;
        player.Tap("NextButton");
        player.Play(0.05);
        Screen = ScreenManager.Instance.SpwnedScreenName!.Get<T>()!;
        Opened = player.Seconds;
    }

    public Player Player { get; }

    public T Screen { get; }

    public double Opened { get; }

    /// <summary>Seconds since it was opened.</summary>
    public double Age => Player.Seconds - Opened;

    public static string[] Heard => [.. World.Current.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip))];

    /// <summary>Plays on until the reward is gone and the next board is there; tells how old the reward was when it went.</summary>
    public double WaitForNextBoard(double seconds)
    {
        game.Told.Clear();
        Assert.True(Player.PlayUntil(() => Screen.Gone, seconds), $"it is still there after {Age:0.0} s");
        double age = Age;
        Assert.True(Player.PlayUntil(() => game.Told.Contains("next board"), 3));
        Player.Play(1);
        Assert.True(InputController.canInput);
        return age;
    }
}

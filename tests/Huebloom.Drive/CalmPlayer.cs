using Huebloom.Engine;

namespace Huebloom.Drive;

/// <summary>
/// Plays as a patient child does who knows the games: waits until it may touch, puts everything where it belongs, and presses Next.
/// A screen that it doesn't know it leaves, as a grown-up would.
/// </summary>
public sealed class CalmPlayer(Player player, int seed = 1)
{
    private const double Patience = 180, Look = 0.25;

    private readonly Random random = new(seed);
    private readonly Child[] children = Child.All(new Random(seed));
    private string last = "nothing";
    private int nextPresses;

    private static Node Front => StackManager.Present?.PeekScreen() ?? World.Current.Root;

    private static bool IsGame => Front.Get<PlayScreen>() != null;

    private static bool IsReward => ScreenManager.Instance.checkPreiousScreen();

    private static bool MayTouch => InputController.canInput && !World.Current.Input.Locked;

    /// <summary>The game that it goes back to whenever it is at home; none: it chooses one there.</summary>
    public HomeGame? Game { get; private set; }

    /// <summary>From now on it stays with the game in front, if one is open.</summary>
    public void Stay() => Game = Front.Get<PlayScreen>()?.Card;

    /// <summary>Finishes a level of the game in front, or of one that is chosen at home, until the next one can be played. Throws where the child gets no further.</summary>
    public void FinishLevel()
    {
        (Child Child, object? Level, int Presses)? begun = null;
        double end = player.Seconds + Patience;
        while (player.Seconds < end)
        {
            // Whoever ends the program by chance plays on.
            player.World.Quit = false;
            player.Play(Look);
            if (!MayTouch) continue;
            if (player.Find("NextButton") is { } next)
            {
                nextPresses++;
                Do(Gesture.Touch(next));
            }
            else if (Game != null && player.Top == "MainScreen") MainScreen.Instance.Play(Game);
            else if (Here() is not { } child) Leave();
            else if (child.Next() is { } gesture)
            {
                if (begun is { } level && level.Child == child && (level.Presses < nextPresses || !Equals(level.Level, child.Level))) return;
                if (IsGame && !IsReward) begun ??= (child, child.Level, nextPresses);
                Do(gesture);
            }
        }
        throw new InvalidOperationException($"no level was finished in {Patience} s: a child stands on {player.Top} at second {player.Seconds:0}; last it tried to {last}");
    }

    // A reward lies over its game: who comes last is in front.
    private Child? Here() =>
        Front.AllBelow<Component>(hiddenToo: false).Select(screen => Array.Find(children, child => child.IsAt(screen))).LastOrDefault(child => child != null);

    private void Do(Gesture gesture)
    {
        last = gesture.What;
        player.Do(gesture);
    }

    // Some screens have no way back: there one of the buttons helps.
    private void Leave()
    {
        if (IsGame) throw new InvalidOperationException($"nobody knows how a child plays {player.Top}: it needs a Child beside its tests");
        last = $"leave {player.Top}";
        var front = Front;
        player.Key(Key.Escape);
        player.Play(1);
        Button[] buttons = [.. Front.AllBelow<Button>(hiddenToo: false)];
        if (front == Front && !IsGame && buttons.Length > 0) player.Tap(buttons[random.Next(buttons.Length)].Node.Centre);
    }
}

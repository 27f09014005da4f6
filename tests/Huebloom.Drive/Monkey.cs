using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Drive;

/// <summary>
/// Plays like a toddler who has got hold of the whole machine: taps, drags, scribbles, keys and window changes from the game's seed.
/// It stays with the game in which it begins, or in Pipkin's house or garden; at home it chooses. Every few minutes a calm player takes over, who must be able to finish a level whatever was done before.
/// </summary>
internal sealed class Monkey(Player player)
{
    /// <summary>A finger that may lie somewhere while others play.</summary>
    private const int Resting = 2;

    private const string House = "PipkinRoomRewamp", Garden = "NewActivityVx";
    private const double DeadEnd = 60, LookAgain = 5, WildTime = 150, SlowFrame = 50;
    private static readonly string[] Words = ["Mia", "  ", "..", "Zoë 2", "con", "a/b", "Anna-Lena Katharina the Third of Somewhere"];

    private readonly Random random = new(player.World.Random.Next());
    private readonly CalmPlayer calm = new(player, player.World.Random.Next());
    private double answered, calmAt;

    public string Play(double seconds)
    {
        var world = player.World;
        int before = world.Journal.Troubles.Count(IsProblem), levels = 0;
        player.SlowestFrame = default;
        string? stuck = null;
        double end = player.Seconds + seconds;
        calm.Stay();
        string place = player.Top;
        (answered, calmAt) = (player.Seconds, player.Seconds + WildTime);
        while (player.Seconds < end && stuck == null)
        {
            // Whoever ends the program by chance plays on.
            world.Quit = false;
            if (place is House or Garden) ComeBack(place);
            double begin = player.Seconds;
            if (calm.Game != null && player.Top == "MainScreen" && InputController.canInput) MainScreen.Instance.Play(calm.Game);
            if (begin < calmAt) Act();
            else if ((stuck = Calm()) == null) levels++;
            if (player.Seconds == begin) player.Play(1 / 60.0);
            if (player.Seconds - answered > LookAgain && Places().Any(player.Answers)) answered = player.Seconds;
            if (player.Seconds - answered > DeadEnd) stuck ??= $"nothing answered for {DeadEnd} s at second {player.Seconds:0} on {player.Top}";
        }
        world.Quit = false;
        player.Release(Resting);
        string[] troubles = [.. world.Journal.Troubles.Where(IsProblem).Skip(before).Select(line => line.Text).Distinct().Take(5)];
        if (stuck != null || troubles.Length > 0) throw new InvalidOperationException(string.Join("; ", troubles.Prepend(stuck).OfType<string>()));
        // That can also be a computer with much else to do.
        string slow = player.SlowestFrame is { Milliseconds: > SlowFrame } frame ? $"; a frame of {frame.Milliseconds:0} ms at second {frame.Second:0} on {frame.Screen}" : "";
        return $"{seconds} s of play, {levels} levels finished, now on {player.Top}{slow}";
    }

    private void ComeBack(string place)
    {
        if (!InputController.canInput || player.Top == place) return;
        if (player.Top is House or Garden) StackManager.Instance.ReplaceScreen(place);
        else if (player.Top == "MainScreen") StackManager.Instance.SpawnUIScreen(place);
    }

    private static bool IsProblem(LogLine line) => line.Level == LogLevel.Exception;

    private string? Calm()
    {
        player.Release(Resting);
        try { calm.FinishLevel(); }
        catch (InvalidOperationException problem) { return problem.Message; }
        (answered, calmAt) = (player.Seconds, player.Seconds + WildTime);
        return null;
    }

    private void Act()
    {
        switch (random.Next(100))
        {
            case < 26: player.Tap(Somewhere()); break;
            case < 46: player.Tap(Thing()); break;
            case < 47: player.Press(Thing(), Resting); break;
            case < 49: player.Release(Resting); break;
            case < 50: player.Type(Words[random.Next(Words.Length)]); break;
            case < 72: Scribble(Thing(), Thing()); break;
            case < 76: Scribble(Thing(), Outside()); break;
            case < 80: Scribble([.. Circle(Thing(), random.Next(20, 200))]); break;
            case < 82: Hold(); break;
            case < 85: TwoFingers(); break;
            case < 87: player.Key(Key.Escape); break;
            case < 89: player.Key((Key)random.Next(1, 12)); break;
            case < 90: Resize(); break;
            case < 91: Interrupt(); break;
            case < 92: player.World.Device.Online = !player.World.Device.IsOnline; break;
            default: player.Play(random.NextDouble() * 3); break;
        }
    }

    private void Scribble(params Vector2[] way) => player.Draw(way, random.NextDouble() * 1.5);

    private void Hold()
    {
        player.Press(Thing());
        player.Play(random.NextDouble() * 4);
        player.Release();
    }

    private void TwoFingers()
    {
        player.Press(Thing(), 0);
        player.Press(Thing(), 1);
        player.Play(random.NextDouble() * 0.3);
        player.Move(Thing(), 1);
        player.Play(random.NextDouble() * 0.3);
        player.Release(1);
        player.Release(0);
        player.Play(1 / 60.0);
    }

    private void Resize()
    {
        player.World.Device.Resize(random.Next(400, 2400), random.Next(300, 1400));
        player.Play(1 / 60.0);
        player.Picture().Dispose();
        // The game lets go of other sizes after many frames that are seen, and here hardly any is.
        player.World.Pictures.GiveBack();
    }

    private void Interrupt()
    {
        player.Press(Thing());
        player.Play(1 / 30.0);
        player.World.Device.Focus(false);
        player.World.Device.Pause(true);
        player.Play(0.5);
        player.World.Device.Pause(false);
        player.World.Device.Focus(true);
    }

    private Vector2 Somewhere()
    {
        var size = player.World.Root.Size;
        return new Vector2((random.NextSingle() - 0.5f) * size.X, (random.NextSingle() - 0.5f) * size.Y);
    }

    private Vector2 Outside() => Vector2.Normalize(Somewhere()) * player.World.Root.Size.Length();

    // Something that can be pressed, pulled or carried, or that something can be put on, or a part of it such as the handle of a slider.
    private Vector2 Thing()
    {
        var things = player.World.Root.AllBelow<Component>(hiddenToo: false).Where(component => component is IClick or IPress or IDrag or Shape).ToList();
        if (things.Count == 0) return Somewhere();
        Graphic[] parts = [.. things[random.Next(things.Count)].Node.AllBelow<Graphic>(hiddenToo: false)];
        return parts.Length == 0 ? Somewhere() : parts[random.Next(parts.Length)].Node.Centre;
    }

    // All over the screen, near enough to each other that every button is met.
    private IEnumerable<Vector2> Places()
    {
        var size = player.World.Root.Size;
        for (float x = 20; x < size.X; x += 40)
            for (float y = 20; y < size.Y; y += 40)
                yield return new Vector2(x, y) - size / 2;
    }

    private static IEnumerable<Vector2> Circle(Vector2 around, float radius)
    {
        for (int corner = 0; corner <= 16; corner++)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 16);
            yield return around + new Vector2(cos, sin) * radius;
        }
    }
}

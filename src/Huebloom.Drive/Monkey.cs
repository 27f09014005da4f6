using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Drive;

/// <summary>Plays like a toddler who has got hold of the whole machine: taps, drags, keys and window changes from the game's seed.</summary>
internal sealed class Monkey(Player player)
{
    private const double DeadEnd = 60, SlowFrame = 50;
    private readonly Random random = new(player.World.Random.Next());
    private readonly List<string> troubles = [];

    public string Play(double seconds)
    {
        var world = player.World;
        int before = world.Journal.Troubles.Count(IsProblem);
        player.SlowestFrame = default;
        double end = player.Seconds + seconds, lockedSince = player.Seconds;
        while (player.Seconds < end)
        {
            // Whoever ends the program by chance plays on.
            world.Quit = false;
            double begin = player.Seconds;
            Act();
            if (InputController.canInput) lockedSince = player.Seconds;
            else if (player.Seconds - lockedSince > DeadEnd)
            {
                troubles.Add($"no input for {DeadEnd} s at second {player.Seconds:0} on {player.Top}");
                break;
            }
            if (player.Seconds == begin) player.Play(1 / 60.0);
        }
        world.Quit = false;
        troubles.AddRange(world.Journal.Troubles.Where(IsProblem).Skip(before).Select(line => line.Text).Distinct().Take(5));
        if (troubles.Count > 0) throw new InvalidOperationException(string.Join("; ", troubles));
        // That can also be a computer with much else to do.
        string slow = player.SlowestFrame is { Milliseconds: > SlowFrame } frame ? $"; a frame of {frame.Milliseconds:0} ms at second {frame.Second:0} on {frame.Screen}" : "";
        return $"{seconds} s of play, now on {player.Top}{slow}";
    }

    private static bool IsProblem(LogLine line) => line.Level == LogLevel.Exception;

    private void Act()
    {
        switch (random.Next(100))
        {
            case < 45: player.Tap(Somewhere()); break;
            case < 60: player.Tap(Control()); break;
            case < 80: player.Drag(Control(), Somewhere(), random.NextDouble()); break;
            case < 84: TwoFingers(); break;
            case < 87: player.Key(Key.Escape); break;
            case < 89: player.Key((Key)random.Next(1, 12)); break;
            case < 90: player.World.Device.Resize(random.Next(400, 2400), random.Next(300, 1400)); break;
            case < 91: Interrupt(); break;
            default: player.Play(random.NextDouble() * 3); break;
        }
    }

    private void TwoFingers()
    {
        player.Press(Control(), 0);
        player.Press(Control(), 1);
        player.Play(random.NextDouble() * 0.3);
        player.Release(1);
        player.Release(0);
        player.Play(1 / 60.0);
    }

    private void Interrupt()
    {
        player.Press(Control());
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

    // Something that hears of touches, when there is any.
    private Vector2 Control()
    {
        var controls = player.World.Root.AllBelow<Component>(hiddenToo: false).Where(component => component is IClick or IPress or IDrag).ToList();
        return controls.Count == 0 ? Somewhere() : controls[random.Next(controls.Count)].Node.Centre;
    }
}

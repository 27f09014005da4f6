using System.Diagnostics;
using Huebloom.Desktop;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Bench;

/// <summary>Plays every game in the window, one after another, goes home, and tells what the program holds then.</summary>
internal static class Tour
{
    private const int SecondsAtHome = 90, FramesBetweenPictures = 6;

    public static double Megabytes(Player player, GameWindow window, double minutes)
    {
        var world = player.World;
        Action<SkiaSharp.SKCanvas> draw = world.Draw;
        float[] sound = new float[2 * Mixer.Rate / 60];
        int frame = 0;
        // Ten pictures a second bring up everything that sixty would.
        player.AfterEachFrame = () =>
        {
            if (frame++ % FramesBetweenPictures == 0) window.Paint(draw);
            world.Speakers.Mixer?.Read(sound);
            Memory.NextFrame();
        };
        world.Covered += Memory.TidyUp;
        var calm = new CalmPlayer(player);
        foreach (var game in HomeGame.All)
        {
            double end = player.Seconds + minutes * 60 / HomeGame.All.Count;
            for (game.Open(); player.Seconds < end;) calm.FinishLevel();
            GoHome(player);
        }
        player.Play(SecondsAtHome);
        using var self = Process.GetCurrentProcess();
        return self.WorkingSet64 / 1048576.0;
    }

    private static void GoHome(Player player)
    {
        for (int tries = 0; player.Top != "MainScreen" && tries < 20; tries++)
        {
            StackManager.Instance.IsCloseUsingSlider = true;
            StackManager.Instance.OnBackButtonPressed(true);
            player.Play(2);
        }
    }
}

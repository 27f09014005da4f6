namespace Huebloom.Desktop;

/// <summary>Says how many whole frames of a sixtieth of a second are due, so that the game runs at the same speed on every screen.</summary>
internal sealed class Pace
{
    private const int MostToCatchUp = 5;

    /// <summary>In frames. No screen that shows sixty pictures a second does so exactly.</summary>
    private const double Early = 0.25, Inexact = 0.05;

    private double owed;

    /// <summary>Seconds until the next frame is due.</summary>
    public double SecondsLeft => Math.Max(0, 1 - owed) / 60;

    /// <summary>Takes the seconds since it was last asked. What is more than five frames late is left out.</summary>
    public int FramesDue(double seconds)
    {
        double passed = seconds * 60;
        owed += passed;
        int due = (int)Math.Floor(owed + Early);
        if (due > MostToCatchUp)
        {
            owed = 0;
            return MostToCatchUp;
        }
        owed -= due;
        // In step with the screen: a small rest fades, or it would add up to an uneven frame every few seconds.
        if (due > 0 && Math.Abs(passed - due) < Inexact) owed *= 0.9;
        return due;
    }
}

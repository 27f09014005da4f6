/*
 * Counts frames against the real clock and, once half a second or more has passed, writes the rate
 * to the label and begins a new count.
 */
using System.Diagnostics;
using Huebloom.Engine;
#pragma warning disable RS0030 // The real clock is what is asked for here.

namespace Huebloom;

/// <summary>Shows developers how many frames a second the window really gets.</summary>
public sealed class MobileUtilsScript : Component, IEachFrame
{
    private static readonly TimeSpan Frequency = TimeSpan.FromSeconds(0.5);

    [Part] private Label fpxtext = null!;
    private long lastTime = Stopwatch.GetTimestamp();
    private int frameCount;

    public void EachFrame()
    {
        frameCount++;
        var timeSpan = Stopwatch.GetElapsedTime(lastTime);
        if (timeSpan < Frequency) return;
        // Divides by the time that really passed, not by 0.5: 31 frames in 0.516 seconds show 60.
        fpxtext.Text = $"{Math.Round(frameCount / timeSpan.TotalSeconds)}";
        (lastTime, frameCount) = (Stopwatch.GetTimestamp(), 0);
    }
}

using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>One line of the log on the screen, with the way to where it was written.</summary>
public sealed class LogItem : Component
{
    private static readonly SKColor Trouble = new(255, 235, 4);

    [Part] private Label logTxt = null!;
    [Part] private Label stackTxt = null!;

    internal void Show(LogLine line)
    {
        (logTxt.Text, stackTxt.Text) = (line.Text, line.Stack);
        stackTxt.Node.Active = line.Stack != "";
        if (line.Level == LogLevel.Exception) logTxt.Colour = stackTxt.Colour = Trouble;
    }

    private void OnClose() => Node.Destroy();

    private void OnCloseStack() => stackTxt.Node.Active = false;
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows developers the log on the screen. A finger held for three seconds opens it, and so does an exception.</summary>
public sealed class LogController : Component, IEachFrame
{
    private const double SecondsToOpen = 3;
    private const int MostItems = 60;

    [Part] private Node Window = null!;
    [Part("Window/List/ScrollView/Content")] private Node contentPannel = null!;

    private bool useLogs, dontAddNewLogs;
    private double held;
    private Device? device;

    protected override void OnEnable()
    {
        device = World.Device;
        World.Journal.Logged += OnLogged;
    }

    protected override void OnDisable() => World.Journal.Logged -= OnLogged;

    public void EachFrame()
    {
        if (useLogs || World.Input.Touches is not [{ Phase: TouchPhase.Held or TouchPhase.Moved }, ..]) held = 0;
        else held += Clock.FrameTime;
        if (held < SecondsToOpen) return;
        useLogs = true;
        Log.Info("The log, for makers of the game only");
    }

    // The log is written from any thread.
    private void OnLogged(LogLine line) => device?.TakeOver(() => OnLog(line));

    private void OnLog(LogLine line)
    {
        if (!useLogs || dontAddNewLogs)
        {
            if (line.Level != LogLevel.Exception) return;
            OnClearButton();
            (useLogs, dontAddNewLogs) = (true, false);
        }
        if (contentPannel.Children is { Count: >= MostItems } items) items[0].Destroy();
        if (Template.Create("Scenes/LogViewer/LogItem", contentPannel)?.Get<LogItem>() is { } item) item.Show(line);
        Window.Active = true;
    }

    private void OnClearButton()
    {
        foreach (var item in contentPannel.Children.ToArray()) item.Destroy();
    }

    private void DisableLogButtonClick()
    {
        OnClearButton();
        useLogs = false;
        OnHideButtonClick();
    }

    /// <summary>The log is gathered on, and comes back with its next line.</summary>
    private void OnHideButtonClick() => Window.Active = false;

    private void NoNewLogToggle(bool isOn) => dontAddNewLogs = isOn;
}

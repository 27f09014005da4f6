using Huebloom.Engine;

namespace Huebloom.Desktop;

/// <summary>How the family last had the game on the screen: filling it, or as a window of some size, or as a maximized one. It opens like that again.</summary>
internal sealed record WindowHabit(bool Fills, int Width, int Height, bool IsMaximized = false)
{
    private const string FileName = "window.txt", Window = "window", Maximized = "large", Full = "full";

    public static WindowHabit Read(string folder, WindowHabit usual)
    {
        try
        {
            return File.ReadAllText(Path.Combine(folder, FileName)).Trim().Split(' ', 'x') is [var how, var width, var height]
                && int.TryParse(width, out int wide) && int.TryParse(height, out int high) && wide > 0 && high > 0
                    ? new WindowHabit(how is not (Window or Maximized), wide, high, how == Maximized) : usual;
        }
        catch (Exception problem) when (Store.IsFileTrouble(problem)) { return usual; }
    }

    public void Write(Store files) => files.Write(FileName, $"{(Fills ? Full : IsMaximized ? Maximized : Window)} {Width}x{Height}\n");
}

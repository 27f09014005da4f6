namespace Huebloom.Engine;

public enum LogLevel { Error, Assert, Warning, Info, Exception }

/// <summary>What the program says about itself, for developers: problems are written here and play goes on.</summary>
public static class Log
{
    public static void Info(string text) => World.Current.Journal.Write(LogLevel.Info, text, "");

    public static void Warning(string text) => World.Current.Journal.Write(LogLevel.Warning, text, "");

    public static void Error(string text) => World.Current.Journal.Write(LogLevel.Error, text, "");

    /// <summary>An exception that was caught so that the child can play on.</summary>
    public static void Problem(Exception problem, string where) =>
        World.Current.Journal.Write(LogLevel.Exception, $"{where}: {problem.GetType().Name}: {problem.Message}", problem.StackTrace ?? "");

    /// <summary>Says a thing the first time only, such as the name of a missing picture.</summary>
    public static void Once(string text) => World.Current.Journal.WriteOnce(text);
}

public readonly record struct LogLine(LogLevel Level, string Text, string Stack);

/// <summary>The log of one running game. May be written from any thread.</summary>
public sealed class Journal(Action<LogLine>? output)
{
    private readonly HashSet<string> said = [];
    private readonly Lock gate = new();

    /// <summary>Everything at warning level and above since the start, oldest first; the first thousand lines.</summary>
    public List<LogLine> Troubles { get; } = [];

    public event Action<LogLine>? Logged;

    public void Write(LogLevel level, string text, string stack)
    {
        var line = new LogLine(level, text, stack);
        lock (gate)
        {
            if (level != LogLevel.Info && Troubles.Count < 1000) Troubles.Add(line);
        }
        output?.Invoke(line);
        Logged?.Invoke(line);
    }

    public void WriteOnce(string text)
    {
        lock (gate)
        {
            if (!said.Add(text)) return;
        }
        Write(LogLevel.Warning, text, "");
    }
}

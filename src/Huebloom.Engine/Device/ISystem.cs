using System.Globalization;

namespace Huebloom.Engine;

/// <summary>What only the computer around the game can do. Every call may fail, and says so; none throws.</summary>
public interface ISystem
{
    /// <summary>As an English name such as "German".</summary>
    string Language { get; }

    /// <summary>Two letters such as "DE", or empty.</summary>
    string Country { get; }

    /// <summary>How the person writes: only names that a family gives are compared in this way.</summary>
    CultureInfo Writing { get; }

    bool IsOnline { get; }

    /// <summary>The date and time on the wall. Play never depends on it.</summary>
    DateTime Now { get; }

    /// <summary>Free space where the children's files lie.</summary>
    long FreeMegabytes { get; }

    /// <summary>The folder in which the person keeps pictures.</summary>
    string PicturesFolder { get; }

    /// <summary>Opens an address in the browser. Only http and https get here.</summary>
    bool Open(Uri address);

    /// <summary>Shows a file in the folder where the person can find it.</summary>
    bool ShowFile(string path);

    /// <summary>Opens a file in the program that the person uses for such files.</summary>
    bool OpenFile(string path);

    /// <summary>The answer, whether a printer took it, may come from any thread.</summary>
    void Print(string file, string title, Action<bool> answer);

    bool CopyText(string text);

    /// <summary>The display stays lit although nobody touches anything, or goes out when the person wants it to.</summary>
    void KeepAwake(bool stays);

    /// <summary>Sends a web form. The answer, whether it arrived, may come from any thread.</summary>
    void Send(Uri address, IReadOnlyList<KeyValuePair<string, string>> fields, Action<bool> answer);
}

/// <summary>No computer around: everything is refused. For tests, which remember what was asked.</summary>
public sealed class NoSystem : ISystem
{
    public List<string> Asked { get; } = [];

    public string Language { get; set; } = "English";

    public string Country { get; set; } = "";

    public CultureInfo Writing { get; set; } = CultureInfo.InvariantCulture;

    public bool IsOnline { get; set; } = true;

    public DateTime Now { get; set; } = new(2024, 3, 14, 9, 26, 0);

    public long FreeMegabytes { get; set; } = 10_000;

    public string PicturesFolder { get; set; } = "";

    public bool HasPrinter { get; set; } = true;

    public bool IsKeptAwake { get; private set; }

    public bool Answer { get; set; } = true;

    public bool Open(Uri address) => Say($"open {address}");

    public bool ShowFile(string path) => Say($"show {path}");

    public bool OpenFile(string path) => Say($"open {path}");

    public void Print(string file, string title, Action<bool> answer) => answer(Say($"print {title} {file}") && HasPrinter);

    public bool CopyText(string text) => Say($"copy {text}");

    public void KeepAwake(bool stays) => IsKeptAwake = stays;

    public void Send(Uri address, IReadOnlyList<KeyValuePair<string, string>> fields, Action<bool> answer) =>
        answer(Say($"send {address} {string.Join('&', fields.Select(field => $"{field.Key}={field.Value}"))}"));

    private bool Say(string what)
    {
        Asked.Add(what);
        return Answer;
    }
}

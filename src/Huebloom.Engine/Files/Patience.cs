namespace Huebloom.Engine;

/// <summary>
/// For files that another program may have for a moment, such as a virus scanner that looks at what is new: Windows lets nobody else touch them
/// meanwhile. A few frames later they are free again.
/// </summary>
public static class Patience
{
    private const int Tries = 5, MillisecondsBetween = 50;

    public static string ReadText(string file) => With(() => File.ReadAllText(file));

    public static string[] ReadLines(string file) => With(() => File.ReadAllLines(file));

    public static byte[] ReadBytes(string file) => With(() => File.ReadAllBytes(file));

    /// <summary>Does something with a file; what fails the last time, too, is thrown.</summary>
    public static T With<T>(Func<T> act)
    {
        for (int tries = 1; ; tries++)
        {
            try { return act(); }
            catch (Exception problem) when (tries < Tries && problem is (IOException or UnauthorizedAccessException) and not (FileNotFoundException or DirectoryNotFoundException))
            {
#pragma warning disable RS0030 // The game can't go on without the file.
                Thread.Sleep(MillisecondsBetween);
#pragma warning restore RS0030
            }
        }
    }
}

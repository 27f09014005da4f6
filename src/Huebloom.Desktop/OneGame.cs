namespace Huebloom.Desktop;

/// <summary>Keeps a folder of children for one game at a time: a second one would write over what they have won in the first.</summary>
internal static class OneGame
{
    private const string Sign = "in-use";

    /// <summary>False when another game has the folder. Hold on to what comes out as long as the game is open; the system lets go of it after a crash.</summary>
    public static bool TryHold(string folder, out FileStream? hold)
    {
        hold = null;
        string sign = Path.Combine(folder, Sign);
        try
        {
            Directory.CreateDirectory(folder);
            hold = new FileStream(sign, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None, 1, FileOptions.DeleteOnClose);
            return true;
        }
        // Where nothing can be written, nothing can be written over.
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return problem is UnauthorizedAccessException || !File.Exists(sign); }
    }
}

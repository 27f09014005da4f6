using System.Text;

namespace Huebloom.Engine;

/// <summary>
/// A folder of whole files. Every file is written beside the old one and then takes its place, so a crash leaves the old or the new one.
/// Names that lead out of the folder are refused.
/// </summary>
public sealed partial class Store
{
    private const string Fresh = ".new", Broken = ".broken";

    /// <summary>No text of a family comes near this: whatever is larger is something else, and would only fill the memory.</summary>
    private const long MostText = 16 << 20;

    private static readonly UTF8Encoding PlainUtf8 = new(encoderShouldEmitUTF8Identifier: false);

    public Store(string folder, string called)
    {
        Folder = System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(folder));
        try { Directory.CreateDirectory(Folder); }
        catch (Exception problem) when (IsFileTrouble(problem)) { Log.Problem(problem, called); }
    }

    public string Folder { get; }

    /// <summary>
    /// Told before every single change of the folder, with the name of the file: as it looks then, a crash would leave it.
    /// An IOException thrown here stands for a disk that refuses the change.
    /// </summary>
    public event Action<string>? Changing;

    public string Path(string name)
    {
        string path = System.IO.Path.GetFullPath(System.IO.Path.Combine(Folder, name));
        // The root of a drive ends with the sign already.
        string inside = System.IO.Path.EndsInDirectorySeparator(Folder) ? Folder : Folder + System.IO.Path.DirectorySeparatorChar;
        if (!path.StartsWith(inside, StringComparison.Ordinal))
            throw new ArgumentException($"'{name}' leads out of the folder");
        return path;
    }

    public bool Exists(string name) => File.Exists(Path(name));

    /// <summary>The whole file as text, or none when it can't be read.</summary>
    public string? ReadText(string name) => !IsTooLarge(name) && Read(name) is { } bytes ? PlainUtf8.GetString(bytes.AsSpan(bytes is [0xEF, 0xBB, 0xBF, ..] ? 3 : 0)) : null;

    public byte[]? Read(string name)
    {
        try
        {
            string path = Path(name);
            return File.Exists(path) ? Patience.ReadBytes(path) : null;
        }
        catch (Exception problem) when (IsFileTrouble(problem))
        {
            Log.Problem(problem, name);
            return null;
        }
    }

    public bool Write(string name, string text) => Write(name, PlainUtf8.GetBytes(text));

    /// <summary>False when the file could not be written; the old one is then still there.</summary>
    public bool Write(string name, byte[] bytes) => Try(name, path =>
    {
        string fresh = path + Fresh;
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        try
        {
            using (var file = File.Create(fresh))
            {
                file.Write(bytes);
                // Otherwise a power cut could leave the new name with nothing in it.
                file.Flush(flushToDisk: true);
            }
            Changing?.Invoke(name);
            Patience.With(() =>
            {
                File.Move(fresh, path, overwrite: true);
                return true;
            });
        }
        catch
        {
            // On a full disk half a file would only be in the way.
            File.Delete(fresh);
            throw;
        }
    });

    public bool Delete(string name) => Try(name, File.Delete);

    /// <summary>Keeps a file that can't be understood for people to look at, as "NAME.broken".</summary>
    public bool SetAside(string name) => Try(name, path => File.Move(path, path + Broken, overwrite: true));

    /// <summary>Deletes the files and folders that a crash has left half written in this folder or in one below it.</summary>
    public void DeleteHalfWritten(string folder = "")
    {
        if (!Directory.Exists(System.IO.Path.Combine(Folder, folder))) return;
        foreach (var left in new DirectoryInfo(System.IO.Path.Combine(Folder, folder)).GetFileSystemInfos("*" + Fresh))
            Try(System.IO.Path.Combine(folder, left.Name), path =>
            {
                if (left is DirectoryInfo) Directory.Delete(path, recursive: true);
                else File.Delete(path);
            });
    }

    private bool IsTooLarge(string name)
    {
        if (new FileInfo(Path(name)) is not { Exists: true, Length: > MostText }) return false;
        Log.Error($"{name} is too large to be a text of the game");
        return true;
    }

    private bool Try(string name, Action<string> act)
    {
        try
        {
            string path = Path(name);
            Changing?.Invoke(name);
            act(path);
            return true;
        }
        catch (Exception problem) when (IsFileTrouble(problem))
        {
            Log.Problem(problem, name);
            return false;
        }
    }

    public static bool IsFileTrouble(Exception problem) =>
        problem is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException;
}

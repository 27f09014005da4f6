namespace Huebloom.Engine;

// Files that must not be lost have a copy of their last good state beside them.
public sealed partial class Store
{
    private const string Copy = ".copy";
    private static readonly string[] Companions = [Fresh, Broken, Copy, Copy + Broken];

    /// <summary>The file or its last good copy is there.</summary>
    public bool ExistsOrCopy(string name) => Exists(name) || Exists(name + Copy);

    /// <summary>The files of a kind such as ".xml" that are there, or of which there is a copy.</summary>
    public List<string> NamesWithCopies(string extension)
    {
        if (!Directory.Exists(Folder)) return [];
        return [.. Directory.EnumerateFiles(Folder).Select(path => System.IO.Path.GetFileName(path))
            .Select(name => name.EndsWith(Copy, StringComparison.Ordinal) ? name[..^Copy.Length] : name)
            .Where(name => name.EndsWith(extension, StringComparison.OrdinalIgnoreCase)).Distinct().Order(StringComparer.OrdinalIgnoreCase)];
    }

    /// <summary>
    /// What <paramref name="understand"/> makes of the text of a file, or none. A file that it can't understand is left as it is,
    /// unless there is a good copy: then the copy takes its place and the broken one is kept for people to look at.
    /// </summary>
    public T? ReadOrCopy<T>(string name, Func<string, string, T?> understand) where T : class
    {
        string? text = ReadText(name), saved = ReadText(name + Copy);
        if (text != null && understand(text, name) is { } good)
        {
            if (text != saved) CopyBeside(name);
            return good;
        }
        if (saved == null || understand(saved, name + Copy) is not { } rescued) return null;
        Log.Warning($"{name} could not be read: its last good copy is used");
        if (Exists(name)) SetAside(name);
        Write(name, saved);
        return rescued;
    }

    /// <summary>False when the file could not be written; the old one is then still there.</summary>
    public bool WriteWithCopy(string name, string text)
    {
        if (!Write(name, text)) return false;
        CopyBeside(name);
        return true;
    }

    /// <summary>Gives a file another name, also one that differs in letter case only. What was begun before a crash can be finished by the same call.</summary>
    public bool RenameWithCopy(string from, string to)
    {
        foreach (string companion in new[] { "", Copy })
            if (Exists(from + companion) && !Try(to + companion, path => File.Move(Path(from + companion), path, overwrite: true)))
                return false;
        return ExistsOrCopy(to);
    }

    /// <summary>Keeps a file that can't be understood, and its copy, for people to look at. False when one of them is still in the way.</summary>
    public bool SetAsideWithCopy(string name) => new[] { name, name + Copy }.All(file => !Exists(file) || SetAside(file));

    /// <summary>False when something of it is still there: then the file is, too.</summary>
    public bool DeleteWithCopy(string name) => Companions.All(companion => Delete(name + companion)) && Delete(name);

    // The file itself is safe on the disk before its copy is touched.
    private void CopyBeside(string name) => Try(name + Copy, copy => File.Copy(Path(name), copy, overwrite: true));
}

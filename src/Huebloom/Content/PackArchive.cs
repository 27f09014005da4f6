using System.IO.Compression;
using System.Security.Cryptography;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Checks the zip of a pack and unpacks it, a small part in each step, so that a child plays on smoothly meanwhile.</summary>
internal static class PackArchive
{
    private const int StepBytes = 1 << 15;
    private const long MostBytes = 1L << 30;

    /// <summary>Ends the name of a folder whose pack has just been replaced; the next start deletes it.</summary>
    private const string Former = ".former.new";

    /// <summary>Frames for which a folder is tried again that another program has just then.</summary>
    private const int Patience = 120;

    // Packs bring something to see and to hear, never something to run.
    private static readonly string[] Data = [".ogg", ".svg", ".xml", ".tsv"];

    /// <summary>Gives after each step which part of the pack lies in its folder. Whatever is wrong with it ends as an exception and leaves nothing behind.</summary>
    public static IEnumerable<float> Unpack(Stream zip, PackEntry promised, string folder)
    {
        foreach (float nothing in Check(zip, promised)) yield return nothing;
        string fresh = folder + ".new";
        DeleteFolder(fresh);
        try
        {
            using (var archive = new ZipArchive(zip))
                foreach (float part in Unpack(archive, fresh))
                    yield return part;
            PackContents.Write(fresh, promised.Sha256);
            if (!PackContents.AreWhole(fresh)) throw new InvalidDataException($"{promised.File} is empty");
            for (int frames = 0; !TryReplace(folder, fresh, isLast: frames == Patience); frames++) yield return 1;
        }
        finally { DeleteFolder(fresh); }
    }

    private static IEnumerable<float> Check(Stream zip, PackEntry promised)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        byte[] part = new byte[16 * StepBytes];
        for (int read; (read = zip.Read(part)) > 0;)
        {
            sum.AppendData(part, 0, read);
            yield return 0;
        }
        if (zip.Length != promised.Size || !Convert.ToHexString(sum.GetHashAndReset()).Equals(promised.Sha256, StringComparison.OrdinalIgnoreCase))
            throw new InvalidDataException($"{promised.File} is not what the store promises");
    }

    private static IEnumerable<float> Unpack(ZipArchive archive, string folder)
    {
        var files = new Store(folder, "the packs");
        long all = archive.Entries.Sum(entry => entry.Length), written = 0, told = 0;
        byte[] part = new byte[StepBytes];
        foreach (var entry in archive.Entries.Where(entry => entry.Name != ""))
        {
            if (!Data.Contains(Path.GetExtension(entry.Name), StringComparer.OrdinalIgnoreCase)) throw new InvalidDataException($"{entry.FullName} is no data");
            string path = files.Path(entry.FullName);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using var from = entry.Open();
            using var to = File.Create(path);
            for (int read; (read = from.Read(part)) > 0;)
            {
                to.Write(part, 0, read);
                written += read;
                if (written > MostBytes) throw new InvalidDataException($"{entry.FullName} would fill the disk");
                if (written - told < StepBytes) continue;
                told = written;
                yield return (float)written / all;
            }
        }
    }

    /// <summary>Something came between the two moves that replace a pack: the former one serves again.</summary>
    public static void BringBackFormer(string packs)
    {
        if (!Directory.Exists(packs)) return;
        foreach (string former in Directory.GetDirectories(packs, "*" + Former))
        {
            string folder = former[..^Former.Length];
            if (Directory.Exists(folder)) continue;
            try { Directory.Move(former, folder); }
            catch (Exception problem) when (Store.IsFileTrouble(problem)) { Log.Problem(problem, folder); }
        }
    }

    // Virus scanners look at what is new, and Windows lets nobody move it meanwhile.
    private static bool TryReplace(string folder, string fresh, bool isLast)
    {
        string former = folder + Former;
        try
        {
            if (Directory.Exists(folder))
            {
                DeleteFolder(former);
                Directory.Move(folder, former);
            }
            Directory.Move(fresh, folder);
            return true;
        }
        catch (Exception problem) when (Store.IsFileTrouble(problem))
        {
            BringBackFormer(Path.GetDirectoryName(folder)!);
            if (isLast) throw;
            return false;
        }
    }

    private static void DeleteFolder(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}

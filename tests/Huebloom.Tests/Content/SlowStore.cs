using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Huebloom.Tests.Content;

/// <summary>A store whose connection a test holds, cuts and lets go. It has the packs of all languages, each with the word "Blue".</summary>
internal sealed class SlowStore : IPackSource
{
    private readonly List<(string Pack, TaskCompletionSource<Stream> Coming, Action<long> Arrived)> asked = [];
    private readonly byte[] zip = Zip(["Blue.ogg", "Blue_it.ogg"], File.ReadAllBytes(Path.Combine(Options.FindContent(), "packs/englishsound/Blue.ogg")));
    private TaskCompletionSource<Stream>? index;

    public bool NeedsNetwork => true;

    /// <summary>The packs whose zips were asked for, in order.</summary>
    public IEnumerable<string> Asked => asked.Select(each => each.Pack);

    /// <summary>Makes a zip of some files with one content.</summary>
    public static byte[] Zip(IEnumerable<string> files, byte[] content)
    {
        var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (string file in files)
            {
                using var entry = archive.CreateEntry(file).Open();
                entry.Write(content);
            }
        return bytes.ToArray();
    }

    /// <summary>Fills a folder with a store of these packs.</summary>
    public static string Write(string folder, params (string Pack, byte[] Zip)[] packs)
    {
        Directory.CreateDirectory(folder);
        foreach (var (pack, zip) in packs) File.WriteAllBytes(Path.Combine(folder, pack + ".zip"), zip);
        File.WriteAllText(Path.Combine(folder, "index.tsv"), Index(packs));
        return folder;
    }

    private static string Index(IEnumerable<(string Pack, byte[] Zip)> packs) =>
        "name\tsize\tsha256\n" + string.Concat(packs.Select(each => $"{each.Pack}\t{each.Zip.Length}\t{Convert.ToHexString(SHA256.HashData(each.Zip))}\n"));

    public Task<Stream> Bring(string file, long mostBytes, Action<long> arrived, CancellationToken stop)
    {
        if (file == "index.tsv") return index?.Task ?? Task.FromResult(IndexWithout(""));
        asked.Add((Path.GetFileNameWithoutExtension(file), new TaskCompletionSource<Stream>(), arrived));
        return asked[^1].Coming.Task;
    }

    private Stream IndexWithout(string pack)
    {
        var packs = LocaleManager.Instance.locales.Select(locale => VoiceClips.PackOf(locale.languageLocale)).Distinct().Where(name => name != pack);
        return new MemoryStream(Encoding.UTF8.GetBytes(Index(packs.Select(name => (name, zip)))));
    }

    /// <summary>The index will take a while, until <see cref="SendIndexWithout"/> or <see cref="FailIndex"/>.</summary>
    public void HoldIndex() => index = new TaskCompletionSource<Stream>();

    public void SendIndexWithout(string pack) => index!.SetResult(IndexWithout(pack));

    public void FailIndex() => index!.SetException(new HttpRequestException("The store has closed"));

    /// <summary>Nobody answered in time.</summary>
    public void GiveUpIndex() => index!.SetCanceled();

    /// <summary>Half of the pack that comes now is here.</summary>
    public void BringHalf() => asked[^1].Arrived((zip.Length + 1) / 2);

    /// <summary>The pack that comes now is here.</summary>
    public void Arrive() => asked[^1].Coming.SetResult(new MemoryStream(zip));

    /// <summary>The pack that comes now will never be here.</summary>
    public void Fail() => asked[^1].Coming.SetException(new HttpRequestException("The store has closed"));
}

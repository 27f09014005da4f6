// Seals the game for a Mac, which calls a download "damaged" when anything in it is not as it was sealed: dotnet run tools/seal.cs -- Huebloom.app
// Programs and libraries are signed for themselves ("ad hoc"), a list names every other file by its hash, and the program's signature holds the list.
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;

const uint Arm = 0x0100000C, ForSeveralProcessors = 0xCAFEBABE;
const uint Segment = 0x19, Signature = 0x1D;
const int Page = 4096, PageBits = 12, MemoryPage = 16384, HashSize = 32, ShortHashSize = 20;

string contents = Path.Combine(args[0], "Contents");
string name = Path.GetFileNameWithoutExtension(Path.GetFullPath(args[0]));
string program = $"MacOS/{name}", info = "Info.plist", list = "_CodeSignature/CodeResources";

var sealedFiles = new XElement("dict");
foreach (string path in Directory.GetFiles(contents, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(contents, file).Replace('\\', '/')).Order(StringComparer.Ordinal))
{
    if (path == program || path == info || path == list) continue;
    if (path.StartsWith("MacOS/"))
    {
        byte[] hash = Sign(path, Path.GetFileNameWithoutExtension(path));
        Add(sealedFiles, path, Dict(("cdhash", Data(hash)), ("requirement", new XElement("string", $"cdhash H\"{Convert.ToHexStringLower(hash)}\""))));
    }
    else Add(sealedFiles, path, Dict(("hash2", Data(SHA256.HashData(Read(path))))));
}
Directory.CreateDirectory(Path.Combine(contents, "_CodeSignature"));
var plist = new XElement("plist", new XAttribute("version", "1.0"), Dict(("files2", sealedFiles), ("rules2", Rules())));
File.WriteAllText(Path.Combine(contents, list), $"""<?xml version="1.0" encoding="UTF-8"?>{"\n"}{plist}{"\n"}""");
Sign(program, name.ToLowerInvariant(), Read(info), Read(list));

// What is sealed, and how: the rules that every Mac expects.
XElement Rules()
{
    var rules = Dict(("^.*", new XElement("true")));
    void Rule(string files, int weight, string? how = null)
    {
        var rule = Dict(("weight", new XElement("real", weight)));
        if (how != null) Add(rule, how, new XElement("true"));
        Add(rules, files, rule);
    }
    Rule(@"^[^/]+$", 10, "nested");
    Rule(@"^(Frameworks|SharedFrameworks|PlugIns|Plug-ins|XPCServices|Helpers|MacOS|Library/(Automator|Spotlight|LoginItems))/", 10, "nested");
    Rule(@".*\.dSYM($|/)", 11);
    Rule(@"^Info\.plist$", 20, "omit");
    Rule(@"^PkgInfo$", 20, "omit");
    Rule(@"^version\.plist$", 20);
    Rule(@"^embedded\.provisionprofile$", 20);
    Rule(@"^Resources/", 20);
    Rule(@"^Resources/.*\.lproj/", 1000, "optional");
    Rule(@"^Resources/Base\.lproj/", 1010);
    Rule(@"^Resources/.*\.lproj/locversion.plist$", 1100, "omit");
    Rule(@"^(.*/)?\.DS_Store$", 2000, "omit");
    return rules;
}

byte[] Read(string path) => File.ReadAllBytes(Path.Combine(contents, path));
XElement Data(byte[] bytes) => new("data", Convert.ToBase64String(bytes));
void Add(XElement dict, string key, XElement value) => dict.Add(new XElement("key", key), value);
XElement Dict(params (string Key, XElement Value)[] entries)
{
    var dict = new XElement("dict");
    foreach (var (key, value) in entries) Add(dict, key, value);
    return dict;
}

// Signs a program or library in place of its old signature, together with what belongs to it, and answers by which hash it is known.
byte[] Sign(string path, string identifier, params byte[][] infoAndList)
{
    byte[] code = ForArm(Read(path));
    int Number(int at) => (int)BinaryPrimitives.ReadUInt32LittleEndian(code.AsSpan(at));
    int text = 0, last = 0, signature = 0;
    for (int left = Number(16), at = 32; left > 0; left--, at += Number(at + 4))
    {
        if (Number(at) == Signature) signature = at;
        if (Number(at) != Segment) continue;
        string segment = Encoding.ASCII.GetString(code, at + 8, 16).TrimEnd('\0');
        if (segment == "__TEXT") text = at;
        if (segment == "__LINKEDIT") last = at;
    }
    if (text == 0 || last == 0 || signature == 0) throw new InvalidDataException($"{path} is no program for a Mac, or was never signed");

    // Info.plist, requirements (none), and the list of files: counted backwards from the pages.
    byte[] requirements = Blob(0xFADE0C01, new byte[4]), author = Blob(0xFADE0B01, []);
    byte[][] special = infoAndList is [var infoFile, var listFile] ? [SHA256.HashData(listFile), SHA256.HashData(requirements), SHA256.HashData(infoFile)] : [SHA256.HashData(requirements), new byte[HashSize]];
    int end = Number(signature + 8), pages = (end + Page - 1) / Page;
    byte[] called = [.. Encoding.ASCII.GetBytes(identifier), 0];
    const int Head = 88, Index = 12 + 3 * 8;
    int hashes = Head + called.Length + special.Length * HashSize, directorySize = hashes + pages * HashSize;
    int size = (Index + directorySize + requirements.Length + author.Length + 15) / 16 * 16;

    // The program tells how long its signature is, and that is signed too.
    int start = Number(last + 40);
    BinaryPrimitives.WriteInt32LittleEndian(code.AsSpan(signature + 12), size);
    BinaryPrimitives.WriteInt64LittleEndian(code.AsSpan(last + 48), end + size - start);
    BinaryPrimitives.WriteInt64LittleEndian(code.AsSpan(last + 32), (end + size - start + MemoryPage - 1) / MemoryPage * MemoryPage);

    using var directory = new MemoryStream();
    void Write(params long[] numbers)
    {
        foreach (long number in numbers) directory.Write(Big(number));
    }
    const int Version = 0x20400, ForItself = 2, Sha256 = 2, Program = 2;
    Write(Version, ForItself, hashes, Head, special.Length, pages, end);
    directory.Write([HashSize, Sha256, 0, PageBits]);
    Write(0, 0, 0, 0, 0, 0); // nothing is scattered, there is no team, and the end fits into the number above
    Write(0, Number(text + 40), 0, Number(text + 48), 0, Number(12) == Program ? 1 : 0);
    directory.Write(called);
    foreach (byte[] hash in special) directory.Write(hash);
    for (int page = 0; page < end; page += Page) directory.Write(SHA256.HashData(code.AsSpan(page, Math.Min(Page, end - page))));

    byte[] signed = Blob(0xFADE0C02, directory.ToArray());
    byte[] whole = Blob(0xFADE0CC0, [.. Big(3), .. Big(0), .. Big(Index), .. Big(2), .. Big(Index + signed.Length), .. Big(0x10000), .. Big(Index + signed.Length + requirements.Length), .. signed, .. requirements, .. author]);
    Array.Resize(ref whole, size);
    File.WriteAllBytes(Path.Combine(contents, path), [.. code.AsSpan(0, end), .. whole]);
    return SHA256.HashData(signed)[..ShortHashSize];
}

byte[] Big(long number)
{
    byte[] bytes = new byte[4];
    BinaryPrimitives.WriteUInt32BigEndian(bytes, (uint)number);
    return bytes;
}

byte[] Blob(uint kind, byte[] content) => [.. Big(kind), .. Big(content.Length + 8), .. content];

// Some libraries also hold a half for older Macs, on which the game doesn't run.
byte[] ForArm(byte[] file)
{
    uint Number(int at) => BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(at));
    if (Number(0) != ForSeveralProcessors) return file;
    for (int at = 8; at < 8 + 20 * Number(4); at += 20)
        if (Number(at) == Arm) return file.AsSpan((int)Number(at + 8), (int)Number(at + 12)).ToArray();
    throw new InvalidDataException("A library has no half for this kind of Mac");
}

#:project ../../src/Huebloom.Engine/Huebloom.Engine.csproj
// Draws the program's icon for Windows and macOS: dotnet run tools/pictures/icons.cs -- FOLDER
using System.Buffers.Binary;
using System.Text;
using Huebloom.Engine;
using SkiaSharp;

string folder = args is [var name] ? name : throw new ArgumentException("Which folder?");
Directory.CreateDirectory(folder);
using var world = new World(new WorldSettings { DataFolder = folder, ContentFolder = "content" });
var icon = world.Pictures.Get("ui/window-icon")!;

File.WriteAllBytes(Path.Combine(folder, "huebloom.ico"), ForWindows([16, 24, 32, 48, 64, 128, 256]));
File.WriteAllBytes(Path.Combine(folder, "huebloom.icns"), ForMac([("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)]));

byte[] Png(int size)
{
    using var surface = SKSurface.Create(new SKImageInfo(size, size));
    icon.Draw(surface.Canvas, SKRect.Create(size, size));
    using var image = surface.Snapshot();
    return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
}

// A list of sizes and places, then the pictures.
byte[] ForWindows(int[] sizes)
{
    var pictures = sizes.Select(Png).ToArray();
    using var file = new MemoryStream();
    using var writer = new BinaryWriter(file);
    writer.Write([0, 0, 1, 0]);
    writer.Write((short)sizes.Length);
    int place = 6 + 16 * sizes.Length;
    for (int i = 0; i < sizes.Length; i++)
    {
        byte side = (byte)(sizes[i] % 256); // 0 stands for 256
        writer.Write([side, side, 0, 0, 1, 0, 32, 0]);
        writer.Write(pictures[i].Length);
        writer.Write(place);
        place += pictures[i].Length;
    }
    foreach (var picture in pictures) writer.Write(picture);
    return file.ToArray();
}

// Each picture after its kind and length, the whole after "icns" and its length.
byte[] ForMac((string Kind, int Size)[] kinds)
{
    byte[] Chunk(string kind, byte[] content)
    {
        var head = new byte[8];
        Encoding.ASCII.GetBytes(kind, head);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), content.Length + 8);
        return [.. head, .. content];
    }
    return Chunk("icns", [.. kinds.SelectMany(kind => Chunk(kind.Kind, Png(kind.Size)))]);
}

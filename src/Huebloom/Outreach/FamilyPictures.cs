using Huebloom.Engine;

namespace Huebloom;

/// <summary>The person's own folder of pictures, where a certificate is easily found and lasts. Nothing that lies there is ever replaced.</summary>
public static class FamilyPictures
{
    /// <summary>
    /// Puts a picture there under a name of its own, "Huebloom.png" or "Huebloom 2.png", unless it lies there already, and tells the file; none
    /// when it can't be written.
    /// </summary>
    public static string? Keep(string name, string ending, byte[] picture)
    {
        var folder = new Store(World.Current.Device.System.PicturesFolder, "the folder of pictures");
        string file = name + ending;
        for (int number = 2; folder.Exists(file); file = $"{name} {number++}{ending}")
            if (folder.Read(file) is { } there && there.AsSpan().SequenceEqual(picture)) return folder.Path(file);
        return folder.Write(file, picture) ? folder.Path(file) : null;
    }
}

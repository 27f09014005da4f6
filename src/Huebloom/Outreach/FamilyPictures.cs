using Huebloom.Engine;

namespace Huebloom;

/// <summary>The person's own folder of pictures, where a certificate is easily found and lasts. Nothing that lies there is ever replaced.</summary>
public static class FamilyPictures
{
    /// <summary>Puts a picture there under a name of its own, "Huebloom.png" or "Huebloom 2.png", and tells the file; none when it can't be written.</summary>
    public static string? Keep(string name, string ending, byte[] picture)
    {
        var folder = Open();
        int number = 1;
        while (folder.Exists(Name(number))) number++;
        return folder.Write(Name(number), picture) ? folder.Path(Name(number)) : null;

        string Name(int number) => number == 1 ? name + ending : $"{name} {number}{ending}";
    }

    /// <summary>As <see cref="Keep"/>, for a picture that is always the same: it is put there once.</summary>
    public static string? KeepOnce(string name, string ending, byte[] picture)
    {
        var folder = Open();
        return folder.Read(name + ending) is { } there && there.AsSpan().SequenceEqual(picture) ? folder.Path(name + ending) : Keep(name, ending, picture);
    }

    private static Store Open() => new(World.Current.Device.System.PicturesFolder, "the folder of pictures");
}

namespace Huebloom.Engine;

/// <summary>A sound that can be played. A missing one is none: it plays nothing and its length is 0.</summary>
public sealed class Clip
{
    internal Clip(string name, string file, float seconds) => (Name, File, Seconds) = (name, file, seconds);

    /// <summary>The file's name without folder and extension, such as "Match the shapes".</summary>
    public string Name { get; }

    internal string File { get; }

    internal float Seconds { get; }

    internal Loudness Loudness => field ??= new Loudness(File);

    public override string ToString() => Name;
}

public static class ClipLength
{
    extension(Clip? clip)
    {
        /// <summary>How many seconds the clip lasts; 0 for none.</summary>
        public float Length => clip?.Seconds ?? 0;
    }
}

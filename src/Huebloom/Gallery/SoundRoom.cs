/*
 * Lists the .ogg clips below four content folders and plays the chosen one through a single
 * source, which stops the last clip before it takes the next.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Every word, tune and noise.</summary>
public sealed class SoundRoom : GalleryRoom
{
    [Part(".")] private AudioSource source = null!;

    public override IEnumerable<string> Things =>
        from folder in new[] { "effects", "music", "packs", "resources" }
        from path in World.Content.Below(folder, ".ogg")
        select path;

    public override string Show(string thing)
    {
        source.Stop();
        source.Clip = World.Clips.Find(thing);
        source.Play();
        return $"{thing}   {source.Clip.Length:0.0} s";
    }
}

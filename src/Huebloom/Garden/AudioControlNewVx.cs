using Huebloom.Engine;

namespace Huebloom;

/// <summary>The garden's music. A toy with a tune of its own silences it; it comes back with the last such toy.</summary>
public sealed class AudioControlNewVx : Component
{
    // As loud as the music of every game.
    private const float Heard = 0.7f;

    private readonly HashSet<object> tunes = [];

    public void StopContentBackgroundMusic(object toy)
    {
        if (tunes.Add(toy) && tunes.Count == 1) BgmusicChange.instance?.FadeTo(0, 0.4f);
    }

    public void StartBackgroundAudioClip(object toy)
    {
        if (tunes.Remove(toy) && tunes.Count == 0) BgmusicChange.instance?.FadeTo(Heard, 0.8f);
    }

    protected override void OnDisable()
    {
        if (tunes.Count > 0) BgmusicChange.instance?.FadeTo(Heard, 0.8f);
        tunes.Clear();
    }
}

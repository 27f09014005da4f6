using Huebloom.Engine;

namespace Huebloom;

/// <summary>The garden's music. It is silent as long as a friend or the egg is heard with a tune of its own.</summary>
public sealed class AudioControlNewVx : Component, IEachFrame
{
    // As loud as the music of every game.
    private const float Heard = 0.7f, Falls = 0.4f, Rises = 0.8f;

    private readonly List<HeardInSight> tunes = [];
    private bool isSilent;

    public void StopContentBackgroundMusic(HeardInSight singer) => tunes.Add(singer);

    public void StartBackgroundAudioClip(HeardInSight singer) => tunes.Remove(singer);

    // The child may have pushed the lawn on, and the singer is out of sight; or the sounds are switched off, and only the music is heard.
    public void EachFrame() => Hush(!World.Speakers.IsQuiet && tunes.Exists(singer => singer.IsSeen));

    protected override void OnDisable()
    {
        tunes.Clear();
        Hush(false);
    }

    private void Hush(bool wanted)
    {
        if (wanted == isSilent) return;
        isSilent = wanted;
        BgmusicChange.instance?.FadeTo(wanted ? 0 : Heard, wanted ? Falls : Rises);
    }
}

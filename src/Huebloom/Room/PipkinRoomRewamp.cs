using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin's house while a child is in it: the music is silent, so that everybody there can be heard.</summary>
public sealed class PipkinRoomRewamp : Component
{
    protected override void OnEnable()
    {
        World.Keys.Set("PipkinRoomOpen", 1);
        AudioManager.Instance.StopBackgroundMusicinOurStory();
    }

    protected override void OnDisable() => AudioManager.Present?.StartBackgroundMusicinOurStory();
}

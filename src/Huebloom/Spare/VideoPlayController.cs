using Huebloom.Engine;

namespace Huebloom;

/// <summary>Tells everyone that the film on its object is over.</summary>
public sealed class VideoPlayController : Component
{
    public static readonly SharedEvent<VideoPlayer> OnVideoPlayCompleted = new();

    [Part(".")] private VideoPlayer player = null!;

    protected override void OnStart() => player.Ended += () => OnVideoPlayCompleted.Raise(player);
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Whoever has gone out of the picture falls silent, and is heard again when he comes back.</summary>
public sealed class HeardInSight : Component, IEachFrame
{
    private const float Seconds = 0.25f;

    [Part(".")] private AudioSource voice = null!;
    private Tween? fade;

    public bool IsSeen { get; private set; } = true;

    public void EachFrame()
    {
        float beyond = Math.Abs(Node.Centre.X) - World.Root.Size.X / 2;
        if (beyond < Node.Size.X / 2 == IsSeen) return;
        IsSeen = !IsSeen;
        fade?.Stop();
        fade = voice.VolumeTo(IsSeen ? 1 : 0, Seconds);
    }
}

using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The ring in the corner. The big balloon of the level waits in it, and each balloon that the child finds fills it a little.</summary>
public sealed class BalloonRing : Component
{
    /// <summary>How much of a circle the ring is; the string of the balloon hangs out of the rest.</summary>
    private const float Full = 0.67f;

    private const float InRing = 0.5f;

    [Part("Fill_Image")] private Image fill = null!;

    public void Begin(string colour)
    {
        fill.Picture = World.Pictures.Get($"Textures/Mode-7/Ring/{colour}");
        fill.Amount = 0;
    }

    public void Fill(float part) => fill.FillTo(Full * Math.Min(part, 1), 0.5f);

    /// <summary>Comes into its corner, and the big balloon flies into it.</summary>
    public IEnumerator<Wait> TakeBig(Node balloon)
    {
        balloon.PunchScale(new Vector2(0.18f), 0.75f, swings: 1);
        yield return 0.2f;
        Node.Play("Come");
        yield return Fly(balloon);
        ParticleSpawner.Spawn("toy_back_effect_New", Node);
        balloon.PunchScale(new Vector2(0.1f), 0.4f, swings: 2);
    }

    /// <summary>One more: it flies into the ring and is gone.</summary>
    public IEnumerator<Wait> Take(Node balloon)
    {
        yield return Fly(balloon);
        balloon.Destroy();
        // Another one may have come just before.
        World.Tweens.Stop(Node, complete: true);
        Node.PunchScale(new Vector2(0.08f), 0.3f, swings: 1);
    }

    private Wait Fly(Node balloon)
    {
        balloon.SetParent(Node, keepScreenPlace: true);
        balloon.ScaleTo(InRing, 0.75f);
        return balloon.MoveTo(Vector2.Zero, 0.75f);
    }
}

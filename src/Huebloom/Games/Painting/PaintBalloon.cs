using Huebloom.Engine;

namespace Huebloom;

/// <summary>A balloon of the colour that was just painted. It bursts when it is touched, and a blot of paint stays in its place.</summary>
public sealed class PaintBalloon : Component
{
    private const float BelowScreen = -800, RiseSeconds = 0.75f, DropSeconds = 1;

    [Part(".")] private Shape shape = null!;
    [Part] private Image Picture = null!;
    [Part] private Image Splash = null!;
    private string colour = "";

    public bool IsWhole => Node.Active && shape.Enabled;

    public void Rise(string colour)
    {
        this.colour = colour;
        Picture.Picture = World.Pictures.Get($"Textures/Mode-4/Ballon/{colour}");
        Picture.TakeNaturalSize();
        Node.Active = true;
        Node.MoveFrom(Node.Position with { Y = BelowScreen }, RiseSeconds);
    }

    /// <param name="blot">Which of the four blots stays.</param>
    public void Burst(int blot)
    {
        shape.Enabled = Picture.Node.Active = false;
        ParticleSpawner.Spawn($"balloon_blast_{colour}", Node);
        var drops = ParticleSpawner.Spawn($"balloon_clr_splash_{colour}", Node);
        drops.Destroy(DropSeconds);
        Splash.Picture = World.Pictures.Get($"Textures/Mode-4/Splash Images/{colour}-{blot}");
        Splash.TakeNaturalSize();
        Splash.Node.Active = true;
        Splash.Node.Play("Grow");
    }
}

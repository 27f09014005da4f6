using Huebloom.Engine;

namespace Huebloom;

/// <summary>A balloon in the form of a shape, with a face. It pops as soon as a finger touches it.</summary>
public sealed class ShapeBalloon : Component
{
    [Part("imgBalloon")] private Image image = null!;
    private string colour = "";

    public string Form { get; set; } = "Circle";

    public string Colour
    {
        get => colour;
        set
        {
            colour = value;
            image.Picture = World.Pictures.Get($"Textures/Balloons/{Form}-{value}");
        }
    }

    public bool IsPopped => !image.Node.Active;

    /// <summary>False: it is gone already, or not there yet.</summary>
    public bool Pop()
    {
        if (!image.Node.Shown) return false;
        image.Node.Active = false;
        ParticleSpawner.Spawn("balloon_blast_" + colour, Node);
        return true;
    }
}

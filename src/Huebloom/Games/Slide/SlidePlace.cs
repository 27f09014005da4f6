using Huebloom.Engine;

namespace Huebloom;

/// <summary>The empty place of one shape in one colour.</summary>
public sealed class SlidePlace : Component
{
    [Part] private Image Image = null!;

    public ShapeInfo Wanted { get; private set; } = new("", "");

    public bool IsMatched { get; private set; }

    public void Become(ShapeInfo wanted)
    {
        (Wanted, IsMatched) = (wanted, false);
        Image.Picture = World.Pictures.Get("Textures/WaterSlide/" + wanted.ShapeName);
        Image.TakeNaturalSize();
        Image.Node.Active = true;
    }

    /// <summary>Another friend, other shapes: water sprays about.</summary>
    public void Change()
    {
        Node.Play("Change");
        ParticleSpawner.Spawn("Image_Change_particle", Node);
    }

    /// <summary>Its shape is on the way and will fill it.</summary>
    public void Take(SlideShape shape)
    {
        IsMatched = true;
        shape.Settle(this);
    }

    public void Fill()
    {
        Image.Node.Active = false;
        Node.Play("Filled");
        ParticleSpawner.Spawn("toy_back_effect", Node);
    }
}

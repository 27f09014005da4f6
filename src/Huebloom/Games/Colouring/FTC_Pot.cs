using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A pot of paint that a child can choose.</summary>
public sealed class FTC_Pot : Component
{
    [Part(".")] private Button button = null!;
    [Part] private Image Image = null!;
    [Part] private Node Right = null!;
    [Part] private Node Wrong = null!;

    public string Colour { get; private set; } = "";

    public void Fill(string colour)
    {
        Colour = colour;
        Image.Picture = World.Pictures.Get($"panel/{colour}");
        Right.Active = Wrong.Active = false;
        button.Interactable = true;
    }

    /// <summary>It can't be chosen any more.</summary>
    public void Close() => button.Interactable = false;

    public void Hop() => Node.Play("Hop");

    public void ShowRight() => Right.Active = true;

    /// <summary>It shakes, and some paint spills.</summary>
    public void ShowWrong()
    {
        Wrong.Active = true;
        ParticleSpawner.Spawn($"colour_drop_splash_{Colour}", Node);
        World.Tweens.Stop(Image.Node, complete: true);
        Image.Node.Shake(new Vector2(9, 3), 0.5f).WhenDone(() => Wrong.Active = false);
        Sequence.Of(Image.Node, () => Image.Node.ScaleTo(0.8f, 0.2f), () => Image.Node.ScaleTo(1, 0.2f));
    }
}

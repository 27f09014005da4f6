using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A part of a shape. Its drawing says which form it has: all parts of one form fit into each other's places.</summary>
public sealed class ShapePart : Component
{
    /// <summary>Degrees.</summary>
    private const int Tilt = 9;

    /// <summary>Nearer than this to where it lay, it was only touched.</summary>
    private const float Touched = 20;

    [Part] private Node Body = null!;
    [Part] public Image Picture = null!;
    [Part] private Image GlowImg = null!;
    private Vector2 home;
    private float tilt;

    public string? Form => Picture.Picture?.Note("form");

    public bool IsPlaced { get; private set; }

    public bool WasOnlyTouched => Vector2.Distance(Node.Position, home) < Touched;

    /// <summary>Lies beside the shape, with room for a finger around it.</summary>
    public void Become(Picture picture, Vector2 at, Vector2 room)
    {
        Picture.Picture = picture;
        GlowImg.Picture = World.Pictures.Get(picture.Path + "-light");
        Node.Size = new Vector2(picture.Width, picture.Height);
        Node.Get<BoxShape>()!.Size = room;
        Node.Position = home = at;
        Picture.Node.Turn = tilt = (World.Random.Next(2) * 2 - 1) * World.Random.Next(4, Tilt);
    }

    /// <summary>In the hand it is upright, as it belongs into the shape. At rest it lies as it fell.</summary>
    public void Turn(bool upright) => Picture.Node.TurnTo(upright ? 0 : tilt, 0.1f);

    /// <summary>It wants to go.</summary>
    public void AnimalShake() => Body.Play("Hint");

    /// <summary>Lies in its place from now on, and shines for a moment.</summary>
    public void Settle(Node outline, Vector2 at)
    {
        IsPlaced = true;
        Node.Get<Shape>()?.Enabled = false;
        World.Tweens.Stop(Node);
        Node.SetParent(outline, keepScreenPlace: true);
        Node.MoveTo(at, 0.1f);
        Run(DoGlow());
    }

    private IEnumerator<Wait> DoGlow()
    {
        yield return Node.ScaleTo(1, 0.1f);
        yield return Node.ScaleTo(1.2f, 0.15f);
        Node.ScaleTo(1, 0.3f);
        yield return GlowImg.Node.FadeTo(0.85f, 0.2f);
        GlowImg.Node.FadeTo(0, 0.4f);
    }
}

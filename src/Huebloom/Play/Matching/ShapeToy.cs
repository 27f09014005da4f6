using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A thing that waits below the board and belongs on one of its silhouettes. It may have a face that moves.</summary>
public sealed class ShapeToy : Component
{
    [Part("Img-ObjParent")] private Animator body = null!;
    [Part("Img-Obj")] private Image picture = null!;
    [Part("AnimaSmiley", Optional = true)] private Node? smiley = null!;
    [Part("Expression_Animation", Optional = true)] public Face? Face;
    private Picture? looks;

    /// <summary>It shrinks into its silhouette instead of lying there.</summary>
    public bool Vanishes { get; set; }

    /// <summary>The picture's object is named after the shape.</summary>
    public string ShapeName => picture.Node.Name;

    public Image Image => picture;

    public bool IsPlaced { get; private set; }

    /// <summary>Shows up as this shape, still without a face. Before that it can't be touched.</summary>
    public void Appear(string shapeName, Picture? looks)
    {
        picture.Picture = this.looks = looks;
        picture.TakeNaturalSize();
        picture.Node.Name = shapeName;
        Face?.Of = "objects/action/Face_" + shapeName;
        Node.Active = true;
        body.Trigger("Intro-HighLight");
    }

    public void ShowFace() => smiley?.Active = true;

    /// <summary>What the body does and the face shows.</summary>
    public void Feel(string move, string feeling)
    {
        body.Trigger(move);
        Face?.Show(feeling);
    }

    /// <summary>For one without a face that moves: it shows another picture for a moment.</summary>
    public void BeSad(Picture? sad) => RunAnew(ShowFor(1.2f, sad), nameof(BeSad));

    private IEnumerator<Wait> ShowFor(float seconds, Picture? shown)
    {
        picture.Picture = shown;
        yield return seconds;
        picture.Picture = looks;
    }

    /// <summary>In the hand: what vanishes into its silhouette already gets small enough for it when it comes near.</summary>
    public void Fit(bool isNear)
    {
        if (Vanishes) Node.ScaleTo(isNear ? 0.9f : 1.1f, 0.1f);
    }

    /// <summary>Belongs to its silhouette from now on. Tells when it has arrived.</summary>
    public Tween Settle(Node silhouette)
    {
        IsPlaced = true;
        Node.Get<Shape>()?.Enabled = false;
        World.Tweens.Stop(Node);
        Node.SetParent(silhouette, keepScreenPlace: true);
        if (Vanishes) Node.ScaleTo(0, 0.5f).Ease(Ease.InBack).WhenDone(() => Node.Active = false);
        else Node.ScaleTo(1, 0.1f);
        return Node.MoveTo(Vector2.Zero, 0.1f).Ease(Ease.Linear);
    }
}

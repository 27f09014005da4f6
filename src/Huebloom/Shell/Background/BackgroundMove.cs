using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The landscape behind most games: calm while a child plays, it passes by as the next board comes.
/// It is there whenever a sky of the games is, unless a game hides it.
/// </summary>
public sealed class BackgroundMove : Component, IResized
{
    /// <summary>How much of a picture that stands in the landscape's place is covered by its floor.</summary>
    private const float FloorPart = 0.09f;

    private const string Showing = "shows the landscape";

    private static readonly Registered<BackgroundMove> registered = new();

    [Part] private Node Scenery = null!;
    [Part] private Node Landscape = null!;
    [Part("RawImage")] private RawImage _bgRawImage = null!;
    [Part("Floor")] private Image floor = null!;
    [Part("Wind-Leaf-Particle/Leaves")] private Node leaves = null!;
    private bool isEnabled = true;
    private int skies;

    public static BackgroundMove? instance => registered.Value;

    protected override void OnCreate() => registered.Register(this);

    protected override void OnStart() => Fit();

    public void Resized() => Fit();

    /// <summary>The next board comes.</summary>
    public void MoveBackground() => Run(Move(), nameof(MoveBackground));

    /// <summary>Games with a scenery of their own hide the landscape while they are open.</summary>
    public void GameBackgroundEnableStatus(bool isEnable)
    {
        isEnabled = isEnable;
        ShowOrHide();
    }

    /// <summary>Puts another picture over a tiled floor in the landscape's place; none brings the landscape back.</summary>
    public void ReplaceBackgroundTexture(Picture? texture, Picture? floorText)
    {
        World.Tweens.Stop(Scenery, Showing);
        (_bgRawImage.Picture, floor.Picture) = (texture, floorText);
        _bgRawImage.Alpha = floor.Alpha = 1;
        _bgRawImage.WindowAt = Vector2.Zero;
        _bgRawImage.Node.Active = floor.Node.Active = texture != null;
        // Indoors no leaves are blown by.
        Landscape.Active = leaves.Parent!.Active = texture == null;
        Fit();
    }

    /// <summary>The landscape comes out from behind the picture in its place for a while, as for a show of Pipkin's, or goes again.</summary>
    public void ShowLandscape(bool shown)
    {
        Landscape.Active = true;
        World.Tweens.Stop(Scenery, Showing);
        Tween.Value(_bgRawImage.Alpha, shown ? 0 : 1, 0.6f, alpha => _bgRawImage.Alpha = floor.Alpha = alpha).On(Scenery).Named(Showing)
            .WhenDone(() => Landscape.Active = shown);
    }

    /// <summary>A sky of the games came (1) or went (-1).</summary>
    internal void CountSky(int change)
    {
        skies += change;
        leaves.Active = skies > 0;
        ShowOrHide();
    }

    // Those of the clouds too, where games hide the landscape.
    private IEnumerable<PassingLayer> Layers => Node.AllBelow<PassingLayer>().Concat(GameUIController.Instance.GamePlayNewBG.AllBelow<PassingLayer>());

    private void ShowOrHide() => Scenery.Active = isEnabled && skies > 0;

    private IEnumerator<Wait> Move()
    {
        yield return Wait.Frame;
        foreach (var layer in Layers)
            if (layer.IsOn)
                layer.Pass();
    }

    // Long screens show more of the landscape than high ones.
    private void Fit()
    {
        float aspect = CanvasAutoScalar.Instance?.screenAspect ?? Canvas.Width / Canvas.Height;
        float width = Math.Clamp(Math.Abs(aspect - 0.775f), 0.7f, 1.775f);
        foreach (var layer in Layers) layer.Fit(width, Node.Size.X);
        if (_bgRawImage.Picture == null) return;
        // On high screens the picture in its place stands higher, and more of its floor is seen.
        float higher = 0.35f * Math.Clamp((1.775f - aspect) / 1.075f, 0, 1);
        _bgRawImage.WindowAt = new Vector2(_bgRawImage.WindowAt.X, -higher);
        floor.Node.SizeDelta = new Vector2(0, _bgRawImage.Node.Size.Y * (higher + FloorPart));
    }
}

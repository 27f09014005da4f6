using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// A character, or a toy that moves, on a screen. Its drawing stands on the lower edge of its object's rectangle.
/// In a template: <c>&lt;puppet character="pipkin" role="companion" animation="Idle" size="240 320"/&gt;</c>
/// </summary>
public sealed class Skeleton : Graphic, IAnimated, INaturalSize, ITellsItself
{
    private readonly SKPaint layer = new();
    private SKColor layerTint = SKColors.White;
    private PuppetPlayer? player;

    /// <summary>Who it is: a drawing in content/pictures/characters, or the path of another picture.</summary>
    public string Character
    {
        get;
        set
        {
            field = value;
            player?.Figure = NewFigure();
        }
    } = "";

    /// <inheritdoc cref="PuppetPlayer.Role"/>
    public string Role
    {
        get;
        set
        {
            field = value;
            player?.Role = value;
        }
    } = "";

    /// <summary>What the puppet does from the beginning.</summary>
    public string Animation { get; set; } = "";

    /// <summary>Whether it does so again and again.</summary>
    public bool Loop { get; set; } = true;

    /// <summary>Faces the other way.</summary>
    public bool Mirrored
    {
        get;
        set
        {
            field = value;
            player?.Figure.Mirrored = value;
        }
    }

    /// <summary>Parts that are left out, with all that hangs on them.</summary>
    public string[] Without
    {
        get;
        set
        {
            field = value;
            player?.Figure = NewFigure();
        }
    } = [];

    /// <summary>Plays animations and tells of them.</summary>
    public PuppetPlayer Player => player ??= new PuppetPlayer(PuppetCast.Current, NewFigure(), () => World.Clock.Frame) { Role = Role };

    public PuppetFigure Figure => Player.Figure;

    public Vector2? NaturalSize => new(Figure.Drawing.Box.Width, Figure.Drawing.Box.Height);

    protected internal override void OnCreate()
    {
        if (Animation != "" && Player.Current == null) Player.Set(Animation, Loop);
    }

    protected internal override void OnEnable() => Figure.Appear();

    public void Animate(double seconds) => Player.Advance(seconds);

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (alpha * Alpha < 0.998f || Colour.WithAlpha(255) != SKColors.White) BeginLayer(canvas, size, alpha);
        var box = Figure.Drawing.Box;
        float scale = Math.Min(size.X / box.Width, size.Y / box.Height);
        canvas.Translate(size.X / 2, size.Y);
        canvas.Scale(scale);
        canvas.Translate(-box.MidX, -box.Bottom);
        Figure.Draw(canvas);
    }

    // A fading puppet fades as a whole: its parts lie on top of each other.
    private void BeginLayer(SKCanvas canvas, Vector2 size, float alpha)
    {
        layer.Color = SKColors.White.WithAlpha((byte)(alpha * Colour.Alpha));
        var tint = Colour.WithAlpha(255);
        if (tint != layerTint) layer.ColorFilter = SKColorFilter.CreateBlendMode(layerTint = tint, SKBlendMode.Modulate);
        canvas.SaveLayer(SKRect.Create(-size.X, -size.Y, size.X * 3, size.Y * 3), layer);
    }

    public string Tell() => $"puppet {Character}{(Player.Current is { } playing ? $", {playing.Name}" : "")}";

    private PuppetFigure NewFigure()
    {
        var figure = new PuppetFigure(PuppetCast.Current.Drawing(Character)) { Mirrored = Mirrored };
        foreach (string part in Without) figure.Hide(part);
        return figure;
    }
}

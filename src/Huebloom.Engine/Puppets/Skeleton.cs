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
    private string voice = "";
    private PuppetPlayer? player;
    private (PlayingAnimation? Part, float Time) acted;
    private Routines? routines;

    /// <summary>Who it is: a drawing in content/pictures/characters, or the path of another picture.</summary>
    public string Character
    {
        get;
        set
        {
            field = value;
            voice = Path.GetFileName(value);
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

    /// <inheritdoc cref="PuppetFigure.Without"/>
    public string[] Without
    {
        get;
        set
        {
            field = value;
            player?.Figure.Without = value;
        }
    } = [];

    /// <summary>Plays animations and tells of them.</summary>
    public PuppetPlayer Player => player ??= new PuppetPlayer(PuppetCast.Current, NewFigure(), () => World.Clock.Frame) { Role = Role };

    /// <summary>What it does one after another, as the routines of its role tell.</summary>
    public Routines Routines => routines ??= new Routines(Player, PuppetCast.Current.Routines, World.Random);

    public PuppetFigure Figure => Player.Figure;

    public Vector2? NaturalSize => new(Figure.Drawing.Box.Width, Figure.Drawing.Box.Height);

    protected internal override void OnCreate()
    {
        if (Animation != "" && Player.Current == null) Player.Set(Animation, Loop);
    }

    protected internal override void OnEnable() => Figure.Appear();

    /// <inheritdoc cref="Routines.Do"/>
    public Doing Do(string routine, Action? whenOver = null) => Routines.Do(routine, whenOver);

    /// <summary>Stands as it does so many seconds into an animation, or into its next rounds. A film moves its actors in this way: they wait when it does.</summary>
    internal void Act(string name, float time)
    {
        if (acted.Part?.Name != name || time < acted.Time)
        {
            acted = (Player.Make(name), 0);
            Figure.Begin(acted.Part!.Move);
        }
        acted.Part!.Time = acted.Part.Move.Loops ? time % acted.Part.Length : time;
        Figure.Show(acted.Part.MoveTime, time - acted.Time);
        acted.Time = time;
    }

    public void Animate(double seconds)
    {
        Figure.Voice = World.Speakers.VoiceOf(voice);
        Player.Advance(seconds);
    }

    /// <summary>The last part that it draws itself; those after it lie over whoever sits on it.</summary>
    internal int LastPart { get; set; } = int.MaxValue;

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha) => Draw(canvas, size, alpha, 0, LastPart);

    internal void Draw(SKCanvas canvas, Vector2 size, float alpha, int first, int last)
    {
        if (!Enter(canvas, size)) return;
        if (alpha * Alpha < 0.998f || Colour.WithAlpha(255) != SKColors.White) BeginLayer(canvas, alpha);
        Figure.Draw(canvas, first, last);
    }

    protected internal override void PrepareNow(SKCanvas canvas, Vector2 size)
    {
        if (Enter(canvas, size)) Figure.Prepare(canvas);
    }

    // From the object's units to those of the drawing. False where nothing of it is seen, as in the next room.
    private bool Enter(SKCanvas canvas, Vector2 size)
    {
        var box = Figure.Drawing.Box;
        canvas.Translate(size.X / 2, size.Y);
        canvas.Scale(ScaleIn(size));
        canvas.Translate(-box.MidX, -box.Bottom);
        return !canvas.QuickReject(Figure.Covered);
    }

    /// <summary>As large as it will be shown.</summary>
    public override void Prepare()
    {
        if (World.Pictures.Frame == 0) return;
        var (drawing, m) = (Figure.Drawing, Node.Matrix);
        float scale = ScaleIn(Node.Size) * new Vector2(m.M11, m.M12).Length() * World.Device.PixelsPerUnit;
        Aside.Run(() => drawing.Prepare(scale));
    }

    /// <summary>Where a point of a part is now and how the part stands there, in the object's own units: place, degrees and scale.</summary>
    public (Vector2 Place, float Turn, Vector2 Scale) PlaceOf(string part, Vector2 point)
    {
        var (m, box, size) = (Figure.PlaceOf(part), Figure.Drawing.Box, Node.Size);
        float scale = ScaleIn(size), side = Mirrored ? -1 : 1;
        var at = Vector2.Transform(point, m);
        var place = Node.Corner + new Vector2(size.X / 2 + side * (at.X - box.MidX) * scale, (box.Bottom - at.Y) * scale);
        float grown = scale * new Vector2(m.M11, m.M12).Length();
        return (place, -side * MathF.Atan2(m.M12, m.M11) * 180 / MathF.PI, new Vector2(side * grown, grown));
    }

    /// <summary>Where a point of the drawing is when the puppet stands as drawn, and how large a unit of it is, in the object's own units.</summary>
    internal (Vector2 Place, float Scale) Standing(Vector2 point)
    {
        var (box, size) = (Figure.Drawing.Box, Node.Size);
        float scale = ScaleIn(size);
        return (Node.Corner + new Vector2(size.X / 2 + (Mirrored ? -1 : 1) * (point.X - box.MidX) * scale, (box.Bottom - point.Y) * scale), scale);
    }

    private float ScaleIn(Vector2 size) => Math.Min(size.X / Figure.Drawing.Box.Width, size.Y / Figure.Drawing.Box.Height);

    // A fading puppet fades as a whole: its parts lie on top of each other.
    private void BeginLayer(SKCanvas canvas, float alpha)
    {
        layer.Color = SKColors.White.WithAlpha((byte)(alpha * Colour.Alpha));
        var tint = Colour.WithAlpha(255);
        if (tint != layerTint) layer.ColorFilter = SKColorFilter.CreateBlendMode(layerTint = tint, SKBlendMode.Modulate);
        canvas.SaveLayer(Figure.Covered, layer);
    }

    public string Tell() => $"puppet {Character}{(Player.Current is { } playing ? $", {playing.Name}" : "")}";

    private PuppetFigure NewFigure() => new(PuppetCast.Current.Drawing(Character)) { Mirrored = Mirrored, Without = Without };
}

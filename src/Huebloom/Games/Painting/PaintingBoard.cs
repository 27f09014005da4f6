using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The board on which a child paints: a picture under its white copy, the brush, and a title that comes and goes.</summary>
public sealed class PaintingBoard : Component
{
    private const float TitleSeconds = 1, TitleY = 262;

    [Part("PaintImage")] public Image Picture = null!;
    [Part("WhiteImage")] public PaintPaper White = null!;
    [Part] public Node Reach = null!;
    [Part("Img-Page")] public Node Title = null!;
    [Part("Img-Page")] private Image ribbon = null!;
    [Part("Text-Title")] private Label text = null!;
    [Part] private Image Brush = null!;
    [Part("Brush/Color")] private Node paint = null!;
    private float titleAway;

    public PaintBalloon[] Balloons { get; private set; } = [];

    protected override void OnCreate()
    {
        Balloons = [.. Node.AllBelow<PaintBalloon>()];
        titleAway = Title.Y;
    }

    /// <summary>The picture lies there, still white.</summary>
    public void Take(Painting painting)
    {
        Picture.Picture = painting.Picture;
        White.Picture = painting.Blank;
        White.Prepare();
        ribbon.Picture = World.Pictures.Get($"Textures/Title/{painting.Colour}");
        Brush.Picture = World.Pictures.Get($"Textures/Mode-4/Brush/{painting.Colour}");
        Brush.TakeNaturalSize();
        ParticleSpawner.Spawn($"paint_{painting.Colour}_drops", paint);
    }

    public void ShowTitle(string words)
    {
        text.setText(words, LocaleManager.Instance.currentLocale);
        Title.MoveYTo(TitleY, TitleSeconds);
    }

    public void HideTitle() => Title.MoveYTo(titleAway, TitleSeconds);

    /// <summary>The brush is where the finger is, but never off the board.</summary>
    public void MoveBrush(Vector2 finger)
    {
        Brush.Node.ScreenPosition = Reach.ToScreen(Vector2.Clamp(Reach.FromScreen(finger), Reach.Corner, Reach.Corner + Reach.Size));
        Brush.Node.Active = true;
    }

    public void PutBrushAway() => Brush.Node.Active = false;
}

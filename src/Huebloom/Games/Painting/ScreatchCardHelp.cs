using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows a child who paints for the first time how it is done: a hand rubs the white away, again and again, until the game takes the help away.</summary>
public sealed class ScreatchCardHelp : Component
{
    /// <summary>The way of the hand.</summary>
    public Vector2[] PathArray = [];

    [Part(".")] private Image MainImage = null!;
    [Part] private Node SubImage = null!;
    [Part("SubImage/OriginalImage")] private PaintPaper img = null!;
    [Part] private Node Path = null!;
    [Part("Path/HelpClick")] private Node HelpClick = null!;

    protected override void OnStart()
    {
        MainImage.Alpha = 0;
        SubImage.Active = HelpClick.Active = false;
        Run(StartHelp());
    }

    private IEnumerator<Wait> StartHelp()
    {
        var start = Path.Position;
        while (true)
        {
            MainImage.FadeTo(1, 0.3f);
            SubImage.Active = true;
            yield return 0.6f;
            HelpClick.Active = true;
            yield return Path.MoveAlong(PathArray, 3).Ease(Ease.Linear).EachStep(() => img.Paint(Path.ScreenPosition, Path.ScreenPosition));
            SubImage.Active = HelpClick.Active = false;
            img.Renew();
            Path.Position = start;
            MainImage.FadeTo(0, 1);
            yield return 3;
        }
    }
}

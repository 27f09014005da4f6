using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets the rows or cards of a page come one after another, each time it is shown.</summary>
public sealed class SettingCanvasAnimation : Component
{
    private const float Between = 0.07f, Small = 0.7f;

    [Part] public Node[] lstCanvasObects = [];

    /// <summary>Seconds that each of them takes.</summary>
    public float Time = 0.17f;

    protected override void OnEnable()
    {
        SetAlphaDown();
        RunAnew(StartAnimationDisplayCanvas(), nameof(StartAnimationDisplayCanvas));
    }

    private void SetAlphaDown()
    {
        foreach (var panel in lstCanvasObects)
        {
            World.Tweens.Stop(panel);
            (panel.Alpha, panel.Scale) = (0, new Vector2(Small));
        }
    }

    private IEnumerator<Wait> StartAnimationDisplayCanvas()
    {
        foreach (var panel in lstCanvasObects)
        {
            panel.FadeTo(1, Time).Ease(Ease.Linear);
            panel.ScaleTo(1, Time).Ease(Ease.Linear);
            if (panel.Active) yield return Between;
        }
    }
}

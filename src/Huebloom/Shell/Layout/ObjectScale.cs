using System.Numerics;

namespace Huebloom;

/// <summary>Gives an object a scale of its own in each shape of the window; smaller on high ones, unless the template says otherwise.</summary>
public sealed class ObjectScale : FollowsWindowShape
{
    public Vector2 BelowExtraTallFold6ScreenScale = new(0.8f);
    public Vector2 ExtraTallFold6ScreenScale = new(0.7f);
    public Vector2 ExtraTallScreenScale = new(0.7f);
    public Vector2 TallScreenScale = new(0.8f);
    public Vector2 NormalTallScreenScale = new(0.85f);
    public Vector2 NormalScreenScale = Vector2.One;
    public Vector2 WideScreenScale = Vector2.One;
    public Vector2 ExtraWideScreenScale = Vector2.One;

    public override void UpdateResolution() => Node.Scale = Shape switch
    {
        ScreenType.BelowExtraTallFold6 => BelowExtraTallFold6ScreenScale,
        ScreenType.ExtraTallFold6 => ExtraTallFold6ScreenScale,
        ScreenType.ExtraTall => ExtraTallScreenScale,
        ScreenType.Tall => TallScreenScale,
        ScreenType.NormalTall => NormalTallScreenScale,
        ScreenType.Normal => NormalScreenScale,
        ScreenType.Wide => WideScreenScale,
        _ => ExtraWideScreenScale,
    };
}

using System.Numerics;

namespace Huebloom;

/// <summary>Where Pipkin stands in the common shapes of the window; in others he stays.</summary>
public sealed class LionPosition : FollowsWindowShape
{
    public Vector2 TallScreenPosition, NormalTallScreenPosition, NormalScreenPosition, WideScreenPosition;

    public override void UpdateResolution() => Node.Position = Shape switch
    {
        ScreenType.Tall => TallScreenPosition,
        ScreenType.NormalTall => NormalTallScreenPosition,
        ScreenType.Normal => NormalScreenPosition,
        ScreenType.Wide => WideScreenPosition,
        _ => Node.Position,
    };
}

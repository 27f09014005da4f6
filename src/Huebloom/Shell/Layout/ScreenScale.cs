using System.Numerics;

namespace Huebloom;

/// <summary>Lets an object shrink with windows that are a little too high for it.</summary>
public sealed class ScreenScale : FollowsWindowShape
{
    public Vector2 wideScreenScale = Vector2.One;
    public Vector2 wideScreenForUserNameScale = Vector2.One;
    public bool isUserNameLogo;

    /// <summary>In tall windows, where the width alone doesn't decide.</summary>
    public Vector2? TallScale { get; set; }

    public override void UpdateResolution()
    {
        if (Shape is ScreenType.Normal or ScreenType.Wide) Node.Scale = wideScreenScale;
        if (Shape != ScreenType.Tall) return;
        Node.Scale = TallScale ?? (isUserNameLogo ? wideScreenForUserNameScale : ScaleOfTall);
    }
}

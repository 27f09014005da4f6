using System.Numerics;

namespace Huebloom;

/// <summary>Lets an object shrink with windows that are a little too high for it.</summary>
public sealed class ScreenScale : FollowsWindowShape
{
    public Vector2 wideScreenScale = Vector2.One;
    public Vector2 wideScreenForUserNameScale = Vector2.One;
    public bool isUserNameLogo;

    public override void UpdateResolution()
    {
        if (Shape is ScreenType.Normal or ScreenType.Wide) Node.Scale = wideScreenScale;
        if (Shape != ScreenType.Tall) return;
        Node.Scale = isUserNameLogo ? wideScreenForUserNameScale : ScaleOfTall;
        // The album of stickers needs room beside its boards.
        if (Node is { Name: "Board" or "Bottom-Board", Parent.Name: "CollectSticker" }) Node.Scale = new Vector2(0.75f);
    }
}

using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets an effect shrink with windows that are a little too high for it, each of its parts within the one around it.</summary>
public sealed class ParticleScaler : FollowsWindowShape
{
    public Vector2 wideScreenScale = Vector2.One;

    public override void UpdateResolution()
    {
        if (Shape is ScreenType.Normal or ScreenType.Wide) Node.Scale = wideScreenScale;
        if (Shape == ScreenType.Tall) Node.Scale = ScaleOfTall;
        ScaleChildren(Node);
    }

    private void ScaleChildren(Node parent)
    {
        foreach (var child in parent.Children)
        {
            child.Scale = Node.Scale;
            ScaleChildren(child);
        }
    }
}

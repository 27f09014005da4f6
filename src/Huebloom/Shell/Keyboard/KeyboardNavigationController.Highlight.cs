using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// The frame around the control with the focus. It lies over all screens and follows the control, so it never goes with it.
public sealed partial class KeyboardNavigationController : ILayout
{
    private const float LargerThanControl = 1.05f, RoomAtEdge = 11;

    [Part] private Node HighlightImage = null!;
    [Part("HighlightImage")] private HighlightColorChange Colours = null!;

    private Selectable? framed;

    /// <summary>Once everything has its place in the frame.</summary>
    public bool Arrange()
    {
        var control = isKeyBoardNavigation && Selection.Current is { IsOn: true } current ? current : null;
        if (control != framed)
        {
            HighlightImage.Active = false;
            framed = control;
            if (control == null) return false;
            Colours.Show(StackManager.Instance.GetPeekScreenName());
            HighlightImage.Active = true;
        }
        if (control != null) SetHighlightImageForSelectedUI(control.Node);
        return false;
    }

    private void SetHighlightImageForSelectedUI(Node control)
    {
        var place = control.Matrix;
        HighlightImage.TakeOrderOf(control);
        HighlightImage.Turn = MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI;
        var half = control.Size / 2 * LargerThanControl * new Vector2(new Vector2(place.M11, place.M12).Length(), new Vector2(place.M21, place.M22).Length());
        // At the edge of the window it is narrower, so that all of it is seen.
        var edge = World.Root.Size / 2 - new Vector2(RoomAtEdge);
        var (from, to) = (Vector2.Max(control.Centre - half, -edge), Vector2.Min(control.Centre + half, edge));
        HighlightImage.ScreenPosition = (from + to) / 2;
        HighlightImage.Size = Vector2.Max(to - from, Vector2.Zero);
        HighlightImage.Alpha = control.ShownAlpha;
    }
}

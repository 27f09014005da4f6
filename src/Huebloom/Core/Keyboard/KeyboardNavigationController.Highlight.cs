using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// The frame around the control with the focus. It lies over all screens and follows the control, so it never goes with it.
public sealed partial class KeyboardNavigationController : ILayout
{
    private const float LargerThanControl = 1.05f;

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
        HighlightImage.ScreenPosition = control.Centre;
        HighlightImage.Turn = MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI;
        HighlightImage.Size = control.Size * LargerThanControl * new Vector2(new Vector2(place.M11, place.M12).Length(), new Vector2(place.M21, place.M22).Length());
        HighlightImage.Alpha = control.ShownAlpha;
        HighlightImage.Scale = ScaleFor(control.Name);
    }

    // Some pictures are larger or smaller than what is pressed.
    private static Vector2 ScaleFor(string control) => control switch
    {
        "tab_ParentApps" or "tab_Worksheets" => new Vector2(1.3f, 1),
        "VideoWatch" or "RateUS" => new Vector2(0.95f, 0.8f),
        "ColoringPage_" => new Vector2(0.95f),
        _ => control.Contains("WorkSheet_") ? new Vector2(0.95f) : Vector2.One,
    };
}

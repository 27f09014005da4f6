using Huebloom.Engine;

namespace Huebloom;

/// <summary>A row of buttons from which a child takes the colours of the drawing board, in their order.</summary>
public sealed class ColorUIController : Component
{
    [Part] public TexturePainter Painter = null!;
    [Part("Colours/*")] public Button[] colorButtons = [];

    protected override void OnStart()
    {
        for (int i = 0; i < colorButtons.Length; i++)
        {
            var colour = (PaintColor)i;
            colorButtons[i].Clicked += () => Painter.UpdatePaintColor(colour);
        }
    }
}

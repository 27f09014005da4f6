using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows a joined thing large, with its name on a ribbon of its colour: in English colour and thing, elsewhere the colour.</summary>
public sealed class PairPopUp : Component
{
    [Part("girl/PopUpImage")] private Image PopUpImage = null!;
    [Part] private Image ribbon = null!;
    [Part("ribbon/Text")] private Label text = null!;

    public void Show(ColouredThing thing)
    {
        PopUpImage.Picture = thing.Picture;
        ribbon.Picture = World.Pictures.Get("Textures/Title/" + thing.Colour);
        var manager = LocaleManager.Instance;
        string colour = manager.GetTextFromID(thing.Colour);
        text.setText(LocaleManager.IsEnglish ? $"{colour} {manager.GetTextFromID(thing.TextId)}" : colour, manager.currentLocale);
    }
}

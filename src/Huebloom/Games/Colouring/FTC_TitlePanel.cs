using Huebloom.Engine;

namespace Huebloom;

/// <summary>Says above the board which colour is asked for, on a ribbon in that colour.</summary>
public sealed class FTC_TitlePanel : Component
{
    private const float Away = 1000;

    [Part(".")] private Image ribbon = null!;
    [Part] private Label Title = null!;
    private float place;

    protected override void OnCreate()
    {
        place = Node.Y;
        Node.Y += Away;
    }

    public void ShowTitlePanel(string colour)
    {
        ribbon.Picture = World.Pictures.Get($"panel/ribbon/{colour}");
        var (texts, language) = (LocaleManager.Instance, LocaleManager.Instance.currentLocale);
        string between = language.IsEnglish ? " " : " - ";
        Title.setText(language.PutIn($"{texts.GetTextFromID("Fill_the_color")}{between}###", texts.GetTextFromID(colour)), language);
        Node.MoveYTo(place, 0.5f).After(1).Ease(Ease.Linear);
    }

    public void HideTitlePanel() => Node.MoveYTo(place + Away, 1).After(0.2f).Ease(Ease.Linear);
}

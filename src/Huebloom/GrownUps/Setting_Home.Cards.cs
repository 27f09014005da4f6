using Huebloom.Engine;

namespace Huebloom;

// What else leads outside, where the game has such pages: cards that take turns, and a button for each network.
public sealed partial class Setting_Home
{
    private const float LetterBeside = 400, LetterAlone = 760;

    [Part] private Node Letter = null!;
    [Part] private Node Cards = null!;
    [Part] private Node ShirtCard = null!;
    [Part] private Node BookCard = null!;
    [Part] private Node Follow = null!;
    [Part] private Node Networks = null!;

    private void ShowCards()
    {
        // Nobody is shown a shop on the first day.
        ShirtCard.Active = BookCard.Active = ShopController.IsValidCountryForShop && World.Keys.GetInt(SelectLangugaeFromSystemLangaugeController.LaunchCount) > 1;
        Cards.Active = HasAny(ShirtCard.Parent!);
        // Where the founder speaks, the cards take the place of what he has written.
        Letter.Active = !goSpeechAudio.Active || !Cards.Active;
        // Alone it takes the whole row.
        float width = goSpeechAudio.Active || Cards.Active ? LetterBeside : LetterAlone;
        foreach (var part in Letter.Children.Prepend(Letter)) part.Size = part.Size with { X = width };
    }

    private void MakeNetworkButtons()
    {
        foreach (var page in Addresses.Like("follow").Where(page => page.Name.Contains('/')))
        {
            var button = Template.Create("GrownUps/Network", Networks)!.Get<Button>()!;
            page.WriteNameOn(button.Node.GetBelow<Label>()!);
            button.Clicked += () => OpenPage(page.Name);
        }
        Networks.Active = Networks.Children.Count > 0;
        Follow.Active = !Networks.Active;
    }

    private static bool HasAny(Node row) => row.Children.Any(way => way.Active && way.Get<NeedsAddress>()?.IsMet != false);
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>The shop's own page. Before a thing leads outside one is asked which shop it shall be, and at every third visit to tell friends.</summary>
public sealed class ShopScreen : Popup
{
    private const float SecondsUntilQuestion = 1, LockOfHint = 3, SecondsAtEnd = 1.5f;

    [Part] private Node Shelf = null!;
    [Part("Shelf/Things")] private PagedList list = null!;

    protected override void OnStart()
    {
        if (ShopController.ShopCount() % 3 == 1) CallLater(AskToTellFriends, SecondsUntilQuestion);
    }

    protected override void OnEnable()
    {
        ShopThing.Fill(Shelf, ShopPopUp.BooksAndShirts);
        if (World.Keys.GetInt("IsFirstTimeScroll") == 1) return;
        World.Keys.Set("IsFirstTimeScroll", 1);
        if (InputController.canInput) Run(ShowThatThereIsMore());
    }

    private IEnumerator<Wait> ShowThatThereIsMore()
    {
        InputController.Instance.LockFor(LockOfHint);
        yield return Wait.Frame;
        list.Turn(list.Count - 1);
        yield return SecondsAtEnd;
        list.Turn(0);
    }

    private void AskToTellFriends()
    {
        if (Node.Shown && StackManager.Instance.IsInFront(Node)) StackManager.Instance.SpawnUIScreen("WayToSupportShare");
    }

    private void OnThing(ShopThing thing) =>
        Press(() => StackManager.Instance.SpawnUIScreen("ShopItemBuyConformationPopup")?.Get<InvitationPopup>()?.UrlOpen = thing.Page.Address);
}

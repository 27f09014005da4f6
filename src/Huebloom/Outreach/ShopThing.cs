using Huebloom.Engine;

namespace Huebloom;

/// <summary>Something in the shop window, with its name and picture. It leads to a page outside.</summary>
public sealed class ShopThing : Component
{
    private const string Wrapped = "objects/props/ShoppingBag";

    [Part("Picture")] private Image picture = null!;
    [Part("Name")] private Label label = null!;

    public OutsidePage Page { get; private set; } = new("", "", "", "");

    /// <summary>Puts things on a shelf in the place of those that lie there.</summary>
    public static void Fill(Node shelf, IEnumerable<OutsidePage> pages)
    {
        var content = shelf.Below("Content")!;
        foreach (var old in content.Children.ToList()) old.Destroy();
        foreach (var page in pages) Template.Create("GrownUps/Shop/Thing", content)!.Get<ShopThing>()!.Show(page);
    }

    private void Show(OutsidePage page)
    {
        (Page, Node.Name) = (page, page.Name.Replace('/', '-'));
        picture.Picture = PictureOf(page) ?? World.Pictures.Get(Wrapped);
        page.WriteNameOn(label);
    }

    /// <summary>The pictures of other apps may lie in a pack of their own.</summary>
    private static Picture? PictureOf(OutsidePage page) =>
        page.Picture != "" ? World.Pictures.Get(page.Picture) : AssetDeliveryGoogleController.GetAssetBundleImageForBanner(Path.GetFileName(page.Name));
}

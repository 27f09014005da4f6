using Huebloom.Engine;

namespace Huebloom;

/// <summary>The departments of the shop. Their names begin the names of the pictures, such as objects/market/Fruits-Apple.</summary>
public enum ShopingCartCategory { Fruits, Toys, Vegetables, Food, Chocolates }

/// <summary>What a department has, and what comes onto its shelves next: what is wished for comes soon, and again and again.</summary>
public sealed class ShopGoods
{
    private const string Market = "objects/market/";
    private const int ComesAgain = 8;

    private readonly string[] all;
    private readonly List<string> lstChainItems = [];

    public ShopGoods(ShopingCartCategory department) => all =
        [.. World.Current.Pictures.Paths.Where(path => path.StartsWith(Market + Prefix(department), StringComparison.OrdinalIgnoreCase)).Select(ValueOf).Order()];

    /// <summary>What Pipkin wishes for.</summary>
    public string Wish { get; private set; } = "";

    public static string ValueOf(string path) => path[(path.LastIndexOfAny(['/', '-']) + 1)..];

    public static Picture? PictureOf(string value) =>
        World.Current.Pictures.Get(World.Current.Pictures.Paths.First(path => path.StartsWith(Market, StringComparison.OrdinalIgnoreCase) && ValueOf(path) == value));

    private static string Prefix(ShopingCartCategory department) => department == ShopingCartCategory.Toys ? "Toy " : department + "-";

    /// <summary>Another wish than those before; something that the child sees already, if it can be.</summary>
    public void WishAnew(ICollection<string> before, IEnumerable<string> inSight)
    {
        string[] others = [.. all.Except(before)], seen = [.. others.Intersect(inSight)];
        if (seen.Length > 0) others = seen;
        Wish = others.Pick();
        lstChainItems.Clear();
    }

    /// <summary>What the next free place of a shelf shows.</summary>
    public string Next()
    {
        if (lstChainItems.Count == 0) Refill();
        string next = lstChainItems[0];
        lstChainItems.RemoveAt(0);
        return next;
    }

    private void Refill()
    {
        lstChainItems.AddRange(all.Where(value => value != Wish));
        lstChainItems.Shuffle();
        lstChainItems.Insert(World.Current.Random.Next(3), Wish);
        for (int i = 0; i < lstChainItems.Count; i += ComesAgain) lstChainItems.Insert(i, Wish);
    }
}

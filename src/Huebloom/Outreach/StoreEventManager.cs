using Huebloom.Engine;

namespace Huebloom;

/// <summary>Where the game is offered, families read what is new in it. Whoever follows such a link finds it open at home, once.</summary>
public static class StoreEventManager
{
    private static readonly string[] Events =
    [
        "newstickers", "newstamps", "woodentoys", "fishingmode", "eastertheme", "mothersday", "slidegarden", "chocolateday",
        "hammermode", "colorcarmode", "backtoschool", "dabbetingarden", "fillthecolor", "memorymatchcolor", "memorymatchshape",
    ];

    private static readonly Shared<string> myEventName = new("");

    public static bool IsWaiting => myEventName.Value != "";

    /// <param name="url">The name stands behind its first "=". Any other link changes nothing.</param>
    public static void onDeepLinkActivated(string url)
    {
        if (url.Split('=') is not [_, var name, ..]) return;
        if (!Events.Contains(name))
        {
            Log.Warning($"There is no event {name}");
            return;
        }
        myEventName.Value = name;
        MainScreen.Present?.OpenStoreEventSoon();
    }

    /// <summary>Tells the event and forgets it.</summary>
    public static string Take()
    {
        string name = myEventName;
        myEventName.Value = "";
        return name;
    }
}

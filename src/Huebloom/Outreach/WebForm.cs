using Huebloom.Engine;

namespace Huebloom;

/// <summary>Sends what a grown-up has written to the makers of the game, and says whether it arrived.</summary>
public static class WebForm
{
    public static void Send(string path, string feedback, string language, Action<bool> answer)
    {
        var device = World.Current.Device;
        if (!device.IsOnline || !Uri.TryCreate(Addresses.Of("messages") + path, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps)
        {
            answer(false);
            return;
        }
        KeyValuePair<string, string>[] fields =
        [
            new("feedback", feedback), new("appname", "Huebloom"), new("language", language == "" ? "EN" : language),
            new("appversion", Game.Version), new("platform", "Google"),
        ];
        device.System.Send(address, fields, hasArrived => device.TakeOver(() => answer(hasArrived)));
    }
}

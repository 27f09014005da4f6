/*
 * Drives a test game through the delivery controller, for the founder's speech and for banner
 * pictures, with pack sources that the tests swap in. In both tests a list first collects what the
 * controller's event tells, then the pack is asked for, and Play lets game time run so that the
 * request can end. The order of the collected values shows how each attempt went.
 */
using System.Text;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Content;

/// <summary>What is fetched only when a grown-up asks for it.</summary>
public sealed class GrownUpPackTests : IDisposable
{
    private readonly TestGame game = new();

    private Player Player => game.Player;

    private static AssetDeliveryGoogleController Delivery => AssetDeliveryGoogleController.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_founder_is_heard_as_soon_as_the_message_is_here()
    {
        var told = new List<string>();
        AssetDeliveryGoogleController.OnDownloadSpeechAssetBundle.Add(told.Add);
        PackStore.Instance.Source = new FarFolder();
        Player.World.Device.Online = false;
        // Nothing else here asks for the speech pack, so the question itself sets off the fetch.
        // Asked offline, it leaves the listeners untold.
        Assert.False(Delivery.IsSpeechBundleDownloaded());
        Player.Play(1);
        Assert.Empty(told);
        Player.World.Device.Online = true;
        Assert.False(Delivery.IsSpeechBundleDownloaded());
        // No game time passes between the question and the cut, so the request is still open when
        // the connection goes. It ends with an empty name and the popup.
        Player.World.Device.Online = false;
        Player.Play(1);
        Assert.Equal(("", "NoInternetConnectionErrorPopup"), (Assert.Single(told), Player.Top));
        Player.World.Device.Online = true;
        Assert.False(Delivery.IsSpeechBundleDownloaded());
        Player.Play(1);
        Assert.Equal(["", "speechfounder"], told);
        Assert.True(Delivery.IsSpeechBundleDownloaded());
        Assert.True(AssetDeliveryGoogleController.GetAssetBundleSoundForSpeech("Speech_0").Length > 1);
    }

    [Fact]
    public void Pictures_of_a_pack_that_arrives_are_seen_at_once()
    {
        var told = new List<bool>();
        AssetDeliveryGoogleController.OnBannerBundleDownloadStatus.Add(told.Add);
        Delivery.Run(Delivery.LoadBannerBundle());
        Player.Play(0.2);
        Assert.Null(AssetDeliveryGoogleController.GetAssetBundleImageForBanner("Blocks"));
        // The file is called blocks but asked for as Blocks, so case must not matter. The width of
        // 300 comes from the viewBox.
        byte[] zip = SlowStore.Zip(["pictures/banners/blocks.svg"], Encoding.UTF8.GetBytes("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 300 200'><rect width='300' height='200'/></svg>"));
        PackStore.Instance.Source = new PackFolder(SlowStore.Write(Path.Combine(game.Folder, "store"), ("moreappsbanner", zip)));
        Delivery.Run(Delivery.LoadBannerBundle());
        Player.Play(0.5);
        Assert.Equal([false, true], told);
        Assert.Equal(("blocks", 300), (AssetDeliveryGoogleController.GetAssetBundleImageForBanner("Blocks")!.Name, AssetDeliveryGoogleController.GetAssetBundleImageForBanner("Blocks")!.Width));
        Assert.Null(AssetDeliveryGoogleController.GetAssetBundleImageForBanner("Nobody"));
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Holds what screens stand on: the canvases, the home menu, the backgrounds of the games and the notices.</summary>
public sealed partial class GameUIController : Singleton<GameUIController>
{
    /// <summary>The season of the year in the game; it is always the regular one.</summary>
    public enum Themes { Regular, PipkinRoomHalloween, ChristmasTheme, WinterTheme, SpringTheme, EasterTheme, EnvironmentDayTheme }

    public static readonly Shared<Themes> ActiveTheme = new(Themes.Regular);

    public const float storageReuiredPipkinGarden = 500;

    [Part] public Node UICanvas = null!;
    [Part] public Node ExitToast = null!;
    [Part] public Node ConnectionErrorToast = null!;
    [Part] public Node ChangeUserSuccessPopup = null!;
    [Part("MainScreen")] public Node MainMenu = null!;
    [Part("GamePlayBg")] public Node GamePlayBG = null!;
    [Part("GamePlayBg_Revamp")] public Node GamePlayNewBG = null!;
    [Part("GamePlayLandscape/Scenery")] private Node Landscape = null!;

    // The part of the screen that a notch takes, for screens that make room for it.
    public bool isNotchDevice { get; set; }
    public bool isAfterNotchInSplitPotrait { get; set; }
    public bool BothSideNotch { get; set; }
    public int NotchOrientation { get; set; }
    public float NotchDifference { get; set; }

    public static string GetPersistentPath => World.Files.Folder;

    /// <summary>There is a computer to tell friends with.</summary>
    public bool IsNativeShareEnable => !World.Device.IsCarDisplay;

    public static bool IsMessageForAdultsEnable => ConstantData.GetCurrentLocal is not ("SL" or "IW" or "ET" or "EU" or "SQ");

    public static bool IsWoodenToysAavailable => ConstantData.WoodenToyButtonVisibility;

    /// <summary>Hides the change between a game and the home menu behind Pipkin's loading screen. What comes next is painted as soon as the leaves are closed.</summary>
    public void ShowLeaves(params Node[] next)
    {
        MainScreen_Pipkin.Instance.OnLoadingScreen();
        CallLater(() =>
        {
            World.TellCovered();
            Array.ForEach(next, Graphic.Prepare);
        }, 0.5f, nameof(ShowLeaves));
    }

    /// <summary>A screen with many pictures of its own has gone, such as a film: the computer gets their memory back.</summary>
    public void GiveMemoryBack()
    {
        World.Pictures.GiveBack();
        CallAnew(() =>
        {
            World.Pictures.GiveBack();
            World.TellCovered();
        }, 0.25f, nameof(GiveMemoryBack));
    }

    /// <summary>What stands behind a game, those in front last.</summary>
    public Node[] BehindGame(GameBackground background) => background switch
    {
        GameBackground.Meadow => [GamePlayBG, Landscape],
        GameBackground.Clouds => [GamePlayNewBG, Landscape],
        _ => [],
    };

    /// <summary>Says for a moment that another child plays now.</summary>
    public void OnSuccessUserChange()
    {
        ChangeUserSuccessPopup.Active = true;
        var contain = ChangeUserSuccessPopup.Child("Contain") ?? Node.Nothing;
        World.Tweens.Stop(contain);
        contain.Alpha = 1;
        contain.FadeTo(0.3f, 0.8f).After(0.8f).WhenDone(() =>
        {
            ChangeUserSuccessPopup.Active = false;
            contain.Alpha = 1;
        });
    }

    /// <summary>How a pressed button gives way: a little smaller, then up and wide, then back.</summary>
    public void Object_Scale_Animation(Node thisTransform, float SetDelay = 0) => Object_Scale_AnimationWithScaleDaynemic(thisTransform, 1, SetDelay);

    public void Object_Scale_AnimationWithScaleDaynemic(Node thisTransform, float defaultScaleVal, float SetDelay) =>
        thisTransform.ScaleTo(defaultScaleVal - 0.04f, 0.05f).After(SetDelay).WhenDone(() =>
        {
            Sequence.Of(thisTransform, () => thisTransform.ScaleYTo(defaultScaleVal + 0.1f, 0.07f), () => thisTransform.ScaleYTo(defaultScaleVal, 0.18f));
            Sequence.Of(thisTransform, () => thisTransform.ScaleXTo(defaultScaleVal + 0.07f, 0.15f), () => thisTransform.ScaleXTo(defaultScaleVal, 0.1f));
        });

    /// <summary>Runs an action when a pressed button has had its time: 0.35 seconds after the delay.</summary>
    public Tween Popup_Open_Delay(Node thisTransform, float SetDelay, Action? open) =>
        Tween.Wait(0.35f).On(thisTransform).After(SetDelay).WhenDone(() => open?.Invoke());

    public static List<string> StringToListConvert(string str, char seperator) => [.. str.Split(seperator, StringSplitOptions.RemoveEmptyEntries)];

    public static string ListToStringConvert(List<string> lstNew, char seperator) => string.Join(seperator, lstNew);

    public static bool ISRunningLowMemory(float requiredSpace)
    {
        long free = World.Device.System.FreeMegabytes;
        Log.Info($"External path|{GetPersistentPath}|::availableBytesInMB:|{free} | {requiredSpace}");
        return free < requiredSpace;
    }
}

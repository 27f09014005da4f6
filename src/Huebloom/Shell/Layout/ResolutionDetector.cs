using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The shapes of windows that layouts know. The numbers are not in the order of the shapes.</summary>
public enum ScreenType { BelowExtraTallFold6, ExtraTallFold6, ExtraTall, Tall, Wide, ExtraWide, Normal, NormalTall }

/// <summary>Watches the window's size, says which shape it has and puts bars beside the picture where the shape is too odd.</summary>
public sealed class ResolutionDetector : Singleton<ResolutionDetector>, IResized, IAppEvents
{
    private const float NotchWidth = 10;

    /// <summary>The window has another size, in pixels.</summary>
    public static readonly SharedEvent<Vector2> OnResolutionChangedEvent = new();

    /// <summary>A rectangle over the whole screen and its child that keeps clear of a notch.</summary>
    [Part] public Node _NotchMain = null!;
    [Part] public Node _NotchCHild = null!;
    private Vector2 currentResolution;
    private Node? GamePause;

    /// <summary>The pause popup is shown: games take no touches.</summary>
    public bool GamePauseEnable => GamePause.Alive();

    public float AspectRatio { get; private set; } = 1.5f;

    public ScreenType screenType { get; private set; }

    private static Vector2 WindowSize => new(World.Device.Width, World.Device.Height);

    protected override void OnCreate()
    {
        CalculateAspectRation();
        Letterbox.Fit();
    }

    protected override void OnEnable() => Hear(StackManager.OnScreenStatusUpdatedEvent, OnScreen);

    protected override void OnStart()
    {
        CallLater(GetNotchInfo, 0.5f);
        currentResolution = WindowSize;
        CallRepeatedly(CheckResolution, 0.2f, 0.4f);
    }

    /// <summary>The name of a shape by width through height.</summary>
    public static ScreenType TypeOf(float aspect, bool isMultiWindow) => aspect switch
    {
        < 1.05f => ScreenType.BelowExtraTallFold6,
        < 1.2f when isMultiWindow => ScreenType.ExtraTallFold6,
        <= 1.35f => ScreenType.ExtraTall,
        <= 1.5f => ScreenType.Tall,
        <= 1.65f => ScreenType.NormalTall,
        < 2 => ScreenType.Normal,
        < 2.2f => ScreenType.Wide,
        _ => ScreenType.ExtraWide,
    };

    public void CalculateAspectRation()
    {
        AspectRatio = WindowSize.X / WindowSize.Y;
        screenType = TypeOf(AspectRatio, World.Device.IsMultiWindow);
        GetNotchInfo();
    }

    public void CheckResolution()
    {
        if (WindowSize != currentResolution) CheckResolutionManually();
    }

    public void CheckResolutionManually()
    {
        currentResolution = WindowSize;
        CalculateAspectRation();
        OnResolutionChangedEvent.Raise(currentResolution);
    }

    public void Resized() => Letterbox.Fit();

    /// <summary>Tells the screens how much room a notch takes, and on which side.</summary>
    public void GetNotchInfo()
    {
        if (!_NotchMain.Alive() || !_NotchCHild.Alive()) return;
        var ui = GameUIController.Instance;
        ui.NotchDifference = Math.Abs(_NotchMain.Size.X - _NotchCHild.Size.X);
        ui.isNotchDevice = ui.NotchDifference >= NotchWidth;
        ui.isAfterNotchInSplitPotrait |= ui.isNotchDevice;
        bool right = _NotchCHild.AnchorMax.X < 1, left = _NotchCHild.AnchorMin.X > 0;
        ui.BothSideNotch = right && left;
        ui.NotchOrientation = right ? 1 : left ? -1 : 0;
    }

    public void Paused(bool paused)
    {
        if (!paused) CallLater(CheckResolutionManually, 0.3f);
    }

    public void Focused(bool focused)
    {
        if (focused) CallLater(CheckResolutionManually, 0.3f);
    }

    /// <summary>Shows the pause popup, once. Controls on templates may ask for it.</summary>
    public void CheckForPauseGame()
    {
        if (GamePauseEnable) return;
        GamePause = Template.Create("Prefabs/GamePausePopup", GameUIController.Instance.UICanvas);
        if (GamePause != null) ExtentionMenthods.OnWindowSpawned(GamePause);
    }

    public void ResumeGame()
    {
        if (!GamePauseEnable) return;
        GamePause!.Destroy();
        World.Clock.Speed = 1;
    }

    // A screen on a canvas that never changes lays itself out anew as it opens.
    private void OnScreen(bool opened, string name)
    {
        if (opened && Surroundings.Present is { FixedCanvas: true }) CheckResolutionManually();
    }
}

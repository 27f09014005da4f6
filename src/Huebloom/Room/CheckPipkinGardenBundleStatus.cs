using Huebloom.Engine;

namespace Huebloom;

/// <summary>The door to the garden. Its star is there until a child has been outside; a garden that is not here yet is fetched first.</summary>
public sealed class CheckPipkinGardenBundleStatus : Button
{
    /// <summary>Key of the device: 1 once somebody went out.</summary>
    public const string WasOutside = "ISPipkinGardenOpen";

    private const string Garden = "NewActivityVx";
    private const float SecondsToSeeDoor = 0.4f, SecondsOfLight = 0.3f;

    [Part("Icons")] private PackIcons icons = null!;
    [Part("Pipkin")] private PipkinRoomCharacterAnimations pipkin = null!;

    /// <summary>The light that falls in through the door.</summary>
    [Part] private Node _whiteTransition = null!;

    protected override void OnCreate() => icons.Pack = AssetDeliveryGoogleController.PipkinGardenBundle;

    protected override void OnEnable()
    {
        icons.Show(World.Keys.GetInt(WasOutside) == 0);
        if (!icons.IsHere && icons.CanFetch) icons.Fetch(isWanted: false);
    }

    protected override void OnClick()
    {
        if (!pipkin.ButtonsClickble || !InputController.Press(1)) return;
        if (!icons.IsReady() || !pipkin.Hold(RoomHolder.Walk)) return;
        Node.Get<Skeleton>()?.Do("Door");
        Run(SpawnnewVxScreen());
    }

    private IEnumerator<Wait> SpawnnewVxScreen()
    {
        StackManager.Instance.Prepare(Garden);
        yield return SecondsToSeeDoor;
        World.Keys.Set(WasOutside, 1);
        BgmusicChange.instance?.FadeTo(0, SecondsOfLight);
        _whiteTransition.Active = true;
        yield return _whiteTransition.ScaleTo(50, SecondsOfLight).Ease(Ease.Linear);
        StackManager.Instance.ReplaceScreen(Garden);
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Says whether touches and keys may act now, and turns Escape into the back event.
/// The latest lock decides when input returns, even if it is shorter. Locks count real time.
/// </summary>
public sealed class InputController : Singleton<InputController>, IEachFrame
{
    private static readonly Shared<bool> _canInput = new(true);

    /// <summary>While the home screen gets ready nothing can be touched, whatever the lock says.</summary>
    public static readonly Shared<bool> isLoading = new(false);

    /// <summary>An Escape that the screen on top may act on.</summary>
    public static readonly SharedEvent OnBackButtonPressedEvent = new();

    private Node? lockOwner;

    public static bool canInput => !isLoading && _canInput && !LoadingScreen_Vx.IsClosed;

    /// <summary>
    /// A button was pressed. Where it may act, it answers with a click or as told, nothing else can be pressed for a while, and it acts:
    /// <c>if (!InputController.Press()) return;</c>
    /// </summary>
    public static bool Press(float seconds = 0.5f, Action? answer = null)
    {
        if (!canInput) return false;
        (answer ?? AudioManager.Instance.PlayButtonClickSound)();
        Instance.LockFor(seconds);
        return true;
    }

    public void DisableInputForDelay(float delay) => Lock(delay, controlsToo: true);

    /// <summary>The controls still hear touches and keys; their handlers ask <see cref="canInput"/>.</summary>
    public void DisableInputForDelayKeyboard(float delay) => Lock(delay, controlsToo: false);

    /// <summary>The lock that fits how the game is played now: with keys or with fingers.</summary>
    public void LockFor(float delay) => Lock(delay, controlsToo: !KeyboardNavigationController.isKeyBoardNavigation);

    /// <summary>
    /// Locks without a timer. The lock belongs to the screen on top, goes on to a screen that is opened under it
    /// and ends at the latest when its screen goes.
    /// </summary>
    public void DisableInput()
    {
        StopTask(nameof(EnableInputAfterDelay));
        _canInput.Value = false;
        World.Input.Locked = true;
        lockOwner = StackManager.Instance.PeekScreen();
    }

    public void EnableInput()
    {
        StopTask(nameof(EnableInputAfterDelay));
        Unlock();
    }

    /// <summary>There is something to press: a lock without a timer ends.</summary>
    public void EndLock()
    {
        if (lockOwner != null) EnableInput();
    }

    /// <summary>A screen was opened: a lock without a timer is its own from now on.</summary>
    internal void HandLockTo(Node screen)
    {
        if (lockOwner != null) lockOwner = screen;
    }

    public void EachFrame()
    {
        if (lockOwner is { Shown: false }) EnableInput();
        if (World.Input.WentDown(Key.Escape)) OnEscape();
    }

    private void Lock(float delay, bool controlsToo)
    {
        _canInput.Value = false;
        World.Input.Locked = controlsToo;
        lockOwner = null;
        RunAnew(EnableInputAfterDelay(delay), nameof(EnableInputAfterDelay));
    }

    private IEnumerator<Wait> EnableInputAfterDelay(float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        Unlock();
    }

    private void Unlock()
    {
        _canInput.Value = true;
        World.Input.Locked = false;
        lockOwner = null;
    }

    private void OnEscape()
    {
        bool connectionLost = AssetDeliveryGoogleController.calledFromInternetError;
        if (!connectionLost && !(canInput && OnBackButtonPressedEvent.HasListeners)) return;
        if (ScreenManager.Instance.IsWayHomeClosed) Log.Error("Not Destoryting the Screen");
        else OnBackButtonPressedEvent.Raise();
    }
}

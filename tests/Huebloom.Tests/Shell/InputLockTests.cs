/*
 * Checks how InputController locks input and what frees it: the end of a delay, a new lock, or the
 * closing of a screen. Each test has its own game at home and works on the controller's single
 * instance. SecondsUntilFree plays the game on until input is free and so turns a lock into a
 * duration that can be compared.
 */
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>When touches and keys may act again.</summary>
public sealed class InputLockTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private static InputController Lock => InputController.Instance;

    public void Dispose() => game.Dispose();

    private double SecondsUntilFree()
    {
        double begin = Player.Seconds;
        // A lock that still holds after five seconds counts as infinite, so endless locks can be
        // compared like the others.
        return Player.PlayUntil(() => InputController.canInput, 5) ? Player.Seconds - begin : double.PositiveInfinity;
    }

    [Fact]
    public void The_latest_lock_decides_when_input_returns()
    {
        Lock.DisableInputForDelay(2);
        Player.Play(0.1);
        // The shorter lock replaces the longer one; if the first still counted, 1.9 seconds would
        // be left.
        Lock.DisableInputForDelay(0.5f);
        Assert.Equal(0.5, SecondsUntilFree(), 0.03);

        Lock.DisableInputForDelay(1);
        // The endless lock also has to cancel the running delay, which would otherwise free input
        // after one second.
        Lock.DisableInput();
        Assert.Equal(double.PositiveInfinity, SecondsUntilFree());
        Lock.DisableInputForDelay(0.3f);
        Assert.Equal(0.3, SecondsUntilFree(), 0.03);

        Lock.DisableInput();
        // A delay of zero frees input within the call, before another frame is played.
        Lock.DisableInputForDelay(0);
        Assert.True(InputController.canInput);
    }

    [Fact]
    public void A_lock_counts_real_time()
    {
        // The game's clock stands still, so a delay counted in game time would not end.
        Player.World.Clock.Speed = 0;
        Lock.DisableInputForDelay(0.5f);
        Assert.Equal(0.5, SecondsUntilFree(), 0.03);
    }

    [Fact]
    public void A_lock_without_end_goes_with_its_screen()
    {
        Lock.DisableInput();
        var popup = StackManager.Instance.SpawnUIScreen("ThanksPopup")!;
        Player.Play(1);
        Assert.False(InputController.canInput);
        popup.Destroy();
        Player.Play(0.1);
        Assert.True(InputController.canInput);
    }

    [Fact]
    public void While_input_is_locked_neither_fingers_nor_Escape_do_anything()
    {
        StackManager.Instance.SpawnUIScreen("QuitConformPopup");
        Player.Play(1);
        Lock.DisableInputForDelay(1);
        Player.Tap("Btn-Yes");
        Player.Key(Key.Escape);
        // 0.7 seconds is enough for a tap on Yes to act, yet it is still within the lock of one
        // second.
        Player.Play(0.7);
        Assert.Equal(("QuitConformPopup", false), (Player.Top, Player.World.Quit));
        // Loading blocks keys by itself, even after the lock is lifted.
        InputController.isLoading.Value = true;
        Lock.EnableInput();
        Player.Key(Key.Escape);
        Assert.Equal("QuitConformPopup", Player.Top);
        InputController.isLoading.Value = false;
        Player.Key(Key.Escape);
        Assert.Equal("MainScreen", Player.Top);
    }
}

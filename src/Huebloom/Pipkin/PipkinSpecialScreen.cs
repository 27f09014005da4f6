using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin's show between two levels: he performs one of his three acts, and the game goes on by itself.</summary>
public sealed class PipkinSpecialScreen : Component
{
    [Part] private Node Stage = null!;

    protected override void OnStart()
    {
        BgmusicChange.instance?.StopBackgroundForFunActivities();
        Run(StartPipkinAnimation());
    }

    private IEnumerator<Wait> StartPipkinAnimation()
    {
        InputController.Instance.DisableInput();
        var lion = GamePlay_Lion.Instance;
        lion?.DanceReverse();
        yield return 1;
        lion?.SideStepOut(0);
        yield return 0.5f;
        var loan = MainScreen_Pipkin.Instance.Lend(Stage, NextAct());
        yield return loan.Pipkin.Perform();
        if (loan.Gone) yield break; // he was called away: this game is being left
        loan.GiveBack();
        lion?.SideStepIn(0);
        yield return Node.FadeTo(0, 0.5f);
        InputController.Instance.EnableInput();
        ScreenManager.Instance.OnCloseButtonPressed();
    }

    private static _PipkinState NextAct() => ScreenManager.Instance.NextShow() switch
    {
        1 => _PipkinState.PeekBoo,
        2 => _PipkinState.BalloonRelease,
        _ => _PipkinState.Jump,
    };
}

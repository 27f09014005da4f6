using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// The friends at home: who stands where, and when they begin to live.
public sealed partial class MainScreen
{
    /// <summary>Where Dabbet looks in while a child chooses a game.</summary>
    [Part] public Node Left_Bottom_Corner = null!;

    /// <summary>Pipkin wakes up, once, half a second after the start.</summary>
    private static void LionMoveAnimation() => LionSpineMainScreenController.Instance?.MainLionWakeAnimation();

    /// <summary>The friends come by in turn, unless the family is still choosing its language.</summary>
    public void CharacterIntroShow()
    {
        if (SelectLangugaeFromSystemLangaugeController.Present is { IsShowHelpWhenGameStart: false }) CharacterIntroController.Instance.StartAnimationFromMainScreen();
    }

    /// <summary>Dabbet is back behind the doors.</summary>
    private static void ShowRabbitAtHome()
    {
        CharacterIntroController.Present?.BreakOff();
        if (RabbitMoving.instance is not { } rabbit) return;
        rabbit._isRabbitMoveOutSide = false;
        rabbit.MoveDabbet(rabbit.BehindTheDoors);
        rabbit.AnimateDabbet("Idle");
    }

    /// <summary>Dabbet stands beside the games of a view.</summary>
    private static void ShowRabbitBesideGames()
    {
        if (RabbitMoving.instance is not { } rabbit) return;
        rabbit._isRabbitMoveOutSide = true;
        rabbit.MoveDabbet(rabbit.BesideTheGames);
    }

    /// <summary>Lets a friend who comes by look in, once she has left the place where she stood.</summary>
    public void characterInMainScreen(Node characterObject, string AnimationPlaceName)
    {
        if (AnimationPlaceName.Trim() != Left_Bottom_Corner.Name) return;
        characterObject.SetParent(Left_Bottom_Corner);
        characterObject.MoveTo(new Vector2(-45, -60), 0.2f).After(RabbitMoving.SecondsToStepAside);
    }
}

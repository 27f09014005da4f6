using Huebloom.Engine;

namespace Huebloom;

/// <summary>What is left of the rabbit below the corner of the games: she never comes up, but her count of finished things and her flag go on.</summary>
public static class RabbitBottomGamePlay
{
    /// <summary>A rabbit is on her way across the screen: no second one comes.</summary>
    public static readonly Shared<bool> isRabbitInScreen = new(false);

    /// <summary>First things finished on boards since the last fresh start.</summary>
    public static readonly Shared<int> CountForJumpAndBoard = new(0);

    /// <summary>The first thing of a board is in its place. Every second time the count starts afresh, unless a rabbit is on her way.</summary>
    public static void RabbitBottomCompleteRandom()
    {
        CountForJumpAndBoard.Value++;
        if (CountForJumpAndBoard % 2 == 0 && !isRabbitInScreen) CountForJumpAndBoard.Value = 0;
    }
}

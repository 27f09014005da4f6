using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Dabbet looks in from the corner of a view with games, says who she is, and slides away.</summary>
public sealed class MainScreenRabbitIntro : HomeRabbit
{
    private Vector2 outOfSight;
    private int currentAnimationCount;

    protected override void OnCreate() => outOfSight = Node.Position;

    public void startRabbitAnimation()
    {
        currentAnimationCount = 0;
        Play("Entry");
    }

    protected override void AfterAnimation(string ended)
    {
        switch (currentAnimationCount++)
        {
            case 0: Play("Intro"); break;
            case 1: Play("Entry"); break;
            case 2: End(); break;
        }
    }

    private void End()
    {
        Body.Player.Clear();
        CharacterIntroController.Instance.AgainCounterForAnimation();
        Node.TurnTo(0, 0.15f).Ease(Ease.InQuad);
        Node.MoveTo(outOfSight, 0.2f).Ease(Ease.InQuad).WhenDone(Node.Destroy);
    }
}

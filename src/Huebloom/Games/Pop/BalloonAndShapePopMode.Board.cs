/*
 * Runs the end of a round, from the full ring to the next board. BoardParticle clears the sky,
 * waits while BringBoard carries the big balloon over, names it and, if no touch comes, bursts it.
 * A touch reaches blastBoardBalloon through OnTouched, and the balloon's IsDown lets only the
 * first of the two through.
 */
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// The ring is full: the board comes, and the big balloon with it.
public sealed partial class BalloonAndShapePopMode
{
    private const float OnBoard = 1.5f;

    [Part] private Node WoodenBg = null!, confetti_numbers = null!;
    [Part("BlastObj")] private Image woodenBlastBalloonObj = null!;

    private IEnumerator<Wait> BoardParticle()
    {
        sky.Stop();
        yield return 1.1f;
        yield return Run(sky.BlastAll());
        yield return 0.2f;
        Lion.setSideEntryFlagDisable();
        yield return 0.3f;
        Lion.SideStepIn(0);
        yield return Run(BringBoard());
        NameIt();
        yield return 1;
        Lion.LionAnimationForBalloonMode();
        yield return 4;
        blastBoardBalloon();
    }

    private IEnumerator<Wait> BringBoard()
    {
        // Hides the surprise, which would otherwise show before the balloon bursts.
        woodenBlastBalloonObj.Node.Alpha = 0;
        WoodenBg.Active = true;
        WoodenBg.Play("Come");
        yield return 0.5f;
        var balloon = CornderBalloonObj.Node;
        // The balloon keeps its place on the screen, but its position now counts from the board,
        // so the move below ends at (0, 24) there.
        balloon.SetParent(WoodenBg, keepScreenPlace: true);
        ring.Node.Play("Leave");
        balloon.ScaleTo(OnBoard, 0.7f);
        yield return balloon.MoveTo(new Vector2(0, 24), 0.7f);
        balloon.PunchScale(new Vector2(0.3f), 0.5f, swings: 3);
        Play(objectMoveToBoard);
        // Set last, because a press on a balloon that is not IsDown is ignored: no touch can burst
        // it on the way.
        CornderBalloonObj.IsDown = true;
    }

    private void NameIt()
    {
        title.setTextWithID(kinds.Asked.TextId);
        HeaderBrush.Node.Play("BrushDown");
        confetti_numbers.Active = true;
        Narrator.Say(kinds.Asked.Name);
    }

    // The child touches it, or it can't wait any longer.
    private void blastBoardBalloon()
    {
        if (!CornderBalloonObj.IsDown) return;
        Play(correntBlastSound);
        // This clears IsDown, so the timed call that follows a touch returns at once.
        CornderBalloonObj.DistroyMe();
        woodenBlastBalloonObj.Picture = kinds.Surprise();
        woodenBlastBalloonObj.TakeNaturalSize();
        woodenBlastBalloonObj.Node.FadeTo(1, 0.3f);
        woodenBlastBalloonObj.Node.Scale = new Vector2(0.4f);
        woodenBlastBalloonObj.Node.ScaleTo(isColorPopMode ? 1.3f : 1, 0.8f).Ease(Ease.OutBack);
        BgmusicChange.instance?.TaskComplete();
        Frame.ShowNext(60, 0.7f);
    }

    protected override IEnumerator<Wait> ClearBoard()
    {
        HeaderBrush.Node.Play("BrushUp");
        WoodenBg.Play("Go");
        yield break;
    }

    protected override IEnumerator<Wait> NextBoard()
    {
        yield return 2.5f;
        confetti_numbers.Active = false;
    }
}

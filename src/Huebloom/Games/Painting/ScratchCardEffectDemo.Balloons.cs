/*
 * Runs the last stage of a picture: balloons rise, the child pops them, and those left pop after a
 * wait. WaveAnimTopObj resets the counters and starts the wait, and each tap asks for it anew.
 * Taps and the timed ending both burst balloons through Pop, and IdleBlastBallon closes the level
 * even when none are left.
 */
using Huebloom.Engine;

namespace Huebloom;

// Four balloons of the painted colour come up. The child pops them; those that it leaves pop by themselves.
public sealed partial class ScratchCardEffectDemo
{
    private const float Patience = 5;

    [Part] public Clip? BallonApperSound;
    [Part] public Clip[] BallonBlastSound = [];
    private readonly int[] blots = [1, 2, 3, 4];
    /// <summary>
    /// BlastCount counts every pop and picks sound and blot; UserBlastCount counts taps alone.
    /// </summary>
    private int BlastCount, UserBlastCount;

    private IEnumerator<Wait> WaveAnimTopObj()
    {
        (BlastCount, UserBlastCount) = (0, 0);
        blots.Shuffle();
        InputController.Instance.DisableInput();
        foreach (var balloon in Board.Balloons)
        {
            balloon.Rise(painting.Colour);
            Play(BallonApperSound);
            yield return 0.2f;
        }
        Board.ShowTitle(LocaleManager.Instance.GetTextFromID(painting.Colour));
        CallAnew(BlastAllBallon, Patience);
        yield return 0.55f;
        InputController.Instance.EnableInput();
        if (Help.IsDue) Help.PointAt(Board.Balloons[0].Node);
    }

    private void TapOnBallon(PaintBalloon balloon)
    {
        Pop(balloon);
        Narrator.Name(painting.Colour);
        // Read before it is raised, a count of 0, 1 or 2 gives animation 1, 2 or 3; a fourth tap
        // gets none.
        if (UserBlastCount < 3) Lion.MotivateAnimation(UserBlastCount + 1);
        UserBlastCount++;
        CallAnew(BlastAllBallon, Board.Balloons.Any(other => other.IsWhole) ? Patience : 0.2f);
    }

    private void Pop(PaintBalloon balloon)
    {
        EndHelp();
        Play(BallonBlastSound[BlastCount % BallonBlastSound.Length]);
        // The shuffled blots give each number from 1 to 4 once a round; a fifth pop would run past
        // the array.
        balloon.Burst(blots[BlastCount++]);
    }

    // The first picture is done: from now on the colours take turns.
    private void EndHelp()
    {
        // Without this check every later pop would set the colour turn back to 1.
        if (!Help.IsDue) return;
        Help.Done();
        Painting.GoOnWith(1);
    }

    private void BlastAllBallon() => Run(IdleBlastBallon());

    /// <summary>What is left pops one after another, and the level is done.</summary>
    private IEnumerator<Wait> IdleBlastBallon()
    {
        InputController.Instance.DisableInput();
        if (Board.Balloons.Any(balloon => balloon.IsWhole)) Narrator.Name(painting.Colour);
        foreach (var balloon in Board.Balloons)
        {
            if (!balloon.IsWhole) continue;
            Pop(balloon);
            yield return 0.5f;
        }
        InputController.Instance.EnableInput();
        Celebrate();
        yield return 1.7f;
        Board.Title.Play("HeaderAnim");
        yield return 2.2f;
        Frame.ShowNext();
    }
}

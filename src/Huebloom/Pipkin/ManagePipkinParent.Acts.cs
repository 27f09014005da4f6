using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// What Pipkin performs between two levels. An act begins and ends with him out of sight, below the stage that he is lent to.
// What stands on the stage for an act alone is an object named after it.
public sealed partial class ManagePipkinParent
{
    private const float Floor = -260, OutOfSight = -900;

    [Part] public Clip? letshavesomeFun, jump, jumpLocalize, Big_Ball_1, Big_Ball_2, brush, teethdisplay;
    [Part] public Clip? peekaboo_In, Tummy1, realaseBallon, releaseBalloonlaugh, laughPipkin, BalloonRealeaseSound;
    private int jumpSoundCounter, jumpCounter, BallonPath;

    private Node Scenery => Node.Parent?.Child($"{_currentPipkinState}") ?? Node.Nothing;

    /// <summary>Performs the act that he is lent for.</summary>
    public TimedTask Perform() => act = Run(_currentPipkinState switch
    {
        _PipkinState.PeekBoo => StartPickabooAnimation(),
        _PipkinState.BalloonRelease => StartBalloonReleaseAnimation(),
        _PipkinState.Brush => StartBrushAnimation(),
        _ => StartJumpAnimation(),
    });

    private IEnumerator<Wait> StartJumpAnimation()
    {
        yield return SlideIn(0);
        if (LocaleManager.IsEnglish)
        {
            PlayClip(letshavesomeFun);
            yield return Do("Intro/Pk_Lets_Jump");
        }
        else PlayClip(jumpLocalize, 0.3f);
        yield return Do("Intro/Pk_Jump_Jump_Jump_Kangaroo_P");
        for (int round = 0; round < 2; round++)
        {
            if (LocaleManager.IsEnglish) PlayClip(jump, 0.35f);
            yield return Do("Intro/Pk_Jump_Jump_Jump_Kangaroo_Loop");
            yield return 0.2f;
        }
        yield return Do("Intro/Pk_Jump_Jump_Jump_Kangaroo_R");
        yield return SlideOut();
    }

    private IEnumerator<Wait> StartBrushAnimation()
    {
        yield return SlideIn(0);
        PlayClip(brush);
        yield return Do("Intro/Hey friend check out my teeth I brush");
        PlayClip(teethdisplay, 0.3f);
        yield return Do("Intro/Pk_EEE");
        yield return SlideOut();
    }

    /// <summary>He peeks out from behind every bush once, and at the last one he has to laugh.</summary>
    private IEnumerator<Wait> StartPickabooAnimation()
    {
        Node.Scale = new Vector2(1.8f);
        Node.Y = OutOfSight;
        var bushes = Scenery.Children.ToList();
        bushes.Shuffle();
        Scenery.Active = true;
        yield return 1.5f;
        foreach (var bush in bushes)
        {
            float side = bush.LocalPosition.X;
            var (hidden, seen) = (new Vector2(side * 1.1f, -640), new Vector2(side, -245));
            Node.Turn = 14 * Math.Sign(side);
            Node.Position = hidden;
            bush.Play("Rustle");
            yield return 0.35f;
            PlayClip(peekaboo_In);
            yield return Node.MoveTo(seen, 0.4f).Ease(Ease.OutBack);
            PlayClip(SpokenLanguage.ClipOf("pickaboo"), 0.85f);
            yield return Do("Intro/Pk_Peekaboo");
            if (bush == bushes[^1])
            {
                PlayClip(Tummy1);
                yield return Do("Intro/Pipkin_Room_Touch/Touch_Tummy1");
            }
            yield return Node.MoveTo(hidden, 0.4f);
        }
    }

    private IEnumerator<Wait> StartBalloonReleaseAnimation()
    {
        BalloonwithHand.Active = true;
        yield return SlideIn(225 - Node.Parent!.Size.X / 2);
        if (LocaleManager.IsEnglish) yield return Do("Intro/Pk_Release_Balloon");
        else
        {
            PlayClip(releaseBalloonlaugh);
            yield return Do("Intro/Pk_Release_Balloon_Laugh");
        }
        yield return SlideOut();
    }

    private void OnReached(PlayingAnimation playing, string what)
    {
        switch (what)
        {
            case "Play_Audio" when _currentPipkinState == _PipkinState.Jump:
                PlayClip(jumpSoundCounter++ % 3 == 0 ? Big_Ball_1 : Big_Ball_2);
                RaiseDust();
                break;
            case "Hop_Side": Run(PipkinLeftRightMove()); break;
            case "Release": BalloonAnim(); break;
            case "Intro/Lets have some fun": PlayClip(letshavesomeFun); break;
            case "Intro/Release this balloon on the count of three": PlayClip(realaseBallon); break;
            case "Intro/15 One two three": PlayClip(SpokenLanguage.ClipOf("count123")); break;
            case "Intro/Hahaha" or "Intro/Hahaha2": PlayClip(laughPipkin); break;
            default: Reached?.Invoke(what); break;
        }
    }

    // Three hops to the sides; the next three end where these began.
    private IEnumerator<Wait> PipkinLeftRightMove()
    {
        foreach (float side in jumpCounter++ % 2 == 0 ? new[] { 250f, 0, -250 } : [0, 250, 0])
        {
            Node.MoveXTo(side, 0.37f).After(0.08f).Ease(Ease.Linear); // while he is in the air
            yield return 0.589f;
        }
    }

    private void RaiseDust()
    {
        if (Scenery.Child("Dust") is not { } dust) return;
        Scenery.Active = true;
        dust.X = Node.X;
        dust.Get<ParticleEmitter>()?.Restart();
    }

    private void BalloonAnim()
    {
        if (Scenery.Child("Balloon") is not { } balloon) return;
        Scenery.Active = true;
        balloon.ScreenPosition = BalloonwithHand.ScreenPosition;
        BalloonwithHand.Active = false;
        balloon.Play($"release_{BallonPath++ % 2 + 1}");
        PlayClip(BalloonRealeaseSound);
    }

    private Wait Do(string animation)
    {
        var playing = Play(animation);
        return Until(() => playing.Ended || skeleton.Player.Current != playing);
    }

    private Wait SlideIn(float x)
    {
        Node.Scale = new Vector2(1.7f);
        Node.Position = new Vector2(x, Floor);
        return Node.MoveFrom(new Vector2(x, OutOfSight), 0.3f).Ease(Ease.OutBack);
    }

    private Wait SlideOut() => Node.MoveYTo(OutOfSight, 0.3f).Ease(Ease.InCubic);
}

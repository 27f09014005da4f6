using Huebloom.Engine;

namespace Huebloom;

// The third thing is found: the odd one vanishes, the others come together, hear their colour's name and wave.
public sealed partial class SelectColorObj
{
    [Part] public Clip? BoardParticleSound, DissaperSound, Basket1Out, WaveSound;

    private IEnumerator<Wait> BoardParticle()
    {
        CertificatesManager.Instance?.updateCertificateStauts(IsTouchBoard ? 2 : 3);
        board.Odd.IsFound = true;
        yield return 0.95f;
        Celebrate();
        yield return 0.8f;
        RunWithBoard(ComeTogether());
        yield return 1;
        Play(BoardParticleSound);
        ParticleSpawner.Spawn("board_particles", board.BoardImage);
        yield return 4.5f;
        Frame.ShowNext();
    }

    private IEnumerator<Wait> ComeTogether()
    {
        yield return RunWithBoard(RemoveOdd());
        if (board.Basket is { } basket) yield return RunWithBoard(Empty(basket));
        board.Say(CollectTitle.Name(RunningColor));
        yield return Narrator.Say("The color", RunningColor);
        yield return 1;
        yield return RunWithBoard(Wave());
    }

    private IEnumerator<Wait> RemoveOdd()
    {
        Play(DissaperSound);
        board.Odd.Node.Play("ScaleDown");
        yield return 0.25f;
        ParticleSpawner.Spawn("TracingSpineDisable", board.Odd.Place);
        yield return 0.9f;
        board.CloseUp();
        ParticleSpawner.Spawn("white_board_effect", board.BoardImage);
        yield return 0.5f;
    }

    // The first that lies in it comes first.
    private IEnumerator<Wait> Empty(Basket basket)
    {
        Node[] places = [.. board.Right.Select(thing => thing.Place)];
        CollectThing[] things = [.. basket.Things];
        for (int i = 0; i < things.Length; i++)
        {
            things[i].ComeBack(places[i]);
            Play(Basket1Out);
            yield return 0.25f;
        }
        yield return 0.5f;
    }

    // One after the other, three times; then they rest a little.
    private IEnumerator<Wait> Wave()
    {
        while (true)
        {
            AudioManager.PlayAgain(WaveSound);
            for (int wave = 0; wave < 3; wave++)
            {
                foreach (var thing in board.Right)
                {
                    thing.Node.Play("Wave");
                    yield return 0.45f;
                }
                yield return 0.65f;
            }
            yield return IsTouchBoard ? 2.7f : 4;
        }
    }
}

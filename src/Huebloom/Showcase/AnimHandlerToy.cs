using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets the things on a shelf pop in one after another, and answer when they are touched.</summary>
public sealed class AnimHandlerToy : Component
{
    private const float SecondsUntilFirst = 0.3f, SecondsBetween = 0.03f, LockOfTap = 1.5f;

    [Part] public Clip? stickerEntry, stickerClick;

    /// <summary>Makes the answer to a touch slower.</summary>
    public float SpeedMultiplayer { get; set; } = 1;

    /// <summary>Only the things of the first page: whoever turns on at once finds the others in their place.</summary>
    public void PopIn(int seen)
    {
        Node[] things = [.. Node.Children.Take(seen)];
        foreach (var thing in things) thing.Scale = Vector2.Zero;
        Run(ShowOneByOne(things));
    }

    private IEnumerator<Wait> ShowOneByOne(Node[] things)
    {
        yield return SecondsUntilFirst;
        foreach (var thing in things)
        {
            thing.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
            AudioManager.Play(stickerEntry);
            yield return SecondsBetween;
        }
    }

    // Whoever looks at another tab meanwhile finds everything in its place.
    protected override void OnDisable()
    {
        StopAllTasks();
        foreach (var thing in Node.Children)
        {
            World.Tweens.Stop(thing);
            thing.Scale = Vector2.One;
        }
    }

    /// <summary>Only what the child has won can be touched.</summary>
    public void OnClick(ShelfThing touched)
    {
        if (!InputController.canInput) return;
        var thing = touched.Node;
        InputController.Instance.LockFor(LockOfTap);
        var stars = ParticleSpawner.Spawn("toy_back_effect", thing);
        stars.Scale = new Vector2(0.7f);
        AudioManager.Play(stickerClick);
        float pace = SpeedMultiplayer;
        thing.ScaleTo(0.96f, 0.05f * pace).WhenDone(() =>
        {
            Sequence.Of(thing, () => thing.ScaleYTo(1.12f, 0.07f * pace), () => thing.ScaleYTo(1, 0.18f * pace));
            Sequence.Of(thing, () => thing.ScaleXTo(1.2f, 0.15f * pace), () => thing.ScaleXTo(1, 0.1f * pace));
        });
    }
}

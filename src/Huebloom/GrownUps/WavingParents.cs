using Huebloom.Engine;

namespace Huebloom;

/// <summary>Mother and father, who wave to whoever comes, and again now and then.</summary>
public sealed class WavingParents : Component
{
    /// <summary>Seconds until they wave, how long they do so, and how long they rest before the next time.</summary>
    public float First = 0.5f, Waving = 5, Resting = 5;

    [Part] private Skeleton Father = null!;
    [Part] private Skeleton Mother = null!;

    /// <summary>Called each time they begin to wave.</summary>
    public Handler? Greeted { get; set; }

    protected override void OnEnable() => Run(Greet());

    private IEnumerator<Wait> Greet()
    {
        yield return First;
        while (true)
        {
            Play("Hi_Anim");
            Greeted?.Call();
            yield return Waving;
            Play("Idle");
            yield return Resting;
        }
    }

    private void Play(string animation)
    {
        foreach (var parent in new[] { Father, Mother }) parent.Player.Set(animation, loop: true);
    }
}

using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>How much of the fun is over: a little fish swims along a bar, jumps into its bowl, and the bowl shows itself and goes to the large one.</summary>
public sealed class FishingProgress : Component
{
    private const float Large = 3.6f, AsTheOther = 1.74f;

    [Part] private Image filImage = null!;
    [Part] private Node fillObject = null!, ProgressAquarium = null!;
    [Part("ProgressAquarium/Inside")] private Node inside = null!;
    [Part] public Clip? Plop;

    /// <summary>From the bar's beginning to its end.</summary>
    public float Way { get; set; } = 290;

    protected override void OnStart() => Node.Play("Come");

    public IEnumerator<Wait> Show(float part)
    {
        fillObject.MoveXTo(fillObject.X + (part - filImage.Amount) * Way, 0.5f);
        yield return filImage.FillTo(part, 0.5f);
    }

    /// <param name="bowl">The inside of the large bowl, where the little fish lives from now on.</param>
    public IEnumerator<Wait> Finish(Node bowl)
    {
        yield return Run(JumpIn());
        ProgressAquarium.SetParent(Node.Parent, keepScreenPlace: true);
        Node.Play("Go");
        ProgressAquarium.ScaleTo(Large, 0.8f);
        yield return ProgressAquarium.MoveTo(default, 0.8f);
        yield return 0.9f;
        ProgressAquarium.ScaleTo(AsTheOther, 0.7f);
        yield return ProgressAquarium.ScreenMoveTo(bowl.Parent!.ScreenPosition, 0.7f);
        foreach (var old in bowl.Children.ToArray()) old.Destroy();
        fillObject.SetParent(bowl, keepScreenPlace: true);
        ProgressAquarium.Destroy();
        Node.Destroy();
    }

    private IEnumerator<Wait> JumpIn()
    {
        fillObject.SetParent(inside, keepScreenPlace: true);
        fillObject.ScaleTo(new Vector2(-0.7f, 0.7f), 0.5f);
        yield return fillObject.MoveAlong([fillObject.Position, (fillObject.Position / 2) + new Vector2(0, 60), default], 0.5f);
        AudioManager.Play(Plop);
    }
}

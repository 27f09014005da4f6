using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows what is collected and how much of it is there.</summary>
public sealed class CarProgressBar : Component
{
    private const float Shown = -10;

    [Part("Fill")] private Image fillImage = null!;
    [Part("Target")] private Image targetShapeImage = null!;
    [Part] public Clip? shapeAddInBar;
    [Part("Mode_Car")] private Mode_Car game = null!;

    private float hidden;

    /// <summary>Where collected things fly.</summary>
    public Vector2 TargetPlace => targetShapeImage.Node.ScreenPosition;

    protected override void OnCreate() => hidden = Node.Y;

    public void AnimateEntry(CarRacingTarget target)
    {
        World.Tweens.Stop(fillImage.Node);
        fillImage.Amount = 0;
        targetShapeImage.Picture = target.Picture;
        targetShapeImage.Node.Scale = Vector2.Zero;
        World.Tweens.Stop(Node);
        Node.MoveYTo(Shown, 0.5f).After(0.1f).Ease(Ease.OutBack).WhenDone(TargetEntry);
    }

    public void AnimateExit()
    {
        World.Tweens.Stop(Node);
        Node.MoveYTo(hidden, 0.5f).Ease(Ease.InBack);
    }

    private void TargetEntry()
    {
        targetShapeImage.Node.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
        Sparkle("toy_select");
    }

    /// <summary>A collected thing has arrived.</summary>
    public void SetObjectCollectParticle()
    {
        AudioManager.Instance.PlayClip(shapeAddInBar, 0, SoundType.None);
        fillImage.FillTo((float)game.currentScore / Mode_Car.targetScore, 0.5f);
        targetShapeImage.Node.PunchScale(new Vector2(0.25f), 0.35f, swings: 1);
        bool isLast = game.currentScore == Mode_Car.targetScore;
        Sparkle(isLast ? "toy_back_effect" : "toy_select");
        if (game.targetGenerator.currentTarget is { IsShape: false } colour) Sparkle("collect_" + colour.Name);
    }

    private void Sparkle(string effect) => ParticleSpawner.Spawn(effect, targetShapeImage.Node.Parent);
}

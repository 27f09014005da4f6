using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets something small beside Pipkin play one of two motions: when it is shown, and whenever it is asked to. A touch makes it hop and laugh.</summary>
public sealed class AnimationControlPipkinMainScreen : Component
{
    [Part(".")] private Animator _currentAnimator = null!;
    [Part] public Clip? TouchSound;

    protected override void OnEnable() => setAnimVariable();

    private void setAnimVariable() => _currentAnimator.Set("AnimState", World.Random.Next(1, 3));

    private void ResetAnimVariable() => _currentAnimator.Set("AnimState", 0);

    private void OnTouched()
    {
        if (!InputController.canInput) return;
        AudioManager.Play(TouchSound);
        _currentAnimator.Play("Hop");
    }
}

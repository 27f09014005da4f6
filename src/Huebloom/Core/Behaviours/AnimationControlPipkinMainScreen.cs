using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets something small beside Pipkin play one of two motions: when it is shown, and whenever it is asked to.</summary>
public sealed class AnimationControlPipkinMainScreen : Component
{
    [Part(".")] private Animator _currentAnimator = null!;

    protected override void OnEnable() => setAnimVariable();

    private void setAnimVariable() => _currentAnimator.Set("AnimState", World.Random.Next(1, 3));

    private void ResetAnimVariable() => _currentAnimator.Set("AnimState", 0);
}

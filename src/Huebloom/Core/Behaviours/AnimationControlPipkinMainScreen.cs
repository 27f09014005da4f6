using Huebloom.Engine;

namespace Huebloom;

/// <summary>Chooses one of two motions each time its object is shown.</summary>
public sealed class AnimationControlPipkinMainScreen : Component
{
    [Part(".")] private Animator _currentAnimator = null!;

    protected override void OnEnable() => setAnimVariable();

    public void setAnimVariable() => _currentAnimator.Set("AnimState", World.Random.Next(1, 3));

    public void ResetAnimVariable() => _currentAnimator.Set("AnimState", 0);
}

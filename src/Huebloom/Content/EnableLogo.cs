using Huebloom.Engine;

namespace Huebloom;

/// <summary>The logo pops up, and the family laughs. Where the friends don't come, its end opens the game.</summary>
public sealed class EnableLogo : Component
{
    [Part(".")] private AudioSource source = null!;
    [Part("own source")] public Clip? laugh;
    [Part("Loading")] private LoadingScreen AnimationController = null!;

    private void PlayFamilySound()
    {
        source.Clip = laugh;
        source.Play();
    }

    private void AnimComplete() => AnimationController.OnAnimationCompletes();
}

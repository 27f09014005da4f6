using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets confetti fly when the ribbon of the first help has unrolled.</summary>
public sealed class OnboardingConfettiSpawn : Component
{
    [Part("ConfettiMiddle")] public Node Confetti = null!;
    [Part] public Clip? audioClip;

    private void ConfettiAnimationEvent()
    {
        Confetti.Active = true;
        AudioManager.Play(audioClip);
    }
}

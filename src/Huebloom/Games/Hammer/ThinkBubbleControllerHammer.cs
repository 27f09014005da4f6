using Huebloom.Engine;

namespace Huebloom;

/// <summary>What Pipkin thinks of: it is pale at first and fills with colour, hit by hit. A colour is seen from the beginning, in the line around its drop.</summary>
public sealed class ThinkBubbleControllerHammer : Component
{
    private const float Pale = 0.3f, UpToEyes = 0.5f;

    [Part] private HammerThing targetShapeDisplayGray = null!;
    [Part("targetShapeDisplayGray/Body")] private Image empty = null!;
    [Part("targetShapeDisplayFill")] private Node fillPlace = null!;
    [Part("targetShapeDisplayFill/Body")] private Image targetShapeDisplayFill = null!;
    [Part] private Image Edge = null!;
    [Part] public Clip? bubbleOpenAudio, bubbleDanceAudio;

    private bool IsColour => Node.GetAbove<Hammer_MainPanel>()!.isHammerColorMode;

    /// <summary>The next level asks for this: nothing is filled yet.</summary>
    public void SetInitialShape(string shapeName)
    {
        targetShapeDisplayGray.Show(shapeName);
        targetShapeDisplayFill.Picture = World.Pictures.Get("Textures/Hammer/" + shapeName);
        Edge.Node.Active = IsColour;
        empty.Node.Alpha = IsColour ? 1 : Pale;
        if (IsColour) ShowEmptyDrop(shapeName);
        World.Tweens.Stop(fillPlace);
        targetShapeDisplayFill.Amount = 0;
    }

    // Its eyelids are as pale as itself.
    private void ShowEmptyDrop(string colour)
    {
        Edge.Picture = World.Pictures.Get("Textures/Hammer/Edge/" + colour);
        empty.Picture = World.Pictures.Get("Textures/Hammer/Empty/" + colour);
        targetShapeDisplayGray.Face.Of = $"Textures/Hammer/Pale/{colour}";
    }

    public void OpenBubble()
    {
        Node.Active = true;
        Node.Play("Open");
        AudioManager.Play(bubbleOpenAudio);
    }

    /// <summary>The level is over: Pipkin thinks of something else soon.</summary>
    public void CloseBubble() => Node.Play("Close");

    public void UpdateProgress(float part)
    {
        Tween.Value(targetShapeDisplayFill.Amount, part, 0.5f, now => targetShapeDisplayFill.Amount = now).On(fillPlace);
        if (IsColour && part > UpToEyes) targetShapeDisplayGray.Face.Of = $"Textures/Car/Drop_{targetShapeDisplayFill.Picture!.Name}";
    }

    public void PlayDanceAnimation()
    {
        Node.Play("Dance");
        targetShapeDisplayGray.Face.Show("Dance");
        ParticleSpawner.Spawn("board_particles", Node);
        AudioManager.Play(bubbleDanceAudio);
    }
}

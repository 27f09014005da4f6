using Huebloom.Engine;

namespace Huebloom;

/// <summary>What Pipkin thinks of: it is white as paper at first, with a line in its colour around it, and fills with that colour, hit by hit.</summary>
public sealed class ThinkBubbleControllerHammer : Component
{
    private const float UpToEyes = 0.5f;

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
        empty.Picture = World.Pictures.Get("Textures/Hammer/Empty/" + shapeName);
        Edge.Node.Active = IsColour;
        if (IsColour) ShowEmptyDrop(shapeName);
        World.Tweens.Stop(fillPlace);
        targetShapeDisplayFill.Amount = 0;
    }

    // Its eyelids are as white as itself.
    private void ShowEmptyDrop(string colour)
    {
        Edge.Picture = World.Pictures.Get("Textures/Hammer/Edge/" + colour);
        targetShapeDisplayGray.Face.Of = "Textures/Hammer/Paper";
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

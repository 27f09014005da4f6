using Huebloom.Engine;

namespace Huebloom;

/// <summary>What Pipkin thinks of: it is pale at first and fills with colour, hit by hit. A colour is seen from the beginning, in the line around its drop.</summary>
public sealed class ThinkBubbleControllerHammer : Component
{
    private const float Pale = 0.3f;

    [Part] private HammerThing targetShapeDisplayGray = null!;
    [Part("targetShapeDisplayGray/Body")] private Image empty = null!;
    [Part("targetShapeDisplayFill")] private Node fillPlace = null!;
    [Part("targetShapeDisplayFill/Body")] private Image targetShapeDisplayFill = null!;
    [Part] private Image Edge = null!;
    [Part] public Clip? bubbleOpenAudio, bubbleDanceAudio;

    /// <summary>The next level asks for this: nothing is filled yet.</summary>
    public void SetInitialShape(string shapeName)
    {
        targetShapeDisplayGray.Show(shapeName);
        targetShapeDisplayFill.Picture = World.Pictures.Get("Textures/Hammer/" + shapeName);
        Edge.Node.Active = Node.GetAbove<Hammer_MainPanel>()!.isHammerColorMode;
        if (Edge.Node.Active) Edge.Picture = World.Pictures.Get("Textures/Hammer/Edge/" + shapeName);
        empty.Node.Alpha = Pale;
        if (shapeName == "White") (empty.Picture, empty.Node.Alpha) = (World.Pictures.Get("Textures/Hammer/Empty/White"), 1);
        World.Tweens.Stop(fillPlace);
        targetShapeDisplayFill.Amount = 0;
    }

    public void OpenBubble()
    {
        Node.Active = true;
        Node.Play("Open");
        AudioManager.Instance.PlayClip(bubbleOpenAudio, 0, SoundType.sfx);
    }

    /// <summary>The level is over: Pipkin thinks of something else soon.</summary>
    public void CloseBubble() => Node.Play("Close");

    public void UpdateProgress(float part) =>
        Tween.Value(targetShapeDisplayFill.Amount, part, 0.5f, now => targetShapeDisplayFill.Amount = now).On(fillPlace);

    public void PlayDanceAnimation()
    {
        Node.Play("Dance");
        targetShapeDisplayGray.Face.Show("Dance");
        Template.Create("Effects/board_particles", Node);
        AudioManager.Instance.PlayClip(bubbleDanceAudio, 0, SoundType.sfx);
    }
}

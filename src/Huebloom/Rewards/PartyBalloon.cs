using Huebloom.Engine;

namespace Huebloom;

/// <summary>A balloon at the party after a level: it bursts, or carries a passenger away into the sky.</summary>
public sealed class PartyBalloon : Component
{
    [Part(".")] private Button button = null!;
    [Part(".")] private Animator animator = null!;
    [Part] private Image ReleaseImage = null!;
    [Part("Icon")] private Image passenger = null!;
    [Part] public Clip? balloonpop, balloonpopChar, BalloonRealeaseSound;
    private string colour = "";

    /// <summary>From the moment in which all are up until it pops.</summary>
    public bool CanPop { get => button.Interactable; set => button.Interactable = value; }

    public void Fill(string colour, string? traveller)
    {
        this.colour = colour;
        ReleaseImage.Picture = World.Pictures.Get("Textures/Balloons/" + colour);
        passenger.Node.Active = traveller != null;
        if (traveller != null) passenger.Picture = World.Pictures.Get("objects/everyday/" + traveller);
        (CanPop, Node.Active) = (false, false);
    }

    /// <summary>Comes up, and then swings in one of two ways.</summary>
    public void Rise(int swing)
    {
        Node.Active = true;
        animator.Set("Idle", swing);
        animator.Play("Rise");
    }

    public void Pop()
    {
        CanPop = false;
        if (passenger.Node.Active) FlyAway();
        else Burst();
    }

    private void Burst()
    {
        ReleaseImage.Node.Active = false;
        ParticleSpawner.Spawn("balloon_blast_" + colour, Node);
        AudioManager.Play(balloonpop);
    }

    // To the side on which it hangs.
    private void FlyAway()
    {
        ParticleSpawner.Spawn("toy_select", Node);
        AudioManager.Play(balloonpopChar);
        animator.Set("Release", (Node.X > 0, Node.Y > 0) switch { (true, true) => 2, (true, false) => 4, (false, true) => 1, _ => 3 });
        AudioManager.Play(BalloonRealeaseSound);
    }

    // The flight is over.
    private void ReleaseBalloonEnd()
    {
        var sparkles = ParticleSpawner.Spawn("sticker_effect", Node);
        sparkles.ScreenPosition = ReleaseImage.Node.ScreenPosition;
        ReleaseImage.Node.Active = false;
        AudioManager.Play(balloonpop);
    }
}

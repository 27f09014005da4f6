using Huebloom.Engine;

namespace Huebloom;

public enum ObstacleType { Butterfly, ConfettiBall, Bubble, SpeedBooster, SpeedBreaker, Smiley, Rainbow, Cloud, Candy, Shape, Color }

/// <summary>
/// A thing on the road. What is asked for flies to the progress bar when the car touches it, what isn't bursts, and what is fun does what its
/// template tells: its sound, an effect of its name, and another speed for a while.
/// </summary>
public sealed class Obstacle : Component, IEachFrame
{
    private const float Behind = 200, FlySeconds = 0.6f;
    private const int OrderInTheAir = 9;

    public ObstacleType myObstacleType;

    /// <summary>When the car touches it, and a moment later.</summary>
    public Clip? Touched, Sound;

    /// <summary>The game speed that it brings; 0 changes nothing.</summary>
    public float GameSpeed;

    /// <summary>How long it does what it does.</summary>
    public float Seconds = 2;

    /// <summary>It stays on the road when the car has driven over it.</summary>
    public bool Stays;

    [Part("Picture")] private Node picture = null!;
    [Part("Shadow")] private Node shadow = null!;
    [Part("HitEffect")] private Node hitEffect = null!;
    [Part(".")] private BoxShape shape = null!;
    [Part] public Clip? shapeGoingBar;
    [Part] public Clip? wrongObject;
    [Part] public Clip? Pk_oau;
    [Part] public Clip? Pk_Oops;
    private Mode_Car game = null!;

    /// <summary>The shape or colour that it shows.</summary>
    public CarRacingTarget? currentTarget { get; set; }

    public bool isCorrect { get; set; }

    /// <summary>It passes with the road.</summary>
    public bool allowMove { get; private set; } = true;

    /// <summary>The car has not touched it yet.</summary>
    public bool IsFresh => shape.Enabled;

    /// <summary>0 is the upper one.</summary>
    public int currentLane { get; private set; }

    internal void PutOn(Node lane)
    {
        game = Node.GetAbove<Mode_Car>()!;
        currentLane = lane.Index;
        Node.ScreenPosition = lane.ScreenPosition;
        Node.Order = ObstacleManager.OrderOf(currentLane);
    }

    public void EachFrame()
    {
        if (!allowMove) return;
        Node.X -= game.uvBG.Way;
        if (Node.ScreenPosition.X < -World.Root.Size.X / 2 - Behind) Node.Destroy();
    }

    public IEnumerator<Wait> OnObstacleCollected()
    {
        shape.Enabled = false;
        allowMove = Stays;
        Play(Touched);
        shadow.Active = false;
        hitEffect.Active = true;
        if (!isCorrect && !Stays) picture.Active = false;
        if (Stays) picture.Play("Touched");
        yield return 0.1f;
        if (isCorrect) FlyToBar();
        else if (currentTarget != null) Refuse();
        else Enjoy();
        yield return Seconds;
        if (!Stays) Node.Destroy();
    }

    /// <summary>The level is over.</summary>
    public void Vanish()
    {
        shape.Enabled = false;
        Node.ScaleTo(0, 0.2f).WhenDone(Node.Destroy);
    }

    private void FlyToBar()
    {
        game.Pipkin.React(this);
        Play(shapeGoingBar);
        Node.Order = OrderInTheAir;
        ParticleSpawner.Spawn("Sticker_trail", Node);
        Node.ScreenMoveTo(game.carProgressBar.TargetPlace, FlySeconds).Ease(Ease.Linear);
        Node.ScaleTo(0.3f, FlySeconds).Ease(Ease.Linear).WhenDone(() =>
        {
            Node.ScaleTo(0, 0.1f).Ease(Ease.Linear);
            game.carProgressBar.SetObjectCollectParticle();
        });
    }

    private void Refuse()
    {
        Play(wrongObject);
        AudioManager.Instance.PlayClip(ConstantData.GetRandomBoolean() ? Pk_oau : Pk_Oops, 0.3f, SoundType.None);
    }

    private void Enjoy()
    {
        Play(Sound);
        game.ShowEffect(myObstacleType.ToString(), Node.Centre);
        game.Pipkin.React(this);
        game.carController.Feel(myObstacleType.ToString());
        if (GameSpeed > 0) game.uvBG.ChangeSpeed(GameSpeed, Seconds);
    }

    private static void Play(Clip? clip) => AudioManager.Instance.PlayClip(clip, 0, SoundType.None);
}

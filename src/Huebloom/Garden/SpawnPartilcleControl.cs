using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The balloons of the stand: a friend who plays there pops the first one with a pin, the child taps the others, and after a while there are
/// new ones. Left alone, they pop by themselves.
/// </summary>
public sealed class SpawnPartilcleControl : Component
{
    private const float PinMeets = 1.2f, TapsBegin = 0.3f, Patience = 10, OneByOne = 0.1f, LastRopeFalls = 1, StandGoes = 1.6f, NewOnesCome = 10;

    private static readonly string[] Pops = ["balloon_Pop1", "balloon_Pop2", "balloon_Pop3"];

    [Part(".")] private Skeleton BalloonStand = null!;
    [Part("Balloon-5")] private Node _FirstPopBallon = null!;
    [Part("Balloons/*")] private Node[] Ballons = [];
    [Part] public Clip[] Balloonpop = [];
    [Part] public Clip? Balloon_Appear_1;
    private readonly HashSet<Node> popped = [];
    private readonly Bag<string> effects = new(Pops);
    private double LastballonPopTime;
    private bool isLeft;

    /// <summary>The stand is there with all its balloons: a friend can play.</summary>
    public bool IsWhole { get; private set; } = true;

    /// <summary>The last balloon has popped.</summary>
    public event Action? AllGone;

    protected override void OnCreate() => SetTaps(false);

    /// <summary>The friend holds the pin.</summary>
    public void FirstBallonpopupAnimation()
    {
        if (!IsWhole) return;
        (IsWhole, isLeft) = (false, false);
        Run(Play());
    }

    /// <summary>The friend was carried off: the balloons that are left pop by themselves.</summary>
    public void PopBallonsInBetween() => isLeft = true;

    public void OnBallonButtonClicked(Node balloon)
    {
        if (InputController.canInput) Pop(balloon);
    }

    private IEnumerator<Wait> Play()
    {
        LastballonPopTime = World.Clock.Now;
        yield return Until(() => isLeft || World.Clock.Now - LastballonPopTime >= PinMeets);
        Pop(_FirstPopBallon);
        yield return TapsBegin;
        SetTaps(true);
        yield return Until(() => isLeft || popped.Count == Ballons.Length || World.Clock.Now - LastballonPopTime >= Patience);
        SetTaps(false);
        foreach (var balloon in Ballons)
        {
            if (popped.Contains(balloon)) continue;
            yield return OneByOne;
            Pop(balloon);
        }
        yield return LastRopeFalls;
        AllGone?.Invoke();
        yield return StandGoes;
        Node.ScaleTo(0, 0.2f);
        yield return NewOnesCome - StandGoes;
        Renew();
    }

    private void Pop(Node balloon)
    {
        if (!popped.Add(balloon)) return;
        LastballonPopTime = World.Clock.Now;
        AudioManager.Play(Balloonpop.Pick());
        var effect = ParticleSpawner.Spawn(effects.Draw(), Node);
        effect.ScreenPosition = balloon.Centre;
        balloon.Active = false;
        // The rope goes with its balloon.
        BalloonStand.Without = [.. popped.Select(gone => gone.Name.Replace("Balloon", "rope"))];
    }

    private void Renew()
    {
        popped.Clear();
        BalloonStand.Without = [];
        var puff = ParticleSpawner.Spawn("Balloons_Appear", Node.Parent!);
        (puff.AnchorMin, puff.AnchorMax, puff.Position) = (Node.AnchorMin, Node.AnchorMax, Node.Position + new System.Numerics.Vector2(0, 170));
        AudioManager.Play(Balloon_Appear_1);
        Node.ScaleTo(1, 0.5f).After(0.2f).Ease(Ease.OutBack).WhenDone(() => IsWhole = true);
    }

    private void SetTaps(bool areOn)
    {
        foreach (var balloon in Ballons) balloon.Active = areOn && !popped.Contains(balloon);
    }
}

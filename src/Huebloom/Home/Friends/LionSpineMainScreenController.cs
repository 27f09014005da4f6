using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin at home: he wakes up, shows the games, says hello now and then, and is glad about everyone who touches him.</summary>
public sealed class LionSpineMainScreenController : HomeFriend
{
    private enum State { Normal, MainWalk, MainIdle }

    private static readonly Registered<LionSpineMainScreenController> instance = new();

    [Part("MAinMenu_Lion")] public Skeleton LionSkeletonAnimation = null!;
    [Part] public Clip? LionIntrodSound;
    [Part] public Clip? LionLaughSound;

    /// <summary>Nobody touches him: so often he says hello aloud, and later he only waves.</summary>
    private const int GreetingsAloud = 3;

    private State AnimationState;
    private int IdelCount, OtherObjectCount = 1, greetings;
    private bool isShowIntroLionAnimation;

    public static LionSpineMainScreenController? Instance => instance.Value;

    protected override Skeleton Body => LionSkeletonAnimation;

    protected override string[] Answers => ["Front_W_S_Hi", "Happy_Jumping"];

    protected override void OnCreate()
    {
        instance.Register(this);
        if (Instance != this) Node.Destroy();
    }

    protected override void OnEnable()
    {
        greetings = 0;
        if (AnimationState != State.Normal) MainScreenLionIdleAnimation();
    }

    protected override void OnDisable() => isShowIntroLionAnimation = false;

    public void MainLionWakeAnimation() => RunAnew(MainWakeAnimation(), nameof(MainWakeAnimation));

    /// <summary>Jumps for joy as soon as he has done what he is doing.</summary>
    public void Lion_IntroductionAnimation() => isShowIntroLionAnimation = true;

    private IEnumerator<Wait> MainWakeAnimation()
    {
        AnimationState = State.MainWalk;
        Play("Idle");
        yield return 1;
        Play("Idle");
        yield return 1;
        Play("Showing_Alphabets");
        yield return 2.8f;
        Say(LionLaughSound);
        Play("Smiling");
        yield return 2;
        MainScreenLionIdleAnimation();
    }

    public void MainScreenLionIdleAnimation()
    {
        OtherObjectCount = 0;
        BeginIdling("Idle");
    }

    protected override void Answer(string animation)
    {
        StopTask(nameof(MainWakeAnimation));
        greetings = 0;
        BeginIdling(animation);
    }

    private void BeginIdling(string with)
    {
        (AnimationState, IdelCount) = (State.MainIdle, 0);
        Play(with);
    }

    protected override void AfterAnimation(string ended)
    {
        if (isShowIntroLionAnimation) Introduce(ended);
        else if (AnimationState == State.MainIdle) Play(NextIdle());
    }

    private void Introduce(string ended)
    {
        if (ended != "Happy_Jumping")
        {
            Play("Happy_Jumping");
            return;
        }
        isShowIntroLionAnimation = false;
        CharacterIntroController.Instance.AgainCounterForAnimation();
        BeginIdling("Idle");
    }

    private string NextIdle()
    {
        switch (IdelCount++)
        {
            case < 3: return "Idle";
            case 3: return ++OtherObjectCount % 2 == 1 ? "Idle_EB" : "Showing_Alphabets";
            default:
                IdelCount = 0;
                greetings++;
                return "Front_W_S_Hi";
        }
    }

    protected override void OnMoment(string name)
    {
        if (name == "Lion_Lipsing" && greetings <= GreetingsAloud) Say(LionIntrodSound);
        else if (name == "Lion_Smiling") Say(LionLaughSound);
    }
}

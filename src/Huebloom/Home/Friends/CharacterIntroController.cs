using Huebloom.Engine;

namespace Huebloom;

/// <summary>Decides which friend says hello while a child looks at the games of a view, and when.</summary>
public sealed class CharacterIntroController : Singleton<CharacterIntroController>
{
    private const string Lion = "Lion", Rabbit = "Rabbit";

    /// <summary>By then the child has looked around.</summary>
    private const float SecondsInView = 3;

    /// <summary>Who has not been seen in this round.</summary>
    private readonly List<string> lstCharacterName = [];
    private string firstShowCharName = Rabbit;
    private Node? Current_Spine;
    private bool startMainScreenAnimation, isAnyOtherAnimationWorking;

    /// <summary>Pipkin has just been seen while the game was loading: Dabbet comes alone, and sooner.</summary>
    public bool isLionShowInSplashScreen { get; set; }

    private static bool AreGamesShown => MainScreen.Present is { currentGamePlayButtonStatus: not GamePlayButtonStatus.Home };

    protected override void OnEnable() => Hear(StackManager.OnScreenStatusUpdatedEvent, OnScreenStatusUpdatedEventFire);

    /// <summary>Begins a new round: home is there, or its first help has ended.</summary>
    public void StartAnimationFromMainScreen()
    {
        (startMainScreenAnimation, isAnyOtherAnimationWorking) = (true, false);
        lstCharacterName.Clear();
        lstCharacterName.AddRange(isLionShowInSplashScreen ? [Rabbit] : [Lion, Rabbit]);
        if (MainScreen.IsInFront) Schedule(isLionShowInSplashScreen ? 5 : 12);
    }

    /// <summary>A view with games was opened. Whoever has not been seen yet in this round says hello.</summary>
    public void GreetSoon()
    {
        if (startMainScreenAnimation && !isAnyOtherAnimationWorking && !IsCallPending(nameof(StartFirstAnimation))) Schedule(SecondsInView);
    }

    /// <summary>Home goes: whoever is there goes too.</summary>
    public void StopAnimationFromMainScreen()
    {
        startMainScreenAnimation = isAnyOtherAnimationWorking = isLionShowInSplashScreen = false;
        BreakOff();
        CancelCall(nameof(StartFirstAnimation));
    }

    /// <summary>The child goes back to the doors, and nobody speaks from the corner any more.</summary>
    public void BreakOff()
    {
        if (!Current_Spine.Alive()) return;
        Current_Spine.Destroy();
        AgainCounterForAnimation();
    }

    /// <summary>A friend has finished; the next one comes after a while.</summary>
    public void AgainCounterForAnimation()
    {
        RabbitMoving.instance?.StepAside(false);
        Current_Spine = null;
        isAnyOtherAnimationWorking = false;
        if (lstCharacterName.Count == 0) startMainScreenAnimation = false;
        else if (MainScreen.IsInFront && AreGamesShown) Schedule(10);
    }

    private void OnScreenStatusUpdatedEventFire(bool opened, string screenName)
    {
        if (!startMainScreenAnimation || isAnyOtherAnimationWorking) return;
        if (screenName.Contains("MainScreen")) Schedule(10);
        else CancelCall(nameof(StartFirstAnimation));
    }

    private void Schedule(float seconds) => CallAnew(StartFirstAnimation, seconds);

    // Who can't be seen loses the turn to the next one.
    private void StartFirstAnimation()
    {
        if (!AreGamesShown) return;
        Current_Spine?.Destroy();
        while (lstCharacterName.Count > 0 && !isAnyOtherAnimationWorking)
            isAnyOtherAnimationWorking = TakeNext() == Lion ? ShowLion() : ShowRabbit();
    }

    // Pipkin and Dabbet take turns in being the first of a round.
    private string TakeNext()
    {
        int next = 0;
        if (lstCharacterName.Count == 2)
        {
            next = firstShowCharName == Lion ? 1 : 0;
            firstShowCharName = firstShowCharName == Lion ? Rabbit : Lion;
        }
        string name = lstCharacterName[next];
        lstCharacterName.RemoveAt(next);
        return name;
    }

    private static bool ShowLion()
    {
        if (LionSpineMainScreenController.Instance is not { IsOn: true } lion) return false;
        lion.Lion_IntroductionAnimation();
        return true;
    }

    private bool ShowRabbit()
    {
        Current_Spine = Template.Create("Prefabs/CharacterSpine/Rabbit_Spine", MainScreen.Instance.Left_Bottom_Corner);
        if (Current_Spine?.Get<MainScreenRabbitIntro>() is not { } rabbit) return false;
        Current_Spine.Name = "Other_Spine";
        RabbitMoving.instance?.StepAside(true);
        MainScreen.Instance.characterInMainScreen(Current_Spine, "Left_Bottom_Corner");
        rabbit.startRabbitAnimation();
        return true;
    }
}

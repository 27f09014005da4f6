using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// What all games share: the way in, a voice, the Next button where it is wanted, and the way home in the middle of anything.
/// Its screen holds the part "GamePlayClose". Games with levels are a <see cref="PlayMode"/>.
/// </summary>
public abstract class PlayScreen : Component, ITreatHost, IOwnWayBack
{
    private const float CloseLock = 1.5f, CloseAfter = 0.7f;
    private const int Seldom = 3;

    /// <summary>So long nothing is asked again that was just asked again, or slaps would make the narrator chatter.</summary>
    private const float Pause = 8;

    [Part("GamePlayClose")] protected GamePlayCloseHandling Frame = null!;
    private HomeGame? card;
    private double asked = -Pause;
    private int misses;

    /// <summary>The card by which the child came, for screens that serve two games.</summary>
    public HomeGame Card
    {
        get => card ??= HomeGame.All.First(game => game.Screen == Node.Name);
        set => card = value;
    }

    /// <summary>Shows how to play, until the child has done it once.</summary>
    protected FirstTime Help => field ??= new FirstTime(Card.HelpKey);

    /// <summary>What the child is to do now, as the narrator says it. It is said again after every third wrong touch, and while the child waits.</summary>
    public virtual string[] Question => [];

    /// <summary>Pipkin's leaves have opened and the child sees the game.</summary>
    protected static Wait Seen => Until(() => !LoadingScreen_Vx.IsUp);

    /// <summary>The game begins, still behind the leaves. Nothing can be touched until it calls <see cref="LetIn"/>.</summary>
    protected abstract void Begin();

    /// <summary>The child goes home: what is shared with others and was changed is put back, such as the volume of the music.</summary>
    protected virtual void Leave() { }

    /// <summary>A reward comes before the next board.</summary>
    protected virtual void BeforeReward() { }

    /// <summary>Next was pressed on the finished board.</summary>
    public virtual void onNextCall() { }

    /// <summary>The treat that came over the game is over: it has ended by itself, or the child pressed Next on it.</summary>
    public virtual void OnTreatOver()
    {
        Frame.HideNext();
        Frame.ShowSlider(false);
        ScreenManager.Instance.DestroyPreviousScreens();
    }

    protected sealed override void OnStart()
    {
        if (Surroundings.Present?.Node != Node) Log.Error($"{Node.Name} plays in front of the home screen: its template lacks <Surroundings />");
        Play(Frame.NextBoardSound);
        Begin();
    }

    /// <summary>The child was let in to the board that is there now.</summary>
    protected bool IsIn { get; set; }

    /// <summary>The board is ready: the way home is open, and a moment later the child can play.</summary>
    protected void LetIn(float after = 1.5f)
    {
        IsIn = true;
        InputController.Instance.DisableInputForDelay(after);
        Frame.ShowSlider(true);
    }

    /// <summary>
    /// Shows what to do whenever the child has touched nothing for so long, until Next is there; a <see cref="PlayMode"/> ends it with each board.
    /// Who taps on and on sees it, too, only more seldom. Grown-ups can switch it off. A game has one hint: another one takes its place.
    /// </summary>
    /// <param name="first">
    /// How long it waits for a child who hasn't touched anything yet. Less than <paramref name="seconds"/> is for one who has never played: then it
    /// comes whatever was touched.
    /// </param>
    protected void HintAfter(float seconds, Action hint, float? first = null) => RunAnew(Hint(seconds, hint, first ?? seconds), nameof(HintAfter));

    /// <summary>Ends <see cref="HintAfter"/>, as levels do by themselves.</summary>
    protected void EndHint() => StopTask(nameof(HintAfter));

    private IEnumerator<Wait> Hint(float seconds, Action hint, float first)
    {
        double since = World.Clock.Real;
        while (true)
        {
            yield return Until(IsDue);
            if (ConstantData.IsShowHintEverytime) hint();
            (since, first) = (World.Clock.Real, seconds);
        }

        bool IsDue()
        {
            double waited = World.Clock.Real - since, untouched = World.Input.SecondsUntouched;
            // A hand that only rests on the screen doesn't keep it away.
            if (Frame.NextButton.Active || Node.Get<OneFinger>() is { IsBusy: true }) return false;
            return first < seconds || untouched >= waited ? waited >= first : untouched >= seconds || waited >= Seldom * seconds;
        }
    }

    /// <summary>Another touch that was wrong or led to nothing. After every third one the child hears again what is asked for: true.</summary>
    public bool CountMiss() => ++misses % 3 == 0 && AskAgain();

    /// <summary>Says the <see cref="Question"/> again. False: there is none now.</summary>
    public bool AskAgain()
    {
        if (Question.Length == 0) return false;
        if (World.Clock.Real < asked + Pause) return true;
        asked = World.Clock.Real;
        Narrator.Remind(Question);
        return true;
    }

    public void OnNext()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        if (!ScreenManager.Instance.checkPreiousScreen())
        {
            onNextCall();
            return;
        }
        ScreenManager.Instance.SendAway();
        OnTreatOver();
    }

    void IOwnWayBack.GoBack(bool ignoreTouch) => StackManager.Instance.LeaveGame(this);

    /// <summary>Ends all that the game and its things have begun, and destroys its screen when the leaves hide it.</summary>
    public IEnumerator<Wait> OnClose()
    {
        foreach (var finger in Node.AllBelow<OneFinger>()) finger.Interrupt();
        foreach (var component in Node.AllBelow<Component>())
        {
            component.StopAllTasks();
            component.CancelAllCalls();
        }
        Leave();
        ConstantData.isGiftBoxPressed.Value = false;
        InputController.Instance.DisableInputForDelay(CloseLock);
        yield return CloseAfter;
        AudioManager.Instance.SilenceGame();
        GamePlay_Lion.Instance?.Idle();
        Node.Destroy();
    }

    /// <summary>
    /// A show, a reward or one of Pipkin's games, when it is due; one that can't be opened is passed over. It ends by <see cref="OnTreatOver"/>.
    /// </summary>
    protected IEnumerator<Wait> ScreenBetweenLevels(LevelEnd end)
    {
        var screens = ScreenManager.Instance;
        if (screens.TreatAfterLevel(end) is not { } treat) yield break;
        BeforeReward();
        yield return screens.SpawnSpecialScreen(treat, Node);
        yield return Until(() => !screens.checkPreiousScreen());
    }

    /// <summary>A new board from a template, behind all that stands on the screen.</summary>
    protected T MakeBoard<T>(string template) where T : Component
    {
        var board = Template.Create(template, Node)!;
        board.Index = 0;
        return board.Get<T>()!;
    }

    protected static void Play(Clip? clip, float after = 0) => AudioManager.Play(clip, after);
}

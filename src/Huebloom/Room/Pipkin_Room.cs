using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Pipkin's first room, in which he is lent: he dances, blows the bugle, introduces his family and his friends, and shows his acts once more.
/// Nothing in the game opens it since he lives in a house.
/// </summary>
public sealed class Pipkin_Room : Component, IEachFrame, IOwnWayBack, ITreatHost
{
    private const float IdleTime = 15, SecondsToSlide = 0.5f;
    private static readonly string[] Dances = ["Pk_Dance_HipMove", "Pk_Dance_Kick", "Pk_Dance_Legs_Up_Penguin", "Pk_Dance_Roll_Over", "Pk_Jump_Dance"];

    [Part] private Node MainContainer = null!;
    [Part] private Node Help = null!;
    [Part("Place")] private Node place = null!;
    [Part("Screen_2")] private Room_Character_Anim family = null!;
    [Part("Screen_3")] private Room_Character_Anim friends = null!;
    [Part("Screen_4")] private Node demo = null!;
    [Part("Screen_4/Stage")] private Node stage = null!;
    [Part("GamePlayClose")] private GamePlayCloseHandling CloseVx = null!;
    [Part(".")] private AudioSource src_audio = null!;
    [Part] public Clip? _familyIntro, _friendIntro, _bugleBlow, _danceRoom;
    private PipkinLoan loan = null!;
    private Node? open;
    private bool isAnimationPlaying;
    private double lastActivityTime;

    protected override void OnEnable()
    {
        World.Keys.Set("PipkinRoomOpen", 1);
        AudioManager.Instance.StopBackgroundMusicinOurStory();
        Help.Active = false;
        lastActivityTime = World.Clock.Now;
    }

    protected override void OnStart() => Welcome();

    protected override void OnDisable() => AudioManager.Present?.StartBackgroundMusicinOurStory();

    private void Welcome() => loan = MainScreen_Pipkin.Instance.Lend(place, _PipkinState.PipkinTouch);

    /// <summary>Who has looked on for a while is shown that something can be touched.</summary>
    public void EachFrame()
    {
        if (World.Input.Touches.Count > 0 || open != null) (Help.Active, lastActivityTime) = (false, World.Clock.Now);
        else if (World.Clock.Now - lastActivityTime >= IdleTime) Help.Active = true;
    }

    private void OnClickOfDanceButton() => Press(Perform("Dance/" + Dances.Pick(), _danceRoom));

    private void OnClickOfBugleButton() => Press(Perform("Blowing_Whistle", _bugleBlow, 0.5f));

    private void OnClickOfFamilyButton() => Press(Introduce(family, "Pk_Say_Hello_Family", _familyIntro));

    private void OnClickOfFriendsButton() => Press(Introduce(friends, "Pk_Lets_Meet_My_Friends", _friendIntro));

    private void Press(IEnumerator<Wait> act)
    {
        if (!isAnimationPlaying && InputController.Press(2)) Begin(act);
    }

    private void Begin(IEnumerator<Wait> act)
    {
        isAnimationPlaying = true;
        RunAnew(act, nameof(Begin));
    }

    private IEnumerator<Wait> Perform(string animation, Clip? sound, float after = 0)
    {
        yield return 0.45f;
        var playing = loan.Pipkin.Play("Intro/" + animation);
        if (after > 0) yield return after;
        src_audio.PlayOneShot(sound);
        yield return Until(() => playing.Ended);
        src_audio.Stop();
        isAnimationPlaying = false;
    }

    private IEnumerator<Wait> Introduce(Room_Character_Anim who, string animation, Clip? words)
    {
        yield return Run(Perform(animation, words));
        isAnimationPlaying = true;
        SlideTo(who.Node);
        yield return Run(who.StartLightAnimation());
        SlideBack();
    }

    /// <summary>Shows one of Pipkin's acts, or the game with the presents or the balloons, beside his room.</summary>
    public void CallDemoScreenScreen(_PipkinState act)
    {
        if (!isAnimationPlaying) Begin(StartAnimation(act));
    }

    private IEnumerator<Wait> StartAnimation(_PipkinState act)
    {
        CloseVx.ShowSlider(false);
        SlideTo(demo);
        yield return SecondsToSlide;
        string game = act switch
        {
            _PipkinState.FindPipkinInGift => "FindPipkinGiftScreen",
            _PipkinState.BalloonPop => "PipkinBalloonPopScreen",
            _ => "",
        };
        if (game != "")
        {
            yield return ScreenManager.Instance.SpawnSpecialScreen(game, demo);
            yield return Until(() => !ScreenManager.Instance.checkPreiousScreen());
        }
        else yield return MainScreen_Pipkin.Instance.Lend(stage, act).Pipkin.Perform();
        SlideBack();
    }

    void ITreatHost.OnTreatOver() => ScreenManager.Instance.DestroyPreviousScreens();

    private void SlideTo(Node screen)
    {
        open = screen;
        screen.Active = true;
        MainContainer.MoveXTo(-MainContainer.Size.X, SecondsToSlide).Ease(Ease.Linear).WhenDone(loan.GiveBack);
    }

    // Whoever was introduced falls silent, and Pipkin is himself again.
    private void SlideBack()
    {
        if (open is not { } left) return;
        open = null;
        CloseVx.ShowSlider(true);
        Welcome();
        MainContainer.MoveXTo(0, SecondsToSlide).Ease(Ease.Linear).WhenDone(() => left.Active = false);
        isAnimationPlaying = false;
    }

    /// <summary>The slider leads from his family and his friends back to him. From there, and with Escape from anywhere, the child comes home.</summary>
    void IOwnWayBack.GoBack(bool ignoreTouch)
    {
        StackManager.Instance.IsCloseUsingSlider = false;
        if (!ignoreTouch || open == null) StackManager.Instance.CloseWindow();
        else
        {
            StopAllTasks();
            SlideBack();
        }
    }
}

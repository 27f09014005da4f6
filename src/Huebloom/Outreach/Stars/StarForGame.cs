using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks grown-ups how they like the game. Five stars are celebrated; with fewer they can write what could be better.</summary>
public sealed class StarForGame : Popup
{
    /// <summary>Keys of the device: the stars that were given, how often they were fewer than five, and the visit to the settings at which stars are asked for again.</summary>
    public const string Given = "GivenNumberOfStar", Dislikes = "DisLikeCounter", NextTime = "NextAutoStarPopUpLaunchCount";

    public const int AllStars = 5;

    private const int VisitsUntilNextTime = 6;
    private const float SecondsUntilPlease = 0.5f, SecondsUntilHand = 1, SecondsOfJoy = 3, SecondsOfThanks = 2;

    private static readonly Vector2 AboveThePopup = new(0, 225);

    [Part] private Node MainContent = null!;
    [Part] private Node MainContainer = null!;
    [Part] private Node starContainer = null!;
    [Part] private StarForRateUs startContainer = null!;
    [Part] private Node Hand = null!;
    [Part] private Node ThankFor5Container = null!;
    [Part] private Label txt_5starLoveGame = null!;
    [Part] private Node ThankFor4Container = null!;

    protected override void OnEnable()
    {
        Hear(StarForRateUs.OnClickEvent, eventGet);
        Run(Ask());
    }

    // Every other time the stars show how they are given.
    private IEnumerator<Wait> Ask()
    {
        yield return SecondsUntilPlease;
        Narrator.Praise("pleaseeeeee");
        int times = World.Keys.GetInt("AlternateAnimation") + 1;
        World.Keys.Set("AlternateAnimation", times);
        if (times % 2 == 0) yield break;
        MainContent.Play("Rating");
        yield return SecondsUntilHand;
        Hand.Active = startContainer.curr_Star == 0;
        yield return Until(() => startContainer.curr_Star > 0);
        Hand.Active = false;
    }

    private void eventGet(int starNum)
    {
        if (starNum == AllStars) Celebrate();
        else if (Addresses.Has("messages")) (MainContainer.Active, ThankFor4Container.Active) = (false, true);
        else Thank("txtThanksForFeedBack", SecondsOfThanks);
    }

    private void Celebrate()
    {
        MainContent.Get<Animator>()!.Trigger("StarRatingThanks");
        var confetti = ParticleSpawner.Spawn("confetti", Node);
        (confetti.Position, confetti.Scale) = (AboveThePopup, new Vector2(0.8f, 1));
        Thank("txt_rateThanks", SecondsOfJoy);
    }

    private void OnArrived()
    {
        (MainContainer.Active, ThankFor4Container.Active) = (true, false);
        Thank("txtThanksForFeedBack", SecondsOfThanks);
    }

    private void Thank(string words, float seconds)
    {
        (starContainer.Active, ThankFor5Container.Active) = (false, true);
        txt_5starLoveGame.setTextWithID(words);
        Narrator.Praise("audio_ThumsUp");
        CallAnew(CloseInvoke, seconds);
    }

    public static void AskAgainLater()
    {
        if (World.Keys.GetInt(NextTime) == 0) World.Keys.Set(NextTime, VisitsUntilNextTime);
    }

    private void OnCloseButtonPressed() => Press(CloseInvoke, 0);

    // Also stars that were still being thought about, whichever way the popup went.
    protected override void OnDisable()
    {
        int stars = startContainer.curr_Star;
        var settings = Setting_Panel_New.Instance;
        if (stars == AllStars)
        {
            World.Keys.Set(Given, stars);
            World.Keys.Set(NativeReview_Manager.IsDue, 1);
            settings?.ShowNativeReviewAfterDelay();
            return;
        }
        AskAgainLater();
        if (stars == 0 || settings == null) return;
        World.Keys.Set(Given, stars);
        World.Keys.Set(Dislikes, World.Keys.GetInt(Dislikes) + 1);
    }
}

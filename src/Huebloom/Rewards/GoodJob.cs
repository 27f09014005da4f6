/*
 * Runs a party that lasts as long as the child plays with it. OnStart counts the party, hands out
 * the balloons and runs StartAnimation, which brings in the ribbon, the balloons and the friends.
 * Pops and answered touches go to WaitAnew, which replaces the countdown in end with a new one.
 * When the countdown runs out, OnAutoNextButton sets isEnding, says goodbye and closes the screen;
 * from then on it can't be restarted.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A party after a level: a ribbon, nine balloons to pop, and friends who cheer and answer when they are touched.
/// When the child leaves them alone, or has popped nearly all balloons, everybody says goodbye and the game goes on.
/// </summary>
public sealed class GoodJob : Component
{
    /// <summary>Key of the device: how many parties there were.</summary>
    internal const string PartiesKey = "Goodjob_HandAnima_Count";

    private const int Passengers = 5, NearlyAll = 8;
    private static readonly string[] Colours = ["Red", "Yellow", "Green", "Orange", "Blue", "Pink", "Purple"];
    private static readonly string[] Travellers = ["Frog", "Mouse", "Duck", "TeddyBear", "Cat", "Elephant", "Bird"];

    [Part] private Node Ribbon = null!;
    [Part] private Node BalloonPanel = null!;
    [Part] private Node handClickAnimation = null!;
    [Part("BalloonPanel/*")] private PartyBalloon[] balloons = [];
    [Part] private Button Pipkin = null!;
    [Part] private PartyFriend Wenlo = null!;
    [Part] private PartyFriend Fennett = null!;
    [Part] private PartyFriend Dabbet = null!;
    [Part] public Clip[] lstBalloonSpawn = [];
    [Part] public Clip? Ribbon_Entry, shoutAudio, pipkin_1, pipkin_2;
    private readonly FirstTime hint = new("IsShownHandAnimation_Goodjob", ofComputer: true);
    /// <summary>
    /// The countdown to the goodbye, null until it is first started. It is one task for the wait
    /// and for the goodbye, so stopping it late would cut off the ending.
    /// </summary>
    private TimedTask? end;
    private int popped, pipkinTouches;
    private bool allowPipkinAudio, isEnding;

    protected override void OnStart()
    {
        InputController.Instance.EnableInput();
        BgmusicChange.instance?.ToyStickerBgMusic();
        World.Keys.Set(PartiesKey, World.Keys.GetInt(PartiesKey) + 1);
        FillBalloons();
        Run(StartAnimation());
    }

    // Places, colours and passengers are other ones each time.
    private void FillBalloons()
    {
        string[] colours = [.. Colours], travellers = [.. Travellers];
        // The positions are copied out first; shuffling the copies then gives each balloon a place
        // of its own among the same ones.
        var places = Array.ConvertAll(balloons, balloon => balloon.Node.Position);
        colours.Shuffle();
        travellers.Shuffle();
        places.Shuffle();
        for (int i = 0; i < balloons.Length; i++)
        {
            balloons[i].Node.Position = places[i];
            // Colours repeat after seven: balloon 7 gets colours[0] again. Balloons 0 to 4 carry a
            // traveller, each a different one, and the rest are empty.
            balloons[i].Fill(colours[i % colours.Length], i < Passengers ? travellers[i] : null);
        }
    }

    private IEnumerator<Wait> StartAnimation()
    {
        yield return 1;
        Ribbon.Active = true;
        AudioManager.Play(Ribbon_Entry);
        yield return 0.4f;
        AudioManager.Play(shoutAudio);
        GamePlay_Lion.Instance?.GoodJobAnimation();
        yield return 1.5f;
        Run(MoveBalloonTop());
        yield return 3;
        Dabbet.Come();
        yield return 0.6f;
        Fennett.Come();
        yield return 0.3f;
        Wenlo.Come();
        allowPipkinAudio = true;
        if (hint.IsDue) CallLater(ShowHand, 2.3f);
        // A touch may have started the countdown already: balloons can be popped about 2.4 seconds
        // after they begin to rise, and this line comes after 3.9. A second task beside it would
        // end the party twice.
        end ??= Run(OnAutoNextButton());
    }

    private IEnumerator<Wait> MoveBalloonTop()
    {
        BalloonPanel.Active = true;
        for (int i = 0; i < balloons.Length; i++)
        {
            // The swing alternates 1, 0, 1, 0, so neighbours in the array differ. The list of
            // sounds needs an entry for each balloon, because it is read with the same index.
            balloons[i].Rise(swing: (i + 1) % 2);
            AudioManager.Play(lstBalloonSpawn[i]);
            yield return 0.15f;
        }
        yield return 1;
        // Allowed for all together, a second after the last one set off, so none is popped while
        // the row is still being sent up.
        foreach (var balloon in balloons) balloon.CanPop = true;
    }

    private void ShowHand() => handClickAnimation.Active = true;

    private void HideHand()
    {
        // The hand may still be waiting to appear, so hiding it alone wouldn't be enough.
        CancelCall(nameof(ShowHand));
        handClickAnimation.Active = false;
    }

    private void PopBalloon(PartyBalloon balloon)
    {
        if (!InputController.canInput || !balloon.CanPop) return;
        // Counted before WaitAnew, since the new countdown reads it: the eighth pop makes the
        // goodbye start without the ten seconds. The goodbye itself pops balloons through here
        // too.
        popped++;
        balloon.Pop();
        WaitAnew();
    }

    private void OnFriendTouched(PartyFriend friend)
    {
        if (InputController.canInput && friend is { IsHere: true, HasLeft: false }) Answer(friend.Answer);
    }

    private void PipkinClick()
    {
        if (!InputController.canInput || !allowPipkinAudio) return;
        // Answer calls this at once, so the count is already up to date below. The first touch
        // plays pipkin_1, the second pipkin_2, and then the button is switched off.
        Answer(() => Narrator.Say(++pipkinTouches == 1 ? pipkin_1 : pipkin_2));
        // After that only sparkles answer.
        Pipkin.Interactable = pipkinTouches < 2;
    }

    private void Answer(Action answer)
    {
        hint.Done();
        HideHand();
        // Gives the answer 1.5 seconds in which another touch can't talk over it.
        InputController.Instance.DisableInputForDelay(1.5f);
        answer();
        WaitAnew();
    }

    // Whoever plays on gets more time, until everybody says goodbye.
    private void WaitAnew()
    {
        // The goodbye pops balloons through PopBalloon, which leads back here. Without this check
        // the task would stop itself and begin again.
        if (isEnding) return;
        end?.Stop();
        end = Run(OnAutoNextButton());
    }

    /// <summary>What is left pops by itself, and those who are still there leave one by one.</summary>
    private IEnumerator<Wait> OnAutoNextButton()
    {
        if (popped < NearlyAll) yield return 10;
        // Has to be set before the loop below, whose pops call WaitAnew.
        isEnding = true;
        HideHand();
        foreach (var balloon in balloons)
        {
            PopBalloon(balloon);
            yield return 0.1f;
        }
        yield return 1;
        // Friends whom the child has already sent off are skipped along with their pause. Dabbet
        // goes last and gets three seconds instead of one.
        foreach (var friend in new[] { Wenlo, Fennett })
        {
            if (friend.HasLeft) continue;
            friend.Leave();
            yield return 1;
        }
        if (!Dabbet.HasLeft)
        {
            Dabbet.Leave();
            yield return 3;
        }
        yield return 0.5f;
        yield return Node.FadeTo(0, 0.5f);
        ScreenManager.Instance.OnCloseButtonPressed();
    }
}

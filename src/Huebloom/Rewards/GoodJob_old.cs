using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// An earlier party after a level, for whoever likes it quieter: words on a rope, fireworks, one balloon to pop, and Dabbet dances with Pipkin.
/// It ends when the child presses Next.
/// </summary>
public sealed class GoodJob_old : Component
{
    private const string PoppedAtSecond = "IsPopBalloonInSecondShow";
    private const int Rockets = 12;

    [Part] private Node RopeEN = null!;
    [Part] private Node RopeOther = null!;
    [Part] private Node Fireworks = null!;
    [Part] private PartyBalloon Balloon = null!;
    [Part] private PartyFriend Dabbet = null!;
    [Part] public Clip? BeforeGoodJobSound, FireWork;
    private readonly FirstTime hint = new("IsShownHandAnimation_Goodjob", ofComputer: true);
    private int party;

    /// <summary>Also at the third party, if the child has let the balloon of the second one be.</summary>
    private bool IsHandDue => hint.IsDue || (party == 3 && World.Keys.GetInt(PoppedAtSecond) == 0);

    protected override void OnStart()
    {
        party = World.Keys.GetInt(GoodJob.PartiesKey) + 1;
        World.Keys.Set(GoodJob.PartiesKey, party);
        InputController.Instance.EnableInput();
        BgmusicChange.instance?.ToyStickerBgMusic();
        AudioManager.Play(BeforeGoodJobSound);
        // Words of other languages can't all be cut into letters: there the shapes hang on the rope.
        (RopeEN.Active, RopeOther.Active) = (LocaleManager.IsEnglish, !LocaleManager.IsEnglish);
        Balloon.Fill("Red", traveller: null);
        Run(StartAnimation());
    }

    private IEnumerator<Wait> StartAnimation()
    {
        yield return 1.3f;
        GamePlay_Lion.Instance?.GoodJobAnimation();
        Balloon.Rise(swing: 0);
        yield return 0.9f;
        Balloon.CanPop = true;
        Dabbet.Come();
        Fireworks.Active = true;
        Run(Bang());
        yield return 2;
        ScreenManager.Instance.ShowNext(0.2f);
        if (!IsHandDue) yield break;
        yield return 2.3f;
        if (Balloon.CanPop) hint.PointAt(Balloon.Node);
    }

    private IEnumerator<Wait> Bang()
    {
        for (int rocket = 0; rocket < Rockets; rocket++)
        {
            AudioManager.Play(FireWork);
            yield return 0.65f;
        }
    }

    private void PopBalloon(PartyBalloon balloon)
    {
        if (!InputController.canInput || !balloon.CanPop) return;
        balloon.Pop();
        hint.Done();
        if (party == 2) World.Keys.Set(PoppedAtSecond, 1);
    }
}

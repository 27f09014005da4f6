using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Three presents: the child touches one, which may shake or jump first, and gets a new toy out of it. If the child only looks on,
/// one opens by itself. Whichever it is, the same toy is in it.
/// </summary>
public sealed class CollectGiftScreen : Component, IAppEvents
{
    private const float Patience = 9.5f;

    /// <summary>Whoever has more than these may get a toy for the second time.</summary>
    private const int FewEnough = 20;

    /// <summary>The loveliest toys begin at this number; the first presents of a family hold one of them.</summary>
    private const int Loveliest = 26, FirstPresents = 6;

    private const string PresentsKey = "NewToysCollectionCount";
    private static readonly string[] Teases = ["", "Shake", "Jump"];

    [Part("AllBoxParent/*")] private GiftBox[] boxes = [];
    [Part] private Node titleHeader = null!;
    [Part] private Node hand_clickParent = null!;
    [Part] private GiftToy ToyObj = null!;
    [Part] public Clip? Gift_Entry, Gift_Shake, Gift_Open, Gift_Jump, Gift_Tap;
    private GiftBox? clickedGiftBox;
    private bool isTitleShown;
    private int Counter;
    private string tease = "";

    protected override void OnStart()
    {
        BgmusicChange.instance?.PlayAnew();
        InputController.Instance.DisableInputForDelay(2);
        SetToy();
        tease = DrawTease();
        CallLater(OpenOneByItself, Patience);
        Run(StartPipkinAnimation());
    }

    private void SetToy()
    {
        int presents = World.Keys.GetInt(PresentsKey);
        bool isOneOfTheFirst = presents < FirstPresents && Collection.Toys.Count <= FewEnough;
        if (isOneOfTheFirst) World.Keys.Set(PresentsKey, presents + 1);
        ToyObj.Draw(isOneOfTheFirst ? Loveliest : 1, Collection.ToyCount, FewEnough);
    }

    private static string DrawTease() => Teases[World.Random.Next(Teases.Length)];

    private IEnumerator<Wait> StartPipkinAnimation()
    {
        GamePlay_Lion.Instance?.DanceReverse();
        foreach (var box in boxes) box.Come();
        yield return boxes[0].Landed;
        AudioManager.Play(Gift_Entry);
        yield return 0.4f;
        titleHeader.Play("Come");
        GamePlay_Lion.Instance?.ShowingAlphabats(0);
        yield return 0.7f;
        isTitleShown = true;
        yield return 0.3f;
        hand_clickParent.Active = clickedGiftBox == null && new FirstTime("GiftHint", ofComputer: true).IsDue;
    }

    private void OnGiftBoxClick(GiftBox box)
    {
        if (!InputController.canInput || !isTitleShown || clickedGiftBox != null) return;
        if (tease == "Shake" || tease == "Jump" && Counter <= 1) Tease(box);
        else Open(box);
    }

    private void OpenOneByItself()
    {
        if (clickedGiftBox == null) Open(boxes[World.Random.Next(boxes.Length)]);
    }

    // It only shakes or jumps: the child has to touch it again.
    private void Tease(GiftBox box)
    {
        Touched(box);
        box.Node.Play(tease);
        AudioManager.Play(tease == "Jump" ? Gift_Jump : Gift_Shake);
        Counter++;
        tease = DrawTease();
        CallAnew(OpenOneByItself, Patience);
    }

    private void Touched(GiftBox box)
    {
        AudioManager.Play(Gift_Tap);
        var stars = ParticleSpawner.Spawn("toy_back_effect", box.Node);
        stars.Y = 50;
        InputController.Instance.DisableInputForDelay(1);
    }

    private void Open(GiftBox box)
    {
        CancelCall(nameof(OpenOneByItself));
        clickedGiftBox = box;
        Touched(box);
        hand_clickParent.Active = false;
        ToyObj.Node.SetParent(box.Holder);
        foreach (var other in boxes)
            if (other != box)
                other.Node.Play("Exit");
        Run(Reveal(box));
        Run(Finish());
    }

    private IEnumerator<Wait> Finish()
    {
        yield return 0.9f;
        titleHeader.Play("Leave");
        ToyObj.Keep();
        yield return 6.5f;
        yield return Node.FadeTo(0, 0.5f);
        ScreenManager.Instance.OnCloseButtonPressed();
    }

    /// <summary>The box comes to the middle and opens. Confetti and balloons fly out, and after them the toy.</summary>
    private IEnumerator<Wait> Reveal(GiftBox box)
    {
        yield return 0.4f;
        if (box.Node.X != 0) yield return box.Node.MoveXTo(0, 0.3f);
        AudioManager.Play(Gift_Shake);
        yield return box.Open();
        AudioManager.Play(Gift_Open);
        yield return 0.12f;
        Show("gift open confetti", box.Holder, 66);
        GamePlay_Lion.Instance?.GiftCollect();
        yield return 0.2f;
        Show("giftBalloons_particle", box.Holder, -55);
        yield return 1.7f;
        ToyObj.JumpOut();
        yield return 0.4f;
        Show("gift_back_rays", box.Node, 240).Index = 0;
    }

    private static Node Show(string effect, Node place, float height)
    {
        var shown = ParticleSpawner.Spawn(effect, place);
        shown.Position = new Vector2(0, height);
        return shown;
    }

    // Whoever was away gets the whole time again.
    void IAppEvents.Focused(bool focused)
    {
        if (focused && IsCallPending(nameof(OpenOneByItself))) CallAnew(OpenOneByItself, Patience);
    }
}

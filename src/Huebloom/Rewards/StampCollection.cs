using Huebloom.Engine;

namespace Huebloom;

/// <summary>The child's sheet of stamps. Three wooden stamps stand on it: the one that the child touches leaves its print there, and the Next button comes.</summary>
public sealed class StampCollection : Component
{
    /// <summary>From this number on they are the loveliest; two of three are.</summary>
    private const int Loveliest = 19;

    /// <summary>The moment in which the stamp comes down on the paper.</summary>
    private const float Pressed = 0.27f;

    private const float UntilAsked = 12;

    [Part("Stamps/*")] private Stamp[] stamps = [];
    [Part] private StampSheet StampParent = null!;
    [Part] public Clip? StampSound, StickerDropSound;
    private Stamp? SelectedStampObject;
    private readonly FirstTime help = new("StampHelp");
    private bool IsStempCollect;

    private static string Question => LocaleManager.IsEnglish ? "Select your favorite stamp" : "Pick a stamp";

    protected override void OnStart()
    {
        InputController.Instance.DisableInputForDelay(0.5f);
        BgmusicChange.instance?.ToyStickerBgMusic();
        StampParent.ShowWon();
        PutOutStamps();
        Run(StartAnimation());
    }

    private void PutOutStamps()
    {
        int[] lovely = [.. Enumerable.Range(Loveliest, Collection.StampCount + 1 - Loveliest)];
        lovely.Shuffle();
        int[] others = [.. Enumerable.Range(1, Collection.StampCount).Except(lovely[..2])];
        int[] numbers = [.. lovely[..2], others[World.Random.Next(others.Length)]];
        var places = StampParent.PlacesFor(stamps.Length);
        for (int i = 0; i < stamps.Length; i++) stamps[i].StandOn(places[i], numbers[i]);
    }

    private IEnumerator<Wait> StartAnimation()
    {
        GamePlay_Lion.Instance?.IdleForSTICKERandGIFT();
        yield return 0.5f;
        GamePlay_Lion.Instance?.ShowingAlphabats(0.15f);
        if (help.IsDue && !IsStempCollect) help.PointAt(stamps[^1].HandParent);
        yield return 0.5f;
        ScreenManager.Instance.OpenWayHome();
        if (IsStempCollect) yield break;
        Narrator.Say(Question);
        CallRepeatedly(AskAgain, UntilAsked, UntilAsked);
    }

    private void AskAgain() => Narrator.Remind(Question);

    // A finger comes down on a stamp, and wherever it is lifted, this stamp prints.
    private void OnStampTouched(Stamp stamp)
    {
        if (IsStempCollect || SelectedStampObject != null || !InputController.canInput) return;
        SelectedStampObject = stamp;
        AudioManager.Play(StampSound);
    }

    private void OnStampReleased(Stamp stamp)
    {
        if (IsStempCollect || SelectedStampObject != stamp) return;
        IsStempCollect = true;
        CancelCall(nameof(AskAgain));
        help.Done();
        GamePlay_Lion.Instance?.StickerCollect();
        stamp.Node.Play("stamp_click");
        var place = stamp.Node.Parent!;
        UserDataManager.Instance.AddStampIntoXml($"{stamp.Number}", place.Name);
        Run(Finish(stamp.Number, place));
    }

    private void OnStampChosen(Stamp stamp)
    {
        OnStampTouched(stamp);
        OnStampReleased(stamp);
    }

    private IEnumerator<Wait> Finish(int number, Node place)
    {
        yield return Pressed;
        StampParent.Print(number, place);
        yield return 0.65f - Pressed;
        foreach (var stamp in stamps) stamp.FlyAway();
        StampParent.Shine(place);
        AudioManager.Play(StickerDropSound, 0.2f);
        yield return 0.65f;
        ScreenManager.Instance.ShowNext(0.8f);
    }
}

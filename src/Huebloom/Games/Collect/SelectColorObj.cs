using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Colour collect: of four things three have the colour that is asked for. The child touches them; on the next board it puts
/// things of the same colour into a basket. Then comes the next colour.
/// </summary>
public sealed partial class SelectColorObj : PlayMode, IDragBoard
{
    private const string TouchBoard = "Prefabs/GameplayPrefab/Mode6/TouchPanel", BasketBoard = "Prefabs/GameplayPrefab/Mode6/BasketPanel";

    /// <summary>Nearer than this to where it hangs, a thing was only touched.</summary>
    private const float Touched = 40;

    private static readonly string[] Praise = ["Perfect", "Nice", "Superb"], BasketPraise = ["You DId It", "That was awesome!"];

    [Part] public Clip? ObjIntroSound, RightMatchSound, WrongMatchSound;
    [Part] public Clip? Basket1, Basket2, Basket3;
    [Part(".")] private FingerDrag drag = null!;
    private string[] ColorNameList = [];
    private int randomIndex = -1;

    private CollectBoard board = null!;

    /// <summary>The colour that the child looks for.</summary>
    public string RunningColor => ColorNameList[randomIndex];

    public override string[] Question => [IsTouchBoard ? "Touch" : "Collect", RunningColor];

    private bool IsTouchBoard => board.Basket == null;

    protected override LevelEnd LevelEnd { get; } = new() { LevelsToReward = 2 };

    protected override IEnumerator<Wait> FirstBoard()
    {
        ColorNameList = [.. ColouredThing.Colours];
        ColorNameList.Shuffle();
        NewBoard();
        yield return Seen;
    }

    protected override void NewBoard()
    {
        board = MakeBoard<CollectBoard>(board is { Basket: null } ? BasketBoard : TouchBoard);
        if (IsTouchBoard) randomIndex = (randomIndex + 1) % ColorNameList.Length;
        board.Fill(RunningColor, IsTouchBoard && Hand.IsDue ? 2 : World.Random.Next(board.Things.Length));
        board.Say(CollectTitle.Of(RunningColor, IsTouchBoard));
    }

    /// <summary>The things show up one by one, and the narrator says which of them are wanted.</summary>
    protected override IEnumerator<Wait> LoadData()
    {
        foreach (var thing in board.Things)
        {
            yield return 0.2f;
            thing.Appear();
            Play(ObjIntroSound);
        }
        yield return 0.5f;
        Lion.ShowingAlphabats(0);
        Narrator.Say(Question);
        FirstHint();
        LetIn(0.3f);
    }

    public Node? OnTouchStart(Node touched)
    {
        if (touched.Get<CollectThing>() is not { } thing) return null;
        Hand.Hide();
        if (!IsTouchBoard)
        {
            Narrator.Name(thing.Colour);
            return touched;
        }
        ToDidGreenCheckMark(thing);
        return null;
    }

    private void ToDidGreenCheckMark(CollectThing thing)
    {
        if (thing == board.Odd)
        {
            Refuse();
            return;
        }
        thing.IsFound = true;
        thing.Node.Play("toy_select");
        ParticleSpawner.Spawn("toy_select", thing.Node);
        Play(RightMatchSound);
        switch (board.Right.Count(found => found.IsFound))
        {
            case 2: Narrator.Praise(Praise.Pick()); Lion.MotivateAnimation(2); break;
            case 3: Run(BoardParticle()); break;
        }
    }

    private void Refuse()
    {
        Lion.WrongAnimationCall();
        board.Odd.Node.Play("WrongMatch");
    }

    public void OnDragObject(Node held)
    {
        if (held.Get<CollectThing>() is not { } thing || thing == board.Odd || drag.Over<Basket>() is not { } basket) return;
        drag.Finish();
        basket.Take(thing);
        Lion.MotivateAnimation(basket.InBasketCount);
        switch (basket.InBasketCount)
        {
            case 1: Play(Basket1); break;
            case 2: Play(Basket2); break;
            default: Play(Basket3); Narrator.Praise(BasketPraise.Pick()); Run(BoardParticle()); break;
        }
    }

    public bool OnDragObjectEnd(Node held)
    {
        if (held.Position.Length() < Touched) return false;
        if (held.Get<CollectThing>() == board.Odd) Refuse();
        Play(WrongMatchSound);
        return false;
    }
}

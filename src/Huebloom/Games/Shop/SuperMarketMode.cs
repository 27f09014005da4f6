using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The shop: Pipkin wishes for something, shelves glide past behind open doors, and the child lays it into his trolley. After three
/// things he wishes for another one, after six he goes on to the next department.
/// </summary>
public sealed class SuperMarketMode : PlayScreen, IDragBoard, IEachFrame
{
    private const float SecondsToServe = 3.5f, SecondsOfQuiet = 15;
    private static readonly string[] Praise = ["Perfect", "Nice", "Superb"];

    [Part] private ShopPipkin Lion = null!;
    [Part] private ShopBubble Bubble = null!;
    [Part("Trolley")] private DropZoneSuperMarket trolly = null!;
    [Part] private ShopingObjectMove[] Rows = [];
    [Part] private Node Doors = null!;
    [Part] private Node levelChangeSplash = null!;
    [Part] private Image Sign = null!;
    [Part] private ShopHint HelpContent = null!;
    [Part(".")] private FingerDrag drag = null!;
    [Part] public Clip? doorOpen, doorClose, itemPick, itemCorrect, itemWrong, bubbleEntry, bubbleChange, bubbleExit;

    private readonly List<ShopingCartCategory> lstAllCategories = [.. Enum.GetValues<ShopingCartCategory>()];
    private readonly List<string> lstCollectedItems = [];
    private readonly FirstTime firstHint = new("IsSuperMarketFirstHintDone", ofComputer: true);
    private ShopGoods goods = null!;
    private int catIndex = -1;

    /// <summary>Right things in this department.</summary>
    public int QuestionCompleteCount { get; private set; }

    public int TotalQuestionCount { get; set; } = 6;

    /// <summary>So many for one wish.</summary>
    public int ChangeObjectCount { get; set; } = 3;

    public string Wish => goods.Wish;

    public ShopingCartCategory currentCategory => lstAllCategories[catIndex];

    /// <summary>The child has something in its hand, or is shown how it is done.</summary>
    public bool IsHoldingStill => drag.IsBusy || HelpContent.IsShowing;

    /// <summary>The doors are open, and Pipkin waits for the next thing.</summary>
    public bool CanTake { get; private set; }

    protected override void Begin()
    {
        // The first visit begins with fruit.
        if (World.Keys.GetInt("IsSuperMarKetEvent") != 0) lstAllCategories.Shuffle();
        World.Keys.Set("IsSuperMarKetEvent", 1);
        Help.Done();
        drag.Hint = HelpContent.Node;
        LetIn();
        Run(InitModeDetails());
    }

    private IEnumerator<Wait> InitModeDetails()
    {
        StockShelves();
        levelChangeSplash.FadeTo(0, 0.4f);
        yield return 0.5f;
        yield return Run(Lion.Enter());
        yield return Run(Lion.Ask(currentCategory));
        Bubble.Open(Wish);
        Play(bubbleEntry);
        Lion.PointAtWish();
        Play(doorOpen);
        Doors.Play("Open");
        yield return 2;
        CanTake = true;
        HintAfter(SecondsOfQuiet, HelpContent.Show, first: firstHint.IsDue ? 2 : SecondsOfQuiet);
    }

    private void StockShelves()
    {
        catIndex = (catIndex + 1) % lstAllCategories.Count;
        (QuestionCompleteCount, goods) = (0, new ShopGoods(currentCategory));
        lstCollectedItems.Clear();
        ChooseWish();
        Sign.Picture = World.Pictures.Get("objects/shop/category_" + currentCategory);
        bool isRow1LtoR = ConstantData.GetRandomBoolean();
        for (int i = 0; i < Rows.Length; i++)
        {
            Rows[i].isLtoR = isRow1LtoR == (i == 0);
            Rows[i].Fill();
        }
    }

    private void ChooseWish()
    {
        goods.WishAnew(lstCollectedItems, Rows.SelectMany(row => row.InSight).Select(item => item.Value));
        lstCollectedItems.Add(Wish);
    }

    /// <summary>What a free place of a shelf shows next.</summary>
    public string GetObjectImage() => goods.Next();

    // Nobody looks for it in vain: what is wished for is in sight, and before it leaves it comes again.
    void IEachFrame.EachFrame()
    {
        if (Rows.Any(row => row.InSight.Any(item => item.Value == Wish))) return;
        var next = Rows.Select(row => row.ComesNext).OfType<ShopItem>().MinBy(item => Math.Abs(item.Node.Parent!.X));
        if (next != null && next.Value != Wish) next.Become(Wish);
    }

    public Node? OnTouchStart(Node touched)
    {
        if (touched.Get<ShopItem>() is not { } item) return null;
        HelpContent.Hide();
        Play(itemPick);
        item.Do("Select");
        Narrator.Name(item.Value);
        Lion.LookAtTaken();
        return item.Node;
    }

    public bool OnDragObjectEnd(Node held)
    {
        var item = held.Get<ShopItem>()!;
        // What he wishes for is easily right.
        if (item.Value == Wish && (drag.Over<DropZoneSuperMarket>() != null || trolly.IsTouchedBy(item))) Run(Serve(item));
        else if (drag.Over<DropZoneSuperMarket>() != null) Run(TurnDown(item));
        else return false;
        return true;
    }

    // It shakes over the trolley, and then it is on its shelf again.
    private IEnumerator<Wait> TurnDown(ShopItem item)
    {
        CanTake = false;
        // Seen before the cabinet until it is back in it.
        (item.Node.Lifted, item.Node.Order) = (true, drag.InHand);
        Play(itemWrong);
        item.Do("Wrong");
        Lion.SayNo();
        yield return 0.3f;
        item.Node.ScaleTo(1, 0.3f);
        yield return item.Node.MoveTo(default, 0.3f);
        (item.Node.Lifted, item.Node.Order) = (false, null);
        CanTake = true;
    }

    private IEnumerator<Wait> Serve(ShopItem item)
    {
        CanTake = false;
        double served = World.Clock.Now;
        firstHint.Done();
        QuestionCompleteCount++;
        bool isLast = QuestionCompleteCount >= TotalQuestionCount;
        trolly.Take(item);
        Play(itemCorrect, after: 0.2f);
        ParticleSpawner.Spawn("shop_right", item.Node);
        // Pipkin may have something to say to it, too.
        if (QuestionCompleteCount % ChangeObjectCount == 2) yield return Narrator.Praise(Praise.Pick());
        else Narrator.Name(item.Value);
        yield return Run(Lion.Rejoice(item.Value, currentCategory, must: isLast));
        if (isLast) Run(StartNextLevel());
        else
        {
            if (QuestionCompleteCount == ChangeObjectCount) yield return Run(SetBubbleItem());
            yield return Math.Max(0, SecondsToServe - (float)(World.Clock.Now - served));
            CanTake = true;
        }
    }

    private IEnumerator<Wait> SetBubbleItem()
    {
        ChooseWish();
        Play(bubbleChange);
        yield return Run(Bubble.Change(Wish));
        Lion.PointAtWish();
    }

    private IEnumerator<Wait> StartNextLevel()
    {
        HelpContent.Hide();
        Bubble.Close();
        Play(bubbleExit);
        Play(doorClose);
        Doors.Play("Close");
        yield return 0.5f;
        yield return Run(Lion.Exit());
        yield return levelChangeSplash.FadeTo(1, 0.8f);
        trolly.Empty();
        Run(InitModeDetails());
    }
}

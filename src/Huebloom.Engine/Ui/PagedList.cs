using System.Numerics;

namespace Huebloom.Engine;

/// <summary>A list that turns page by page: any swipe leads to the next page, and so do its dots. A page is as wide as the window.</summary>
public sealed class PagedList : ScrollView
{
    private const float LeastSwipe = 20;

    private readonly List<Toggle> dots = [];
    private int page;
    private bool isInPlace;

    /// <summary>The row of dots. Its first child, a toggle, is the pattern for all of them; a single page has none.</summary>
    public Node? Dots { get; set; }

    /// <summary>Seconds after which the list turns by itself, from the last page to the first; 0: never. Whoever turns it has that time to look.</summary>
    public float TurnsEvery { get; set; }

    /// <summary>Raised when another page comes, by whomever.</summary>
    public event Action<int>? Turned;

    /// <summary>The page that is shown or on its way, from 0.</summary>
    public int Page => Math.Clamp(page, 0, Count - 1);

    public int Count => Content == null ? 1 : 1 + Math.Max(0, (int)MathF.Ceiling((Content.Size.X - Window.Size.X) / Step - 0.05f));

    private float Step => Window.Size.X;

    /// <summary>Where one reads from the right, the first page lies there, too.</summary>
    private bool IsReversed => Content is { IsReversed: true };

    public PagedList() => (Horizontal, Vertical) = (true, false);

    /// <summary>Lets the list glide to a page.</summary>
    public void Turn(int to)
    {
        int before = Page;
        page = Math.Clamp(to, 0, Count - 1);
        WaitToTurn();
        if (page != before) Listeners.Call(Turned, page);
    }

    public override void Centre(Node row)
    {
        float from = Content!.FromScreen(row.Centre).X - Content.Corner.X;
        Turn((int)((IsReversed ? Content.Size.X - from : from) / Step));
    }

    // Who comes back finds the page that was left.
    protected internal override void OnEnable()
    {
        isInPlace = false;
        WaitToTurn();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        CancelAllCalls();
    }

    protected override void LetGo()
    {
        float way = PlaceOf(Page) - Low.X;
        Turn(MathF.Abs(way) < LeastSwipe ? Page : Page + MathF.Sign(IsReversed ? -way : way));
    }

    protected override void Roll(Vector2 notches) => Turn(Page - MathF.Sign(notches.X + notches.Y));

    // Wherever something has left the list, it comes to rest at a page.
    protected override void Glide()
    {
        if (!isInPlace) Low = Low with { X = PlaceOf(Page) };
        isInPlace = true;
        float way = PlaceOf(Page) - Low.X;
        if (!IsDragged && !IsPushed && MathF.Abs(way) > 0.01f) Push(way);
        base.Glide();
        ShowDots();
    }

    private float PlaceOf(int number)
    {
        float last = Math.Min(0, -Hidden.X), place = Math.Max(-number * Step, last);
        return IsReversed ? last - place : place;
    }

    private void WaitToTurn()
    {
        if (TurnsEvery > 0) CallAnew(TurnByItself, TurnsEvery);
    }

    private void TurnByItself() => Turn(IsDragged ? Page : (Page + 1) % Count);

    private void ShowDots()
    {
        if (Dots?.Children is not [var pattern, ..]) return;
        while (dots.Count < Count) AddDot(dots.Count == 0 ? pattern : pattern.Copy());
        for (int i = 0; i < dots.Count; i++)
        {
            dots[i].Node.Active = i < Count && Count > 1;
            dots[i].Fill(i == Page);
        }
    }

    private void AddDot(Node node)
    {
        int number = dots.Count;
        var dot = node.GetOrAdd<Toggle>();
        dot.StaysOn = true;
        dot.Changed += _ => Turn(number);
        dots.Add(dot);
    }
}

namespace Huebloom.Engine;

/// <summary>
/// A row of tabs, of which one is always on: the toggles right below its object. Each may have a page, in the same order, that is shown while it is on.
/// Without pages it is a choice of one of several.
/// </summary>
public sealed class Tabs : Component
{
    private readonly List<Toggle> tabs = [];

    public Node[] Pages = [];

    /// <summary>Hidden pages are only out of sight and reach: what they do goes on.</summary>
    public bool PagesGoOn { get; set; }

    /// <summary>The number of the open tab, from 0.</summary>
    public int Open { get; private set; }

    /// <summary>Raised when somebody opens another tab.</summary>
    public event Action<int>? Changed;

    public Handler? Change { get; set; }

    protected internal override void OnCreate()
    {
        foreach (var child in Node.Children)
            if (child.Get<Toggle>() is { } tab)
            {
                int number = tabs.Count;
                tabs.Add(tab);
                tab.StaysOn = true;
                tab.Changed += _ => Choose(number);
            }
        Fill(Open);
    }

    /// <summary>Opens a tab as a finger does.</summary>
    public void Choose(int number)
    {
        Fill(number);
        Listeners.Call(Changed, number);
        Change?.Call(number);
    }

    /// <summary>Shows which tab is open, without telling anybody.</summary>
    public void Fill(int number)
    {
        Open = number;
        for (int i = 0; i < tabs.Count; i++) tabs[i].Fill(i == number);
        // The new page comes last, so that what it asks for is not taken away by the old one.
        for (int i = 0; i < Pages.Length; i++)
            if (i != number)
                Show(Pages[i], false);
        if (number < Pages.Length) Show(Pages[number], true);
    }

    private void Show(Node page, bool isOpen)
    {
        if (!PagesGoOn || isOpen) page.Active = isOpen;
        if (PagesGoOn) (page.Alpha, page.TakesTouches) = (isOpen ? 1 : 0, isOpen);
    }
}

using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A screen that stands in the main scene from the start and is shown and hidden instead of made and destroyed.</summary>
public sealed record PrespawedScreen(Node screenObject, bool isScreen = true)
{
    public string screenName => screenObject.Name;
}

/// <summary>Opens every screen and popup by its name and remembers which lies over which.</summary>
public sealed partial class StackManager : Singleton<StackManager>
{
    /// <summary>A window came to the front (true) or went, and the name of the one now in front.</summary>
    public static readonly SharedEvent<bool, string> OnScreenStatusUpdatedEvent = new();

    private const float SecondsToRead = 0.25f;

    private readonly List<Node> GameWindowStack = [];
    private readonly Dictionary<Node, Node> hiddenBelow = [];

    public List<PrespawedScreen> prespawedScreens { get; } = [];

    private static Node canvas => GameUIController.Instance.UICanvas;

    /// <summary>The slide-to-close control asked for the way back.</summary>
    public bool IsCloseUsingSlider { get; set; }

    public bool isInToastMode { get; private set; }

    public bool isContinuebuttonClickedOnALD { get; set; }

    protected override void OnEnable() => Hear(InputController.OnBackButtonPressedEvent, OnBackButton);

    private void OnBackButton() => OnBackButtonPressed(false);

    public static string TemplateOf(string screenName) => "Prefabs/UIscreens/" + screenName;

    /// <summary>Opens a screen by name, in front of all others. A screen that is in front already is not made twice.</summary>
    public Node? SpawnUIScreen(string screenName)
    {
        if (prespawedScreens.Find(screen => IsNamed(screen.screenObject, screenName)) is { } placed) return Show(placed);
        if (PeekScreen() is { } top && IsNamed(top, screenName)) return top;
        var around = Surroundings.Of(screenName);
        Template.ReadAhead(TemplateOf(screenName));
        if (Template.Create(TemplateOf(screenName), canvas) is not { } screen) return null;
        around?.TakeThePlaceOfHome(screenName);
        if (!IsNamed(screen, screenName)) screen.Name = screenName;
        ExtentionMenthods.ResetRectTransform(screen);
        screen.Active = true;
        screen.BringToFront();
        ExtentionMenthods.OnWindowSpawned(screen);
        PushScreen(screen);
        return screen;
    }

    /// <summary>
    /// Prepares a screen that is about to be opened, while its button gives way: other threads read its puppets, and a little later paint all that
    /// it will show.
    /// </summary>
    public void Prepare(string screenName)
    {
        Template.ReadAhead(TemplateOf(screenName));
        Run(PaintAhead(screenName));
    }

    private static IEnumerator<Wait> PaintAhead(string screenName)
    {
        yield return SecondsToRead;
        var shelf = Asleep(screenName);
        // Making it takes its time, and so does the frame in which the other threads are busy.
        yield return Wait.Frame;
        Graphic.PrepareAll(shelf);
        shelf.Destroy();
    }

    /// <summary>The same at once for a game, as it is when it begins.</summary>
    public static void PrepareGame(string screenName)
    {
        var shelf = Asleep(screenName);
        Graphic.Prepare(shelf);
        shelf.Destroy();
    }

    // Awake, a screen would speak, change the music and keep notes as if it were open. On a hidden shelf it does nothing.
    private static Node Asleep(string screenName)
    {
        var shelf = new Node("Shelf") { Active = false };
        shelf.SetParent(canvas);
        ExtentionMenthods.ResetRectTransform(shelf);
        if (Template.Create(TemplateOf(screenName), shelf) is { } screen) ExtentionMenthods.ResetRectTransform(screen);
        return shelf;
    }

    /// <summary>Opens a screen in the place of the one in front, as the garden in that of Pipkin's room: home stays away.</summary>
    public Node? ReplaceScreen(string screenName)
    {
        var before = PeekScreen();
        var screen = SpawnUIScreen(screenName);
        if (screen != null && before != null && screen != before) TakeOff(before).Destroy();
        return screen;
    }

    // Letter case counts for nothing: a screen keeps the name that its template gives it.
    private static bool IsNamed(Node screen, string name) => screen.Alive() && screen.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    private Node Show(PrespawedScreen placed)
    {
        var screen = placed.screenObject;
        screen.Active = true;
        ExtentionMenthods.OnWindowSpawned(screen);
        if (placed.isScreen && !GameWindowStack.Contains(screen) && PeekScreen() is { } below)
        {
            below.Active = false;
            hiddenBelow[screen] = below;
        }
        PushScreen(screen);
        return screen;
    }

    public void PushScreen(Node PushObject)
    {
        if (GameWindowStack.Contains(PushObject) || PushObject.Name == "GamePlayBg_Revamp") return;
        GameWindowStack.Add(PushObject);
        InputController.Instance.HandLockTo(PushObject);
        OnScreenStatusUpdatedEvent.Raise(true, PushObject.Name);
    }

    /// <summary>Takes the top entry off the stack and gives it back; its object is left as it is.</summary>
    public Node? PopScreeen() => PeekScreen() is { } top ? TakeOff(top) : null;

    /// <summary>Takes exactly this window off the stack, wherever it lies.</summary>
    internal Node TakeOff(Node window)
    {
        GameWindowStack.Remove(window);
        if (hiddenBelow.Remove(window, out var below) && below.Alive()) below.Active = true;
        return window;
    }

    /// <summary>The object belongs to the window in front.</summary>
    public bool IsInFront(Node thing) => PeekScreen() is { } front && thing.IsIn(front);

    /// <summary>The window in front. Entries of windows that are gone count for nothing, but that of a closing game stays until home is back.</summary>
    public Node? PeekScreen()
    {
        while (GameWindowStack is [.., var top])
        {
            if (!top.Gone || top == closingMode) return top;
            TakeOff(top);
        }
        return null;
    }

    public string GetPeekScreenName() => PeekScreen() is { Gone: false } top ? top.Name : "";

    public void EventFireForScreenChange() => RaiseStatus(true);

    private void RaiseStatus(bool flag)
    {
        if (PeekScreen() is { Gone: false } top) OnScreenStatusUpdatedEvent.Raise(flag, top.Name);
    }

    /// <summary>A new object from a resource template, neither hung anywhere nor on the stack; none when one of its name is there and may not be doubled.</summary>
    public Node? SpawnPrefabFromResources(string path, bool SpawnIfDuplicate)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        if (!SpawnIfDuplicate && Node.FindShown(name) != null) return null;
        return Template.Create(path);
    }

    /// <summary>Leads to the page on which the game can be rated.</summary>
    public void OpenRateUS()
    {
        if (NativeReview_Manager.IsRateUsFlowEnable && Addresses.Open("rating")) World.Keys.Set("RateUsDone", World.Keys.GetInt("RateUsDone") + 1);
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The water slide: friends queue on a tower above the pool. For each of them the child puts four coloured shapes on their silhouettes,
/// and down goes the friend with a splash. When all are in the pool, a flood brings the next ones.
/// </summary>
public sealed class Mode_WaterSlide : PlayScreen, IDragBoard
{
    private const float Soft = 0.7f, SecondsOfQuiet = 15;

    [Part("SlideMain")] private WaterSlide_MainPanel friends = null!;
    [Part("MainPanel")] private SlideBoards boards = null!;
    [Part("Hand_ClickHelp")] private SlideHand hint = null!;
    [Part("levelChangeSplash")] private Node flood = null!;
    [Part(".")] private FingerDrag drag = null!;
    [Part] public Clip? ObjectPickSound, RightMatchSound, WrongMatchSound;
    private float speakingTime;
    private bool isNextPressed;

    protected override void Begin()
    {
        drag.Hint = hint.Node;
        Run(StartNewLevel());
        BgmusicChange.instance?.FadeTo(Soft, 0.4f);
    }

    protected override void Leave() => BgmusicChange.instance?.FadeTo(1, 0.4f);

    private IEnumerator<Wait> StartNewLevel()
    {
        isNextPressed = false;
        friends.NewQueue();
        while (!friends.IsLevelDone)
        {
            yield return Run(LoadData());
            yield return Until(() => boards.IsDone);
            // Or it would look for a shape while others come.
            EndHint();
            yield return Run(LetSlide());
        }
        yield return Run(BoardParticle());
    }

    /// <summary>The turn of one friend: it steps to the slide, and its shapes come.</summary>
    private IEnumerator<Wait> LoadData()
    {
        bool isFirst = friends.CharCompletedCount == 0;
        yield return Until(() => !Frame.isCloseClicked);
        Frame.ShowSlider(false);
        yield return 0.2f;
        friends.MoveUp();
        Run(SetUpBoards(isFirst));
        yield return 0.7f;
        if (isFirst) Narrator.Say("Match the shapes");
        yield return 2.2f;
        LetIn();
    }

    private IEnumerator<Wait> SetUpBoards(bool isFirst)
    {
        yield return Run(boards.SetUp(ShapeInfo.DrawFour(), changes: !isFirst));
        HintAfter(SecondsOfQuiet, hint.Show, first: Help.IsDue ? 0 : SecondsOfQuiet);
    }

    public Node? OnTouchStart(Node touched)
    {
        if (touched.Get<SlideShape>() == null) return null;
        hint.Go();
        Play(ObjectPickSound);
        friends.Top.BePatient();
        return touched;
    }

    public bool OnDragObjectEnd(Node held)
    {
        var (shape, place) = (held.Get<SlideShape>()!, drag.Over<SlidePlace>());
        friends.Top.BePatient();
        // What belongs there is easily right.
        if ((place ?? boards.PlaceNear(shape)) is { } reached && reached.Wanted == shape.Info)
        {
            Match(shape, reached);
            return true;
        }
        InputController.Instance.DisableInputForDelay(0.7f);
        if (place != null) Refuse(shape);
        else Narrator.Name(shape.Info.Words);
        return false;
    }

    private void Refuse(SlideShape shape)
    {
        shape.BeSad();
        Play(WrongMatchSound);
        friends.Top.SayNo();
    }

    private void Match(SlideShape shape, SlidePlace place)
    {
        Help.Done();
        place.Take(shape);
        Play(RightMatchSound);
        Narrator.Say(shape.Info.Words);
        speakingTime = Narrator.Seconds(shape.Info.Words);
        InputController.Instance.DisableInputForDelay(Math.Max(0.5f, speakingTime));
        if (boards.PlacedCount == 1) friends.Top.Do("Yeahh1");
        if (boards.PlacedCount == 3) friends.Top.Do("Saying_Yes1");
    }

    /// <summary>All four shapes are there: when they are named, down goes the friend. The talkers have a little more time to tell about it.</summary>
    private IEnumerator<Wait> LetSlide()
    {
        yield return 0.2f + Math.Max(0, speakingTime - 0.5f);
        boards.Lower();
        bool isTalker = friends.Top.IsTalker;
        yield return Run(friends.SlideDown());
        if (!friends.IsLevelDone) yield return isTalker ? 7 : 6;
    }

    /// <summary>All are in the pool. In English they go on by themselves when the child only looks on.</summary>
    private IEnumerator<Wait> BoardParticle()
    {
        yield return 4.5f;
        Run(friends.Celebrate());
        yield return 3;
        Frame.ShowNext(height: 20);
        if (!LocaleManager.IsEnglish) yield break;
        yield return 3.5f + 0.3f * friends.Queue.Length;
        yield return Until(() => InputController.canInput && !Frame.isCloseClicked);
        onNextCall();
    }

    public override void onNextCall()
    {
        if (isNextPressed) return;
        isNextPressed = true;
        StopAllTasks();
        InputController.Instance.DisableInput();
        Frame.HideNext();
        Run(Next());
    }

    /// <summary>A flood covers the pool, and when it has run off, other friends are there.</summary>
    private IEnumerator<Wait> Next()
    {
        Play(Frame.NextBoardSound);
        Frame.ShowSlider(false);
        flood.Active = true;
        flood.Play("Rise");
        yield return 1.1f;
        Run(StartNewLevel());
        yield return 0.4f;
        flood.Play("Fall");
        yield return 0.6f;
        flood.Active = false;
    }
}

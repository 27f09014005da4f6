using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Fishing: Pipkin thinks of a shape or a colour, and the child touches a fish that looks like it. After five the sea is full of fun:
/// a crab, a puffer, a whale, an octopus and a dolphin. Then he thinks of something else.
/// </summary>
public sealed partial class FishingMode_GamePlay : PlayScreen
{
    private const int Nooflevel = 5;
    private const float SecondsOfQuiet = 12;
    private static readonly Vector2 InBowl = new(0.56f);

    [Part] private FishingModeContent FishPanel = null!;
    [Part] private FishingRod Rod = null!;
    [Part] private Node Boat = null!, Rowing = null!, BeforeHisFace = null!;
    [Part("Pipkin")] private Skeleton Lion = null!;
    [Part("Boat")] private Seat seat = null!;
    [Part] private Node Popup_Question = null!;
    [Part("Popup_Question/TargetLetter")] private Image TargetLetter = null!;
    [Part] private Image CenterLetter = null!;
    [Part] private Node CollectdlettersObject = null!;
    [Part("Slots/*")] private Node[] slots = [];
    [Part("BB_Aquarium/Inside")] private Node BB_Aquarium = null!;
    [Part] private Node HelpContent = null!;
    [Part] private AudioSource AudioRopeLoop = null!;
    [Part("Underwater")] private AudioSource sea = null!;
    [Part] public Clip? Correct_Button_Tap, Wrong_BTN, ThoughtBubble, AquariumSplash, PufferChange, PufferThrow, Electricity, WhaleTouch, CrabCut, BigFish_Push, JumpUP, JumpDown;
    [Part] public Clip[] Fish_Happy = [], JumphappyClips = [];

    private Bag<string> questions = null!;
    private Bag<Clip> happy = null!;
    private FishingProgress progress = null!;
    private bool isShapes;

    public string[] ShapeTypes { get; set; } = [];
    public string[] FishColorType { get; set; } = [];

    /// <summary>What is asked for: "Star", "Red".</summary>
    public string RightAnswer { get; private set; } = "";

    /// <summary>Catches since the last question, or since the fun began.</summary>
    public int localQuestionCount { get; private set; }

    /// <summary>Every catch is right now.</summary>
    public bool isFunLevel { get; private set; }

    public bool CanCatch { get; private set; }

    public override string[] Question => isFunLevel ? [] : ["Catch the fish that is", RightAnswer];

    public string[] Kinds => isShapes ? ShapeTypes : FishColorType;

    public Picture? PictureOf(string kind) => isShapes ? World.Pictures.Get("objects/sea/Fish_" + kind) : World.Pictures.Get("Textures/Fish/" + kind);

    private Picture? QuestionPicture =>
        isShapes ? World.Pictures.Get("Textures/MatchObj/OrignalImage/" + RightAnswer) : World.Pictures.Get("particles/splash-" + RightAnswer);

    protected override void Begin()
    {
        isShapes = Card.Name == "FishShapeMode";
        questions = new Bag<string>(Kinds);
        happy = new Bag<Clip>(Fish_Happy);
        Lion.Player.Reached += (_, cue) => OnCue(cue);
        seat.Take(Lion);
        sea.Enabled = AudioManager.Instance.SoundStatus;
        Run(Arrive());
    }

    private IEnumerator<Wait> Arrive()
    {
        // He rows past the place where the way home lies.
        Frame.ShowSlider(false);
        yield return 0.5f;
        Rowing.Play("Come");
        yield return 3;
        LetIn(0);
        FishPanel.Begin();
        yield return Run(SetCurrentQuestion());
    }

    /// <summary>Pipkin thinks of something: it is seen large, named, and then in his thought and five times as a promise.</summary>
    private IEnumerator<Wait> SetCurrentQuestion()
    {
        (RightAnswer, localQuestionCount) = (questions.Draw(), 0);
        Lion.Do("Common/Pk_N_Hi");
        Play(ThoughtBubble);
        CenterLetter.Picture = QuestionPicture;
        CenterLetter.Node.Position = default;
        CenterLetter.Node.Active = true;
        CenterLetter.Node.Play("Appear");
        yield return 0.6f;
        yield return Narrator.Say(Question);
        yield return Run(FlyIntoThought());
        ShowPromise();
        CanCatch = true;
        HintAfter(SecondsOfQuiet, Remind);
        if (ConstantData.IsShowHintEverytime && Help.IsDue) Run(HandHelp(), nameof(HandHelp));
    }

    private IEnumerator<Wait> FlyIntoThought()
    {
        var big = CenterLetter.Node;
        Popup_Question.Active = true;
        Popup_Question.Play("Open");
        big.ScaleTo(0.55f, 0.6f);
        yield return big.ScreenMoveTo(TargetLetter.Node.ScreenPosition, 0.6f).Ease(Ease.OutCubic);
        TargetLetter.Picture = CenterLetter.Picture;
        big.Active = false;
    }

    private void ShowPromise()
    {
        CollectdlettersObject.FadeTo(1, 0.5f);
        foreach (var slot in slots)
        {
            var image = slot.GetBelow<Image>()!;
            (image.Picture, image.Pale) = (QuestionPicture, true);
            slot.Scale = Vector2.One;
        }
    }

    private void Remind()
    {
        if (CanCatch && AskAgain()) Bounce();
    }

    // What he thinks of, while it is named again.
    private void Bounce() => TargetLetter.Node.PunchScale(new Vector2(0.25f), 1, swings: 3);

    // A hand follows the right fish of a child who plays for the first time.
    private IEnumerator<Wait> HandHelp()
    {
        while (true)
        {
            yield return Until(() => CanCatch && Asked() != null);
            var fish = Asked()!.Node;
            HelpContent.Active = true;
            while (fish.Alive() && CanCatch && World.Root.Contains(fish.Centre))
            {
                HelpContent.ScreenPosition = fish.Centre - new Vector2(0, 10);
                yield return Wait.Frame;
            }
            HelpContent.Active = false;
        }
    }

    private FishController? Asked() => FishPanel.Node.AllBelow<FishController>().FirstOrDefault(fish => fish.CanBeCaught && fish.Kind == RightAnswer && Math.Abs(fish.Node.X) < 400);

    private void StopHelp()
    {
        StopTask(nameof(HandHelp));
        HelpContent.Active = false;
        Help.Done();
    }

    public void OnFishButtonClick(FishController fish)
    {
        // Strange ones that are left over from the fun only swim by.
        if (!CanCatch || (!isFunLevel && fish.fishType != FishType.Normal)) return;
        CanCatch = false;
        if (!isFunLevel && fish.Kind != RightAnswer) Run(WrongClickAnimation(fish));
        else Run(Catch(fish));
    }

    private IEnumerator<Wait> WrongClickAnimation(FishController fish)
    {
        Play(Wrong_BTN);
        Narrator.Name(fish.Kind);
        fish.Node.Below("Body")?.Play("No");
        Lion.Do("Fish/Pk_N_Wrong");
        yield return 1.2f;
        CanCatch = true;
        if (CountMiss()) Bounce();
    }

    private IEnumerator<Wait> Catch(FishController fish)
    {
        StopHelp();
        localQuestionCount++;
        fish.LeaveInPeace();
        Play(Correct_Button_Tap);
        ParticleSpawner.Spawn("fish_touched", fish.Node);
        yield return Run(fish.fishType == FishType.Normal ? RightClickAnimation(fish) : OnSpecialFishClick(fish));
        bool isFull = localQuestionCount >= Nooflevel;
        if (isFunLevel) yield return Run(progress.Show(localQuestionCount / (float)Nooflevel));
        else MakeShapeColored();
        if (!isFull) CanCatch = true;
        else if (isFunLevel) Run(OnFunLevelCompleted());
        else Run(StartFun());
    }

    /// <summary>Hook, line, and into the bowl.</summary>
    private IEnumerator<Wait> RightClickAnimation(FishController fish)
    {
        var caught = fish.Node;
        Lion.Do("Fish/Pk_N_Collect_Right_P");
        yield return Rod.CastTo(caught, 0.63f);
        Hang(fish);
        Reel(true);
        caught.ScaleTo(new Vector2(fish.Facing, 1) * 0.6f, 1);
        yield return Rod.Reel(1);
        Reel(false);
        Lion.Do("Land");
        yield return 1.05f;
        yield return Run(DropIntoBowl(fish));
        if (!isFunLevel) Narrator.Name(RightAnswer);
        yield return 0.3f;
    }

    private void Hang(FishController fish)
    {
        fish.Stop();
        fish.Node.SetParent(Rod.Hook, keepScreenPlace: true);
        fish.Node.MoveTo(new Vector2(0, -40), 0.1f);
    }

    private IEnumerator<Wait> DropIntoBowl(FishController fish)
    {
        foreach (var old in BB_Aquarium.Children.ToArray()) old.Destroy();
        var caught = fish.Node;
        caught.SetParent(BB_Aquarium, keepScreenPlace: true);
        caught.ScaleTo(InBowl * new Vector2(fish.Facing, 1), 0.4f);
        yield return caught.MoveAlong([caught.Position, (caught.Position / 2) + new Vector2(0, 120), default], 0.45f);
        Play(AquariumSplash);
        ParticleSpawner.Spawn("fish_splash", BB_Aquarium.Parent!).Position = new Vector2(0, 60);
    }

    private void MakeShapeColored()
    {
        var slot = slots[localQuestionCount - 1];
        slot.GetBelow<Image>()!.Pale = false;
        slot.Play("Filled");
    }

    private void Reel(bool on) => AudioRopeLoop.Enabled = on && AudioManager.Instance.SoundStatus;

    private void OnCue(string cue)
    {
        if (cue == "Happy") Play(happy.Draw());
        else if (cue == "BigFish_Push") BoatPushAnim();
    }
}

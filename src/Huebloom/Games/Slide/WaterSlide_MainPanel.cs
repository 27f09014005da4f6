using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The friends at the pool: how they queue, slide down, swim to their places and cheer each other.</summary>
public sealed class WaterSlide_MainPanel : Component
{
    private const float OneByOne = 0.3f, SwimSpeed = 64;

    [Part("Friends/*")] private WaterSlide_SpineManager[] friends = null!;
    [Part] private Node Ladder = null!, TopCharPlace_1 = null!, TopCharPlace_2 = null!;
    [Part] public Clip? Hand_Water_Idle, Kids_Happy;

    public Vector2[] waterSlidePath_Points { get; set; } = [];
    public Vector2[] waterSlideJump_Points { get; set; } = [];

    /// <summary>Where they swim to, in the order of their coming.</summary>
    public Vector2[] PlacesOfThree { get; set; } = [];
    public Vector2[] PlacesOfFour { get; set; } = [];

    /// <summary>Levels since the game was opened.</summary>
    public int LevelCount { get; private set; }

    /// <summary>Those of this level, in the order in which they slide.</summary>
    public WaterSlide_SpineManager[] Queue { get; private set; } = [];

    /// <summary>How many have had their turn.</summary>
    public int CharCompletedCount { get; private set; }

    public bool IsLevelDone => CharCompletedCount == Queue.Length;

    public IEnumerable<WaterSlide_SpineManager> Swimmers => Queue.Where(friend => friend.IsDown);

    /// <summary>Who waits for the child's shapes.</summary>
    public WaterSlide_SpineManager Top => Queue[Math.Min(CharCompletedCount, Queue.Length - 1)];

    /// <summary>Whatever the last level still did ends, and three or four friends come in another order.</summary>
    public void NewQueue()
    {
        StopAllTasks();
        foreach (var friend in friends) friend.PutBack(Ladder.Position);
        friends.Shuffle();
        Queue = friends[..World.Random.Next(3, 5)];
        CharCompletedCount = 0;
        LevelCount++;
    }

    /// <summary>The next one steps to the slide and says hello, the one after it comes up and waits.</summary>
    public void MoveUp()
    {
        bool isFirst = CharCompletedCount == 0;
        float seconds = isFirst ? 0 : 0.8f;
        Run(StepToSlide(seconds, isFirst ? 2.5f : 1.5f));
        if (CharCompletedCount + 1 < Queue.Length) Run(Queue[CharCompletedCount + 1].Climb(TopCharPlace_1.Position, seconds, 1, "Wait", order: 1));
    }

    private IEnumerator<Wait> StepToSlide(float seconds, float untilHello)
    {
        yield return Run(Top.Climb(TopCharPlace_2.Position, seconds, 0, "At the top", order: 3));
        yield return untilHello;
        Top.Do("Say hello");
    }

    /// <summary>Hello to the child, or to those in the pool, who answer.</summary>
    public void SayHello(WaterSlide_SpineManager friend) => Greet(HelloOf(friend.Node.Name));

    public void SayHi(WaterSlide_SpineManager friend) => Greet(friend.Node.Name + "_Hi");

    private void Greet(string words) => RunAnew(GreetAndAnswer(words), nameof(Greet));

    // One after another: each voice is heard. Whom nobody hears any more only waves.
    private IEnumerator<Wait> GreetAndAnswer(string words)
    {
        if (Narrator.IsAlone) yield break;
        yield return Narrator.Remind(words);
        foreach (var swimmer in Swimmers.ToArray()) yield return swimmer.SayHiBack();
    }

    private string HelloOf(string name) => (name, Swimmers.Select(friend => friend.Node.Name).ToArray()) switch
    {
        ("Pipkin", ["Dabbet"]) when LocaleManager.IsEnglish => "Hey_Dabbet_look_at_me_Pipkin",
        ("Pipkin", [_, _, ..]) when LocaleManager.IsEnglish => "Hey_friends_look_at_me_Pipkin",
        ("Dabbet", ["Pipkin"]) when LocaleManager.IsEnglish => "Hey_Pipkin_look_at_me_Dabbet",
        _ => name + "_Hi",
    };

    /// <summary>Those in the pool wave to the one who looks down.</summary>
    public void WaveUp() => Run(InTurn(Swimmers, swimmer => swimmer.WaveLaughing()));

    /// <summary>Somebody has just come down and laughs.</summary>
    public void LaughAlong()
    {
        foreach (var swimmer in Swimmers)
            if (!swimmer.IsSliding)
                swimmer.LaughAlong();
    }

    /// <summary>The next one jumps for joy and slides. It is over when the slide begins.</summary>
    public IEnumerator<Wait> SlideDown()
    {
        var rider = Top;
        WaterSlide_SpineManager[] watching = [.. Swimmers];
        rider.Slide(++CharCompletedCount);
        yield return 1;
        Run(Ride(rider));
        if (watching.Length > 0) watching.Pick().Do("Idle_Laugh_Left");
    }

    private IEnumerator<Wait> Ride(WaterSlide_SpineManager rider)
    {
        yield return rider.Node.MoveAlong(waterSlidePath_Points, 1.16f).Ease(Ease.Linear);
        rider.Node.MoveAlong(waterSlideJump_Points, 0.7f).Ease(Ease.Linear);
        rider.Dive(0.42f);
        yield return 0.42f;
        rider.Splash();
        yield return 0.28f;
        rider.Node.BringToFront();
        rider.Node.ScaleTo(0.9f, 3).Ease(Ease.Linear).After(1);
        yield return 1;
        SwimToPlace(rider);
    }

    // The fourth is there already. Who swims nearer to the child is drawn in front.
    private void SwimToPlace(WaterSlide_SpineManager rider)
    {
        var place = (Queue.Length == PlacesOfThree.Length ? PlacesOfThree : PlacesOfFour)[rider.WaterPlaceId - 1];
        rider.Node.MoveTo(place, Vector2.Distance(rider.Node.Position, place) / SwimSpeed).Ease(Ease.Linear);
        rider.Node.Order = rider.WaterPlaceId == 3 ? 4 : 2;
        if (rider.WaterPlaceId == 2) Queue[0].Node.Order = 3;
    }

    /// <summary>All are in the pool: they wave one after another, cheer, and want to do it again.</summary>
    public IEnumerator<Wait> Celebrate()
    {
        yield return Run(WaveTogether());
        AudioManager.Play(Kids_Happy);
        yield return (Kids_Happy?.Length ?? 0) + 0.3f;
        AskForMore();
    }

    /// <summary>The child takes its time: they wave once more.</summary>
    public void WaveAgain() => Run(WaveAndAsk());

    private IEnumerator<Wait> WaveAndAsk()
    {
        yield return Run(WaveTogether());
        AskForMore();
    }

    private IEnumerator<Wait> WaveTogether()
    {
        yield return Run(InTurn(Queue, static friend => friend.WaveForMore()));
        AudioManager.PlayAgain(Hand_Water_Idle);
    }

    private void AskForMore()
    {
        if (!LocaleManager.IsEnglish) return;
        var talkers = Queue.Where(friend => friend.IsTalker).ToArray();
        Narrator.Praise((ConstantData.GetRandomBoolean() ? "Lets_do_it_again_" : "Lets_do_the_water_slide_") + talkers.Pick().Node.Name);
    }

    private static IEnumerator<Wait> InTurn(IEnumerable<WaterSlide_SpineManager> who, Action<WaterSlide_SpineManager> what)
    {
        foreach (var friend in who.ToArray())
        {
            what(friend);
            yield return OneByOne;
        }
    }
}

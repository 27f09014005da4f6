using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public sealed class CarTests : IDisposable
{
    private readonly TestGame game = new("--screen", "Mode_Car");

    private Player Player => game.Player;

    private Mode_Car Mode => Player.World.Root.AllBelow<Mode_Car>().First();

    private CarController Car => Mode.carController;

    private UVScrollingBackground Road => Mode.uvBG;

    private Obstacle[] Things => [.. Mode.Node.AllBelow<Obstacle>()];

    public void Dispose() => game.Dispose();

    private void BeginToDrive() => Assert.True(Player.PlayUntil(() => Road.isScrollingEnabled, 15));

    private Vector2 Lane(int lane) => Player.Find($"Touch/lane_{lane}")!.Centre with { X = 100 };

    private void Press(int lane)
    {
        Player.Tap(Lane(lane));
        Player.Play(0.35);
    }

    /// <summary>Steers towards things that are wanted and away from others until something holds.</summary>
    private void Drive(Func<Obstacle, bool> wants, Func<bool> until, double seconds = 400)
    {
        double end = Player.Seconds + seconds;
        while (!until())
        {
            Assert.True(Player.Seconds < end, "the car drives for ever");
            var next = Things.Where(thing => thing.IsFresh && thing.Node.X > Car.Node.X + Car.Node.Size.X).MinBy(thing => wants(thing) ? thing.Node.X : 10_000 + thing.Node.X);
            int to = next == null ? Car.currentLane : wants(next) ? next.currentLane : next.currentLane == Car.currentLane ? (next.currentLane + 1) % 3 : Car.currentLane;
            if (to != Car.currentLane) Player.Tap(Lane(to));
            Player.Play(0.1);
        }
    }

    [Fact]
    public void A_press_on_a_lane_moves_the_car_one_lane_towards_it_also_on_top_of_what_drives_there()
    {
        BeginToDrive();
        Press(0);
        Assert.Equal(0, Car.currentLane);
        Assert.True(Player.PlayUntil(() => Things.Any(thing => thing.currentLane == 2 && thing.Node.Centre.X is > 0 and < 400), 60));
        var onIt = Things.First(thing => thing.currentLane == 2).Node.Centre;
        double height = Car.Node.ScreenPosition.Y;
        Player.Tap(onIt);
        Player.Tap(onIt);
        Player.Play(0.35);
        Assert.Equal(1, Car.currentLane);
        Assert.True(Car.Node.ScreenPosition.Y < height - 80);
        Press(2);
        Assert.Equal(2, Car.currentLane);
    }

    [Theory]
    [InlineData("a quick swipe", 1, 100, 0.2, 0)]
    [InlineData("a quick swipe down", 1, -100, 0.2, 2)]
    [InlineData("a slow pull to the next lane", 2, 130, 1.5, 1)]
    [InlineData("a pull over all lanes", 2, 270, 2, 0)]
    [InlineData("a slow pull that stays on its lane", 1, -60, 1.2, 2)]
    [InlineData("a trembling finger", 1, 30, 0.2, 1)]
    [InlineData("a hand that creeps", 1, 60, 4, 1)]
    public void The_car_goes_where_a_finger_pulls_it(string how, int from, float way, double seconds, int to)
    {
        BeginToDrive();
        Car.TurnTo(from);
        Player.Play(0.4);
        var car = Car.Node.ScreenPosition + new Vector2(100, 20);
        Player.Drag(car, car + new Vector2(0, way), seconds);
        Player.Play(0.4);
        Assert.True(to == Car.currentLane, $"{how} leads to lane {Car.currentLane}");
    }

    [Fact]
    public void A_quick_swipe_counts_from_where_the_car_was_and_a_resting_hand_gives_way()
    {
        BeginToDrive();
        Player.Drag(Lane(2), Lane(2) + new Vector2(0, 90), 0.15);
        Player.Play(0.4);
        Assert.Equal(0, Car.currentLane);
        Player.Drag(Lane(1), Lane(0), 0.15);
        Player.Play(0.4);
        Assert.Equal(0, Car.currentLane);
        Player.Press(Lane(2), 1);
        Player.Play(1);
        Assert.Equal(2, Car.currentLane);
        Press(0);
        Player.Play(1);
        Assert.Equal(1, Car.currentLane);
    }

    [Fact]
    public void The_car_never_overtakes_the_finger_that_it_has_come_to()
    {
        BeginToDrive();
        Player.Press(Lane(0));
        Player.Play(0.6);
        Player.Move(Lane(1));
        Player.Play(0.1);
        Player.Release();
        Player.Play(0.4);
        Assert.Equal(1, Car.currentLane);
        Player.Drag(Lane(0), Lane(0) - new Vector2(0, 60), 1);
        Player.Play(0.4);
        Assert.Equal(0, Car.currentLane);
    }

    [Fact]
    public void What_is_asked_for_comes_at_least_in_every_third_wave()
    {
        double last = Player.Seconds;
        for (BeginToDrive(); Player.Seconds < 300; Player.Play(0.5))
        {
            if (Things.Any(thing => thing is { isCorrect: true, IsFresh: true } && thing.Node.Centre.X > 400) || Mode.isLevelComplete || !Road.isScrollingEnabled) last = Player.Seconds;
            Assert.True(Player.Seconds - last < 9, $"nothing came since second {last:0}");
            Player.Tap(Lane(1) with { Y = 300 });
        }
    }

    [Fact]
    public void The_road_rests_in_silence_until_somebody_touches_it()
    {
        BeginToDrive();
        Assert.True(Player.PlayUntil(() => Mode.IsResting, 60));
        Player.Play(8);
        Player.World.Speakers.TakeHeard();
        var places = Things.Select(thing => thing.Node.X).ToArray();
        Player.Play(300);
        Assert.Empty(Player.World.Speakers.TakeHeard());
        Assert.Equal(places, Things.Select(thing => thing.Node.X));
        Player.Tap(Lane(0));
        Player.Play(1);
        Assert.True(Road.Way > 0);
        Assert.Contains(Player.World.Speakers.TakeHeard(), heard => heard.Clip.EndsWith(Mode.targetGenerator.currentTarget.Name));
    }

    [Fact]
    public void What_is_passed_on_the_next_lane_is_clearly_beside_the_car()
    {
        BeginToDrive();
        for (int lane = 1; lane < 3; lane++)
        {
            Car.TurnTo(lane);
            Player.Play(0.5);
            float head = Car.Node.ScreenPosition.Y + Car.Node.Size.Y * Car.Node.Scale.Y, feet = Player.World.Root.Below($"Lanes/lane_{lane - 1}")!.ScreenPosition.Y;
            Assert.True(head < feet + 12, $"on lane {lane} the car reaches {head - feet:0} over the feet of what passes above");
        }
    }

    [Fact]
    public void Ten_of_what_is_asked_for_fill_the_bar_and_a_tunnel_leads_to_the_next_landscape()
    {
        BeginToDrive();
        var bar = Mode.carProgressBar.Node.Below("Fill")!.Get<Image>()!;
        Drive(thing => thing.isCorrect, () => Mode.currentScore == Mode_Car.targetScore);
        Press(Car.currentLane == 0 ? 1 : 0);
        Assert.True(Mode.isLevelComplete);
        Player.Play(1);
        Assert.Equal(1, bar.Amount);
        Assert.True(Player.PlayUntil(() => Road.isSliding, 5));
        Assert.Empty(Things);
        Assert.True(Player.PlayUntil(() => !Road.isSliding, 10));
        Assert.Equal(1, Car.currentLane);
        Assert.Null(Player.Find("BG_1"));
        Assert.Equal(0, Player.Find("BG_2")!.X);
        BeginToDrive();
        Assert.Equal((2, 0, 0f), (Mode.currentLevel, Mode.currentScore, bar.Amount));
        Player.Play(2);
        Assert.NotEmpty(Things);
        Assert.Equal(114.4f * 4 / 60, Road.Way, 0.01f);
    }

    [Fact]
    public void Things_stand_on_the_road_also_when_a_bump_makes_it_slow()
    {
        BeginToDrive();
        Drive(thing => thing.myObstacleType == ObstacleType.SpeedBreaker, () => Road.gameSpeed == 2);
        var road = Player.Find("BG_1/RoadLayer")!.Get<RawImage>()!;
        int slow = 0, usual = 0;
        for (int i = 0; i < 360; i++)
        {
            var thing = Things.FirstOrDefault(thing => thing.allowMove);
            float before = road.WindowAt.X, place = thing?.Node.X ?? 0;
            Player.Play(1 / 60.0);
            float ground = (road.WindowAt.X - before + 1) % 1 * 1600;
            if (Math.Abs(ground - 148 * 2 / 60f) < 0.1f) slow++;
            if (Math.Abs(ground - 148 * 4 / 60f) < 0.1f) usual++;
            if (thing is { Gone: false, allowMove: true }) Assert.Equal(ground, place - thing.Node.X, 0.5f);
        }
        Assert.InRange(slow, 70, 93);
        Assert.True(usual > 200);
    }

    [Fact]
    public void What_is_not_asked_for_bursts_and_counts_nothing()
    {
        BeginToDrive();
        int score = 0;
        Obstacle? wrong = null;
        Drive(thing => thing.currentTarget != null && !thing.isCorrect, () =>
        {
            wrong = Things.FirstOrDefault(thing => !thing.IsFresh && thing is { isCorrect: false, currentTarget: not null });
            if (wrong == null) score = Mode.currentScore;
            return wrong != null;
        });
        Player.Play(0.2);
        Assert.False(wrong!.Node.Child("Picture")!.Active);
        Assert.Equal(score, Mode.currentScore);
    }

    [Fact]
    public void Each_other_shape_or_colour_comes_once_before_any_comes_again()
    {
        Player.World.Enter();
        var generator = new TargetGenerator();
        for (int level = 0; level < 20; level++)
        {
            var target = generator.GenerateTargetForLevel();
            CarRacingTarget[] others = [.. Enumerable.Range(0, 6).Select(_ => generator.NextWrongTarget()!)];
            Assert.Equal(6, others.Distinct().Count());
            Assert.All(others, other => Assert.Equal(target.IsShape, other.IsShape));
            Assert.DoesNotContain(target, others);
        }
    }

    [Theory]
    [InlineData("at the start")]
    [InlineData("while driving")]
    [InlineData("while children cheer")]
    [InlineData("in the tunnel")]
    public void The_way_home_is_open_at_any_time_and_silence_follows(string when)
    {
        if (when != "at the start") BeginToDrive();
        else Player.Play(3);
        if (when == "while children cheer")
        {
            Drive(thing => thing.isCorrect, () => Player.Find("LevelComplete") != null);
            Player.Play(0.5);
        }
        if (when == "in the tunnel") Drive(thing => thing.isCorrect, () => Road.isSliding);
        Player.Key(Key.Escape);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.False(AudioManager.Instance.IsAudioSoundPlaying());
        Player.Play(2);
        Assert.Equal("MainScreen", Player.Top);
        Assert.True(InputController.canInput);
        Player.World.Speakers.TakeHeard();
        Player.Play(10);
        Assert.Equal(1, BgmusicChange.instance!.BgSource.Volume);
        Assert.DoesNotContain(Player.World.Speakers.TakeHeard(), heard => heard.Clip.Contains("/car/"));
        Assert.DoesNotContain(Player.World.Journal.Troubles, line => line.Level == LogLevel.Exception);
    }
}

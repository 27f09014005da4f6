using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Garden;

/// <summary>A child drops friends on the toys of the garden, and takes them away again.</summary>
public sealed class ToyTests : IDisposable
{
    private readonly TestGame game = new("--screen", "NewActivityVx");

    public ToyTests()
    {
        game.Player.World.Keys.Set("IsIntroHandhelp", 1);
        Assert.True(game.Player.PlayUntil(() => InputController.canInput && Garden is { Pipkin.CanBeCarried: true }, 30));
    }

    public static TheoryData<string> Toys => [.. "Bench Table BallonStand Egg Horse Swing Tube Plane Scooter Car Trampoline Piano WoobleToy Slide Carpet SkateRamp FootBall BigBall".Split(' ')];

    private static BackGroundMoving Garden => Node.FindShown<BackGroundMoving>()!;

    private static float Music => BgmusicChange.instance!.BgSource.Volume;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Toys))]
    public void Each_friend_plays_and_stands_beside_the_toy_afterwards(string name)
    {
        foreach (var friend in new[] { Garden.Pipkin, Garden.Dabbet })
        {
            // Held by the head his feet are far from the finger, and the toy is half out of the picture.
            var toy = Find(name);
            bool isPipkin = friend == Garden.Pipkin;
            Bring(friend, toy, isPipkin ? -350 : 350);
            var finger = friend.Node.Child(isPipkin ? "Face" : "Tummy")!.Centre;
            game.Player.Drag(finger, finger + toy.Node.Child("Target")!.Centre - friend.Node.ScreenPosition, 1);
            game.Player.Play(0.1);
            Assert.Same(friend, toy.Friend);
            Assert.False(toy.IsactivityFree);
            Assert.True(game.Player.PlayUntil(() => friend.IsIdle && toy.IsactivityFree, 50));
            game.Player.Play(1);
            Assert.True(friend.CanBeCarried && InputController.canInput);
            Assert.NotNull(friend.Node.Parent!.Get<GardenBand>());
            Assert.Equal(GardenBand.SizeAt(friend.Place.Y), friend.Node.Scale.X, 0.02f);
            Assert.Equal(0.7f, Music, 0.01f);
            // No arrow that leads to the other one lies on him.
            Assert.InRange(friend.Place.X, Garden.View.From + 195, Garden.View.To - 195);
        }
        Assert.Empty(game.Player.World.Journal.Troubles);
    }

    [Theory]
    [InlineData("Face", 1490, -280, null)]
    [InlineData("Tummy", 1490, -280, null)]
    [InlineData("Face", 1600, -150, "Trampoline")]
    [InlineData("Tummy", 1810, -150, "Trampoline")]
    [InlineData("Face", 1560, -190, "Horse")]
    public void Where_toys_stand_close_together_he_gets_the_one_he_is_before_or_the_grass_between_them(string by, float x, float y, string? toy)
    {
        Garden.MoveBy(x - 568 - Garden.View.From);
        Garden.Pipkin.StandAt(new(x - 330, -300));
        game.Player.Play(0.2);
        var finger = Garden.Pipkin.Node.Child(by)!.Centre;
        game.Player.Press(finger);
        game.Player.Play(0.1);
        game.Player.Move(finger + new Vector2(x, y) - Garden.Pipkin.Place);
        game.Player.Play(0.5);
        game.Player.Release();
        game.Player.Play(0.5);
        Assert.Equal(toy, Garden.Pipkin.Toy?.Node.Name);
        if (toy == null) Assert.InRange(Vector2.Distance(new(x, y), Garden.Pipkin.Place), 0, 25);
    }

    [Fact]
    public void Friends_are_about_as_large_on_each_toy_as_beside_it()
    {
        Assert.Empty(game.Player.World.Journal.Troubles);
        var pipkin = Garden.Pipkin;
        foreach (var seat in Garden.Content.AllBelow<Seat>().ToArray())
        {
            Garden.MoveBy(seat.Node.X - 568 - Garden.View.From);
            game.Player.Play(0.1);
            float before = Height();
            seat.Take(pipkin.Puppet);
            game.Player.Play(0.3);
            float times = Height() / before;
            Assert.True(times is > 0.7f and < 1.2f, $"On {seat.Node.Name} Pipkin is {times:0.0} times his size: the toy needs another size, or its drawing a data-seat-scale that is {1 / times:0.00} of the present one, or of 1 where it has none");
            seat.Leave();
        }

        float Height() => Vector2.Distance(pipkin.Node.ToScreen(Vector2.Zero), pipkin.Node.ToScreen(new(0, 100)));
    }

    [Theory]
    [InlineData("Trampoline", 3.1)]
    [InlineData("BigBall", 0.5)]
    [InlineData("Piano", 4)]
    [InlineData("Slide", 1)]
    [InlineData("Bench", 12)]
    [InlineData("Egg", 5)]
    [InlineData("SkateRamp", 2.6)]
    [InlineData("WoobleToy", 4.7)]
    public void Taken_away_in_the_middle_a_friend_hangs_from_the_finger_without_a_jump(string name, double after)
    {
        var friend = Garden.Dabbet;
        var toy = Drop(friend, name);
        game.Player.Play(after);
        var (finger, before) = (Tummy(friend), Body(friend));
        game.Player.Press(finger);
        game.Player.Play(1 / 60.0);
        game.Player.Move(finger + new Vector2(20, 20));
        game.Player.Play(1 / 60.0);
        Assert.True(friend.IsHeld && toy.IsactivityFree);
        Assert.InRange(Vector2.Distance(before, Body(friend)), 0, 20);
        Assert.Empty(Garden.Air.Children);
        Assert.Empty(friend.Node.AllBelow<DestroyObject>());
        game.Player.Play(1);
        // Upright again he hangs where he was taken, and not beside the finger.
        Assert.InRange(Vector2.Distance(finger + new Vector2(20, 20), Tummy(friend)), 0, 10);
        Assert.Equal(0.7f, Music, 0.01f);
    }

    [Fact]
    public void A_toy_pulses_only_when_a_friend_stays_over_it_and_nobody_disturbs_who_plays_there()
    {
        var toy = Find("Trampoline");
        Bring(Garden.Pipkin, toy);
        var at = toy.Node.Child("Target")!.Centre;
        game.Player.Press(Tummy(Garden.Pipkin));
        game.Player.Play(0.1);
        for (int way = -300; way <= 0; way += 10)
        {
            game.Player.Move(at + new Vector2(way, 0));
            game.Player.Play(1 / 60.0);
            Assert.Equal(1, toy.Node.Scale.X);
        }
        game.Player.Play(0.4);
        Assert.True(toy.Node.Scale.X > 1.02f);
        game.Player.Release();
        game.Player.Play(1);

        Drop(Garden.Dabbet, "Trampoline");
        Assert.True(game.Player.PlayUntil(() => Garden.Dabbet.IsIdle, 6));
        Assert.True(Garden.Dabbet.Place.X > toy.Node.X + 100);
        Assert.Same(Garden.Pipkin, toy.Friend);
        Assert.True(game.Player.PlayUntil(() => Garden.Pipkin.IsIdle, 9));
        Assert.True(Garden.Pipkin.Place.X < toy.Node.X - 100);
    }

    [Theory]
    [InlineData("Slide")]
    [InlineData("Table")]
    [InlineData("SkateRamp")]
    [InlineData("BigBall")]
    public void Whoever_stands_in_front_of_the_next_one_or_where_he_comes_steps_aside(string name)
    {
        var toy = Drop(Garden.Pipkin, name);
        Assert.True(game.Player.PlayUntil(() => Garden.Pipkin.IsIdle, 15));
        Drop(Garden.Dabbet, name);
        Assert.True(game.Player.PlayUntil(() => toy.IsHiddenFrom(Garden.Pipkin.Place), 0));
        Assert.True(game.Player.PlayUntil(() => !toy.IsHiddenFrom(Garden.Pipkin.Place), 5));
        Assert.True(game.Player.PlayUntil(() => toy.IsactivityFree, 25));
        Assert.True(Vector2.Distance(Garden.Pipkin.Place, Garden.Dabbet.Place) > 110);
    }

    [Fact]
    public void Who_plays_can_be_taken_away_wherever_he_is_seen_beside_the_other_one()
    {
        var horse = Drop(Garden.Pipkin, "Horse");
        game.Player.Play(1);
        Garden.Dabbet.StandAt(horse.Node.Position + new Vector2(80, -60));
        game.Player.Play(0.1);
        var side = Garden.Dabbet.Node.Centre + new Vector2(-100, 0);
        Assert.True(Garden.Dabbet.Node.Contains(side));
        Assert.Same(Garden.Pipkin, Shape.Reached(side)?.Node.GetAbove<GardenFriend>());
    }

    [Fact]
    public void Let_go_over_the_slide_she_leaves_room_for_the_one_who_slides()
    {
        var slide = Find("Slide");
        Drop(Garden.Pipkin, "Slide");
        Garden.Dabbet.StandAt(new Vector2(slide.Node.X + 300, -300));
        game.Player.Press(Tummy(Garden.Dabbet));
        game.Player.Play(0.1);
        game.Player.Move(slide.Node.Child("Target")!.Centre);
        game.Player.Play(0.3);
        game.Player.Release();
        game.Player.Play(0.1);
        Assert.Same(Garden.Pipkin, slide.Friend);
        Assert.True(game.Player.PlayUntil(() => slide.IsactivityFree, 5));
        Assert.True(Garden.Dabbet.Place.X > Garden.Pipkin.Place.X + 110, $"{Garden.Pipkin.Place} {Garden.Dabbet.Place}");
    }

    [Theory]
    [InlineData("Pipkin", 5, 3900)]
    [InlineData("Dabbet", -5, 3900)]
    [InlineData("Dabbet", -2000, 5300)]
    public void Nobody_stands_for_long_before_the_other_one_or_before_what_a_child_draws(string who, float besideOther, float at)
    {
        var friend = who == "Pipkin" ? Garden.Pipkin : Garden.Dabbet;
        var other = friend == Garden.Pipkin ? Garden.Dabbet : Garden.Pipkin;
        other.StandAt(new Vector2(at - besideOther, -300));
        friend.StandAt(new Vector2(at, -300));
        game.Player.Play(10);
        Assert.True(Vector2.Distance(friend.Place, other.Place) > 110);
        Assert.False(Garden.IsBeforeBoard(friend.Place));
    }

    [Fact]
    public void From_the_left_of_the_piano_he_hops_up_the_keys_and_back_twice()
    {
        var keys = new List<string>();
        var piano = Find("Piano");
        piano.Node.Get<Skeleton>()!.Routines.Began += keys.Add;
        Drop(Garden.Pipkin, "Piano", -200);
        game.Player.Play(1);
        Assert.Equal(0, Music);
        Assert.True(game.Player.PlayUntil(() => piano.IsactivityFree, 15));
        const string Pass = "112344332";
        Assert.Equal(Pass + Pass, string.Concat(keys.Where(key => key.StartsWith("Piano_Key_")).Select(key => key[^1])));
        Assert.Equal(-240, Garden.Pipkin.Place.Y, 0.5f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_car_takes_him_to_the_far_end_and_stands_in_its_place_again(bool losesFocus)
    {
        var (pipkin, car) = (Garden.Pipkin, Find("Car"));
        game.Player.World.Speakers.TakeHeard();
        Drop(pipkin, "Car");
        double began = game.Player.Seconds;
        Assert.False(InputController.canInput);
        game.Player.Play(0.7);
        Assert.Equal(0, pipkin.Node.Centre.X, 40f);
        if (losesFocus) game.Player.World.Device.Focus(false);
        game.Player.Play(2);
        if (losesFocus) game.Player.World.Device.Focus(true);
        game.Player.Play(6.1);
        Assert.Equal(Garden.Content.Size.X, Garden.View.To, 0.1f);
        Assert.True(game.Player.PlayUntil(() => InputController.canInput, 15 + began - game.Player.Seconds));
        Assert.True(game.Player.PlayUntil(() => car.IsactivityFree, 3));
        Assert.Equal(1, car.Node.Alpha);
        string[] heard = [.. game.Player.World.Speakers.TakeHeard().Select(sound => sound.Clip)];
        Assert.Single(heard, "horn-1");
        Assert.Single(heard, "I love My Car_Ring_Done");
        Assert.InRange(pipkin.Place.X, Garden.View.From + 60, Garden.View.To - 60);
    }

    [Theory]
    [InlineData("Car")]
    [InlineData("Scooter")]
    public void Taken_off_in_mid_ride_he_stays_in_the_hand_and_the_garden_stands_still(string name)
    {
        var toy = Drop(Garden.Pipkin, name);
        game.Player.Play(4);
        // As after a long pause, in which the lock of the touches has ended.
        InputController.Instance.EnableInput();
        var finger = Tummy(Garden.Pipkin);
        game.Player.Press(finger);
        game.Player.Play(0.1);
        game.Player.Move(finger + new Vector2(-50, 20));
        game.Player.Play(0.1);
        float view = Garden.View.From;
        game.Player.Play(3);
        Assert.True(Garden.Pipkin.IsHeld && Garden.Pipkin.Node.Parent == Garden.Hand);
        Assert.Equal(view, Garden.View.From);
        Assert.True(toy.IsactivityFree && toy.Node.Alpha == 1);
    }

    [Fact]
    public void Toys_take_turns_whoever_comes_and_a_song_that_was_broken_off_comes_again()
    {
        var did = new List<string>();
        foreach (string name in new[] { "WoobleToy", "Egg", "Piano" }) Find(name).Began += (_, routine) => did.Add(routine);
        Visit(Garden.Pipkin, "WoobleToy", 12);
        Visit(Garden.Dabbet, "WoobleToy", 12);
        Visit(Garden.Pipkin, "Egg", 2);
        Visit(Garden.Dabbet, "Egg", 6);
        Visit(Garden.Dabbet, "Egg", 2);
        Visit(Garden.Pipkin, "Egg", 2);
        Visit(Garden.Pipkin, "Piano", 2);
        Visit(Garden.Dabbet, "Piano", 2);
        Assert.Equal(["WoobleToy", "WoobleToy boxes", "Egg", "Egg", "Egg waves", "Egg", "Piano", "Piano swings"], did);
        // The egg has grown smaller at the first visit, and no pulse undoes it.
        Assert.Equal(0.92f, Find("Egg").Node.Scale.X, 0.001f);
    }

    [Fact]
    public void The_tub_counts_the_splashes_of_a_visit_that_was_broken_off()
    {
        int splashes = 0;
        Garden.Pipkin.Puppet.Player.Reached += (_, cue) => splashes += cue == "Round" ? 1 : 0;
        Visit(Garden.Pipkin, "Tube", 4);
        Assert.Equal(2, splashes);
        Visit(Garden.Pipkin, "Tube", 12);
        Assert.Equal(3, splashes);
        Visit(Garden.Pipkin, "Tube", 12);
        Assert.Equal(6, splashes);
    }

    [Fact]
    public void The_music_is_silent_only_where_a_tune_is_heard_and_that_goes_on_out_of_sight()
    {
        Drop(Garden.Dabbet, "Egg");
        Drop(Garden.Pipkin, "Table");
        Assert.True(game.Player.PlayUntil(() => Garden.Pipkin.IsIdle, 14));
        game.Player.Play(1);
        Assert.Equal(0.7f, Music, 0.01f);
        Garden.MoveBy(Garden.Dabbet.Place.X - 568 - Garden.View.From);
        game.Player.Play(0.5);
        Assert.Equal(0, Music);
        Assert.True(Find("Egg").Node.Get<AudioSource>() is { IsPlaying: true, Volume: 1 });
        Assert.True(game.Player.PlayUntil(() => Garden.Dabbet.IsIdle, 14));
        game.Player.Play(1);
        Assert.Equal(0.7f, Music, 0.01f);
    }

    [Fact]
    public void With_the_sounds_switched_off_the_music_goes_on_while_somebody_sings()
    {
        AudioManager.Instance.SetSoundStatus(false);
        Drop(Garden.Dabbet, "Egg");
        game.Player.Play(2);
        Assert.False(Find("Egg").IsactivityFree);
        Assert.Equal(0.7f, Music, 0.01f);
    }

    [Fact]
    public void While_one_sings_the_other_says_nothing()
    {
        Garden.Pipkin.StandAt(new(1400, -300));
        Drop(Garden.Dabbet, "Egg");
        game.Player.World.Speakers.TakeHeard();
        Assert.True(game.Player.PlayUntil(() => Find("Egg").IsactivityFree, 30));
        Assert.DoesNotContain(game.Player.World.Speakers.TakeHeard(), sound => sound.Clip.Contains("Hello", StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void Who_is_flung_up_in_front_of_a_toy_flies()
    {
        var horse = Find("Horse");
        Bring(Garden.Pipkin, horse);
        Garden.Pipkin.StandAt(new(horse.Node.X, -300));
        game.Player.Play(0.1);
        game.Player.Drag(Tummy(Garden.Pipkin), Tummy(Garden.Pipkin) + new Vector2(20, 340), 0.15);
        Assert.True(Garden.Pipkin.IsInTheAir && horse.IsactivityFree);
    }

    [Fact]
    public void A_wild_child_leaves_no_toy_busy_and_nobody_on_it()
    {
        var random = new Random(5);
        var toys = Garden.Content.AllBelow<GardenToy>().ToArray();
        for (int i = 0; i < 400; i++)
        {
            var friend = random.Next(2) == 0 ? Garden.Pipkin : Garden.Dabbet;
            var toy = toys[random.Next(toys.Length)];
            switch (random.Next(8))
            {
                case 0: game.Player.Play(random.NextDouble() * 12); break;
                case 1: game.Player.Tap(friend.Node.Centre); break;
                case 2: game.Player.World.Device.Focus(false); game.Player.World.Device.Focus(true); break;
                case 3: game.Player.World.Device.Resize(random.Next(500, 2000), random.Next(400, 1200)); break;
                case 4: game.Player.Drag(Tummy(friend), new Vector2(random.Next(-400, 400), random.Next(-250, 250)), 0.2); break;
                default:
                    if (random.Next(3) > 0) Garden.MoveBy(toy.Node.X - 568 - Garden.View.From);
                    game.Player.Drag(Tummy(friend), toy.Node.Child("Target")!.Centre, random.NextDouble());
                    break;
            }
            Assert.All(toys, each => Assert.True(each.Friend is not { } on || on.Toy == each && !on.IsHeld));
        }
        game.Player.Play(75);
        Assert.All(toys, toy => Assert.True(toy.IsactivityFree && toy.Node.Alpha == 1));
        Assert.True(Garden.Pipkin.CanBeCarried && Garden.Dabbet.CanBeCarried && InputController.canInput);
        Assert.Empty(game.Player.World.Journal.Troubles);
    }

    private static GardenToy Find(string name) => Garden.Content.AllBelow<GardenToy>().Single(toy => toy.Node.Name == name);

    private static Vector2 Tummy(GardenFriend friend) => friend.Node.Child("Tummy")!.Centre;

    private static Vector2 Body(GardenFriend friend) => friend.Node.ToScreen(friend.Puppet.PlaceOf("body", new(300, 560)).Place);

    private void Bring(GardenFriend friend, GardenToy toy, float besideMiddle = 0)
    {
        Garden.MoveBy(toy.Node.X - besideMiddle - 568 - Garden.View.From);
        friend.StandAt(new Vector2(Math.Clamp(toy.Node.X + (besideMiddle < 0 ? 330 : -330), 100, 6800), -300));
        game.Player.Play(0.2);
    }

    private GardenToy Drop(GardenFriend friend, string name, float besideMiddle = 0)
    {
        var toy = Find(name);
        Bring(friend, toy);
        game.Player.Drag(Tummy(friend), toy.Node.Child("Target")!.Centre + new Vector2(besideMiddle, 0), 0.4);
        game.Player.Play(0.1);
        return toy;
    }

    // Taken away after a while, if he is still there.
    private void Visit(GardenFriend friend, string name, double seconds)
    {
        Drop(friend, name);
        game.Player.Play(seconds);
        if (friend.Toy != null) game.Player.Drag(Tummy(friend), Tummy(friend) + new Vector2(-40, 160), 0.5);
        game.Player.Play(2);
    }
}

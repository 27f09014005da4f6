/*
 * Lives through Pipkin's house as a child would: walking between his room, the family and the
 * friends, touching him and his things, and going into the garden. The constructor enters the
 * house from the main screen, so the tests start in his own room with input allowed.
 * ButtonsClickble tells whether the house accepts touches, and the current routine of a skeleton
 * tells what a figure is doing. Many waits are sums of the walking times, so a change of those
 * times in the house must be made here too.
 */
using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Content;

namespace Huebloom.Tests.Room;

/// <summary>Pipkin's house as a child plays in it.</summary>
public sealed class PipkinRoomTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    /// <summary>
    /// Runs before each test, since xUnit makes a new instance for each one. The short play at the
    /// end gives the house a moment after input is allowed.
    /// </summary>
    public PipkinRoomTests()
    {
        Player.Tap("PipkinRoom");
        Assert.True(Player.PlayUntil(() => Player.Top == "PipkinRoomRewamp" && InputController.canInput, 3));
        Player.Play(0.1);
    }

    private Player Player => game.Player;

    /// <summary>
    /// Looked up at each use, so it does not hold on to a house that was closed and opened again.
    /// </summary>
    private PipkinRoomAnimations House => Player.Find("PipkinRoomRewamp")!.Get<PipkinRoomAnimations>()!;

    private PipkinRoomCharacterAnimations Pipkin => Player.Find("Content/Pipkin")!.Get<PipkinRoomCharacterAnimations>()!;

    private Vector2 PipkinsPlace => Pipkin.Node.Position;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Goes from his own room into a neighbouring one: 0.75 s before he sets off, 3.8 s of walking
    /// and 1.5 s to settle. The check at the end stops a test early if the house does not accept
    /// touches again.
    /// </summary>
    private void Visit(string door)
    {
        Player.Tap(door);
        Player.Play(0.75 + 3.8 + 1.5);
        Assert.True(Pipkin.ButtonsClickble);
    }

    /// <summary>
    /// Sounds from before the call are thrown away, so only those of the given seconds come back,
    /// repeats included.
    /// </summary>
    private string[] Heard(double seconds)
    {
        Player.World.Speakers.TakeHeard();
        Player.Play(seconds);
        return [.. Player.World.Speakers.TakeHeard().Select(heard => heard.Clip)];
    }

    [Fact]
    public void He_walks_to_his_family_introduces_it_and_comes_back()
    {
        Assert.False(AudioManager.Instance.MusicStatus);
        Player.Tap("Door-Family");
        // At 0.6 s he still stands in his place, because the walk begins 0.75 s after the tap.
        Player.Play(0.6);
        Assert.Equal(new Vector2(0, -190), PipkinsPlace);
        Player.Play(0.15 + 3.8);
        Assert.Equal(new Vector2(-920, -195), PipkinsPlace);
        // He has arrived, but touches are accepted only about a second later.
        Assert.False(Pipkin.ButtonsClickble);
        Player.Play(1.1);
        Assert.True(Pipkin.ButtonsClickble);
        Assert.Equal(PresentRoom.FamilyRoom, House.PipkinState);
        // The tap must reach the clock itself and not something that lies over it.
        Assert.Contains("clock", Player.Tap("Clock")!.Path, StringComparison.OrdinalIgnoreCase);
        string[] told = ["FatherIntro", "MotherIntro", "BabyIntro"];
        Assert.Equal(told, Heard(16).Intersect(told));

        // In a side room Escape leads back to his own room; only the second Escape below leaves
        // the house.
        Player.Key(Key.Escape);
        // Still refused 4.6 s after Escape and accepted at 5 s.
        Player.Play(4.6);
        Assert.False(Pipkin.ButtonsClickble);
        Player.Play(0.4);
        Assert.True(Pipkin.ButtonsClickble);
        Assert.Equal(new Vector2(0, -190), PipkinsPlace);
        Player.Key(Key.Escape);
        Player.Play(2);
        Assert.Equal("MainScreen", Player.Top);
        Assert.True(AudioManager.Instance.MusicStatus);
        Assert.True(BgmusicChange.instance!.BgSource.IsPlaying);
    }

    [Fact]
    public void Always_the_same_touch_gets_him_to_make_more_of_it()
    {
        // The first three touches get the same answer, the fourth a jump and the fifth something
        // else again.
        Assert.Equal(["Touch_Left_Leg", "Touch_Left_Leg", "Touch_Left_Leg", "Touch_Left_Leg_Jump", "Touch_left_Leg2"], Touch("Ray_Left_Leg", 5));
        Assert.False(InputController.canInput);
        string before = Pipkin.Body.Routines.Current!;
        // The counter is set to 0 while he is still busy. The tap on his tummy must then neither
        // change what he does nor be counted.
        Player.World.Keys.Set("PipkinTouch", 0);
        Player.Tap("Ray_Tummy");
        Assert.Equal((before, 0), (Pipkin.Body.Routines.Current, Player.World.Keys.GetInt("PipkinTouch")));
        Player.Play(3);
        string[] tummy = Touch("Ray_Tummy", 3);
        Assert.Equal(["Touch_Tummy1", "Touch_Tummy4"], tummy[..2]);
        // The third answer may be either of two, so both are accepted.
        Assert.Contains(tummy[2], new[] { "Touch_Tummy3", "Saying_No_2" });
        Player.Play(3);
        // One touch on each of three parts of the face gets its own answer; one more in the
        // middle, just below, gets the funny one.
        Assert.Equal(["Touch_Face_Left", "Touch_Face_Right", "Touch_Face_Mid"], new[] { "Ray_Face_Left", "Ray_Face_Right", "Ray_Face_Mid" }.SelectMany(zone => Touch(zone, 1)));
        Assert.Equal(["Touch_Face_Fun"], Touch("Ray_Face_Mid", 1));
        Player.Play(3);
        Assert.Equal(["Touch_Right_Hand", "Touch_Right_Hand", "Touch_Right_Hand", "Saying_No"], Touch("Ray_Right_Hand", 4));
    }

    /// <summary>
    /// Reads what he does straight after the tap, before time goes on, and then waits only 0.2 s,
    /// so that the touches follow closely enough to count as a series.
    /// </summary>
    private string[] Touch(string zone, int times) => [.. Enumerable.Range(0, times).Select(_ =>
    {
        Player.Tap(zone);
        string did = Pipkin.Body.Routines.Current!;
        Player.Play(0.2);
        return did;
    })];

    [Theory]
    [InlineData("OnWall/Flute", 7)]
    [InlineData("OnWall/Whistle", 2.5)]
    [InlineData("OnWall/Bugal", 3)]
    [InlineData("OnWall/Trumpet", 4)]
    [InlineData("OnWall/Sexophone", 4)]
    [InlineData("MainRoom/Balls", 3.5)]
    public void What_he_plays_with_is_away_so_long_and_comes_back(string thing, double seconds)
    {
        Player.Tap(thing);
        Player.Play(0.8);
        Assert.Null(Player.Find(thing));
        Assert.False(Pipkin.ButtonsClickble);
        // For the flute this is 0.8 + 6.75 = 7.55 s after the tap, and it must still be away; 0.35
        // s later, at 7.9 s, it must hang in its place again.
        Player.Play(seconds - 0.25);
        Assert.Null(Player.Find(thing));
        Player.Play(0.35);
        Assert.NotNull(Player.Find(thing));
        Assert.True(Pipkin.ButtonsClickble);
    }

    [Theory]
    [InlineData("MainRoom/Radio", 3)]
    [InlineData("MainRoom/Monkey", 2)]
    public void Twenty_taps_on_him_while_he_dances_or_laughs_leave_no_button_dead(string thing, double seconds)
    {
        Player.Tap(thing);
        Player.Play(seconds);
        Assert.False(Pipkin.ButtonsClickble);
        // Spreads the taps over a grid round his middle: five columns from -60 to 60 and four rows
        // from -90 to 90.
        for (int tap = 0; tap < 20; tap++) Player.Tap(Pipkin.Node.Centre + new Vector2(tap % 5 * 30 - 60, tap / 5 * 60 - 90));
        Player.Play(15);
        Assert.True(Pipkin.ButtonsClickble);
        // The flag alone would not prove that the doors work, so he is sent through one.
        Visit("Door-Friends");
    }

    [Fact]
    public void All_dance_when_nobody_touches_anything_and_the_way_back_waits_for_them()
    {
        Visit("Door-Friends");
        // Waits for the introduction to begin and then to end, because the quiet time before the
        // first dance is counted from there.
        Assert.True(Player.PlayUntil(() => Pipkin.Body.Routines.Current!.Contains("introduction"), 1));
        Assert.True(Player.PlayUntil(() => !Pipkin.Body.Routines.Current!.Contains("introduction"), 25));
        var dances = new List<string>();
        for (int dance = 0; dance < 3; dance++)
        {
            // The first dance comes after about 11 s of quiet and the later ones after about 20 s;
            // he must not dance 0.1 s before that, but must 0.1 s after.
            Player.Play(dance == 0 ? 10.9 : 19.9);
            Assert.False(Pipkin.IsDancing);
            Player.Play(0.2);
            Assert.True(Pipkin.IsDancing);
            dances.Add(Pipkin.Body.Routines.Current!);
            Player.Play(5);
            // Three ways out are tried in the middle of the dance. None may take effect, so he is
            // still with his friends when it ends.
            Player.Tap("Btn-Back");
            Player.Tap("Btn-Family");
            Player.Key(Key.Escape);
            Assert.True(Player.PlayUntil(() => !Pipkin.IsDancing, 12));
            Assert.Equal(PresentRoom.FriendsRoom, House.PipkinState);
        }
        Assert.Equal(["HipMove", "Penguin", "Jump"], dances);
        Player.Tap("Btn-Back");
        Player.Play(6);
        Assert.Equal(PresentRoom.PipkinRoom, House.PipkinState);
    }

    [Fact]
    public void Who_leaves_just_before_a_dance_finds_every_door_open()
    {
        Visit("Door-Friends");
        Player.PlayUntil(() => Pipkin.Body.Routines.Current == "Idle in a sub-room", 25);
        // Leaves about 0.4 s before the dance would start at 11 s.
        Player.Play(10.6);
        Player.Tap("Btn-Family");
        // The way from the friends to the family leads right through the house, hence 7.1 s of
        // walking instead of 3.8.
        Player.Play(0.75 + 7.1 + 1.2);
        Assert.Equal(PresentRoom.FamilyRoom, House.PipkinState);
        Assert.Equal(new Vector2(-920, -195), PipkinsPlace);
        Player.Play(3);
        Player.Tap("Btn-Back");
        Player.Play(6);
        // Walking back and through another door shows that the dance that was called off has left
        // nothing blocked.
        Visit("Door-Friends");
    }

    [Fact]
    public void His_family_and_friends_speak_when_they_are_tapped()
    {
        Visit("Door-Family");
        Player.Tap("Father");
        Assert.Equal("Father", Player.Find("Father")!.Get<Skeleton>()!.Routines.Current);
        // The tap on the father cuts short the introduction that runs on arrival.
        Assert.DoesNotContain("introduction", Pipkin.Body.Routines.Current!);
        Player.Tap("Mother");
        // The mother is tapped while the father speaks, and he goes on.
        Assert.Equal("Father", Player.Find("Father")!.Get<Skeleton>()!.Routines.Current);
        Player.Play(8);
        Player.Tap("FamilyRoom/PhotoFrame");
        Assert.Contains("FamilyonVacationSound", Heard(1));
        Player.Play(7);
        Player.Tap("FamilyRoom/Lamp");
        Player.Play(2);
        // The lamp sets the curtains moving as well, and a tap on a curtain puts the lamp out
        // again.
        Assert.Equal("Curtain_Left", Player.Find("Curtain_Left")!.Get<Skeleton>()!.Player.Current!.Name);
        Player.Tap("Curtain_Right");
        Player.Play(0.1);
        Assert.Equal("Lamp_OFF", Player.Find("FamilyRoom/Lamp")!.Get<Skeleton>()!.Player.Current!.Name);
    }

    [Fact]
    public void The_cat_is_heard_and_nobody_is_called_to_dance_in_the_middle_of_a_word()
    {
        Visit("Door-Family");
        Player.PlayUntil(() => Pipkin.Body.Routines.Current == "Idle in a sub-room", 25);
        Player.Tap("Cat");
        Assert.Contains(Heard(2), clip => clip.StartsWith("cat-"));

        Player.Tap("Btn-Friends");
        Player.Play(0.75 + 7.1 + 1.5);
        Player.PlayUntil(() => Pipkin.Body.Routines.Current == "Idle in a sub-room", 25);
        // Half a second before the dance is due Dabbet is made to speak. 2 s later the time for
        // the dance has passed, but he still speaks and nobody dances.
        Player.Play(10.5);
        Player.Tap("Dabbet");
        Player.Play(2);
        Assert.Equal("Dabbet", Player.Find("Dabbet")!.Get<Skeleton>()!.Routines.Current);
        Assert.False(Pipkin.IsDancing);
    }

    [Fact]
    public void Left_alone_his_family_speaks_in_turn_and_a_photo_waits_for_whoever_speaks()
    {
        Visit("Door-Family");
        Player.PlayUntil(() => Pipkin.Body.Routines.Current == "Idle in a sub-room", 25);
        Player.World.Speakers.TakeHeard();
        // Nearly 10 s of complete silence come first; then the baby, the father and the mother
        // speak in this order within 40 s.
        Player.Play(9.9);
        Assert.Empty(Player.World.Speakers.TakeHeard());
        string[] lines = ["baby-raspberry", "Dad_N1_I am the dad I love exploring", "Mom_N_I am the mom and I love"];
        Assert.Equal(lines, Heard(40).Intersect(lines));
        Player.Tap("Mother");
        Player.Play(0.2);
        Player.Tap("FamilyRoom/PhotoFrame");
        // The photo stays silent as long as the mother speaks, and she is not interrupted.
        Assert.DoesNotContain("FamilyonVacationSound", Heard(1));
        Assert.Equal("Mother", Player.Find("Mother")!.Get<Skeleton>()!.Routines.Current);
    }

    [Theory]
    [InlineData("Ray_Tummy", "Touch_Tummy1")]
    [InlineData("Flute", "Flute")]
    [InlineData("Monkey", "ROLF")]
    [InlineData("Door-Friends", "Happy_Walk_Left")]
    public void He_asks_for_his_name_once_and_whatever_is_touched_ends_the_question(string touched, string does)
    {
        // Nothing is touched until he asks, which must happen within a minute.
        Assert.True(Player.PlayUntil(() => Pipkin.Body.Routines.Current == "Name game", 60));
        Player.Play(1);
        Player.Tap(touched);
        // Each touched thing has its own routine, which must take the place of the question within
        // a second.
        Assert.True(Player.PlayUntil(() => Pipkin.Body.Routines.Current == does, 1));
        // Two more minutes without a touch must not bring the question back.
        Assert.False(Player.PlayUntil(() => Pipkin.Body.Routines.Current == "Name game", 120));
    }

    [Fact]
    public void A_garden_that_is_not_there_is_fetched_as_often_as_it_takes()
    {
        var icons = Player.Find("Door-Garden")!.GetBelow<PackIcons>()!;
        Assert.Equal("pipkingarden", icons.Pack);
        // Gives the door a pack that is not installed and has the icons drawn again, so that the
        // door has to fetch it.
        icons.Pack = "another_garden";
        icons.Show(isNew: true);
        var store = new SlowStore();
        PackStore.Instance.Source = store;
        Player.Tap("Door-Garden");
        Player.Play(1);
        // The device is not online yet, so the door answers with the message about the connection.
        Assert.Equal("NewVxInternetError", Player.Top);
        StackManager.Instance.Close();
        Player.Play(1);

        Player.World.Device.Online = true;
        // Twice, because a failed attempt must leave the door ready for another.
        for (int press = 1; press <= 2; press++)
        {
            // Holds the answer back so that the progress icon can be seen; FailIndex then ends the
            // attempt with a failure.
            store.HoldIndex();
            Assert.NotNull(Player.Find("Door-Garden/Icons/DownloadIcon"));
            Player.Tap("Door-Garden");
            Assert.NotNull(Player.Find("Door-Garden/Icons/ProgressIcon"));
            store.FailIndex();
            Assert.True(Player.PlayUntil(() => Player.Top == "CommonPopup", 5));
            StackManager.Instance.Close();
            Player.Play(1);
        }
        // Now the pack counts as present, so the door shows the mark for something new and opens
        // without a download.
        GameAssetManager.Instance.AddAssetBundle("another_garden");
        icons.Show(isNew: true);
        Assert.NotNull(Player.Find("Door-Garden/Icons/AlertIcon"));
        Player.Tap("Door-Garden");
        Player.Play(1.5);
        Assert.Equal("NewActivityVx", Player.Top);
    }

    [Fact]
    public void The_garden_lies_behind_its_door_and_leads_back_into_the_house()
    {
        Assert.NotNull(Player.Find("Door-Garden/Icons/AlertIcon"));
        Player.Tap("Door-Garden");
        Player.Play(1.5);
        Assert.Equal("NewActivityVx", Player.Top);
        // The main screen must not be found while the garden is open.
        Assert.Null(Player.Find("MainScreen"));
        Player.Play(18);
        Player.Key(Key.Escape);
        Player.Play(2);
        Assert.Equal("PipkinRoomRewamp", Player.Top);
        // One visit takes away the mark for something new.
        Assert.Null(Player.Find("Door-Garden/Icons/AlertIcon"));
        // Back in the house the music stays off; it returns with the main screen, at nearly full
        // volume.
        Assert.False(AudioManager.Instance.MusicStatus);
        Player.Key(Key.Escape);
        Player.Play(2);
        Assert.Equal("MainScreen", Player.Top);
        Assert.Equal(1, BgmusicChange.instance!.BgSource.Volume, 0.1);
    }

    [Fact]
    public void While_he_runs_out_everything_in_his_room_stands_where_it_stood()
    {
        // Things of the garden are left out, since they are not compared with the room shown
        // during the run.
        Node[] things = [.. Player.Find("MainRoom")!.AllBelow<Skeleton>().Select(thing => thing.Node).Where(thing => !thing.Name.Contains("Garden"))];
        // Keyed by the path of the character, which the picture in the other screen shares. Two
        // things with the same path would make ToDictionary throw.
        var stood = things.ToDictionary(thing => thing.Get<Skeleton>()!.Character, thing => (thing.Position, thing.Scale));
        Player.Tap("Door-Garden");
        Player.Play(1.2);
        // Taken 1.2 s after the tap, while _Room of the garden screen stands in for his room.
        var now = Player.Find("_Room")!.AllBelow<Image>().Where(image => stood.ContainsKey(image.Picture!.Path)).ToDictionary(image => image.Picture!.Path, image => (image.Node.Position, image.Node.Scale));
        // Collects whatever is missing or has another position or scale, so that one failure names
        // all of it.
        string strange = string.Join(", ", stood.Where(thing => !now.TryGetValue(thing.Key, out var seen) || seen != thing.Value).Select(thing => thing.Key));
        Assert.True(strange == "", $"In _Room of NewActivityVx.xml this is missing or stands otherwise than in MainRoom.xml: {strange}");
    }

    [Fact]
    public void A_toddler_who_taps_everywhere_never_finds_the_house_asleep_and_gets_home()
    {
        // A fixed seed, so that the same taps come again in each run.
        var random = new Random(7);
        // Plays 900 s, a quarter of an hour; answered holds the last moment at which a touch would
        // have been accepted.
        double end = Player.Seconds + 900, answered = Player.Seconds;
        while (Player.Seconds < end)
        {
            // A point anywhere on the screen, measured from its middle.
            var place = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * Player.World.Root.Size;
            // On another screen Escape leads back. In his own room the upper left corner, left of
            // -480 and above 200, is not tapped.
            if (Player.Top != "PipkinRoomRewamp") Player.Key(Key.Escape);
            else if (House.PipkinState != PresentRoom.PipkinRoom || place is not { X: < -480, Y: > 200 }) Player.Tap(place);
            // About one pause in twenty lasts up to 9 s, long enough for things that begin in
            // quiet; the others stay under half a second.
            Player.Play(random.Next(20) == 0 ? random.NextDouble() * 9 : random.NextDouble() * 0.5);
            if (Player.Top != "PipkinRoomRewamp" || Pipkin.ButtonsClickble) answered = Player.Seconds;
            // The house may refuse touches for long acts, but not for more than 40 s on end.
            Assert.InRange(Player.Seconds - answered, 0, 40);
        }
        Assert.Empty(Player.World.Journal.Troubles);
        // Escape may first have to lead out of a side room or be refused during an act, so it gets
        // nine tries, 6 s apart.
        for (int tries = 0; tries < 9 && Player.Top != "MainScreen"; tries++)
        {
            Player.Key(Key.Escape);
            Player.Play(6);
        }
        Assert.Equal("MainScreen", Player.Top);
        Assert.True(BgmusicChange.instance!.BgSource.IsPlaying);
    }

    [Fact]
    public void Every_second_run_of_the_game_may_show_his_wall_the_other_way_round()
    {
        var seen = new HashSet<bool>();
        for (int run = 0; run < 4; run++)
        {
            // A second game is created while the one from the constructor still exists, so the
            // static instances used below must by now belong to the new one.
            using var other = new TestGame("--seed", $"{run}");
            other.Player.World.Keys.Set("PipkinRoomSwitch", 1);
            // Opens the house three times in one run; the side on which the wall hangs must be the
            // same each time.
            bool[] visits = [.. Enumerable.Range(0, 3).Select(_ =>
            {
                StackManager.Instance.SpawnUIScreen("PipkinRoomRewamp");
                other.Player.Play(0.1);
                // The flute right of the middle means that the wall is the other way round.
                bool isSwitched = other.Player.Find("Flute")!.Centre.X > 0;
                StackManager.Instance.Close();
                return isSwitched;
            })];
            Assert.Single(visits.Distinct());
            seen.Add(visits[0]);
        }
        // The seeds 0 to 3 must between them show both sides.
        Assert.Equal(2, seen.Count);
    }

    [Theory]
    [InlineData("NewVxInternetError")]
    [InlineData("NewVxSpaceError")]
    public void Why_his_home_can_not_be_fetched_is_said_and_put_away(string popup)
    {
        // The message is opened directly over the house, so closing it must bring the house back
        // to the top.
        StackManager.Instance.SpawnUIScreen(popup);
        Player.Play(0.6);
        Player.Tap($"{popup}/Content/Btn-Close");
        Player.Play(1);
        Assert.Equal("PipkinRoomRewamp", Player.Top);
    }
}

using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Play;

public class LionTests
{
    private static GamePlay_Lion Meet(TestGame game)
    {
        game.Player.Play(0.5);
        TinyGame.Open();
        game.Player.Play(0.1);
        return GamePlay_Lion.Instance!;
    }

    /// <summary>What he does one after another for some seconds.</summary>
    private static List<string> Watch(Player player, GamePlay_Lion lion, double seconds, Action act)
    {
        var seen = new List<string>();
        void Note(PlayingAnimation playing) => seen.Add(playing.Name);
        lion.LionSkeletonAnimation.Player.Started += Note;
        act();
        player.Play(seconds);
        lion.LionSkeletonAnimation.Player.Started -= Note;
        return seen;
    }

    private static IEnumerable<string> Times(string animation, int times) => Enumerable.Repeat(animation, times);

    [Fact]
    public void A_child_who_waits_is_cheered_up_and_one_who_plays_is_left_alone()
    {
        using var game = new TestGame();
        var lion = Meet(game);
        Assert.Equal([.. Times("Idle", 6), "Idle_EB", "Idle_New", "Showing_Alphabets", "Idle"], Watch(game.Player, lion, 31, lion.Idle));
        Assert.Contains(game.Player.World.Speakers.TakeHeard(), heard => heard.Clip == "I believe in you");
        Assert.DoesNotContain("Showing_Alphabets", Watch(game.Player, lion, 0, () =>
        {
            for (int tap = 0; tap < 12; tap++)
            {
                game.Player.Tap(new Vector2(0, 290));
                game.Player.Play(4);
            }
        }));
    }

    [Fact]
    public void Who_slaps_beside_everything_finds_sparkles_and_Pipkin_giggles_under_the_finger()
    {
        using var game = new TestGame("--screen", "CreateShape");
        var player = game.Player;
        player.Play(8);
        player.World.Speakers.TakeHeard();
        player.Tap(player.World.Root.GetBelow<ShapePart>()!.Node.Centre);
        Assert.Null(player.Find("touch_sparkles"));
        player.Tap(new Vector2(0, 300));
        Assert.Equal(new Vector2(0, 300), player.Find("touch_sparkles")!.ScreenPosition);
        Assert.DoesNotContain(player.World.Speakers.TakeHeard(), heard => heard.Clip == "pipkin-giggle");
        player.Tap(GamePlay_Lion.Instance!.LionSkeletonAnimation.Node.Centre);
        Assert.Contains(player.World.Speakers.TakeHeard(), heard => heard.Clip == "pipkin-giggle");
    }

    [Theory]
    [InlineData("TraceShape", "Let's Learn Shapes")]
    [InlineData("CreateShape", "Let's make the shapes")]
    [InlineData("MatchShape", "Match the shapes")]
    [InlineData("BalloonShape", "Match the shapes")]
    [InlineData("FillColor", "Fill the color Red")]
    [InlineData("CreatePairOFColor", "Match the colors")]
    [InlineData("LearnColor", "Touch ")]
    [InlineData("MatchTheShapeMode", "Find the same shape cards")]
    public void What_is_asked_for_is_heard_again_by_a_child_who_waits_and_after_the_third_wrong_touch(string card, string asked)
    {
        using var game = new TestGame("--screen", card);
        game.Player.Play(10);
        Assert.Equal(1, Heard());
        game.Player.Play(28);
        Assert.Equal(1, Heard());
        game.Player.Play(5);
        for (int miss = 0; miss < 2; miss++) Miss();
        Assert.Equal(0, Heard());
        Miss();
        Assert.Equal(1, Heard());
        for (int miss = 0; miss < 3; miss++) Miss();
        Assert.Equal(0, Heard());

        int Heard() => game.Player.World.Speakers.TakeHeard().Count(heard => heard.Clip.StartsWith(asked));

        void Miss()
        {
            GamePlay_Lion.Instance!.WrongAnimationCall();
            game.Player.Play(1.5);
        }
    }

    [Fact]
    public void After_a_level_he_whistles_and_dances_on_with_a_blink_now_and_then()
    {
        using var game = new TestGame();
        var lion = Meet(game);
        var dance = Watch(game.Player, lion, 25, lion.HappyJump);
        Assert.Equal(["Happy_Jumping", "Blowing_Whistle", "Dance_Pose", .. Times("Dance_Loop", 3), "Dance_Loop_EB", .. Times("Dance_Loop", 4), "Dance_Loop_EB"], dance.Take(12));
        dance = Watch(game.Player, lion, 20, lion.HappyJumpForNewMode);
        Assert.Equal(["Pk_Jump_Straight_Step_1", .. Times("Pk_Jump_Straight", 3), .. Times("Pk_Dance_Finger_Up", 4), "Pk_Dance_Finger_Up_EB", "Pk_Dance_Finger_Up"], dance.Take(10));
        dance = Watch(game.Player, lion, 20, lion.GiftCollect);
        Assert.Equal(["Blowing_Whistle", "Dance_Pose", .. Times("Dance_Loop", 2), "Dance_Loop_EB", .. Times("Dance_Loop", 3), "Dance_Loop_EB"], dance.Take(9));
    }

    [Fact]
    public void His_shows_between_boards_take_turns_and_end_at_his_place_before_he_points_at_the_new_one()
    {
        using var game = new TestGame();
        var lion = Meet(game);
        string[][] shows =
        [
            ["Fan_On_Head_Step_1", "Fan_On_Head_Step_2", "Fan_On_Head_Step_3"],
            ["Running_Animation"],
            ["Skateboard_1", "Skateboard_2", "Skateboard_2", "Skateboard_3"],
            ["Fan_On_Head_Step_1", "Fan_On_Head_Step_2", "Fan_On_Head_Step_3"],
        ];
        var place = lion.Node.ScreenPosition;
        foreach (string[] show in shows)
        {
            Assert.Equal(["Dance_Reverse", .. show, "Idle"], Watch(game.Player, lion, 3.6, lion.LionTransation));
            Assert.Equal((place, "Idle"), (lion.Node.ScreenPosition, lion.LionSkeletonAnimation.Routines.Current));
        }
    }

    [Fact]
    public void Asked_to_point_at_the_board_in_the_middle_of_a_show_he_ends_it_first()
    {
        using var game = new TestGame();
        var lion = Meet(game);
        var seen = Watch(game.Player, lion, 5, () => { lion.LionTransation(); lion.ShowingAlphabats(2); });
        Assert.InRange(seen.IndexOf("Fan_On_Head_Step_3"), 0, seen.IndexOf("Showing_Alphabets"));
    }

    [Fact]
    public void Praise_waits_for_praise_and_heads_are_shaken_in_three_ways()
    {
        using var game = new TestGame();
        var lion = Meet(game);
        Assert.Equal(["Clapping"], Watch(game.Player, lion, 0.1, () => { lion.MotivateAnimation(1); lion.MotivateAnimation(2); }));
        Assert.Equal(["Saying_No", "Saying_No_1", "Saying_No_2", "Saying_No"], Watch(game.Player, lion, 0.1, () => { for (int i = 0; i < 4; i++) lion.WrongAnimationCall(); }));
    }

    [Fact]
    public void Called_beside_the_board_while_he_leans_in_he_stays_there()
    {
        using var game = new TestGame();
        var lion = Meet(game);
        var place = lion.Node.Position;
        lion.SideStepOut(0);
        game.Player.Play(1);
        lion.setSideEntryFlag();
        lion.showProperBalloonBlastAnim();
        game.Player.Play(2);
        Assert.NotEqual(0, lion.Node.Turn);
        lion.SideStepIn(0);
        game.Player.Play(6);
        Assert.Equal((place, 0), (lion.Node.Position, lion.Node.Turn));
    }
}

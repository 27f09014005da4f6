using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Garden;

/// <summary>What lives in the garden by itself, and how it answers a child.</summary>
public sealed class GardenLifeTests : IDisposable
{
    private readonly TestGame game = new("--screen", "NewActivityVx");

    public GardenLifeTests()
    {
        game.Player.World.Keys.Set("IsIntroHandhelp", 1);
        Assert.True(game.Player.PlayUntil(() => InputController.canInput && Garden is { Pipkin.CanBeCarried: true }, 30));
    }

    private static BackGroundMoving Garden => Node.FindShown<BackGroundMoving>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Friends_go_for_walks_and_fall_asleep_when_the_child_has_gone()
    {
        float from = Garden.Pipkin.Place.X;
        Assert.True(game.Player.PlayUntil(() => Garden.Pipkin.IsWalking && Garden.Dabbet.IsWalking, 20));
        game.Player.Play(110);
        Assert.True(Garden.Pipkin.Place.X > from + 1000);
        Assert.True(game.Player.PlayUntil(() => Doing(Garden.Pipkin) == "Sleep" && Doing(Garden.Dabbet) == "Sleep", 40));

        // An arrow leads to whoever is out of sight, and he is awake and waves.
        game.Player.Tap("ArrowLeft-Pipkin/Button");
        Assert.Equal("Wake up", Doing(Garden.Pipkin));
        game.Player.Play(2);
        Assert.InRange(Garden.Pipkin.Node.Centre.X, -300, 300);
        Assert.Null(game.Player.Find("ArrowLeft-Pipkin/Button"));
    }

    [Theory]
    [InlineData(40, 40)]
    [InlineData(40, -96)]
    [InlineData(-300, -208)]
    public void Arrows_keep_clear_of_the_way_home_and_of_each_other(float pipkin, float dabbet)
    {
        Garden.Pipkin.StandAt(new(500, pipkin));
        Garden.Dabbet.StandAt(new(600, dabbet));
        Garden.MoveBy(3000);
        game.Player.Play(0.1);
        var places = new[] { "BackButton", "ArrowRight-Pipkin/Button", "ArrowRight-Dabbet/Button" }.Select(name => game.Player.Find(name)!.Centre.Y).Order().ToArray();
        Assert.True(places[1] - places[0] > 95 && places[2] - places[1] > 95, string.Join(" ", places));
    }

    [Fact]
    public void Keys_lead_from_one_end_of_the_land_to_the_other_and_everything_answers_them()
    {
        game.Player.Key(Key.Right);
        game.Player.Key(Key.Space);
        Assert.Equal("Dance", game.Player.Find("Egg")!.Get<Skeleton>()!.Routines.Current);
        var reached = new HashSet<string>();
        foreach (var way in new[] { Key.Right, Key.Left })
        {
            for (int press = 0; press < 30; press++)
            {
                game.Player.Key(way);
                game.Player.Play(0.9);
                if (game.Player.World.Selection.Current is not { } control || control.Node.GetAbove<GardenBand>() == null) continue;
                reached.Add(control.Node.Name);
                game.Player.Key(Key.Space);
                if (control is GardenThing) Assert.Equal("Tapped", control.Node.Get<Skeleton>()!.Routines.Current);
            }
            Assert.Equal(way == Key.Right ? Garden.Content.Size.X : 0, way == Key.Right ? Garden.View.To : Garden.View.From, 1f);
        }
        Assert.Superset(new HashSet<string> { "Tree-1", "Tree-5", "Tree-6", "Tree-8", "Xylophone", "Pumpkin" }, reached);
    }

    [Theory]
    [InlineData(5000)]
    [InlineData(5300)]
    public void Arrows_leave_the_paper_free_and_lie_beside_each_other(float from)
    {
        Garden.MoveBy(from - Garden.View.From);
        game.Player.Play(1);
        var paper = game.Player.Find("_texturePainter")!;
        Node[] arrows = [game.Player.Find("ArrowRight-Pipkin/Button")!, game.Player.Find("ArrowRight-Dabbet/Button")!];
        Assert.All(arrows, arrow => Assert.True(arrow.Centre.Y + arrow.Size.Y / 2 < paper.ToScreen(paper.Corner).Y));
        Assert.True(Vector2.Distance(arrows[0].Centre, arrows[1].Centre) > 110);
    }

    [Theory]
    [InlineData(-300)]
    [InlineData(-96)]
    [InlineData(40)]
    public void An_arrow_lies_over_the_head_or_at_the_feet_of_the_friend_who_stands_there(float dabbet)
    {
        Garden.Pipkin.StandAt(new(600, dabbet - 100));
        Garden.Dabbet.StandAt(new(3000, dabbet));
        Garden.MoveBy(2900 - Garden.View.From);
        game.Player.Play(0.5);
        float arrow = game.Player.Find("ArrowRight-Pipkin/Button")!.Centre.Y, face = Garden.Dabbet.Node.Child("Face")!.Centre.Y;
        Assert.True(arrow > face + 90 || arrow < dabbet, $"{arrow} {face}");
    }

    [Fact]
    public void The_egg_shows_its_tricks_in_turn()
    {
        var egg = game.Player.Find("Egg")!.Get<Skeleton>()!;
        foreach (string trick in new[] { "Dance", "Dizzy", "Jump", "Funny face", "Dance" })
        {
            game.Player.Tap("Egg");
            Assert.Equal(trick, egg.Routines.Current);
            game.Player.Tap("Egg");
            Assert.Equal(trick, egg.Routines.Current);
            Assert.True(game.Player.PlayUntil(() => egg.Routines.Current == "Idle", 10));
        }
    }

    [Theory]
    [InlineData("Tummy")]
    [InlineData("Face")]
    public void Who_is_tickled_in_front_of_the_egg_is_answered_alone(string where)
    {
        var egg = game.Player.Find("Egg")!;
        Garden.MoveBy(egg.X - 568 - Garden.View.From);
        Garden.Pipkin.StandAt(new(egg.X, where == "Face" ? -208 : -97));
        game.Player.Play(0.1);
        game.Player.Tap($"Pipkin/{where}");
        Assert.Equal(("Tickled", "Idle"), (Doing(Garden.Pipkin), egg.Get<Skeleton>()!.Routines.Current));
    }

    [Theory]
    [InlineData(6, 0)]
    [InlineData(-15, 10)]
    [InlineData(17, -17)]
    [InlineData(0, 24)]
    public void A_finger_that_slips_taps_whatever_it_came_down_on_and_the_lawn_keeps_still(float right, float up)
    {
        foreach (var thing in Garden.Content.AllBelow<GardenThing>().ToArray())
        {
            Garden.MoveBy(thing.Node.X - Garden.Hand.Size.X / 2 - Garden.View.From);
            game.Player.Play(0.1);
            // Near its edge, where the finger leaves it.
            var at = thing.Node.ToScreen(thing.Node.Corner + thing.Node.Size * (new Vector2(0.5f) + 0.3f * new Vector2(Math.Sign(right), Math.Sign(up))));
            if (game.Player.World.Scene.Hit(at) != thing.Node) at = thing.Node.Centre;
            float view = Garden.View.From;
            game.Player.Drag(at, at + new Vector2(right, up), 0.1);
            Assert.Equal((thing.Node.Name, "Tapped", view), (thing.Node.Name, thing.Node.Get<Skeleton>()!.Routines.Current, Garden.View.From));
        }
        game.Player.Drag(new(0, -250), new(-100, -250), 0.2);
        Assert.True(Garden.View.From > Garden.Content.Size.X / 2);
    }

    [Theory]
    [InlineData("tapped", 1)]
    [InlineData("left alone", 14)]
    [InlineData("carried off", 1)]
    public void Every_balloon_pops_once_and_the_stand_comes_back(string how, double seconds)
    {
        var stand = game.Player.Find("BallonStand")!.Get<SpawnPartilcleControl>()!;
        int gone = 0;
        stand.AllGone += () => gone++;
        game.Player.World.Speakers.TakeHeard();
        stand.FirstBallonpopupAnimation();
        if (how == "carried off") stand.PopBallonsInBetween();
        else game.Player.Play(1.6);
        if (how == "tapped")
            for (int balloon = 1; balloon <= 6; balloon++)
                if (balloon != 5)
                    game.Player.Tap($"Balloon-{balloon}");
        Assert.True(game.Player.PlayUntil(() => gone == 1, seconds + 2));
        Assert.Equal(6, game.Player.World.Speakers.TakeHeard().Count(sound => sound.Clip.StartsWith("pop-")));
        Assert.False(stand.IsWhole);
        game.Player.Play(12);
        Assert.True(stand.IsWhole);
        Assert.Equal(1, gone);
    }

    private static string? Doing(GardenFriend friend) => friend.Puppet.Routines.Current;
}

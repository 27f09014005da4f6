using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Garden;

/// <summary>Whatever a wild child does with the friends in the garden, they stand on the grass again and can be carried on.</summary>
public sealed class ThrowTests : IDisposable
{
    private readonly TestGame game = new("--screen", "NewActivityVx");
    private readonly Random random = new(7);

    public ThrowTests()
    {
        Assert.True(game.Player.PlayUntil(() => InputController.canInput && Garden is { Pipkin.CanBeCarried: true }, 30));
        // No toy catches anybody here.
        foreach (var toy in Garden.Content.AllBelow<GardenToy>()) toy.Node.Child("Target")!.Active = false;
    }

    private static BackGroundMoving Garden => Node.FindShown<BackGroundMoving>()!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Pipkin")]
    [InlineData("Dabbet")]
    public void Ten_fast_throws_in_all_directions_end_on_the_grass(string name)
    {
        var friend = game.Player.Find(name)!.Get<GardenFriend>()!;
        var did = new HashSet<string>();
        friend.Puppet.Routines.Began += routine => did.Add(routine);
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            BringIntoSight(friend);
            var from = friend.Node.Child("Tummy")!.Centre;
            game.Player.Drag(from, from + new Vector2(cos, sin) * 500, i % 3 * 0.05);
            game.Player.Play(0.3);
        }
        StandsOnTheGrassAndCanBeCarried();
        foreach (string routine in new[] { "Fly left", "Fly right", "Dizzy" }) Assert.Contains(routine, did);
    }

    [Fact]
    public void Whoever_comes_down_head_first_rolls_onto_his_feet()
    {
        var friend = Garden.Pipkin;
        float turn = 0, most = 0, jump = 0;
        game.Player.AfterEachFrame = () =>
        {
            float now = friend.Node.Turn + friend.Puppet.PlaceOf("body", new(300, 560)).Turn, step = Math.Abs(MathF.IEEERemainder(now - turn, 360));
            (turn, most, jump) = (now, Math.Max(most, Math.Abs(MathF.IEEERemainder(now, 360))), Math.Max(jump, step));
        };
        for (int i = 0; i < 4; i++)
        {
            BringIntoSight(friend);
            var from = friend.Node.Child("Tummy")!.Centre;
            game.Player.Drag(from, from + new Vector2(0, 150 + 20 * i), 0.1);
            game.Player.Play(2);
            Assert.Equal(0, friend.Node.Turn);
        }
        Assert.True(most > 150);
        Assert.InRange(jump, 0, 30);
        StandsOnTheGrassAndCanBeCarried();
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(5)]
    public void A_swing_throws_however_long_he_was_carried_before(double seconds)
    {
        var from = game.Player.Find("Pipkin/Tummy")!.Centre;
        game.Player.Press(from);
        game.Player.Play(0.1);
        game.Player.Move(from + new Vector2(0, 200));
        game.Player.Play(seconds);
        for (int step = 1; step <= 5; step++)
        {
            game.Player.Move(from + new Vector2(step * 50, 200 + step * 10));
            // Not every frame brings news of a finger.
            game.Player.Play(step % 2 == 0 ? 2 / 60.0 : 1 / 60.0);
        }
        game.Player.Release();
        game.Player.Play(0.1);
        Assert.Equal("Fly right", Garden.Pipkin.Puppet.Routines.Current);
        float let = Garden.Pipkin.Place.X;
        game.Player.Play(2);
        Assert.True(Garden.Pipkin.Place.X > let + 100, $"{Garden.Pipkin.Place.X - let}");
    }

    [Theory]
    [InlineData(-560)]
    [InlineData(560)]
    public void Whoever_is_thrown_against_the_edge_of_the_window_stays_in_sight(float edge)
    {
        game.Player.Drag(game.Player.Find("Pipkin/Tummy")!.Centre, new Vector2(edge, 0), 0.3);
        game.Player.Play(3);
        Assert.InRange(Garden.Pipkin.Place.X, Garden.View.From + 50, Garden.View.To - 50);
    }

    [Fact]
    public void Nobody_lands_with_his_face_under_the_button_that_leads_home()
    {
        Garden.Pipkin.StandAt(new Vector2(1600, -300));
        BringIntoSight(Garden.Pipkin);
        game.Player.Drag(game.Player.Find("Pipkin/Tummy")!.Centre, new Vector2(-560, 200), 0.15);
        game.Player.Play(3);
        game.Player.Tap(Garden.Pipkin.Node.Child("Face")!.Centre);
        game.Player.Play(1);
        Assert.Equal("NewActivityVx", game.Player.Top);
    }

    [Fact]
    public void A_wild_child_leaves_nobody_hanging_and_the_land_can_be_pushed()
    {
        string[] things = ["Pipkin/Tummy", "Pipkin/Face", "Dabbet/Tummy", "Dabbet/Face", "Mushroom", "Flower", "Egg", "_texturePainter", "Land"];
        for (int i = 0; i < 800; i++)
        {
            var from = game.Player.Find(things[random.Next(things.Length)])?.Centre ?? Anywhere();
            switch (random.Next(9))
            {
                case 0: game.Player.Tap(from); break;
                case 1: game.Player.World.Device.Focus(false); game.Player.World.Device.Focus(true); break;
                case 2: game.Player.Press(from, 1); game.Player.Play(0.1); game.Player.Move(Anywhere(), 1); break;
                case 3: game.Player.Release(1); break;
                case 4: game.Player.World.Device.Resize(random.Next(500, 2000), random.Next(400, 1200)); break;
                case 5: game.Player.Play(random.NextDouble() * 4); break;
                default: game.Player.Drag(from, Anywhere(), random.NextDouble() * 0.8); break;
            }
        }
        game.Player.Release(1);
        game.Player.World.Device.Resize(1280, 720);
        StandsOnTheGrassAndCanBeCarried();

        Garden.MoveBy(-8000);
        game.Player.Drag(new Vector2(300, 280), new Vector2(-100, 280), 0.3);
        Assert.True(Garden.View.From > 300);

        // Home in the middle of it all.
        game.Player.Press(Garden.Dabbet.Node.Child("Tummy")!.Centre);
        game.Player.Play(0.1);
        game.Player.Move(new(0, 100));
        game.Player.Play(0.1);
        game.Player.Key(Key.Escape);
        game.Player.Play(1);
        Assert.Equal("PipkinRoomRewamp", game.Player.Top);
        Assert.Empty(game.Player.World.Journal.Troubles);
    }

    private Vector2 Anywhere() => new((random.NextSingle() - 0.5f) * 1100, (random.NextSingle() - 0.5f) * 620);

    private void StandsOnTheGrassAndCanBeCarried()
    {
        game.Player.Play(6);
        foreach (var friend in new[] { Garden.Pipkin, Garden.Dabbet })
        {
            Assert.Contains(Garden.Bands, band => Math.Abs(band.Height - friend.Place.Y) < 1);
            Assert.InRange(friend.Place.X, 0, Garden.Content.Size.X);
            BringIntoSight(friend);
            // Whoever else stands there may be in front.
            (friend == Garden.Pipkin ? Garden.Dabbet : Garden.Pipkin).StandAt(new Vector2(friend.Place.X < 3000 ? 6000 : 1000, -300));
            var tummy = friend.Node.Child("Tummy")!.Centre;
            game.Player.Press(tummy);
            game.Player.Play(0.1);
            game.Player.Move(tummy + new Vector2(20, 60));
            game.Player.Play(0.1);
            Assert.True(friend.IsHeld, $"{friend} at {friend.Place}");
            game.Player.Release();
            game.Player.Play(2);
        }
    }

    private void BringIntoSight(GardenFriend friend)
    {
        Garden.MoveBy(friend.Place.X - 600 - Garden.View.From);
        game.Player.Play(0.05);
    }
}

using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Garden;

/// <summary>A child picks friends up in the garden, carries them about and lets them go.</summary>
public sealed class CarryTests : IDisposable
{
    private readonly TestGame game = new("--screen", "NewActivityVx");

    public CarryTests() => Assert.True(Player.PlayUntil(() => InputController.canInput && Garden is { Pipkin.CanBeCarried: true }, 30));

    private Player Player => game.Player;

    private static BackGroundMoving Garden => Node.FindShown<BackGroundMoving>()!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Pipkin", "Tummy", "Hang by the tummy")]
    [InlineData("Dabbet", "Face", "Hang by the face")]
    public void AFriendHangsFromTheFingerAndLandsOnTheGrass(string name, string by, string hangs)
    {
        var friend = Player.Find(name)!.Get<GardenFriend>()!;
        var at = Player.Find($"{name}/{by}")!.Centre;
        Player.Press(at);
        Player.Play(0.1);
        Player.Move(at + new Vector2(-60, 100));
        Player.Play(1);
        Assert.Equal(hangs, friend.Puppet.Routines.Current);
        Assert.InRange(friend.Node.Scale.X, 0.9f, 0.97f);

        // The window loses its focus, which must end it like a finger that is lifted.
        Player.World.Device.Focus(false);
        Player.Play(0.5);
        Assert.Equal(-208, friend.Place.Y, 0.5f);
        Assert.True(Garden.Pipkin.CanBeCarried && Garden.Dabbet.CanBeCarried);
    }

    [Fact]
    public void TheHandThatShowsHowPipkinIsCarriedRestsWhileHeSleeps()
    {
        Assert.True(Player.PlayUntil(() => Player.Find("hand_click") != null, 10));
        Assert.True(Player.PlayUntil(() => Garden.Pipkin.IsAsleep, 140));
        Player.Play(0.1);
        Assert.Null(Player.Find("hand_click"));
        Player.Tap(new Vector2(0, 300));
        Assert.True(Player.PlayUntil(() => Player.Find("hand_click") != null, 10));
    }

    [Fact]
    public void AFingerThatSlipsTicklesAFriendAndLeavesHimWhereHePlays()
    {
        var at = Player.Find("Pipkin/Tummy")!.Centre;
        Player.Drag(at, at + new Vector2(15, -15), 0.1);
        Assert.Equal("Tickled", Garden.Pipkin.Puppet.Routines.Current);
        var toy = Player.Find("BallonStand")!.Get<GardenToy>()!;
        Garden.Pipkin.DroppedOn(toy);
        Player.Play(1);
        at = Player.Find("Pipkin/Tummy")!.Centre;
        Player.Drag(at, at + new Vector2(15, -15), 0.1);
        Assert.Same(Garden.Pipkin, toy.Friend);
    }

    [Fact]
    public void AFingerTakesHoldOfAFriendAnywhereFromHeadToFoot()
    {
        foreach (var friend in new[] { Garden.Pipkin, Garden.Dabbet })
        {
            var (face, foot) = (friend.Node.Child("Face")!.Centre, friend.Node.ScreenPosition);
            for (float part = 0; part <= 1; part += 0.05f) Assert.Same(friend, Shape.Reached(Vector2.Lerp(face, foot, part))?.Node.GetAbove<GardenFriend>());
        }
    }

    [Fact]
    public void AtTheEdgeTheLandGoesByAndStopsAtItsEnd()
    {
        Player.Press(Player.Find("Pipkin/Tummy")!.Centre);
        Player.Play(0.1);
        Player.Move(new Vector2(560, 0));
        Player.Play(0.1);
        float from = Garden.View.From;
        Player.Play(1);
        Assert.Equal(8 * 64, Garden.View.From - from, 1f);
        // What no window shows is not there.
        Assert.InRange(Garden.Content.Child("Lawn-back")!.Children.Count(piece => piece.Active), 2, 3);
        Player.Play(14);
        Assert.Equal(Garden.Content.Size.X, Garden.View.To, 0.1f);
        Player.Release();
        Player.Play(3);
        Assert.InRange(Garden.Pipkin.Place.X, Garden.View.From, Garden.View.To);
    }

    [Fact]
    public void AFreeToyPulsesUnderAFriendAndGetsHim()
    {
        var place = Garden.InLand(new Vector2(-200, -60));
        var toy = new TestToy();
        var node = new Node("Toy") { Size = new(160), AnchorMin = new(0, 0.5f), AnchorMax = new(0, 0.5f), Position = place };
        node.Add(toy);
        var target = new Node("Target") { Size = new(160), TakesTouches = false };
        target.Add(new BoxShape());
        target.SetParent(node);
        node.SetParent(Garden.Bands[2].Node);

        Player.Press(Player.Find("Pipkin/Tummy")!.Centre);
        Player.Play(0.1);
        Player.Move(node.Centre);
        Player.Play(0.4);
        Assert.InRange(node.Scale.X, 1.03f, 1.06f);
        Player.Move(node.Centre + new Vector2(-170, 0));
        Player.Play(0.3);
        Assert.Equal(1, node.Scale.X);
        Player.Move(node.Centre);
        Player.Play(0.3);
        Player.Release();
        Player.Play(0.3);
        Assert.Same(Garden.Pipkin, toy.Friend);
        Assert.Equal(1, node.Scale.X);

        // Dabbet takes nothing away from him, and lands.
        Player.Drag(Player.Find("Dabbet/Tummy")!.Centre, node.Centre, 0.5);
        Player.Play(1);
        Assert.Same(Garden.Pipkin, toy.Friend);
        Assert.True(Garden.Dabbet.CanBeCarried);

        // Picked up from the toy he hangs from the finger at once, and the toy is told.
        Player.Drag(Player.Find("Pipkin/Tummy")!.Centre, new Vector2(100, -100), 0.5);
        Assert.Null(toy.Friend);
        Assert.True(toy.IsactivityFree);
    }

    [Fact]
    public void AFlowerLetGoOverWhateverStandsOnTheLawnIsSeenBeforeIt()
    {
        var flower = Player.Find("Flower")!;
        Node[] lawn = [.. Garden.Bands.SelectMany(band => band.Node.Children).Where(thing => thing.Name != "Floor" && thing != flower)];
        Assert.True(lawn.Length > 30);
        foreach (var thing in lawn)
            foreach (float height in new[] { 0.2f, 0.5f, 0.9f })
            {
                Garden.MoveBy(thing.X - Garden.Hand.Size.X / 2 - Garden.View.From);
                flower.Get<GardenPlant>()!.PickedUp(flower);
                flower.ScreenPosition = thing.ToScreen(thing.Corner + thing.Size * new Vector2(0.5f, height));
                flower.Get<GardenPlant>()!.SetDown();
                Player.Play(0.4);
                var seen = Garden.Bands.SelectMany(band => band.Node.Children).SkipWhile(each => each != flower).Skip(1);
                Assert.DoesNotContain(seen, other => other.Name != "Floor" && other.Contains(flower.ScreenPosition));
                Assert.InRange(flower.Y, Garden.Bands[^1].Height, Garden.Bands[0].Height);
            }
    }

    [Fact]
    public void ANewChildWhoHasGoneFindsThemAsleepAndTheGardenQuiet()
    {
        Assert.True(Player.PlayUntil(() => Garden.Pipkin.Puppet.Routines.Current == "Sleep" && Garden.Dabbet.Puppet.Routines.Current == "Sleep", 150));
        Player.Play(200);
        Player.World.Speakers.TakeHeard();
        Player.Play(60);
        Assert.Empty(Player.World.Speakers.TakeHeard());
        Player.Tap("Pipkin/Tummy");
        Assert.Equal("Wake up", Garden.Pipkin.Puppet.Routines.Current);
        Player.Play(1);
        Assert.NotEmpty(Player.World.Speakers.TakeHeard());
    }

    private sealed class TestToy : Component, IGardenActivities
    {
        public GardenFriend? Friend { get; private set; }

        public bool IsactivityFree => Friend == null;

        public void EnterState(GardenFriend friend)
        {
            Friend = friend;
            friend.Do("Horse", () => Friend = null);
        }
    }
}

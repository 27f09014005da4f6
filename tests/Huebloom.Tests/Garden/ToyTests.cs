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

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Toys))]
    public void Each_friend_plays_and_stands_beside_the_toy_afterwards(string name)
    {
        foreach (var friend in new[] { Garden.Pipkin, Garden.Dabbet })
        {
            var toy = Drop(friend, name);
            Assert.Same(friend, toy.Friend);
            Assert.False(toy.IsactivityFree);
            Assert.True(game.Player.PlayUntil(() => friend.IsIdle && toy.IsactivityFree, 50));
            Assert.True(friend.CanBeCarried && InputController.canInput);
            Assert.NotNull(friend.Node.Parent!.Get<GardenBand>());
            Assert.Equal(GardenBand.SizeAt(friend.Place.Y), friend.Node.Scale.X, 0.02f);
            game.Player.Play(1);
            Assert.Equal(0.7f, BgmusicChange.instance!.Node.Get<AudioSource>()!.Volume, 0.01f);
        }
        Assert.Empty(game.Player.World.Journal.Troubles);
    }

    private GardenToy Drop(GardenFriend friend, string name)
    {
        var toy = Garden.Content.AllBelow<GardenToy>().Single(toy => toy.Node.Name == name);
        Garden.MoveBy(toy.Node.X - 568 - Garden.View.From);
        friend.StandAt(new Vector2(Math.Clamp(toy.Node.X - 330, 100, 6800), -300));
        game.Player.Play(0.2);
        game.Player.Drag(friend.Node.Child("Tummy")!.Centre, toy.Node.Child("Target")!.Centre, 0.4);
        game.Player.Play(0.1);
        return toy;
    }
}

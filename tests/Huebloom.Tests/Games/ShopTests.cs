using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public sealed class ShopTests : IDisposable
{
    private readonly TestGame game = new("--screen", "SuperMarketMode");

    private Player Player => game.Player;

    private static SuperMarketMode Shop => World.Current.Root.GetBelow<SuperMarketMode>()!;

    private static DropZoneSuperMarket Trolley => World.Current.Root.GetBelow<DropZoneSuperMarket>()!;

    private static IEnumerable<ShopItem> InTrolley => Trolley.Node.AllBelow<ShopItem>();

    public void Dispose() => game.Dispose();

    private ShopItem Find(bool isWish)
    {
        ShopItem? found = null;
        Assert.True(Player.PlayUntil(() => Shop.CanTake && (found = World.Current.Root.AllBelow<ShopItem>().Except(InTrolley)
            .FirstOrDefault(item => item.Value == Shop.Wish == isWish && Math.Abs(item.Node.Parent!.X) < 300)) != null, 40));
        return found!;
    }

    private void Carry(ShopItem item, Vector2 to) => Player.Drag(item.Node.Centre, to, 0.3);

    [Fact]
    public void Three_right_things_change_the_wish_and_six_lead_to_the_next_department()
    {
        var wishes = new List<string>();
        for (int i = 0; i < 6; i++)
        {
            var wished = Find(isWish: true);
            wishes.Add(wished.Value);
            Carry(wished, Trolley.Node.Centre);
            Assert.Equal(i + 1, Shop.QuestionCompleteCount);
            Assert.Equal(i + 1, InTrolley.Count());
            // As fast as a child can: nothing more is taken meanwhile.
            var next = World.Current.Root.AllBelow<ShopItem>().Except(InTrolley).First(item => Math.Abs(item.Node.Parent!.X) < 300);
            Carry(next, Trolley.Node.Centre);
            Assert.Equal(i + 1, InTrolley.Count());
        }
        Assert.Equal([3, 3], wishes.CountBy(wish => wish).Select(same => same.Value));
        Assert.Equal(ShopingCartCategory.Fruits, Shop.currentCategory);
        Assert.True(Player.PlayUntil(() => Shop.currentCategory != ShopingCartCategory.Fruits, 30));
        Assert.Empty(InTrolley);
        Carry(Find(isWish: true), Trolley.Node.Centre);
        Assert.Single(InTrolley);
    }

    [Fact]
    public void Who_holds_on_to_the_next_thing_while_Pipkin_is_glad_has_it_then()
    {
        Carry(Find(isWish: true), Trolley.Node.Centre);
        var next = World.Current.Root.AllBelow<ShopItem>().Except(InTrolley).MinBy(item => Math.Abs(item.Node.Parent!.X))!;
        Player.Press(next.Node.Centre);
        Player.Play(0.1);
        Player.Move(Trolley.Node.Centre);
        Assert.True(Player.PlayUntil(() => Shop.CanTake, 10));
        Player.Play(0.1);
        Assert.Equal(next.Node, Shop.Node.Get<FingerDrag>()!.Held);
    }

    [Fact]
    public void What_is_let_go_beside_the_trolley_or_isnt_wished_for_is_back_on_its_shelf_and_the_shelves_glide_on()
    {
        var wished = Find(isWish: true);
        Carry(wished, Trolley.Node.Centre + new Vector2(330, -30));
        Player.Play(0.3);
        Assert.Equal(default, wished.Node.Position);
        float place = wished.Node.Parent!.X;
        Player.Play(0.5);
        Assert.NotEqual(place, wished.Node.Parent!.X);

        var other = Find(isWish: false);
        Carry(other, Trolley.Node.Centre);
        Player.Play(0.1);
        Assert.NotEqual(default, other.Node.Position);
        Assert.True(other.Node.Lifted, "it shakes behind the cabinet");
        Player.Play(0.7);
        Assert.Equal((default, 0), (other.Node.Position, Shop.QuestionCompleteCount));
        Assert.False(other.Node.Lifted);
    }

    [Fact]
    public void A_hand_shows_how_until_the_child_takes_something_and_never_empties_the_trolley()
    {
        Assert.True(Player.PlayUntil(() => Shop.CanTake, 20));
        // Also to a newcomer who taps about.
        for (int tap = 0; tap < 8 && Player.Find("hand_click") == null; tap++)
        {
            Player.Tap(new Vector2(-480, -60));
            Player.Play(0.4);
        }
        Assert.NotNull(Player.Find("hand_click"));
        var wished = Find(isWish: true);
        Carry(wished, Trolley.Node.Centre);
        Assert.Null(Player.Find("hand_click"));
        for (int i = 0; i < 20; i++)
        {
            Assert.True(Player.PlayUntil(() => Player.Find("hand_click") != null, 40));
            Assert.False(Trolley.Node.GetBelow<Shape>()!.Node.Contains(Player.Find("hand_click")!.ScreenPosition), "it begins in the trolley");
            Assert.True(Player.PlayUntil(() => Player.Find("hand_click") == null, 5));
        }
    }

    [Fact]
    public void What_is_wished_for_can_always_be_taken_within_moments()
    {
        double hidden = 0, longest = 0;
        for (int i = 0; i < 600; i++)
        {
            // As a child does now and then.
            if (i % 40 == 39) Carry(Find(isWish: true), Trolley.Node.Centre);
            Player.Play(0.25);
            bool isSeen = !Shop.CanTake || World.Current.Root.AllBelow<ShopItem>().Except(InTrolley).Any(item => item.Value == Shop.Wish && Math.Abs(item.Node.Parent!.X) < 400);
            hidden = isSeen ? 0 : hidden + 0.25;
            longest = Math.Max(longest, hidden);
        }
        Assert.InRange(longest, 0, 2);
    }

    [Fact]
    public void The_right_thing_is_in_the_trolley_also_on_its_edge()
    {
        Carry(Find(isWish: true), Trolley.Node.Centre + new Vector2(150, 20));
        Assert.Single(InTrolley);
        // A touch takes nothing.
        Player.Play(5);
        var wished = Find(isWish: true);
        Carry(wished, wished.Node.Centre);
        Assert.Single(InTrolley);
    }

    [Fact]
    public void A_shop_closed_with_a_thing_in_the_hand_opens_again_as_new()
    {
        var wished = Find(isWish: true);
        Player.Press(wished.Node.Centre);
        Player.Play(0.2);
        TestGame.SlideHome();
        Player.Play(3.5);
        Player.Release();
        Assert.Equal("MainScreen", Player.Top);
        HomeGame.Find("SuperMarketMode")!.Open();
        Carry(Find(isWish: true), Trolley.Node.Centre);
        Assert.Single(InTrolley);
    }
}

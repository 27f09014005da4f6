/*
 * Follows the goodbye party, which ends by itself, and checks how touches on balloons, on Pipkin
 * and on a friend change its length. Time is compared as the age of the reward, and Left tells
 * which balloons can still be popped.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

public class GoodJobTests
{
    /// <summary>
    /// Hidden balloons and those that can no longer pop are left out, so an empty result means that
    /// nothing remains to be tapped.
    /// </summary>
    private static PartyBalloon[] Left(Reward<GoodJob> party) => [.. party.Screen.Node.AllBelow<PartyBalloon>(hiddenToo: false).Where(balloon => balloon.CanPop)];

    [Fact]
    public void Left_alone_everybody_says_goodbye_and_the_game_goes_on()
    {
        using var game = new TestGame();
        var party = new Reward<GoodJob>(game.Player);
        Assert.Equal(24.7, party.WaitForNextBoard(30), 0.2);
    }

    [Fact]
    public void A_hand_points_at_a_friend_and_goes_before_he_does()
    {
        using var game = new TestGame();
        _ = new Reward<GoodJob>(game.Player);
        game.Player.Play(10);
        Assert.NotNull(game.Player.Find("handClickAnimation"));
        // The hand is there at 10 s and must be gone by 18 s.
        game.Player.Play(8);
        Assert.Null(game.Player.Find("handClickAnimation"));
    }

    [Fact]
    public void When_nearly_all_balloons_are_popped_the_last_one_pops_by_itself()
    {
        using var game = new TestGame();
        var party = new Reward<GoodJob>(game.Player);
        game.Player.Play(8);
        Assert.Equal(9, Left(party).Length);
        // Eight of nine are tapped; the ninth must go within the following second.
        foreach (var balloon in Left(party).Take(8)) game.Player.Tap(balloon.Node.Centre);
        game.Player.Play(1);
        Assert.Empty(Left(party));
        double popped = party.Age;
        game.Player.Play(3);
        Assert.Null(game.Player.Find("ReleaseImage"));
        Assert.InRange(party.WaitForNextBoard(20) - popped, 5, 8);
        Assert.Equal(5, Reward<GoodJob>.Heard.Count(sound => sound == "balloon-away"));
    }

    [Fact]
    public void Whoever_taps_on_Pipkin_without_end_hears_him_twice_and_the_party_ends()
    {
        using var game = new TestGame();
        var party = new Reward<GoodJob>(game.Player);
        // The place is read once and tapped on and on, even if he moves.
        var pipkin = party.Screen.Node.Below("Pipkin")!.Centre;
        while (!party.Screen.Gone && party.Age < 60) game.Player.Tap(pipkin);
        // Untouched, the party takes about 24.7 s, so endless taps may delay the end by a few
        // seconds at most.
        Assert.InRange(party.Age, 24, 32);
    }

    [Fact]
    public void A_friend_answers_twice_says_goodbye_and_every_touch_gives_more_time()
    {
        using var game = new TestGame();
        var party = new Reward<GoodJob>(game.Player);
        var place = party.Screen.Node.Below("Wenlo")!;
        game.Player.Play(9);
        // Kept from before the first touch, because the friend sinks out of sight after the third
        // and the distance is measured from here.
        var middle = place.Centre;
        for (int touch = 0; touch < 3; touch++)
        {
            game.Player.Tap(middle);
            game.Player.Play(3);
        }
        // The touches fall at about 9, 12 and 15 s; the third brings the goodbye. The 10 s of
        // waiting below start anew from that last touch, at 9 + 6.
        Assert.Equal(["wenloa_1", "wenloa_2", "wenlo_bye"], Reward<GoodJob>.Heard.Where(sound => sound.StartsWith("wenlo")));
        Assert.True(place.Centre.Y < middle.Y - 300);
        // The fourth friend to leave is Dabbet: 10 s, balloons, Fennett, Dabbet.
        Assert.Equal(9 + 6 + 10 + 0.9 + 1 + 1 + 4, party.WaitForNextBoard(40), 0.4);
    }
}

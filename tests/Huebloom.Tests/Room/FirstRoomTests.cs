/*
 * Plays through Pipkin's small room and the two panels that announce his family and friends,
 * starting from the main screen. Screens are opened through the StackManager, bypassing the
 * buttons of the main screen. What is said is judged by the clips that the speakers were given,
 * and what is shown by looking for nodes by name.
 */
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Room;

/// <summary>Pipkin's first, small room, and the panels that announce his family and his friends.</summary>
public sealed class FirstRoomTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    /// <summary>
    /// Works only while the room is the topmost screen, since it peeks at the top of the stack.
    /// </summary>
    private static Pipkin_Room Room => StackManager.Instance.PeekScreen()!.Get<Pipkin_Room>()!;

    public void Dispose() => game.Dispose();

    private void Open(string screen)
    {
        StackManager.Instance.SpawnUIScreen(screen);
        Player.Play(0.5);
    }

    /// <summary>
    /// Drops what was heard before, plays on and keeps the wanted clips. Intersect gives them in
    /// the order in which they were first heard and each once, so the result can be compared with a
    /// list.
    /// </summary>
    private string[] Heard(double seconds, params string[] wanted)
    {
        Player.World.Speakers.TakeHeard();
        Player.Play(seconds);
        return [.. Player.World.Speakers.TakeHeard().Select(heard => heard.Clip).Intersect(wanted)];
    }

    [Fact]
    public void Everybody_is_introduced_in_turn_and_the_slider_leads_back_earlier()
    {
        Open("PipkinRoom");
        string[] family = ["_familyIntro", "_father", "_mother", "_granny", "_grandpa", "_babypipkin"];
        Player.Tap("Btn-Family");
        // Tapped while the family is being introduced; the full list below shows that it does not
        // interrupt.
        Player.Tap("Btn-Dance");
        Assert.Equal(family, Heard(24, family));
        Assert.NotNull(Player.Find("Place/Pipkin_Vx"));
        string[] friends = ["_friendIntro", "_wenlo", "_fennett", "_dabbet"];
        Player.Tap("Btn-Friends");
        Assert.Equal(friends[..2], Heard(6, friends));
        // Leaves in the middle of the friends: the third and fourth must no longer be heard, and
        // their panel must be gone.
        TestGame.SlideHome();
        Assert.Empty(Heard(6, friends));
        Assert.Null(Player.Find("Screen_3"));
        Player.Tap("Btn-Dance");
        Assert.Equal(["dance-1"], Heard(1, "dance-1"));
        Player.Play(10);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);
        // The music is on again once the room has been left.
        Assert.True(AudioManager.Instance.MusicStatus);
    }

    [Theory]
    [InlineData(_PipkinState.Jump)]
    [InlineData(_PipkinState.PeekBoo)]
    [InlineData(_PipkinState.Brush)]
    [InlineData(_PipkinState.BalloonRelease)]
    [InlineData(_PipkinState.BalloonPop)]
    [InlineData(_PipkinState.FindPipkinInGift)]
    public void His_acts_are_shown_once_more_and_lead_back_into_the_room(_PipkinState act)
    {
        Open("PipkinRoom");
        Room.CallDemoScreenScreen(act);
        Player.Play(2);
        Assert.NotNull(Player.Find("Screen_4"));
        // Pipkin leaves his place in the room while the act is shown, so his return marks its end.
        Assert.Null(Player.Find("Place/Pipkin_Vx"));
        Assert.True(Player.PlayUntil(() => Player.Find("Place/Pipkin_Vx") != null, 60));
        Player.Play(1);
        Assert.Null(Player.Find("Screen_4"));
        Assert.True(InputController.canInput);
        Assert.NotNull(Player.Find("Slider"));
    }

    [Fact]
    public void A_hand_points_at_the_buttons_when_nobody_touches_anything()
    {
        Open("PipkinRoom");
        // No hand after 14 s of quiet, but one by 15.2 s; a touch on Pipkin's place takes it away
        // at once.
        Player.Play(14);
        Assert.Null(Player.Find("Help"));
        Player.Play(1.2);
        Assert.NotNull(Player.Find("Help"));
        Player.Tap("Place");
        Assert.Null(Player.Find("Help"));
    }

    [Theory]
    [InlineData("Intro_Friends", "ShowScreen_Friends", "Dabbet")]
    [InlineData("Intro_Family", "ShowScreen_Family", "Baby")]
    public void Pipkin_announces_them_and_they_wave(string panel, string words, string last)
    {
        StackManager.Instance.SpawnUIScreen(panel);
        // Must come before Heard, which would throw this sound away.
        Assert.Contains("step-in", Player.World.Speakers.TakeHeard().Select(heard => heard.Clip));
        Assert.Equal([words], Heard(4.2, words));
        var waving = Player.Find(last)!.Get<Skeleton>()!;
        // The friend or relative named last must get to the waving within 1.5 s of the
        // announcement.
        Assert.True(Player.PlayUntil(() => waving.Player.Current!.Name == "Hi_Anim", 1.5));
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);
    }
}

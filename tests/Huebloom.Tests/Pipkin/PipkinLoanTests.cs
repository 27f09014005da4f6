using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Pipkin;

/// <summary>There is one Pipkin. Whatever ends the screen that has him, he is free for the next one and leaves nothing behind.</summary>
public class PipkinLoanTests
{
    private static Node Stage(string name)
    {
        var stage = new Node(name) { SizeDelta = new(1136, 640) };
        stage.SetParent(GameUIController.Instance.UICanvas);
        return stage;
    }

    public static TheoryData<string, Action<Node, PipkinLoan>> Ends => new()
    {
        { "given back", static (_, loan) => loan.GiveBack() },
        { "given back twice", static (_, loan) => { loan.GiveBack(); loan.GiveBack(); } },
        { "hidden", static (stage, _) => stage.Active = false },
        { "destroyed", static (stage, _) => stage.Destroy() },
        { "lent to another screen", static (_, _) => MainScreen_Pipkin.Instance.Lend(Stage("Other"), _PipkinState.BalloonPop).GiveBack() },
        { "needed by the loading screen", static (_, _) => GameUIController.Instance.ShowLeaves() },
    };

    [Theory]
    [MemberData(nameof(Ends), DisableDiscoveryEnumeration = true)]
    public void However_a_loan_ends_the_act_ends_with_it(string how, Action<Node, PipkinLoan> end)
    {
        using var game = new TestGame();
        var player = game.Player;
        player.Play(0.1);
        foreach (double second in new[] { 0.1, 1, 4 })
        {
            var stage = Stage("Stage");
            var loan = MainScreen_Pipkin.Instance.Lend(stage, _PipkinState.Jump);
            var act = loan.Pipkin.Perform();
            player.Play(second);
            Assert.Same(stage, player.Find("Pipkin_Vx")!.Parent);
            end(stage, loan);
            player.Play(1 / 60.0);
            Assert.True(act.Ended && loan.Gone, how);
            player.Play(2.5);
            player.World.Speakers.TakeHeard();
            InputController.Instance.DisableInput();
            player.Play(8);
            Assert.Null(player.Find("Pipkin_Vx"));
            Assert.DoesNotContain(player.World.Speakers.TakeHeard(), clip => clip.Source == "Pipkin_Vx");
            Assert.False(InputController.canInput);
            Assert.InRange(player.World.Root.AllBelow<ManagePipkinParent>().Count(), 0, 1);
        }
    }

    [Theory]
    [InlineData(_PipkinState.Jump)]
    [InlineData(_PipkinState.Brush)]
    [InlineData(_PipkinState.BalloonRelease)]
    [InlineData(_PipkinState.PeekBoo)]
    public void On_an_empty_stage_every_act_still_comes_to_its_end(_PipkinState act)
    {
        using var game = new TestGame();
        game.Player.Play(0.1);
        var pipkin = MainScreen_Pipkin.Instance.Lend(Stage("Stage"), act).Pipkin;
        var performing = pipkin.Perform();
        Assert.True(game.Player.PlayUntil(() => performing.Ended, 20));
        Assert.True(pipkin.Node.Y < -600);
    }

    [Fact]
    public void Left_alone_he_breathes_blinks_and_wonders_and_in_his_room_he_greets()
    {
        using var game = new TestGame();
        var player = game.Player;
        player.Play(0.1);
        Assert.Equal(["Idle", "Idle_EB", "Pk_Wondering"], Pastimes(_PipkinState.BalloonPop, 40));
        Assert.Equal(["Idle", "Pk_Hi_I'm_Pipkin", "Idle_EB", "Pk_Wondering", "Pk_Hi"], Pastimes(_PipkinState.PipkinTouch, 80));

        IEnumerable<string> Pastimes(_PipkinState state, double seconds)
        {
            var done = new List<string>();
            var animations = MainScreen_Pipkin.Instance.Lend(Stage("Room"), state).Pipkin.Node.Get<Skeleton>()!.Player;
            for (; seconds > 0; seconds -= 0.5, player.Play(0.5)) done.Add(animations.Current!.Name.Split('/')[^1]);
            return done.Distinct();
        }
    }
}

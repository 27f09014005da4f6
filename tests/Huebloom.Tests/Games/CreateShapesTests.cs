using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class CreateShapesTests
{
    private const string Screen = "Mode2-CreateShape";

    private static TestGame Open(string built = "0", bool knowsHow = true)
    {
        var game = new TestGame();
        UserDataManager.Instance.SetPrefsValue("ShapeNumber", built);
        if (knowsHow) UserDataManager.Instance.SetPrefsValue("MakeObjPlayFirstTime", "1");
        game.Restart("--screen", Screen);
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player)
    {
        Assert.True(player.PlayUntil(() => Board is { Whole.Alpha: 1 }, 8));
        Assert.True(player.PlayUntil(() => InputController.canInput, 3));
    }

    private static ShapeBoard? Board => World.Current.Root.GetBelow<ShapeBoard>();

    private static ShapePart Part => Board!.Parts.First(part => !part.IsPlaced);

    private static string Built => UserDataManager.GetPrefsValueString("ShapeNumber");

    private static string[] Heard(Player player) => [.. player.World.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip))];

    // The part is carried a little above the finger.
    private static void Lay(Player player, ShapePart part, Vector2 at) =>
        player.Drag(part.Node.Centre, at - new Vector2(0, 13), 0.3);

    private static void Build(Player player)
    {
        while (Board!.Parts.Any(part => !part.IsPlaced))
        {
            Lay(player, Part, Board.PlacesFor(Part).Last().Node.ScreenPosition);
            Assert.True(player.PlayUntil(() => InputController.canInput, 6));
            player.Play(0.3);
        }
    }

    [Theory]
    [InlineData("4", "Oval", "5", "Pentagon")]
    [InlineData("12", "Arrow", "0", "Square")]
    [InlineData("77", "Square", "1", "Circle")]
    public void Each_child_goes_on_after_the_shape_it_has_built_last(string built, string shape, string then, string next)
    {
        using var game = Open(built);
        var player = game.Player;
        Assert.Equal(shape, Board!.ShapeName);
        Build(player);
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 14));
        player.Play(0.5);
        player.Tap("NextButton");
        player.Play(4);
        LetIn(player);
        Assert.Equal((then, next), (Built, Board!.ShapeName));
        game.Restart("--screen", Screen);
        LetIn(game.Player);
        Assert.Equal(next, Board!.ShapeName);
    }

    [Theory]
    [InlineData(0.99, true)]
    [InlineData(1.0, false)]
    public void A_part_that_comes_near_its_place_snaps_in(double distance, bool fits)
    {
        using var game = Open("1");
        var player = game.Player;
        var part = Part;
        var (home, place) = (part.Node.ScreenPosition, Board!.PlacesFor(part).Single().Node.ScreenPosition);
        Heard(player);
        Lay(player, part, place + new Vector2(0, (float)distance * 64));
        player.Play(0.4);
        Assert.Equal(fits, part.IsPlaced);
        Assert.Contains(fits ? "snap" : "wrong-2", Heard(player));
        Assert.InRange(Vector2.Distance(part.Node.ScreenPosition, fits ? place : home), 0, 0.5);
    }

    [Fact]
    public void Places_take_every_part_of_their_form_and_Dabbet_hops_by_at_the_fifth()
    {
        using var game = Open("10");
        var player = game.Player;
        Assert.Equal([3, 3], Board!.Parts.GroupBy(part => part.Form).Select(form => form.Count()));
        for (int placed = 1; placed <= 5; placed++)
        {
            Assert.True(InputController.canInput);
            Lay(player, Part, Board.PlacesFor(Part).Last().Node.ScreenPosition);
            player.Play(0.3);
            Assert.Equal(placed, Board.Parts.Count(part => part.IsPlaced));
        }
        Assert.True(RabbitMoving.instance!.Node.Shown);
        player.Play(4);
        Assert.False(InputController.canInput);
        player.Play(0.6);
        Assert.True(InputController.canInput);
        Assert.False(RabbitMoving.instance.Node.Shown);
    }

    [Fact]
    public void A_new_child_is_told_and_shown_what_to_do_until_it_has_done_it()
    {
        using var game = Open(knowsHow: false);
        var player = game.Player;
        player.Play(3);
        Assert.NotNull(player.Find("hand_click"));
        string[] heard = Heard(player);
        Assert.True(Array.IndexOf(heard, "Let's make the shapes") < Array.IndexOf(heard, "Square"));
        Lay(player, Part, Vector2.Zero with { Y = 250 });
        player.Play(1);
        Assert.NotNull(player.Find("hand_click"));
        Lay(player, Part, Board!.Places[0].Node.ScreenPosition);
        player.Play(1);
        Assert.Null(player.Find("hand_click"));
    }

    [Fact]
    public void What_is_built_is_named_and_becomes_a_thing_that_is_named_too()
    {
        using var game = Open("4");
        var player = game.Player;
        var board = Board!;
        Build(player);
        Heard(player);
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 14));
        int number = int.Parse(board.ChangeShapeImg.Picture!.Name);
        string thing = ShapeDataScripatable.All.Find("Oval")!.Things[number - 1];
        string[] named = [.. Heard(player).Where(clip => clip is "ItIs_A" or "ItIs_An" or "Oval" || clip == thing)];
        Assert.Equal(["ItIs_An", "Oval", "Oval", thing], named);
        Assert.Equal("OVAL", board.Header.GetBelow<Label>()!.Text);
        Assert.Equal("1", UserDataManager.Instance.getCurrentChildElements()!.Single(certificate => certificate.Attribute("id")?.Value == "7").Attribute("completeCount")?.Value);
    }
}

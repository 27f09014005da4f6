using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Engine;

public class TemplateTests
{
    public sealed class Board : Component
    {
        [Part] public Node Title = null!;
        [Part("Slots/*")] public Node[] Slots = null!;
        [Part] public Node Absent = null!;
        [Part(Optional = true)] public Node? Perhaps;
        public Lamp Light { get; set; } = null!;
        public float Speed;
        public string[] Names = [];
        public Vector2 Offset;
        public int Pressed;
        private void OnPressed(Node by) => Pressed += by.Name.Length;
    }

    public sealed class Lamp : Component
    {
        public Handler? Click;
    }

    static TemplateTests() => TemplateKinds.AddClasses(typeof(TemplateTests).Assembly);

    private static Node Make(Playground play, string xml)
    {
        play.WriteContent("resources/Screens/Board.xml", xml);
        play.WriteContent("resources/Parts/Row.xml", "<object name='Row' size='10 20'><object name='Label'/><object name='Box'/></object>");
        return Template.Create("screens/BOARD")!;
    }

    [Fact]
    public void A_screen_is_made_of_objects_components_and_parts_of_other_templates()
    {
        using var play = new Playground();
        var board = Make(play, """
            <object name="Board" size="400 300" at="10 -5">
              <Board speed="2.5" Names="a; b" Offset="3 4" Light="Bulb" />
              <object name="Title" anchor="0 1" />
              <object name="Slots"><object name="1" /><object name="2" active="false" /></object>
              <use template="Parts/Row" name="Other" at="7 7"><set part="Label" alpha="0.5" /><object name="More" into="Box" /></use>
              <object name="Bulb"><Lamp Click="OnPressed" /></object>
            </object>
            """);
        var screen = board.Get<Board>()!;
        Assert.Equal((2.5f, 2, new Vector2(3, 4)), (screen.Speed, screen.Names.Length, screen.Offset));
        Assert.Equal(["1", "2"], screen.Slots.Select(slot => slot.Name));
        Assert.Equal("Title", screen.Title.Name);
        Assert.Equal(0.5f, board.Below("Other/Label")!.Alpha);
        Assert.NotNull(board.Below("Other/Box/More"));
        screen.Light.Click!.Call();
        Assert.Equal(4, screen.Pressed);
        Assert.Null(screen.Perhaps);
    }

    [Fact]
    public void A_missing_part_is_named_once_and_does_nothing()
    {
        using var play = new Playground();
        var screen = Make(play, "<object name='Board'><Board Light='Nowhere'/><object name='Title'/><object name='Slots'/></object>").Get<Board>()!;
        screen.Absent.Position = new Vector2(5, 5);
        screen.Absent.Active = false;
        screen.Light.Click?.Call();
        play.Play(0.1);
        Assert.Equal(Vector2.Zero, Node.Nothing.Position);
        Assert.Equal(2, play.World.Journal.Troubles.Count);
        Assert.All(play.World.Journal.Troubles, line => Assert.Contains("Board", line.Text));
    }

    [Fact]
    public void What_a_template_calls_may_stand_in_the_screen_that_it_is_put_into()
    {
        using var play = new Playground();
        var screen = play.Make("Screen", new Board());
        play.World.Journal.Troubles.Clear();
        play.WriteContent("resources/Things.xml", "<object name='Things'><object name='Bulb'><Lamp Click='OnPressed' /></object><object name='Dark'><Lamp Click='OnNothing' /></object></object>");
        Template.Create("Things", screen)!.GetBelow<Lamp>()!.Click!.Call();
        Assert.Equal(4, screen.Get<Board>()!.Pressed);
        Assert.Contains("no method 'OnNothing'", Assert.Single(play.World.Journal.Troubles).Text);
    }

    [Fact]
    public void Mistakes_are_named_with_file_and_line_and_the_rest_is_made()
    {
        using var play = new Playground();
        var board = Make(play, "<object name='Board'>\n<object size='wide'/>\n<Unknown/>\n<sphere/>\n<object name='Last' colour='red'/></object>");
        Assert.NotNull(board.Child("Last"));
        Assert.Equal(["line 2", "line 3", "line 4", "line 5"], play.World.Journal.Troubles.Select(t => t.Text.Split(": ")[0].Split(", ")[1]));
        play.WriteContent("resources/Broken.xml", "<object>\n<oops></object>");
        Assert.Null(Template.Create("Broken"));
        Assert.Contains("Broken.xml, line 2", play.World.Journal.Troubles[^1].Text);
        Assert.Null(Template.Create("Nowhere"));
    }
}

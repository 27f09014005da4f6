using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

public sealed class LayoutTests : IDisposable
{
    private readonly Playground play = new();

    public void Dispose() => play.Dispose();

    private Node Make(string xml)
    {
        play.WriteContent("resources/Box.xml", xml);
        var node = Template.Create("Box")!;
        play.World.Step();
        return node;
    }

    // Places are the middles of a, b, c ... in a box of 400 x 200 around 0 0.
    [Theory]
    [InlineData("row", "spacing='10'", "-150 50; -40 50; 70 50")]
    [InlineData("row", "spacing='10' align='0.5 0.5'", "-110 0; 0 0; 110 0")]
    [InlineData("row", "padding='20 30 0 0'", "-130 20; -30 20; 70 20")]
    [InlineData("column", "align='1 1' spacing='-20'", "150 50; 150 -30; 150 -110")]
    [InlineData("grid", "cell='100 50'", "-150 75; -50 75; 50 75")]
    [InlineData("grid", "cell='100 50' columns='2' spacing='10 10' align='1 0'", "40 -15; 150 -15; 40 -75")]
    [InlineData("grid", "cell='100 50' rows='3'", "-150 75; -150 25; -150 -25")]
    public void Children_stand_in_order(string kind, string settings, string places)
    {
        var box = Make($"<{kind} size='400 200' {settings}><object name='a'/><object name='hidden' active='false'/><object name='b' pivot='0 1'/><object name='c' anchor='0 1'/></{kind}>");
        Assert.Equal(places, string.Join("; ", box.Children.Where(child => child.Active).Select(child => $"{child.Centre.X:0} {child.Centre.Y:0}")));
    }

    [Fact]
    public void Boxes_in_boxes_fit_their_children_within_one_frame()
    {
        var list = Make("""
            <column fit="Both" spacing="10" padding="5 5 5 5">
              <object name="Title" size="200 30"/>
              <row name="Row" fit="Both" spacing="10"><object size="100 60"/><column name="Inner" fit="Both"><object size="50 50"/><object size="50 50"/></column></row>
            </column>
            """);
        Assert.Equal(new Vector2(210, 150), list.Size);
        Assert.Equal(new Vector2(160, 100), list.Child("Row")!.Size);
        new Node { Size = new Vector2(300, 20) }.SetParent(list.Below("Inner"));
        play.World.Step();
        Assert.Equal(new Vector2(420, 170), list.Size);
    }

    [Fact]
    public void The_game_may_move_children_until_one_comes_or_goes()
    {
        var row = Make("<row size='300 100'><object name='a'/><object name='b'/></row>");
        var last = row.Child("b")!;
        last.X += 500;
        play.Play(0.1);
        Assert.Equal(500, last.Centre.X);
        row.Child("a")!.Active = false;
        play.World.Step();
        Assert.Equal(-100, last.Centre.X);
    }

    [Fact]
    public void A_picture_can_follow_the_last_word()
    {
        var row = Make("<row fit='Both'><text name='Word' text='I'><TextFit fit='Both'/></text><object name='Heart' size='40 40'/></row>");
        float before = row.Size.X;
        row.Child("Word")!.Get<Label>()!.Text = "I love\nyou";
        play.World.Step();
        Assert.InRange(row.Size.X, before + 20, before + 200);
        Assert.Equal(row.Size.X - 40, row.Child("Word")!.Size.X, 0.1f);
        Assert.True(row.Child("Heart")!.Centre.X > row.Child("Word")!.Centre.X);
    }
}

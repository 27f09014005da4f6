using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

public sealed class DropdownTests : IDisposable
{
    private readonly Playground play = new();
    private readonly Hand hand;
    private readonly List<int> changes = [];
    private readonly Dropdown dropdown;

    public DropdownTests()
    {
        hand = new Hand(play.World);
        play.WriteContent("resources/Names.xml", """
            <dropdown name="Names" size="200 50">
              <text name="Label" />
              <object name="Dropdown List" active="false" at="0 -150" size="200 240">
                <object name="Viewport" fill="true" size="0 -10"><column name="Content" fit="Both"><toggle name="Item" size="200 50"><image name="On" /><area fill="true" /><text name="Item Label" /></toggle></column></object>
              </object>
            </dropdown>
            """);
        dropdown = Template.Create("Names")!.Get<Dropdown>()!;
        dropdown.Changed += changes.Add;
        dropdown.Options = ["Ben", "Anna", "Mia"];
    }

    public void Dispose() => play.Dispose();

    private string Caption => dropdown.Node.Child("Label")!.Get<Label>()!.Text;

    private Node Content => dropdown.Node.Child("Dropdown List/Viewport/Content")!;

    [Fact]
    public void A_choice_closes_the_list_and_is_told_once()
    {
        Assert.Equal("Ben", Caption);
        hand.Tap(dropdown.Node);
        play.Play(0.2);
        Assert.Equal(["Ben", "Anna", "Mia"], Content.Children.Where(row => row.Active).Select(row => row.Child("Item Label")!.Get<Label>()!.Text));
        Assert.True(Content.Children[1].Get<Toggle>()!.On);
        hand.Tap(Content.Children[3]);
        Assert.Equal(("Mia", false), (Caption, dropdown.IsOpen));
        play.Play(0.2);
        Assert.False(Content.Shown);
        hand.Tap(dropdown.Node);
        play.World.Step();
        hand.Tap(Content.Children[3]);
        Assert.Equal([2], changes);
    }

    [Fact]
    public void The_list_is_as_high_as_its_rows_up_to_its_own_size()
    {
        var list = dropdown.Node.Child("Dropdown List")!;
        foreach (var (count, height) in new[] { (1, 60), (9, 240), (3, 160) })
        {
            dropdown.Options = [.. Enumerable.Range(1, count).Select(number => $"Child {number}")];
            dropdown.Open();
            Assert.Equal(height, list.Size.Y);
            dropdown.Close();
        }
    }

    [Fact]
    public void Keys_go_through_the_open_list_and_back_to_where_they_came_from()
    {
        var beside = play.Make("Beside", new Image(), new Button());
        beside.Position = new Vector2(0, -120);
        dropdown.Select();
        hand.Strike(Key.Enter);
        foreach (var key in new[] { Key.Down, Key.Down, Key.Down, Key.Up }) hand.Strike(key);
        Assert.Equal("Item 1", play.World.Selection.Current!.Node.Name);
        hand.Strike(Key.Enter);
        Assert.Equal(("Anna", dropdown), (Caption, play.World.Selection.Current));
    }

    [Fact]
    public void Code_can_choose_and_close()
    {
        dropdown.Value = 1;
        Assert.Equal([1], changes);
        Assert.Equal("Anna", Caption);
        dropdown.Options = [];
        Assert.Equal("", Caption);
        hand.Tap(dropdown.Node);
        dropdown.Close();
        play.Play(0.2);
        Assert.False(Content.Shown);
        dropdown.Open();
        dropdown.Node.Active = false;
        dropdown.Node.Active = true;
        Assert.False(Content.Shown);
    }
}

using System.Numerics;
using System.Text;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

public sealed class TextFieldTests : IDisposable
{
    private readonly Playground play = new();
    private readonly Hand hand;
    private readonly List<string> heard = [];

    public TextFieldTests() => hand = new Hand(play.World);

    public void Dispose() => play.Dispose();

    private TextField Make(string attributes = "")
    {
        play.WriteContent("resources/Field.xml", $"""
            <object name="Form">
              <field name="Name" size="300 60" {attributes}><text name="Text" fill="true"/><object name="Placeholder"/></field>
              <button name="Save" at="0 -200"/>
            </object>
            """);
        var field = Template.Create("Field")!.GetBelow<TextField>()!;
        field.Changed += text => heard.Add(text);
        field.Ended += text => heard.Add("end " + text);
        return field;
    }

    private void Type(string text)
    {
        play.World.Input.Type(text);
        play.World.Step();
    }

    [Fact]
    public void The_writing_ends_before_the_click_on_another_button()
    {
        var field = Make("limit='8'");
        field.Node.Parent!.GetBelow<Button>()!.Clicked += () => heard.Add("save");
        field.Allows = letter => letter.IsAscii && (Rune.IsLetterOrDigit(letter) || letter.Value == ' ');
        Type("lost");
        hand.Tap(field.Node);
        Type("An!n");
        Type("a Maria");
        Assert.False(field.Node.Child("Placeholder")!.Active);
        hand.Tap(field.Node.Parent!.Child("Save")!);
        Type("lost");
        Assert.Equal(["Ann", "Anna Mar", "end Anna Mar", "save"], heard);
        Assert.Equal("Anna Mar", field.Node.GetBelow<Label>()!.Text);
        field.Text = "";
        Assert.Equal("", heard[^1]);
        Assert.True(field.Node.Child("Placeholder")!.Active);
    }

    [Fact]
    public void Keys_change_whole_letters_in_any_script()
    {
        var field = Make();
        field.StartEditing();
        play.World.Step();
        Type("ab👨‍👩‍👧שלום e\u0301");
        hand.Strike(Key.Backspace);
        hand.Strike(Key.Backspace);
        for (int i = 0; i < 4; i++) hand.Strike(Key.Left);
        hand.Strike(Key.Backspace);
        Assert.Equal("abשלום", field.Text);
        hand.Strike(Key.Home);
        hand.Strike(Key.Right, Key.LeftShift);
        hand.Strike(Key.Right, Key.LeftShift);
        Type("<b>");
        hand.Strike(Key.Delete);
        Assert.Equal("<b>לום", field.Text);
        play.World.Draw(new SkiaSharp.SKCanvas(new SkiaSharp.SKBitmap(1136, 640)));
        hand.Strike(Key.A, Key.LeftControl);
        hand.Strike(Key.Backspace);
        hand.Strike(Key.Backspace);
        hand.Strike(Key.Delete);
        Assert.Equal("", field.Text);
        Assert.Empty(play.World.Journal.Troubles);
    }

    [Fact]
    public void Enter_ends_the_writing_and_begins_it_again()
    {
        var field = Make();
        hand.Tap(field.Node);
        play.World.Input.Type("a");
        hand.Strike(Key.Enter);
        Assert.Equal(["a", "end a"], heard);
        Assert.False(field.IsEditing);
        hand.Strike(Key.Space);
        Assert.True(field.IsEditing);
        Type(" b");
        field.Node.Active = false;
        Assert.Equal((false, "end a b"), (field.IsEditing, heard[^1]));
        field.Node.Active = true;
        hand.Tap(field.Node);
        hand.Press(new Vector2(0, 250));
        Assert.False(field.IsEditing);
        hand.Release();
        field.Interactable = false;
        hand.Tap(field.Node);
        Assert.False(field.IsEditing);
    }

    [Fact]
    public void A_letter_is_found_under_the_finger_and_a_long_text_is_pushed_aside()
    {
        var field = Make();
        var label = field.Node.GetBelow<Label>()!;
        label.Align = TextAlign.MiddleLeft;
        hand.Tap(field.Node);
        Type(new string('m', 40));
        Assert.InRange(label.Node.X, -2000, -100);
        var caret = label.CaretAt(40);
        Assert.InRange(label.Node.X + caret.Left, 290, 300.1f);
        hand.Strike(Key.Home);
        Assert.Equal(0, label.Node.X);
        hand.Press(new Vector2(-150 + label.CaretAt(2).Left + 1, 0));
        hand.Move(new Vector2(-150 + label.CaretAt(5).Left - 1, 0));
        hand.Release();
        Type("x");
        Assert.StartsWith("mmxmm", field.Text);
        Assert.Equal(38, field.Text.Length);
    }
}

/*
 * Checks what a change of locale does to layout and text: sides and mirroring, digits, font sizes,
 * and the handler that steps through the languages. Most tests build a small node with Make,
 * change the locale with Speak, and read the node's numbers back. Several go to a right-to-left
 * language and return, because a part must come back to exactly where it began. The game in the
 * field supplies the managers that the components listen to.
 */
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Localisation;

/// <summary>What changes its place, side or size with the language.</summary>
public sealed class ReadingSideTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    private static void Speak(string code) => LocaleManager.Instance.ChangeLocale(code);

    /// <summary>
    /// The node hangs at the left edge, 200 wide, with a left-aligned label. Its label and place
    /// are set before the component is added and the node is given its parent, so the component
    /// meets a finished node.
    /// </summary>
    private static Node Make(Component component, Vector2 at)
    {
        var node = new Node("Part") { AnchorMin = new(0, 0.5f), AnchorMax = new(0, 0.5f), Pivot = new(0, 0.5f), Position = at, SizeDelta = new(200, 50) };
        node.Add(new Label { Align = TextAlign.MiddleLeft });
        node.Add(component);
        node.SetParent(null);
        return node;
    }

    /// <summary>
    /// The order is anchor, pivot, position and scale, all along X; the expected tuples below
    /// follow it.
    /// </summary>
    private static (float, float, float, float) Place(Node node) => (node.AnchorMin.X, node.Pivot.X, node.X, node.Scale.X);

    [Fact]
    public void Parts_change_sides_where_the_game_is_read_from_the_right_and_come_back()
    {
        var moved = Make(new LTR_RTL_Arabic(), new(40, 0));
        var turned = Make(new LTR_RTL_Arabic { IsDirectionChange = true }, new(40, 0));
        var arrow = Make(new MirrorDirectionForSingleObject { PositionUpdate = new(7, 0) }, new(40, 0));
        Speak("AR");
        // One part sleeps while one right-to-left language replaces another. On waking it must be
        // mirrored once, not a second time back to the left.
        moved.Active = false;
        Speak("FA");
        moved.Active = true;
        Assert.Equal(((1, 1, -40, 1), TextAlign.MiddleRight), (Place(moved), moved.Get<Label>()!.Align));
        // A turned part is flipped about its pivot at its right edge, so it must also move by its
        // width: -(40 + 200) = -240. With scale -1 it then covers -240 to -40 from the right edge,
        // the same space as a part that is only moved.
        Assert.Equal((1, 1, -240, -1), Place(turned));
        // The arrow keeps its anchor, pivot and scale; it takes PositionUpdate as its place and
        // reports the flip in IsFlipped.
        Assert.Equal(((0, 0, 7, 1), true), (Place(arrow), arrow.IsFlipped));
        Speak("DE");
        Assert.Equal(((0, 0, 40, 1), TextAlign.MiddleLeft), (Place(moved), moved.Get<Label>()!.Align));
        Assert.Equal((0, 0, 40, 1), Place(turned));
        Assert.Equal(((0, 0, 40, 1), false), (Place(arrow), arrow.IsFlipped));
    }

    [Fact]
    public void Children_of_a_row_stand_as_in_a_mirror_and_can_still_be_moved_on_the_screen()
    {
        var row = Make(new MirrorDirectionForAllChild(), new(40, 0));
        var child = new Node("Child") { AnchorMin = new(0, 0.5f), AnchorMax = new(0, 0.5f), Pivot = new(0, 0.5f), Position = new(10, 0), SizeDelta = new(50, 20), Scale = new(1.2f, 1) };
        child.SetParent(row);
        // In the row's own units the child's centre lies at 10 + 50 × 1.2 / 2 = 40 and the row's
        // at 100, so the distance of -60 has to become 60. The scale of 1.2 is there so that a
        // mirror that forgets it is caught.
        float fromLeft = child.Centre.X - row.Centre.X;
        Speak("FA");
        Assert.Equal(-fromLeft, child.Centre.X - row.Centre.X, 0.01f);
        // A position set on a mirrored child must read back as given, and still hold after going
        // to German and back to Arabic.
        child.ScreenPosition = new(7, 9);
        Assert.Equal((7, 9), (MathF.Round(child.ScreenPosition.X, 2), MathF.Round(child.ScreenPosition.Y, 2)));
        Speak("DE");
        Speak("AR");
        Assert.Equal(7, child.ScreenPosition.X, 0.01f);
    }

    [Fact]
    public void Digits_go_both_ways()
    {
        Speak("AR");
        Assert.Equal("٣٠", ArabicLanguageController.Instance.NumberConvertToArabic("30"));
        // The way back depends on no language and leaves other characters alone, while the way
        // there changes digits for Arabic but not for Hindi.
        Assert.Equal("30 a", ArabicLanguageController.ConvertArabicNumberToEnglishNumber("٣٠ a"));
        Speak("HI");
        Assert.Equal("30", ArabicLanguageController.Instance.NumberConvertToArabic("30"));
    }

    /// <summary>
    /// LT stands in the template's list and gets its sizes. DE isn't listed and keeps 2 as its
    /// minimum under the label's own 50. JA isn't listed either, but its minimum equals the
    /// maximum, so its text can't shrink.
    /// </summary>
    [Theory]
    [InlineData("LT", 10, 24)]
    [InlineData("DE", 2, 50)]
    [InlineData("JA", 50, 50)]
    public void A_template_gives_texts_another_size_in_some_languages(string code, float min, float size)
    {
        var reader = new LocaleWiseFontSizeUpdate();
        ((IFromTemplate)reader).Read(System.Xml.Linq.XElement.Parse("""<x><size in="SO LT" min="10" max="24"/></x>"""), (_, _) => { });
        Speak(code);
        var label = Make(reader, default).Get<Label>()!;
        label.MaxSize = 50;
        Speak(code);
        Assert.Equal((min, size), (label.MinSize, label.FontSize));
    }

    [Fact]
    public void Translators_step_through_all_languages()
    {
        // The game starts in English, so one step back and one forward must end there again.
        Template.Create("LanguageChangeHandler");
        game.Player.Tap("Previous");
        Assert.Equal(("BN", "Bengali"), (LocaleManager.Instance.currentLocale.languageLocale, game.Player.Find("languageName")!.Get<Label>()!.Text));
        game.Player.Tap("Next");
        Assert.True(LocaleManager.Instance.currentLocale.IsEnglish);
    }
}

using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Text;

/// <summary>How texts fill their boxes.</summary>
public class LayoutTests
{
    private static readonly TextStyle Left = new() { Size = 20, Align = TextAlign.UpperLeft };

    // The box is as wide as the widest of these lines.
    [Theory]
    [InlineData("One red apple", "One red|apple")]
    [InlineData("Apple  red\none", "Apple|red|one")]
    [InlineData("Merry-go-round", "Merry-go-|round")]
    [InlineData("お子さまにまかせてみてください。設定では、", "お子さまにまかせてみてください。|設定では、")]
    [InlineData("我们，小人中", "我|们，|小人|中")]
    [InlineData("고른 언어를 준비하는", "고른 언어를|준비하는")]
    [InlineData("ภาษาของคุณต้องใช้เวลา", "ภาษาของคุณต้อง|ใช้เวลา")]
    public void Lines_end_where_a_reader_would_end_them(string text, string expected)
    {
        string[] lines = expected.Split('|');
        float width = lines.Max(line => Lay(line, Left, 1000).Lines[0].Place.Width);
        var laid = Lay(text, Left, width + 0.1f);
        Assert.Equal(lines, laid.Lines.Select(line => line.Text));
        Assert.Equal(20, laid.Size);
        Assert.All(laid.Lines, line => Assert.Equal(line.Text, text.Substring(line.Start, line.Text.Length)));
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_without_cutting_words()
    {
        var style = new TextStyle { BestFit = true, MinSize = 8, MaxSize = 60 };
        Assert.Equal(60, Lay("Hi", style, 200, 100).Size);
        var word = Lay("Wassermelone", style, 120, 100);
        Assert.InRange(word.Lines.Single().Place.Width, 115, 120);
        var story = Lay("Pipkin is a little lion. He cheers when something works and never minds when it doesn't.", style, 200, 100);
        Assert.InRange(story.Size, 8, 30);
        Assert.InRange(story.Lines[^1].Place.Bottom - story.Lines[0].Place.Top, 75, 100);
        Assert.Equal(8, Lay(new string('m', 400), style, 100, 20).Size);
    }

    [Fact]
    public void A_long_word_shrinks_a_text_of_fixed_size()
    {
        var word = Lay("Мороженое", new TextStyle { Size = 26 }, 100);
        Assert.Equal("Мороженое", word.Lines.Single().Text);
        Assert.InRange(word.Size, 13, 25);
    }

    [Theory]
    [InlineData(TextAlign.UpperLeft, 0, 0)]
    [InlineData(TextAlign.MiddleCentre, 0.5f, 0.5f)]
    [InlineData(TextAlign.LowerRight, 1, 1)]
    public void A_text_stands_where_it_is_aligned(TextAlign align, float x, float y)
    {
        var lines = Lay("Red\nApple", new TextStyle { Size = 20, Align = align, LineSpacing = 1.5f }, 200, 100).Lines;
        Assert.All(lines, line => Assert.Equal((200 - line.Place.Width) * x, line.Place.Left, 2f));
        Assert.Equal((100 - (lines[1].Place.Bottom - lines[0].Place.Top)) * y, lines[0].Place.Top, 2f);
        Assert.Equal(lines[0].Place.Height * 1.5f, lines[1].Place.Top - lines[0].Place.Top, 2f);
    }

    [Fact]
    public void Tags_colour_and_thicken_and_are_not_read()
    {
        using var sheet = new Sheet(300, 60);
        var laid = sheet.Write("3 < 5 <color=#FF0000><b>mm</b></color> <i>", Left with { Size = 40 }, new SKRect(0, 0, 300, 60), SKColors.White);
        Assert.Equal("3 < 5 mm <i>", laid.Lines.Single().Text);
        float before = Lay("3 < 5 ", Left with { Size = 40 }, 300).Lines[0].Place.Width;
        Assert.Equal(0, sheet.Ink(new SKRectI(0, 0, (int)before, 60)));
        Assert.True(sheet.Ink(new SKRectI((int)before, 0, 300, 60)) > 0.05f);
        Assert.True(Lay("<b>mm</b>", Left, 300).Lines[0].Place.Width > Lay("mm", Left, 300).Lines[0].Place.Width);
    }

    private static TextLayout Lay(string text, TextStyle style, float width, float height = 100) => new(Sheet.Fonts, text, style, new SKSize(width, height));
}

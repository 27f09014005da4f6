using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Drawing;

public sealed class PictureTests : IDisposable
{
    private readonly Playground playground = new();

    private PictureStore Pictures => playground.World.Pictures;

    public void Dispose() => playground.Dispose();

    [Fact]
    public void APictureIsFoundInAnyLetterCaseAndKnowsItsNameAndSize()
    {
        playground.WriteContent("pictures/ui/Big-Button.svg", "<svg viewBox='10 10 60 40'><g id='face'><rect x='10' y='10' width='60' height='40' fill='#F00'/></g></svg>");
        var picture = Pictures.Get("UI/big-button")!;
        Assert.Equal(("Big-Button", 60, 40), (picture.Name, picture.Width, picture.Height));
        Assert.Same(picture, Pictures.Get("ui/Big-Button"));
        Assert.NotNull(Pictures.Get("ui/Big-Button/FACE"));
        Assert.Null(Pictures.Get("ui/Big-Button/back"));
    }
}

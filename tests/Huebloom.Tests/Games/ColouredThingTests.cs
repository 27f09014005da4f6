using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class ColouredThingTests
{
    [Fact]
    public void Every_thing_comes_in_each_colour_and_its_picture_tells_what_it_is()
    {
        using var game = new TestGame();
        foreach (string colour in ColouredThing.Colours)
        {
            var kite = new ColouredThing("Kite", colour);
            Assert.Equal(kite, ColouredThing.In(kite.Picture));
        }
        Assert.Same(new ColouredThing("FlashLight", "Red").Picture, new ColouredThing("Flashlight", "Red").Picture);
        Assert.Null(ColouredThing.In(World.Current.Pictures.Get("ui/hand")));
    }

    [Theory, InlineData("EN", 8), InlineData("AR", 7), InlineData("SW", 7)]
    public void Some_languages_do_without_orange(string language, int colours)
    {
        using var game = new TestGame();
        LocaleManager.Instance.ChangeLocale(language);
        Assert.Equal(colours, ColouredThing.Colours.Count);
        Assert.Equal(colours == 8, ColouredThing.Colours.Contains("Orange"));
    }
}

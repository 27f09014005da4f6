namespace Huebloom.Tests;

public sealed class OptionsTests
{
    [Fact]
    public void Every_option_is_read()
    {
        var options = Options.Read(["--data", "there", "--screen", "MainScreen", "--language", "de", "--seed", "7", "--size", "800x600", "--offline", "--gallery", "--makers", "--store", "https://packs.example"]);
        Assert.Equal((Path.GetFullPath("there"), "MainScreen", "de", 7), (options.DataFolder, options.Screen, options.Language, options.Seed));
        Assert.True(options.IsWindow);
        Assert.Equal((800, 600, true, true, true, "https://packs.example"), (options.Width, options.Height, options.Offline, options.Gallery, options.Makers, options.Store));
    }

    [Theory]
    [InlineData("--size can't be wide", "--size", "wide")]
    [InlineData("--size can't be 0x720", "--size", "0x720")]
    [InlineData("--size can't be 1x1", "--size", "1x1")]
    [InlineData("--size can't be 99999x99999", "--size", "99999x99999")]
    [InlineData("--data can't be ''", "--data", "")]
    [InlineData("--store can't be ''", "--store", "")]
    [InlineData("--store can't be https://", "--store", "https://")]
    [InlineData("--seed", "--seed", "x")]
    [InlineData("--data", "--data")]
    [InlineData("https", "--store", "http://packs.example")]
    [InlineData("--colour", "--colour")]
    public void A_wrong_option_is_named(string said, params string[] words) =>
        Assert.Contains(said, Assert.Throws<FormatException>(() => Options.Read(words)).Message);
}

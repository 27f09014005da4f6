using Huebloom.Drive;
using SkiaSharp;

namespace Huebloom.Tests.Screens;

/// <summary>
/// Compares some screens with small pictures of how they looked last, so that a change of a shared part or of the engine is seen where nobody looked.
/// Another processor or other letters change a little everywhere; what has moved or is missing changes one place much, so the worst place counts.
/// After a change that is meant, <c>tests/pictures</c> takes them anew.
/// </summary>
public class ScreenPictureTests
{
    private const int Width = 142, Height = 80, Place = 8, Finer = 4;
    private const double MostDifferent = 8;

    private static readonly string Folder = Path.Combine(Options.FindContent(), "../tests/Huebloom.Tests/Screens");

    [Theory]
    [InlineData("MainScreen")]
    [InlineData("QuitConformPopup")]
    [InlineData("InitialLanguageSelect")]
    [InlineData("SelectLanguagePopup")]
    [InlineData("AddUpdateUserDetail")]
    [InlineData("AddUser")]
    [InlineData("DeleteUser")]
    [InlineData("ForParents")]
    [InlineData("NoInternetConnectionErrorPopup")]
    [InlineData("PipkinRoomRewamp")]
    // Before it draws the first shapes: these are others each time.
    [InlineData("Mode3-MatchTheShape", 0.15)]
    public void A_screen_looks_as_it_did(string screen, double after = 1.5)
    {
        using var now = Take(screen, after);
        string file = Path.Combine(Folder, screen + ".png");
        bool mayTake = Environment.GetEnvironmentVariable("TAKE_PICTURES") != null;
        if (mayTake && !File.Exists(file)) Write(now, file);
        Assert.True(File.Exists(file), $"There is no picture of {screen} yet: tests/pictures takes it");
        using var before = SKBitmap.Decode(file);
        var (x, y, difference) = WorstPlace(before, now);
        if (difference <= MostDifferent) return;
        if (mayTake)
        {
            Write(now, file);
            return;
        }
        string seen = Path.Combine(Path.GetTempPath(), $"{screen}.png");
        Write(now, seen);
        Assert.Fail($"{screen} looks different by {difference:0} around {x * 100 / Width} % from the left and {y * 100 / Height} % from the top: compare {seen} with {file}. If it is meant so: tests/pictures");
    }

    private static SKBitmap Take(string screen, double after)
    {
        using var game = new TestGame("--size", $"{Width * Finer}x{Height * Finer}", "--screen", screen);
        game.Player.Play(after);
        game.Player.Picture().Dispose();
        using var large = SKBitmap.FromImage(game.Player.Picture());
        return large.Resize(new SKImageInfo(Width, Height, SKColorType.Rgba8888), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private static void Write(SKBitmap picture, string file)
    {
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.ToArray());
    }

    private static (int X, int Y, double Difference) WorstPlace(SKBitmap before, SKBitmap now) =>
        (from x in Enumerable.Range(0, Width / Place)
         from y in Enumerable.Range(0, Height / Place)
         select (x * Place, y * Place, Difference(before, now, x * Place, y * Place))).MaxBy(place => place.Item3);

    private static double Difference(SKBitmap before, SKBitmap now, int left, int top)
    {
        double sum = 0;
        for (int x = left; x < left + Place; x++)
            for (int y = top; y < top + Place; y++)
            {
                var (a, b) = (before.GetPixel(x, y), now.GetPixel(x, y));
                sum += Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
            }
        return sum / (3 * Place * Place);
    }
}

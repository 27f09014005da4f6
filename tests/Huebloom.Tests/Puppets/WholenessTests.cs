/*
 * Poses each of four friends at several moments of the moves they may be cast in, draws them and
 * counts the separate patches of ink. IsTorn makes the pose and the picture, and Pieces counts by
 * flooding one patch after another. The one surface serves all the pictures of a test, so it is
 * cleared before each.
 */
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Puppets;

/// <summary>Whatever the friends dance, nobody's arm comes off: their picture stays in one piece.</summary>
public sealed class WholenessTests : IDisposable
{
    private const int Side = 240, Moments = 5;

    private readonly Playground play = new(hasGameContent: true);
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Side, Side, SKColorType.Alpha8));

    public void Dispose()
    {
        surface.Dispose();
        play.Dispose();
    }

    [Theory]
    [InlineData("pipkin")]
    [InlineData("dabbet")]
    [InlineData("fennett")]
    [InlineData("wenlo")]
    public void Everyone_stays_whole(string friend)
    {
        var cast = PuppetCast.Current;
        var drawing = cast.Drawing(friend);
        var moves = (from role in cast.Animations.Roles
                     from animation in cast.Animations.Of(role)
                     where Casting.For(role, animation.Name).Contains(friend)
                     select animation.Move).Distinct().ToList();
        // Five moments divided by six give 1/6 to 5/6 of the length, so neither the first nor the
        // last pose is looked at.
        var torn = moves.Where(move => Enumerable.Range(1, Moments).Any(moment => IsTorn(drawing, move, moment / (Moments + 1.0)))).ToList();
        // An empty list of moves would pass the check below without drawing anything.
        Assert.InRange(moves.Count, 40, 2000);
        Assert.Empty(torn);
    }

    private bool IsTorn(PuppetDrawing drawing, string move, double part)
    {
        var figure = new PuppetFigure(drawing);
        long frame = 0;
        // No role is given, as the names handed to Set are those of moves.
        var player = new PuppetPlayer(PuppetCast.Current, figure, () => frame);
        double length = player.Set(move).Length;
        frame++;
        player.Advance(length * part);
        var canvas = surface.Canvas;
        canvas.Clear();
        canvas.Save();
        // Read from the last step to the first: the middle of the feet goes to the origin, the
        // figure becomes 100 pixels high, and its feet land at 120 148.8. That leaves room on all
        // sides for jumps and stretched arms.
        canvas.Translate(Side / 2f, Side * 0.62f);
        canvas.Scale(100 / drawing.Box.Height);
        canvas.Translate(-drawing.Box.MidX, -drawing.Box.Bottom);
        figure.Draw(canvas);
        canvas.Restore();
        return Pieces() > 1;
    }

    // Specks of a few pixels are the tips of hair and lashes.
    private int Pieces()
    {
        using var pixels = surface.PeekPixels();
        // A copy, because the count wipes out the ink it has visited.
        var ink = pixels.GetPixelSpan().ToArray();
        int pieces = 0;
        var waiting = new Stack<int>();
        for (int start = 0; start < ink.Length; start++)
        {
            int size = 0;
            // Each round takes one pixel off the stack and counts it. An empty start puts nothing
            // there, so its size stays 0.
            for (Visit(start); waiting.TryPop(out int at); size++)
            {
                Visit(at - 1);
                Visit(at + 1);
                Visit(at - pixels.RowBytes);
                Visit(at + pixels.RowBytes);
            }
            if (size > 8) pieces++;
        }
        return pieces;

        void Visit(int at)
        {
            if (at < 0 || at >= ink.Length || ink[at] < 80) return;
            // Wiped before it is pushed, so no pixel can be counted twice.
            ink[at] = 0;
            waiting.Push(at);
        }
    }
}

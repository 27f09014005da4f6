using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Motion;

public sealed class ParticleTests : IDisposable
{
    private readonly Playground play = new(400, 400);
    private readonly SKBitmap picture = new(400, 400);

    public ParticleTests()
    {
        play.WriteContent("pictures/dots/red.svg", "<svg viewBox='0 0 10 10'><rect width='10' height='10' fill='#FF0000'/></svg>");
        play.WriteContent("pictures/dots/white.svg", "<svg viewBox='0 0 10 10'><rect width='10' height='10' fill='#FFFFFF'/></svg>");
    }

    public void Dispose()
    {
        picture.Dispose();
        play.Dispose();
    }

    private SKColor[] Draw()
    {
        using var canvas = new SKCanvas(picture);
        play.World.Draw(canvas);
        return picture.Pixels;
    }

    [Fact]
    public void Particles_are_born_live_and_end()
    {
        var emitter = new ParticleEmitter { Pictures = ["dots/*"], Burst = 10, Rate = 20, Lasts = 1, Wait = 0.5f, Life = new(0.5f), Speed = new(100), Spread = 360 };
        var node = play.Make("party", emitter);
        play.Play(0.5);
        Assert.Equal(0, emitter.Count);
        play.Play(0.25);
        Assert.InRange(emitter.Count, 14, 16);
        play.Play(1.5);
        Assert.Equal(0, emitter.Count);
        node.Active = false;
        node.Active = true;
        play.Play(0.6);
        Assert.InRange(emitter.Count, 11, 13);
        emitter.Emitting = false;
        play.World.Clock.Speed = 0;
        play.Play(1);
        Assert.NotEqual(0, emitter.Count);
        play.World.Clock.Speed = 1;
        play.Play(0.5);
        Assert.Equal(0, emitter.Count);
    }

    [Fact]
    public void Particles_are_seen_where_they_are_in_the_colour_that_is_asked()
    {
        var emitter = new ParticleEmitter { Pictures = ["dots/white"], Burst = 1, Life = new(9), Piece = new(100), Loose = true, Colour = new SKColor(0, 0, 255) };
        var node = play.Make("trail", emitter);
        node.Position = new(-300, 100);
        play.Play(0.1);
        node.Position = new(300, 100);
        play.Play(0.1);
        var pixels = Draw();
        // 1136 units are 400 pixels wide here.
        int y = 200 - 100 * 400 / 1136, left = 200 - 300 * 400 / 1136, right = 200 + 300 * 400 / 1136;
        Assert.Equal(new SKColor(0, 0, 255), pixels[y * 400 + left]);
        Assert.Equal(SKColors.Black, pixels[y * 400 + right]);
        emitter.Loose = false;
        emitter.Restart();
        play.Play(0.1);
        Assert.Equal(new SKColor(0, 0, 255), Draw()[y * 400 + right]);
    }

    [Fact]
    public void A_crowd_of_particles_allocates_nothing()
    {
        play.Make("crowd", new ParticleEmitter { Pictures = ["dots/red"], Burst = 300, Rate = 60, Life = new(1, 4), Speed = new(50, 300), Spread = 360, Flutter = 1 });
        play.Play(4);
        Draw();
        Assert.Equal(0, Memory.TakenBy(() => play.Play(1)));
    }
}

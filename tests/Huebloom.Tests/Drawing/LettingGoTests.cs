using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Drawing;

/// <summary>After hours of play the game holds no more than after minutes.</summary>
public sealed class LettingGoTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome("--size", "142x80");

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_effect_that_is_over_is_used_again()
    {
        var place = GameUIController.Instance.MainMenu;
        var seen = new HashSet<Node>();
        for (int time = 0; time < 20; time++)
        {
            var splash = ParticleSpawner.Spawn("fish_splash", place);
            Assert.Equal((place, true), (splash.Parent, splash.Shown));
            seen.Add(splash);
            game.Player.Play(3);
        }
        Assert.Single(seen);
    }

    [Fact]
    public void Friends_who_are_not_seen_for_a_while_give_their_pictures_back_and_get_them_anew()
    {
        using var surface = SKSurface.Create(new SKImageInfo(142, 80));
        Draw(1);
        long before = PuppetCast.Current.Bytes;
        Assert.NotEqual(0, before);
        GameUIController.Instance.MainMenu.Active = false;
        Draw(1300);
        Assert.InRange(PuppetCast.Current.Bytes, 0, before / 10);
        GameUIController.Instance.MainMenu.Active = true;
        Draw(1);
        Assert.InRange(PuppetCast.Current.Bytes, before / 2, before * 2);

        void Draw(int frames)
        {
            for (int frame = 0; frame < frames; frame++) game.Player.World.Draw(surface.Canvas);
        }
    }
}

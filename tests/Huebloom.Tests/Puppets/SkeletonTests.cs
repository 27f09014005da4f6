/*
 * Checks how a puppet's drawing, its pose and its node come together: where it stands, which parts
 * show, and what hangs on them. Most tests use a small flag whose cloth hangs on its pole, so
 * places and colours can be worked out by hand. The last two take the game's own characters and
 * drive a figure and a player directly, counting the frames themselves. No table of names is
 * written for the flag, so its animations are found by the name of the move.
 */
using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Puppets;

public class SkeletonTests
{
    private const string Flag = """
        <svg viewBox="0 0 100 200">
          <g id="pole" data-joint="50 200"><rect x="45" width="10" height="200" fill="#000"/></g>
          <g id="cloth" data-joint="55 20" data-parent="pole">
            <g data-pose="red"><rect x="55" y="0" width="40" height="40" fill="#F00"/></g>
            <g data-pose="blue"><rect x="55" y="0" width="40" height="40" fill="#00F"/></g>
          </g>
        </svg>
        """;

    /// <summary>
    /// The flag is 100 by 200 and is scaled by 0.8 to fit 160 by 160, so it stands between 40 and
    /// 120 across. The pole then covers 76 to 84 and the cloth 84 to 116, down to 32. Mirrored, the
    /// cloth lies between 44 and 76, hence the look at 60. Without the pole the cloth is gone too,
    /// as it hangs on it. The colour is multiplied in, so the black pole stays black, and the last
    /// case shows that it reaches the bottom row.
    /// </summary>
    [Theory]
    [InlineData("", 100, 20, "#FF0000")]
    [InlineData("animation='paint'", 100, 20, "#0000FF")]
    [InlineData("mirrored='true'", 60, 20, "#FF0000")]
    [InlineData("without='cloth'", 100, 20, "#FFFFFF")]
    [InlineData("without='pole'", 100, 20, "#FFFFFF")]
    [InlineData("alpha='0.5'", 100, 20, "#FF7F7F")]
    [InlineData("colour='#FF00FF'", 80, 120, "#000000")]
    [InlineData("", 80, 159, "#000000")]
    public void A_puppet_stands_in_its_rectangle_as_the_template_says(string attributes, int x, int y, string colour)
    {
        using var play = new Playground(160, 160);
        play.World.Scene.Background = SKColors.White;
        play.WriteContent("pictures/characters/flag.svg", Flag);
        play.WriteContent("moves/flag.xml", "<moves><move name='paint' length='1'><look part='cloth' at='0' as='blue'/></move></moves>");
        play.WriteContent("resources/flag.xml", $"<object fill='true'><puppet character='flag' {attributes} fill='true'/></object>");
        Template.Create("flag");
        play.World.Step();
        using var bitmap = new SKBitmap(160, 160);
        using var canvas = new SKCanvas(bitmap);
        play.World.Draw(canvas);
        Assert.Equal(SKColor.Parse(colour), bitmap.GetPixel(x, y));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, -1)]
    public void What_a_puppet_holds_stays_in_its_paw(bool mirrored, int side)
    {
        using var play = new Playground();
        play.WriteContent("pictures/characters/flag.svg", Flag);
        play.WriteContent("moves/flag.xml", "<moves><move name='wave' length='1'><turn part='cloth' at='0 1' by='0 90'/></move></moves>");
        var puppet = new Skeleton { Character = "flag", Animation = "wave", Loop = false, Mirrored = mirrored };
        var node = play.Make("puppet", puppet);
        (node.SizeDelta, node.Pivot) = (new(100, 200), new(0.5f));
        var flower = new Node("flower");
        flower.Add(new Held { By = "cloth", Point = new(95, 20) });
        flower.SetParent(node);
        // The middle of the drawing, 50 100, lies on the node's place, and the node's y goes up:
        // 95 20 becomes 45 80.
        Assert.Equal(new(side * 45, 80), flower.ScreenPosition);
        play.Play(1);
        // The point lies 40 to the right of the cloth's joint at 55 20. A quarter turn brings it
        // 40 below, to 55 60, which is 5 40 for the node. Turn counts the other way round from the
        // drawing, hence -90, and mirroring swaps the sign.
        Assert.Equal(side * 5, flower.ScreenPosition.X, 0.01);
        Assert.Equal(40, flower.ScreenPosition.Y, 0.01);
        Assert.Equal(side * -90, flower.Turn, 0.01);
    }

    [Fact]
    public void Parts_that_hang_on_each_other_in_a_ring_are_drawn_all_the_same()
    {
        using var play = new Playground();
        // The cloth already hangs on the pole, so this closes the ring. Going up from parent to
        // parent would find no end here. Without also names a part that the drawing does not have.
        play.WriteContent("pictures/characters/ring.svg", Flag.Replace("id=\"pole\"", "id=\"pole\" data-parent=\"cloth\""));
        var puppet = new Skeleton { Character = "ring", Without = ["sail"] };
        play.Make("puppet", puppet);
        play.Play(0.1);
        Assert.Equal(Matrix3x2.Identity, puppet.Figure.PlaceOf("cloth"));
    }

    [Fact]
    public void Coming_into_sight_a_puppet_does_what_it_was_told_at_once()
    {
        using var play = new Playground();
        play.WriteContent("pictures/characters/flag.svg", Flag);
        play.WriteContent("moves/flag.xml", "<moves><move name='lean' length='1'><turn part='pole' at='0' by='45'/></move></moves>");
        var puppet = new Skeleton { Character = "flag" };
        var node = play.Make("puppet", puppet);
        puppet.Player.Set("stand");
        play.Play(0.5);
        puppet.Enabled = false;
        puppet.Player.Set("lean");
        // Out of sight the figure keeps its old pose. Enabling it must bring the new one without a
        // frame in between, or the old pose would flash up.
        Assert.Equal(0, Lean(), 0.01);
        puppet.Enabled = true;
        Assert.Equal(45, Lean(), 0.01);
        puppet.Figure.StandAsDrawn();
        Assert.Equal(0, Lean(), 0.01);
        // The figure was only put back by hand. The player still has its animation and poses it
        // again with the next frames.
        play.Play(0.5);
        Assert.Equal(45, Lean(), 0.01);

        // For a plain turn M12 is the sine of the angle.
        double Lean() => Math.Asin(puppet.Figure.PlaceOf("pole").M12) * 180 / Math.PI;
    }

    [Fact]
    public void Nothing_jumps_when_a_move_is_broken_off()
    {
        using var play = new Playground(hasGameContent: true);
        var figure = new PuppetFigure(PuppetCast.Current.Drawing("pipkin"));
        long frame = 0;
        var player = new PuppetPlayer(PuppetCast.Current, figure, () => frame) { Role = "companion" };
        var paw = Vector2.Zero;
        string[] names = ["Front_Hi", "Happy_Jumping", "Idle", "Clapping", "Pk_Yeahh", "Saying_No"];
        for (; frame < 600; frame++)
        {
            // A new animation breaks in every 47 frames, so over 600 frames each of the six comes
            // at least twice.
            if (frame % 47 == 0) player.Set(names[frame / 47 % names.Length]);
            player.Advance(Clock.FrameTime);
            var now = Vector2.Transform(new(163, 562), figure.PlaceOf("hand-left"));
            if (frame > 0) Assert.True(Vector2.Distance(paw, now) < 75, $"frame {frame}: the paw jumps by {Vector2.Distance(paw, now)}");
            // In the frame after a change the limit is much tighter, because the new move has to
            // set out from the pose where the old one was broken off. The first animation has
            // nothing before it and is left out.
            if (frame % 47 == 1 && frame > 1) Assert.True(Vector2.Distance(paw, now) < 20, $"frame {frame}: the paw jumps by {Vector2.Distance(paw, now)}");
            paw = now;
        }
    }

    [Fact]
    public void A_moving_puppet_allocates_nothing()
    {
        using var play = new Playground(hasGameContent: true);
        var figure = new PuppetFigure(PuppetCast.Current.Drawing("fennett"));
        long frame = 0;
        var player = new PuppetPlayer(PuppetCast.Current, figure, () => frame) { Role = "companion" };
        player.Set("Dance_Loop", loop: true);
        using var bitmap = new SKBitmap(100, 100);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(0.1f);
        // Drawing, player and bitmap are made before this, so only the 250 frames of moving and
        // drawing are measured. The loop keeps the dance going throughout.
        Assert.Equal(0, Memory.TakenBy(Play));

        void Play()
        {
            for (int i = 0; i < 250; i++)
            {
                frame++;
                player.Advance(Clock.FrameTime);
                figure.Draw(canvas);
            }
        }
    }
}

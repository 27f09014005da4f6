using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Motion;

public sealed class BodyTests : IDisposable
{
    private readonly Playground play = new();

    public void Dispose() => play.Dispose();

    private sealed class Diary(List<string> lines) : Component, IContactStart, IContact, IContactEnd
    {
        public void ContactStart(Contact contact) => lines.Add($"{Node.Name} meets {contact.Other.Node.Name}");
        public void Contact(Contact contact) => lines.Add("stays");
        public void ContactEnd(Contact contact) => lines.Add($"{Node.Name} leaves {contact.Other.Node.Name}");
    }

    private Node Make(string name, Vector2 at, Vector2 size, params Component[] components)
    {
        var node = play.Make(name, components);
        (node.Position, node.Size) = (at, size);
        return node;
    }

    [Fact]
    public void A_point_finds_the_topmost_shape()
    {
        var low = Make("low", new(0, 0), new(100, 100), new BoxShape());
        Make("round", new(40, 0), new(100, 100), new CircleShape());
        Assert.Equal("round", Shape.At(new(30, 0))?.Node.Name);
        Assert.Equal("low", Shape.At(new(0, 48))?.Node.Name);
        Assert.Null(Shape.At(new(88, 48)));
        low.Order = 3;
        Assert.Equal("low", Shape.At(new(30, 0))?.Node.Name);
        low.Get<BoxShape>()!.Enabled = false;
        Assert.Equal("round", Shape.At(new(30, 0))?.Node.Name);
        low.Get<BoxShape>()!.Enabled = true;
        low.Turn = 45;
        Assert.Equal("low", Shape.At(new(-65, 0))?.Node.Name);
        Assert.Null(Shape.At(new(-45, 45)));
    }

    [Fact]
    public void A_finger_finds_a_piece_where_it_has_colour()
    {
        play.WriteContent("pictures/half.svg", "<svg viewBox='0 0 10 10'><path d='M0 0 L10 10 H0Z' fill='#F00'/></svg>");
        var piece = Make("piece", new(0, 0), new(100, 100), new BoxShape { Inked = true });
        var picture = new Node("picture") { Size = new(100, 100) };
        picture.Add(new Image { Picture = play.World.Pictures.Get("half") });
        picture.SetParent(piece);
        Assert.Equal(piece, Shape.At(new(-20, -20))?.Node);
        Assert.Null(Shape.At(new(20, 20)));
    }

    [Fact]
    public void Objects_are_told_what_they_meet_when_one_has_a_body()
    {
        var lines = new List<string>();
        var zone = Make("zone", new(0, 0), new(100, 100), new BoxShape(), new Diary(lines));
        var toy = Make("toy", new(200, 0), new(50, 50), new BoxShape(), new Body(), new Diary(lines));
        var other = Make("other", new(0, 0), new(50, 50), new BoxShape(), new Diary(lines));
        play.Play(0.1);
        Assert.Empty(lines);
        other.Active = false;
        toy.X = 60;
        play.World.Step();
        Assert.Equal(["toy meets zone", "zone meets toy"], lines);
        play.World.Step();
        Assert.Equal(["stays", "stays"], lines[2..]);
        Assert.Equal(60, toy.X);
        zone.Get<Diary>()!.Enabled = false;
        play.World.Step();
        Assert.Equal(5, lines.Count);
        lines.Clear();
        zone.Destroy();
        play.World.Step();
        Assert.Contains("toy leaves zone", lines);
        lines.Clear();
        other.Active = true;
        toy.X = 0;
        play.World.Step();
        toy.Active = false;
        Assert.Equal(["toy meets other", "other meets toy", "toy leaves other", "other leaves toy"], lines);
    }

    [Fact]
    public void A_thrown_body_flies_falls_and_lands_on_what_is_solid()
    {
        Make("floor", new(0, -200), new(1000, 10), new BoxShape { Solid = true });
        Make("wall", new(300, 0), new(20, 600), new BoxShape { Solid = true });
        Make("cloud", new(0, 0), new(1000, 10), new BoxShape());
        var body = new Body { Gravity = 1 };
        var toy = Make("toy", new(0, 100), new(50, 50), new BoxShape { Solid = true }, body);
        play.Play(0.5);
        float fallen = 9.81f / 2 * 0.5f * 0.5f * Canvas.WorldUnit;
        Assert.InRange(toy.Y, 100 - fallen * 1.05f, 100 - fallen * 0.95f);
        body.Velocity = new(6, 0);
        play.Play(2);
        Assert.Equal(new Vector2(265, -170), toy.Position, (a, b) => Vector2.Distance(a, b) < 0.1f);
        Assert.True(body.Velocity.Length() < 0.01f);
        toy.Position = new(0, 300);
        body.Velocity = new(0, -60);
        play.Play(1);
        Assert.Equal(-170, toy.Y, 1);
        play.World.Clock.Speed = 0;
        body.Velocity = new(0, 5);
        play.Play(1);
        Assert.Equal(-170, toy.Y, 1);
    }
}

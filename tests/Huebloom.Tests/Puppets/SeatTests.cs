/*
 * Seats one puppet in another and checks the picture, the movement and the way out again. The
 * car's drawing says where its seat is, how much smaller a rider becomes and after which part he
 * is drawn. The tests take the friend in, let frames pass and then read pixels or the node's
 * place.
 */
using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Puppets;

public sealed class SeatTests : IDisposable
{
    private const string Moves = """
        <moves><move name="swing" length="1" loop="true"><turn part="rope" at="0 0.5 1" by="0 90 0"/></move></moves>
        """;

    private readonly Playground play = new();
    private readonly Skeleton car, friend;
    private readonly Seat seat = new() { Seconds = 0 };

    public SeatTests()
    {
        // He stands on 300 770 of his sheet and is a red block; the car is black behind him and blue in front.
        play.WriteContent("pictures/characters/friend.svg", "<svg viewBox='200 570 200 200'><g id='body'><rect x='200' y='570' width='200' height='200' fill='#f00'/></g></svg>");
        play.WriteContent("pictures/toys/car.svg", """
            <svg viewBox="0 0 400 400" data-seat="200 300" data-seat-scale="0.5" data-seat-after="rope">
              <g id="back"><rect width="400" height="400"/></g>
              <g id="rope" data-joint="0 0"><rect width="10" height="10"/></g>
              <g id="front"><rect y="250" width="400" height="150" fill="#00f"/></g>
            </svg>
            """);
        play.WriteContent("moves/test.xml", Moves);
        car = new Skeleton { Character = "toys/car" };
        friend = new Skeleton { Character = "friend" };
        play.Make("Car", car, seat).Size = new Vector2(400);
        var node = play.Make("Friend", friend);
        (node.Size, node.Position) = (new Vector2(60), new Vector2(-500, 0));
    }

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Reads a pixel by its place in the car's drawing. The car is 400 wide and high, as its
    /// drawing is, so its point 200 200 falls on the middle of the canvas, 568 320. Only the car's
    /// X is followed, so it has to stay at height 0.
    /// </summary>
    private SKColor At(int x, int y)
    {
        using var bitmap = new SKBitmap(1136, 640);
        using var canvas = new SKCanvas(bitmap);
        play.World.Draw(canvas);
        return bitmap.GetPixel(568 + (int)car.Node.X + x - 200, 320 + y - 200);
    }

    [Fact]
    public void A_rider_sits_between_back_and_front_and_goes_along()
    {
        seat.Take(friend);
        car.Node.X = 100;
        play.Play(0.1);
        // At half size the friend is a block of 100 standing on 200 300, so he fills 150 to 250
        // across and 200 to 300 down. From 250 down the blue front hides him.
        Assert.Equal(SKColors.Black, At(200, 190));
        Assert.Equal(SKColors.Red, At(200, 210));
        Assert.Equal(SKColors.Red, At(155, 240));
        Assert.Equal(SKColors.Black, At(145, 240));
        Assert.Equal(SKColors.Blue, At(200, 260));
        friend.Player.Set("swing");
        play.Play(0.5);
        // The friend has no rope of his own: his move turns the car's rope by 90 degrees.
        Assert.Equal(0, Vector2.Transform(Vector2.UnitX, car.Figure.PlaceOf("rope")).X, 0.01f);
    }

    [Fact]
    public void Who_gets_up_or_is_taken_away_is_as_he_was_before()
    {
        var before = friend.Node.Parent;
        seat.Take(friend);
        play.Play(0.1);
        var place = friend.Node.ScreenPosition;
        seat.Leave();
        // He gets his old parent and size back, but stays where the car brought him on the screen.
        Assert.Equal((before, Vector2.One, place), (friend.Node.Parent, friend.Node.Scale, friend.Node.ScreenPosition));
        seat.Take(friend);
        friend.Node.SetParent(null);
        // Nobody called Leave, so the seat has to notice within these frames that he is gone.
        play.Play(0.1);
        Assert.Null(seat.Rider);
    }
}

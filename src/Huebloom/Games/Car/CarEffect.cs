using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Something nice that a thing on the road sets off, such as a rainbow. It is over after some seconds.</summary>
public sealed class CarEffect : Component
{
    private const float CheersAfter = 0.5f, HalfOfOne = 64;

    /// <summary>Of so many places each one takes that with most room.</summary>
    private const int Tries = 30;

    /// <summary>One of them is heard.</summary>
    public Clip[] Sounds = [];

    public Clip? Cheers;
    public float Seconds = 5;

    /// <summary>One of them is seen.</summary>
    public Node[] Either = [];

    /// <summary>These pop up around the thing, each for itself and beside the car.</summary>
    public Node[] Around = [];
    [Part("Car")] private CarController car = null!;

    public void Show(Vector2 place)
    {
        Node.Active = false;
        if (Either.Length > 0)
        {
            var one = Either.Pick();
            foreach (var each in Either) each.Active = each == one;
        }
        Node.Active = true;
        if (Sounds.Length > 0) AudioManager.Instance.PlayClip(Sounds.Pick(), 0, SoundType.None);
        AudioManager.Instance.PlayClip(Cheers, CheersAfter, SoundType.None);
        if (Around.Length > 0) Scatter(place);
        CallAnew(End, Seconds);
    }

    private void End() => Node.Active = false;

    private void Scatter(Vector2 around)
    {
        Node.ScreenPosition = around;
        var (lowest, highest) = car.currentLane switch { 0 => (-315f, 15f), 1 => (-175f, 160f), _ => (-5f, 320f) };
        float edge = Node.Parent!.Size.Y / 2 - HalfOfOne;
        (lowest, highest) = (Math.Max(lowest, -edge - around.Y), Math.Min(highest, edge - around.Y));
        List<Vector2> taken = [car.Node.Centre - around];
        foreach (var one in Around)
        {
            var place = Enumerable.Range(0, Tries).Select(_ => Somewhere()).MaxBy(place => taken.Min(other => Vector2.Distance(other, place)));
            taken.Add(place);
            (one.LocalPosition, one.Scale) = (place, Vector2.Zero);
            one.ScaleTo(1, 0.2f);
        }

        Vector2 Somewhere() => new(40 + World.Random.NextSingle() * 260, lowest + World.Random.NextSingle() * (highest - lowest));
    }
}

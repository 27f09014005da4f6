using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A butterfly that comes by now and then, head first. Touched, it hurries on.</summary>
public sealed class ButterflyAnim : Component, IEachFrame
{
    /// <summary>The part of a turn that it makes in a frame.</summary>
    private const float Quickness = 0.15f;

    [Part(".")] private Animator way = null!;
    [Part] private Image Wings = null!;

    /// <summary>The butterflies that it may be.</summary>
    public string[] Looks = [];

    private Vector2 old;

    protected override void OnStart()
    {
        if (Looks.Length > 0) Wings.Picture = World.Pictures.Get(Looks.Pick());
        old = Node.Position;
    }

    public void EachFrame()
    {
        var step = Node.Position - old;
        old = Node.Position;
        float angle = MathF.Atan2(step.Y, step.X) * 180 / MathF.PI, ahead = angle == 0 ? 0 : angle - 90;
        Node.Turn += MathF.IEEERemainder(ahead - Node.Turn, 360) * Quickness;
    }

    private void mainMenuButterFly(string Side) => Fly(Side switch
    {
        "left" => "isFlyLeft",
        "right" => "isFlyRight",
        _ => "isFlyLeftTop",
    });

    private void GamePlayButterFly() => Fly(World.Random.Next(2) == 0 ? "isFlyLeftTop" : "isFlyRightTop");

    private void Fly(string trigger)
    {
        way.Speed = 1;
        way.Trigger(trigger);
        Beat("isSlowFly");
    }

    // The method of its touch.
    private IEnumerator<Wait> setVal()
    {
        Beat("isFastFly");
        yield return 0.5f;
        for (float blend = 0; blend <= 1; blend += 0.03f)
        {
            way.Speed = 1 + blend;
            yield return 0.01f;
        }
    }

    private void Beat(string trigger) => Wings.Node.Get<Animator>()?.Trigger(trigger);
}

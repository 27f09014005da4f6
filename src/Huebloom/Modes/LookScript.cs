using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets a face follow with its eyes what is carried past it: once to each side, and again when that takes long.</summary>
public sealed class LookScript : Component, IEachFrame
{
    private const double Again = 4;
    private int side;
    private double looked;

    /// <summary>What there is to be seen, or none.</summary>
    public Func<Node?> Sight { get; set; } = static () => null;

    public void EachFrame()
    {
        if (Sight() is not { } thing)
        {
            side = 0;
            return;
        }
        int where = Math.Sign(thing.ScreenPosition.X - Node.ScreenPosition.X);
        if (where == 0 || (where == side && World.Clock.Now < looked + Again)) return;
        (side, looked) = (where, World.Clock.Now);
        Node.Get<Face>()?.Show(where < 0 ? "SeeLeft" : "SeeRight");
    }
}

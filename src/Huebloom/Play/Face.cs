using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The face of a thing: it shows a feeling, such as "Sad" or "ToHappy", and then rests again.
/// What it can feel is told in content/moves/animations-faces.tsv.
/// </summary>
public sealed class Face : Component
{
    private const double LookAgain = 4;

    [Part(".")] private Skeleton puppet = null!;
    private int side;
    private double looked;

    /// <summary>The drawing whose face this is, such as "objects/action/Face_Star".</summary>
    public string Of { set => puppet.Character = value; }

    public void Show(string feeling)
    {
        if (!Node.Shown) return;
        puppet.Player.Set(feeling);
        puppet.Player.Queue("Idle", loop: true);
    }

    /// <summary>Told of something that is carried past, it looks there: once to each side, and again when that takes long.</summary>
    public void LookAt(Node thing)
    {
        int where = Math.Sign(thing.ScreenPosition.X - Node.ScreenPosition.X);
        if (where == 0 || (where == side && World.Clock.Now < looked + LookAgain)) return;
        (side, looked) = (where, World.Clock.Now);
        Show(where < 0 ? "SeeLeft" : "SeeRight");
    }

    /// <summary>There is nothing to be seen any more.</summary>
    public void LookAway() => side = 0;
}

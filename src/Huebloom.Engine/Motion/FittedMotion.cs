using System.Numerics;

namespace Huebloom.Engine;

/// <summary>A motion together with the objects that it moves.</summary>
internal sealed class FittedMotion(Animator animator, Motion motion)
{
    private readonly (float At, Handler Handler)[] calls = Array.ConvertAll(motion.Calls, call => (call.At, new Handler(animator, call.Method)));
    private MovedPart[]? parts;

    public Motion Motion { get; } = motion;

    public void Resolve()
    {
        foreach (var (_, handler) in calls) handler.Resolve();
    }

    /// <summary>Puts every part into its pose at a moment.</summary>
    public void Show(double time)
    {
        var tracks = Motion.Move.Tracks;
        parts ??= Array.ConvertAll(tracks, track => animator.Part(track.Part));
        for (int i = 0; i < tracks.Length; i++) parts[i].Show(tracks[i], (float)time);
    }

    /// <summary>Calls the methods whose time has come.</summary>
    public void Call(double after, double until)
    {
        foreach (var (at, handler) in calls)
            if (at > after && at <= until)
                handler.Call();
    }
}

/// <summary>An object that an animator moves.</summary>
internal sealed class MovedPart(Node node)
{
    private Vector2 home, written = new(float.NaN);

    public Node Node => node;

    public void Show(MoveTrack track, float time)
    {
        switch (track.Kind)
        {
            case MoveKind.Shift:
                // Code may put it elsewhere meanwhile; the motion then goes on from there.
                if (node.Position != written) home = node.Position;
                node.Position = written = home + track.At(time);
                break;
            case MoveKind.Grow: node.Scale = track.At(time); break;
            case MoveKind.Turn: node.Turn = track.At(time).X; break;
            case MoveKind.Fade: node.Alpha = track.At(time).X; break;
            case MoveKind.Act when node.Get<Skeleton>() is { } actor && track.KeyAt(time) is var key: actor.Act(track.Looks[key], Math.Max(0, time - track.Times[key])); break;
            case MoveKind.Look when node.Get<Image>() is { } image: image.Picture = World.Current.Pictures.Get(track.Looks[track.KeyAt(time)]); break;
        }
    }
}

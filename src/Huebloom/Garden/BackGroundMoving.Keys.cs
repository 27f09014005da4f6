using Huebloom.Engine;

namespace Huebloom;

// The arrow keys lead from thing to thing. Where none is in sight any more the lawn goes on by itself, to the next one or to its end.
public sealed partial class BackGroundMoving : IEachFrame
{
    private const float LeastSeconds = 0.4f, Speed = 1500;

    private Selectable? focus;

    void IEachFrame.EachFrame()
    {
        var before = focus;
        focus = World.Selection.Current;
        // The key may have led there just now.
        if (!KeyboardNavigationController.isKeyBoardNavigation || !land.Horizontal || focus == null || focus != before) return;
        if (World.Input.IsStruck(Key.Right)) PushOn(focus, Direction.Right);
        else if (World.Input.IsStruck(Key.Left)) PushOn(focus, Direction.Left);
    }

    private void PushOn(Selectable from, Direction direction)
    {
        if (from.Neighbour(direction) != null) return;
        int way = direction == Direction.Right ? 1 : -1;
        var next = Content.AllBelow<Selectable>().Where(thing => way * (thing.Node.Centre.X - from.Node.Centre.X) > 1).MinBy(thing => way * thing.Node.Centre.X);
        float to = Clamped(next == null ? View.From + way * Content.Size.X : InLand(next.Node.Centre).X - land.Window.Size.X / 2);
        GlideTo(to, Math.Max(LeastSeconds, Math.Abs(to - View.From) / Speed)).WhenDone(() => next?.Select());
    }
}

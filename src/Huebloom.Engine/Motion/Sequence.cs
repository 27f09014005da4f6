namespace Huebloom.Engine;

/// <summary>Several changes one after the other, each made when its turn comes.</summary>
public static class Sequence
{
    /// <summary><c>Sequence.Of(node, () => node.ScaleTo(1.1f, 0.1f), () => node.ScaleTo(1, 0.1f))</c>; stopping the result stops all.</summary>
    public static Tween Of(Node on, params Func<Tween>[] changes)
    {
        var whole = Tween.Wait(float.MaxValue).On(on);
        int next = 0;
        Continue();
        return whole;

        void Continue()
        {
            if (whole.Ended) return;
            if (next == changes.Length) whole.Stop(complete: true);
            else whole.Inner = changes[next++]().WhenDone(Continue);
        }
    }
}

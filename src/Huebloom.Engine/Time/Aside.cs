namespace Huebloom.Engine;

/// <summary>
/// Work that other threads do beside the game. The end of the game waits for it: a thread that still paints
/// or opens a typeface while the program ends would bring it down.
/// </summary>
public sealed class Aside
{
    private readonly CountdownEvent begun = new(1);

    public static Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    public static Task<T> Run<T>(Func<T> work)
    {
        var begun = World.Current.Aside.begun;
        begun.AddCount();
        return Task.Run(() =>
        {
            try { return work(); }
            finally { begun.Signal(); }
        });
    }

    /// <summary>Nothing can be begun after it.</summary>
    internal void WaitForEnd()
    {
        if (!begun.IsSet) begun.Signal();
        begun.Wait();
    }
}

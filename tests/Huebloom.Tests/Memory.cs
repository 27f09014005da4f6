namespace Huebloom.Tests;

internal static class Memory
{
    /// <summary>How many bytes an act takes. A collection that another test brings about in between counts, too, so the least of a few goes is told.</summary>
    public static long TakenBy(Action act) => Enumerable.Range(0, 5).Min(_ =>
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        act();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}

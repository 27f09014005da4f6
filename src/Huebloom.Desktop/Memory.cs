using System.Runtime.InteropServices;

namespace Huebloom.Desktop;

/// <summary>
/// Has the system take back the room of pictures that are let go. Linux would keep it for later, once for each thread that has painted,
/// and after some minutes of play the program would hold half as much again.
/// </summary>
internal static partial class Memory
{
    private const int LargestKept = -3, MostHeaps = -8, FramesBetweenLooks = 1800;
    private const long Much = 1 << 20, Little = 1 << 16;

    private static int frames;
    private static long made, madeAtLastLook;

    public static void KeepLittle()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(LargestKept, 1 << 20);
            SetOption(MostHeaps, 4);
        }
        catch (EntryPointNotFoundException) { } // the system's library is another one, which keeps nothing
    }

    /// <summary>Clears away all that nobody needs any more, which takes a frame: while a screen is changed for another one it is not seen.</summary>
    public static void TidyUp()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GiveBack();
    }

    /// <summary>Once a frame: now and then gives back what is free between things that are still needed.</summary>
    public static void NextFrame()
    {
        ClearUpAfterMuch();
        if (++frames % FramesBetweenLooks == 0) GiveBack();
    }

    // A new screen makes many things at once. They are looked through in the first quiet frame after it, or that would fall into the next screen's first frame.
    private static void ClearUpAfterMuch()
    {
        long now = GC.GetTotalAllocatedBytes();
        bool isQuiet = now - made < Little;
        made = now;
        if (!isQuiet || now - madeAtLastLook < Much) return;
        GC.Collect(0, GCCollectionMode.Forced, blocking: true, compacting: false);
        madeAtLastLook = now;
    }

    private static void GiveBack()
    {
        if (OperatingSystem.IsLinux()) ThreadPool.UnsafeQueueUserWorkItem(static _ => Trim(), null);
    }

    private static void Trim()
    {
        try { Trim(0); }
        catch (EntryPointNotFoundException) { }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}

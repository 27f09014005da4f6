using System.Runtime.InteropServices;

namespace Huebloom.Engine;

/// <summary>
/// Room for the pixels of an image. Linux gives a program its memory in small pages, and touching each for the first time can take longer
/// than painting on it: for a large image it is asked for large ones.
/// </summary>
internal static class PixelRoom
{
    private const int LargePage = 2 << 20, Worthwhile = LargePage / 2, WantsLargePages = 14;

    /// <param name="free">What <see cref="Give"/> wants to have back.</param>
    public static IntPtr Take(int bytes, out IntPtr free)
    {
        if (bytes < Worthwhile || !OperatingSystem.IsLinux()) return free = Marshal.AllocHGlobal(bytes);
        // A last page that would stay half empty is left to the small ones.
        int large = (bytes + Worthwhile) / LargePage * LargePage;
        free = Marshal.AllocHGlobal(Math.Max(bytes, large) + LargePage);
        IntPtr from = (free + LargePage - 1) & -LargePage;
        _ = Advise(from, large, WantsLargePages);
        return from;
    }

    public static void Give(IntPtr free) => Marshal.FreeHGlobal(free);

    [DllImport("libc", EntryPoint = "madvise")]
    private static extern int Advise(IntPtr from, nint bytes, int wish);
}

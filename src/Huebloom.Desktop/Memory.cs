using System.Runtime.InteropServices;

namespace Huebloom.Desktop;

/// <summary>
/// Has the system take back the room of each picture that is let go. Linux would keep it for later,
/// and after some minutes of play the program would hold half as much again.
/// </summary>
internal static partial class Memory
{
    private const int LargestKept = -3;

    public static void GiveBackPictures()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { SetOption(LargestKept, 1 << 20); }
        catch (EntryPointNotFoundException) { } // the system's library is another one, which keeps nothing
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

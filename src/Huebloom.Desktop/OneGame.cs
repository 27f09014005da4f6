using System.IO.Pipes;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Huebloom.Desktop;

/// <summary>
/// Keeps a folder of children for one game at a time: a second one would write over what they have won in the first.
/// Who starts it again gets the one that is open.
/// </summary>
internal static class OneGame
{
    private const string Sign = "in-use", Door = "door";
    private const int PatienceInMilliseconds = 500, MostBytes = 256;
    private static readonly TimeSpan UntilNewDoor = TimeSpan.FromSeconds(1);

    /// <summary>False when another game has the folder. Hold on to what comes out as long as the game is open; the system lets go of it after a crash.</summary>
    public static bool TryHold(string folder, out FileStream? hold)
    {
        hold = null;
        string sign = Path.Combine(folder, Sign);
        for (int tries = 1; ; tries++)
        {
            try
            {
                Directory.CreateDirectory(folder);
                hold = new FileStream(sign, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None, 1, FileOptions.DeleteOnClose);
                return true;
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                if (problem is IOException && File.Exists(sign)) return false;
                // Where nothing can be written, nothing can be written over. The first time, the other game may just have ended.
                if (tries > 1) return true;
            }
        }
    }

    /// <summary>
    /// Asks the game that has the folder to come to the front, and hands it the link that was followed. False when it doesn't answer:
    /// it is only just opening, or ending.
    /// </summary>
    public static bool Knock(string folder, string link)
    {
        using var door = new NamedPipeClientStream(".", DoorOf(folder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
        try
        {
            door.Connect(PatienceInMilliseconds);
            door.Write(Encoding.UTF8.GetBytes(link));
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or TimeoutException or ArgumentException) { return false; }
    }

    /// <summary>Tells whenever somebody knocks, and with which link, until the program ends. On a thread of its own.</summary>
    public static void HearKnocks(string folder, Action<string> knocked) => new Thread(() =>
    {
        while (true)
        {
            try { StandAtDoor(folder, knocked); }
            // Somebody went away in the middle: the next one finds a new door.
            catch (IOException) { Thread.Sleep(UntilNewDoor); }
            // Some folders on a network, or with a very long name, have no place for a door: nobody is heard there.
            catch (Exception problem) when (problem is SocketException or ArgumentException or UnauthorizedAccessException) { return; }
        }
    }) { IsBackground = true, Name = "Door" }.Start();

    private static void StandAtDoor(string folder, Action<string> knocked)
    {
        using var door = new NamedPipeServerStream(DoorOf(folder), PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly);
        byte[] link = new byte[MostBytes];
        while (true)
        {
            door.WaitForConnection();
            int length = door.Read(link);
            knocked(Encoding.UTF8.GetString(link, 0, length));
            // The same door stays: who knocks at this moment is heard next.
            door.Disconnect();
        }
    }

    /// <summary>Leaves nothing of the door in the folder when the game ends.</summary>
    public static void RemoveDoor(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        try { File.Delete(DoorOf(folder)); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { } // the next game replaces it
    }

    /// <summary>It lies with the children, where no other user of the computer can take its place. Windows keeps doors of its own, by name.</summary>
    private static string DoorOf(string folder) => OperatingSystem.IsWindows()
        ? "huebloom-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))))[..16]
        : Path.Combine(Path.GetFullPath(folder), Door);
}

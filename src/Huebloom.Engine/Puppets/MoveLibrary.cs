using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Huebloom.Engine;

/// <summary>
/// All moves of the game. The files are large and a screen needs few moves, so starting up only notes where each one stands;
/// a move is read when it is first danced.
/// </summary>
public sealed class MoveLibrary
{
    private readonly Dictionary<string, Place> places = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Move> moves = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> Names => places.Keys;

    /// <summary>Adds the moves of a file; a move of a name that is known already replaces it.</summary>
    public void Add(string file)
    {
        byte[] text = Patience.ReadBytes(file);
        for (int at = 0; Next(text, at, "<move "u8) is var start and >= 0; at = start + 1)
        {
            int name = Next(text, start, " name="u8) + 7, end = Next(text, start, "</move>"u8);
            int nameEnd = name < 7 ? -1 : Next(text, name, text.AsSpan(name - 1, 1));
            if (nameEnd < 0) break;
            places[Encoding.UTF8.GetString(text, name, nameEnd - name)] = new Place(file, text, start, end < 0 ? text.Length : end + 7);
        }
    }

    /// <summary>The move of a name, or none. A broken one is named in the log and counts as none.</summary>
    public Move? Find(string name)
    {
        if (moves.TryGetValue(name, out var move)) return move;
        if (!places.TryGetValue(name, out var place)) return null;
        try
        {
            move = Move.Read(XElement.Load(new MemoryStream(place.Text, place.Start, place.End - place.Start)));
        }
        catch (Exception problem) when (problem is XmlException or FormatException or ArgumentException)
        {
            int line = place.Text.AsSpan(0, place.Start).Count((byte)'\n') + 1;
            Log.Error($"{Path.GetFileName(place.File)}, line {line}: the move '{name}' can't be read: {problem.Message}");
            places.Remove(name);
            return null;
        }
        return moves[name] = move;
    }

    private static int Next(byte[] text, int from, ReadOnlySpan<byte> what)
    {
        int found = text.AsSpan(from).IndexOf(what);
        return found < 0 ? -1 : from + found;
    }

    private readonly record struct Place(string File, byte[] Text, int Start, int End);
}

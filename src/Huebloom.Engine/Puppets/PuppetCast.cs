using System.Collections.Concurrent;
using System.Xml;

namespace Huebloom.Engine;

/// <summary>Everyone who can appear in the running game, with all that they can do. Each is read when first asked for.</summary>
public sealed class PuppetCast
{
    private static readonly Shared<PuppetCast> shared = new(() => new PuppetCast(World.Current));

    private readonly World world;
    private readonly ConcurrentDictionary<string, Lazy<PuppetDrawing>> drawings = new(StringComparer.OrdinalIgnoreCase);

    private PuppetCast(World world)
    {
        this.world = world;
        world.Pictures.Forgetting += () =>
        {
            foreach (var drawing in Read) drawing.Forget();
        };
        ClipLength = name => world.Clips.For("", name).Length;
        foreach (string path in world.Content.Below("moves", ".xml")) Moves.Add(world.Content.Find(path, ".xml")!);
        foreach (string path in world.Content.Below("moves", ".tsv"))
        {
            string file = world.Content.Find(path, ".tsv")!;
            if (Path.GetFileName(path).StartsWith("routines", StringComparison.Ordinal)) Routines.Add(file);
            else Animations.Add(file);
        }
    }

    /// <summary>What the pictures of all puppets take in memory now.</summary>
    public long Bytes => Read.Sum(drawing => drawing.Bytes);

    public static PuppetCast Current => shared.Value;

    public MoveLibrary Moves { get; } = new();

    public AnimationTable Animations { get; } = new();

    public RoutineTable Routines { get; } = new();

    /// <summary>How long a voice clip lasts, in seconds: whoever speaks is moved as long. 0 for one that isn't there.</summary>
    public Func<string, double> ClipLength { get; set; }

    /// <summary>The drawing of a character such as "pipkin", or of a toy by its picture's path, such as "objects/garden/Egg". May be asked from any thread.</summary>
    public PuppetDrawing Drawing(string name)
    {
        var drawing = drawings.GetOrAdd(name, static (name, cast) => new(() => cast.ReadDrawing(name)), this).Value;
        // The next one who needs it may have more luck.
        if (drawing.Parts.Length == 0) drawings.TryRemove(name, out _);
        return drawing;
    }

    private IEnumerable<PuppetDrawing> Read => drawings.Values.Where(drawing => drawing.IsValueCreated).Select(drawing => drawing.Value);

    private PuppetDrawing ReadDrawing(string name)
    {
        string path = name.Contains('/') ? name : $"characters/{name}";
        try
        {
            if (world.Pictures.Drawing(path) is { } root) return PuppetDrawing.Read(root);
            world.Journal.WriteOnce($"There is no puppet '{name}'");
        }
        catch (Exception problem) when (problem is XmlException or FormatException or IndexOutOfRangeException)
        {
            world.Journal.WriteOnce($"{path}.svg: {problem.Message}");
        }
        return PuppetDrawing.Empty();
    }

    public bool Has(string role, string name) => role == "" ? Moves.Find(name) != null : Animations.Find(role, name) != null;

    /// <summary>
    /// What a role does for a name. A puppet without a role does moves by their own names.
    /// An unknown name is said once; the puppet stands still for a second.
    /// </summary>
    public PuppetAnimation Animation(string role, string name)
    {
        if (role == "" && Has(role, name)) return new PuppetAnimation(name, name);
        if (Animations.Find(role, name) is { } known) return known with { Name = name };
        Log.Once($"The role '{role}' has no animation '{name}'");
        return new PuppetAnimation(name, "");
    }
}

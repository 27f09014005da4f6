using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// One running game. A window or a test calls <see cref="Step"/> once a frame and <see cref="Draw"/> to see it;
/// everything the game knows hangs on this object, so that the next game in the same process begins clean.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic] private static World? current;
    private object?[] shared = new object?[256];

    public World(WorldSettings settings)
    {
        current = this;
        Journal = new Journal(settings.Log);
#pragma warning disable RS0030 // The one source of chance, from which all others draw.
        Random = settings.Seed is { } seed ? new Random(seed) : new Random();
#pragma warning restore RS0030
        Files = new Store(settings.DataFolder, "the data folder");
        Keys = new DeviceKeys(Files);
        Content = new ContentFiles(settings.ContentFolder);
        Fonts = new FontSet(Path.Combine(Content.Folder, "fonts"));
        Clips = new ClipStore(Content.Find, Journal.WriteOnce);
        Speakers = new Speakers(() => Clock.Real) { Mixer = settings.IsHeard ? new Mixer(Journal.WriteOnce) : null };
        Device = new Device(settings);
        Tasks = new TaskList(this);
        Input = new Input(this);
        Selection = new Selection(this);
        Scene = new Scene(this);
        Root.Shown = true;
        Device.FitRoot(this);
        Pictures = new PictureStore(Content, Journal, Device.PixelsPerUnit);
    }

    /// <summary>The game whose frame this thread plays.</summary>
    public static World Current => current ?? throw new InvalidOperationException("No game is running on this thread");

    public Node Root { get; } = new("Root") { IsRoot = true };
    public Clock Clock { get; } = new();
    public Random Random { get; }
    public Journal Journal { get; }
    public Device Device { get; }
    public Input Input { get; }
    public Selection Selection { get; }
    public Scene Scene { get; }
    public Store Files { get; }
    public DeviceKeys Keys { get; }
    public ContentFiles Content { get; }
    public PictureStore Pictures { get; }
    public FontSet Fonts { get; }
    public ClipStore Clips { get; }
    public Speakers Speakers { get; }
    public TweenList Tweens { get; } = new();
    internal TaskList Tasks { get; }
    internal Aside Aside { get; } = new();
    internal Steps Steps { get; } = new();
    internal List<Node> Doomed { get; } = [];

    /// <summary>Nothing moves for a moment that anybody would miss, as behind a curtain: time to tidy up.</summary>
    public event Action? Covered;

    public void TellCovered() => Covered?.Invoke();

    /// <summary>The game asks to end.</summary>
    public bool Quit { get; set; }

    /// <summary>Plays one frame of a sixtieth of a second. The order here is a promise to everything that is timed.</summary>
    public void Step()
    {
        current = this;
        Clock.Tick(Device.IsPaused);
        if (!Device.IsPaused)
        {
            double seconds = Clock.Delta;
            Device.HandOver();
            Input.Handle();
            Selection.HandleKeys();
            Steps.StartNew();
            Steps.EachFrame();
            // What was made just now starts before it moves.
            Steps.StartNew();
            Steps.Animate(seconds);
            Tweens.Step(seconds);
            Tasks.Step();
            Steps.StartNew();
            Steps.Arrange();
            Steps.NoticeSizes();
            Tasks.StepEndOfFrame();
        }
        TearDownDestroyed();
        Keys.Save();
    }

    /// <summary>Paints the frame and changes nothing that is played.</summary>
    public void Draw(SKCanvas canvas)
    {
        current = this;
        Pictures.NextFrame(Device.PixelsPerUnit);
        Scene.Draw(canvas);
    }

    /// <summary>Runs something outside a frame, such as setting up a test, with this game as the current one.</summary>
    public void Enter() => current = this;

    internal ref object? SharedSlot(int slot)
    {
        if (slot >= shared.Length) Array.Resize(ref shared, Math.Max(slot + 1, shared.Length * 2));
        return ref shared[slot];
    }

    private void TearDownDestroyed()
    {
        for (int i = 0; i < Doomed.Count; i++) Lifecycle.TearDown(Doomed[i]);
        Doomed.Clear();
    }

    public void Dispose()
    {
        current = this;
        Device.TellQuitting();
        // Whoever puts things in order as it is hidden still finds the others.
        Root.Active = false;
        Root.Destroy();
        TearDownDestroyed();
        Keys.Save();
        Aside.WaitForEnd();
    }
}

/// <summary>What a game is started with.</summary>
public sealed record WorldSettings
{
    /// <summary>Where children's files and the device's keys lie.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The folder "content": everything that is shown and played.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>The same number brings the same game again; none: always another one.</summary>
    public int? Seed { get; init; }

    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public ISystem System { get; init; } = new NoSystem();
    public Action<LogLine>? Log { get; init; }
    public bool IsDevelopment { get; init; }

    /// <summary>There are loudspeakers, or may be later.</summary>
    public bool IsHeard { get; init; }
}

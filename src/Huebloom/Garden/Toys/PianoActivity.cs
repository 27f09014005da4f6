using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The piano on the lawn: the friend hops from key to key, and over each a coloured note rises.</summary>
public sealed class PianoActivity : GardenToy
{
    private const int Middle = 4;
    private const float FromMiddle = 100, HopSeconds = 0.5f;

    // By how many keys he hops on after each landing.
    private static readonly int[] FromTheLeft = [0, 1, 1, 1, 0, -1, 0, -1, -1], FromElsewhere = [0, -1, 1, 1, 0, -1, -1, 1, 0];

    private readonly Bag<string> colours = new(["Red", "Orange", "Yellow", "Green", "Turquoise", "Purple", "Pink"]);
    private readonly Bag<string> tones = new(["music/piano-1", "music/piano-2", "music/piano-3", "music/piano-4", "music/piano-5", "music/piano-6", "music/piano-7", "music/piano-8"]);
    private readonly HashSet<Node> notes = [];
    private int[] hops = [];
    private int key, landings;

    /// <summary>From key to key, and how high above its own place a friend stands.</summary>
    public Vector2 Keys { get; set; } = new(66.3f, 33);

    protected override Vector2 Ground => Node.Position + new Vector2(OnKey.X, 0);

    private Vector2 OnKey => new(Keys.X * (key - 4.5f), Keys.Y);

    protected override void Receive(GardenFriend friend)
    {
        float from = friend.Place.X - Node.X;
        (key, hops) = from < -FromMiddle ? (1, FromTheLeft) : (from > FromMiddle ? 6 : Middle, FromElsewhere);
        landings = 0;
        GoTo(OnKey);
    }

    protected override void Reached(string cue)
    {
        if (cue == "Play_Audio") Land();
        else base.Reached(cue);
    }

    private void Land()
    {
        toy.Do($"Piano_Key_{key}");
        Friend!.Node.Get<AudioSource>()!.PlayOneShot(World.Clips.Find(tones.Draw()));
        var note = ParticleSpawner.Spawn($"piano_note_{colours.Draw()}", garden.Air);
        note.ScreenPosition = Node.ToScreen(OnKey);
        notes.Add(note);
        int hop = hops[landings++ % hops.Length];
        // After the last one he hops off.
        if (hop == 0 || landings == 2 * hops.Length) return;
        key += hop;
        Friend.Node.MoveXTo(Node.X + OnKey.X, HopSeconds).Ease(Ease.InOutQuart);
    }

    protected override void Left(GardenFriend friend)
    {
        foreach (var note in notes) ParticleSpawner.ParticlePool.Despawn(note);
        notes.Clear();
    }
}

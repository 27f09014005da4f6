using System.IO.Enumeration;
using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// Small pictures that fly, fall, swell and fade: confetti, drops, sparkles. In a template it is called "particles".
/// It starts each time its object is shown. Two numbers are a range, from which each particle takes its own value;
/// a list (0; 1; 1; 0) is spread over a particle's life.
/// </summary>
public sealed partial class ParticleEmitter : Graphic, IAnimated
{
    private static readonly Shared<uint> Births = new(1u);
    private static readonly Shared<Dictionary<string, Picture[]>> Known = new(() => []);
    private Picture[]? kinds;
    private Particle[] particles = [];
    private int count;
    private Dice dice;
    private double age;
    private float due, share;
    private bool begun;
    private Vector2 before;

    /// <summary>Paths of pictures, or patterns such as "ui/confetti-*"; each particle is one of them.</summary>
    public string[] Pictures { get; set; } = [];

    /// <summary>How many come at once at the start.</summary>
    public int Burst { get; set; }

    /// <summary>Seconds from one burst to the next; 0 is only once.</summary>
    public float Every { get; set; }

    /// <summary>How many come each second.</summary>
    public float Rate { get; set; }

    /// <summary>How many come for each unit that the object is moved.</summary>
    public float Trail { get; set; }

    /// <summary>Seconds before the start.</summary>
    public float Wait { get; set; }

    /// <summary>Seconds from the start until no more come; 0 is never.</summary>
    public float Lasts { get; set; }

    /// <summary>Switched off, no more come; those in the air finish their lives.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>How long a particle lives, in seconds.</summary>
    public Vector2 Life { get; set; } = Vector2.One;

    /// <summary>Width and height of the oval in which particles begin.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Particles begin on the rim of the oval only, and fly away from its middle.</summary>
    public bool Rim { get; set; }

    /// <summary>Where they fly: 0 is right, 90 is up.</summary>
    public float Angle { get; set; } = 90;

    /// <summary>How far they scatter about that angle, in all; 360 is to all sides.</summary>
    public float Spread { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>Units a second, each second, downwards.</summary>
    public float Fall { get; set; }

    /// <summary>How much the air slows them down.</summary>
    public float Air { get; set; }

    /// <summary>How far they swing to both sides on their way.</summary>
    public float Sway { get; set; }

    /// <summary>The longer side of a particle.</summary>
    public Vector2 Piece { get; set; } = new(24);

    /// <summary>Its size over its life.</summary>
    public float[] Grow { get; set; } = [1];

    /// <summary>Its alpha over its life.</summary>
    public float[] Fade { get; set; } = [1];

    /// <summary>The angle at which it begins, in degrees.</summary>
    public Vector2 Tilt { get; set; }

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>How often a second it turns over in the air, as paper does.</summary>
    public float Flutter { get; set; }

    /// <summary>Its top points to where it flies.</summary>
    public bool Ahead { get; set; }

    /// <summary>Particles stay where they are when the object moves on.</summary>
    public bool Loose { get; set; }

    public int Count => count;

    /// <summary>Lets go of all particles and begins again.</summary>
    public void Restart()
    {
        kinds ??= Pictures.SelectMany(Like).ToArray();
        (count, age, due, begun) = (0, 0, 0, false);
        dice = new Dice(Births.Value++);
        share = dice.Between(0, 1);
    }

    protected internal override void OnEnable() => Restart();

    protected internal override bool Covers(Vector2 point, Vector2 size) => false;

    public void Animate(double seconds)
    {
        float step = (float)seconds;
        if (step <= 0 || kinds is not [_, ..]) return;
        Move(step);
        age += seconds;
        if (age > Wait && Emitting && (Lasts == 0 || !begun || age <= Wait + Lasts)) Emit(step);
    }

    // All paths are looked through once for each pattern, not for each burst of confetti.
    private static Picture[] Like(string path)
    {
        if (Known.Value.TryGetValue(path, out var known)) return known;
        var paths = path.Contains('*') ? World.Pictures.Paths.Where(one => FileSystemName.MatchesSimpleExpression(path, one)) : [path];
        return Known.Value[path] = paths.Select(World.Pictures.Get).OfType<Picture>().ToArray();
    }

    private void Emit(float step)
    {
        var place = Loose ? Node.ScreenPosition : Vector2.Zero;
        if (!begun) before = place;
        due += Rate * step + Trail * Vector2.Distance(before, place);
        int births = (int)due;
        if (!begun || (Every > 0 && (age - Wait) % Every < step)) births += Burst;
        due -= (int)due;
        begun = true;
        for (int i = 1; i <= births; i++) Add(Vector2.Lerp(before, place, (float)i / births));
        before = place;
    }

    private void Add(Vector2 place)
    {
        if (count == particles.Length) Array.Resize(ref particles, Math.Max(Burst + (int)(Rate * Life.Y) + 8, count * 2));
        // Steps of the golden ratio fill a circle evenly, however many there are.
        share = (share + 0.618034f) % 1;
        float around = share * MathF.Tau;
        var start = new Vector2(MathF.Cos(around), MathF.Sin(around)) * Area / 2 * (Rim ? 1 : MathF.Sqrt(dice.Between(0, 1)));
        float way = Rim ? around : (Angle + Spread * (share - 0.5f)) * MathF.PI / 180;
        var speed = new Vector2(MathF.Cos(way), MathF.Sin(way)) * dice.Between(Speed);
        float size = dice.Between(Piece);
        if (Loose)
        {
            var matrix = Node.Matrix;
            (start, speed) = (Vector2.TransformNormal(start, matrix), Vector2.TransformNormal(speed, matrix));
            size *= MathF.Sqrt(MathF.Abs(matrix.GetDeterminant()));
        }
        particles[count++] = new Particle
        {
            Place = place + start,
            Speed = speed,
            Life = dice.Between(Life),
            Size = size,
            Turn = dice.Between(Tilt),
            Spin = dice.Between(Spin),
            Phase = dice.Between(0, MathF.Tau),
            Kind = (int)dice.Between(0, kinds!.Length),
        };
    }

    private void Move(float step)
    {
        float kept = MathF.Exp(-Air * step);
        int alive = 0;
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += step;
            if (particle.Age >= particle.Life) continue;
            particle.Speed = particle.Speed * kept - new Vector2(0, Fall * step);
            particle.Place += particle.Speed * step;
            particle.Turn += particle.Spin * step;
            particles[alive++] = particle;
        }
        count = alive;
    }

    private struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Turn, Spin, Phase;
        public int Kind;
    }

    /// <summary>Numbers of its own, so that an effect more or less changes nothing else in the game.</summary>
    private struct Dice(uint seed)
    {
        private uint state = seed * 2654435761 | 1;

        public float Between(Vector2 range) => Between(range.X, range.Y);

        public float Between(float from, float to)
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            return from + (to - from) * (state >> 8) / (1 << 24);
        }
    }
}

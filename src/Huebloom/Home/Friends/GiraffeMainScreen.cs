using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The giraffe who paints at home: she dips her brush into two bowls, lets the colours fly, and is pleased with her picture, again and again.</summary>
public sealed class GiraffeMainScreen : HomeFriend
{
    private static readonly string[] Round = ["P_1", "P_2", "P_3", "P_4", "P_Idle", "P_Idle_2", "P_Idle_3"];

    [Part] public Skeleton GiraffeSkeleton = null!;
    [Part] public Node BoardParticleParent = null!;
    [Part] public Node Bowl1 = null!;
    [Part] public Node Bowl2 = null!;
    [Part] public Node PaintCompleteParent = null!;
    [Part] public Node Picture = null!;

    /// <summary>One appears with each colour that she throws.</summary>
    [Part("Picture/*")] public Node[] Strokes = [];
    [Part] public Clip? PaintMixSound;
    [Part] public Clip? PaintBrushInOutSound;
    [Part] public Clip? PaintDoneSound;
    [Part] public Clip? LaughSound;

    /// <summary>She is heard while she paints her first pictures, for about a minute; later only now and then, and not at all when nobody has been there for long.</summary>
    private const int HeardPictures = 2, HeardLater = 5, ChildIsGone = 180;

    private int step, pictures;

    protected override Skeleton Body => GiraffeSkeleton;

    protected override string[] Answers => ["Splash"];

    // After an answer she goes on with what she was doing.
    protected override void AfterAnimation(string ended)
    {
        if (ended == Round[step])
        {
            if (ended == "P_Idle_2") Celebrate();
            if (ended == "P_Idle_3") TakeNewSheet();
            step = (step + 1) % Round.Length;
        }
        Play(Round[step]);
    }

    protected override void OnMoment(string name)
    {
        switch (name.Split('_'))
        {
            case ["Blue", "In"]: Dip("blue", Bowl2, 16); break;
            case ["Pink", "In"]: Dip("pink", Bowl1, 20); break;
            case ["Blue", "Out"]: TakeOut("blue", Bowl2); break;
            case ["Pink", "Out"]: TakeOut("pink", Bowl1); break;
            case [var colour, "Start"]: Paint(colour); break;
            case ["Pink", "Splash"]: Spawn("tail_splash_drops", BoardParticleParent, 15, 15); break;
            case ["Laugh"]: Laugh(); break;
        }
    }

    private void Dip(string colour, Node bowl, float height)
    {
        Spawn($"colour_drop_splash_{colour}", bowl, 3, height);
        RunAnew(Stir(), nameof(Stir));
    }

    private IEnumerator<Wait> Stir()
    {
        Work(PaintBrushInOutSound);
        for (int turn = 0; turn < 2; turn++)
        {
            Work(PaintMixSound);
            yield return 1.092f;
        }
    }

    private void TakeOut(string colour, Node bowl)
    {
        Spawn($"drops_{colour}", bowl, 3, 0);
        Work(PaintBrushInOutSound);
    }

    private void Paint(string colour)
    {
        var drops = Spawn($"colour_{colour}_drops", BoardParticleParent, 0, 0);
        ParticleSpawner.ParticlePool.Despawn(drops, SecondsOfDrops(colour));
        Strokes.FirstOrDefault(stroke => !stroke.Active)?.Active = true;
    }

    private float SecondsOfDrops(string colour) => (Round[step], colour) switch
    {
        ("P_1", _) => 3.5f,
        ("P_2", "Pink") => 3,
        ("P_2", "Orange") => 3.2f,
        ("P_3", "Pink") => 3.7f,
        ("P_3", "Orange") => 2.78f,
        ("P_4", "Pink") => 2.5f,
        ("P_4", "Green") => 1.78f,
        _ => 2,
    };

    private void Celebrate()
    {
        Work(PaintDoneSound);
        Spawn("paint_complete", PaintCompleteParent, 14, 76);
    }

    private void TakeNewSheet()
    {
        pictures++;
        Picture.FadeTo(0, 0.6f).WhenDone(() =>
        {
            foreach (var stroke in Strokes) stroke.Active = false;
            Picture.Alpha = 1;
        });
    }

    private void Work(Clip? sound)
    {
        if (pictures < HeardPictures || pictures % HeardLater == 0 && World.Input.SecondsUntouched < ChildIsGone) Say(sound, SoundType.music);
    }

    private void Laugh()
    {
        Say(LaughSound);
        foreach (string colour in new[] { "pink", "yellow", "blue" }) Spawn($"colour_drop_splash_{colour}", GiraffeSkeleton.Node, 30, 90);
    }

    private static Node Spawn(string effect, Node parent, float x, float y)
    {
        var node = ParticleSpawner.Spawn(effect, parent);
        node.Position = new Vector2(x, y);
        return node;
    }
}

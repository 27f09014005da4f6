using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin announces his family or his friends, steps aside, and they slide in and wave.</summary>
public sealed class Intro_Family_Friends : Component
{
    [Part] private Node imgBg = null!;
    [Part("Pipkin")] private Skeleton _Pipkin = null!;
    [Part("Group")] private Node group = null!;
    [Part(".")] private AudioSource _pipkinAudioSrc = null!;
    [Part] public Clip? _pipkinTransition, _pipkinEntry, _intro_music_1, _intro_music_2;

    /// <summary>How he announces them.</summary>
    public string Announcement { get; set; } = "";

    /// <summary>How many seconds each of them waits for the one before, in the order of the group.</summary>
    public float[] Pauses { get; set; } = [];

    protected override void OnEnable() => Run(Introduce());

    private IEnumerator<Wait> Introduce()
    {
        float width = imgBg.Size.X;
        (imgBg.X, _Pipkin.Node.X, group.X) = (0, 0, width);
        _pipkinAudioSrc.PlayOneShot(_pipkinEntry);
        _pipkinAudioSrc.PlayOneShot(_intro_music_1);
        _Pipkin.Node.Scale = new(3);
        _Pipkin.Node.ScaleTo(1, 0.3f);
        _Pipkin.Node.MoveFrom(_Pipkin.Node.Position with { Y = -300 }, 0.3f);
        yield return 0.6f;
        _Pipkin.Do(Announcement);
        yield return 3;
        _pipkinAudioSrc.PlayOneShot(_pipkinTransition);
        foreach (var leaving in new[] { imgBg, _Pipkin.Node }) leaving.MoveXTo(-width, 0.5f);
        yield return group.MoveXTo(0, 0.5f);
        _pipkinAudioSrc.PlayOneShot(_intro_music_2);
        foreach (var (member, pause) in group.AllBelow<Skeleton>().Zip(Pauses))
        {
            if (pause > 0) yield return pause;
            member.Do("Hi_Anim");
        }
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The four friends fall from the sky one after another and dance. There are two such shows; in the second one Pipkin comes last and
/// presents what the game offers.
/// </summary>
public sealed class Intro_Video_Friends : Component
{
    [Part] private Skeleton _SpineLion = null!;
    [Part] private Skeleton _SpineDabbet = null!;
    [Part] private Skeleton _SpineWenlo = null!;
    [Part] private Skeleton _SpineFennet = null!;
    [Part("Places/*")] private Node[] places = [];
    [Part] private Node Offers = null!;
    [Part] public Clip? Intro_Video_PipkinDabbet;
    [Part] public Clip? Intro_Video_WenloFennet;
    [Part(".")] private AudioSource audioSource = null!;
    [Part("Loading")] private LoadingScreen _LoadingScreen = null!;

    /// <summary>1 or 2.</summary>
    public int videoId { get; set; } = 1;

    public IEnumerator<Wait> StartVideoAnimations()
    {
        Node.Active = true;
        audioSource.Clip = videoId == 1 ? Intro_Video_PipkinDabbet : Intro_Video_WenloFennet;
        if (videoId == 2) TakePlaces(_SpineDabbet, _SpineFennet, _SpineWenlo, _SpineLion);
        audioSource.Play();
        yield return 0.1f;
        Play(_SpineFennet, "Fn");
        Play(_SpineWenlo, "W1");
        Play(_SpineLion, "Pk");
        Play(_SpineDabbet, "Db");
        Offers.Active = videoId == 2;
        _SpineLion.Player.Completed += _ => _LoadingScreen.OnAnimationCompletes();
    }

    /// <summary>The music goes as the clouds come.</summary>
    public void FadeAway(float seconds) => audioSource.VolumeTo(0, seconds);

    private void TakePlaces(params Skeleton[] friends)
    {
        for (int i = 0; i < friends.Length; i++) friends[i].Node.Position = places[i].Position;
    }

    private void Play(Skeleton friend, string initials)
    {
        friend.Node.Active = true;
        friend.Player.Set($"New_Intro/{initials}_Intro_N{videoId}");
    }
}

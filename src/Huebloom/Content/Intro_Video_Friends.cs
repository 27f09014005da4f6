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
    [Part] private Node Friends = null!;
    [Part] private Node Offers = null!;
    [Part] public Clip? Intro_Video_PipkinDabbet;
    [Part] public Clip? Intro_Video_WenloFennet;
    [Part(".")] private AudioSource audioSource = null!;
    [Part("Loading")] private LoadingScreen _LoadingScreen = null!;

    /// <summary>Learns one of the two shows by heart, which takes a moment, so that all four begin on time.</summary>
    public void Prepare(int videoId)
    {
        bool isSecond = videoId == 2;
        audioSource.Clip = isSecond ? Intro_Video_WenloFennet : Intro_Video_PipkinDabbet;
        Offers.Active = isSecond;
        if (isSecond) TakePlaces(_SpineDabbet, _SpineFennet, _SpineWenlo, _SpineLion);
        _SpineFennet.Player.Set($"New_Intro/Fn_Intro_N{videoId}");
        _SpineWenlo.Player.Set($"New_Intro/W1_Intro_N{videoId}");
        _SpineLion.Player.Set($"New_Intro/Pk_Intro_N{videoId}");
        _SpineDabbet.Player.Set($"New_Intro/Db_Intro_N{videoId}");
        _SpineLion.Player.Completed += _ => _LoadingScreen.OnAnimationCompletes();
    }

    public IEnumerator<Wait> StartVideoAnimations()
    {
        Node.Active = true;
        audioSource.AlwaysHeard = true;
        if (UserDataManager.IsSwitchedOn("isMusicEnabled")) audioSource.Play();
        Graphic.Prepare(Friends);
        yield return 0.1f;
        Friends.Active = true;
    }

    /// <summary>The music goes as the clouds come.</summary>
    public void FadeAway(float seconds) => audioSource.VolumeTo(0, seconds);

    private void TakePlaces(params Skeleton[] friends)
    {
        for (int i = 0; i < friends.Length; i++) friends[i].Node.Position = places[i].Position;
    }
}

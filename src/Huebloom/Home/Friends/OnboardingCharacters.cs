using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin or Dabbet on the first page of the first help: shows the page, cheers, rests for a while, and begins again.</summary>
public sealed class OnboardingCharacters : Component
{
    private static readonly string[] PipkinShow =
    [
        "500minllion/Pk_N_500M_Point", "500minllion/Pk_N_500M_Point_Loop", "500minllion/Pk_N_500M_Point_R", "500minllion/Pk_N_Yeah",
        "500minllion/Pk_N_Yeah", "500minllion/Pk_N_Yeah_R", "Intro/Idle",
    ];

    private static readonly string[] DabbetShow =
    [
        "500minllion/Db_N_500M_Point_Flip", "500minllion/Db_N_500M_Point_Loop_Flip", "500minllion/Db_N_500M_Point_R_Flip",
        "500minllion/Db_N_Yeah_Flip", "500minllion/Db_N_Yeah_Flip", "500minllion/Db_N_Yeah_R_Flip", "500minllion/Db_N_500M_Idle",
    ];

    [Part(".")] private Skeleton skeletonAnimation = null!;

    private Clip? yeah, laugh;
    private int idleCount;

    /// <summary>Otherwise it is Dabbet.</summary>
    public bool isPipkin { get; set; }

    private string[] Show => isPipkin ? PipkinShow : DabbetShow;

    protected override void OnCreate()
    {
        string owner = $"{nameof(OnboardingCharacters)} ({(isPipkin ? "Pipkin" : "Dabbet")})";
        (yeah, laugh) = (World.Clips.For(owner, nameof(yeah)), World.Clips.For(owner, nameof(laugh)));
        var player = skeletonAnimation.Player;
        player.Started += playing => { if (playing.Name == Show[0]) Say(yeah); };
        player.Completed += playing => AfterAnimation(playing.Name);
        player.Reached += (_, moment) => { if (moment == "Scale") Grow(); };
    }

    public void AnimationSequence()
    {
        idleCount = 0;
        skeletonAnimation.Player.Set(Show[0]);
        foreach (string next in Show[1..]) skeletonAnimation.Player.Queue(next, loop: next == Show[^1]);
    }

    private void AfterAnimation(string ended)
    {
        if (ended == Show[2]) Say(laugh);
        if (ended == Show[^1] && idleCount++ > 2) AnimationSequence();
    }

    private void Grow()
    {
        if (Node.Parent is { } place) Sequence.Of(place, () => place.ScaleTo(1.1f, 0.25f).Ease(Ease.Linear), () => place.ScaleTo(1, 0.25f).Ease(Ease.Linear).After(1));
    }

    private static void Say(Clip? clip) => AudioManager.Play(clip);
}

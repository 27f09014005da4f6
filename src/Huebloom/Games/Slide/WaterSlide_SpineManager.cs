using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// One of the friends at the slide. What a friend does one after another is told in content/moves/routines-water-slide.tsv;
/// this says what is heard and sprayed along with it.
/// </summary>
public sealed class WaterSlide_SpineManager : Component
{
    /// <summary>The surface of the water, from the feet of somebody who swims.</summary>
    private const float Depth = 58;

    private const float HopHeight = 16;
    private const int Hops = 3;
    private static readonly Vector2 Beside = new(62, 6);

    [Part] private Skeleton Body = null!;
    [Part] private Mask AboveWater = null!;
    [Part] private Node Ripple = null!;

    private WaterSlide_MainPanel Panel => Node.GetAbove<WaterSlide_MainPanel>()!;

    /// <summary>Pipkin or Dabbet, who have more to say than the others.</summary>
    public bool IsTalker => Node.Name is "Pipkin" or "Dabbet";

    /// <summary>Sliding, or down in the pool already.</summary>
    public bool IsDown => WaterPlaceId > 0;

    /// <summary>Not before the first laugh in the water is over.</summary>
    public bool IsSliding { get; private set; }

    /// <summary>Who came first into the pool has 1; 0 is still on the tower.</summary>
    public int WaterPlaceId { get; private set; }

    protected override void OnCreate()
    {
        Body.Routines.Rename = Rename;
        Body.Player.Reached += (_, cue) => OnCue(cue);
    }

    /// <summary>Waits at the ladder in the tower, where nobody is seen.</summary>
    public void PutBack(Vector2 ladder)
    {
        World.Tweens.Stop(Node);
        World.Tweens.Stop(Body.Node);
        (Node.Position, Node.Scale, Node.Active, Body.Node.Y) = (ladder, Vector2.One, false, 0);
        (AboveWater.Enabled, Ripple.Active, WaterPlaceId, IsSliding) = (false, false, 0, false);
    }

    /// <summary>Climbs up in the tower, then hops aside. Without any time it is there already.</summary>
    public IEnumerator<Wait> Climb(Vector2 place, float seconds, float after, string rest, int order)
    {
        (Node.Active, Node.Order) = (true, order);
        Rest(rest);
        if (seconds == 0)
        {
            Node.Position = place;
            yield break;
        }
        yield return after;
        yield return Node.MoveYTo(place.Y, seconds);
        Body.Node.MoveYTo(HopHeight, seconds / Hops / 2).Yoyo(Hops * 2);
        yield return Node.MoveXTo(place.X, seconds).Ease(Ease.Linear);
    }

    /// <summary>What is done from now on when nothing else is asked.</summary>
    public void Rest(string routine)
    {
        Body.Routines.RestsIn = routine;
        Body.Do(routine);
    }

    /// <summary>The child is busy: no need to draw its attention.</summary>
    public void BePatient()
    {
        if (Body.Routines.Current == Body.Routines.RestsIn) Body.Routines.StartOver();
    }

    public void Do(string routine) => Body.Do(routine);

    public void SayNo()
    {
        AudioManager.Play(AssetDeliveryGoogleController.LoadAudioFromAssetBundle(Node.Name + "_NoNo"));
        Do("Saying_No_Pool");
    }

    /// <summary>Jumps for joy, slides, and laughs in the water.</summary>
    public void Slide(int waterPlace)
    {
        (WaterPlaceId, IsSliding) = (waterPlace, true);
        Body.Routines.RestsIn = "In the pool";
        Do("Slide");
    }

    /// <summary>Flies off the end of the slide.</summary>
    public void Dive(float seconds) => Body.Node.MoveYTo(-Depth, seconds).Ease(Ease.InQuad);

    /// <summary>Reaches the water, which hides what is below it from now on.</summary>
    public void Splash()
    {
        AboveWater.Enabled = Ripple.Active = true;
        foreach (string effect in new[] { "Water_Splash_New", "Wave_Water" }) ParticleSpawner.Spawn(effect, Node);
        Play("Jump_Into_Water");
    }

    /// <summary>Laughs along with another one who has just come down.</summary>
    public void LaughAlong() => Do(WaterPlaceId == 1 ? "Idle_Laugh_Left" : "Idle_Laugh_Right");

    /// <summary>Answers somebody on the tower. Ends when it was heard.</summary>
    public Wait SayHiBack()
    {
        Do("Front_Hi_Friend_Pool2");
        return Play(Node.Name + "_Hi");
    }

    public void WaveLaughing()
    {
        Play("laugh_" + Node.Name);
        Do("Wave");
    }

    /// <summary>The level is done: from now on there is waving until the next one.</summary>
    public void WaveForMore()
    {
        Body.Routines.RestsIn = "Once more";
        Do("Wave");
    }

    private string Rename(string animation) => animation switch
    {
        "Front_Hi_Pool" when Panel.Swimmers.Any() => "Front_Hi_Friend_Pool",
        "Idle_Laugh" when WaterPlaceId > 1 => "Idle_Laugh_Right",
        _ => animation,
    };

    private void OnCue(string cue)
    {
        switch (cue)
        {
            case "Hello": Panel.SayHello(this); break;
            case "Hi": Panel.SayHi(this); break;
            case "Look down": Panel.WaveUp(); break;
            case "First laugh": LaughFirst(); break;
            case "Fun": SayHowItWas(); break;
            case "Wave again": if (WaterPlaceId == 1) Panel.WaveAgain(); break;
            case "Drops": Spray(-1); Spray(1); break;
            case "Play_Audio_Right": Spray(-1); break;
            case "Play_Audio_Left": Spray(1); break;
            case "Wheeeeeee": Play($"{cue}_{Node.Name}{(IsTalker && World.Random.Next(2) == 1 ? "1" : "")}"); break;
            case "Happy_Jump": Play($"{cue}_{Node.Name}"); break;
        }
    }

    private void LaughFirst()
    {
        Play("laugh_" + Node.Name);
        Panel.LaughAlong();
    }

    private void SayHowItWas()
    {
        IsSliding = false;
        if (!IsTalker) Narrator.Praise("Wow_" + Node.Name);
        else if (LocaleManager.IsEnglish) Narrator.Praise(Panel.LevelCount % 2 == 0 ? $"Its_so_much_fun_{Node.Name}" : $"I_m_having_so_much_fun_{Node.Name}");
    }

    private void Spray(int side)
    {
        var drops = ParticleSpawner.Spawn("Character_Happy_Water_Drops", Node);
        drops.Position = Beside with { X = side * Beside.X };
    }

    // Ends with the clip.
    private static Wait Play(string name)
    {
        var clip = World.Clips.For(nameof(WaterSlide_SpineManager), name);
        AudioManager.Play(clip);
        return clip?.Length ?? 0;
    }
}

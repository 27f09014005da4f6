/*
 * Turns a touch on one of Pipkin's zones into a reaction, chosen from the zone's name and the
 * reactions played before. OnTouch passes the zone on only while input is allowed;
 * CallAnimationClip looks up the answer, records it, may lock input for the seconds given and
 * plays it. The record holds reactions, not zones, so a special answer breaks a run of plain ones.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin is ticklish: he answers each touch on his face, paws, legs and tummy, and when it is always the same place he makes more of it.</summary>
public sealed class PipkinTouchController : Component
{
    private const string Zone = "Ray_";

    [Part("Pipkin")] private Skeleton pipkin = null!;
    private readonly List<string> lstPlayedAnim = [];

    private string Last => lstPlayedAnim.LastOrDefault() ?? "";

    private void OnTouch(Touch finger)
    {
        if (InputController.canInput && finger.Hit is { } zone) CallAnimationClip(zone.Name);
    }

    public void CallAnimationClip(string clipName)
    {
        World.Keys.Set("PipkinTouch", 1);
        var (reaction, seconds) = AnswerTo(clipName);
        // Added only after AnswerTo has looked back, so Last there still means the touch before.
        lstPlayedAnim.Add(reaction);
        if (seconds > 0) InputController.Instance.DisableInputForDelay(seconds);
        pipkin.Do(reaction);
    }

    /// <summary>What he does, and how long he wants to do it in peace.</summary>
    private (string Reaction, float Seconds) AnswerTo(string zone) => zone switch
    {
        "Ray_Tummy" when Last == "Touch_Tummy1" => ("Touch_Tummy4", 0),
        "Ray_Tummy" when Last == "Touch_Tummy4" => (World.Random.Next(2) == 0 ? "Touch_Tummy3" : "Saying_No_2", 1.5f),
        "Ray_Tummy" => ("Touch_Tummy1", 0),
        "Ray_Left_Leg" when Last == "Touch_Left_Leg_Jump" => ("Touch_left_Leg2", 2.5f),
        "Ray_Right_Leg" when Last == "Touch_Right_Leg_Jump" => ("Touch_Right_Leg2", 2.5f),
        "Ray_Left_Leg" or "Ray_Right_Leg" when WasThreeTimes(ReactionOf(zone)) => (ReactionOf(zone) + "_Jump", 0),
        "Ray_Left_Hand" when WasThreeTimes("Touch_Left_Hand") => ("Saying_No_1", 0.8f),
        "Ray_Right_Hand" when WasThreeTimes("Touch_Right_Hand") => ("Saying_No", 0.8f),
        "Ray_Face_Left" or "Ray_Face_Right" or "Ray_Face_Mid" when WasThreeTimes("Touch_Face_Left", "Touch_Face_Right", "Touch_Face_Mid") => ("Touch_Face_Fun", 2.6f),
        _ => (ReactionOf(zone), 0),
    };

    private static string ReactionOf(string zone) => zone.Replace(Zone, "Touch_");

    /// <summary>
    /// Looks at earlier touches only: after three of Touch_Left_Hand the fourth gives Saying_No_1,
    /// and the count starts over. With several names any mix of them counts.
    /// </summary>
    private bool WasThreeTimes(params string[] reactions) => lstPlayedAnim.Count >= 3 && lstPlayedAnim.TakeLast(3).All(reactions.Contains);
}

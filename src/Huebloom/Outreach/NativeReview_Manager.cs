using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks grown-ups for a rating, where there is a store to give it in.</summary>
public sealed class NativeReview_Manager : Singleton<NativeReview_Manager>
{
    /// <summary>The launch at which the rating popup first comes by itself.</summary>
    public const int AutoLaunchStarRatingLaunchCount = 3;

    /// <summary>How many launches later it comes to people who did not like the game before.</summary>
    public const int AutoLaunchStarRatingLaunchCountIncrement_OldUser = 7;

    /// <summary>The first version that asks for ratings as it does now.</summary>
    public const int NewReviewFlowIntegratedVersionCode = 33;

    public static bool IsRateUsFlowEnable => World.Keys.GetInt("IsRateUsFlowEnable") == 1 && !World.Device.IsCarDisplay;
}

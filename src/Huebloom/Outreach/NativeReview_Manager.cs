using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Leads people who like the game to the page on which it can be rated. No store is around this game that could ask inside of it,
/// so whoever presses nothing isn't disturbed; in India a popup asks instead.
/// </summary>
public sealed class NativeReview_Manager : Singleton<NativeReview_Manager>
{
    /// <summary>The launch at which the rating popup first comes by itself.</summary>
    public const int AutoLaunchStarRatingLaunchCount = 3;

    /// <summary>How many launches later it comes to people who did not like the game before.</summary>
    public const int AutoLaunchStarRatingLaunchCountIncrement_OldUser = 7;

    /// <summary>The first version that asks for ratings as it does now.</summary>
    public const int NewReviewFlowIntegratedVersionCode = 33;

    /// <summary>Keys of the device: 1 while it is time to ask for a review, and 1 once it was asked for.</summary>
    public const string IsDue = "ShouldShowNativeReview", IsOver = "IsReviewFlowCompleted";

    private const float LockOfQuestion = 1;

    public static bool IsRateUsFlowEnable => World.Keys.GetInt("IsRateUsFlowEnable") == 1 && !World.Device.IsCarDisplay;

    public static bool IsReviewFlowCompleted => World.Keys.GetInt(IsOver) == 1;

    public static bool IsInIndia => ShopController.detectedCountryCode == "IN";

    /// <summary>It is time for the popup that asks for a review.</summary>
    public static bool IsPopupDue => IsInIndia && !IsReviewFlowCompleted && World.Keys.GetInt(IsDue) == 1;

    /// <summary>Somebody has looked at the story of the game for a while: it is time for a review.</summary>
    public static void BecomeDue()
    {
        if (!IsReviewFlowCompleted && !IsInIndia) World.Keys.Set(IsDue, 1);
    }

    /// <param name="isFromButtonClick">Somebody wants to rate the game: the page opens.</param>
    public void DisplayReviewConditions(float delay, bool isFromButtonClick)
    {
        if (!IsRateUsFlowEnable || !Addresses.Has("rating") || World.Keys.GetInt(IsDue) != 1 || !(isFromButtonClick || IsPopupDue)) return;
        InputController.Instance.DisableInputForDelay(LockOfQuestion);
        World.Keys.Set(IsOver, 1);
        if (isFromButtonClick) CallAnew(StackManager.Instance.OpenRateUS, delay);
        else StackManager.Instance.SpawnUIScreen("RateForGame");
    }
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks grown-ups for a rating, where there is a store to give it in.</summary>
public sealed class NativeReview_Manager : Singleton<NativeReview_Manager>
{
    public static bool IsRateUsFlowEnable => World.Keys.GetInt("IsRateUsFlowEnable") == 1 && !World.Device.IsCarDisplay;
}

using Huebloom.Drive;

namespace Huebloom.Tests.Rewards;

/// <summary>Touches one of the three stamps.</summary>
internal sealed class StampCollectionChild : Child<StampCollection>
{
    public override Gesture? Next() => Seen<Stamp>().LastOrDefault() is { } stamp ? Gesture.Touch(stamp) : null;
}

using System.Numerics;

namespace Huebloom;

/// <summary>Where the cards of a view lie, so that few as well as many fill the page.</summary>
public static class CardPlaces
{
    private const float SingleRow = -225, UpperRow = -116, RowHeight = 226;
    private const int MostInRow = 5;

    // For one card, two, ... ten: how far from the left each card of the upper and of the lower row lies.
    private static readonly (float[] Upper, float[] Lower)[] Rows =
    [
        ([410], []),
        ([280, 480], []),
        ([250, 445, 640], []),
        ([344, 539], [344, 539]),
        ([247, 442, 637], [344, 539]),
        ([247, 442, 637], [247, 442, 637]),
        ([150, 345, 540, 735], [247, 442, 637]),
        ([150, 345, 540, 735], [150, 345, 540, 735]),
        ([-45, 150, 345, 540, 735], [52, 247, 442, 637]),
        ([-45, 150, 345, 540, 735], [-45, 150, 345, 540, 735]),
    ];

    /// <summary>How far from the left the middle of so many cards lies.</summary>
    public static float MiddleOf(int count)
    {
        var upper = Rows[Math.Clamp(count, 1, Rows.Length) - 1].Upper;
        return (upper[0] + upper[^1]) / 2;
    }

    /// <summary>The place of a card, counted from 0, when so many are shown. More than ten go on in further rows.</summary>
    public static Vector2 Of(int card, int count)
    {
        var (upper, lower) = Rows[Math.Clamp(count, 1, Rows.Length) - 1];
        if (lower.Length == 0) return new Vector2(upper[card], SingleRow);
        if (card < upper.Length) return new Vector2(upper[card], UpperRow);
        int below = card - upper.Length;
        return new Vector2(lower[below % MostInRow], UpperRow - RowHeight * (1 + below / MostInRow));
    }
}

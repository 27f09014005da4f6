using Huebloom.Engine;

namespace Huebloom;

/// <summary>How a game goes from one level to the next, as far as games differ in it.</summary>
public sealed record LevelEnd
{
    /// <summary>After how many levels a show, a reward or one of Pipkin's games comes.</summary>
    public int LevelsToReward { get; init; } = 3;

    /// <summary>What comes is a sticker or a stamp, in turn.</summary>
    public bool OnlyStickersAndStamps { get; init; }

    /// <summary>Seconds without input from Next on. None: until the new board lets the child in.</summary>
    public float? Lock { get; init; }

    /// <summary>A certificate that is complete is handed over before anything else comes.</summary>
    public bool HandsOverCertificate { get; init; } = true;

    /// <summary>What Pipkin does while one board goes and the next one comes.</summary>
    public Action<GamePlay_Lion>? Show { get; init; } = static lion => lion.LionTransation();

    /// <summary>Seconds that he has for himself before the next one comes.</summary>
    public float ShowBeforeBoard { get; init; } = 0.7f;
}

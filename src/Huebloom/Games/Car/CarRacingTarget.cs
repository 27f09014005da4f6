using Huebloom.Engine;

namespace Huebloom;

/// <summary>What a level asks for: a shape or a colour.</summary>
/// <param name="Name">At once that of the narrator's clip.</param>
/// <param name="IsShape">Otherwise a colour.</param>
public sealed record CarRacingTarget(string Name, bool IsShape)
{
    /// <summary>Funny things that a child could take for it; they stay away meanwhile.</summary>
    public string[] Alike { get; init; } = [];

    /// <summary>The thing on the road that shows it.</summary>
    public string Template => IsShape ? $"Shape_{Name}" : $"Colour_{Name}";

    /// <summary>Shown in the thought bubble and on the progress bar.</summary>
    public Picture? Picture => World.Current.Pictures.Get(IsShape ? $"objects/action/Face_{Name}" : $"particles/splash-{Name}");
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>What stands behind the boards of a game.</summary>
public enum GameBackground { Meadow, Clouds, Own }

/// <summary>
/// What is around a screen that takes the place of home, such as a game. Its template says it:
/// <c>&lt;Surroundings Background="Clouds" Music="music/car" /&gt;</c>. A screen without it opens in front of what is there.
/// </summary>
public sealed class Surroundings : Component
{
    private static readonly Shared<Surroundings?> present = new((Surroundings?)null);

    public GameBackground Background { get; set; }

    /// <summary>Plays while the screen is there; none: the tune of all games.</summary>
    public Clip? Music { get; set; }

    /// <summary>Plays when a level is done; none: as in other games.</summary>
    public Clip? DoneMusic { get; set; }

    /// <summary>The canvas is 1136 x 640 whatever the window's shape.</summary>
    public bool FixedCanvas { get; set; }

    /// <summary>Pipkin stands where the game puts him, not beside the board.</summary>
    public bool PlacesPipkin { get; set; }

    /// <summary>Those of the game or place where the child is; none at home.</summary>
    public static Surroundings? Present => present.Value.Alive() ? present.Value : null;

    /// <summary>Those that a screen will have, before it is opened.</summary>
    public static Surroundings? Of(string screen) => Template.Peek<Surroundings>(StackManager.TemplateOf(screen));

    protected override void OnEnable() => present.Value = this;

    protected override void OnDisable()
    {
        if (present.Value == this) present.Value = null;
    }

    /// <summary>Home goes, and the background comes.</summary>
    internal void TakeThePlaceOfHome(string screenName)
    {
        var ui = GameUIController.Instance;
        if (Background == GameBackground.Meadow) ui.DisableMainMenu(true);
        else ui.DisableMainMenuForNewMode(Background == GameBackground.Clouds, screenName);
    }
}

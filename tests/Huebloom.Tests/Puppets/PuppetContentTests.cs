/*
 * Loads the game's content and checks that each animation listed for a role points at an existing
 * move, and that moves and character drawings load without an entry in the journal.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Puppets;

public class PuppetContentTests
{
    [Fact]
    public void Every_named_animation_has_a_move_and_everything_can_be_read()
    {
        using var game = new World(new WorldSettings { DataFolder = Path.GetTempPath(), ContentFolder = Options.FindContent() });
        var cast = PuppetCast.Current;
        var missing = cast.Animations.Roles.SelectMany(role => cast.Animations.Of(role).Where(animation => !cast.Moves.Names.Contains(animation.Move)).Select(animation => $"{role}: {animation.Name}"));
        Assert.Empty(missing);
        foreach (string name in cast.Moves.Names.ToList()) cast.Moves.Find(name);
        foreach (string path in game.Content.Below("pictures/characters", ".svg")) cast.Drawing(Path.GetFileName(path));
        // What Find and Drawing return is dropped above, so a file that cannot be read shows only
        // here.
        Assert.Empty(game.Journal.Troubles);
    }
}

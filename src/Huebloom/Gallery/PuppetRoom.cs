/*
 * Plays the animations of the cast on one puppet, in a loop. Things joins role and animation with
 * ": ", and Show cuts them apart again at the first ": ". Both the casting and the maker choose
 * players through the dropdown, and likedIn tells the two apart: it holds the role for which the
 * maker picked someone.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Every named animation of every role, played by who plays it in the game, or by whomever one likes.</summary>
public sealed class PuppetRoom : GalleryRoom
{
    private const string Of = ": ", Drawings = "pictures/";

    [Part] private Skeleton Puppet = null!;
    [Part] private Dropdown Who = null!;

    private string? likedIn;

    private static PuppetCast Cast => PuppetCast.Current;

    public override IEnumerable<string> Things =>
        from role in Cast.Animations.Roles
        from animation in Cast.Animations.Of(role)
        select role + Of + animation.Name;

    protected override void OnStart()
    {
        Who.Options = [.. World.Content.Below("pictures/characters", ".svg").Select(Path.GetFileName)!, .. Toys];
        Choose("pipkin");
    }

    public override string Show(string thing)
    {
        string role = thing[..thing.IndexOf(Of, StringComparison.Ordinal)], name = thing[(role.Length + Of.Length)..];
        var animation = Cast.Animation(role, name);
        string[] players = Casting.For(role, name);
        // The puppet stays if the maker picked it for this role or if the casting names it.
        // Otherwise the first player of the casting takes over.
        if (likedIn != role && !players.Contains(Puppet.Character)) Choose(players[0]);
        Puppet.Role = role;
        double length = Puppet.Player.Set(name, loop: true).Length;
        return $"{thing}   {animation.Move}   {length:0.0} s   {string.Join("  ", animation.Events.Select(moment => $"{moment.At}:{moment.Name}"))}";
    }

    /// <summary>
    /// Keeps what follows "pictures/", so that a drawing in a pack is named like one outside it:
    /// packs/a/pictures/objects/ball becomes objects/ball.
    /// </summary>
    private IEnumerable<string> Toys =>
        from path in World.Content.Below("pictures", ".svg").Concat(World.Content.Below("packs", ".svg"))
        let drawing = path[(path.IndexOf(Drawings, StringComparison.Ordinal) + Drawings.Length)..]
        where drawing.StartsWith("objects/", StringComparison.Ordinal) && File.ReadAllText(World.Content.Find(path, ".svg")!).Contains("data-joint")
        select drawing;

    private void Choose(string name)
    {
        Who.Value = Who.Options.ToList().IndexOf(name);
        // Cleared after the value is set, so that a choice made here does not pass for the maker's
        // own.
        likedIn = null;
    }

    // Whom a maker picks stays for the whole role.
    private void OnWho()
    {
        Puppet.Character = Who.Options[Who.Value];
        likedIn = Puppet.Role;
    }
}

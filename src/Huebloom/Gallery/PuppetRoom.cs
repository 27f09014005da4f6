using Huebloom.Engine;

namespace Huebloom;

/// <summary>Every named animation of every role, played by whomever one likes.</summary>
public sealed class PuppetRoom : GalleryRoom
{
    private const string Of = ": ";

    /// <summary>How the names of a friend's own animations begin.</summary>
    private static readonly (string Mark, string Friend)[] Friends = [("Pk_", "pipkin"), ("Db_", "dabbet"), ("Fn_", "fennett"), ("W1_", "wenlo")];

    [Part] private Skeleton Puppet = null!;
    [Part] private Dropdown Who = null!;

    private static PuppetCast Cast => PuppetCast.Current;

    public override IEnumerable<string> Things =>
        from role in Cast.Animations.Roles
        from animation in Cast.Animations.Of(role)
        select role + Of + animation.Name;

    protected override void OnStart()
    {
        Who.Options =
        [
            .. World.Content.Below("pictures/characters", ".svg").Select(Path.GetFileName)!,
            .. World.Content.Below("pictures/objects", ".svg").Where(IsMoving).Select(path => path["pictures/".Length..]),
        ];
        Choose("pipkin");
    }

    public override string Show(string thing)
    {
        string role = thing[..thing.IndexOf(Of)], name = thing[(role.Length + Of.Length)..];
        var animation = Cast.Animation(role, name);
        if (Friends.FirstOrDefault(friend => name.Contains(friend.Mark)).Friend is { } own) Choose(own);
        Puppet.Role = role;
        double length = Puppet.Player.Set(name, loop: true).Length;
        return $"{thing}   {animation.Move}   {length:0.0} s   {string.Join("  ", animation.Events.Select(moment => $"{moment.At}:{moment.Name}"))}";
    }

    private void Choose(string name) => Who.Value = Who.Options.ToList().IndexOf(name);

    private void OnWho() => Puppet.Character = Who.Options[Who.Value];

    private bool IsMoving(string drawing) => File.ReadAllText(World.Content.Find(drawing, ".svg")!).Contains("data-joint");
}

/*
 * Lists the effects named in resources/Effects.xml for the gallery and spawns the chosen one under
 * this node. The room keeps one effect at a time: Show destroys the last before it spawns the
 * next, and OnDisable destroys the one that is left.
 */
using System.Numerics;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Every effect. Trails follow something that goes round.</summary>
public sealed class EffectRoom : GalleryRoom, IEachFrame
{
    private const float Round = 130;
    private static readonly string[] Colours = ["Red", "Yellow", "Green", "Blue", "White"];

    private Node effect = Node.Nothing;

    /// <summary>
    /// A name with {colour} becomes five things, so "x_{colour}" gives x_Red, x_Yellow, x_Green,
    /// x_Blue and x_White.
    /// </summary>
    public override IEnumerable<string> Things =>
        from template in XElement.Load(World.Content.Find("resources/Effects", ".xml")!).Elements()
        let name = template.Attribute("name")!.Value
        from thing in name.Contains("{colour}") ? Colours.Select(colour => name.Replace("{colour}", colour)) : [name]
        select thing;

    public override string Show(string thing)
    {
        effect.Destroy();
        effect = ParticleSpawner.Spawn(thing, Node);
        return thing;
    }

    public void EachFrame()
    {
        if (effect.Parent == Node && effect.Name.Contains("trail")) effect.Position = Round * new Vector2(MathF.Cos((float)World.Clock.Now * 3), MathF.Sin((float)World.Clock.Now * 3));
    }

    protected override void OnDisable() => effect.Destroy();
}

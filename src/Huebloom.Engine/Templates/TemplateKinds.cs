/*
 * Holds the two tables by which Template turns element names into components: kinds of objects
 * lead to factories, component names to classes. The static constructor fills the second table
 * from the engine's own assembly; Add and AddClasses extend them, and a later entry replaces an
 * earlier one of the same name. Gate guards both tables, for reading as well as writing.
 */
using System.Reflection;

namespace Huebloom.Engine;

/// <summary>What the elements of a template stand for: small letters are kinds of objects, capitals are component classes.</summary>
public static class TemplateKinds
{
    /// <summary>
    /// The order inside an array matters: Template adds the components in this order.
    /// </summary>
    private static readonly Dictionary<string, Func<Component[]>> Objects = new()
    {
        ["object"] = () => [],
        ["image"] = () => [new Image()],
        ["raw-image"] = () => [new RawImage()],
        ["text"] = () => [new Label()],
        ["puppet"] = () => [new Skeleton()],
        ["area"] = () => [new TouchArea()],
        ["button"] = () => [new Image(), new Button()],
        ["toggle"] = () => [new Toggle()],
        ["field"] = () => [new Image(), new Mask(), new TextField()],
        ["dropdown"] = () => [new Image(), new Dropdown()],
        ["slider"] = () => [new Slider()],
        ["scrollbar"] = () => [new Scrollbar()],
        ["scroll"] = () => [new TouchArea(), new Mask(), new ScrollView()],
        ["pages"] = () => [new TouchArea(), new Mask(), new PagedList()],
        ["row"] = () => [new RowLayout()],
        ["column"] = () => [new ColumnLayout()],
        ["grid"] = () => [new GridLayout()],
        ["particles"] = () => [new ParticleEmitter()],
    };
    private static readonly Dictionary<string, Type> Classes = [];
    private static readonly Lock Gate = new();

    /// <summary>
    /// Field initializers run before this body, so Classes and Gate exist when AddClasses needs
    /// them.
    /// </summary>
    static TemplateKinds() => AddClasses(typeof(TemplateKinds).Assembly);

    /// <summary>A kind of object and the components that it comes with.</summary>
    public static void Add(string element, Func<Component[]> components)
    {
        lock (Gate) Objects[element] = components;
    }

    /// <summary>Makes the components of an assembly known by their class names.</summary>
    public static void AddClasses(Assembly assembly)
    {
        lock (Gate)
        {
            // Class creates these by Activator without arguments, so abstract, open generic and
            // constructor-bound classes are left out. The key is the bare class name: the same
            // name in another namespace takes its place.
            foreach (var type in assembly.GetTypes())
                if (type is { IsAbstract: false, IsGenericType: false } && type.IsSubclassOf(typeof(Component)) && type.GetConstructor(Type.EmptyTypes) != null)
                    Classes[type.Name] = type;
        }
    }

    /// <summary>
    /// An empty array is a known kind without components, such as "object"; null is an unknown
    /// kind, which Template logs.
    /// </summary>
    internal static Component[]? ObjectParts(string element)
    {
        lock (Gate) return Objects.GetValueOrDefault(element)?.Invoke();
    }

    internal static Component? Class(string name)
    {
        lock (Gate) return Classes.TryGetValue(name, out var type) ? (Component)Activator.CreateInstance(type)! : null;
    }
}

/*
 * Lists by reflection the fields and properties that templates and part binding may write on a
 * component class, and keeps the list for later calls. Of hands out the list shared by a class;
 * its constructor sends the candidates through Add, then picks Parts and Handlers from those kept.
 * A Member holds no component: Get and Set take it as their first argument, so one list serves all
 * objects of the class.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Huebloom.Engine;

/// <summary>The fields and properties of a component that a template can set, by name, whatever the letter case.</summary>
internal sealed class Members
{
    private static readonly ConcurrentDictionary<Type, Members> Known = new();
    private readonly Dictionary<string, Member> byName = new(StringComparer.OrdinalIgnoreCase);

    private Members(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Reflection leaves out a base class's private members unless that class itself is asked,
        // hence level by level. Derived classes come first, so their members win in TryAdd over
        // base members of the same name.
        for (Type? level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            foreach (var field in level.GetFields(own))
                Add(field, field.FieldType, field.IsPublic, field.GetValue, field.SetValue);
            foreach (var property in level.GetProperties(own))
                if (property.SetMethod != null && property.GetIndexParameters().Length == 0)
                    Add(property, property.PropertyType, property.SetMethod.IsPublic, property.GetValue, property.SetValue);
        }
        Parts = byName.Values.Where(member => member.Part != null).ToArray();
        Handlers = byName.Values.Where(member => member.Type == typeof(Handler)).ToArray();
    }

    public IEnumerable<Member> All => byName.Values;

    public IReadOnlyList<Member> Parts { get; }

    public IReadOnlyList<Member> Handlers { get; }

    public static Members Of(Type type) => Known.GetOrAdd(type, static type => new Members(type));

    public Member? Find(string name) => byName.GetValueOrDefault(name);

    private void Add(MemberInfo info, Type type, bool isPublic, Func<object?, object?> get, Action<object?, object?> set)
    {
        var part = info.GetCustomAttribute<PartAttribute>();
        // A property counts as public by its setter; other members need a PartAttribute to get in.
        if (isPublic || part != null) byName.TryAdd(info.Name, new Member(info.Name, type, part, get, set));
    }

    internal sealed record Member(string Name, Type Type, PartAttribute? Part, Func<object?, object?> Get, Action<object?, object?> Set);
}

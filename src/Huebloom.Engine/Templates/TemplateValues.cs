/*
 * Turns attribute texts into typed values for Template, which sets them on nodes and components.
 * Read is the general way in: it tries the Readers table, then enums, then arrays and lists, whose
 * items go through Read again. Number, Point and Colour serve both the table and direct callers.
 * Numbers are read with the invariant culture, so the player's system settings don't change them.
 * A text that doesn't fit mostly ends in a FormatException, ArgumentException or
 * OverflowException, which Template logs with the line.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Turns the texts of a template into numbers, places, colours and whatever else a field may hold.</summary>
public static class TemplateValues
{
    /// <summary>
    /// For Vector3, "1 2" gives (1, 2, 0) and "2" gives (2, 2, 2). For Vector4, "1 2 3" matches no
    /// pattern and fails in Number.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object?>> Readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(int)] = text => int.Parse(text, CultureInfo.InvariantCulture),
        [typeof(float)] = text => Number(text),
        [typeof(double)] = text => (double)Number(text),
        [typeof(bool)] = text => bool.Parse(text),
        [typeof(Vector2)] = text => Point(text),
        [typeof(Vector3)] = text => Numbers(text) is [var x, var y, .. var rest] ? new Vector3(x, y, rest is [var z] ? z : 0) : new Vector3(Number(text)),
        [typeof(Vector4)] = text => Numbers(text) is [var x, var y, var z, var w] ? new Vector4(x, y, z, w) : new Vector4(Number(text)),
        [typeof(SKColor)] = text => Colour(text),
        [typeof(Clip)] = text => World.Current.Clips.Find(text),
        [typeof(Picture)] = text => World.Current.Pictures.Get(text),
    };

    /// <summary>Teaches templates another kind of value, such as pictures by their path.</summary>
    public static void Add<T>(Func<string, T?> read) => Readers[typeof(T)] = text => read(text);

    public static object? Read(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // The table comes before the general rules, so a reader given to Add also decides for an
        // enum, array or list type.
        if (Readers.TryGetValue(type, out var read)) return read(text);
        if (type.IsEnum) return Enum.Parse(type, text, ignoreCase: true);
        var item = type.IsArray ? type.GetElementType()! : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
        if (item == null) throw new FormatException($"a template can't set a {type.Name}");
        // As Vector2[], "1 2; 3" becomes (1, 2) and (3, 3). Empty pieces are dropped, so a closing
        // semicolon adds no item.
        var items = text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(one => Read(one, item)).ToArray();
        if (!type.IsArray)
        {
            var list = (System.Collections.IList)Activator.CreateInstance(type)!;
            foreach (object? one in items) list.Add(one);
            return list;
        }
        // The items are boxed in an object[], which a field of type float[] would refuse; this
        // array has the exact item type.
        var array = Array.CreateInstance(item, items.Length);
        for (int i = 0; i < items.Length; i++) array.SetValue(items[i], i);
        return array;
    }

    public static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>"3" is 3 in both directions.</summary>
    public static Vector2 Point(string text) => Numbers(text) is [var x, var y] ? new Vector2(x, y) : new Vector2(Number(text));

    /// <summary>"#RRGGBB", or "#RRGGBB 0.5" with an alpha.</summary>
    public static SKColor Colour(string text)
    {
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var colour = SKColor.Parse(parts[0]);
        // "#FF8000 0.5" gives 127.5, rounded to alpha 128.
        return parts.Length > 1 ? colour.WithAlpha((byte)MathF.Round(Number(parts[1]) * 255)) : colour;
    }

    private static float[] Numbers(string text) =>
        text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Number).ToArray();
}

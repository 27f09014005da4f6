using System.Globalization;
using System.Text.Json;

namespace Huebloom.Engine;

/// <summary>Small values that belong to the device, not to a child. Kept in one file, written once a frame when something changed.</summary>
public sealed class DeviceKeys
{
    private const string FileName = "device.json";
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };
    private readonly SortedDictionary<string, string> values = new(StringComparer.Ordinal);
    private readonly Store files;
    private bool changed;

    internal DeviceKeys(Store files)
    {
        this.files = files;
        if (files.ReadOrCopy(FileName, Understand) is { } kept)
            foreach (var (key, value) in kept) values[key] = value.ToString();
        else files.SetAsideWithCopy(FileName);
    }

    public bool Has(string key) => values.ContainsKey(key);

    public int GetInt(string key, int otherwise = 0) =>
        values.TryGetValue(key, out string? text) && int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key) ?? otherwise;

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out string? old) && old == value) return;
        values[key] = value;
        changed = true;
    }

    public void Delete(string key) => changed |= values.Remove(key);

    /// <summary>Writes now what would be written at the end of the frame.</summary>
    public void Save()
    {
        if (!changed) return;
        changed = false;
        files.WriteWithCopy(FileName, JsonSerializer.Serialize(values, Readable));
    }

    // People may have written a number without quotation marks.
    private static Dictionary<string, JsonElement>? Understand(string text, string file)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) is { Count: > 0 } kept ? kept : null;
        }
        catch (JsonException problem)
        {
            Log.Error($"{file}, line {problem.LineNumber + 1}: {problem.Message}");
            return null;
        }
    }
}

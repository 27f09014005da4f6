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
        if (!files.Exists(FileName)) return;
        try
        {
            // People may have written a number without quotation marks.
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(files.ReadText(FileName) ?? "") ?? []) values[key] = value.ToString();
        }
        catch (JsonException problem)
        {
            Log.Error($"{FileName}, line {problem.LineNumber + 1}: {problem.Message} It is kept as {FileName}.broken.");
            files.SetAside(FileName);
        }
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

    internal void Save()
    {
        if (!changed) return;
        changed = false;
        files.Write(FileName, JsonSerializer.Serialize(values, Readable));
    }
}

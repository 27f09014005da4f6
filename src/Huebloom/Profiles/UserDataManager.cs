using Huebloom.Engine;

namespace Huebloom;

/// <summary>The current child's preferences.</summary>
public sealed class UserDataManager : Singleton<UserDataManager>
{
    private readonly Dictionary<string, string> values = [];

    protected override void OnCreate() { }

    public int GetPrefsValueInt(string key) => ExtentionMenthods.TryParseInt(GetPrefsValueString(key), 0);

    public string GetPrefsValueString(string key) => values.GetValueOrDefault(key, "");

    public void SetPrefsValue(string key, string value) => values[key] = value;
}

using Huebloom.Engine;

namespace Huebloom;

/// <summary>Offers the system's language at the first start.</summary>
public sealed class SelectLangugaeFromSystemLangaugeController : Singleton<SelectLangugaeFromSystemLangaugeController>
{
    /// <summary>Every language screen hands back here.</summary>
    public void SetPrefsForSelectLanguageFlow() { }
}

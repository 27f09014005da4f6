using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Gives a text another size in some languages, told in the template:
/// <c>&lt;LocaleWiseFontSizeUpdate&gt;&lt;size in="LT SO" min="10" max="24"/&gt;&lt;/LocaleWiseFontSizeUpdate&gt;</c>.
/// </summary>
public sealed class LocaleWiseFontSizeUpdate : Component, IFromTemplate
{
    private static readonly string[] DenseScripts = ["ZHSI", "ZHTR", "JA", "JV", "TH", "TR", "FIL"];
    private readonly List<(string[] Languages, float Min, float Max)> FontSizeSettings = [];

    [Part(".")] public Label targetText = null!;

    void IFromTemplate.Read(XElement element, Action<XObject, string> complain)
    {
        foreach (var size in element.Elements())
            FontSizeSettings.Add((Text(size, "in", "").Split(' '), TemplateValues.Number(Text(size, "min", "2")), TemplateValues.Number(Text(size, "max", "43"))));
    }

    protected override void OnEnable()
    {
        Hear(LocaleManager.OnLocaleChangedEvent, Apply);
        Apply(LocaleManager.Instance.currentLocale);
    }

    // Scripts with dense letters are never made smaller than the text's largest size.
    private void Apply(Locale locale)
    {
        string code = locale.languageLocale;
        var own = FontSizeSettings.Find(setting => setting.Languages.Contains(code));
        if (DenseScripts.Contains(code)) own = ([], targetText.MaxSize, targetText.MaxSize);
        else if (own.Languages == null) own = ([], 2, targetText.MaxSize);
        (targetText.MinSize, targetText.FontSize) = (own.Min, own.Max);
    }

    private static string Text(XElement element, string name, string otherwise) => element.Attribute(name)?.Value ?? otherwise;
}

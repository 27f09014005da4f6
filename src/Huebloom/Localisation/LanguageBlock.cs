using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>A language to choose: how it calls itself, and how English calls it.</summary>
public sealed class LanguageBlock : Component
{
    [Part] private Label Text_Main = null!;
    [Part] private Label Text_Sub = null!;
    [Part] private Node Selected = null!;

    public SKColor selectedColor { get; set; } = SKColors.White;
    public SKColor defaultMainColor { get; set; }
    public SKColor defaultSubColor { get; set; }

    public Locale Locale { get; private set; } = Locale.English;

    public void Show(Locale locale)
    {
        Locale = locale;
        Node.Name = locale.languageLocale;
        Text_Main.setText(locale.languageTitle, locale);
        Text_Sub.Text = $"({locale.languageName})";
        Text_Sub.Node.Active = !locale.IsEnglish;
        if (locale.IsEnglish) Text_Main.Node.Y = 0;
    }

    public void Mark(bool isChosen)
    {
        Selected.Active = isChosen;
        Text_Main.Colour = isChosen ? selectedColor : defaultMainColor;
        Text_Sub.Colour = isChosen ? selectedColor : defaultSubColor;
    }
}

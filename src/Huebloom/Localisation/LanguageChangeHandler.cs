using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets translators step through all languages on any screen. Only development builds show it.</summary>
public sealed class LanguageChangeHandler : Component
{
    [Part] private Label languageName = null!;

    protected override void OnEnable()
    {
        Hear(LocaleManager.OnLocaleChangedEvent, Show);
        Show(LocaleManager.Instance.currentLocale);
    }

    private void Show(Locale locale) => languageName.Text = locale.languageName;

    private void OnNextButtonPressed() => Step(1);

    private void OnPreviousButtonPressed() => Step(-1);

    private static void Step(int by)
    {
        var manager = LocaleManager.Instance;
        int place = manager.locales.ToList().IndexOf(manager.currentLocale), count = manager.locales.Count;
        manager.initLocale(manager.locales[(place + by + count) % count]);
    }
}

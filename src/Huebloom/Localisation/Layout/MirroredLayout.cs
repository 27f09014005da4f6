using Huebloom.Engine;

namespace Huebloom;

/// <summary>Turns a part of a screen round where the game is read from the right, and back again.</summary>
public abstract class MirroredLayout : Component
{
    /// <summary>How the object stands now; a copy of it stands likewise.</summary>
    public bool IsMirrored { get; set; }

    protected override void OnEnable()
    {
        Hear(LocaleManager.OnLocaleChangedEvent, Follow);
        Follow(LocaleManager.Instance.currentLocale);
    }

    private void Follow(Locale locale)
    {
        if (locale.IsRightToLeft == IsMirrored) return;
        IsMirrored = locale.IsRightToLeft;
        Mirror(IsMirrored);
    }

    /// <param name="mirrored">False: back to how the template has it.</param>
    protected abstract void Mirror(bool mirrored);
}

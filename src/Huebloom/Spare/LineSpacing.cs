using Huebloom.Engine;

namespace Huebloom;

/// <summary>Sets the lines of an English text further apart; others often need the room.</summary>
public sealed class LineSpacing : Component
{
    protected override void OnEnable() => Node.Get<Label>()?.LineSpacing = LocaleManager.IsEnglish ? 1.3f : 1;
}

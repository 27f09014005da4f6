using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A button for telling friends gives a little hop now and then.</summary>
public sealed class ShareButtonAnimation : Component
{
    private static readonly Vector2 Crouched = new(0.97f, 0.9f);

    protected override void OnEnable() => CallRepeatedly(Hop, 4, 16);

    protected override void OnDisable() => CancelCall(nameof(Hop));

    private void Hop() => Sequence.Of(Node, () => Node.ScaleTo(Crouched, 0.11f), () => Node.ScaleTo(Vector2.One, 0.11f).After(0.1f));
}

using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Takes touches in its whole rectangle without showing anything: the gaps of a list, a place that is secretly a button.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha) { }
}

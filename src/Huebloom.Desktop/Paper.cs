using SkiaSharp;

namespace Huebloom.Desktop;

/// <summary>What the window's picture is painted on.</summary>
internal abstract class Paper : IDisposable
{
    /// <summary>The window has another size, in pixels. Answers the size in which it is painted: smaller where every pixel would take too long.</summary>
    public abstract (int Width, int Height) Resize(int width, int height);

    /// <summary>Has a frame drawn and brings it to the screen; waits for the screen where it can.</summary>
    public abstract void Paint(Action<SKCanvas> draw);

    /// <summary>Gives back what is kept of pictures that nobody sees any more.</summary>
    public virtual void TidyUp() { }

    public abstract void Dispose();
}

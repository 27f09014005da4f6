using Huebloom.Engine;

namespace Huebloom.Desktop;

/// <summary>Mouse and touch screen as one stream: each finger that comes down gets the lowest free number. Alone, the mouse is finger 0.</summary>
internal sealed class Fingers(Input input)
{
    /// <summary>The mouse's name among the fingers; those of a touch screen have names from the system.</summary>
    public const ulong Mouse = ulong.MaxValue;

    private readonly List<ulong?> down = [];
    private readonly List<(float X, float Y)> places = [];

    public void Press(ulong name, float x, float y)
    {
        Cancel(name); // the system may have kept its lifting to itself
        int finger = down.IndexOf(null);
        if (finger < 0)
        {
            finger = down.Count;
            down.Add(null);
            places.Add(default);
        }
        (down[finger], places[finger]) = (name, (x, y));
        input.Press(finger, x, y);
    }

    public void Move(ulong name, float x, float y)
    {
        int finger = down.IndexOf(name);
        if (finger < 0) return;
        places[finger] = (x, y);
        input.Move(finger, x, y);
    }

    /// <summary>The window has another size: what a finger holds stays under it.</summary>
    public void Stretch(float across, float high)
    {
        for (int finger = 0; finger < down.Count; finger++)
            if (down[finger] is { } name)
                Move(name, places[finger].X * across, places[finger].Y * high);
    }

    public void Release(ulong name)
    {
        int finger = down.IndexOf(name);
        if (finger < 0) return;
        down[finger] = null;
        input.Release(finger);
    }

    public void Cancel(ulong name)
    {
        int finger = down.IndexOf(name);
        if (finger < 0) return;
        down[finger] = null;
        input.Cancel(finger);
    }

    /// <summary>The window lost its focus: nobody will tell of these fingers any more.</summary>
    public void CancelAll()
    {
        foreach (var name in down.ToArray())
            if (name is { } finger)
                Cancel(finger);
    }
}

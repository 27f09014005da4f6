using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets a list keep its size while a screen comes in, and measures it anew when everything has its text.</summary>
public sealed class EnableContentSize : Component
{
    [Part(".")] private Layout thiscontent = null!;
    public float delay = 0.3f;

    protected override void OnEnable()
    {
        thiscontent.Enabled = false;
        CallLater(() => thiscontent.Enabled = true, delay, nameof(EnableContentSize));
    }
}

using Huebloom.Engine;

namespace Huebloom;

public enum ModeName { ColorsMode, ShapesModes, FunModes }

public interface IModebuttonListner<T, TMode>
{
    void OnModeButtonClick(T data, TMode modeName);
}

public interface IVisibelModeListener<T>
{
    void OnbuttonClickEventraised(T data);
}

/// <summary>Tells the rows of the visible-games page which group of games was chosen.</summary>
public sealed class ModesEvent<T>
{
    private readonly List<IModebuttonListner<T, ModeName>> listeners = [];

    public void RegisterListner(IModebuttonListner<T, ModeName> listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void UnregisterListner(IModebuttonListner<T, ModeName> listener) => listeners.Remove(listener);

    public void OnEventRaiseonModebuttonClick(T evnetdata, ModeName mode)
    {
        Log.Info($"OnEventRaiseonModebuttonClick {mode}");
        foreach (var listener in listeners.ToArray()) listener.OnModeButtonClick(evnetdata, mode);
    }
}

/// <summary>Tells the rows of the visible-games page that one of them was pressed.</summary>
public sealed class VisibleModeEvent<T>
{
    private readonly List<IVisibelModeListener<T>> listeners = [];

    public void RegisterListner(IVisibelModeListener<T> listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void UnregisterListner(IVisibelModeListener<T> listener) => listeners.Remove(listener);

    public void OnEventRaiseonButtonClick(T evnetdata)
    {
        foreach (var listener in listeners.ToArray()) listener.OnbuttonClickEventraised(evnetdata);
    }
}

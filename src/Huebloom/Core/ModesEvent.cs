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

/// <summary>Whoever wants to hear of something, each once, in the order in which they came.</summary>
public abstract class ListenerList<T>
{
    private readonly List<T> listeners = [];

    public void RegisterListner(T listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void UnregisterListner(T listener) => listeners.Remove(listener);

    protected void TellAll(Action<T> tell)
    {
        foreach (var listener in listeners.ToArray()) tell(listener);
    }
}

/// <summary>Tells the rows of the visible-games page which group of games was chosen.</summary>
public sealed class ModesEvent<T> : ListenerList<IModebuttonListner<T, ModeName>>
{
    public void OnEventRaiseonModebuttonClick(T evnetdata, ModeName mode)
    {
        Log.Info($"OnEventRaiseonModebuttonClick {mode}");
        TellAll(listener => listener.OnModeButtonClick(evnetdata, mode));
    }
}

/// <summary>Tells the rows of the visible-games page that one of them was pressed.</summary>
public sealed class VisibleModeEvent<T> : ListenerList<IVisibelModeListener<T>>
{
    public void OnEventRaiseonButtonClick(T evnetdata) => TellAll(listener => listener.OnbuttonClickEventraised(evnetdata));
}

using System.Reflection;

namespace Huebloom.Engine;

/// <summary>
/// A method that a template names for a control: the nearest component from the control upwards that has it is called.
/// It takes nothing or the control's object; an iterator is started as a timed task.
/// </summary>
public sealed class Handler(Component control, string method)
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;
    private Component? owner;
    private MethodInfo? found;

    internal void Resolve()
    {
        if (found != null) return;
        for (var node = control.Node; node is { IsRoot: false }; node = node.Parent)
            foreach (var component in node.Components)
                if (component != control && component.GetType().GetMethods(Own).FirstOrDefault(Fits) is { } match)
                {
                    (owner, found) = (component, match);
                    return;
                }
        Log.Once($"{control}: there is no method '{method}' on its object or above");
    }

    public void Call()
    {
        Resolve();
        if (found == null || !owner.Alive()) return;
        try
        {
            object? result = found.Invoke(owner, found.GetParameters().Length == 0 ? null : [control.Node]);
            if (result is IEnumerator<Wait> steps) owner.Run(steps, method);
        }
        catch (TargetInvocationException problem) { Log.Problem(problem.InnerException!, $"{owner.GetType().Name}.{method}"); }
    }

    private bool Fits(MethodInfo info) => info.Name == method && info.GetParameters() switch
    {
        [] => true,
        [var only] => only.ParameterType == typeof(Node),
        _ => false,
    };
}

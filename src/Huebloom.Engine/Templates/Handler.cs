using System.Numerics;
using System.Reflection;

namespace Huebloom.Engine;

/// <summary>
/// A method that a template names for a control: the nearest component from the control upwards that has it is called.
/// It takes nothing, the control's object or a component of it, or the new value. "OnDelete Row" gives it the object Row instead, "OnPage 2" the number, "Open Shapes" what the method knows by that name.
/// An iterator is started as a timed task.
/// </summary>
public sealed class Handler(Component control, string text)
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;
    private readonly string method = text.Split(' ')[0];
    private readonly string argument = text.Contains(' ') ? text[(text.IndexOf(' ') + 1)..] : "";
    private Component? owner;
    private MethodInfo? found;

    /// <summary>The same method, named for another control.</summary>
    internal Handler For(Component other) => new(other, text);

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

    /// <param name="value">What happened: the new value of the control, or the finger that touched it.</param>
    public void Call(object? value = null)
    {
        Resolve();
        if (found == null || !owner.Alive()) return;
        try
        {
            object? result = found.Invoke(owner, [.. found.GetParameters().Select(wanted => Given(wanted.ParameterType, value))]);
            if (result is IEnumerator<Wait> steps) owner.Run(steps, method);
        }
        catch (TargetInvocationException problem) { Log.Problem(problem.InnerException!, $"{owner.GetType().Name}.{method}"); }
    }

    private bool Fits(MethodInfo info) => info.Name == method && info.GetParameters() switch
    {
        [] => true,
        [var only] => CanGive(only.ParameterType),
        _ => false,
    };

    private static bool CanGive(Type type) =>
        type == typeof(Node) || type == typeof(Touch) || type.IsSubclassOf(typeof(Component)) ||
        type == typeof(string) || type == typeof(float) || type == typeof(int) || type == typeof(bool) || type == typeof(Vector2) || type.IsEnum;

    private object? Given(Type type, object? value)
    {
        if (type == typeof(Node) || type.IsSubclassOf(typeof(Component))) return Parts.Find(control, argument, type, optional: false);
        if (argument != "") return TemplateValues.Read(argument, type);
        return type.IsInstanceOfType(value) ? value : type == typeof(string) ? "" : null;
    }
}

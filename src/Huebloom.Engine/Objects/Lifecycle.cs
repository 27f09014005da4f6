namespace Huebloom.Engine;

/// <summary>Creates, enables, starts, disables and ends components as their objects are shown, hidden and destroyed.</summary>
internal static class Lifecycle
{
    /// <summary>Brings an object and all below it in line with what is active.</summary>
    public static void Update(Node node)
    {
        bool shown = node is { Active: true, Gone: false } && (node.IsRoot || node.Parent is { Shown: true });
        if (shown == node.Shown) return;
        Changes.Structure();
        var changed = new List<Node>();
        Mark(node, shown, changed);
        // Handlers may show, hide and move any of these meanwhile, so each is looked at again when its turn comes.
        if (shown)
        {
            foreach (var each in changed) Create(each);
            foreach (var each in changed) Enable(each);
        }
        else
        {
            foreach (var each in changed) Disable(each);
        }
    }

    public static void Begin(Component component)
    {
        CreateOne(component);
        if (component is { Enabled: true, Gone: false } && component.Node.Shown) Switch(component, true);
    }

    public static void End(Component component)
    {
        if (component.IsOn) Switch(component, false);
        World.Current.Tasks.Stop(component, null);
        World.Current.Tasks.Cancel(component, null);
        if (component.Created) Guard(component.OnDestroy, component);
    }

    public static void Switch(Component component, bool on)
    {
        if (component.IsOn == on) return;
        component.IsOn = on;
        if (component is Graphic) Changes.Structure();
        if (on)
        {
            World.Current.Steps.Add(component);
            Guard(component.OnEnable, component);
        }
        else
        {
            World.Current.Steps.Remove(component);
            component.StopHearing?.Invoke();
            component.StopHearing = null;
            Guard(component.OnDisable, component);
        }
    }

    /// <summary>The end of the frame for everything destroyed in it: all of it is disabled first, then torn down.</summary>
    public static void TearDown(Node node)
    {
        var changed = new List<Node>();
        Mark(node, false, changed);
        foreach (var each in changed) Disable(each);
        End(node);
    }

    private static void End(Node node)
    {
        foreach (var child in node.Children.ToArray()) End(child);
        foreach (var component in node.Components.ToArray()) End(component);
        node.ForgetChildren();
    }

    private static void Mark(Node node, bool shown, List<Node> changed)
    {
        node.Shown = shown;
        if (shown) node.Showings++;
        changed.Add(node);
        foreach (var child in node.Children)
            if (child.Active)
                Mark(child, shown, changed);
    }

    private static void Create(Node node)
    {
        foreach (var component in node.Components.ToArray())
            if (node.Shown)
                CreateOne(component);
    }

    private static void CreateOne(Component component)
    {
        if (component.Created || component.Gone) return;
        component.Created = true;
        Parts.Bind(component);
        Guard(component.OnCreate, component);
    }

    private static void Enable(Node node)
    {
        foreach (var component in node.Components.ToArray())
            if (component is { Enabled: true, Created: true, Gone: false } && node.Shown)
                Switch(component, true);
    }

    private static void Disable(Node node)
    {
        foreach (var component in node.Components.ToArray())
        {
            if (!node.Shown) Switch(component, false);
            if (!node.Shown) World.Current.Tasks.Stop(component, null);
        }
    }

    public static void Guard(Action handler, Component component)
    {
        try { handler(); }
        catch (Exception problem) { Log.Problem(problem, $"{component.GetType().Name}.{handler.Method.Name} on {component.Node.Name}"); }
    }
}

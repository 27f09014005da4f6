/*
 * Keeps enabled components in one list for each kind of work and runs a pass over a list when
 * World.Step asks for it. StartNew runs before the passes that move things, and again after them,
 * so that what they made is started before Arrange and NoticeSizes. A component may be enabled or
 * disabled in the middle of a pass, which is why indexes are used instead of enumerators.
 * Exceptions from EachFrame, Animate, Arrange and Resized are logged, and the pass goes on with
 * the next component.
 */
namespace Huebloom.Engine;

/// <summary>The components that take part in each frame, in order of being enabled.</summary>
internal sealed class Steps
{
    private readonly List<IEachFrame?> eachFrame = [];
    private readonly List<IAnimated?> animated = [];
    private readonly List<ILayout> layouts = [];
    private readonly List<(IResized Component, System.Numerics.Vector2 Size)> resized = [];
    private readonly List<Component?> starting = [];

    public void Add(Component component)
    {
        // A component that is enabled again has Started set already and does not get a second
        // OnStart.
        if (!component.Started) starting.Add(component);
        if (component is IEachFrame each) eachFrame.Add(each);
        if (component is IAnimated moving) animated.Add(moving);
        if (component is ILayout layout) layouts.Add(layout);
        // The size at enabling is the first to compare with, so only later changes lead to
        // Resized.
        if (component is IResized sized) resized.Add((sized, component.Node.Size));
    }

    // Places are emptied and closed later, since a frame may be going through the lists.
    public void Remove(Component component)
    {
        Empty(starting, component);
        if (component is IEachFrame each) Empty(eachFrame, each);
        if (component is IAnimated moving) Empty(animated, moving);
        if (component is ILayout layout) layouts.Remove(layout);
        if (component is IResized sized) resized.RemoveAll(entry => entry.Component == sized);
    }

    public void StartNew()
    {
        // Count is read again on each turn, so a component that an OnStart enables is started in
        // this same pass.
        for (int i = 0; i < starting.Count; i++)
        {
            if (starting[i] is not { Gone: false } component) continue;
            component.Started = true;
            Lifecycle.Guard(component.OnStart, component);
        }
        starting.Clear();
    }

    public void EachFrame()
    {
        // The count is taken beforehand: what is enabled during the pass gets its first turn in
        // the next one. The index stays valid because Remove only empties places here.
        for (int i = 0, count = eachFrame.Count; i < count; i++)
        {
            if (eachFrame[i] is not { } component || ((Component)component).Gone) continue;
            try { component.EachFrame(); }
            catch (Exception problem) { Log.Problem(problem, component.ToString()!); }
        }
        eachFrame.RemoveAll(static gone => gone == null);
    }

    public void Animate(double seconds)
    {
        for (int i = 0, count = animated.Count; i < count; i++)
        {
            if (animated[i] is not { } component || ((Component)component).Gone) continue;
            try { component.Animate(seconds); }
            catch (Exception problem) { Log.Problem(problem, component.ToString()!); }
        }
        animated.RemoveAll(static gone => gone == null);
    }

    // One layout may change the size that another goes by, so they take turns until all rest. Inner ones come first.
    public void Arrange()
    {
        bool moved = true;
        // Eight turns at most, so that two layouts that keep changing each other cannot hold up
        // the frame.
        for (int turn = 0; moved && turn < 8; turn++)
        {
            moved = false;
            for (int i = layouts.Count - 1; i >= 0; i--)
            {
                // An Arrange may disable several layouts and shorten the list below the index.
                if (i >= layouts.Count) continue;
                try { moved |= layouts[i].Arrange(); }
                catch (Exception problem) { Log.Problem(problem, layouts[i].ToString()!); }
            }
        }
    }

    public void NoticeSizes()
    {
        for (int i = 0; i < resized.Count; i++)
        {
            var (component, before) = resized[i];
            var size = ((Component)component).Node.Size;
            if (size == before) continue;
            // Stored before the call, so a size that Resized itself sets is noticed next frame:
            // 100 to 120 is stored as 120, and if the call makes it 130, it is called again.
            resized[i] = (component, size);
            try { component.Resized(); }
            catch (Exception problem) { Log.Problem(problem, component.ToString()!); }
        }
    }

    private static void Empty<T>(List<T?> list, T item) where T : class
    {
        int place = list.IndexOf(item);
        if (place >= 0) list[place] = null;
    }
}

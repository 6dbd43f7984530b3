namespace Orvane.Engine;

/// <summary>
/// The active components that override one frame hook, in the order of their coming. Any may come or go during a run.
/// </summary>
sealed class HookList(Hook hook)
{
    readonly List<Component?> components = [];

    public void Add(Component component)
    {
        component.places[(int)hook] = components.Count;
        components.Add(component);
    }

    public void Remove(Component component) => components[component.places[(int)hook]] = null;

    public void Run()
    {
        CloseGaps();

        // One that is hidden and shown again during the run stands behind this count, and so is not called twice.
        for (int i = 0, count = components.Count; i < count; i++)
            components[i]?.Call(hook);
    }

    void CloseGaps()
    {
        int kept = 0;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not { } component)
                continue;
            component.places[(int)hook] = kept;
            components[kept++] = component;
        }

        components.RemoveRange(kept, components.Count - kept);
    }
}

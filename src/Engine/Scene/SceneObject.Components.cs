using System.Runtime.InteropServices;

namespace Orvane.Engine;

// Attaching components and finding them by class or interface. Every search includes what is hidden.
public sealed partial class SceneObject
{
    readonly List<Component> components = [];

    /// <summary>In the order in which they were attached.</summary>
    public ReadOnlySpan<Component> Components => CollectionsMarshal.AsSpan(components);

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Attaches a component that is already set up: <c>Add(new Label { Text = name })</c>.</summary>
    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        component.Create();
        component.SyncActive();
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
        {
            if (component is T wanted)
                return wanted;
        }

        return null;
    }

    internal Component? Find(Type type)
    {
        foreach (var component in Components)
        {
            if (type.IsInstanceOfType(component))
                return component;
        }

        return null;
    }

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetInParents<T>() where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>The first one on this object or below it, depth first.</summary>
    public T? GetInChildren<T>() where T : class
    {
        var found = Get<T>();
        for (int i = 0; found == null && i < children.Count; i++)
            found = children[i].GetInChildren<T>();
        return found;
    }

    /// <summary>All on this object and below it, depth first; they are appended to the list if one is given.</summary>
    public List<T> GetAllInChildren<T>(List<T>? found = null) where T : class
    {
        found ??= [];
        foreach (var component in Components)
        {
            if (component is T wanted)
                found.Add(wanted);
        }

        foreach (var child in children)
            child.GetAllInChildren(found);
        return found;
    }

    /// <summary>Attaches without running a hook, for those who build a whole tree first.</summary>
    internal void Attach(Component component)
    {
        if (component.Object != null)
            throw new InvalidOperationException($"{component} is attached already.");
        component.Object = this;
        components.Add(component);
    }

    internal void Detach(Component component) => components.Remove(component);

    internal void Tell(Hook hook, Collider? other = null)
    {
        for (int i = 0; i < components.Count; i++)
            components[i].Call(hook, other);
    }
}

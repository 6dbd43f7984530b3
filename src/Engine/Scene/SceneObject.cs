using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>A named place in the stage's tree. What it shows and does comes from its components.</summary>
public sealed partial class SceneObject : IDestroyable
{
    static int lastId;

    readonly List<SceneObject> children = [];
    bool isEnding;

    public SceneObject(string name = "", SceneObject? parent = null, bool active = true)
    {
        Name = name;
        Stage = parent?.Stage ?? Stage.Current;
        Parent = parent;
        Layer = parent?.Layer ?? Layer.Default;
        ActiveSelf = active;
        ActiveInTree = active && parent is not { ActiveInTree: false };
        Siblings.Add(this);
        parent?.Tell(Hook.OnChildrenChanged);
    }

    public Stage Stage { get; }

    /// <summary>No two objects ever share it.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Layer Layer { get; set; }

    /// <summary>Lets an object without a parent live on when the scene changes.</summary>
    public bool OutlivesScene { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>
    /// In order; on a screen the last is drawn on top. Take a <see cref="Snapshot{T}"/> to change them while walking.
    /// </summary>
    public ReadOnlySpan<SceneObject> Children => CollectionsMarshal.AsSpan(children);

    public bool ActiveSelf { get; private set; }

    /// <summary>This object and all its ancestors are active.</summary>
    public bool ActiveInTree { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>The place among the parent's children; a place beyond either end means that end.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            int index = Math.Clamp(value, 0, Math.Max(Siblings.Count - 1, 0));
            if (IsDestroyed || Siblings[index] == this)
                return;
            Siblings.Remove(this);
            Siblings.Insert(index, this);
            Parent?.Tell(Hook.OnChildrenChanged);
        }
    }

    internal TemplateElement? Markup { get; set; }

    List<SceneObject> Siblings => Parent?.children ?? Stage.RootList;

    public void SetActive(bool active)
    {
        if (active == ActiveSelf || isEnding)
            return;
        ActiveSelf = active;
        RefreshActive();
        Parent?.Tell(Hook.OnChildrenChanged);
    }

    /// <summary>
    /// Makes this the last child of the parent. It keeps its local placement, or with <paramref name="keepWorld"/> its place in
    /// the world.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorld = false)
    {
        if (parent == Parent || isEnding)
            return;
        if (parent != null && (parent.IsDestroyed || parent.IsWithin(this)))
            throw new InvalidOperationException($"{this} cannot be put under {parent}, which is destroyed or lies within it.");

        var position = Position;
        float rotation = Rotation;
        var scale = Scale;
        var size = rect?.Size;
        var former = Parent;
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        Moved();
        rect?.Resolve();
        if (keepWorld)
        {
            rect?.Size = size!.Value;
            Position = position;
            Rotation = rotation;
            Scale = scale;
        }

        RefreshActive();
        former?.Tell(Hook.OnChildrenChanged);
        parent?.Tell(Hook.OnChildrenChanged);
        Tell(Hook.OnParentChanged);
    }

    public void MoveToFirst() => SiblingIndex = 0;

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    /// <summary>True for the object itself and for each of its ancestors.</summary>
    public bool IsWithin(SceneObject ancestor) => this == ancestor || Parent?.IsWithin(ancestor) == true;

    public void SetLayerDeep(Layer layer)
    {
        Layer = layer;
        foreach (var child in children)
            child.SetLayerDeep(layer);
    }

    /// <summary>The first object of that name, depth first, this one and hidden ones included.</summary>
    public SceneObject? Find(ReadOnlySpan<char> name)
    {
        if (name.SequenceEqual(Name))
            return this;
        foreach (var child in children)
        {
            if (child.Find(name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The direct child of that name, or the descendant at a path such as "Frame/Text".</summary>
    public SceneObject? Child(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        foreach (var child in children)
        {
            if ((slash < 0 ? path : path[..slash]).SequenceEqual(child.Name))
                return slash < 0 ? child : child.Child(path[(slash + 1)..]);
        }

        return null;
    }

    /// <summary>
    /// Destroys the object with all below it at the end of this frame, or of the frame in which the time is up.
    /// </summary>
    public void Destroy(float afterSeconds = 0) => Stage.DestroyLater(this, afterSeconds);

    public void DestroyNow()
    {
        if (isEnding)
            return;
        SetActive(false);
        var former = Parent;
        End();
        Siblings.Remove(this);
        former?.Tell(Hook.OnChildrenChanged);
    }

    public void DestroyChildren()
    {
        using var doomed = new Snapshot<SceneObject>(Children);
        foreach (var child in doomed)
            child.DestroyNow();
    }

    /// <summary>The path from the root.</summary>
    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";

    /// <summary>Brings the components of this object and all below it in line with their objects' active state.</summary>
    internal void SyncComponents()
    {
        using var own = new Snapshot<Component>(Components);
        foreach (var component in own)
        {
            component.SyncActive();
            if (!ActiveInTree)
                component.StopAllRoutines();
        }

        using var below = new Snapshot<SceneObject>(Children);
        foreach (var child in below)
        {
            if (child.ActiveSelf)
                child.SyncComponents();
        }
    }

    /// <summary>The whole subtree knows its new state before the first hook runs and asks.</summary>
    void RefreshActive()
    {
        if (InheritActive())
            SyncComponents();
    }

    bool InheritActive()
    {
        bool active = ActiveSelf && Parent is not { ActiveInTree: false };
        if (active == ActiveInTree)
            return false;
        ActiveInTree = active;
        foreach (var child in children)
            child.InheritActive();
        return true;
    }

    void End()
    {
        isEnding = true;
        using var own = new Snapshot<Component>(Components);
        foreach (var component in own)
            component.Destroy();

        using var below = new Snapshot<SceneObject>(Children);
        foreach (var child in below)
        {
            // A hook may have carried a child to safety, as pools do.
            if (child.Parent == this)
                child.End();
        }

        children.Clear();
        IsDestroyed = true;
    }
}

using System.Collections;

namespace Orvane.Engine;

/// <summary>A behaviour or a look that is attached to a scene object. The engine calls the hooks that it overrides.</summary>
public abstract partial class Component : IDestroyable
{
    bool enabled = true;

    /// <summary>
    /// The object that carries this component. It is set after the constructor: set things up in <see cref="OnCreated"/>.
    /// </summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>The rectangle of the object.</summary>
    public UIRect Rect => Object.Rect;

    /// <summary>Switches this component alone; its routines go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            SyncActive();
        }
    }

    /// <summary>
    /// True between <see cref="OnActivate"/> and <see cref="OnDeactivate"/>: enabled, on an object that is shown.
    /// </summary>
    public bool IsActive { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Shows or hides the whole object.</summary>
    public void SetActive(bool active) => Object.SetActive(active);

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Runs the first step now and the others as they fall due, until the object is hidden or destroyed.</summary>
    /// <returns>Null, and nothing runs, when the object is hidden.</returns>
    public Routine? StartRoutine(IEnumerator steps) =>
        IsDestroyed || !Object.ActiveInTree ? null : Object.Stage.Routines.Start(steps, this);

    /// <summary>Does something after so many seconds, unless the object is hidden first.</summary>
    public Routine? After(float seconds, Action action) => StartRoutine(Routine.Delayed(seconds, action));

    public void StopAllRoutines()
    {
        if (RunningRoutines > 0)
            Object.Stage.Routines.StopAll(this);
    }

    /// <summary>Takes this component off its object at once.</summary>
    public void Remove()
    {
        Destroy();
        Object.Detach(this);
    }

    public override string ToString() => $"{GetType().Name} on {Object}";

    /// <summary>Once, when the whole template stands and its fields are bound; children first, hidden ones too.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Each time the component becomes active.</summary>
    protected virtual void OnActivate() { }

    /// <summary>Once, before the first frame in which it is active, and so after its maker has set it up.</summary>
    protected virtual void OnFirstActivate() { }

    protected virtual void OnDeactivate() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Sixty times a second of game time, before the bodies move.</summary>
    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    /// <summary>After every <see cref="OnFrame"/>, routine and tween of the frame.</summary>
    protected virtual void OnLateFrame() { }

    /// <summary>A collider of this object began to overlap another; one of the two is a trigger, and one has a body.</summary>
    protected virtual void OnAreaEntered(Collider other) { }

    /// <summary>In every later fixed step in which the two still overlap.</summary>
    protected virtual void OnAreaStaying(Collider other) { }

    /// <summary>They parted, or one was switched off; the other may no longer exist.</summary>
    protected virtual void OnAreaLeft(Collider other) { }

    /// <summary>The size of the object's rectangle has changed.</summary>
    protected virtual void OnSizeChanged() { }

    /// <summary>A child came, left, moved in the order, or was shown or hidden.</summary>
    protected virtual void OnChildrenChanged() { }

    protected virtual void OnParentChanged() { }

    /// <summary>The window gained or lost the keyboard.</summary>
    protected virtual void OnFocusChanged(bool hasFocus) { }

    /// <summary>The window was minimised or came back.</summary>
    protected virtual void OnPauseChanged(bool paused) { }

    /// <summary>The program is about to end; everything still exists.</summary>
    protected virtual void OnQuit() { }
}

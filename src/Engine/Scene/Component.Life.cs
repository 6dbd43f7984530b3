/*
 * Takes a component from creation through activation and start to destruction, and runs its hooks.
 * Create comes first, since nothing is called or activated before it; SyncActive then compares the
 * wanted state with IsActive and acts only on a difference. A component that becomes active before
 * it has started is handed to the stage, and Start puts it in the lists of the frame hooks it
 * overrides. Hooks go through Call, which catches what they throw.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvane.Engine;

/// <summary>The hooks of a component, each named as its method. The first three run in every frame.</summary>
enum Hook
{
    /// <summary>
    /// These three must stay first and in step with FrameHooks: their values serve as bit positions
    /// and as indexes into Places, and their names are looked up as method names.
    /// </summary>
    OnFixedStep, OnFrame, OnLateFrame,
    OnCreated, OnActivate, OnFirstActivate, OnDeactivate, OnDestroyed, OnAreaEntered, OnAreaStaying, OnAreaLeft,
    OnSizeChanged, OnChildrenChanged, OnParentChanged, OnFocusChanged, OnPauseChanged, OnQuit,
}

// How the engine takes a component through its life.
public abstract partial class Component
{
    internal const int FrameHooks = 3;

    static readonly ConcurrentDictionary<Type, int> frameHooksByType = new();

    /// <summary>Where the component stands in the stage's list for each of the frame hooks.</summary>
    internal Places places;

    /// <summary>
    /// One bit for each overridden frame hook: OnFixedStep and OnLateFrame together give 1 + 4 = 5.
    /// </summary>
    int frameHooks;
    bool isCreated, isStarted, isEnding;

    internal int RunningRoutines { get; set; }

    internal void Create()
    {
        if (isCreated || IsDestroyed)
            return;
        isCreated = true;
        frameHooks = frameHooksByType.GetOrAdd(GetType(), OverriddenFrameHooks);
        Call(Hook.OnCreated);
    }

    internal void SyncActive()
    {
        bool active = isCreated && !isEnding && enabled && Object.ActiveInTree;
        if (active == IsActive)
            return;

        // Set before the hook runs, so that a hook which leads back here sees the new state and
        // does not repeat the change.
        IsActive = active;
        if (isStarted)
            SetRegistered(active);
        else if (active)
            Object.Stage.StartSoon(this);
        Call(active ? Hook.OnActivate : Hook.OnDeactivate);
    }

    internal void Start()
    {
        // One that was hidden while it waited stays unstarted, and SyncActive queues it again when
        // it is next active.
        if (isStarted || !IsActive)
            return;
        isStarted = true;
        // Listed before the hook, because a hook that hides its own component makes SyncActive
        // take it off these lists again.
        SetRegistered(true);
        Call(Hook.OnFirstActivate);
    }

    /// <summary>Has <see cref="OnFirstActivate"/> run again, as for a new component, when this one is next shown.</summary>
    internal void Renew() => isStarted &= IsActive;

    internal void Destroy()
    {
        if (isEnding)
            return;
        isEnding = true;
        // With isEnding set this can only deactivate. IsDestroyed has to wait until both hooks
        // have run, as Call drops everything after it.
        SyncActive();
        Call(Hook.OnDestroyed);
        IsDestroyed = true;
        StopAllRoutines();
    }

    /// <summary>Runs a hook. What it throws is logged and stops nothing else.</summary>
    internal void Call(Hook hook, Collider? other = null)
    {
        if (!isCreated || IsDestroyed)
            return;
        try
        {
            Dispatch(hook, other!);
        }
        catch (Exception error)
        {
            Log.Once(LogLevel.Error, $"{GetType().Name}.{hook} failed: {error}");
        }
    }

    /// <summary>
    /// A method found on a class other than Component has been overridden there or in between.
    /// </summary>
    static int OverriddenFrameHooks(Type type) => Enumerable.Range(0, FrameHooks)
        .Where(hook => type.GetMethod(((Hook)hook).ToString(), BindingFlags.Instance | BindingFlags.NonPublic, [])!
            .DeclaringType != typeof(Component))
        .Sum(hook => 1 << hook);

    void SetRegistered(bool listed)
    {
        for (int hook = 0; hook < FrameHooks; hook++)
        {
            if ((frameHooks >> hook & 1) == 0)
                continue;
            if (listed)
                Object.Stage.Listeners((Hook)hook).Add(this);
            else
                Object.Stage.Listeners((Hook)hook).Remove(this);
        }
    }

    void Dispatch(Hook hook, Collider other)
    {
        switch (hook)
        {
            case Hook.OnFixedStep: OnFixedStep(); break;
            case Hook.OnFrame: OnFrame(); break;
            case Hook.OnLateFrame: OnLateFrame(); break;
            case Hook.OnCreated: OnCreated(); break;
            case Hook.OnActivate: OnActivate(); break;
            case Hook.OnFirstActivate: OnFirstActivate(); break;
            case Hook.OnDeactivate: OnDeactivate(); break;
            case Hook.OnDestroyed: OnDestroyed(); break;
            case Hook.OnAreaEntered: OnAreaEntered(other); break;
            case Hook.OnAreaStaying: OnAreaStaying(other); break;
            case Hook.OnAreaLeft: OnAreaLeft(other); break;
            case Hook.OnSizeChanged: OnSizeChanged(); break;
            case Hook.OnChildrenChanged: OnChildrenChanged(); break;
            case Hook.OnParentChanged: OnParentChanged(); break;
            case Hook.OnFocusChanged: OnFocusChanged(Object.Stage.Window.HasFocus); break;
            case Hook.OnPauseChanged: OnPauseChanged(Object.Stage.Window.IsMinimized); break;
            case Hook.OnQuit: OnQuit(); break;
        }
    }

    [InlineArray(FrameHooks)]
    internal struct Places
    {
        int first;
    }
}

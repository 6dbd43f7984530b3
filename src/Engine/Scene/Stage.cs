using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>
/// One running program: its tree of objects, its frames and the devices that were handed in. With none handed in it needs
/// no display, and its clock moves only with <see cref="Step"/>. The newest stage is the current one.
/// </summary>
public sealed partial class Stage : IDisposable
{
    static Stage? current;

    readonly Dictionary<Type, object> locals = [];
    readonly long startedAt;
    bool isDisposed;

    public Stage(IWindow? window = null, TimeProvider? clock = null)
    {
        Window = window ?? new HeadlessWindow();
        Clock = clock ?? new ManualClock();
        startedAt = Clock.GetTimestamp();
        Routines = new RoutineRunner(this);
        Scenes = new SceneLoader(this);
        seenSize = Window.Size;
        hadFocus = Window.HasFocus;
        wasMinimized = Window.IsMinimized;
        current = this;
    }

    public static Stage Current => current ?? throw new InvalidOperationException("There is no stage: make one first.");

    /// <summary>There is a stage, and it is not being taken down.</summary>
    public static bool IsRunning => current is { isDisposed: false };

    public IWindow Window { get; }

    public TimeProvider Clock { get; }

    public Random Random { get; init; } = new(1);

    /// <summary>Without one, frames run and nothing is drawn.</summary>
    public IRenderer? Renderer { get; set; }

    /// <summary>Without one, sounds take their time and are not heard.</summary>
    public ISoundDevice? SoundDevice { get; init; }

    public Preferences Preferences { get; set; } = new();

    public Input Input { get; } = new();

    /// <summary>Starts routines that belong to no component and outlive scenes.</summary>
    public RoutineRunner Routines { get; }

    public SceneLoader Scenes { get; }

    public ReadOnlySpan<SceneObject> Roots => CollectionsMarshal.AsSpan(RootList);

    /// <summary>Wider than high; a square is portrait.</summary>
    public bool IsLandscape => Window.Size.X > Window.Size.Y;

    /// <summary>Whoever drives the frames stops when this is set.</summary>
    public bool WantsToQuit { get; private set; }

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>
    /// The one <typeparamref name="T"/> of the current stage, made at first use and disposed with the stage. Singletons live
    /// here instead of in static fields, so that a new stage is a fresh start.
    /// </summary>
    public static T Local<T>() where T : class, new() => Local(static () => new T());

    /// <inheritdoc cref="Local{T}()"/>
    public static T Local<T>(Func<T> make) where T : class
    {
        var stage = Current;
        if (Shortcut<T>.Last is { } last && last.Stage == stage)
            return last.Value;

        lock (stage.locals)
        {
            if (!stage.locals.TryGetValue(typeof(T), out object? value))
                stage.locals[typeof(T)] = value = make();
            Shortcut<T>.Last = new Shortcut<T>(stage, (T)value);
            return (T)value;
        }
    }

    /// <summary>The first object of that name, depth first, hidden ones included.</summary>
    public SceneObject? Find(string name) => RootList.Select(root => root.Find(name)).FirstOrDefault(found => found != null);

    /// <summary>Every component of a kind, hidden ones included.</summary>
    public List<T> FindAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList)
            root.GetAllInChildren(found);
        return found;
    }

    /// <summary>Opens the address in the player's browser if it is an absolute http or https one.</summary>
    public bool OpenWebPage(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
            return false;
        Window.Browse(page);
        return true;
    }

    public void Quit() => WantsToQuit = true;

    public void Dispose()
    {
        if (isDisposed)
            return;
        isDisposed = true;
        Broadcast(Hook.OnQuit);
        Routines.StopAll();
        foreach (var root in RootList.AsEnumerable().Reverse().ToArray())
            root.DestroyNow();
        foreach (var local in locals.Values.OfType<IDisposable>().Reverse().ToArray())
            Guard(local.Dispose);
        Preferences.Save();
        if (current == this)
            current = null;
    }

    void Broadcast(Hook hook)
    {
        foreach (var component in FindAll<Component>().Where(component => component.Object.ActiveInTree))
            component.Call(hook);
    }

    sealed record Shortcut<T>(Stage Stage, T Value)
    {
        public static Shortcut<T>? Last;
    }
}

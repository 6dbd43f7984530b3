namespace Orvane.Engine;

/// <summary>Changes from one scene to the next. A scene is a template, and ends with all that does not outlive it.</summary>
public sealed class SceneLoader(Stage stage)
{
    Template? requested;

    /// <summary>The new scene stands and its components are created.</summary>
    public event Action<string>? Loaded;

    /// <summary>The name of the scene that is up; empty before the first.</summary>
    public string Name { get; private set; } = "";

    /// <summary>Finds a scene by its name.</summary>
    public Func<string, Template> Lookup { get; set; } = Template.Named;

    public bool IsLoading => requested != null;

    /// <summary>At the end of this frame the old scene is destroyed and then the new one made. The last request counts.</summary>
    public void Load(Template scene) => requested = scene;

    /// <inheritdoc cref="Load(Template)"/>
    public void Load(string name) => Load(Lookup(name));

    internal void LoadRequested()
    {
        if (requested is not { } scene)
            return;
        foreach (var root in stage.RootList.Where(root => !root.OutlivesScene).ToArray())
            root.DestroyNow();

        requested = null;
        Name = scene.Name;
        scene.Create();
        foreach (var listener in Delegate.EnumerateInvocationList(Loaded))
            Stage.Guard(() => listener(Name));
    }
}

namespace Orvane;

/// <summary>A tool that plays in a window of its own, without a server. In a working copy it reads the loose files.</summary>
public abstract class WindowCommand : ICommand
{
    public abstract string Name { get; }

    public abstract string Usage { get; }

    public int Run(CommandLine line)
    {
        using var window = new DesktopWindow($"Orvane {Name}", new Vector2(1280, 720)) { Icon = BuiltIn.Load<Texture>("app_icon") };
        using var stage = new Stage(window, TimeProvider.System) { Renderer = window.Renderer };
        Config.ignoreAssetBundle = ContentFolders.WorkingCopy != null;
        GameContent.Load();
        Show(line);
        window.Run(stage);
        return 0;
    }

    /// <summary>Puts the tool on the current stage.</summary>
    public abstract void Show(CommandLine line);
}

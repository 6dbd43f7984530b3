using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>Teaches the shared template library the game's classes, templates, texts and pictures.</summary>
static class GameTemplates
{
    public const string Folder = "src/Client/";

    /// <summary>Runs by itself before anything else of the client, so that no command or test has to think of it.</summary>
    [ModuleInitializer]
    internal static void Install()
    {
        var library = TemplateLibrary.Shared;
        library.Add(typeof(GameTemplates).Assembly);
        library.Word<string>("hotkey", static (target, name) => target.Add(Hotkey.From(name)));
        library.Values.Translate = key => key.LRaw();
        library.Values.Kind(Picture<Sprite>);
        library.Values.Kind(Picture<Texture>);
        library.Values.Kind(LazyLoad<Sprite>.Of);
        library.Values.Kind(ResourceSprite.Load);
    }

    /// <summary>
    /// Reads templates and theme from the working copy, so that an edit shows without compiling. Call it before anything is
    /// shown. An installed game keeps what is built in.
    /// </summary>
    public static void UseWorkingCopy()
    {
        if (ContentFolders.WorkingCopy is not { Root: var root })
            return;
        Theme.Source = ThemeFiles.InWorkingCopy(root);
        TemplateLibrary.Shared.ReplaceFromDisk(root, Folder);
    }

    static T Picture<T>(string path) where T : class =>
        (path.StartsWith(BuiltIn.Prefix, StringComparison.Ordinal)
            ? BuiltIn.Load<T>(Assets.FileNameOf(path))
            : Assets.Load<T>(path))
        ?? throw new FormatException($"There is no picture \"{path}\".");
}

namespace Orvane.Formats;

/// <summary>
/// Where the game's content lies: beside an installed program, or in the working copy that the program was built in.
/// </summary>
public sealed record ContentFolders(string Root)
{
    const string PackFolderName = "AssetBundles";

    /// <summary>The working copy above the running program; null for an installed game.</summary>
    public static ContentFolders? WorkingCopy { get; } = FindAbove(AppContext.BaseDirectory);

    /// <summary>The folder of the packs that came with the program.</summary>
    public static string Packaged
    {
        get
        {
            string beside = Path.Combine(AppContext.BaseDirectory, PackFolderName);
            return Directory.Exists(beside) || WorkingCopy == null ? beside : WorkingCopy.Packs;
        }
    }

    public string Sources => Path.Combine(Root, "content");

    public string Output => Path.Combine(Root, "artifacts", "content");

    public string Packs => Path.Combine(Output, PackFolderName);

    /// <summary>What the practice server offers as updates; see <see cref="PatchFolder"/>.</summary>
    public string Patches => Path.Combine(Output, "patches");

    /// <summary>What the builder's steps made, as ordinary files: a folder for each step, and in it one for each pack.</summary>
    public string Made => Path.Combine(Output, "made");

    public static Pack OpenPackaged(string name) => Pack.Open(Path.Combine(Packaged, name + Pack.Extension), name);

    /// <summary>
    /// A pack's files as they lie in the working copy, so that a changed table or picture shows without a build.
    /// </summary>
    public LooseFiles OpenLoose(string name)
    {
        string[] written = FilesIn(Path.Combine(Sources, "files", name));
        string[] tables = name == Pack.Commons ? FilesIn(Path.Combine(Sources, "tables"), SearchOption.TopDirectoryOnly) : [];
        return new LooseFiles(name, [.. written, .. tables, .. MadeFor(name)]);
    }

    public IEnumerable<string> MadeFor(string pack) => Directory.Exists(Made)
        ? Directory.GetDirectories(Made).Order().SelectMany(step => FilesIn(Path.Combine(step, pack)))
        : [];

    /// <summary>In a fixed order; none when the folder does not exist.</summary>
    public static string[] FilesIn(string folder, SearchOption depth = SearchOption.AllDirectories) =>
        Directory.Exists(folder) ? [.. Directory.GetFiles(folder, "*", depth).Order(StringComparer.Ordinal)] : [];

    static ContentFolders? FindAbove(string? folder)
    {
        while (folder != null && !File.Exists(Path.Combine(folder, "Orvane.slnx")))
            folder = Path.GetDirectoryName(folder);
        return folder == null ? null : new ContentFolders(folder);
    }
}

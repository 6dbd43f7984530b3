using System.Collections.Concurrent;
using System.Text;

namespace Orvane.Content;

/// <summary>What a step reads its sources through and hands its files and errors to. Any thread may use it.</summary>
sealed class StepContext(ContentFolders folders)
{
    readonly ConcurrentDictionary<string, byte[]> files = new();
    readonly ConcurrentQueue<string> errors = new();

    /// <summary>By path, the pack first.</summary>
    public IReadOnlyDictionary<string, byte[]> Files => files;

    public IReadOnlyCollection<string> Errors => errors;

    /// <summary>The sources in a folder below <c>content/</c> and its sub-folders, in a fixed order.</summary>
    public IEnumerable<SourceFile> Sources(string folder, string extension = "") =>
        ContentFolders.FilesIn(Path.Combine(folders.Sources, folder))
            .Where(path => path.EndsWith(extension, StringComparison.Ordinal))
            .Select(path => Source(Path.GetRelativePath(folders.Sources, path)));

    /// <param name="path">Below <c>content/</c>.</param>
    public SourceFile Source(string path) => new(Path.Combine(folders.Sources, path), "content/" + path.Replace('\\', '/'));

    /// <param name="path">As the game asks for it, such as "Units/Quest/201_0.png": the first part is the pack.</param>
    public void Add(string path, byte[] bytes)
    {
        if (path.Split('/') is not [var pack, _, ..] || !Pack.Names.Contains(pack))
            Error($"{path} lies in none of the packs: {string.Join(", ", Pack.Names)}");
        else if (!files.TryAdd(path, bytes))
            Error($"{path} is made twice");
    }

    public void Add(string path, string text) => Add(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Fails the build and lets the step go on, so that one run shows every error.</summary>
    public void Error(SourceFile file, int line, string problem) => Error($"{file.Name}({line}): {problem}");

    public void Error(string message) => errors.Enqueue(message);

    /// <summary>
    /// Works on each of some sources; a <see cref="DataException"/> fails the build, but ends the work on that one only.
    /// </summary>
    public void ForEach<T>(IEnumerable<T> sources, Action<T> work)
    {
        foreach (var source in sources)
        {
            try
            {
                work(source);
            }
            catch (DataException error)
            {
                Error(error.Message);
            }
        }
    }
}

/// <summary>A file below <c>content/</c>, with the name by which messages call it.</summary>
sealed record SourceFile(string FullPath, string Name)
{
    public string ReadText() => File.ReadAllText(FullPath);

    public byte[] ReadBytes() => File.ReadAllBytes(FullPath);
}

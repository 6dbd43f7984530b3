namespace Orvane.Formats;

/// <summary>Folders that stand in for one pack during development. Of two files with one name, the earlier folder's counts.</summary>
public sealed class LooseFiles : IFileSource
{
    readonly Dictionary<string, string> paths = [];

    public LooseFiles(string name, params IEnumerable<string> folders)
    {
        Name = name;
        foreach (string folder in folders.Where(Directory.Exists))
        {
            foreach (string path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                paths.TryAdd(Path.GetFileName(path), path);
        }
    }

    public string Name { get; }

    public IReadOnlyCollection<string> FileNames => paths.Keys;

    public bool Contains(string fileName) => paths.ContainsKey(fileName);

    public byte[]? Read(string fileName) =>
        paths.TryGetValue(fileName, out string? path) && File.Exists(path) ? File.ReadAllBytes(path) : null;

    public void Dispose()
    {
    }
}

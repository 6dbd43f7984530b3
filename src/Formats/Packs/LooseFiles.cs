namespace Orvane.Formats;

/// <summary>Ordinary files that stand in for one pack during development. Of two with one name, the earlier counts.</summary>
public sealed class LooseFiles : IFileSource
{
    readonly Dictionary<string, string> paths = [];

    public LooseFiles(string name, IEnumerable<string> files)
    {
        Name = name;
        foreach (string path in files)
            paths.TryAdd(Path.GetFileName(path), path);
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

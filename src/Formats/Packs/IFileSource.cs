namespace Orvane.Formats;

/// <summary>
/// The files of one pack, by bare file name. A name is only ever looked up in an index; it never becomes a path.
/// </summary>
public interface IFileSource : IDisposable
{
    string Name { get; }

    IReadOnlyCollection<string> FileNames { get; }

    bool Contains(string fileName);

    /// <summary>The file's bytes, or null when there is no such file. Any thread may ask.</summary>
    byte[]? Read(string fileName);

    /// <summary>The same bytes for reading from front to back, which a large file need not be held in memory for.</summary>
    Stream? OpenRead(string fileName) => Read(fileName) is { } bytes ? new MemoryStream(bytes) : null;
}

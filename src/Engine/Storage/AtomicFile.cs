namespace Orvane.Engine;

/// <summary>Writes a file so that a crash at any moment leaves either the old one or the new one, whole.</summary>
public static class AtomicFile
{
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);

        // Two clients on one machine share their files, so each writes a draft of its own.
        string draft = $"{path}.{Environment.ProcessId}.new";
        using (var file = File.Create(draft))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        File.Move(draft, path, overwrite: true);
    }
}

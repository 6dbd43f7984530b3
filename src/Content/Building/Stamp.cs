namespace Orvane.Content;

/// <summary>Remembers which files something was last built from, by their names, sizes and times, and by which code.</summary>
sealed class Stamp(string path, IEnumerable<string> inputs, params Type[] code)
{
    readonly string state = string.Join('\n',
    [
        .. code.Select(type => type.Module.ModuleVersionId.ToString()),
        .. inputs.Select(input => new FileInfo(input))
            .Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}"),
    ]);

    public bool IsCurrent => File.Exists(path) && File.ReadAllText(path) == state;

    /// <summary>Called before the work, so that a build that fails or is interrupted is done again.</summary>
    public void Erase()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Delete(path);
    }

    public void Save() => File.WriteAllText(path, state);
}

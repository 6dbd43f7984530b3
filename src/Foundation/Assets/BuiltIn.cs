namespace Orvane;

/// <summary>The files that are built into the program, by name without extension. They are there before any pack is.</summary>
public static class BuiltIn
{
    /// <summary>How a template says that a picture is one of these.</summary>
    public const string Prefix = "BuiltIn/";

    static readonly OpenPack files = new(new EmbeddedFiles());

    public static T? Load<T>(string name) where T : class => Assets.Take<T>(files, name);

    sealed class EmbeddedFiles : IFileSource
    {
        public string Name => nameof(BuiltIn);

        public IReadOnlyCollection<string> FileNames { get; } =
        [
            .. typeof(BuiltIn).Assembly.GetManifestResourceNames()
                .Where(name => name.StartsWith(Prefix, StringComparison.Ordinal))
                .Select(name => name[Prefix.Length..]),
        ];

        public bool Contains(string fileName) => FileNames.Contains(fileName);

        public byte[]? Read(string fileName)
        {
            using var stream = typeof(BuiltIn).Assembly.GetManifestResourceStream(Prefix + fileName);
            return stream == null ? null : new BinaryReader(stream).ReadBytes((int)stream.Length);
        }

        public void Dispose()
        {
        }
    }
}

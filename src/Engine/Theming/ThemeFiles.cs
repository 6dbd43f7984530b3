namespace Orvane.Engine;

/// <summary>The files that a theme is read from, named by their paths in the working copy.</summary>
/// <param name="Features">The files in which features keep the symbols, skins and looks that only they use.</param>
/// <param name="Read">Gives the text of a file.</param>
public sealed record ThemeFiles(IEnumerable<string> Features, Func<string, string> Read)
{
    public const string Palette = "content/art/palette.txt";
    public const string Folder = "content/theme/";

    const string FeatureFolder = Folder + "features/";

    static readonly string[] Common = ["colors.xml", "symbols.xml", "skins.xml", "looks.xml"];

    public static ThemeFiles BuiltIn => new(
        typeof(Theme).Assembly.GetManifestResourceNames().Where(name => name.StartsWith(FeatureFolder, StringComparison.Ordinal)),
        ReadResource);

    /// <summary>The common files come first, so that a feature can build on them.</summary>
    public IEnumerable<string> InOrder => [.. Common.Select(name => Folder + name), .. Features.Order(StringComparer.Ordinal)];

    public static ThemeFiles InWorkingCopy(string root) => new(
        Directory.GetFiles(Path.Combine(root, FeatureFolder), "*.xml").Select(path => FeatureFolder + Path.GetFileName(path)),
        file => File.ReadAllText(Path.Combine(root, file)));

    static string ReadResource(string file)
    {
        using var reader = new StreamReader(typeof(Theme).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }
}

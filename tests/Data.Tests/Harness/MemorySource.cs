/*
 * Serves table files and texts from dictionaries, with null for a file or key it does not hold.
 */
using System.Text;

namespace Orvane.Tests;

/// <summary>The given files, and empty ones for the other required tables.</summary>
sealed class MemorySource : IDataSource
{
    readonly Dictionary<string, string> files = RequiredTables.Empty();

    public MemorySource(params (string File, string? Text)[] given)
    {
        files["BannedKeywords.txt"] = "";
        files["BannedKeywordsChat.txt"] = "";
        // Given files come last so that they replace the empty ones; a null text becomes an empty
        // file.
        foreach (var (file, text) in given)
            files[file] = text ?? "";
    }

    public Dictionary<string, string> Texts { get; init; } = [];

    /// <summary>
    /// DataTest.LoadTables makes a new source and hands on only Texts, so after it the language is
    /// English again.
    /// </summary>
    public string Language { get; set; } = "English";

    public Stream? OpenRead(string fileName) =>
        files.TryGetValue(fileName, out string? text) ? new MemoryStream(Encoding.UTF8.GetBytes(text)) : null;

    public string GetLanguage() => Language;

    public string? Find(ReadOnlySpan<char> key) => Texts.GetValueOrDefault(key.ToString());
}

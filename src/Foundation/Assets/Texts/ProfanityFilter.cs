using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>
/// Finds coarse language by a list that is built into the program. It reports whole words, so that some can be exempt.
/// </summary>
public static partial class ProfanityFilter
{
    static readonly WordList coarse = new(BuiltIn.Load<string>("Profanity") ?? "");

    /// <summary>The words of the text that hold a listed one, each once.</summary>
    public static List<string> GetAll(string text) =>
        [.. Word().Matches(text).Select(word => word.Value).Where(coarse.Hits).Distinct()];

    /// <summary>Those of <see cref="GetAll"/> that are not exempt.</summary>
    public static List<string> GetOffending(string text) =>
        GetAll(text).FindAll(word => !CustomExceptionManager.IsExcepted(word));

    public static string Mask(string text, IReadOnlyCollection<string> words) =>
        Word().Replace(text, word => words.Contains(word.Value) ? new string('*', word.Length) : word.Value);

    [GeneratedRegex(@"\p{L}+")]
    private static partial Regex Word();
}

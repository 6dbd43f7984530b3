using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>The words after <c>./play</c>: a command, its plain arguments, then options as <c>--name [value]</c>.</summary>
public sealed partial class CommandLine(params string[] words)
{
    public IReadOnlyList<string> Words => words;

    public string Command => Plain.FirstOrDefault() ?? "";

    public IReadOnlyList<string> Arguments => [.. Plain.Skip(1)];

    IEnumerable<string> Plain => words.TakeWhile(word => !IsOption(word));

    public bool Has(string option) => words.Contains("--" + option);

    public string? Value(string option) =>
        words.SkipWhile(word => word != "--" + option).ElementAtOrDefault(1) is { } value && !IsOption(value) ? value : null;

    /// <summary>What is wrong with the options, in one line, or null.</summary>
    /// <param name="usage">A command's usage: the options in it are the known ones, and a word after one is its value.</param>
    public string? FaultAgainst(string usage)
    {
        var takesValue = UsageOption().Matches(usage)
            .ToDictionary(match => match.Groups[1].Value, match => match.Groups[2].Success);
        for (int at = Plain.Count(); at < words.Length; at++)
        {
            string word = words[at];
            if (!IsOption(word))
                return $"\"{word}\" belongs to no option. Names come before the options.";
            if (!takesValue.TryGetValue(word, out bool needsValue))
                return $"There is no option {word} here. ./play --help lists them.";
            if (needsValue && (++at == words.Length || words[at] == "" || IsOption(words[at])))
                return $"{word} needs a value.";
        }
        return null;
    }

    [GeneratedRegex(@"(--[a-z-]+)( \w)?")]
    private static partial Regex UsageOption();

    static bool IsOption(string word) => word.StartsWith("--", StringComparison.Ordinal);
}

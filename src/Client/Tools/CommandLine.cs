namespace Orvane;

/// <summary>The words after <c>./play</c>: a command, its plain arguments, then options as <c>--name [value]</c>.</summary>
public sealed class CommandLine(params string[] words)
{
    public IReadOnlyList<string> Words => words;

    public string Command => Plain.FirstOrDefault() ?? "";

    public IReadOnlyList<string> Arguments => [.. Plain.Skip(1)];

    IEnumerable<string> Plain => words.TakeWhile(word => !IsOption(word));

    public bool Has(string option) => words.Contains("--" + option);

    public string? Value(string option) =>
        words.SkipWhile(word => word != "--" + option).ElementAtOrDefault(1) is { } value && !IsOption(value) ? value : null;

    static bool IsOption(string word) => word.StartsWith("--", StringComparison.Ordinal);
}

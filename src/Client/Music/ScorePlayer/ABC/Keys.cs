using System.Text.RegularExpressions;
using Signature = System.Collections.Generic.IReadOnlyDictionary<char, int>;

namespace ScorePlayer.ABC;

/// <summary>Key signatures: for each upper-case note letter, the semitones by which it is raised.</summary>
[Unused]
public static partial class Keys
{
    /// <summary>The circle of fifths. Sharps are added from its start, flats from its end.</summary>
    const string Fifths = "FCGDAEB";

    /// <summary>How many fifths the tonic of each mode lies above that of the major key with the same signature.</summary>
    static readonly (string Suffix, int Above)[] Modes = [("m", 3), ("Mix", 1), ("Dor", 2), ("Phr", 4), ("Lyd", -1), ("Loc", 5)];

    /// <summary>The fifteen major keys, from "Cb" to "C#".</summary>
    public static IReadOnlyDictionary<string, Signature> Accidentals { get; } = SharpCounts.ToDictionary(TonicAt, SignatureOf);

    /// <summary>For a mode such as "Em" or "ADor", the major key whose signature it has.</summary>
    public static IReadOnlyDictionary<string, string> KeyAliases { get; } = SharpCounts
        .SelectMany(_ => Modes, (sharps, mode) => (TonicAt(sharps + mode.Above) + mode.Suffix, TonicAt(sharps)))
        .ToDictionary();

    /// <summary>Flats count as negative.</summary>
    static IEnumerable<int> SharpCounts => Enumerable.Range(-Fifths.Length, 2 * Fifths.Length + 1);

    [GeneratedRegex(@"^\s*([a-g][#b]?)(?:\s*(maj|min|ion|aeo|mix|dor|phr|lyd|loc|m|exp))?(?:\S*(.*))?$",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Field { get; }

    [GeneratedRegex(@"(__|_|=|\^\^|\^)([A-Ga-g])")]
    private static partial Regex Explicit { get; }

    /// <summary>The signature for the text of a key field; that of C major when it names no key.</summary>
    public static Signature GetAccidentals(string? text)
    {
        Parse(text, out string? key, out var accidentals, out bool exp);
        if (key == null || accidentals is not { Count: > 0 })
            return Accidentals[key ?? "C"];
        return exp ? accidentals : ModifyAccidentals(key, accidentals);
    }

    /// <param name="key">The major key with the same signature; null when there is none.</param>
    /// <param name="accidentals">Those that are written after the key; null when nothing is.</param>
    /// <param name="exp">They are to stand in place of the key's own.</param>
    public static void Parse(string? text, out string? key, out Dictionary<char, int>? accidentals, out bool exp)
    {
        text = text?.Trim() ?? "";
        key = MajorKeyOf(text);
        accidentals = null;
        exp = false;
        if (key != null || Field.Match(text) is not { Success: true, Groups: var parts })
            return;

        string mode = parts[2].Value.ToLowerInvariant();
        string suffix = mode switch
        {
            "" or "maj" or "ion" or "exp" => "",
            "m" or "min" or "aeo" => "m",
            _ => Capitalize(mode),
        };
        key = MajorKeyOf(Capitalize(parts[1].Value) + suffix);
        exp = mode == "exp";
        if (IsNullOrWhiteSpace.String(parts[3].Value))
            return;

        accidentals = [];
        foreach (Match match in Explicit.Matches(parts[3].Value))
        {
            var sign = match.Groups[1].ValueSpan;
            accidentals[char.ToUpperInvariant(match.Value[^1])] = sign.Count('^') - sign.Count('_');
        }
    }

    /// <summary>A copy of the key's signature with some letters changed.</summary>
    public static Signature ModifyAccidentals(string key, Signature accidentals)
    {
        var signature = Accidentals[key].ToDictionary();
        foreach (var (letter, offset) in accidentals)
            signature[letter] = offset;
        return signature;
    }

    static string? MajorKeyOf(string name) => Accidentals.ContainsKey(name) ? name : KeyAliases.GetValueOrDefault(name);

    static string Capitalize(string word) => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant();

    /// <summary>The name of the note so many fifths above C.</summary>
    static string TonicAt(int fifths)
    {
        var (round, place) = Math.DivRem(fifths + Fifths.IndexOf('C') + Fifths.Length, Fifths.Length);
        return Fifths[place] + round switch { 0 => "b", 1 => "", _ => "#" };
    }

    static Signature SignatureOf(int sharps) =>
        (sharps >= 0 ? Fifths[..sharps] : Fifths[^-sharps..]).ToDictionary(letter => letter, _ => Math.Sign(sharps));
}

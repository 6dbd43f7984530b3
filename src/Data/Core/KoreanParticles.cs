using System.Buffers;
using System.Text;

namespace Orvane;

/// <summary>Korean particles that follow a filled-in word: "을(를)" becomes "을" or "를", by the word's last sound.</summary>
public static class KoreanParticles
{
    const char FirstSyllable = '가', LastSyllable = '힣';
    const int FinalsPerSyllable = 28, FinalL = 8;

    /// <summary>How a text writes each pair, the form after a consonant, and the form after a vowel.</summary>
    static readonly (string Pair, string AfterConsonant, string AfterVowel)[] Pairs =
    [
        ("을(를)", "을", "를"), ("이(가)", "이", "가"), ("은(는)", "은", "는"), ("와(과)", "과", "와"), ("(으)로", "으로", "로"),
    ];

    static readonly SearchValues<string> Written = SearchValues.Create([.. Pairs.Select(pair => pair.Pair)], StringComparison.Ordinal);

    enum Sound { Unknown, Vowel, L, Consonant }

    /// <summary>The text with each pair settled. A pair after something that has no known sound stays.</summary>
    public static string Settle(string text)
    {
        int next = text.AsSpan().IndexOfAny(Written);
        if (next < 0)
            return text;

        var settled = new StringBuilder(text.Length);
        int done = 0;
        while (next >= 0)
        {
            int at = done + next;
            var (pair, afterConsonant, afterVowel) = Pairs.First(one => text.AsSpan(at).StartsWith(one.Pair));
            settled.Append(text, done, at - done).Append(LastSound(text.AsSpan(0, at)) switch
            {
                Sound.Unknown => pair,
                Sound.Vowel => afterVowel,
                Sound.L when afterVowel == "로" => afterVowel,
                _ => afterConsonant,
            });
            done = at + pair.Length;
            next = text.AsSpan(done).IndexOfAny(Written);
        }
        return settled.Append(text, done, text.Length - done).ToString();
    }

    /// <summary>Looks past closing tags, quotes and brackets.</summary>
    static Sound LastSound(ReadOnlySpan<char> word)
    {
        while (word.Length > 0 && !char.IsLetterOrDigit(word[^1]))
        {
            int tag = word[^1] == '>' ? word.LastIndexOf('<') : -1;
            word = word[..(tag >= 0 ? tag : word.Length - 1)];
        }
        return word.Length > 0 ? SoundOf(char.ToLowerInvariant(word[^1])) : Sound.Unknown;
    }

    /// <summary>Digits and Latin letters sound as a Korean reader says them.</summary>
    static Sound SoundOf(char sign) => sign switch
    {
        >= FirstSyllable and <= LastSyllable => ((sign - FirstSyllable) % FinalsPerSyllable) switch
        {
            0 => Sound.Vowel,
            FinalL => Sound.L,
            _ => Sound.Consonant,
        },
        '1' or '7' or '8' or 'l' => Sound.L,
        '0' or '3' or '6' or 'b' or 'c' or 'g' or 'k' or 'm' or 'n' or 'p' or 't' => Sound.Consonant,
        (>= '0' and <= '9') or (>= 'a' and <= 'z') => Sound.Vowel,
        _ => Sound.Unknown,
    };
}

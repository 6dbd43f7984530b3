using System.Text;

namespace Orvane;

/// <summary>
/// The characters that a name may hold: ASCII letters and digits, and the common Hangul syllables. None before
/// <see cref="Init"/>.
/// </summary>
public static class ValidNameFilter
{
    const int EucKrCodePage = 51949;

    static readonly List<(int Min, int Max)> ranges = [];
    static volatile HashSet<char>? syllables;

    public static void Init()
    {
        lock (ranges)
        {
            if (syllables != null)
                return;

            AddValidRange('A', 'Z');
            AddValidRange('a', 'z');
            AddValidRange('0', '9');
            syllables = [.. StandardSyllables()];
        }
    }

    public static void AddValidRange(int min, int max) => ranges.Add((min, max));

    public static bool ContainsInvalidWord(string text, bool permitWhitespace = false) => syllables == null
        || text.EnumerateRunes()
            .Any(rune => !IsValid(rune.Value, permitWhitespace) && !(rune.IsBmp && syllables.Contains((char)rune.Value)));

    public static bool IsValid(int charNum, bool permitWhitespace) =>
        (permitWhitespace && charNum == ' ') || ranges.Exists(range => range.Min <= charNum && charNum <= range.Max);

    /// <summary>The 2,350 syllables of KS X 1001, which EUC-KR writes as B0A1 to C8FE.</summary>
    static string StandardSyllables()
    {
        List<byte> codes = [];
        for (byte row = 0xB0; row <= 0xC8; row++)
        {
            for (byte cell = 0xA1; cell <= 0xFE; cell++)
                codes.AddRange(row, cell);
        }
        return CodePagesEncodingProvider.Instance.GetEncoding(EucKrCodePage)!.GetString([.. codes]);
    }
}

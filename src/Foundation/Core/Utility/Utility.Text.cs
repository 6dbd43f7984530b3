using System.Globalization;

namespace Orvane;

/// <summary>The small routines that the whole client shares, one file per topic. This one: texts and numbers.</summary>
public static partial class Utility
{
    const string GroupedDigits = "#,##0";
    const long ShortenedMoneyUnit = 10_000_000_000;
    const int VersionPartWeight = 1000;
    const int SizeUnitStep = 1024;

    static readonly string[] SizeUnits = ["B", "KB", "MB", "GB", "TB"];

    /// <summary>Fills a composite format for display, in the player's culture. It looks nothing up.</summary>
    public static string SFormat(this string key, params ReadOnlySpan<object?> args) =>
        KoreanParticles.Settle(string.Format(CultureInfo.CurrentCulture, key, args));

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(str))]
    public static string? FirstLetterToUpper(this string? str) =>
        str is { Length: > 1 } ? char.ToUpperInvariant(str[0]) + str[1..].ToLowerInvariant() : str?.ToUpperInvariant();

    public static string GetColorPlayerLvAndName(int level, string? playerName) =>
        SFormat("Lv.{0} {1}", level, RichText.Escape(playerName ?? ""));

    public static string GetRankString(int rank) => rank < 1 ? "OutOfRank".L() : "Rank_F".L(rank);

    public static string ToMoneyNum(this int money) => money.ToString(GroupedDigits);

    public static string ToMoneyNum(this float money) =>
        Math.Round((double)money, MidpointRounding.AwayFromZero).ToString(GroupedDigits);

    public static string ToMoneyNum(this long money) =>
        money < ShortenedMoneyUnit ? money.ToString(GroupedDigits) : (money / ShortenedMoneyUnit).ToString(GroupedDigits) + "T";

    /// <summary>The value moved up to a multiple of ten to the power of <paramref name="digit"/>.</summary>
    public static int CeilToIntWithDigits(int value, int digit)
    {
        int step = (int)Math.Pow(10, digit);
        return (value / step + (value % step > 0 ? 1 : 0)) * step;
    }

    /// <summary>"1.2.3" as 1,002,003.</summary>
    public static int GetVersionInt(string version) =>
        version.Split('.').Aggregate(0, (sum, part) => unchecked(sum * VersionPartWeight + ValueGrammar.Parse<int>(part)));

    /// <summary>A count of bytes with its unit, such as "1.5KB".</summary>
    public static string FormatSize(long size)
    {
        double amount = (double)size;
        int unit = 0;
        while (amount >= SizeUnitStep && unit < SizeUnits.Length - 1)
        {
            amount /= SizeUnitStep;
            unit++;
        }
        return SFormat("{0:0.#}{1}", amount, SizeUnits[unit]);
    }

    /// <summary>The values of the set bits, lowest first. The top bit comes out as <see cref="int.MinValue"/>.</summary>
    public static List<int> DivideUint(uint x)
    {
        List<int> bits = [];
        for (; x != 0; x &= x - 1)
            bits.Add(1 << BitOperations.TrailingZeroCount(x));
        return bits;
    }

    public static string DoubleToString(double target) => target.ToString("R", CultureInfo.InvariantCulture);

    public static double StringToDouble(string? target) =>
        string.IsNullOrEmpty(target) ? 0 : double.Parse(target, CultureInfo.InvariantCulture);

    public static T ParseEnum<T>(this string? value, T _default = default) where T : struct, Enum =>
        ValueGrammar.ParseEnum(value, _default);
}

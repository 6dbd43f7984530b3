/*
 * Converts between stats and their indexes in a stat list, and tests which group a stat belongs
 * to. Undefined input falls back to index 0 or UNKNOWN instead of throwing.
 */
namespace Orvane;

/// <summary>Stats and their places in a stat list.</summary>
public static class StatExtended
{
    public static int GetValue(this Stat stat) => Enum.IsDefined(stat) ? (int)stat : 0;

    public static Stat OfIdx(int idx) => Enum.IsDefined((Stat)idx) ? (Stat)idx : Stat.UNKNOWN;

    /// <summary>
    /// Visits the markers UNKNOWN and COUNT too.
    /// </summary>
    public static void ForEach(Action<Stat> action) => Array.ForEach(Enum.GetValues<Stat>(), action);

    public static bool IsDefaultStat(this Stat stat) => stat is Stat.STR or Stat.DEX or Stat.INT;

    public static bool IsDefaultStat(int stat) => IsDefaultStat((Stat)stat);

    public static bool IsShowableStatPage(int stat) => (Stat)stat is not (Stat.HP or Stat.MP);
}

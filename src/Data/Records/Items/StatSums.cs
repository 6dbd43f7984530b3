/*
 * Folds pairs of stat and value into one total per stat: 5 and 3 for the same stat give 8.
 */
namespace Orvane;

/// <summary>Adds up bonuses stat by stat.</summary>
public static class StatSums
{
    public static EnumDictionary<Stat, float> Of(IEnumerable<(Stat stat, float value)> bonuses)
    {
        var sums = new EnumDictionary<Stat, float>();
        foreach (var (stat, value) in bonuses)
            sums[stat] = sums.TryGetValue(stat, out float sum) ? sum + value : value;
        return sums;
    }
}

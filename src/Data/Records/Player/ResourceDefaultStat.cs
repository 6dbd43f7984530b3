namespace Orvane;

/// <summary>The base stats of one job at every level.</summary>
public sealed class ResourceDefaultStat(SmartXmlNode node) : ResourceBase(node)
{
    static readonly Stat[] BaseStats = [Stat.STR, Stat.DEX, Stat.INT, Stat.HP, Stat.MP, Stat.WEAPON_DAMAGE];

    /// <summary>One map for each level, from level 1.</summary>
    public readonly IReadOnlyList<IReadOnlyDictionary<Stat, float>> statLists = node.GetChildren("Stat", ReadLevel);

    public static ResourceDefaultStat? Get(long job) => ResourceManager.Get().GetDefaultStatByJob(job);

    public float GetStatValue(int level, Stat stat) => statLists.GetClamp(level - 1)?.GetValueOrDefault(stat) ?? 0;

    static Dictionary<Stat, float> ReadLevel(TXMLElement level) =>
        BaseStats.Where(stat => level.GetAttributeText(stat.ToString()) != null)
            .ToDictionary(stat => stat, stat => level.GetAttributeFloat(stat.ToString()));
}

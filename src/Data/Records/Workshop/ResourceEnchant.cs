/*
 * Holds one set of enchanting rules and finds the set that fits an item. The lookups go from an
 * item to its kind, grade, power and job, and take the first record that matches all four, so the
 * order of GetEnchants decides between overlapping records. The stats lie in groups with a grade
 * of their own, separate from the grade of the record.
 */
namespace Orvane;

/// <summary>The stats that enchanting can roll on equipment of one grade.</summary>
public sealed class ResourceEnchant(SmartXmlNode node) : ResourceAdvancement(node, ReadTypes(node))
{
    public readonly int grade = node.GetChildInt("Grade");

    /// <summary>
    /// NOVICE is dropped, so a record that names only NOVICE ends up with an empty list, which
    /// ContainsJob takes as open to every job.
    /// </summary>
    readonly int[] jobs = [.. CommaList.Filled(node.GetChildText("Job")).Select(Job.FromString).Where(job => job != Job.NOVICE)];

    readonly Dictionary<int, EnchantStatGroup> groups =
        node.GetDistinct("EnchantStatGroup", e => new EnchantStatGroup(e), group => group.grade);

    public static ResourceEnchant? Get(int dataID) => ResourceManager.Get().GetEnchant(dataID);

    public static ResourceEnchant? Get(ResourceItemType type, int grade, int itemPower, int job) => ResourceManager.Get()
        .GetEnchants()
        .FirstOrDefault(rules => rules.Covers(type, itemPower) && rules.grade == grade && rules.ContainsJob(job));

    /// <summary>
    /// Kind, grade and power are all read from the item's data; without data there is no rule.
    /// </summary>
    public static ResourceEnchant? Get(TItem? titem, int playerJob) =>
        titem.GetData() is { } item ? Get(item.type, ItemRule.GetGrade(item), item.itemPower, playerJob) : null;

    public bool ContainsJob(int job) => jobs.Length == 0 || jobs.Contains(job);

    public IReadOnlyCollection<EnchantStatGroup> GetGroups() => groups.Values;

    /// <summary>
    /// The parameter is the grade of a group and hides the record's own field.
    /// </summary>
    public EnchantStatGroup? GetGroup(int grade) => groups.GetValueOrDefault(grade);

    /// <summary>
    /// Static because it runs for the base constructor's argument. An empty result makes the record
    /// cover all equipment.
    /// </summary>
    static ResourceItemType[] ReadTypes(SmartXmlNode node) =>
        Array.ConvertAll(CommaList.Filled(node.GetChildText("Type")), piece => node.Parse<ResourceItemType>("Type", piece));

    public sealed class EnchantStatGroup(TXMLElement element)
    {
        public readonly int grade = element.GetAttributeInt("Grade");
        public readonly int ratio1 = element.GetAttributeInt("Ratio1");
        public readonly int ratio2 = element.GetAttributeInt("Ratio2");
        public readonly IReadOnlyList<EnchantStat> stats = element.GetChildren("EnchantStat", e => new EnchantStat(e));

        public IReadOnlyList<EnchantStat> GetStats() => stats;
    }

    public sealed class EnchantStat(TXMLElement element)
    {
        /// <summary>The number of a <see cref="Stat"/>.</summary>
        public readonly int type = element.GetAttributeInt("Type");

        public readonly int min = element.GetAttributeInt("Min");
        public readonly int max = element.GetAttributeInt("Max");
        public readonly int ratio1 = element.GetAttributeInt("Ratio1");
        public readonly int ratio2 = element.GetAttributeInt("Ratio2");
    }
}

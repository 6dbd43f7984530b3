/*
 * Holds the upgrade rules for a band of equipment and finds the record for an item. An item is
 * resolved to its kind and power through its data, and the first record that covers these and the
 * grade wins, so the order of GetUpgrades matters. Chances and costs are then asked for by the
 * item's present level.
 */
namespace Orvane;

/// <summary>The chance, the risk and the cost of each step of upgrading a piece of equipment.</summary>
public sealed class ResourceUpgrade(SmartXmlNode node)
    : ResourceAdvancement(node, CommaList.Readable<ResourceItemType>(node.GetChildText("Type")))
{
    /// <summary>
    /// In the grade list this value opens the record to all grades, whatever else is listed.
    /// </summary>
    const int AnyGrade = -1;

    readonly IReadOnlyList<int> grades = CommaList.Readable<int>(node.GetChildText("Grade"));

    // An entry names the level that its step leads to, and is kept under the level that the step starts from.
    readonly Dictionary<int, UpChance> upChances = node.GetDistinct("UpChance", e => new UpChance(e), to => to.level - 1);
    /// <summary>
    /// An entry with Level 5 is stored under 4, so GetDownChance(4) finds the risk of going from 4
    /// to 5.
    /// </summary>
    readonly Dictionary<int, DownChance> downChances = node.GetDistinct("DownChance", e => new DownChance(e), to => to.level - 1);
    readonly Dictionary<int, Cost> costs = node.GetDistinct("Cost", e => new Cost(e), to => to.level - 1);
    /// <summary>
    /// Unlike the tables above, kept as a plain list without any shift of the level.
    /// </summary>
    readonly AddLevel[] addLevels = node.GetChildren("AddLevel", e => new AddLevel(e));

    public static ResourceUpgrade? Get(long dataID) => ResourceManager.Get().GetUpgrade(dataID);

    public static ResourceUpgrade? Get(ResourceItemType type, int grade, int itemPower) =>
        ResourceManager.Get().GetUpgrades().FirstOrDefault(rules => rules.Covers(type, itemPower) && rules.ContainsGrade(grade));

    /// <summary>
    /// The grade comes from the player's own item, while GetByItemID takes kind and power from the
    /// item's data.
    /// </summary>
    public static ResourceUpgrade? Get(TItem? titem) =>
        titem == null ? null : GetByItemID(titem.data_id, ItemRule.GetGrade(titem));

    public static ResourceUpgrade? GetByItemID(long dataID, int grade) =>
        ResourceManager.Get().GetItemByID(dataID) is { } item ? Get(item.type, grade, item.itemPower) : null;

    /// <summary>
    /// An empty grade list matches nothing, whereas an empty type list covers all equipment.
    /// </summary>
    public bool ContainsGrade(int grade) => grades.Contains(AnyGrade) || grades.Contains(grade);

    /// <summary>
    /// Null means that the record has no step from this level, as at the top level; callers must
    /// allow for it.
    /// </summary>
    public UpChance? GetUpChance(int nowLevel) => upChances.GetValueOrDefault(nowLevel);

    public DownChance? GetDownChance(int nowLevel) => downChances.GetValueOrDefault(nowLevel);

    public Cost? GetCost(int nowLevel) => costs.GetValueOrDefault(nowLevel);

    public IReadOnlyList<AddLevel> GetAddLevels() => addLevels;

    public sealed class UpChance(TXMLElement element)
    {
        public readonly int level = element.GetAttributeInt("Level");
        public readonly int percent = element.GetAttributeInt("Percent");
        public readonly int addPercent = element.GetAttributeInt("AddPercent");
    }

    public sealed class DownChance(TXMLElement element)
    {
        public readonly int level = element.GetAttributeInt("Level");
        public readonly int levelPercent = element.GetAttributeInt("LevelPercent");
        public readonly int durabilityPercent = element.GetAttributeInt("DurabilityPercent");
    }

    public sealed class Cost(TXMLElement element)
    {
        /// <summary>
        /// The level that the step leads to, one above the level passed to GetCost.
        /// </summary>
        public readonly int level = element.GetAttributeInt("Level");
        public readonly float scroll = element.GetAttributeFloat("Scroll");
        public readonly float addPercentItem = element.GetAttributeFloat("AddPercentItem");
        public readonly float gold = element.GetAttributeFloat("Gold");
        public readonly float accelerator = element.GetAttributeFloat("Accelerator");
        public readonly float stabilizer = element.GetAttributeFloat("Stabilizer");
    }

    public sealed class AddLevel(TXMLElement element)
    {
        public readonly int level = element.GetAttributeInt("Level");
        public readonly int ratio = element.GetAttributeInt("Ratio");
    }
}

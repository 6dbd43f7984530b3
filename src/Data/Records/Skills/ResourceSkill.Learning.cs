/*
 * Reads what a skill asks of whoever learns it, and what its extra levels cost and add. Everything
 * comes from the skill's XML node during construction. Amounts that vary by level sit in
 * ConditionValue or LevelList fields, while extraMaterials is a dictionary keyed by the level
 * written on each element.
 */
namespace Orvane;

// What it takes to learn a skill, and the extra levels that come after its last.
public sealed partial class ResourceSkill
{
    public readonly int maxLevel = node.GetChildInt("MaxLevel", 1);
    public readonly int skillPoints = node.GetChildInt("SkillPoints", 1);
    public readonly ConditionValue<int> price = node.GetLeveled<int>("Price");
    public readonly ConditionValue<int> levelLimit = node.GetLeveled<int>("LevelLimit");
    public readonly ConditionValue<int> zodiacLevelLimit = node.GetLeveled<int>("ZodiacLevelLimit");
    public readonly ConditionValue<int> jobLevelLimit = node.GetLeveled<int>("JobLevelLimit");

    public readonly int extraMaxLevel = node.GetChildInt("ExtraMaxLevel");
    public readonly ConditionValue<int> extraLevelLimit = node.GetLeveled<int>("ExtraLevelLimit");
    public readonly ConditionValue<int> extraExperience = node.GetLeveled<int>("ExtraExperience");
    public readonly ConditionValue<int> extraExperiencePercent = node.GetLeveled<int>("ExtraExperiencePercent");
    /// <summary>
    /// The key in the table is ExtraPriceList, unlike the other extra fields, whose keys match
    /// their names.
    /// </summary>
    public readonly ConditionValue<int> extraPrice = node.GetLeveled<int>("ExtraPriceList");
    public readonly ConditionValue<int> extraAddMinAttackPercent = node.GetLeveled<int>("ExtraAddMinAttackPercent");
    public readonly ConditionValue<int> extraAddMaxAttackPercent = node.GetLeveled<int>("ExtraAddMaxAttackPercent");
    public readonly IReadOnlyDictionary<int, Material> extraMaterials = ReadExtraMaterials(node);
    public readonly LevelList<ExtraStat?> extraStat = new(node, "ExtraStat", null, (e, stats) => stats.Add(new(e)));
    public readonly LazyLoad<Template> extraHitEffect = node.GetTemplate("ExtraHitEffectPath");

    /// <summary>
    /// Each entry pairs a skill ID with a percentage, and an element without Percent counts as 100.
    /// </summary>
    public readonly LevelList<(int id, int percent)> extraChainSkills = new(
        node, "ExtraChainSkill", (0, 0), (e, skills) => skills.Add((e.GetAttributeInt("ID"), e.GetAttributeInt("Percent", 100))));

    /// <summary>
    /// Assigning by index means that two elements for the same level do not throw: the later one
    /// replaces the earlier one whole, and their items are not merged.
    /// </summary>
    static Dictionary<int, Material> ReadExtraMaterials(SmartXmlNode node)
    {
        var byLevel = new Dictionary<int, Material>();
        foreach (var material in node.GetChildren("ExtraMaterial", e => new Material(e)))
            byLevel[material.level] = material;
        return byLevel;
    }

    /// <summary>The items that one level costs.</summary>
    public sealed class Material(TXMLElement element)
    {
        /// <summary>
        /// Serves as the key in extraMaterials. GetMaterial ignores it and picks the ordinary
        /// materials by their position in the array, so their order matters there.
        /// </summary>
        public readonly int level = element.GetAttributeInt("Level");

        public readonly IReadOnlyList<Item> items =
            element.GetChildren("Item", e => new Item(e.GetAttributeLong("ID"), e.GetAttributeInt("Count")));

        public sealed record Item(long dataID, int count);
    }

    /// <summary>
    /// Both texts are kept unparsed and may be null, so whoever applies the stat has to check and
    /// convert them.
    /// </summary>
    public sealed class ExtraStat(TXMLElement element)
    {
        public readonly string? key = element.GetAttributeText("Key");
        public readonly string? value = element.GetAttributeText("Value");
    }
}

using System.Collections.ObjectModel;

namespace Orvane;

// What an item does when it is worn, and how it is upgraded.
public sealed partial class ResourceItem
{
    public readonly ConditionValue<int> minAttack = node.GetLeveled<int>("MinAttack");
    public readonly ConditionValue<int> maxAttack = node.GetLeveled("MaxAttack", node.GetLeveled<int>("MinAttack").Get());
    public readonly ConditionValue<float> pvpAttackPower = node.GetLeveled<float>("PVPAttackPower");
    public readonly string? attackSound = node.GetChildText("AttackSound");
    public readonly string? hitSound = node.GetChildText("HitSound");
    public readonly string? criticalHitSound = node.GetChildText("CriticalHitSound");
    public readonly int durability = node.GetChildInt("Durability", -1);
    public readonly int addOptionCount = node.GetChildInt("AddOptionCount");
    public readonly IReadOnlyDictionary<int, IReadOnlyList<long>> addSkillStatResourceIDMap = ReadSkillStats(node);

    public readonly ItemUpgrade? oldUpgrade = node.GetChild("Upgrade", e => new ItemUpgrade(e));
    public readonly ConditionValue<long> upgradePrice = node.GetLeveled<long>("UpgradePrice");
    public readonly ConditionValue<long> upgradeCashPrice = node.GetLeveled<long>("UpgradeCashPrice");
    public readonly ConditionValue<float> upgradeRatio = node.GetLeveled<float>("UpgradeRatio");
    public readonly int upgradeAddPercent = node.GetChildInt("UpgradeAddPercent");

    /// <summary>The highest upgrade level for each grade, or no entry at all.</summary>
    public readonly IReadOnlyList<int> upgradeMaxLevels = ReadLevelCaps(node.GetChildText("UpgradeMaxLevel"));

    /// <summary>The record that a promotion turns it into; 0 for none.</summary>
    public readonly int promotedID = node.GetChildInt("PromotedID");

    /// <summary>The record that its promotions began with: its own, as a rule.</summary>
    public readonly int originID = node.GetChildInt("OriginID", node.GetAttributeInt("ID"));

    public readonly long decomposeID =
        node.GetChildBoolean("Decompose") ? node.GetChild("Decompose")!.GetAttributeLong("ID", -1) : -1;

    public IReadOnlyList<AddOption> AddOptions { get; } = node.GetChildren("AddOption", e => new AddOption(
        (int)e.GetAttributeEnum("Type", Stat.UNKNOWN),
        e.GetAttributeInt("Grade"),
        e.GetAttributeInt("Min"),
        e.GetAttributeInt("Max")));

    /// <summary>It comes only of a promotion: nobody drops, sells or hands it out.</summary>
    public bool IsPromoted => originID != id;

    /// <summary>Whether it is that item, or was before its promotions.</summary>
    public bool IsKindOf(long dataID) => dataID == id || dataID == originID;

    static int[] ReadLevelCaps(string? text)
    {
        string[] pieces = CommaList.Split(text);
        if (pieces.Length == 0)
            return [];
        int[] caps = new int[ItemGrade.LAST + 1];
        int cap = 0;
        for (int grade = 0; grade < caps.Length; grade++)
        {
            if (grade < pieces.Length && ValueGrammar.TryParse(pieces[grade], out int given))
                cap = given;
            caps[grade] = cap;
        }
        return caps;
    }

    static IReadOnlyDictionary<int, IReadOnlyList<long>> ReadSkillStats(SmartXmlNode node)
    {
        var entries = node.GetChildren(
            "AddSkillStatID", e => (job: Job.FromString(e.GetAttributeText("Job")), id: e.GetAttributeLong("ID", -1)));
        return entries.Length == 0
            ? ReadOnlyDictionary<int, IReadOnlyList<long>>.Empty
            : entries.Where(entry => entry.id >= 0)
                .GroupBy(entry => entry.job, entry => entry.id)
                .ToDictionary(ids => ids.Key, IReadOnlyList<long> (ids) => [.. ids]);
    }

    /// <summary>A stat (<c>id</c> is its number) that the item may roll, between two bounds.</summary>
    public sealed record AddOption(int id, int grade, int min, int max);
}

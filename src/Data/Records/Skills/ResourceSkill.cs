/*
 * Holds one skill record, read from its XML node while the object is built: its kind, casting
 * times, costs, healing, damage and the buffs or skills that follow from it. Amounts that can
 * differ by skill level are ConditionValue or LevelList fields, and the plain fields hold for all
 * levels. Get looks a skill up by id through ResourceManager. GetHealType is worked out from the
 * healing amounts on each call, whereas GetChildrenSkills searches all skills once and keeps the
 * result.
 */
namespace Orvane;

/// <summary>One skill of a player, a monster or a pet: what it costs, what it does and whom it reaches.</summary>
public sealed partial class ResourceSkill(SmartXmlNode node) : ResourceBase(node, "Skill")
{
    // What it is
    public readonly UserType userType = node.GetChildEnum("UserType", UserType.PLAYER);
    public readonly SkillType skillType = node.GetChildEnum("SkillType", SkillType.NONE);
    public readonly ElementType element = node.GetChildEnum("Element", ElementType.MAGICAL);
    public readonly int job = Job.FromString(node.GetChildText("Job"));
    /// <summary>
    /// A plain number to be compared with the SkillCategory constants; GetZodiacType gives a sign
    /// only when this is ZODIAC.
    /// </summary>
    public readonly int category = node.GetChildInt("Category");
    /// <summary>
    /// Links upwards only. The opposite direction is found by GetChildrenSkills, which compares
    /// this with the id of the parent.
    /// </summary>
    public readonly long parentSkillID = node.GetChildLong("ParentID");
    public readonly bool visible = node.GetChildBoolean("Visible");
    public readonly string? popupDesc = node.GetChildText("PopupDesc");
    public readonly IReadOnlyDictionary<int, string> popupItems = ReadPopupItems(node.GetChild("PopupItems"));
    public readonly IReadOnlyList<ResourceTag> checkFieldTags = node.GetChildren("CheckFieldTag", ReadTag);

    // Casting it
    public readonly ConditionValue<float> coolTime = node.GetLeveled<float>("CoolTime");
    public readonly ConditionValue<float> globalCoolTime = node.GetLeveled<float>("GlobalCoolTime");
    public readonly ConditionValue<float> castTime = node.GetLeveled<float>("CastTime");
    public readonly ConditionValue<int> maxSerialFireCount = node.GetLeveled("MaxSerialFireCount", 1);
    public readonly string spellMotion = node.GetChildText("SpellMotion", "");
    public readonly int setAction = node.GetChildInt("SetAction", -1);
    public readonly float animationLength = node.GetChildFloat("AnimationLength");
    public readonly int moveRange = node.GetChildInt("MoveRange");
    public readonly float moveDisableTime = node.GetChildFloat("MoveDisableTime");
    public readonly string say = node.GetChildText("Say", "");
    public readonly string castingSay = node.GetChildText("CastingSay", "");
    public readonly Color sayColor = node.GetChildHexColor("SayColor", Color.Black);

    // What it costs
    public readonly ConditionValue<int> consumeHP = node.GetLeveled<int>("ConsumeHP");
    public readonly ConditionValue<int> consumeMP = node.GetLeveled<int>("ConsumeMP");
    public readonly ConditionValue<float> consumeHPPercentMax = node.GetLeveled<float>("ConsumeHPPercentMax");
    public readonly ConditionValue<float> consumeMPPercentMax = node.GetLeveled<float>("ConsumeMPPercentMax");
    public readonly ConditionValue<float> consumeHPPercentCurrent = node.GetLeveled<float>("ConsumeHPPercentCurrent");
    public readonly ConditionValue<float> consumeMPPercentCurrent = node.GetLeveled<float>("ConsumeMPPercentCurrent");
    public readonly ConditionValue<int> remainHP = node.GetLeveled<int>("RemainHP");
    public readonly ConditionValue<float> remainHPPercentMax = node.GetLeveled<float>("RemainHPPercentMax");

    // Healing
    public readonly ConditionValue<int> minHealHP = node.GetLeveled<int>("MinHealHP");
    public readonly ConditionValue<int> maxHealHP = node.GetLeveled<int>("MaxHealHP");
    public readonly ConditionValue<float> minHealProportionHP = node.GetLeveled<float>("MinHealProportionHP");
    public readonly ConditionValue<float> maxHealProportionHP = node.GetLeveled<float>("MaxHealProportionHP");
    public readonly ConditionValue<float> minHealHPPercent = node.GetLeveled<float>("MinHealHPPercent");
    public readonly ConditionValue<float> maxHealHPPercent = node.GetLeveled<float>("MaxHealHPPercent");
    public readonly ConditionValue<int> minHealMP = node.GetLeveled<int>("MinHealMP");
    public readonly ConditionValue<int> maxHealMP = node.GetLeveled<int>("MaxHealMP");
    public readonly ConditionValue<float> minHealProportionMP = node.GetLeveled<float>("MinHealProportionMP");
    public readonly ConditionValue<float> maxHealProportionMP = node.GetLeveled<float>("MaxHealProportionMP");
    public readonly ConditionValue<float> minHealMPPercent = node.GetLeveled<float>("MinHealMPPercent");
    public readonly ConditionValue<float> maxHealMPPercent = node.GetLeveled<float>("MaxHealMPPercent");

    // Harm and other effects
    public readonly int applyCount = node.GetChildInt("ApplyCount", 1);
    /// <summary>
    /// The four attack fields are filled from the Damage keys of the table, so look for those names
    /// when tracing a number back to its source.
    /// </summary>
    public readonly ConditionValue<int> minAttack = node.GetLeveled<int>("MinDamage");
    public readonly ConditionValue<int> maxAttack = node.GetLeveled<int>("MaxDamage");
    public readonly ConditionValue<float> minAttackPercent = node.GetLeveled<float>("MinDamagePercent");
    public readonly ConditionValue<float> maxAttackPercent = node.GetLeveled<float>("MaxDamagePercent");
    public readonly ConditionValue<float> hpFactor = node.GetLeveled<float>("HPFactor");
    public readonly ConditionValue<float> mpFactor = node.GetLeveled<float>("MPFactor");
    /// <summary>
    /// Filled from ConditionTargetHPPercent, a key that shares little with the field's name.
    /// </summary>
    public readonly ConditionValue<float> weakingHPPercent_Max = node.GetLeveled<float>("ConditionTargetHPPercent");
    public readonly ConditionValue<int> knockBack = node.GetLeveled<int>("KnockBack");
    /// <summary>
    /// A missing ID defaults to -1 here and in buffID, but to 0 in chainSkillIDs, so a test for
    /// "none" differs between them.
    /// </summary>
    public readonly ConditionValue<int> debuffID = node.GetLeveled("DebuffID", -1);
    public readonly LevelList<int> buffID = new(node, "BuffIDList", -1, AddBuffIDs);
    public readonly LevelList<long> chainSkillIDs = new(node, "ChainSkillID", 0, (e, ids) => ids.Add(e.As<long>()));
    public readonly LevelList<DistanceFactor> distanceFactors = new(node, "DistanceFactor", new(0, 0), AddDistanceFactors);

    // For the practice server: the unit that a TOTEM or SPAWN skill calls, and the seconds that it stays
    public readonly long summonID = node.GetChildLong("SummonID");
    public readonly ConditionValue<float> summonTime = node.GetLeveled<float>("SummonTime");

    /// <summary>
    /// Null until GetChildrenSkills first runs. The list is then kept for the life of this skill,
    /// so a skill added to the manager later would not appear in it.
    /// </summary>
    List<ResourceSkill>? childrenSkills;

    public enum UserType
    {
        PLAYER,
        MOB,
        PET,
    }

    public enum SkillType
    {
        NONE,
        ATTACK,
        HEAL,
        BUFF,
        RESURRECT,
        TOTEM,
        SPAWN,
        PET_DASH,
        UTILITY,
        PULL_POSITION,
    }

    /// <summary>
    /// The zero value is PHYSICAL, yet a skill without an Element is read as MAGICAL, so
    /// default(ElementType) is not what a missing key gives.
    /// </summary>
    public enum ElementType
    {
        PHYSICAL,
        MAGICAL,
    }

    public enum HealType
    {
        NONE,
        HP,
        MP,
    }

    /// <summary>
    /// The result can be null for an id without a skill, so callers have to check it, as the static
    /// GetName and GetDesc do.
    /// </summary>
    public static ResourceSkill? Get(long id) => ResourceManager.Get().GetSkillByID(id);

    /// <summary>What the skill restores; one that restores both counts as healing HP.</summary>
    public HealType GetHealType()
    {
        // Healing can be written as a flat amount, a percentage or a proportion, and one usable
        // pair out of the three is enough.
        bool hp = Heals(minHealHP, maxHealHP) || Heals(minHealHPPercent, maxHealHPPercent)
            || Heals(minHealProportionHP, maxHealProportionHP);
        bool mp = Heals(minHealMP, maxHealMP) || Heals(minHealMPPercent, maxHealMPPercent)
            || Heals(minHealProportionMP, maxHealProportionMP);
        return hp ? HealType.HP : mp ? HealType.MP : HealType.NONE;

        // Both ends of the range must be above zero: 10 to 50 counts as healing, 0 to 50 does not.
        // The values are read for level 0, since the first argument of Get is the level, as in
        // GetDesc.
        static bool Heals<T>(ConditionValue<T> min, ConditionValue<T> max) where T : INumber<T> =>
            min.Get(0, 0) > T.Zero && max.Get(0, 0) > T.Zero;
    }

    /// <summary>The visible skills that the skill book lists under this one.</summary>
    public IReadOnlyList<ResourceSkill> GetChildrenSkills() =>
        childrenSkills ??= [.. ResourceManager.Get().allSkills.Where(skill => skill.visible && skill.parentSkillID == id)];

    /// <summary>
    /// A text that names no known tag becomes UNKNOWN, so the entry still appears in
    /// checkFieldTags.
    /// </summary>
    static ResourceTag ReadTag(TXMLElement element) => ValueGrammar.ParseEnum(element.text, ResourceTag.UNKNOWN);

    /// <summary>
    /// A skill without a PopupItems element gets an empty dictionary, so popupItems is never null.
    /// </summary>
    static Dictionary<int, string> ReadPopupItems(TXMLElement? popup) =>
        popup?.GetMap("PopupItem", e => e.GetAttributeInt("ID"), e => e.text) ?? [];

    /// <summary>
    /// One element can carry several IDs: "12,15" adds two entries. Split keeps empty pieces, so
    /// "12," also hands an empty text to Parse.
    /// </summary>
    static void AddBuffIDs(TXMLElement element, List<int> ids) =>
        ids.AddRange(element.text.Split(',').Select(piece => element.Parse<int>(element.name, piece)));

    /// <summary>
    /// Distances and values are matched by position: Distance "100,200" with Value "1,0.5" gives
    /// (100, 1) and (200, 0.5). Zip stops at the shorter list, so a number without a partner is
    /// dropped.
    /// </summary>
    static void AddDistanceFactors(TXMLElement element, List<DistanceFactor> factors)
    {
        var added = element.GetAttributeText("Distance", "").Split(',').Zip(
            element.GetAttributeText("Value", "").Split(','),
            (far, value) => new DistanceFactor(element.Parse<int>("Distance", far), element.Parse<float>("Value", value)));
        // Merges the new pairs with those already in the list and sorts them by distance; equal
        // distances keep the order in which they came. The array has to be complete before Clear
        // runs, because the query reads from factors and would otherwise find it empty. The list
        // is refilled in place since the caller holds that same object, and assigning a new one to
        // the parameter would not reach it.
        DistanceFactor[] sorted = [.. factors.Concat(added).OrderBy(factor => factor.distance)];
        factors.Clear();
        factors.AddRange(sorted);
    }

    public sealed record DistanceFactor(int distance, float value);
}

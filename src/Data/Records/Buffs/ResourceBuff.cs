/*
 * Holds the definition of a buff: its kind, duration, effects on stats and skills, and looks.
 * Values that vary with the buff's strength are ConditionValue fields, resolved by level and grade
 * when a caller asks, so one record covers the buff at its different levels. The stat changes from
 * two fixed pairs of tags and from a list are merged into addStats, and param1 and param2 read
 * back its first two entries.
 */
namespace Orvane;

/// <summary>A good or bad state that skills, items and places put on a unit for a while.</summary>
public sealed class ResourceBuff(SmartXmlNode node) : ResourceBase(node, "Buff")
{
    /// <summary>
    /// Hides the description of the base class with one that depends on the level. Code that holds
    /// the buff as a ResourceBase still sees the base's own member.
    /// </summary>
    public new readonly ConditionValue<string> desc = node.GetLeveledText("Desc");
    public readonly Type type = node.GetChildEnum("Type", Type.NONE);
    public readonly DebuffType debuffType = node.GetChildEnum("DebuffType", DebuffType.NONE);
    public readonly int group = node.GetChildInt("Group");
    /// <summary>
    /// Without a Time tag the value is 1, not 0.
    /// </summary>
    public readonly float time = node.GetChildFloat("Time", 1);

    /// <summary>The HP that it gives or takes each second, for each of its levels.</summary>
    public readonly int tickHP = node.GetChildInt("TickHP");

    public readonly bool visible = node.GetChildBoolean("Visible", true);
    public readonly LazyLoad<Template> prefab = node.GetTemplate("Prefab");
    public readonly string animationKey = node.GetChildText("AnimationKey", "");
    public readonly ConditionValue<LazyLoad<Sprite>> sprite = node.GetLeveledSprite("Sprite");
    public readonly LazyLoad<Sprite> sprite_Raid = node.GetSprite("SpriteRaid");

    /// <summary>The first two entries are always there, also when their stat is unknown.</summary>
    public readonly IReadOnlyList<AddStat> addStats =
    [
        new(node.GetChildEnum("AddStat", Stat.UNKNOWN), new(node, "Param1", 0)),
        new(node.GetChildEnum("AddStat2", Stat.UNKNOWN), new(node, "Param2", 0)),
        .. node.GetChildren("AddStatList", e => new AddStat(e)),
    ];

    public readonly ConditionValue<float> reduceCraftTimeRatio = node.GetLeveled<float>("ReduceCraftTimeRatio");
    public readonly ConditionValue<float> decreaseCoolTimeByTrasform = node.GetLeveled<float>("DecreaseCoolTimeByTrasform");
    public readonly ConditionValue<float> decreaseCoolTimePercentByTrasform =
        node.GetLeveled<float>("DecreaseCoolTimePercentByTrasform");
    public readonly ConditionValue<float> addSkillCastTime = node.GetLeveled<float>("AddCastTime");
    public readonly ConditionValue<float> addSkillCastTimePercent = node.GetLeveled<float>("AddCastTimePercent");

    public enum Type
    {
        NONE,
        BUFF,
        DEBUFF,
    }

    public enum DebuffType
    {
        NONE,
        POISON,
        CURSE,
        PARALYZE,
        BLIND,
    }

    public bool showInUnitHead => ContainsTag(ResourceTag.SHOW_IN_UNIT_HEAD);

    /// <summary>
    /// The fixed index is valid because addStats starts with the AddStat and AddStat2 entries even
    /// when their tags are absent. Putting another entry in front would change what param1 and
    /// param2 return.
    /// </summary>
    public ConditionValue<float> param1 => addStats[0].value;

    public ConditionValue<float> param2 => addStats[1].value;

    public static ResourceBuff? Get(long id) => ResourceManager.Get().GetBuffByID(id);

    /// <summary>
    /// Picks the sprite reference for a level and grade and hands it on as it is; GetSprite takes
    /// the further step of getting the sprite from it.
    /// </summary>
    public LazyLoad<Sprite> GetLazySprite(int level, int grade = 0) => sprite.Get(level, grade);

    public Sprite? GetSprite(int level, int grade = 0) => GetLazySprite(level, grade).Get();

    /// <summary>
    /// The grade is fixed at 0, so a description varies by level alone.
    /// </summary>
    public string GetDesc(int level) => desc.Get(level, 0);

    /// <summary>A stat that the buff changes, by level and grade.</summary>
    public sealed record AddStat(Stat stat, ConditionValue<float> value)
    {
        public AddStat(TXMLElement element) : this(element.GetChildEnum("Stat", Stat.UNKNOWN), ReadValue(element))
        {
        }

        /// <summary>
        /// A Value attribute above zero is used directly, so 0.5 becomes new(0.5). Zero or a
        /// negative number takes the other branch, where ConditionValue reads "Value" from the
        /// element itself.
        /// </summary>
        static ConditionValue<float> ReadValue(TXMLElement element) =>
            element.GetAttributeFloat("Value") is > 0 and var constant ? new(constant) : new(element, "Value", 0);
    }
}

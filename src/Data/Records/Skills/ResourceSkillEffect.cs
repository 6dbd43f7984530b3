/*
 * Reads from one XML node the bonuses of an item and the IDs of the skills that they apply to. It
 * has no logic of its own, and each bonus is a single number, not one per level as many
 * ResourceSkill fields are.
 */
namespace Orvane;

/// <summary>What an item adds to certain skills of its wearer.</summary>
public sealed class ResourceSkillEffect(SmartXmlNode node) : ResourceBase(node)
{
    /// <summary>
    /// Holds IDs only; ResourceSkill.Get turns one into its skill, or null.
    /// </summary>
    public readonly IReadOnlyList<long> skillIDs = node.GetEachID("SkillID");
    public readonly float invokeRate = node.GetChildFloat("InvokeRate");
    public readonly int maxSerialFireCount = node.GetChildInt("MaxSerialFireCount");
    public readonly int minDamage = node.GetChildInt("MinDamage");
    public readonly int maxDamage = node.GetChildInt("MaxDamage");
    public readonly float cooltime = node.GetChildFloat("CoolTime");
    public readonly float casttime = node.GetChildFloat("CastTime");
    public readonly float hpFactor = node.GetChildFloat("HPFactor");
    public readonly float mpFactor = node.GetChildFloat("MPFactor");
    public readonly float weaponDamageFactor = node.GetChildFloat("WeaponDamageFactor");
    public readonly float payBackConsumeHP = node.GetChildFloat("PayBackConsumeHP");
    public readonly float payBackConsumeMP = node.GetChildFloat("PayBackConsumeMP");
}

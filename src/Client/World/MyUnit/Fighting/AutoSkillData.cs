/*
 * Rates a skill for automatic play, so that a list of candidates can be sorted with the best
 * first. MyPlayerUnit wraps each ready skill of the quick slots in one of these, and List.Sort
 * then orders them through CompareTo. The points for the kind of skill depend on the buffs worn at
 * that moment, so an entry is good for one choice only.
 */
using static Orvane.ResourceSkill;

namespace Orvane;

/// <summary>A skill that automatic play could use now, and its rank among those of its priority.</summary>
public struct AutoSkillData(int slotIndex, PlayerSkillData skill, int priorityValue) : IComparable<AutoSkillData>
{
    public readonly int slotIndex = slotIndex;
    public readonly PlayerSkillData skill = skill;

    /// <summary>The weight of its priority in the draw.</summary>
    public readonly int priorityValue = priorityValue;

    /// <summary>
    /// Zero means not yet worked out, so a skill that earns 0 points is rated again at each call.
    /// </summary>
    int typePoint;

    readonly bool IsComplete => skill is { Data: not null, TData: not null };

    /// <summary>
    /// Whole per cent, rounded down: 1 charge of 3 gives 33. A skill without a maximum counts as 0.
    /// </summary>
    readonly int ChargedPercent => skill.MaxCount > 0 ? skill.GetCacheCount() * 100 / skill.MaxCount : 0;

    public static bool IsPureDebuff(ResourceSkill skill, int level) =>
        skill.maxAttack.Get(level) < 1 && skill.maxAttackPercent.Get(level) <= 0;

    /// <summary>Whether more than this share of the buff's time is left.</summary>
    public static bool HasTimeLeft(TBuff? buff, int percent) => buff != null && ResourceBuff.Get(buff.id) is { } data
        && buff.untilAt - GameTime.Get().NowSeconds > data.time * percent / 100;

    /// <summary>Higher goes first: buffs that are due, debuffs, blows, and so on down to raising the dead.</summary>
    public int GetSkillTypePoint()
    {
        if (skill?.Data is not { } data)
            return -1;
        if (typePoint <= 0)
            typePoint = PointsOf(data, skill.Level);
        return typePoint;
    }

    public int CompareTo(AutoSkillData other)
    {
        // Entries without data go last, and the lines below may then read the data unchecked.
        if (!IsComplete || !other.IsComplete)
            return other.IsComplete.CompareTo(IsComplete);
        if (other.ChargedPercent.CompareTo(ChargedPercent) is var byCharges and not 0)
            return byCharges;
        if (other.GetSkillTypePoint().CompareTo(GetSkillTypePoint()) is var byKind and not 0)
            return byKind;
        // At equal charge and kind the shorter range goes first.
        return skill.Data!.targetRange.CompareTo(other.skill.Data!.targetRange);
    }

    /// <summary>
    /// A buff still worn drops from 70 to 50, which puts it behind every attack but ahead of
    /// spawns, totems and heals.
    /// </summary>
    static int PointsOf(ResourceSkill skill, int level) => skill.skillType switch
    {
        SkillType.BUFF => IsWorn(skill.buffID.GetValues(level)) ? 50 : 70,
        SkillType.ATTACK => IsPureDebuff(skill, level) ? 62 : skill.maxAttackPercent.Get(level) > 0 ? 61 : 60,
        SkillType.SPAWN => 40,
        SkillType.TOTEM => 30,
        SkillType.HEAL => skill.GetHealType() switch
        {
            HealType.HP => skill.maxHealHPPercent.Get(level) > 0 ? 24 : 23,
            HealType.MP => skill.maxHealMPPercent.Get(level) > 0 ? 22 : 21,
            _ => 20,
        },
        SkillType.RESURRECT => 10,
        _ => 0,
    };

    /// <summary>
    /// One buff with enough time left is enough to count as worn. If the limit is 10 per cent, a
    /// buff of 60 seconds is due again once 6 are left.
    /// </summary>
    static bool IsWorn(IReadOnlyList<int> buffIDs)
    {
        for (int i = 0; i < buffIDs.Count; i++)
        {
            if (HasTimeLeft(MyPlayerUnit.Get()?.GetBuff(buffIDs[i]), GameData.PLAYER.AUTOSKILL_BUFF_TIMECHECK_PERCENT))
                return true;
        }
        return false;
    }
}

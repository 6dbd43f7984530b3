/*
 * Decides who is a friend, who may be selected and who may be attacked, from the gs_tunit records,
 * the buffs, the resource data and the current Room. CanAttackTo stands on the others: it asks
 * IsTargetable, which asks IsSelectable, and then IsFriendlyWith. Nothing is kept here, so an
 * answer holds only for the moment of the call.
 */
using System.Diagnostics.CodeAnalysis;
using static Orvane.Constants;

namespace Orvane;

/// <summary>Who is whose friend, and who may be selected or attacked.</summary>
public static class UnitRule
{
    public static bool NotPresent([NotNullWhen(false)] MovableUnit? unit) => unit.OrNull()?.gs_tunit == null;

    public static bool IsNPC(MovableUnit? unit) => unit.OrNull()?.gs_tunit?.type is UnitType.NPC or UnitType.QUEST_NPC;

    public static bool IsFriendlyWith(MovableUnit? target1, MovableUnit? target2, bool includeNPC)
    {
        // A missing record on either side means no friendship, so in CanAttackTo a null attacker
        // is not held back here.
        if (target1.OrNull()?.gs_tunit is not { } one || target2.OrNull()?.gs_tunit is not { } other)
            return false;
        // With an NPC in the pair the caller decides; CanAttackTo passes true, which rules NPCs
        // out as targets.
        if (IsNPC(target1) || IsNPC(target2))
            return includeNPC;

        bool arePlayers = one.type == UnitType.PLAYER && other.type == UnitType.PLAYER;
        if (arePlayers && (one.IsGameMaster(GMSetting.PVP_PVE_MASK) || other.IsGameMaster(GMSetting.PVP_PVE_MASK)))
            return true;
        // These tests come before the identity test below, so a unit under the hostile buff is no
        // friend even to itself.
        if (target1!.IsFieldPVPTarget(other.id) || IsHostileToAll(target1) || IsHostileToAll(target2!)
            || Room.Get() is not { } room)
            return false;

        return target1 == target2
            || SideRule.AreFriends(Side.Of(one), Side.Of(other), Room.Mode.IsArena(room.mode), room.ResMap);
    }

    public static bool CanAttackTo(MovableUnit? from, MovableUnit? to) =>
        to is { gs_tunit.dead: false, gs_resUnit: null or { invincible: false } }
        && IsTargetable(to, isSkillTarget: true)
        && !IsFriendlyWith(to, from, includeNPC: true);

    public static bool IsTargetable(MovableUnit? target, bool isSkillTarget) =>
        target is { transparency: > 0 } && IsSelectable(target, isSkillTarget);

    public static bool IsSelectable(MovableUnit? target, bool isSkillTarget)
    {
        if (target is not { IsDestroyed: false, Object.ActiveSelf: true, gs_tunit: { } record }
            || ResourceUnit.Get(record.dataID) is not { } data)
        {
            return false;
        }

        // Arms are tried in order: an OBJECT with a team passes at once, and a NEUTRAL one only
        // outside skills and ZODIAC_BATTLE.
        bool isOfTheRightKind = record.type switch
        {
            UnitType.PLAYER or UnitType.ENEMY => true,
            UnitType.PET or UnitType.TOTEM => false,
            UnitType.OBJECT when record.teamTag != TeamTag.NEUTRAL => true,
            UnitType.OBJECT => !isSkillTarget && Room.Get()?.mode != Room.Mode.ZODIAC_BATTLE,
            _ => !isSkillTarget,
        };
        // A questID of 0 asks nothing more, while 7 passes only with gs_visible.
        return isOfTheRightKind
            && !data.ContainsTag(ResourceTag.DONT_TARGETED)
            && !target.gs_s.HasBuffByTag(ResourceTag.DONT_TARGETED)
            && (record.questID < 1 || target.gs_visible);
    }

    /// <summary>Under such a buff a unit has no friends.</summary>
    static bool IsHostileToAll(MovableUnit unit) => unit.gs_s.HasBuffByTag(ResourceTag.HOSTILE_TO_ALL);
}

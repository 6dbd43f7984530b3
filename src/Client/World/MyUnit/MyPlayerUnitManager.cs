/*
 * Forwards calls to the local player's unit, which MyUnit looks up afresh each time, so no
 * reference kept here can go stale when the unit is replaced. With no unit, commands do nothing
 * and queries answer false, null, a zero vector or, for the default skill, the basic attack.
 * NotPresent and IsFriendlyWith instead hand the possibly null unit to UnitRule, which decides.
 * The last touched unit's id lives apart from the unit, in an object that Stage.Local supplies, so
 * it can be read and set while there is no unit.
 */
namespace Orvane;

/// <summary>The way to the local player's unit for those who need not care whether there is one.</summary>
public static partial class MyPlayerUnitManager
{
    static MyPlayerUnit? MyUnit => MyPlayerUnit.Get();

    public static void SetMyPlayerUnit(MyPlayerUnit unit) => MyPlayerUnit.Set(unit);

    public static bool NotPresent() => UnitRule.NotPresent(MyUnit);

    public static TUnit? GetTUnit() => MyUnit?.gs_tunit;

    /// <summary>
    /// Without a unit the left side is null, which equals no number, so even an id of 0 gives
    /// false.
    /// </summary>
    public static bool IsMe(long unitID) => GetTUnit()?.id == unitID;

    /// <summary>
    /// The null check comes first because null == null would otherwise make a missing unit count as
    /// the player when there is none.
    /// </summary>
    public static bool IsMe(MovableUnit? unit) => unit != null && unit == MyUnit;

    public static bool IsMyParty(long partyID) => GetTUnit()?.partyID == partyID;

    public static bool IsFriendlyWith(MovableUnit? unit, bool includeNPC) => UnitRule.IsFriendlyWith(unit, MyUnit, includeNPC);

    public static bool CanAttackTo(MovableUnit? unit) => MyUnit?.CanAttackTo(unit) == true;

    // Its place
    public static Vector2 GetPosition() => NotPresent() ? Vector2.Zero : MyUnit!.gs_position;

    public static Vector2 GetBlockColliderCenter() => MyUnit?.GetBlockColliderCenter() ?? Vector2.Zero;

    public static void StopMoveTo() => MyUnit?.StopMoveTo();

    // Its pets
    public static bool GetIsAccompanying() => MyUnit?.IsAccompanying == true;

    public static bool GetIsRiding() => MyUnit?.IsRiding == true;

    public static bool GetIsTransforming() => MyUnit?.IsTransforming == true;

    public static void UpdatePetSpawnState() => MyUnit?.UpdatePetSpawnState();

    // Its skills
    public static bool Attack() => MyUnit?.Attack() == true;

    public static long GetDefaultSkillID() => MyUnit?.defaultSkillID ?? MovableUnit.BasicAttack;

    public static void StartSkillCooling(long skillID, TCoolTime? tcoolTime) => MyUnit?.StartSkillCooling(skillID, tcoolTime);

    public static void StartSkillCooling(long skillID, float seconds) => MyUnit?.StartSkillCooling(skillID, seconds);

    public static void RefreshAddSkillStatCastTime() => MyUnit?.RefreshAddSkillStatCastTime();

    // Its targets
    public static MovableUnit? GetSelectTarget() => MyUnit?.GetSelectTarget();

    public static MovableUnit? GetPureSelectTarget() => MyUnit?.GetPureSelectTarget();

    public static MovableUnit? GetAttackTarget() => MyUnit?.GetAttackTarget();

    public static MovableUnit? GetShotTarget() => MyUnit?.GetShotTarget();

    public static void SetManualTarget(MovableUnit? unit) => MyUnit?.SetManualTargetUnit(unit);

    public static void SetAutoTarget(MovableUnit? unit) => MyUnit?.SetAutoTargetUnit(unit);

    public static void AddShotTarget(MovableUnit? unit) => MyUnit?.AddShotTarget(unit);

    public static void ClearSelectTarget() => MyUnit?.ClearSelectTarget();

    public static void SendGroupTarget() => MyUnit?.SendGroupTarget();

    public static void SetGroupTarget(long unitID) => MyUnit?.SetGroupTarget(unitID);

    public static void ClearGroupTarget() => MyUnit?.ClearGroupTarget();

    public static bool HasAttackTargetForQuestInMyMap() => MyUnit?.HasAttackTargetForQuestInMyMap() == true;

    public static bool HasAttackTargetForSelectQuestInMyMap() => MyUnit?.HasAttackTargetForSelectQuestInMyMap() == true;

    /// <summary>The person whom talks and shops are about; 0 for nobody.</summary>
    public static long GetLastTouchedUnitID() => Stage.Local<LastTouched>().UnitID;

    public static void SetLastTouchedUnitID(long id) => Stage.Local<LastTouched>().UnitID = id;

    public static void ClearLastTouchedUnitID() => SetLastTouchedUnitID(0);

    sealed class LastTouched
    {
        public long UnitID { get; set; }
    }
}

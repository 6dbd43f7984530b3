namespace Orvane;

/// <summary>The way to the local player's unit for those who need not care whether there is one.</summary>
public static partial class MyPlayerUnitManager
{
    static MyPlayerUnit? Me => MyPlayerUnit.Get();

    public static void SetMyPlayerUnit(MyPlayerUnit unit) => MyPlayerUnit.Set(unit);

    public static bool NotPresent() => UnitRule.NotPresent(Me);

    public static TUnit? GetTUnit() => Me?.gs_tunit;

    public static bool IsMe(long unitID) => GetTUnit()?.id == unitID;

    public static bool IsMe(MovableUnit? unit) => unit != null && unit == Me;

    public static bool IsMyParty(long partyID) => GetTUnit()?.partyID == partyID;

    public static bool IsFriendlyWith(MovableUnit? unit, bool includeNPC) => UnitRule.IsFriendlyWith(unit, Me, includeNPC);

    public static bool CanAttackTo(MovableUnit? unit) => Me?.CanAttackTo(unit) == true;

    // Its place
    public static Vector2 GetPosition() => NotPresent() ? Vector2.Zero : Me!.gs_position;

    public static Vector2 GetBlockColliderCenter() => Me?.GetBlockColliderCenter() ?? Vector2.Zero;

    public static void StopMoveTo() => Me?.StopMoveTo();

    // Its pets
    public static bool GetIsAccompanying() => Me?.IsAccompanying == true;

    public static bool GetIsRiding() => Me?.IsRiding == true;

    public static bool GetIsTransforming() => Me?.IsTransforming == true;

    public static void UpdatePetSpawnState() => Me?.UpdatePetSpawnState();

    // Its skills
    public static bool Attack() => Me?.Attack() == true;

    public static long GetDefaultSkillID() => Me?.defaultSkillID ?? MovableUnit.BasicAttack;

    public static void StartSkillCooling(long skillID, TCoolTime? tcoolTime) => Me?.StartSkillCooling(skillID, tcoolTime);

    public static void StartSkillCooling(long skillID, float seconds) => Me?.StartSkillCooling(skillID, seconds);

    public static void RefreshAddSkillStatCastTime() => Me?.RefreshAddSkillStatCastTime();

    // Its targets
    public static MovableUnit? GetSelectTarget() => Me?.GetSelectTarget();

    public static MovableUnit? GetPureSelectTarget() => Me?.GetPureSelectTarget();

    public static MovableUnit? GetAttackTarget() => Me?.GetAttackTarget();

    public static MovableUnit? GetShotTarget() => Me?.GetShotTarget();

    public static void SetManualTarget(MovableUnit? unit) => Me?.SetManualTargetUnit(unit);

    public static void SetAutoTarget(MovableUnit? unit) => Me?.SetAutoTargetUnit(unit);

    public static void AddShotTarget(MovableUnit? unit) => Me?.AddShotTarget(unit);

    public static void ClearSelectTarget() => Me?.ClearSelectTarget();

    public static void SendGroupTarget() => Me?.SendGroupTarget();

    public static void SetGroupTarget(long unitID) => Me?.SetGroupTarget(unitID);

    public static void ClearGroupTarget() => Me?.ClearGroupTarget();

    public static bool HasAttackTargetForQuestInMyMap() => Me?.HasAttackTargetForQuestInMyMap() == true;

    public static bool HasAttackTargetForSelectQuestInMyMap() => Me?.HasAttackTargetForSelectQuestInMyMap() == true;

    /// <summary>The person whom talks and shops are about; 0 for nobody.</summary>
    public static long GetLastTouchedUnitID() => Stage.Local<LastTouched>().UnitID;

    public static void SetLastTouchedUnitID(long id) => Stage.Local<LastTouched>().UnitID = id;

    public static void ClearLastTouchedUnitID() => SetLastTouchedUnitID(0);

    sealed class LastTouched
    {
        public long UnitID { get; set; }
    }
}

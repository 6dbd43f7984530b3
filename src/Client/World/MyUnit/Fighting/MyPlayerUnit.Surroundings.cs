namespace Orvane;

// What the other units are to the player, and which of them are near.
public sealed partial class MyPlayerUnit
{
    /// <summary>The side of the box that feels for an enemy, and how far ahead its middle is.</summary>
    const float ProbeSize = 16;

    /// <returns>One of <see cref="ResourceTargetType"/>.</returns>
    public int GetTargetType(MovableUnit? unit) =>
        !unit.Exists() ? ResourceTargetType.NONE
        : unit.gs_id == gs_id ? ResourceTargetType.SELF
        : IsSameParty(unit) ? ResourceTargetType.PARTY
        : unit.IsFriendlyWith(this, includeNPC: false) ? ResourceTargetType.FRIENDLY
        : ResourceTargetType.ENEMY;

    public bool IsSameParty(MovableUnit? unit) => unit.Exists() && !IsFieldPVPTarget(unit.gs_id)
        && gs_tunit is { partyID: not 0 and var own } && unit.gs_tunit?.partyID == own;

    /// <summary>Which way to turn to an enemy that stands right beside the unit.</summary>
    /// <param name="target">Without one, any enemy straight ahead will do.</param>
    public Vector2? GetNearUnitDir(MovableUnit? target)
    {
        var middle = GetColliderCenter();
        var ahead = target.Exists() ? (target.GetColliderCenter() - middle).ToDir4() : gs_direction;
        int count = Physics.OverlapBox(middle + ahead * ProbeSize, new Vector2(ProbeSize), 0, Scene_Game.layerUnit, overlapList);
        foreach (var box in overlapList.AsSpan(0, count))
        {
            if (box.Get<MovableUnit>() is { gs_tunit.dead: false } unit && unit != this && (target == null || unit == target)
                && !unit.IsFriendlyWith(this, includeNPC: false))
                return (unit.GetColliderCenter() - middle).ToDir4();
        }
        return null;
    }

    /// <summary>Sorts the scene's own list, and gives that.</summary>
    public List<MovableUnit> GetUnitsOrderedByDistance()
    {
        var units = _scene?.unitList ?? [];
        units.Sort(NearestFirst);
        return units;
    }

    public bool HasAttackTargetForQuestInMyMap() => _scene?.GetAttackTargetsForQeust(doRefresh: true).Count > 0;

    public bool HasAttackTargetForSelectQuestInMyMap() => _scene?.GetAttackTargetsForSelectQeust(doRefresh: true).Count > 0;

    Comparison<MovableUnit> NearestFirst => field ??= CompareUnitsByDistanceFromMe;

    bool IsWithin(MovableUnit unit, float squaredRange) => Vector2.DistanceSquared(gs_position, unit.gs_position) < squaredRange;
}

namespace Orvane;

// Whether the step that was decided can be made. Units and walls stop it, and a wall's corner leads it round.
public sealed partial class MyPlayerUnit
{
    /// <summary>A corner that is no farther than this from the unit's middle line is slid around.</summary>
    const float CornerReach = Constants.TILE_HALF_SIZE;

    const int MaxBlockers = 64;

    readonly Collider[] overlapList = new Collider[MaxBlockers];

    /// <summary>The unit's middle as this fixed step began.</summary>
    Vector2 _lastPosition;

    bool _hadStuckState, _blockedByUnit;

    /// <summary>Sets the velocity, and whether the unit is stuck.</summary>
    public void FixedStepStuck()
    {
        _hadStuckState = HasState(UnitState.STUCK);
        _lastPosition = GetColliderCenter();
        bool runs = HasState(UnitState.RUNNING);
        float distance = Math.Max(1, StepLength) + 1;
        _blockedByUnit = runs && IsCheckUnitCollide() && MeetsUnit(gs_direction, distance);
        var way = !runs ? Vector2.Zero : _blockedByUnit ? null : WayPastWalls(gs_direction, distance);

        if (way == null)
            AddState(UnitState.STUCK);
        else
            RemoveState(UnitState.STUCK);
        SetVelocity((way ?? Vector2.Zero) * gs_nominalMoveSpeed);
    }

    /// <summary>
    /// Whether others can block it now. A unit that walks by itself passes through them, unless the room forbids that.
    /// </summary>
    public bool IsCheckUnitCollide() => gs_tunit is { dead: false } && !_cutSceneMove
        && (Room.Get()?.NeedToCheckCollideUnitInAutoMode() == true
            || (!IsAutoMoving && !Scene_Game.IsAutoOn && !HasState(UnitState.FOLLOWING)));

    /// <summary>Only one whose middle lies ahead counts, so that the unit can always walk out of another.</summary>
    bool MeetsUnit(Vector2 dir, float distance)
    {
        var middle = GetBlockColliderCenter();
        var size = GetBlockColliderSize();
        var swept = Engine.Rect.Around(middle, size).Union(Engine.Rect.Around(middle + dir * distance, size));
        int count = Physics.OverlapBox(swept.Center, swept.Size, 0, Scene_Game.layerEnemy, overlapList);
        foreach (var box in overlapList.AsSpan(0, count))
        {
            if (box.Object.GetInParents<MovableUnit>() is { gs_tunit.dead: false } other && other != this
                && Vector2.Dot(other.GetBlockColliderCenter() - middle, dir) > 0)
                return true;
        }
        return false;
    }

    /// <summary>The direction itself, or the side to which a corner leads; none in front of a wall.</summary>
    Vector2? WayPastWalls(Vector2 dir, float distance)
    {
        var middle = GetColliderCenter();
        var size = GetColliderSize();
        var along = Vector2.Abs(dir);
        if (!MeetsWall(middle, size, dir, distance))
            return dir;

        // A thin slice of the box does not feel a wall that only touches its back.
        var across = Vector2.One - along;
        float far = distance + Vector2.Dot(size, along) / 2 + 1;
        if (!MeetsWall(middle, size * across + along, dir, far))
            return dir;

        foreach (var side in (ReadOnlySpan<Vector2>)[across, -across])
        {
            if (!MeetsWall(middle + side * CornerReach, Vector2.One, dir, far))
                return MeetsWall(middle, Vector2.One, side, CornerReach) ? null : side;
        }
        return null;
    }

    bool MeetsWall(Vector2 from, Vector2 size, Vector2 dir, float distance) =>
        _scene?.BoxCast(from, size, dir, distance, Scene_Game.layerTerrain, withObjectCollider: false) != null;
}

namespace Orvane;

// The two boxes of a unit: the one that is hit and tapped, and the one that stands in the local player's way.
public partial class MovableUnit
{
    bool _canCollideUnit;
    int _oldCollisionTag;

    /// <summary>Whether the unit blocks the local player's; the last answer, unless an update is forced.</summary>
    public bool CanCollideUnit(bool forceUpdate)
    {
        if (forceUpdate)
            _canCollideUnit = BlocksPlayer();
        return _canCollideUnit;
    }

    public bool CheckCollideWithMyPlayerUnit() =>
        _canCollideUnit && !isLocalPlayer && _tunit is { dead: false } && !MyPlayerUnitManager.NotPresent();

    /// <summary>Whether the local player's unit stands within one box ahead.</summary>
    public bool IsCollidedWithMyPlayerUnit(Vector2 dir)
    {
        if (!CheckCollideWithMyPlayerUnit())
            return false;

        var gap = MyPlayerUnitManager.GetBlockColliderCenter() - GetBlockColliderCenter();
        var size = GetBlockColliderSize();
        return (dir.X * gap.X > 0 && Math.Abs(gap.X) <= size.X && Math.Abs(gap.Y) < size.Y)
            || (dir.Y * gap.Y > 0 && Math.Abs(gap.Y) <= size.Y && Math.Abs(gap.X) < size.X);
    }

    /// <summary>Sizes both boxes as the body's record says, whether the unit rides or not.</summary>
    public void SetCollider(bool isRiding)
    {
        if (!this.Exists() || _tunit == null || (gs_resUnit ?? ResourceUnit.Get(_tunit.skin_id)) is not { } body)
            return;
        SetColliderSizeAndOffset(new(body.colliderWidth, body.colliderHeight), new(0, body.colliderOffsetHeight));
        SetBlockColliderSizeAndOffset(new(body.blockWidth, body.blockHeight), new(0, body.blockOffsetHeight));
    }

    /// <summary>Makes those objects of the map solid that are meant for this unit's side.</summary>
    public void RefreshCollisionTag(bool forced)
    {
        if (_tunit == null || (_tunit.collisionTag == _oldCollisionTag && !forced))
            return;
        _oldCollisionTag = _tunit.collisionTag;
        foreach (var wall in _scene?.terrain?.mapObjectColliders ?? [])
            wall.Get<Collider>()?.Enabled = (wall.collideTo & _oldCollisionTag) != 0;
    }

    /// <summary>The lower two first, each pair from left to right.</summary>
    public Vector2[] GetBlockColliderCorners()
    {
        var box = GetBlockColliderBoundsByTransform();
        return [box.Min, new(box.Right, box.Y), new(box.X, box.Top), box.Max];
    }

    public void SetBodyType(bool isKinematic) => gs_s.SetBodyType(isKinematic);

    public Rect GetColliderBounds() => gs_s.GetColliderBounds();

    public Rect GetColliderBoundsByTransform() => gs_s.GetColliderBoundsByTransform();

    public Vector2 GetColliderCenter() => gs_s.GetColliderCenter();

    public Vector2 GetColliderSize() => gs_s.GetColliderSize();

    public Vector2 GetColliderOffset() => gs_s.GetColliderOffset();

    public void SetColliderSizeAndOffset(Vector2 size, Vector2 offset) => gs_s.SetColliderSizeAndOffset(size, offset);

    public void SetBlockCollider() => gs_s.SetBlockCollider();

    public Rect GetBlockColliderBoundsByTransform() => gs_s.GetBlockColliderBoundsByTransform();

    public Vector2 GetBlockColliderCenter() => gs_s.GetBlockColliderCenter();

    public Vector2 GetBlockColliderSize() => gs_s.GetBlockColliderSize();

    public void SetBlockColliderSizeAndOffset(Vector2 size, Vector2 offset) => gs_s.SetBlockColliderSizeAndOffset(size, offset);

    public bool GetBlockColliderActive() => gs_s.GetBlockColliderActive();

    public void SetActiveBlockCollider(bool active) => gs_s.SetActiveBlockCollider(active);

    bool BlocksPlayer()
    {
        if (_tunit == null || ResourceUnit.Get(_tunit.dataID)?.ContainsTag(ResourceTag.IGNORE_COLLISION) != false)
            return false;
        if (IsPersonInSight)
            return true;
        if (_tunit.type is UnitType.PET or UnitType.TOTEM || _tunit.dead || isLocalPlayer)
            return false;

        var rules = GameData.PLAYER;
        var byMode = MyPlayerUnitManager.CanAttackTo(this) ? rules.COLLIDE_ENEMY_BY_MODE : rules.COLLIDE_FRIENDLY_BY_MODE;
        return byMode.GetValueOrDefault(Room.Get()?.mode ?? -1);
    }
}

namespace Orvane;

// Which way the unit goes in a fixed step: where the player steers, or else towards its goal.
public sealed partial class MyPlayerUnit
{
    const int Tile = Constants.TILE_SIZE;

    /// <summary>A direction that no path gives is held so long, or it would flap between the axes.</summary>
    const float DirectionHoldSeconds = 0.2f;

    Vector2 _goDir;
    double _keepDirUntilAt;

    /// <summary>Where the unit steps aside to while another stands in its way.</summary>
    Vector2? _blockPos;

    /// <summary>The speed of this fixed step.</summary>
    public int gs_nominalMoveSpeed { get; set; }

    /// <summary>What a mount adds to the speed.</summary>
    public int gs_rideMoveSpeed { get; set; }

    /// <summary>A touch in the pad's dead zone counts: it stops the unit.</summary>
    bool IsSteered => _scene is { } scene && (scene.dpadController.touched || scene.gs_controllerDir != Vector2.Zero);

    bool IsHoldingDirection => _keepDirUntilAt > Time.Unscaled;

    float StepLength => Time.FixedDelta * gs_nominalMoveSpeed;

    public void FixedStepUnitMove() => Move(GetNextMoveDir());

    public Vector2 GetNextMoveDir() => _goDir = Decide();

    public void FaceTo(Vector2 point) => gs_direction = (point - gs_position).ToDir4();

    /// <summary>Whether the unit's middle has reached a point, or has passed it in the last step.</summary>
    public bool IsOn(Vector2 targetPos, bool checkOnlyTile)
    {
        var middle = GetColliderCenter();
        var tile = NearestTile(targetPos);
        if (NearestTile(middle) != tile)
            return false;

        // Positive on an axis on which the point lies between the last place and the present one.
        var between = (targetPos - _lastPosition) * (middle - targetPos);
        bool hasPassed = TileOf(_lastPosition) == tile && (between.X > 0 || between.Y > 0);
        return checkOnlyTile || hasPassed || Vector2.Distance(middle, targetPos) <= StepLength;
    }

    /// <summary>Sideways first, then up or down.</summary>
    public Vector2 GetDirectionToTile(PathTile tile) => DirectionTo(MiddleOf(tile));

    static PathTile TileOf(Vector2 point) => new((int)point.X / Tile, (int)point.Y / Tile);

    static PathTile NearestTile(Vector2 point) => TileOf(point + new Vector2(0.5f));

    static Vector2 MiddleOf(PathTile tile) => new Vector2(tile.x + 0.5f, tile.y + 0.5f) * Tile;

    Vector2 DirectionTo(Vector2 point)
    {
        var own = TileOf(GetColliderCenter());
        var tile = TileOf(point);
        var gap = point - GetColliderCenter();
        return own.x != tile.x || Math.Abs(gap.X) > StepLength ? new Vector2(Math.Sign(gap.X), 0)
            : own.y != tile.y || Math.Abs(gap.Y) > StepLength ? new Vector2(0, Math.Sign(gap.Y))
            : gap.ToDir4();
    }

    Vector2 Decide()
    {
        GiveUpHopelessCutSceneMove();
        GiveUpStalledWalk();

        // Nothing is reported during a warp. Had the unit walked on, it would be far from the server's after a refusal.
        if (gs_tunit is not { moveEnabled: true } record || _isWarping)
            return Vector2.Zero;
        if (IsSkillCasting() && castingSkillData.skill?.Data?.ContainsTag(ResourceTag.STATIC_CAST) == true)
            return StopSteering();

        int mountsShare = IsRiding && record.moveSpeed >= 1 ? gs_rideMoveSpeed : 0;
        gs_nominalMoveSpeed = _cutSceneMove ? _cutSceneMoveSpeed : (int)record.moveSpeed + mountsShare;
        if (_scene == null || MyPlayer.Get() is not { } player)
            return Vector2.Zero;
        if (IsSteered && !_cutSceneMove)
        {
            YieldToPlayer(_scene.dpadController);
            return _scene.gs_controllerDir.Normalized * (_moveReverse ? -1 : 1);
        }

        var chosen = _cutSceneMove ? new Goal(_cutSceneMovePos, MayRide: false) : TakeUpGoal(player);

        // A pursuit ends where the enemy was. If that has gone on, so does the unit, without halting for a step.
        if (IsPursuing && chosen is { } end && IsOn(end.Point, checkOnlyTile: false))
        {
            Arrive();
            chosen = TakeUpGoal(player);
        }
        if (chosen is not { } goal)
            return StopSteering();
        if (IsOn(goal.Point, checkOnlyTile: false))
            return Arrive();

        // Within the last tile a direction that is held would carry the unit round the point for ever.
        return SideStep() ?? FollowPath(goal)
            ?? (IsOn(goal.Point, checkOnlyTile: true) ? DirectionTo(goal.Point) : HeadFor(goal.Point));
    }

    Vector2 StopSteering()
    {
        StopMoveTo();
        return Vector2.Zero;
    }

    /// <summary>Ends as much of what the unit does by itself as the player's settings say.</summary>
    void YieldToPlayer(DpadController pad)
    {
        var navigation = NavigationManager.Get();
        bool keepsAuto = GameSettingsWithPlayer.Get().useAutoWithManualMove;
        bool isOnQuest = navigation.GetTargetQuest() != null;
        bool insists = pad.startTouched > 0 && ServerNow > pad.startTouched + GameData.PLAYER.STOP_AUTO_MOVE_TO_MENUAL_SECONDS;
        if (!keepsAuto || !isOnQuest || insists)
            navigation.StopAll(verbose: false, forceKeepAuto: keepsAuto && !isOnQuest, forceKeepFollow: true);
        if (!keepsAuto)
            Scene_Game.StopAuto();
        if (!Scene_Game.IsAutoOn)
        {
            CancelCasting();
            HideCooltimeGauge();
        }
        ForgetLeadersMap();
        gathersUntil = 0;
    }

    Vector2 Arrive()
    {
        bool picksUp = _cutSceneMove && _cutSceneMoveGetDropItem;
        StopCutSceneMove();
        if (picksUp)
        {
            DismountForQuestDrop();
            GetDropItem();
        }
        EndWalk(hasArrived: true);
        return Vector2.Zero;
    }

    /// <summary>What the followed quest collects on this map is picked up on foot.</summary>
    void DismountForQuestDrop()
    {
        if (MyPlayer.Get() is { } player && (IsRiding || player.IsPetSummoned(ItemPetType.RIDE)) && CollectsForQuestHere())
            player.pet.DespawnCurrentPet2();
    }

    /// <summary>The way around a unit that blocks; none while nobody does.</summary>
    Vector2? SideStep()
    {
        if (_blockedByUnit)
        {
            if (IsHoldingDirection)
                return _goDir;
            _blockPos = null;
            if (FreeSide() is not { } side)
                return null;
            _blockPos = gs_position + side * Tile;
            return Hold(side);
        }

        if (_blockPos is not { } aside)
            return null;
        if (!IsOn(aside, checkOnlyTile: true))
            return HeadFor(aside);
        _blockPos = null;
        _targetTile = null;
        return null;
    }

    /// <summary>Up before down, left before right, and back when both are taken; none between walls and others.</summary>
    Vector2? FreeSide()
    {
        var first = gs_direction.X != 0 ? Vector2.UnitY : -Vector2.UnitX;
        foreach (var side in (ReadOnlySpan<Vector2>)[first, -first, -gs_direction])
        {
            var tile = new PathTile(GetTileX() + (int)side.X, GetTileY() + (int)side.Y);
            if (!IsTileOccupied(tile.x, tile.y) && !IsWall(tile))
                return side;
        }
        return null;
    }

    Vector2 HeadFor(Vector2 point) => IsHoldingDirection ? _goDir : Hold((point - GetColliderCenter()).ToDir4());

    Vector2 Hold(Vector2 direction)
    {
        _keepDirUntilAt = Time.Unscaled + DirectionHoldSeconds;
        return direction;
    }
}

namespace Orvane;

// Where the unit wants to be while the player does not steer: after the leader, at a target, at a quest's or a raid's object.
public sealed partial class MyPlayerUnit
{
    /// <summary>When an enemy has moved this far from where the walk leads, a new way to it is found.</summary>
    const float StalePursuit = 2 * Tile;

    /// <summary>The map to which the unit is on its way after the leader; -1 for none.</summary>
    long _followingMastersMapID = -1;

    /// <summary>Where the enemy or the loot was when the unit last set out for one.</summary>
    Vector2? pursuedPoint;

    public enum FollowType { AUTO_ATTACK, STOP_WHEN_ARRIVED, GO_TO_POSITION, DURING_SERVER_CHANGING, DURING_MAP_CHANGING }

    /// <summary>Whether the unit follows the party's leader in this fixed step.</summary>
    public bool IsFollowing { get; private set; }

    static bool IsFullAuto => Scene_Game.AutoEnabled == AutoMode.FULL_AUTO;

    bool IsAlive => gs_tunit is { dead: false };

    bool IsPursuing => IsAutoMoving && _finalMovePosOriginal == pursuedPoint;

    MovableUnit? AllyToRevive => IsFullAuto ? _resurrectTarget : null;

    /// <summary>Stops the walk of a ranged attacker who can already hit the target from <paramref name="pos"/>.</summary>
    public bool IsMeleeAttackerAutoMoving(Vector2 pos, FollowType followType)
    {
        if (!IsAlive || followType != FollowType.AUTO_ATTACK || GetAttackTarget() is not { } target || !CanShoot(pos, target))
            return false;
        _goDir = StopSteering();
        return true;
    }

    /// <summary>Gives up a walk or a pursuit that has lost its point, and says where to go instead. None makes the unit stop.</summary>
    Goal? TakeUpGoal(MyPlayer player)
    {
        IsFollowing = Scene_Game.GetFollow() == FollowMode.ENABLED && player.HasParty() && !player.IsPartyMaster();
        if (!IsFollowing && Scene_Game.IsAutoOn && AllyToRevive == null && IsFriendlyWith(GetSelectTarget(), includeNPC: false))
            return null;

        var followPoint = Vector2.Zero;
        var follow = IsFollowing ? FollowLeader(player, ref followPoint) : FollowType.AUTO_ATTACK;
        if (follow != FollowType.DURING_MAP_CHANGING)
            ForgetLeadersMap();
        if (follow is not { } followType)
            return null;

        bool isFree = IsAlive && followType == FollowType.AUTO_ATTACK;
        bool picksUp = IsAlive && followType is not (FollowType.DURING_SERVER_CHANGING or FollowType.DURING_MAP_CHANGING)
            && (Scene_Game.IsAutoOn || Time.Now < gathersUntil);
        var loot = picksUp && AllyToRevive == null && (!IsAutoMoving || IsPursuing) ? ChooseLoot(GetAttackTarget()) : null;
        var prey = isFree && Scene_Game.IsAutoOn ? GetAttackTarget() : null;
        if (IsPursuing && AllyToRevive == null && !IsWorthPursuing(prey, loot))
            StopMoveTo();
        if (loot != null)
            return GoalToLoot(loot);
        lootID = 0;

        if (_finalMovePos is { } place)
            return IsMeleeAttackerAutoMoving(GetColliderCenter(), followType) ? null : new Goal(place, MayRide: true);
        if (prey != null && IsUpon(prey))
            return null;
        if (followType == FollowType.GO_TO_POSITION)
            return new Goal(followPoint, MayRide: true);
        if (IsAlive && AllyToRevive is { } ally)
            return GoalToRevive(ally);
        if (prey is { gs_tunit.dead: false })
            return GoalToAttack(prey);

        var spot = NavigationManager.Get().GetTargetQuestSceneObject()?.Position2D ?? RaidObjective();
        return spot is { } point && !IsOn(point, checkOnlyTile: false) ? new Goal(point, MayRide: true) : null;
    }

    /// <returns>Null when the leader is dead, which ends the following.</returns>
    FollowType? FollowLeader(MyPlayer player, ref Vector2 followPoint)
    {
        if (Room.Get() is not { } room || player.GetPartyMaster() is not { party: { } whereabouts } master
            || whereabouts.server_id != player.gs_loginResult.server?.id)
            return FollowType.DURING_SERVER_CHANGING;
        if (whereabouts.map_id != room.troom.mapID)
        {
            FollowToMap(whereabouts.map_id);
            return FollowType.DURING_MAP_CHANGING;
        }

        if (_scene!.GetUnitByPlayerID(master.id) is not { gs_tunit: { } record } leader)
            return FollowType.AUTO_ATTACK;
        if (record.dead)
        {
            Shell.ShowRefusal("Center_Cannot_Follow_Dead_Master".L());
            Scene_Game.SetFollow(FollowMode.BUTTON_OFF, verbose: false, forced: true);
            return null;
        }
        if (Scene_Game.IsAutoOn && leader.HasState(UnitState.ATTACKING))
            return FollowType.AUTO_ATTACK;

        gs_nominalMoveSpeed = record.moveSpeed > 0
            ? Math.Max(Hurried(record.moveSpeed), (int)record.moveSpeed + 1)
            : Hurried(gs_nominalMoveSpeed);
        followPoint = leader.gs_position + new Vector2(0, Tile / 2) - leader.gs_lookAt * Tile * PlaceInLine(player);
        if (!Scene_Game.IsAutoOn && GetSelectTarget() != null)
            SetSelectTargetUnit(null);
        return IsOn(followPoint, checkOnlyTile: true) ? FollowType.STOP_WHEN_ARRIVED : FollowType.GO_TO_POSITION;
    }

    void FollowToMap(long mapID)
    {
        if (!IsAutoMoving || _followingMastersMapID != mapID)
        {
            _followingMastersMapID = mapID;
            bool isUnderWay = NavigationManager.Get().StartNavigationToMap(
                mapID, NavigationManager.StartType.MAP, null, null, forceAutoMove: false);
            // Or the refusal would be shown again in every step.
            if (!isUnderWay)
                Scene_Game.SetFollow(FollowMode.DISABLED, verbose: false, forced: true);
        }
        if (mapID != _scene!.terrain.resMap?.id)
            gs_nominalMoveSpeed = Hurried(gs_nominalMoveSpeed);
    }

    void ForgetLeadersMap() => _followingMastersMapID = -1;

    static int Hurried(float speed) => (int)Math.Max(GameData.PLAYER.FOLLOW_SPEED_RATIO * speed, speed);

    /// <summary>1 directly behind the leader.</summary>
    static int PlaceInLine(MyPlayer player)
    {
        var party = player.gs_tparty!;
        int place = 1;
        foreach (var member in party.players)
        {
            if (member.id == player.gs_id)
                break;
            if (member.id != party.master_player_id)
                place++;
        }
        return place;
    }

    Goal? GoalToRevive(MovableUnit ally)
    {
        if (!ally.Exists() || ally.gs_tunit is not { dead: true })
        {
            _resurrectTarget = null;
            _autoResurrectSkill = null;
            return null;
        }

        var body = (GetSelectTarget() ?? ally).GetColliderBounds();
        return Vector2.Distance(GetColliderCenter(), body.Center) < _autoResurrectSkill?.Data?.targetRange
            ? null
            : new Goal(new(body.Center.X, body.Y + Tile / 2), MayRide: false, EntersTile: false);
    }

    Goal? GoalToAttack(MovableUnit prey)
    {
        if (CanShoot(GetColliderCenter(), prey))
            return null;

        var point = prey.GetColliderCenter();
        int squaredRange = GameSettingsWithPlayer.Get().autoPlayRangeValue;
        if (_scene!.PosAutoStarted is { } origin && squaredRange >= 1 && Vector2.DistanceSquared(point, origin) > squaredRange)
        {
            SetSelectTargetUnit(null);
            if (IsOn(origin, checkOnlyTile: false))
                return null;
            return new Goal(origin, MayRide: false, EntersTile: false);
        }
        return Pursue(point, entersTile: false);
    }

    Goal Pursue(Vector2 point, bool entersTile)
    {
        pursuedPoint = point;
        return new Goal(point, MayRide: false, entersTile);
    }

    /// <summary>Without this the unit would walk through an enemy that comes to meet it, on to where that stood.</summary>
    bool IsWorthPursuing(MovableUnit? prey, DropItem? loot) => loot != null
        ? loot.restingPlace == _finalMovePosOriginal
        : prey != null && Vector2.Distance(prey.GetColliderCenter(), _finalMovePosOriginal) < StalePursuit
            && !IsUpon(prey);

    /// <summary>Near enough to strike. One that walks away is still followed, or the unit would stop and start at its every step.</summary>
    bool IsUpon(MovableUnit prey) =>
        GetNearUnitDir(prey) != null && !(IsPursuing && prey.IsWalkingAwayFrom(gs_position));

    bool CanShoot(Vector2 from, MovableUnit target)
    {
        if (!IsFullAuto || MyPlayer.Get() is not { } player || Job.IsMeleeAttacker(player.GetJob())
            || !(gs_tunit?.mp > player.minConsumeMP))
            return false;

        // One that is leaving would be out of range again with its next step.
        float lead = IsPursuing && target.IsWalkingAwayFrom(from) ? Tile : 0;
        return Vector2.Distance(from, target.GetColliderCenter()) + lead < MathF.Sqrt(player.minSkillRangeSqrt);
    }

    Vector2? RaidObjective() =>
        Scene_Game.IsAutoOn && Room.Get() is { troom.raid_info.object_name: { Length: > 0 } name } room
        && Room.Mode.IsRaid(room.mode)
            ? _scene!.terrain.GetObjectPosition(name)
            : null;

    /// <param name="MayRide">A long way there is worth calling the mount for.</param>
    /// <param name="EntersTile">False for a point on which somebody stands.</param>
    readonly record struct Goal(Vector2 Point, bool MayRide, bool EntersTile = true);
}

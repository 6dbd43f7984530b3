using System.Collections;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// Walks the player to a goal, across maps. The unit walks on one map; this keeps the goal, and plans the next leg whenever a
/// field is joined.
/// </summary>
public sealed partial class NavigationManager : EventListener, IDisposable
{
    const int Tile = Terrain2D.TileSize, HalfTile = Tile / 2;

    static readonly (TargetType, long) NoTarget = (TargetType.NONE, -1);

    /// <summary>The hops that are left; null while no route between maps is followed.</summary>
    List<Data>? path;

    (TargetType Type, long ID) _target = NoTarget;

    /// <summary>The object to reach on the target map.</summary>
    string? _targetAt;

    /// <summary>Is told true on reaching the target map, and false when the navigation is stopped.</summary>
    Action<bool>? _onMoveEnded;

    /// <summary>The one deferred step of the present navigation, which ends with it.</summary>
    long deferredID = CoroutineManager.None;

    public NavigationManager() => Shell.AddListener(this);

    /// <summary>What the id of the target means.</summary>
    public enum TargetType { NONE = -1, MAP_ID, NPC_ID, PARTY_ID, TQUEST_ID }

    /// <summary>Who asks, which only words the refusals.</summary>
    public enum StartType { NPC, MAP, QUEST }

    static MyPlayerUnit? MyUnit => MyPlayerUnit.Get();

    static Terrain2D? Terrain => Scene_Game.Get()?.terrain;

    static ResourceMap? CurrentMap => Terrain?.resMap;

    /// <summary>After a change of channel, say, for the person to appear again.</summary>
    bool IsWaiting => deferredID != CoroutineManager.None;

    public static NavigationManager Get() => Stage.Local<NavigationManager>();

    public void Dispose() => Shell.RemoveListener(this);

    public void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    /// <summary>Stays true after the arrival, until the next stop or start.</summary>
    public bool IsNavigating() => path != null;

    public bool IsPartyNavigating() => _target is (TargetType.PARTY_ID, > 0);

    public ResourceMap? GetNavigationNextMap() => path is [var hop, ..] ? hop.next : null;

    public (TargetType Type, long ID) GetNavigationTarget() => _target;

    /// <returns>-1 for what the target does not name.</returns>
    public (long MapID, long NpcID) GetTargetMapAndNPC() => _target.Type switch
    {
        TargetType.MAP_ID => (_target.ID, -1),
        TargetType.NPC_ID => (CurrentMap?.id ?? -1, _target.ID),
        TargetType.TQUEST_ID when GetTargetQuest() is { } quest => GetTargetMapAndNPC(quest),
        _ => (-1, -1),
    };

    public string GetNavigationTargetName()
    {
        var (mapID, npcID) = GetTargetMapAndNPC();
        return ResourceUnit.Get(npcID)?.name ?? (_target.Type == TargetType.NPC_ID ? null : ResourceMap.Get(mapID)?.name) ?? "";
    }

    /// <summary>Whether a walk may start on this map. The player is told if the map forbids it.</summary>
    public bool checkValidAndSendAlert()
    {
        if (CurrentMap is not { } map)
            return false;
        bool isForbidden = map.ContainsTag(ResourceTag.NOT_AUTO_MOVE);
        if (isForbidden)
            Shell.ShowRefusal("StopNavigation_CanNotAutoMoveMap".L());
        return !isForbidden;
    }

    /// <summary>Whether a walk may lead to that map. If not, the player is told, or offered the way to its entrance.</summary>
    /// <param name="forceAutoMove">Sets out for the entrance without asking.</param>
    public bool checkValidStartTypeAndSendAlert(long targetMapID, StartType type, bool forceAutoMove)
    {
        if (!checkValidAndSendAlert() || ResourceMap.Get(targetMapID) is not { } map)
            return false;

        bool mayEnter = MapRule.CheckMapConditions(map, showCenterLabel: false);
        if (mayEnter && (map.id == CurrentMap!.id || !map.ContainsTag(ResourceTag.CANT_AUTO_MOVE_HERE)))
            return true;

        string reason = type == StartType.MAP ? "CanNotAutoMoveHere" : $"CanNotAutoMoveHere_{type}";
        if (mayEnter && map.ingressMap != CurrentMap!.ingressMap && ResourceMap.Get(map.ingressMap) is { } entrance)
            OfferEntrance(entrance, reason, forceAutoMove);
        else
            Shell.ShowRefusal($"StopNavigation_{reason}".L());
        return false;
    }

    /// <param name="isContainFinalTile">False stops one tile short of the point.</param>
    public bool StartNavigationToPosition(Vector2 pt, bool isContainFinalTile, Action<bool>? onAutoMoveEnded)
    {
        if (!checkValidAndSendAlert())
            return false;

        var before = _target;
        StopAll(verbose: false, forceKeepAuto: Scene_Game.IsAutoOn, forceKeepFollow: true);
        if (before.Type == TargetType.NPC_ID)
            _target = before;
        return MyUnit?.StartMoveToPosWithPathList(pt, forced: true, null, isContainFinalTile, onAutoMoveEnded, useAutoRide: true)
            == true;
    }

    /// <param name="destObjectName">Where to go on that map; null ends the walk at its entrance.</param>
    /// <param name="forceAutoMove">Switches automatic play off.</param>
    public bool StartNavigationToMap(
        long mapID, StartType type, string? destObjectName, Action<bool>? onMoveEnded, bool forceAutoMove)
    {
        if (!checkValidStartTypeAndSendAlert(mapID, type, forceAutoMove) || MyUnit is not { } me)
            return false;

        StopAll(verbose: false, forceKeepAuto: !forceAutoMove && Scene_Game.IsAutoOn, forceKeepFollow: true);
        _onMoveEnded = onMoveEnded;
        if (mapID == CurrentMap!.id)
            return Terrain!.GetObjectPosition(destObjectName) is { } place
                && StartNavigationToPosition(place, isContainFinalTile: true, onMoveEnded);

        if (FindPath(mapID) is not [{ next: not null }, ..] route)
        {
            ExplainMissingRoute(mapID);
            Abandon();
            return false;
        }

        path = [.. route.OrderBy(hop => SquaredDistanceTo(hop, me.gs_position))];
        if (Terrain!.GetNearestMapObject(path[0].warpObjectName ?? "", me.gs_position) is not { } portal)
        {
            Abandon();
            return false;
        }

        _target = (TargetType.MAP_ID, mapID);
        _targetAt = destObjectName;
        return me.StartMoveToPosWithPathList(
            ApproachPointOf(portal), forced: true, portal, isContainFinalTile: true, null, useAutoRide: true);
    }

    /// <param name="forceKeepAuto">Leaves automatic play as it is.</param>
    /// <param name="forceKeepFollow">Leaves the following of the leader as it is.</param>
    /// <param name="clearPathOption">Forgets the estimate of the distance too.</param>
    public void StopAll(bool verbose, bool forceKeepAuto = false, bool forceKeepFollow = false, bool clearPathOption = false)
    {
        if (GetTargetQuest() != null)
            EndQuestNavigation(checkAct: false, verbose, forceKeepAuto);

        // The goal goes first: a walk that stops while the leader is the goal starts again.
        var onMoveEnded = TakeCallback();
        path = null;
        _target = NoTarget;
        _targetAt = null;
        deferredID = CoroutineManager.Stop(deferredID);
        onMoveEnded?.Invoke(false);
        MyUnit?.StopMoveTo();
        if (clearPathOption)
            ClearEstimate();

        if (Scene_Game.Get() == null)
            return;
        if (!forceKeepAuto)
            Scene_Game.StopAuto();
        if (!forceKeepFollow)
        {
            int follow = MyPlayer.Get()?.HasParty() == true ? FollowMode.DISABLED : FollowMode.BUTTON_OFF;
            Scene_Game.SetFollow(follow, verbose: false, forced: true);
        }
    }

    /// <summary>The unit can get no nearer to its goal.</summary>
    public void StopAtObstacle()
    {
        Shell.ShowRefusal("StopNavigation_Blocked".L());
        StopAtClosedWay();
    }

    /// <summary>Gives the goal up, or the next field would take it up again unasked. The player knows why.</summary>
    public void StopAtClosedWay()
    {
        bool isFollowing = Scene_Game.GetFollow() == FollowMode.ENABLED;
        StopAll(verbose: false, forceKeepAuto: true, forceKeepFollow: !isFollowing, clearPathOption: true);
    }

    /// <summary>Plans the way to the target again, from where the player is now.</summary>
    public void ResumeNavigationTarget()
    {
        bool isOnNextMap = _target.Type != TargetType.TQUEST_ID && GetNavigationNextMap() is { } next
            && next.id == Room.Get()?.troom.mapID;
        if (isOnNextMap)
            AdvanceEstimate();

        switch (_target.Type)
        {
            case TargetType.MAP_ID when _target.ID == CurrentMap?.id:
                ArriveOnTargetMap(keepsEstimate: isOnNextMap);
                break;
            case TargetType.MAP_ID:
                ResumeRoute(keepsEstimate: isOnNextMap);
                break;
            case TargetType.NPC_ID when !StartNavigationToNPC(_target.ID) && !IsWaiting:
                StopAll(verbose: false, clearPathOption: true);
                break;
            case TargetType.PARTY_ID when !StartNavigationToPartyMaster():
                StopAll(verbose: false, forceKeepAuto: Scene_Game.IsAutoOn, forceKeepFollow: true);
                break;
            case TargetType.TQUEST_ID:
                ResumeQuest();
                break;
        }
    }

    /// <summary>The middle of the portal's lower edge, or else its first free tile, row by row from below.</summary>
    static Vector2 ApproachPointOf(MapObjectTrigger portal)
    {
        if (portal.collider2D?.Bounds is not { } box)
            return portal.Object.Position2D;

        var foot = new Vector2(box.Center.X, box.Y + HalfTile);
        if (!Terrain!.IsCollideWith(foot + new Vector2(0.5f), Constants.CollisionTag.NONE))
            return foot;

        int left = (int)(box.X + HalfTile) / Tile, bottom = (int)box.Y / Tile;
        int columns = (int)(box.Size.X + 0.5f) / Tile, rows = (int)(box.Size.Y + 0.5f) / Tile;
        for (int i = 0; i < columns * rows; i++)
        {
            int x = left + i % columns, y = bottom + i / columns;
            if (!Terrain.IsSolid(x, y, Constants.CollisionTag.NONE))
                return Terrain.ConvToWorldPos(x, y);
        }
        return foot;
    }

    /// <summary>Infinite for a hop whose portal is not on this map.</summary>
    static float SquaredDistanceTo(Data hop, Vector2 from) => Terrain!.GetMapObject(hop.warpObjectName) is { } portal
        ? Vector2.DistanceSquared(from, portal.Position2D)
        : float.PositiveInfinity;

    static void ExplainMissingRoute(long mapID)
    {
        if (MapRule.CheckMoveTargetMapCastleID(mapID, null) || MapRule.CheckNotFollowTargetMap(mapID))
            return;
        Shell.ShowCenterLabel("Alert_CannotMove_NotFindPath".L());
        if (Scene_Game.GetFollow() == FollowMode.ENABLED)
            Scene_Game.SetFollow(FollowMode.DISABLED, verbose: false, forced: true);
    }

    void OfferEntrance(ResourceMap entrance, string reason, bool isForced)
    {
        if (!isForced)
        {
            Shell.ShowQuestionOnTop($"Alert_StopNavigation_{reason}".L(entrance.name), SetOut).SetDeed("UI_Walk");
            return;
        }
        Shell.ShowCenterLabel($"Center_StopNavigation_{reason}".L(entrance.name));
        SetOut();

        void SetOut()
        {
            if (StartNavigationToMap(entrance.id, StartType.MAP, null, null, forceAutoMove: false))
                CalculateAutoMovingDistance(entrance.id, 0);
        }
    }

    void Abandon() => StopAll(verbose: false, forceKeepFollow: true);

    Action<bool>? TakeCallback()
    {
        var callback = _onMoveEnded;
        _onMoveEnded = null;
        return callback;
    }

    void Defer(IEnumerator step)
    {
        CoroutineManager.Stop(deferredID);
        deferredID = CoroutineManager.StartGetID(step);
    }

    void ArriveOnTargetMap(bool keepsEstimate)
    {
        var onMoveEnded = TakeCallback();
        _target = NoTarget;
        if (!keepsEstimate)
            ClearEstimate();
        if (Terrain!.GetObjectPosition(_targetAt) is { } place && !IsWithinApproach(place, MyUnit?.gs_position ?? place))
            StartNavigationToPosition(place, isContainFinalTile: true, onMoveEnded);
        else
            onMoveEnded?.Invoke(true);
    }

    void ResumeRoute(bool keepsEstimate)
    {
        // The callback is held back meanwhile, so that a new leg does not count as a stop.
        var onMoveEnded = TakeCallback();
        long mapID = _target.ID;
        bool goesOn = StartNavigationToMap(mapID, StartType.MAP, _targetAt, null, forceAutoMove: false);
        _onMoveEnded = onMoveEnded;
        if (!goesOn)
            StopAll(verbose: false, forceKeepFollow: true, clearPathOption: true);
        else if (!keepsEstimate && _pathNodePos.Count > 0)
            CalculateAutoMovingDistance(mapID, 0);
    }

    void ResumeQuest()
    {
        var quest = GetTargetQuest();
        if (quest == null || Room.Mode.CanDoQuestMode(Room.Get()?.mode ?? Room.Mode.FIELD))
        {
            StartNavigationToQuest(quest, forceAutoMove: true);
            return;
        }
        EndQuestNavigation(checkAct: false, verbose: true, forcedKeepAuto: false);
        ClearEstimate();
    }

    [OnEvent(FIELD_JOINED)]
    void ResumeOnNewField()
    {
        deferredID = CoroutineManager.Stop(deferredID);
        ResumeNavigationTarget();
    }

    [OnEvent(BEGIN_DRAGGING_DPAD_CONTROLLER)]
    void YieldToPad()
    {
        if (Scene_Game.IsAutoOn)
        {
            ResumeNavigationTarget();
            return;
        }
        if (GetTargetQuest() is { } quest)
            Shell.DispatchEvent(AUTO_QUEST_STATE_CHANGED, quest.data_id, 0);
        StopAll(verbose: false);
    }

    /// <summary>One hop of a route: the portal on <paramref name="prev"/> that leads to <paramref name="next"/>.</summary>
    public sealed record Data(ResourceMap? prev, ResourceMap? next, string? warpObjectName);
}

using static Orvane.GameEventType;

namespace Orvane;

// Walks that the unit makes by itself, along a path of tiles.
public sealed partial class MyPlayerUnit
{
    const float LongestStall = 2, SecondsBetweenFailedSearches = 1;

    static readonly Terrain2D.CheckTileOccupied OccupancyTest = CheckTileOccupied;

    /// <summary>The rest of the path, after <see cref="_targetTile"/>.</summary>
    readonly Queue<PathTile> _lastPathList = new();

    PathTile? _targetTile;

    /// <summary>Where the path ends; none while there is no walk.</summary>
    Vector2? _finalMovePos;

    Vector2 _finalMovePosOriginal;

    /// <summary>The portal that the walk aims at.</summary>
    MapObjectTrigger? _finalMapObject;

    bool _isContainFinalTile = true;

    /// <summary>Is told whether the walk arrived.</summary>
    Action<bool>? _onAutoMoveEnded;

    /// <summary>The player asked for this walk, and is told when it cannot go on. Automatic play just tries again.</summary>
    bool isWalkRequested;

    /// <summary>No path gets near the destination, so this one ends at the obstacle.</summary>
    bool isWalkCutShort;

    float secondsStalled;
    (PathTile From, PathTile To, double RetryAt) failedSearch;

    public bool IsAutoMoving => _finalMovePos.HasValue;

    public static bool CheckTileOccupied(int x, int y) => Room.Get()?.IsTileOccupied(x, y) != false;

    public bool IsTileOccupied(int tileX, int tileY) => Room.Get()?.IsTileOccupied(tileX, tileY) == true;

    /// <param name="forced">The player asked for it: the minimap marks the destination.</param>
    /// <param name="isContainFinalTile">False stops one tile short, beside whoever stands there.</param>
    /// <returns>False when there is no step to take; the callback has then been told false.</returns>
    public bool StartMoveToPosWithPathList(
        Vector2 finalPos, bool forced, MapObjectTrigger? finalMapObject, bool isContainFinalTile, Action<bool>? onAutoMoveEnded,
        bool useAutoRide)
    {
        _finalMovePosOriginal = finalPos;
        _finalMapObject = finalMapObject;
        _isContainFinalTile = isContainFinalTile;
        _onAutoMoveEnded = onAutoMoveEnded;
        isWalkRequested = forced;
        secondsStalled = 0;
        if (useAutoRide)
            StartAutoRide();
        else
            ClearAutoRide();

        if (!PlanWalk())
        {
            EndWalk(hasArrived: false);
            return false;
        }
        if (forced)
            Panel_MiniMap.Get()?.ShowDestination(_finalMovePos!.Value);
        Shell.DispatchEvent(MY_UNIT_UPDATED_AUTO_MOVING);
        return true;
    }

    /// <summary>The path to a tile, or else to the first reachable tile on the way back from it.</summary>
    /// <param name="finalMovePos">Becomes that substitute's middle.</param>
    /// <param name="isContainFinalTile">Becomes true for a substitute.</param>
    public List<PathTile>? GetCopiedPathList(
        int tileX, int tileY, int finalTileX, int finalTileY, ref Vector2 finalMovePos, ref bool isContainFinalTile)
    {
        var wanted = new PathTile(finalTileX, finalTileY);
        var end = wanted;
        var checker = Room.Get()?.NeedToCheckOccupiedUnit() == true ? OccupancyTest : null;
        if (_scene?.terrain.FindPathTowards(new(tileX, tileY), ref end, checker) is not { } path)
            return null;
        if (end != wanted)
        {
            finalMovePos = MiddleOf(end);
            isContainFinalTile = true;
        }
        return [.. path];
    }

    /// <summary>Ends the walk without telling its callback.</summary>
    [OnEvent(MY_ROOM_RAID_NAVIGATION_UPDATED)]
    public void StopMoveTo()
    {
        _blockPos = null;
        if (!IsAutoMoving)
            return;

        _finalMovePos = null;
        _finalMapObject = null;
        _onAutoMoveEnded = null;
        _isContainFinalTile = true;
        _targetTile = null;
        ResetAutoTargetTimer();
        EndTripToPartner();
        Panel_MiniMap.Get()?.HideDestination();
        Shell.DispatchEvent(MY_UNIT_UPDATED_AUTO_MOVING);

        var navigation = NavigationManager.Get();
        if (navigation.IsPartyNavigating() && Scene_Game.GetFollow() == FollowMode.ENABLED)
            navigation.StartNavigationToPartyMaster();
    }

    /// <summary>Finds a new way, as after the server has put the unit elsewhere or has moved a wall.</summary>
    [OnEvent(TERRAIN_MAP_OBJECT_COLLIDER_UPDATED)]
    public void RestartAutoMove()
    {
        if (IsAutoMoving && !PlanWalk())
            EndWalk(hasArrived: false);
    }

    /// <summary>None without a path, and on its last tile.</summary>
    Vector2? FollowPath(Goal goal)
    {
        if (!IsAutoMoving)
            SetOutFor(goal);
        else if (_targetTile == null && !IsOn(_finalMovePos!.Value, checkOnlyTile: true))
            RestartAutoMove();

        if (_targetTile is { } reached && IsOn(MiddleOf(reached), checkOnlyTile: true))
            _targetTile = _lastPathList.TryDequeue(out var next) ? next : null;
        return _targetTile is { } tile ? GetDirectionToTile(tile) : null;
    }

    // A goal is chosen in every fixed step, and one that cannot be reached must not cost a search each time.
    void SetOutFor(Goal goal)
    {
        var from = NearestTile(GetColliderCenter());
        var to = NearestTile(goal.Point);
        if (failedSearch.From == from && failedSearch.To == to && Time.Unscaled < failedSearch.RetryAt)
            return;
        if (!StartMoveToPosWithPathList(goal.Point, forced: false, null, goal.EntersTile, null, goal.MayRide))
            failedSearch = (from, to, Time.Unscaled + SecondsBetweenFailedSearches);
    }

    /// <returns>Whether there is anywhere to go.</returns>
    bool PlanWalk()
    {
        var start = NearestTile(GetColliderCenter());
        var end = FreeTileAt(NearestTile(_finalMovePosOriginal));
        var place = MiddleOf(end);
        bool entersTile = _isContainFinalTile;
        var path = GetCopiedPathList(start.x, start.y, end.x, end.y, ref place, ref entersTile);
        isWalkCutShort = path == null || (_finalMapObject != null
            ? place != MiddleOf(end)
            : !NavigationManager.IsWithinApproach(place, _finalMovePosOriginal));
        if (!entersTile && path is [_, ..])
        {
            path.RemoveAt(path.Count - 1);
            if (isWalkRequested)
                WalkOnFromBehind(end, path);
            place = MiddleOf(path is [.., var last] ? last : start);
        }

        _finalMovePos = place;
        _lastPathList.Clear();
        path?.ForEach(_lastPathList.Enqueue);
        _targetTile = _lastPathList.TryDequeue(out var first) ? first : null;

        // On the portal's own tile the last stride is still to be made.
        return _targetTile != null || (_finalMapObject != null && !isWalkCutShort);
    }

    /// <summary>Behind whoever stands there the unit would be hidden, and so goes on to their side if there is room.</summary>
    void WalkOnFromBehind(PathTile person, List<PathTile> path)
    {
        var behind = new PathTile(person.x, person.y + 1);
        if (path is not [.., var last] || last != behind)
            return;
        int cameFrom = path is [.., { } before, _] && before.x > person.x ? 1 : -1;
        foreach (int side in (ReadOnlySpan<int>)[cameFrom, -cameFrom])
        {
            PathTile corner = new(person.x + side, behind.y), beside = new(person.x + side, person.y);
            if (IsWall(corner) || IsWall(beside))
                continue;
            if (path is [.., { } turn, _] && turn == corner)
                path.RemoveAt(path.Count - 1);
            else
                path.Add(corner);
            path.Add(beside);
            return;
        }
    }

    bool IsWall(PathTile tile) => _scene?.terrain.IsSolid(tile.x, tile.y, Constants.CollisionTag.NONE) != false;

    /// <summary>The tile itself, or the first free one below, above, left or right of it.</summary>
    PathTile FreeTileAt(PathTile tile)
    {
        var (x, y) = tile;
        foreach (var choice in (ReadOnlySpan<PathTile>)[tile, new(x, y - 1), new(x, y + 1), new(x - 1, y), new(x + 1, y)])
        {
            if (!IsWall(choice))
                return choice;
        }
        return tile;
    }

    /// <summary>Something that the path knows nothing of holds the unit up.</summary>
    void GiveUpStalledWalk()
    {
        secondsStalled = IsAutoMoving && HasState(UnitState.STUCK) && !_blockedByUnit ? secondsStalled + Time.FixedDelta : 0;
        if (secondsStalled < LongestStall)
            return;
        isWalkCutShort = true;
        EndWalk(hasArrived: false);
    }

    // Stopping comes first, or it would end a walk that the callback starts.
    void EndWalk(bool hasArrived)
    {
        var onEnded = _onAutoMoveEnded;
        bool isBlocked = IsAutoMoving && isWalkRequested && isWalkCutShort;
        if (isBlocked)
            NavigationManager.Get().StopAtObstacle();
        else if (hasArrived && _finalMapObject is { } portal && IsWarp(portal.objectName))
            EnterWarp(portal);
        else
            StopMoveTo();
        onEnded?.Invoke(hasArrived && !isBlocked);
    }
}

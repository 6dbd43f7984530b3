namespace Orvane;

// Walks that the unit makes by itself: to a place, after the party's leader, to the partner.
public sealed partial class MyPlayerUnit
{
    /// <summary>The rest of the path, after <see cref="_targetTile"/>.</summary>
    readonly Queue<PathTile> _lastPathList = new();

    PathTile? _targetTile;
    Vector2? _finalMovePos;

    /// <summary>The portal that the walk aims at.</summary>
    MapObjectTrigger? _finalMapObject;

    bool _isContainFinalTile = true;

    /// <summary>Is told whether the walk arrived.</summary>
    Action<bool>? _onAutoMoveEnded;

    public bool IsAutoMoving => _finalMovePos.HasValue;

    [OnEvent(GameEventType.MY_ROOM_RAID_NAVIGATION_UPDATED)]
    public void StopMoveTo()
    {
        _finalMovePos = null;
        _finalMapObject = null;
        _onAutoMoveEnded = null;
        _isContainFinalTile = true;
        _targetTile = null;
        _blockPos = null;
        _lastPathList.Clear();
    }

    // Not built yet: routes (all that follows). Nothing starts a walk, and a scripted move goes straight for its point.
    public void RestartAutoMove() { }

    public void StartMoveToPosWithPathList(
        Vector2 pos, bool forced, MapObjectTrigger? mapObject, bool isContainFinalTile, Action<bool>? onEnded, bool autoRide)
    { }

    // Not built yet: the other goals, which are the leader, whom to revive or attack, and the object of a quest or a raid.
    Goal? ChooseGoal() => _finalMovePos is { } place ? new Goal(place, MayRide: true) : null;

    void ForgetLeadersMap() { }

    void FixedStepAutoRiding() { }

    [OnEvent(GameEventType.MY_MARRIAGE_UPDATED)]
    void ResumeWalkToPartner() { }
}

namespace Orvane;

// How a unit that the server steers walks to its goal by itself, along one axis and then the other.
public partial class MovableUnit
{
    /// <summary>How far above the feet the box of <see cref="BOUNDS_SIZE"/> is centred.</summary>
    public const float BOUNDS_Y = 12;

    /// <summary>The box with which a pursuer feels for walls.</summary>
    public static readonly Vector2 BOUNDS_SIZE = new(24);

    const int SidewaysFirst = 0, UprightFirst = 1;
    const float Arrived = 0.01f;

    /// <summary>So near to where the server started a walk counts as being there.</summary>
    const float NearStart = 12;

    const float LongestDetourRatio = 1.5f, DetourPace = 0.9f;
    const double LatencyStep = 0.05;

    /// <summary>Within this distance of its quarry a pursuer heads for its place beside it.</summary>
    protected float offsetMaxRange = 25;

    /// <summary>Where the quarry has been, the newest first.</summary>
    readonly TargetPosState[] targetPosArray = new TargetPosState[40];
    int trailLength;
    Vector2 serverCurrentPos, targetPos, targetPosOffset;
    bool arriveServerCurrentPos = true, isBesideTarget;
    long targetID;
    MovableUnit? target;

    /// <summary>One of <see cref="MoveState"/>.</summary>
    public int gs_moveState { get; set; }

    /// <summary>0 walks sideways first, 1 up or down first.</summary>
    public int gs_moveStyle { get; set; }

    public long GetTargetID() => targetID;

    public void HandleUnitGoAroundMove(UnitGoAroundMove move)
    {
        SetOff(new(move.positionX, move.positionY), move.moveSpeed, move.moveStyle);
        gs_moveState = MoveState.GO_AROUND;
        targetPos = new(move.targetX, move.targetY);
        CatchUp(targetPos);
    }

    public void HandleUnitGoTargetMove(UnitGoTargetMove move)
    {
        SetOff(new(move.positionX, move.positionY), move.moveSpeed, move.moveStyle);
        targetPosOffset = new(move.offsetX, move.offsetY);
        if (move.targetX != 0 || move.targetY != 0)
        {
            gs_moveState = MoveState.GO_TARGET_POS;
            targetPos = new(move.targetX, move.targetY);
            CatchUp(targetPos);
        }
        else if (move.targetID != 0)
        {
            if (targetID != move.targetID)
            {
                trailLength = 0;
                isBesideTarget = false;
            }
            gs_moveState = MoveState.GO_TARGET_UNIT;
            targetID = move.targetID;
            MeasureLatency(move.timestamp);
            _interpolationBackTime = (Math.Max(Math.Truncate(_latency / LatencyStep), 1) + 2) * LatencyStep;
            if (FindTarget() is { } quarry)
                CatchUp(quarry.gs_position);
        }
    }

    public void HandleUnitStopMove(UnitStopMove move)
    {
        gs_moveState = MoveState.STOP;
        SetVelocity(Vector2.Zero);
        Stop();
    }

    public void HandleUnitSetDirection(UnitSetDirection turn) => gs_direction = new(turn.directionX, turn.directionY);

    public void UpdateAIRemoteMove()
    {
        _velocity = Vector2.Zero;
        if (NextGoal() is not var (goal, tolerance))
            return;

        var way = NextLeg(goal - gs_position, tolerance);
        if (way == Vector2.Zero)
            return;

        var direction = way.Normalized;
        var next = gs_position + direction * Math.Min(gs_moveSpeed * Time.Delta, way.Length());
        bool isBlocked = gs_moveState == MoveState.GO_TARGET_UNIT
            && CastAtTerrain(next + new Vector2(0, BOUNDS_Y), BOUNDS_SIZE, direction, 0, withObjects: false) != null;
        if (!isBlocked)
        {
            Object.Position2D = next;
            _velocity = direction * gs_moveSpeed;
            gs_direction = direction;
        }
    }

    static float Manhattan(Vector2 from, Vector2 to) => Vector2.Sum(Vector2.Abs(to - from));

    void SetOff(Vector2 from, int speed, int style)
    {
        serverCurrentPos = from;
        gs_moveSpeed = speed;
        gs_moveStyle = style;
        if (_tunit is { } record)
        {
            record.posX = from.X;
            record.posY = from.Y;
            record.moveSpeed = speed;
        }
        AddState(UnitState.RUNNING);
        RemoveState(UnitState.CASTING);
    }

    /// <summary>
    /// Makes up for not being where the server started the walk: by hurrying there, or straight to the goal when the walk is too
    /// short for that. Only a gap that no uneven network explains is jumped.
    /// </summary>
    void CatchUp(Vector2 goal)
    {
        float gap = Manhattan(gs_position, serverCurrentPos), path = Manhattan(serverCurrentPos, goal);

        // A late message finds the unit on its way already; going back to the start would show.
        bool isOnTheWay = gap <= StrollDistance && gap + Manhattan(gs_position, goal) <= path + 1;
        arriveServerCurrentPos = true;
        if (gap <= NearStart || isOnTheWay)
            return;

        float ratio = (path + gap) / path;
        if (ratio <= LongestDetourRatio)
        {
            gs_moveSpeed = gs_moveSpeed * ratio * DetourPace;
            arriveServerCurrentPos = false;
        }
        else if (gap <= StrollDistance)
            gs_moveSpeed *= LongestDetourRatio * DetourPace;
        else
            gs_position = serverCurrentPos;
    }

    (Vector2 Goal, float Tolerance)? NextGoal()
    {
        if (gs_moveState == MoveState.STOP || _tunit is { dead: true })
            return null;

        var goal = targetPos;
        float tolerance = Arrived;
        if (gs_moveState == MoveState.GO_TARGET_UNIT)
        {
            if (FindTarget() is not { } quarry)
                return null;
            goal = FollowTrail(quarry.gs_position);

            // Its place may lie beyond the range: on the way there it must not turn back.
            float range = offsetMaxRange + (isBesideTarget ? targetPosOffset.Length() : 0);
            isBesideTarget = Vector2.Distance(gs_position, goal) < range;
            if (isBesideTarget)
            {
                goal += targetPosOffset;
                tolerance = offsetMaxRange;
            }
        }

        arriveServerCurrentPos |= Vector2.LessThanOrEqualAll(Vector2.Abs(serverCurrentPos - gs_position), new(NearStart));
        return arriveServerCurrentPos ? (goal, tolerance) : (serverCurrentPos, Arrived);
    }

    /// <summary>The part of the way that lies along the axis whose turn it is.</summary>
    Vector2 NextLeg(Vector2 way, float tolerance)
    {
        var sideways = new Vector2(Math.Abs(way.X) > tolerance ? way.X : 0, 0);
        var upright = new Vector2(0, Math.Abs(way.Y) > tolerance ? way.Y : 0);
        return gs_moveStyle switch
        {
            SidewaysFirst => sideways != Vector2.Zero ? sideways : upright,
            UprightFirst => upright != Vector2.Zero ? upright : sideways,
            _ => Vector2.Zero,
        };
    }

    /// <summary>The quarry may have left, and its object may be somebody else by now.</summary>
    MovableUnit? FindTarget()
    {
        if (target is not { IsActive: true } || target.gs_id != targetID)
            target = _scene?.GetUnitByID(targetID);
        return target;
    }

    /// <summary>Notes where the quarry is, and tells where the server, which learns of it later, believes it to be.</summary>
    Vector2 FollowTrail(Vector2 position)
    {
        Array.Copy(targetPosArray, 0, targetPosArray, 1, targetPosArray.Length - 1);
        targetPosArray[0] = new(position, ServerNow);
        trailLength = Math.Min(trailLength + 1, targetPosArray.Length);
        double moment = ServerNow - _interpolationBackTime;
        for (int i = 0; i < trailLength && targetPosArray[i].timestamp > moment; i++)
            position = targetPosArray[i].pos;
        return position;
    }

    Vector2? CastAtTerrain(Vector2 center, Vector2 size, Vector2 direction, float distance, bool withObjects) =>
        _scene?.BoxCast(center, size, direction, distance, Scene_Game.layerTerrain, withObjects);

    readonly record struct TargetPosState(Vector2 pos, double timestamp);
}

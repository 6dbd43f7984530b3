namespace Orvane;

// How another player's unit follows the positions that the server relays, about five in a second.
public partial class MovableUnit
{
    /// <summary>From this distance on the unit is simply put where it belongs.</summary>
    const float SnapDistance = 160;

    /// <summary>Up to this distance an error is walked off; beyond it, it is halved in every frame.</summary>
    const float StrollDistance = 48;

    /// <summary>A unit that a guess has carried this far beyond its stop stays there, rather than slide back.</summary>
    const float ToleratedOvershoot = 16;

    const float CatchUpPace = 1.5f, MinCatchUpSpeed = 60;
    const float LongestAwaitedLatency = 0.5f;

    /// <summary>A message that seems older than this has no usable timestamp, and says nothing about the network.</summary>
    const float LongestCredibleLatency = 10;

    const double UsualBackTime = 0.2;
    const float OutOfSightDepth = 100_000;

    protected Vector2 _velocity;

    readonly SnapshotTrack track = new();
    readonly float[] _lastLatencies = new float[10];

    /// <summary>The worst of the last latencies, in seconds.</summary>
    float _latency;
    double _interpolationBackTime = UsualBackTime;

    /// <summary>The way in which the unit walks, or walked last.</summary>
    Vector2 heading;

    /// <summary>Map units a second.</summary>
    public float gs_moveSpeed { get; set; }

    public void HandleUnitMove(UnitMove2 move)
    {
        if (_tunit is not { } record)
            return;

        var snapshot = NetworkState.Of(move);
        record.posX = move.posX;
        record.posY = move.posY;
        if (move.fixPosition)
            ClearState(snapshot.pos, new(record.dirX, record.dirY));
        if (double.IsFinite(move.timestamp))
        {
            track.Add(snapshot);
            MeasureLatency(move.timestamp);
        }

        _UpdateStateAll(move.state);
        if (move is { command: Command.APPLYING, args: [var applied, ..] })
            Applyitem(applied);
        else if (move is { command: Command.CASTING, args: [var used, ..] })
            UseItem(used);
    }

    /// <summary>Forgets the moves so far, a push under way included, and places the unit. It does not sleep or dance on there.</summary>
    public void ClearState(Vector2 pos, Vector2 dir)
    {
        track.Clear();
        _partsAnimator.ForEach(static part => BodyGestures.End(part.animator));
        if (float.IsFinite(pos.X + pos.Y))
            gs_position = pos;
        gs_direction = dir;
        heading = Vector2.Zero;
        ClearTrail();
        CutDisplacementShort();
    }

    public void SetVelocity(Vector2 velocity)
    {
        _velocity = velocity;
        gs_s.SetVelocity(velocity);
    }

    public bool IsWalkingAwayFrom(Vector2 point) => Vector2.Dot(_velocity, gs_position - point) > 0;

    public void UpdateRemoteMove()
    {
        // Staying behind by the worst latency as well means that the next position is there before it is needed.
        double moment = Math.Max(0, ServerNow - _interpolationBackTime - Math.Min(_latency, LongestAwaitedLatency));
        var position = gs_position;
        if (track.Play(moment, Time.Delta) is { IsStuck: false } goal
            && !(goal.IsMoving && IsCollidedWithMyPlayerUnit(goal.direction)))
        {
            position += StepTowards(goal);
            SetVelocity(goal.velocity);
            gs_direction = goal.direction;
            gs_moveSpeed = goal.moveSpeed;
        }
        else
        {
            SetVelocity(Vector2.Zero);
            gs_moveSpeed = 0;
        }

        Object.Position = position.WithZ(_tunit is { visible: true } && transparency > 0 ? 0 : OutOfSightDepth);
    }

    void FollowServer(TUnit record)
    {
        if (record.moveSpeed == 0 || displacement != null)
            SetVelocity(Vector2.Zero);
        else if (gs_moveState is >= MoveState.GO_AROUND and <= MoveState.STOP)
            UpdateAIRemoteMove();
        else
            UpdateRemoteMove();
    }

    Vector2 StepTowards(in NetworkState goal)
    {
        if (goal.IsMoving)
            heading = goal.velocity.Normalized;

        var way = goal.pos - gs_position;
        float distance = way.WithZ(Object.Position.Z).Length();
        if (distance >= SnapDistance)
            return way;
        if (distance > StrollDistance + goal.moveSpeed * Time.Delta)
            return way / 2;

        // A unit that is ahead of its place waits for it.
        float lead = -Vector2.Dot(way, heading);
        if (lead > 0 && (goal.IsMoving || lead <= ToleratedOvershoot))
            way += heading * lead;

        float longest = Math.Max(goal.moveSpeed * CatchUpPace, MinCatchUpSpeed) * Time.Delta;
        return way.Normalized * Math.Min(way.Length() / 2, longest);
    }

    void MeasureLatency(double sentAt)
    {
        if (ServerNow - sentAt > LongestCredibleLatency)
            return;
        Array.Copy(_lastLatencies, 1, _lastLatencies, 0, _lastLatencies.Length - 1);
        _lastLatencies[^1] = ServerNow > sentAt ? (float)(ServerNow - sentAt) : 0;
        _latency = _lastLatencies.Max();
    }

    void ClearMovement()
    {
        track.Clear();
        endDisplacement = null;
        Array.Clear(_lastLatencies);
        _latency = 0;
        _interpolationBackTime = UsualBackTime;
        gs_moveState = 0;
        target = null;
        targetID = 0;
        trailLength = 0;
        arriveServerCurrentPos = true;
        SetVelocity(Vector2.Zero);
    }
}

namespace Orvane.Practice;

/// <summary>
/// Walks a unit by the server's clock, and reports as the game does: at each start, turn and stop, and five times a second.
/// </summary>
sealed class Walker(Action<UnitMove2> send)
{
    const double ReportInterval = 0.2;

    /// <summary>A clock that leaps does not make the walker leap.</summary>
    const double LongestStep = 1;

    readonly Queue<Vector2> waypoints = new();
    Vector2 facing = -Vector2.UnitY;
    long unitID;
    double reportedAt;

    public Vector2 Position { get; private set; }

    public bool IsWalking => waypoints.Count > 0;

    /// <summary>World units a second.</summary>
    public float Speed { get; set; }

    public double UpdatedAt { get; private set; }

    /// <summary>Stands where the server says that the unit is.</summary>
    public void Adopt(TUnit own)
    {
        unitID = own.id;
        Position = new Vector2(own.posX, own.posY);
        waypoints.Clear();
    }

    /// <summary>Tells the server that the position which it imposed was taken.</summary>
    public void Confirm(double now) => Report(now, isConfirmation: true);

    /// <summary>Sets out, around the walls, for the middle of the tile there. False when there is no way.</summary>
    public bool TryWalkTo(Land land, Vector2 goal, double now)
    {
        if (land.FindPath(Position, goal) is not { } path)
            return false;

        if (!IsWalking)
            UpdatedAt = now;
        waypoints.Clear();
        foreach (var spot in path.Prepend(new Vector2(path[0].X, Position.Y)))
            waypoints.Enqueue(spot);
        return true;
    }

    public void Stop(double now)
    {
        if (!IsWalking)
            return;
        waypoints.Clear();
        Report(now);
    }

    public void Update(double now)
    {
        double time = Math.Max(UpdatedAt, now - LongestStep);
        UpdatedAt = now;
        while (time < now && Speed > 0 && waypoints.TryPeek(out var next))
        {
            if (next != Position)
                time = StepTowards(next, time, now);
            if (next != Position)
                continue;

            waypoints.Dequeue();
            if (!IsWalking)
                Report(time);
        }
    }

    /// <summary>Walks until the waypoint, the next report or the present, whichever comes first, and gives that time.</summary>
    double StepTowards(Vector2 next, double time, double now)
    {
        var direction = Facing.Along(next - Position);
        if (direction != facing || time >= reportedAt + ReportInterval)
        {
            facing = direction;
            Report(time);
        }

        double arrival = time + Vector2.Distance(Position, next) / Speed;
        double until = Math.Min(arrival, Math.Min(now, reportedAt + ReportInterval));
        Position = until == arrival ? next : Position + direction * (float)(Speed * (until - time));
        return until;
    }

    void Report(double time, bool isConfirmation = false)
    {
        // After a stop, the next start is reported at once.
        reportedAt = IsWalking ? time : 0;
        send(new UnitMove2
        {
            unitID = unitID,
            state = IsWalking ? UnitState.RUNNING : 0,
            posX = (int)Position.X,
            posY = (int)Position.Y,
            timestamp = time,
            direction = DirectionBits.Of(facing),
            moveSpeed = IsWalking ? (int)Speed : 0,
            fixPosition = isConfirmation,
        });
    }
}

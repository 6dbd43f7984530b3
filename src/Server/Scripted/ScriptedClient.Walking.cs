namespace Orvane.Practice;

// Walking by the server's clock, reported as the game reports it: at each start, turn and stop, and five times a second.
public sealed partial class ScriptedClient
{
    const double ReportInterval = 0.2;

    /// <summary>A clock that leaps does not make the walker leap.</summary>
    const double LongestStep = 1;

    const int WanderTiles = 8;

    readonly Queue<Vector2> waypoints = new();
    Vector2 facing = -Vector2.UnitY;
    Random? wanderRandom;
    double updatedAt;
    double reportedAt;

    public Vector2 Position { get; private set; }

    public bool IsWalking => waypoints.Count > 0;

    /// <summary>The share of the allowed speed at which it walks. Above 1 it cheats.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>Sets out, around the walls, for the middle of the tile there. It arrives as the clock runs.</summary>
    public void WalkTo(Vector2 goal)
    {
        if (!TryWalkTo(goal))
            throw new InvalidOperationException($"No way leads from {Position} to {goal}.");
    }

    public void WalkTo(string objectName) =>
        WalkTo(Land?.SpotAt(objectName) ?? throw new InvalidOperationException($"There is no {objectName} to walk to."));

    /// <summary>Walks to one nearby place after another, for ever.</summary>
    public void Wander(int seed) => wanderRandom = new Random(seed);

    bool TryWalkTo(Vector2 goal)
    {
        if (Land?.FindPath(Position, goal) is not { } path)
            return false;

        waypoints.Clear();
        updatedAt = server.Now;
        foreach (var spot in path.Prepend(new Vector2(path[0].X, Position.Y)))
            waypoints.Enqueue(spot);
        return true;
    }

    void AdoptUnit(TUnit own)
    {
        Me = own;
        Position = new Vector2(own.posX, own.posY);
        waypoints.Clear();
    }

    void WalkOn(double now)
    {
        double time = Math.Max(updatedAt, now - LongestStep);
        if (!IsWalking && wanderRandom is not null && now > updatedAt)
            TryWalkTo(Position + Land.Tile * new Vector2(AnyStep(wanderRandom), AnyStep(wanderRandom)));
        updatedAt = now;

        while (time < now && waypoints.TryPeek(out var next))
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

        float speed = Me!.moveSpeed * Pace;
        double arrival = time + Vector2.Distance(Position, next) / speed;
        double until = Math.Min(arrival, Math.Min(now, reportedAt + ReportInterval));
        Position = until == arrival ? next : Position + direction * (float)(speed * (until - time));
        return until;
    }

    void Report(double time, bool isConfirmation = false)
    {
        // After a stop, the next start is reported at once.
        reportedAt = IsWalking ? time : 0;
        Send(new UnitMove2
        {
            unitID = Me!.id,
            state = IsWalking ? UnitState.RUNNING : 0,
            posX = (int)Position.X,
            posY = (int)Position.Y,
            timestamp = time,
            direction = DirectionBits.Of(facing),
            moveSpeed = IsWalking ? (int)(Me.moveSpeed * Pace) : 0,
            fixPosition = isConfirmation,
        });
    }

    static int AnyStep(Random random) => random.Next(-WanderTiles, WanderTiles + 1);
}

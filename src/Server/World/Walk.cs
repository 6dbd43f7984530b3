namespace Orvane.Practice;

/// <summary>A way along one axis and then the other at an even speed: the only kind that clients can be told to show.</summary>
readonly record struct Walk(Vector2 From, Vector2 To, bool IsVerticalFirst, int Speed, double StartedAt)
{
    public float Length => Math.Abs(To.X - From.X) + Math.Abs(To.Y - From.Y);

    public double EndsAt => StartedAt + Length / Speed;

    int Style => IsVerticalFirst ? 1 : 0;

    Vector2 Corner => IsVerticalFirst ? new(From.X, To.Y) : new(To.X, From.Y);

    /// <summary>Null when walls block both orders of the axes.</summary>
    public static Walk? Plan(Land land, Vector2 from, Vector2 to, int speed, double now)
    {
        var walk = new Walk(from, to, Math.Abs(to.Y - from.Y) > Math.Abs(to.X - from.X), speed, now);
        var other = walk with { IsVerticalFirst = !walk.IsVerticalFirst };
        return walk.IsFree(land) ? walk : other.IsFree(land) ? other : null;
    }

    public static Walk StandAt(Vector2 place) => new(place, place, false, 1, 0);

    /// <summary>The whole way if it is free, else as much of a way round the walls as can be told in one order.</summary>
    public static Walk? Towards(Land land, Vector2 from, Vector2 to, int speed, double now)
    {
        const int LookAhead = 8;
        return Plan(land, from, to, speed, now) ?? land.FindPath(from, to)?.Take(LookAhead).Reverse()
            .Select(spot => Plan(land, from, spot, speed, now))
            .FirstOrDefault(walk => walk?.Length > 0);
    }

    public Vector2 PositionAt(double now) => After((float)((now - StartedAt) * Speed));

    public Vector2 After(float distance)
    {
        float first = Vector2.Distance(From, Corner);
        return distance >= Length ? To
            : distance < first ? Vector2.Lerp(From, Corner, Math.Max(0, distance) / first)
            : Vector2.Lerp(Corner, To, (distance - first) / (Length - first));
    }

    /// <summary>Has clients show the unit as it strolls on from where it is by now.</summary>
    public UnitGoAroundMove ToStroll(long unitID, double now)
    {
        var at = Vector2.Round(PositionAt(now));
        return new()
        {
            id = unitID, moveStyle = Style, moveSpeed = Speed,
            positionX = (int)at.X, positionY = (int)at.Y, targetX = (int)To.X, targetY = (int)To.Y,
        };
    }

    /// <summary>Has clients show the unit as it hurries on. Even a chase leads to a point, so that all show the same.</summary>
    public UnitGoTargetMove ToChase(long unitID, double now)
    {
        var at = Vector2.Round(PositionAt(now));
        return new()
        {
            id = unitID, moveStyle = Style, moveSpeed = Speed, timestamp = now,
            positionX = (int)at.X, positionY = (int)at.Y, targetX = (int)To.X, targetY = (int)To.Y,
        };
    }

    bool IsFree(Land land) => land.CanWalk(From, Corner) && land.CanWalk(Corner, To);
}

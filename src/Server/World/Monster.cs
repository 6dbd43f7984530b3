namespace Orvane.Practice;

/// <summary>A monster at peace: it rests, looks about, wanders near its home, trails a player in sight, and walks back.</summary>
sealed class Monster(int id, SmartXmlNode kind, Vector2 home, Field field) : Resident(id, kind, home)
{
    const float Range = 5 * Land.Tile, Leash = 7 * Land.Tile, PoliteDistance = 1.5f * Land.Tile;
    const double LongestTrail = 4;
    const double Curiosity = 0.35, Idleness = 0.25;

    /// <summary>Seconds after which a follower looks where its player is now.</summary>
    const float Glance = 0.5f;

    readonly int speed = kind.GetChildInt("MoveSpeed");
    readonly int sight = kind.GetChildInt("Sight");
    readonly Gait gait = Gait.Named(kind.GetChildText("Moves", "Stomp"));
    Walk walk = new(home, home, false, 1, 0);
    Vector2 facing = -Vector2.UnitY;
    Doing doing;
    Player? trailed;
    double trailsUntil;
    double nextThoughtAt;

    enum Doing { Resting, Wandering, Trailing, Lingering, Returning }

    bool IsWalking => doing is Doing.Wandering or Doing.Trailing or Doing.Returning;

    public override TUnit Describe(string language, double now)
    {
        var (unit, position) = (base.Describe(language, now), walk.PositionAt(now));
        (unit.type, unit.teamTag, unit.collisionTag) = (UnitType.ENEMY, TeamCode.ENEMY, CollisionBits.ENEMY);
        (unit.posX, unit.posY, unit.dirX, unit.dirY) = (position.X, position.Y, facing.X, facing.Y);
        (unit.moveSpeed, unit.moveEnabled) = (speed, true);
        return unit;
    }

    /// <summary>The orders that bring a client's copy to where the monster is and what it does.</summary>
    public IExtensible[] Whereabouts(double now) => IsWalking ? [Order(now)] : [Order(now), new UnitStopMove { id = ID }];

    public void Advance(double now)
    {
        if (now < nextThoughtAt)
            return;

        switch (doing)
        {
            case Doing.Resting when nextThoughtAt > 0 && speed > 0:
                Choose(now);
                break;
            case Doing.Trailing:
                if (now > trailsUntil || !TryTrail(now))
                    Linger(now);
                break;
            case Doing.Lingering when Walk.Plan(field.Land, walk.To, Home, speed, now) is { } back:
                Begin(Doing.Returning, back);
                break;
            default:
                Halt(Doing.Resting, now);
                break;
        }
    }

    void Choose(double now)
    {
        trailed = field.Players.FirstOrDefault(player => player.HasLoaded && Vector2.Distance(player.Position, walk.To) < sight);
        trailsUntil = now + LongestTrail;
        if (field.Chance.NextDouble() < Curiosity && TryTrail(now))
            return;

        var goal = walk.To + gait.AnyStroll(field.Chance);
        if (field.Chance.NextDouble() >= Idleness && Vector2.Distance(goal, Home) <= Range
            && Walk.Plan(field.Land, walk.To, goal, (int)(speed * gait.Pace), now) is { } stroll)
        {
            Begin(Doing.Wandering, stroll);
            return;
        }

        Turn(Facing.All[field.Chance.Next(Facing.All.Length)]);
        Halt(Doing.Resting, now);
    }

    /// <summary>Takes the next few steps after the player, but only to a place from which the way home is free.</summary>
    bool TryTrail(double now)
    {
        if (trailed is null || !field.Players.Contains(trailed) || Vector2.Distance(trailed.Position, Home) > Leash
            || Walk.Plan(field.Land, walk.To, trailed.Position, speed, now) is not { Length: > PoliteDistance + 1 } way)
            return false;

        var steps = way with { To = Vector2.Round(way.After(Math.Min(speed * Glance, way.Length - PoliteDistance))) };
        if (Walk.Plan(field.Land, steps.To, Home, speed, now) is null)
            return false;

        Begin(Doing.Trailing, steps);
        return true;
    }

    void Linger(double now)
    {
        Halt(Doing.Lingering, now);
        Turn(Facing.Along(trailed!.Position - walk.To));
        trailed = null;
    }

    void Begin(Doing what, Walk way)
    {
        (doing, walk, nextThoughtAt) = (what, way, way.EndsAt);
        facing = Facing.Along(way.To - way.After(way.Length - 1));
        field.Broadcast(Order(way.StartedAt));
    }

    void Halt(Doing what, double now)
    {
        if (IsWalking)
            field.Broadcast(new UnitStopMove { id = ID });
        (doing, nextThoughtAt) = (what, now + gait.AnyRest(field.Chance));
    }

    void Turn(Vector2 direction)
    {
        facing = direction;
        field.Broadcast(new UnitSetDirection { id = ID, directionX = (int)facing.X, directionY = (int)facing.Y });
    }

    IExtensible Order(double now)
    {
        var at = Vector2.Round(walk.PositionAt(now));
        var (x, y, goalX, goalY) = ((int)at.X, (int)at.Y, (int)walk.To.X, (int)walk.To.Y);
        if (doing is not (Doing.Trailing or Doing.Returning))
        {
            return new UnitGoAroundMove
            {
                id = ID, moveStyle = walk.Style, positionX = x, positionY = y, targetX = goalX, targetY = goalY,
                moveSpeed = walk.Speed,
            };
        }

        var order = new UnitGoTargetMove { id = ID, moveStyle = walk.Style, positionX = x, positionY = y, moveSpeed = speed };
        order.timestamp = now;
        if (doing == Doing.Trailing)
            order.targetID = (int)trailed!.UnitID;
        else
            (order.targetX, order.targetY) = (goalX, goalY);
        return order;
    }
}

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
    readonly WanderStyle wanderStyle = WanderStyle.Named(kind.GetChildText("Moves", "Stomp"));
    Walk walk = new(home, home, false, 1, 0);
    Vector2 facing = -Vector2.UnitY;
    Activity activity;
    Player? trailed;
    double trailsUntil;
    double nextDecisionAt;

    enum Activity { Resting, Wandering, Trailing, Lingering, Returning }

    bool IsWalking => activity is Activity.Wandering or Activity.Trailing or Activity.Returning;

    public override TUnit Describe(string language, double now)
    {
        var unit = base.Describe(language, now);
        var position = walk.PositionAt(now);
        unit.type = UnitType.ENEMY;
        unit.teamTag = TeamCode.ENEMY;
        unit.collisionTag = CollisionBits.ENEMY;
        unit.posX = position.X;
        unit.posY = position.Y;
        unit.dirX = facing.X;
        unit.dirY = facing.Y;
        unit.moveSpeed = speed;
        unit.moveEnabled = true;
        return unit;
    }

    /// <summary>The orders that bring a client's copy to where the monster is and what it does.</summary>
    public IExtensible[] MovementMessages(double now) => IsWalking ? [Order(now)] : [Order(now), new UnitStopMove { id = ID }];

    public void Advance(double now)
    {
        if (now < nextDecisionAt)
            return;

        switch (activity)
        {
            case Activity.Resting when nextDecisionAt > 0 && speed > 0:
                Choose(now);
                break;
            case Activity.Trailing:
                if (now > trailsUntil || !TryTrail(now))
                    Rest(now);
                break;
            case Activity.Lingering when Walk.Plan(field.Land, walk.To, Home, speed, now) is { } back:
                Begin(Activity.Returning, back);
                break;
            default:
                Stop(Activity.Resting, now);
                break;
        }
    }

    void Choose(double now)
    {
        trailed = field.Players.FirstOrDefault(player => player.HasLoaded && Vector2.Distance(player.Position, walk.To) < sight);
        trailsUntil = now + LongestTrail;
        if (field.Random.NextDouble() < Curiosity && TryTrail(now))
            return;

        var goal = walk.To + wanderStyle.RandomOffset(field.Random);
        if (field.Random.NextDouble() >= Idleness && Vector2.Distance(goal, Home) <= Range
            && Walk.Plan(field.Land, walk.To, goal, (int)(speed * wanderStyle.Pace), now) is { } stroll)
        {
            Begin(Activity.Wandering, stroll);
            return;
        }

        Turn(Facing.All[field.Random.Next(Facing.All.Length)]);
        Stop(Activity.Resting, now);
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

        Begin(Activity.Trailing, steps);
        return true;
    }

    void Rest(double now)
    {
        Stop(Activity.Lingering, now);
        Turn(Facing.Along(trailed!.Position - walk.To));
        trailed = null;
    }

    void Begin(Activity what, Walk way)
    {
        activity = what;
        walk = way;
        nextDecisionAt = way.EndsAt;
        facing = Facing.Along(way.To - way.After(way.Length - 1));
        field.Broadcast(Order(way.StartedAt));
    }

    void Stop(Activity what, double now)
    {
        if (IsWalking)
            field.Broadcast(new UnitStopMove { id = ID });
        activity = what;
        nextDecisionAt = now + wanderStyle.RandomRest(field.Random);
    }

    void Turn(Vector2 direction)
    {
        facing = direction;
        field.Broadcast(new UnitSetDirection { id = ID, directionX = (int)facing.X, directionY = (int)facing.Y });
    }

    IExtensible Order(double now)
    {
        var at = Vector2.Round(walk.PositionAt(now));
        var x = (int)at.X;
        var y = (int)at.Y;
        var goalX = (int)walk.To.X;
        var goalY = (int)walk.To.Y;
        if (activity is not (Activity.Trailing or Activity.Returning))
        {
            return new UnitGoAroundMove
            {
                id = ID, moveStyle = walk.Style, positionX = x, positionY = y, targetX = goalX, targetY = goalY,
                moveSpeed = walk.Speed,
            };
        }

        var order = new UnitGoTargetMove { id = ID, moveStyle = walk.Style, positionX = x, positionY = y, moveSpeed = speed };
        order.timestamp = now;
        if (activity == Activity.Trailing)
            order.targetID = (int)trailed!.UnitID;
        else
        {
            order.targetX = goalX;
            order.targetY = goalY;
        }
        return order;
    }
}

/*
 * Runs a monster's activity as a small state machine driven by Advance. While at peace it looks
 * for enemies on each call; once nextDecisionAt has passed, it takes the next step of resting,
 * wandering, fighting or returning, and that step sets the next decision time. Position is not
 * stored but computed from walk and the server clock, so movement changes by replacing walk, and
 * clients are told by broadcast.
 */
namespace Orvane.Practice;

/// <summary>A monster. At peace it rests, looks about and wanders near its home.</summary>
partial class Monster : Resident
{
    const float Range = 5 * Land.Tile;
    const double Idleness = 0.25;

    readonly WanderStyle wanderStyle;
    Walk walk;
    Activity activity;
    bool isWalking;
    double nextDecisionAt;

    public Monster(Field field, ResourceUnit kind, Vector2 home) : base(field, kind, home)
    {
        Team = TeamCode.ENEMY;
        wanderStyle = WanderStyle.Named(kind.moves);
        walk = Walk.StandAt(home);
        nextDecisionAt = Server.Now + wanderStyle.RandomRest(field.Random);
    }

    enum Activity { Resting, Wandering, Fighting, Returning }

    public bool IsNative { get; init; }

    public override Vector2 Position => walk.PositionAt(Server.Now);

    public override bool IsCombatant => true;

    public override TUnit Describe(string language)
    {
        var unit = base.Describe(language);
        unit.type = UnitType.ENEMY;
        unit.targetID = Target?.UnitID ?? 0;
        return unit;
    }

    /// <summary>
    /// A standing monster's order is followed by a stop, so that the receiver does not keep it
    /// walking.
    /// </summary>
    public override IExtensible[] MovementMessages(double now) =>
        isWalking ? [Order(now)] : [Order(now), new UnitStopMove { id = UnitID }];

    /// <summary>A new record ends the walk of a client's copy, and a buff may have changed the speed: it sets out again.</summary>
    public override void Announce()
    {
        if (isWalking)
        {
            Stop();
            // Zero is already past, so the next Advance decides at once: a chase or return is
            // planned anew, while a wanderer comes to rest.
            nextDecisionAt = 0;
        }
        base.Announce();
    }

    public override void Advance(double now)
    {
        base.Advance(now);
        if (IsDead)
            return;
        if (activity is Activity.Resting or Activity.Wandering)
            LookOut(now);
        // An enemy noticed just above is not fought in the same call, because Provoke moves this
        // time ahead by ReactionTime.
        if (now < nextDecisionAt)
            return;

        switch (activity)
        {
            case Activity.Fighting:
                Fight(now);
                break;
            case Activity.Returning:
                GoHome(now);
                break;
            case Activity.Resting when Speed > 0:
                Stroll(now);
                break;
            // Reached by a wanderer whose walk has ended, and by a resting monster that has no
            // speed.
            default:
                Rest(now);
                break;
        }
    }

    protected override void Slide(Vector2 goal, float seconds)
    {
        Stop();
        walk = Walk.StandAt(goal);
        // The later time wins: with 0.5 seconds left to stand after a blow, a slide of 0.2 does
        // not shorten the wait.
        nextDecisionAt = Math.Max(nextDecisionAt, Server.Now + seconds);
        Field.Broadcast(new JumpToPosition
        {
            unitID = UnitID, duration = seconds, posX = goal.X, posY = goal.Y, dirX = Direction.X, dirY = Direction.Y,
        });
    }

    void Stroll(double now)
    {
        var goal = Position + wanderStyle.RandomOffset(Field.Random);
        if (Field.Random.NextDouble() >= Idleness && Vector2.Distance(goal, Home) <= Range
            && Walk.Plan(Field.Land, Position, goal, Math.Max(1, (int)(Speed * wanderStyle.Pace)), now) is { } stroll)
        {
            // Must be set before Begin, since Order picks the kind of message by activity.
            activity = Activity.Wandering;
            Begin(stroll);
            return;
        }

        Turn(Facing.All[Field.Random.Next(Facing.All.Length)]);
        Rest(now);
    }

    void Rest(double now)
    {
        Stop();
        activity = Activity.Resting;
        nextDecisionAt = now + wanderStyle.RandomRest(Field.Random);
    }

    void Begin(Walk way)
    {
        walk = way;
        isWalking = true;
        nextDecisionAt = way.EndsAt;
        // The way may bend, so it faces along the last unit of its length, not from start to end.
        Direction = Facing.Along(way.To - way.After(way.Length - 1));
        Field.Broadcast(Order(way.StartedAt));
    }

    void Stop()
    {
        if (isWalking)
            Field.Broadcast(new UnitStopMove { id = UnitID });
        isWalking = false;
        // Position still reads the old walk here, which fixes the monster where it has got to, on
        // whole coordinates.
        walk = Walk.StandAt(Vector2.Round(Position));
    }

    void Turn(Vector2 direction)
    {
        Direction = direction;
        Field.Broadcast(new UnitSetDirection { id = UnitID, directionX = (int)direction.X, directionY = (int)direction.Y });
    }

    IExtensible Order(double now) =>
        activity is Activity.Fighting or Activity.Returning ? walk.ToChase(UnitID, now) : walk.ToStroll(UnitID, now);
}

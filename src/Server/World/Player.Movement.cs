namespace Orvane.Practice;

// A client moves its own unit and reports it. The server believes only what its own clock and map allow.
sealed partial class Player
{
    /// <summary>Clocks and frames are never quite even.</summary>
    const float SpeedTolerance = 1.15f;

    /// <summary>Seconds of walking that can be saved up, for reports that a stalled connection delivers all at once.</summary>
    const float LongestStall = 2;

    /// <summary>Seconds of walking in one report. Clients report five times a second.</summary>
    const float LongestStride = 0.6f;

    /// <summary>After so many seconds a client that has not confirmed a new position is accepted, and checked, again.</summary>
    const double LongestConfirmation = 2;

    /// <summary>The states that a client decides for itself.</summary>
    const int OwnStates = UnitState.RUNNING | UnitState.STUCK | UnitState.SIT | UnitState.FOLLOWING;

    Vector2 facing = -Vector2.UnitY;
    float allowance;
    double allowanceAt;
    double deafUntil;

    public Vector2 Position => Character.Position!.Value;

    /// <summary>World units a second.</summary>
    public int Speed => Server.Data.Units[(int)Character.Public.avatarUnitID].GetChildInt("MoveSpeed");

    /// <summary>The client has loaded this field. Moves that come earlier were made on the last one.</summary>
    public bool HasLoaded { get; set; }

    /// <summary>As it was sent to the others; null when the unit has not moved since it was placed.</summary>
    public UnitMove2? LastMove { get; private set; }

    /// <summary>Starts afresh on <see cref="Field"/>.</summary>
    public void Arrive(Vector2 position)
    {
        Character.Position = position;
        Character.Record.location!.map_id = Field.Land.ID;
        HasLoaded = false;
        LastMove = null;
        deafUntil = 0;
    }

    /// <summary>Puts the unit somewhere on its field, for everybody to see.</summary>
    public void Place(Vector2 position)
    {
        Character.Position = position;
        LastMove = null;

        // Until the client confirms, its reports are about the old place.
        deafUntil = Server.Now + LongestConfirmation + Server.Switches.Delay + Server.Switches.Jitter + Server.Switches.Hiccup;
        Field.RelayMoves();
        Field.Broadcast(new UnitUpdated { unit = Describe(), fix_position = true });
    }

    public void Move(UnitMove2 claim)
    {
        double now = Server.Now;
        if (!HasLoaded || (now < deafUntil && !claim.fixPosition))
            return;

        deafUntil = 0;
        var goal = new Vector2(claim.posX, claim.posY);
        var speed = Speed;
        float distance = Vector2.Distance(Position, goal);
        allowance = (float)Math.Min(speed * LongestStall, allowance + (now - allowanceAt) * speed * SpeedTolerance);
        allowanceAt = now;
        if (claim.unitID != UnitID || distance > Math.Min(allowance, speed * LongestStride)
            || !Field.Land.CanWalk(Position, goal))
        {
            Server.RefusedMoves++;
            Place(Position);
            return;
        }

        allowance -= distance;
        Character.Position = goal;
        if (DirectionBits.ToFacing(claim.direction) is var claimed && claimed != Vector2.Zero)
            facing = claimed;

        // Made anew, so that nothing unchecked reaches the other clients.
        LastMove = new UnitMove2
        {
            unitID = UnitID,
            state = claim.state & OwnStates,
            posX = claim.posX,
            posY = claim.posY,
            direction = DirectionBits.Of(facing),
            moveSpeed = Math.Clamp(claim.moveSpeed, 0, speed),
            timestamp = claim.timestamp <= now ? Math.Max(claim.timestamp, now - LongestStall) : now,
        };
        Field.Relay(LastMove);
    }
}

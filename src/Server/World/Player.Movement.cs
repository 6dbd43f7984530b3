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

    /// <summary>Seconds for a client to hear of a dash or a slower pace, and for its next report to come back.</summary>
    const double RoundTrip = 0.7;

    float allowance;
    double allowanceAt;
    double deafUntil;
    int knownSpeed;
    (int Speed, double Until) earlier;
    (float Length, double Until) leap;

    public override Vector2 Position => Character.Position!.Value;

    /// <summary>The client has loaded this field. Moves that come earlier were made on the last one.</summary>
    public bool HasLoaded { get; private set; }

    /// <summary>As it was sent to the others; null when the unit has not moved since it was placed.</summary>
    public UnitMove2? LastMove { get; private set; }

    /// <summary>What a mount adds to the speed. The client adds it by itself, so it is not in the unit's record.</summary>
    public int RideSpeed
    {
        get;
        set
        {
            field = value;
            NoteSpeed();
        }
    }

    int Pace => Speed > 0 ? Speed + RideSpeed : 0;

    double Lag => Server.Switches.Delay + Server.Switches.Jitter + Server.Switches.Hiccup;

    /// <summary>Starts over on <see cref="Field"/>.</summary>
    public void Arrive(Vector2 position)
    {
        Character.Position = position;
        Character.Record.location!.map_id = Field.Land.ID;
        HasLoaded = false;
        LastMove = null;
        deafUntil = 0;
        leap = default;
        knownSpeed = Pace;
        Team = TeamCode.PLAYER;
        SelectedUnitID = 0;
        Character.Record.@private!.castle_data_id = (int)Field.Land.Record.castleID;
        if (!Field.IsInstance)
            State<WayBack>().MapID = 0;
    }

    /// <summary>Puts the unit somewhere on its field, for everybody to see.</summary>
    public void Place(Vector2 position)
    {
        Character.Position = position;
        LastMove = null;

        // Until the client confirms, its reports are about the old place.
        deafUntil = Server.Now + LongestConfirmation + Lag;
        Field.RelayMoves();
        Field.Broadcast(new UnitUpdated { unit = Describe(), fix_position = true });
    }

    /// <summary>One of the next reports may lie so much further on than walking would allow.</summary>
    public void AllowLeap(float length) => leap = (length, Server.Now + LongestConfirmation + Lag);

    public void Move(UnitMove2 claim)
    {
        double now = Server.Now;
        if (!HasLoaded || IsDead || (now < deafUntil && !claim.fixPosition))
            return;

        deafUntil = 0;
        var goal = new Vector2(claim.posX, claim.posY);
        int speed = now < earlier.Until ? Math.Max(Pace, earlier.Speed) : Pace;
        float distance = Vector2.Distance(Position, goal);
        allowance = (float)Math.Min(speed * LongestStall, allowance + (now - allowanceAt) * speed * SpeedTolerance);
        allowanceAt = now;
        bool isWalked = distance <= Math.Min(allowance, speed * LongestStride) && Field.Land.CanWalk(Position, goal);
        if (claim.unitID != UnitID || !(isWalked || TryLeap(goal, distance - allowance)))
        {
            Server.RefusedMoves++;
            Place(Position);
            return;
        }

        allowance = Math.Max(0, allowance - distance);
        Character.Position = goal;
        var claimedDirection = DirectionBits.ToFacing(claim.direction);
        if (claimedDirection != Vector2.Zero)
            Direction = claimedDirection;

        // Rebuilt, so that nothing unchecked reaches the other clients.
        LastMove = new UnitMove2
        {
            unitID = UnitID,
            state = claim.state & OwnStates | AttackState,
            posX = claim.posX,
            posY = claim.posY,
            direction = DirectionBits.Of(Direction),
            moveSpeed = Math.Clamp(claim.moveSpeed, 0, speed),
            timestamp = claim.timestamp <= now ? Math.Max(claim.timestamp, now - LongestStall) : now,
        };
        Field.Relay(LastMove);
    }

    protected override void Slide(Vector2 goal, float seconds)
    {
        Character.Position = goal;
        LastMove = null;
        deafUntil = Server.Now + seconds + Lag;
        AllowLeap(Pace * (float)RoundTrip);
        Field.RelayMoves();
        Field.Broadcast(new UnitPushed { unitID = UnitID, posX = goal.X, posY = goal.Y, time = seconds });
    }

    /// <summary>A leap may clear a corner, but not a wall with a long way round.</summary>
    bool TryLeap(Vector2 goal, float excess)
    {
        if (Server.Now > leap.Until || excess > leap.Length || !Field.Land.CanStandAt(goal)
            || Field.Land.FindPath(Position, goal) is not { } path || (path.Count - 3) * Land.Tile > 2 * leap.Length)
            return false;

        leap = default;
        return true;
    }

    /// <summary>Reports that are on their way were made at the pace before.</summary>
    void NoteSpeed()
    {
        if (Pace < knownSpeed)
            earlier = (Math.Max(knownSpeed, Server.Now < earlier.Until ? earlier.Speed : 0), Server.Now + RoundTrip + Lag);
        knownSpeed = Pace;
    }
}

namespace Orvane.Practice;

// The field as a room: its mode, its state, and the list of its players.
sealed partial class Field
{
    /// <summary>Seconds that a new instance waits for its first player.</summary>
    const double LongestVacancy = 60;

    /// <summary>However many come and go, the list of players goes out no more often than this.</summary>
    const double RosterInterval = 1;

    bool wasEntered, isRosterStale;
    double nextRosterAt;
    double? stateEndsAt;
    Action? onStateEnded;

    public RoomMode Mode { get; }

    public bool IsInstance => Channel == 0;

    /// <summary>The id of the character for whom the instance was opened; 0 for nobody.</summary>
    public long OwnerID => Mode.OwnerID;

    public int Capacity => Mode.Capacity;

    public bool IsFull => players.Count >= Capacity;

    /// <summary>A <see cref="RoomState"/>. An instance begins <c>WAITING</c>.</summary>
    public int State { get; private set; }

    public double StateStartedAt { get; private set; }

    public bool IsClosed { get; private set; }

    public bool IsAbandoned =>
        IsInstance && !Mode.StaysOpen && players.Count == 0 && (wasEntered || Server.Now > StateStartedAt + LongestVacancy);

    /// <summary>Changes the room's state for everybody. A countdown that the last state had is dropped.</summary>
    /// <param name="seconds">The countdown that clients show.</param>
    /// <param name="then">Runs when the countdown ends.</param>
    public void SetState(int state, double? seconds = null, Action? then = null)
    {
        State = state;
        StateStartedAt = Server.Now;
        stateEndsAt = StateStartedAt + seconds;
        onStateEnded = then;
        foreach (var player in players)
            player.Send(new RoomStateChanged { room = DescribeTo(player), state_started_at = StateStartedAt });
    }

    /// <summary>Sends everybody the room's record, as after a change of the score.</summary>
    public void SendRoom()
    {
        isRosterStale = false;
        foreach (var player in players)
            player.Send(new RoomUpdated { room = DescribeTo(player) });
    }

    /// <summary>Tells the others of a change in one player's entry, such as a new level.</summary>
    public void SendMember(Player player) => Broadcast(new RoomPlayerUpdated { player = DescribeMember(player) }, except: player);

    /// <summary>A delay that ends with the field.</summary>
    public void After(double seconds, Action action) => Server.Timers.After(seconds, () =>
    {
        if (!IsClosed)
            action();
    });

    /// <summary>Sends everybody back to where they came from. The instance is dropped with that.</summary>
    public void Dismiss() => players.ToList().ForEach(Server.World.SendBack);

    public void Close()
    {
        IsClosed = true;
        Mode.OnClosed();
    }

    public TRoom DescribeTo(Player player)
    {
        var room = DescribeRoom();
        room.me = DescribeMember(player);
        room.players.AddRange(players.Select(DescribeMember));
        Mode.Describe(room, player);
        return room;
    }

    TRoom DescribeRoom() => new()
    {
        id = ID,
        mode = Mode.Number,
        state = State,
        stateTimer = (float)Math.Max(0, stateEndsAt - Server.Now ?? 0),
        mapID = Land.ID,
        maxPlayers = Capacity,
        creator_id = OwnerID,
        masterPlayerID = OwnerID,
        roomChannelID = Channel,
        serverChannelID = PracticeServer.GroupID,
    };

    TPlayer DescribeMember(Player player)
    {
        var member = player.Character.ToPublicRecord();
        member.game = IsInstance ? new TPlayerGame { team_tag = player.Team } : null;
        return member;
    }

    void AdvanceRoom(double now)
    {
        if (now >= stateEndsAt)
        {
            stateEndsAt = null;
            onStateEnded?.Invoke();
        }
        Mode.Advance(now);
        if (isRosterStale && now >= nextRosterAt)
            SendRoster(now);
    }

    /// <summary>A channel may hold hundreds, so there it is one frame for all, with no more than who is here.</summary>
    void SendRoster(double now)
    {
        nextRosterAt = now + RosterInterval;
        if (IsInstance)
        {
            SendRoom();
            return;
        }

        isRosterStale = false;
        var room = DescribeRoom();
        room.players.AddRange(players.Select(player => RecordParts.Public.Of(player.Character.Record)));
        Broadcast(new RoomUpdated { room = room });
    }
}

namespace Orvane.Practice;

/// <summary>All castles, and where the world is in the cycle of bidding and sieges.</summary>
sealed class CastleBook() : WorldState("castles")
{
    /// <summary>The length of each phase in minutes. They follow each other round and round.</summary>
    static readonly (CastleBattleState State, int Minutes)[] cycle =
    [
        (CastleBattleState.BID, 20), (CastleBattleState.BID_EXTENDED, 6), (CastleBattleState.READY, 4),
        (CastleBattleState.BEGIN, 5), (CastleBattleState.BATTLE, 20), (CastleBattleState.END, 5),
    ];

    public List<Castle> All { get; } = [];

    public CastleBattleState State { get; set; }

    /// <summary>Unix seconds, as <see cref="UntilAt"/>.</summary>
    public long StartedAt { get; set; }

    public long UntilAt { get; set; }

    /// <summary>In this cycle some castle is fought for, or was.</summary>
    public bool HasSiege { get; set; }

    PracticeServer Server { get; set; } = null!;

    CastleBattleState Next => cycle[(Array.FindIndex(cycle, phase => phase.State == State) + 1) % cycle.Length].State;

    public Castle? Find(long id) => All.Find(castle => castle.ID == id);

    public Castle? HeldBy(Clan? clan) => clan == null ? null : All.Find(castle => castle.Owner == clan);

    /// <summary>The castle for which a clan has a bid standing.</summary>
    public Castle? SoughtBy(Clan? clan) => clan == null ? null : All.Find(castle => castle.BidOf(clan) is { Amount: > 0 });

    /// <summary>The castle that the clan holds or is to fight for.</summary>
    public Castle? Of(Clan? clan) => HeldBy(clan) ?? All.Find(castle => castle.Challengers.Contains(clan));

    /// <summary>The current phase and the rest of its cycle.</summary>
    public SendCastleBattleSchedule Describe()
    {
        var schedule = new SendCastleBattleSchedule();
        long start = StartedAt, end = UntilAt;
        foreach (var (state, minutes) in cycle.SkipWhile(phase => phase.State != State))
        {
            end = state == State ? UntilAt : start + minutes * TimeSpan.SecondsPerMinute;
            schedule.states.Add(new() { state = (int)state, started_at = start, until_at = end });
            start = end;
        }
        return schedule;
    }

    /// <summary>When that phase begins next, or has begun, in Unix seconds.</summary>
    public long StartOf(CastleBattleState state)
    {
        var phases = Describe().states;
        return phases.Find(phase => phase.state == (int)state)?.started_at ?? phases[^1].until_at
            + cycle.TakeWhile(phase => phase.State != state).Sum(phase => phase.Minutes) * TimeSpan.SecondsPerMinute;
    }

    /// <summary>Goes through all phases up to that one, which begins now.</summary>
    public void JumpTo(CastleBattleState state)
    {
        do
        {
            Enter(Next, (long)Server.Now);
        }
        while (State != state);
    }

    /// <summary>The sieges are over ahead of time once nobody fights any more.</summary>
    public void EndEarly()
    {
        if (State == CastleBattleState.BATTLE && !All.Exists(castle => CastleRule.IsBattle(castle.State)))
            UntilAt = (long)Server.Now;
    }

    /// <summary>After a leap of the clock the rest of the cycle is gone through, and the next one begins now.</summary>
    [Every(1)]
    [OnWorldStart(Order = 10)]
    static void Advance(PracticeServer server)
    {
        var book = server.Castles;
        while (book.UntilAt <= server.Now)
            book.Enter(book.Next, book.Next == cycle[0].State ? (long)server.Now : book.UntilAt);
        book.All.ForEach(castle => castle.FollowExtension());
    }

    [OnWorldStart]
    static void Attach(PracticeServer server)
    {
        var book = server.Castles;
        book.Server = server;
        book.All.RemoveAll(castle => ResourceManager.Get().GetCastle(castle.ID) == null);
        book.All.AddRange(ResourceManager.Get().GetCastles().Where(record => book.Find(record.id) == null)
            .Select(record => new Castle { ID = record.id }));
        foreach (var castle in book.All)
        {
            castle.Attach(server);
            castle.StartProduction();
        }

        // Nobody could bid or fight while the world stood still, so a phase that has run out meanwhile starts over.
        if (book.State == CastleBattleState.NONE || book.UntilAt > server.Now)
            return;
        book.Begin(book.State, (long)server.Now);
        if (book.State == CastleBattleState.BID_EXTENDED)
            book.All.ForEach(castle => castle.Extend());
    }

    void Begin(CastleBattleState state, long start)
    {
        State = state;
        StartedAt = start;
        UntilAt = start + cycle.First(phase => phase.State == state).Minutes * TimeSpan.SecondsPerMinute;
    }

    void Enter(CastleBattleState state, long start)
    {
        Begin(state, start);
        All.ForEach(castle => castle.Enter(state));
        HasSiege = state != CastleBattleState.BID && (HasSiege || All.Exists(castle => CastleRule.IsBattle(castle.State)));

        if (UntilAt <= Server.Now)
            return;
        foreach (var player in Server.World.Players)
        {
            player.Send(Describe());
            if (HasSiege)
                player.Send(new CastleBattleNotify { total_state = (int)state, until_at = UntilAt });
        }
    }
}

static class CastleAccess
{
    extension(PracticeServer server)
    {
        public CastleBook Castles => server.State<CastleBook>();
    }
}

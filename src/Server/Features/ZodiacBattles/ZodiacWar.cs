namespace Orvane.Practice;

/// <summary>
/// The zodiac battles as the calendar has them. Before a round its battlefields open and everybody is told; when it is over, the
/// nation that has won most of them is given the guardian's favour.
/// </summary>
sealed class ZodiacWar
{
    /// <summary>Seconds before a round for which its fighters gather.</summary>
    public const double GatheringTime = 600;

    /// <summary>Seconds for the last fighters to get home, where they are told how the war has ended.</summary>
    const double HomewardTime = 5;

    const int BattlefieldCount = 3, MapID = 1007;

    /// <summary>Minutes before the start at which everybody is told.</summary>
    static readonly int[] Calls = [10, 5, 1];

    readonly List<ZodiacBattle> rooms = [];
    int callsMade;
    bool hasBegun;
    double? desertedAt;

    /// <summary>As the client knows them.</summary>
    enum BattleState { Quiet, StandBy, Playing, Closing, DailyFinish }

    /// <summary>The round that is gathering or being fought.</summary>
    public ZodiacRound? Round { get; private set; }

    /// <summary>Those of the last round remain until the next.</summary>
    public IReadOnlyList<ZodiacBattle> Rooms => rooms;

    public static ZodiacWar Of(PracticeServer server) => server.Transient<ZodiacWar>();

    [Every(1)]
    static void Watch(PracticeServer server) => Of(server).Advance(server);

    [Handles]
    static GetZodiacBattleState.Result State(Player player, GetZodiacBattleState _)
    {
        var war = Of(player.Server);
        var round = war.Round ?? NextFor(player.Server);
        return new() { state = (int)war.StateOf(player.Server), zodiac = round?.Battle.zodiacID ?? 0, round = round?.Number ?? 0 };
    }

    [Handles]
    static GetZodiacBattleInfo.Result List(Player player, GetZodiacBattleInfo _)
    {
        var war = Of(player.Server);
        var reply = new GetZodiacBattleInfo.Result { state = (int)war.StateOf(player.Server) };
        reply.battle_infos.AddRange(war.rooms.Select(room => room.Describe()));
        return reply;
    }

    [TesterCommand("zodiac", "Moves the clock on to the next zodiac battle: first to its last minute of gathering, then to its start, "
        + "then to its end. \"//zodiac full\" fills a battlefield with bots.")]
    static string Hasten(Player player, string how = "")
    {
        var server = player.Server;
        var war = Of(server);
        if (how == "full")
        {
            if (war.Round == null)
                return "No zodiac battle is on.";
            war.rooms[0].Crowd();
            return "The first battlefield is full.";
        }

        const double LastMinute = 59.5;
        var round = war.Round ?? NextFor(server)!;
        double goal = war.hasBegun ? round.End : war.Round == null ? round.Start - LastMinute : round.Start;
        server.AdvanceClock(Math.Max(0, goal - server.Now));
        war.Advance(server);
        return war.StateOf(server) switch
        {
            BattleState.StandBy => "The battlefields are open.",
            BattleState.Playing => "The zodiac battle has begun.",
            _ => "The zodiac battle is over.",
        };
    }

    /// <summary>The next one that has not been decided before its time was up.</summary>
    static ZodiacRound? NextFor(PracticeServer server) =>
        ZodiacRound.After(Math.Max(server.Now, server.State<ZodiacHistory>().DecidedUntil));

    static void TellAll(PracticeServer server, ZodiacBattleNotify notice)
    {
        foreach (var player in server.World.Players)
            player.Send(notice);
    }

    BattleState StateOf(PracticeServer server)
    {
        if (hasBegun)
            return server.Now < Round!.End ? BattleState.Playing : BattleState.Closing;
        if (Round != null)
            return BattleState.StandBy;
        if (server.Now < server.State<ZodiacHistory>().DecidedUntil)
            return BattleState.Closing;
        bool isToday = GameCalendar.FromSecondsAsGZT(NextFor(server)?.Start ?? 0).Date == server.Calendar.Now.Date;
        return isToday ? BattleState.Quiet : BattleState.DailyFinish;
    }

    void Advance(PracticeServer server)
    {
        if (Round == null && NextFor(server) is { } next && server.Now >= next.Start - GatheringTime)
            Open(server, next);
        if (Round is not { } round)
            return;

        if (hasBegun)
            Conclude(server, round);
        else if (server.Now >= round.Start)
            Begin(server);
        else
            Call(server, round.Start - server.Now);
    }

    void Open(PracticeServer server, ZodiacRound round)
    {
        var land = server.Data.LandOf(MapID)!;
        Round = round;
        callsMade = 0;
        rooms.Clear();
        foreach (var (index, memory) in server.State<ZodiacHistory>().Remember(round).Index())
        {
            var room = new ZodiacBattle(round, index + 1, memory);
            server.World.OpenInstance(land, room);
            rooms.Add(room);
        }
    }

    void Call(PracticeServer server, double secondsLeft)
    {
        int due = Calls.Count(minutes => secondsLeft <= minutes * 60);
        if (due <= callsMade)
            return;
        callsMade = due;
        int minutesLeft = (int)Math.Ceiling(secondsLeft / 60);
        TellAll(server, new() { state = (int)BattleState.StandBy, start_remain_time = minutesLeft });
    }

    void Begin(PracticeServer server)
    {
        hasBegun = true;
        TellAll(server, new() { state = (int)BattleState.Playing });
        rooms.ForEach(room => room.BeginIfReady());
    }

    /// <summary>Nobody is kept waiting for battlefields on which nobody fights.</summary>
    void Conclude(PracticeServer server, ZodiacRound round)
    {
        if (server.Now >= round.End)
            rooms.ForEach(room => room.CallOff());
        if (!rooms.Exists(room => room.IsOver) || rooms.Exists(room => room.HasPeople))
        {
            desertedAt = null;
            return;
        }
        desertedAt ??= server.Now;
        if (server.Now >= desertedAt + HomewardTime)
            Close(server, round);
    }

    void Close(PracticeServer server, ZodiacRound round)
    {
        rooms.ForEach(room => room.CallOff());
        int victories = Math.Sign(rooms.Sum(room => room.Winner switch { TeamCode.RED => 1, TeamCode.BLUE => -1, _ => 0 }));
        int nation = ZodiacBattle.NationOf(victories switch { > 0 => TeamCode.RED, < 0 => TeamCode.BLUE, _ => Match.Draw });
        server.State<ZodiacHistory>().DecidedUntil = round.End;
        Round = null;
        hasBegun = false;
        desertedAt = null;

        long favour = nation == 0 ? 0 : GuardianFavour.Grant(server, nation, round.Battle.zodiacID);
        TellAll(server, new() { state = (int)BattleState.Closing, hometown_id = nation, buff_id = favour });
    }

    sealed class ZodiacHistory() : WorldState("zodiac-battles")
    {
        /// <summary>The end of the last round that was fought, also when it was decided sooner.</summary>
        public double DecidedUntil { get; set; }

        /// <summary>The end of the round that opened last, and its battlefields.</summary>
        public double OpenUntil { get; set; }

        public List<ZodiacBattleMemory> Battlefields { get; init; } = [];

        /// <summary>How the battlefields of that round stand, if the server stopped in the middle of it.</summary>
        public List<ZodiacBattleMemory> Remember(ZodiacRound round)
        {
            if (OpenUntil != round.End)
            {
                OpenUntil = round.End;
                Battlefields.Clear();
                Battlefields.AddRange(Enumerable.Range(0, BattlefieldCount).Select(_ => new ZodiacBattleMemory()));
            }
            return Battlefields;
        }
    }
}

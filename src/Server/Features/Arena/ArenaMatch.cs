/*
 * Runs one match as the mode of its own instance. Begin opens the instance, seats the people, adds
 * bots and, for a ranked match, notes each team's average rating. Each fall sends the room anew
 * and may end the match, after which Settle makes a fighter's result. Season is the switch for all
 * that lasts: where it is null, as in friendly matches, neither ratings nor gold change. The
 * averages stay as they were at the start, so results and desertions are measured against the same
 * lead.
 */
namespace Orvane.Practice;

/// <summary>A match in the arena: the first side with so many kills wins it. Ranked ones move ratings and pay gold.</summary>
sealed class ArenaMatch(ArenaType type, ArenaSubType size) : Match
{
    const int MapID = 1701, FirstFriendlyMode = 17, FirstRankedMode = 19, VictoryBanner = 118;

    /// <summary>
    /// Average rating by team, filled once in Begin. It stays empty without a season, and LeadOf
    /// then gives 0.
    /// </summary>
    readonly Dictionary<int, double> strengths = [];

    public ArenaSubType Size => size;

    public bool IsRanked => type == ArenaType.RANK;

    public override int Number => ModeOf(type, size);

    protected override double TimeLimit => size == ArenaSubType.ONE_VS_ONE ? 180 : 300;

    /// <summary>The banner is seen.</summary>
    protected override double ReadyTime => 5;

    protected override double? ResultTime => 60;

    protected override int RevivalTime =>
        size == ArenaSubType.ONE_VS_ONE ? GameData.ARENA!.RESPAWN_TIME_1VS1 : GameData.ARENA!.RESPAWN_TIME_3VS3;

    int KillsToWin => size == ArenaSubType.ONE_VS_ONE ? 3 : 10;

    /// <summary>
    /// Read from the calendar at each use, so it can also be null for a ranked match when no season
    /// runs.
    /// </summary>
    ResourceArenaSeason? Season => IsRanked ? Server.Calendar.Season : null;

    /// <summary>
    /// Ranked and friendly modes must not share a number: ArenaChallenges compares the mode to tell
    /// its own mark from that of the queue.
    /// </summary>
    public static int ModeOf(ArenaType type, ArenaSubType size) =>
        (type == ArenaType.RANK ? FirstRankedMode : FirstFriendlyMode) + (int)size;

    /// <summary>Brings both teams in. Bots take the free places, in turn on either side.</summary>
    public static void Begin(ArenaType type, ArenaSubType size, IEnumerable<Player> red, IEnumerable<Player> blue)
    {
        // Needs at least one person, as the first one supplies the server and the level for the
        // bots.
        List<Player> people = [.. red, .. blue];
        var server = people[0].Server;
        var match = new ArenaMatch(type, size);
        server.World.OpenInstance(server.Data.LandOf(MapID)!, match);
        int reds = red.Count();
        // Red comes first in the list, so the index tells the side: with three in red, places 0 to
        // 2 are red and place 3 is blue.
        foreach (var (place, player) in people.Index())
            match.Bring(player, place < reds ? TeamCode.RED : TeamCode.BLUE);
        for (int place = 1; place <= ArenaTeam.SizeOf(size); place++)
        {
            match.BringBots(TeamCode.RED, place, people[0].Level);
            match.BringBots(TeamCode.BLUE, place, people[0].Level);
        }
        // Comes after the bots, because their ratings count in the average: 1500, 1600 and 1700
        // make 1600. Average throws for an empty team, so both sides need a fighter by now.
        if (match.Season is { } season)
        {
            foreach (int team in new[] { TeamCode.RED, TeamCode.BLUE })
                match.strengths[team] = match.TeamOf(team).Average(fighter => match.RowOf(fighter, season).rating);
        }
    }

    public override void Describe(TRoom room, Player viewer)
    {
        base.Describe(room, viewer);
        room.arenaInfo = new()
        {
            scoreA = KillsOf(TeamCode.RED), scoreB = KillsOf(TeamCode.BLUE), scoreTarget = KillsToWin,
        };
    }

    /// <summary>The victor gets a banner, the fallen a countdown, and the others a notice.</summary>
    protected override void OnFallen(Fighter fallen, Fighter? victor)
    {
        Field.SendRoom();
        foreach (var witness in Field.Players)
        {
            if (witness.Character == victor?.Character)
            {
                witness.Send(new FireRoomEvent { type = VictoryBanner, args = { fallen.Character.Name } });
            }
            else if (witness.Character != fallen.Character)
            {
                // Without a victor the alert names the fallen and says that they fell; otherwise
                // it names the victor, and the text names the fallen.
                witness.Send(new Alert
                {
                    type = AlertType.KILLED_MESSAGE,
                    id = fallen.Character.ID,
                    args = { (victor ?? fallen).Character.Name },
                    text = victor == null
                        ? witness.Translate("Arena_Fell")
                        : witness.Translate("Arena_Felled_F", fallen.Character.Name),
                });
            }
        }
        // A fall without a victor gives nobody the match.
        if (victor != null && KillsOf(victor.Team) >= KillsToWin)
            End(victor.Team);
    }

    /// <summary>Leaving a ranked match early is a defeat, and is counted apart; too many a day keep one out.</summary>
    protected override void OnDeserted(Fighter deserter)
    {
        // Counted with the lead from the start of the match, which the departure does not change.
        // A friendly match has no season and leaves no trace in the standing.
        if (Season is { } season)
            deserter.Character.State<ArenaStanding>().Count(season, size, MatchOutcome.Left, LeadOf(deserter.Team));
        base.OnDeserted(deserter);
    }

    protected override IExtensible Settle(Fighter fighter)
    {
        var player = fighter.Character.Player!;
        // A draw is asked for first, or both sides would be given a defeat.
        var outcome = Winner == Draw ? MatchOutcome.Drawn : Winner == fighter.Team ? MatchOutcome.Won : MatchOutcome.Lost;
        var result = new ArenaResultOpen
        {
            room = Field.DescribeTo(player), season_ID = Server.ArenaSeason, arena_type = (int)type, arena_sub_type = (int)size,
        };
        if (Season is not { } season)
            return result;

        var standing = fighter.Character.State<ArenaStanding>();
        var row = RowOf(fighter, season);
        // The gain for the outcome, cut to what the day still allows: with a limit of 500, 450 won
        // and a gain of 80 it pays 50, and with 520 won it pays 0. It is worked out before Count,
        // so the tier is the one held before this match. Clamp throws if the gain is negative.
        int gold = Math.Clamp(season.GetMaxGoldGain(size, row.tier) - row.daily_gold, 0, season.GetGoldGain(size, row.tier, (int)outcome));
        result.added_rating = standing.Count(season, size, outcome, LeadOf(fighter.Team));
        // The day's sum grows only when the gold has been given, so a failed exchange does not use
        // up the limit.
        if (new Exchange(player).Give(ItemIDs.GOLD, gold).Commit() == StatusCode.SUCCESS)
        {
            row.daily_gold += gold;
            result.added_gold = gold;
        }
        // Has to follow Count, since the rank rests on the new rating, and may improve the best
        // rank in the total sent below.
        ArenaLadder.Rank(fighter.Character, row);
        result.rating = row;
        result.totalRecord = standing.TotalOf(size);
        return result;
    }

    TPlayerRating RowOf(Fighter fighter, ResourceArenaSeason season) =>
        fighter.Character.State<ArenaStanding>().RatingIn(season.Key, size);

    /// <summary>
    /// Positive for the stronger side: 1600 against 1500 is 100 for one and -100 for the other.
    /// </summary>
    double LeadOf(int team) => strengths.GetValueOrDefault(team) - strengths.GetValueOrDefault(OpponentOf(team));
}

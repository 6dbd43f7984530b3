namespace Orvane.Practice;

/// <summary>
/// The search for companions. People who wait alone for the same map are put together at once; after a while bots take the
/// places that are still free, one a second. A party that is full for a raid has a minute to enter it.
/// </summary>
sealed class PartyMatching
{
    /// <summary>The rooms' modes that quick matching names.</summary>
    const int Dungeon = 1, Plaza = 5;

    const double SecondsBeforeBots = 4, LongestWait = 120, SecondsToEnter = 60;

    /// <summary>By the player who waits: one who is alone, or a party's master.</summary>
    readonly Dictionary<Player, TMatchingInfo> searches = [];

    static Dictionary<Player, TMatchingInfo> SearchesOf(PracticeServer server) => server.Transient<PartyMatching>().searches;

    /// <summary>Whether the party has been filled for a raid, and is to enter it.</summary>
    public static bool IsComplete(Party party) => SearchFor(party)?.state == PartyState.PREPARE_ENTER_FIELD;

    /// <summary>The party has reached what it was filled for.</summary>
    public static void Finish(Party party) => End(party.Master.Player!);

    /// <summary>A complete party does not enter, because of those players.</summary>
    public static void Abandon(Party party, List<Player> culprits)
    {
        if (!IsComplete(party))
            return;
        culprits.ForEach(Desertion.Punish);
        End(party.Master.Player!);
    }

    /// <summary>Clients read the state from the party and from their own record. Other searches than this one show themselves so too.</summary>
    public static void Mark(Player player, TMatchingInfo search)
    {
        foreach (var member in player.Party?.Players ?? [player])
        {
            Note(member.Record.@private!, search);
            member.SendRecord(RecordParts.Private);
        }
        player.Party?.SetMode(search.mode, search.mapID, search.state);
    }

    [Handles]
    static StartPartyMatching.Result Start(Player player, StartPartyMatching request)
    {
        int status = player.Party == null ? PartyHandlers.CheckNewcomer(player) : PartyHandlers.CheckMaster(player);
        if (status == StatusCode.SUCCESS)
            status = CheckGoal(player, request);
        if (status != StatusCode.SUCCESS)
            return new() { status = status };

        var search = new TMatchingInfo
        {
            state = PartyState.MATCHING,
            mode = request.mode,
            mapID = request.mapID,
            startedAt = (long)player.Server.Now,
        };
        SearchesOf(player.Server)[player] = search;
        Mark(player, search);
        return new() { startedAt = search.startedAt };
    }

    [Handles]
    static GetPartyMatchingInfo.Result Describe(Player player, GetPartyMatchingInfo _) => new()
    {
        matchingInfo = SearcherFor(player) is { } searcher ? SearchesOf(player.Server)[searcher] : new(),
    };

    /// <summary>Any member may call the search off.</summary>
    [Handles]
    static CancelPartyMatching.Result Cancel(Player player, CancelPartyMatching _)
    {
        if (player.Party is { } party)
            Abandon(party, [player]);
        End(player);
        return new();
    }

    [OnLogout(Order = -1)]
    static void EndWithLogout(Player player) => End(player);

    /// <summary>Neither side waits any more, for whatever it was. The one who searched may be the one who has left.</summary>
    [OnPartyLeft]
    static void EndWithDeparture(Party party, Character member)
    {
        foreach (var side in new[] { member.Player, party.Players.FirstOrDefault() }.OfType<Player>())
        {
            End(side);
            if (side.Record.@private!.wait_matching)
                Mark(side, new TMatchingInfo());
        }
    }

    /// <summary>No search outlasts a login, whatever was saved.</summary>
    [OnLogin]
    static void Forget(Player player) => Note(player.Record.@private!, new TMatchingInfo());

    [Every(1)]
    static void Advance(PracticeServer server)
    {
        var searches = SearchesOf(server);
        foreach (var (player, search) in searches.OrderBy(entry => entry.Key.Party == null).ToList())
        {
            if (!searches.ContainsKey(player))
                continue;

            double waited = server.Now - search.startedAt;
            if (search.state == PartyState.PREPARE_ENTER_FIELD)
            {
                if (waited > SecondsToEnter && player.Party is { Vote: null } idle)
                    Abandon(idle, [idle.Master.Player ?? player]);
                continue;
            }
            if (FindCompanion(player, search, waited) is { } companion)
            {
                searches.Remove(companion);
                var settings = new TParty { objective_map_id = search.mapID };
                (player.Party ?? server.Parties.Form(player, settings)).Add(companion);
                Mark(player, search);
            }
            if (player.Party is { IsFull: true } party)
            {
                if (search.mode == Raid.PartyMode)
                    Prepare(player, search);
                else
                    End(player);
                party.Tell("Party_Matched");
            }
            else if (waited > LongestWait)
            {
                End(player);
                player.ShowToast("Party_NobodyMatched");
            }
        }
    }

    static int CheckGoal(Player player, StartPartyMatching request) =>
        request.mode is not (Dungeon or Plaza or Raid.PartyMode) || ResourceMap.Get(request.mapID) is not { } map
            ? StatusCode.BAD_REQUEST
        : player.Field.IsInstance ? StatusCode.CANNOT_USE_HERE
        : player.Party is { IsFull: true } ? StatusCode.PARTY_FULL
        : request.mode == Raid.PartyMode ? CheckRaid(player, map)
        : StatusCode.SUCCESS;

    static int CheckRaid(Player player, ResourceMap map) =>
        Desertion.IsBarred(player) ? RaidStatus.Barred
        : RaidEntry.Check(player, map, Raid.PartyMode) is not StatusCode.SUCCESS and var status ? status
        : player.Party?.Members.Any(member => member.Public.level < map.minLevel) == true ? RaidStatus.MemberCannotEnter
        : StatusCode.SUCCESS;

    static void Prepare(Player player, TMatchingInfo search)
    {
        search.state = PartyState.PREPARE_ENTER_FIELD;
        search.startedAt = (long)player.Server.Now;
        Mark(player, search);
    }

    static TMatchingInfo? SearchFor(Party party) =>
        SearchesOf(party.Server).FirstOrDefault(search => search.Key.Party == party).Value;

    /// <summary>Of the bots, the one nearest in level.</summary>
    static Player? FindCompanion(Player player, TMatchingInfo search, double waited)
    {
        var server = player.Server;
        var people = SearchesOf(server)
            .Where(other => other.Key != player && other.Key.Party == null)
            .Where(other => other.Value.mode == search.mode && other.Value.mapID == search.mapID)
            .Select(other => other.Key);
        var bots = server.FreeBots.Select(bot => bot.Player).OrderBy(bot => Math.Abs(bot.Level - player.Level));
        int minLevel = search.mode == Raid.PartyMode ? ResourceMap.Get(search.mapID)!.minLevel : 0;
        return people.Concat(waited >= SecondsBeforeBots ? bots : [])
            .FirstOrDefault(other => other.Level >= Math.Max(minLevel, player.Party?.Settings.min_level ?? 0));
    }

    static void End(Player player)
    {
        if (SearcherFor(player) is not { } searcher)
            return;
        SearchesOf(player.Server).Remove(searcher);
        Mark(player, new TMatchingInfo());
    }

    /// <summary>The player, or whoever led the party when it was matched: the lead may have passed on since.</summary>
    static Player? SearcherFor(Player player) => SearchesOf(player.Server).Keys
        .FirstOrDefault(one => one == player || (one.Party is { } party && party == player.Party));

    static void Note(TPlayerPrivate own, TMatchingInfo search)
    {
        own.wait_matching = search.state != PartyState.NORMAL;
        own.matching_mode = search.mode;
        own.matching_map_id = (int)search.mapID;
    }
}

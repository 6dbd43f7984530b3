namespace Orvane.Practice;

/// <summary>
/// The rankings of players and clans, page by page. The later pages come from the list that the first was taken from, so that
/// nobody is missed or met twice when the ranking shifts meanwhile.
/// </summary>
static class RankingHandlers
{
    const int PageSize = 20, Current = 1, OnlyHP = 1, OnlyMP = 2;

    public static List<TClanRanking> RankClans(PracticeServer server) =>
    [
        .. server.Clans.ByExperience.Select((clan, index) => new TClanRanking
        {
            rank = index + 1,
            name = clan.Name,
            level = clan.Level,
            exp = int.CreateSaturating(clan.Record.exp),
            emblem_id = clan.Record.emblem_id,
            emblem_color = clan.Record.emblem_color,
            flag_id = clan.Record.flag_id,
            flag_color = clan.Record.flag_color,
            member_count = clan.MemberIDs.Count,
            max_member_count = clan.MemberIDs.Count + clan.FreePlaces,
        }),
    ];

    /// <param name="list">Tells the player's lists of this kind apart.</param>
    /// <param name="draw">Makes the whole list, in its order.</param>
    public static TReply CutPage<TReply, TRow>(
        Player player, int start, object list, Func<List<TRow>> draw, Predicate<TRow> isOwn)
        where TReply : IRankingPage<TRow>, new()
    {
        var drawn = player.Transient<DrawnLists>().Lists;
        if (start <= 0 || drawn.GetValueOrDefault((typeof(TReply), list)) is not List<TRow> rows)
            drawn[(typeof(TReply), list)] = rows = draw();

        start = Math.Max(start, 0);
        var reply = new TReply { my_rank = rows.Find(isOwn), next_index = start };
        reply.ranks.AddRange(rows.Skip(start).Take(PageSize));
        if (start + reply.ranks.Count < rows.Count)
            reply.next_index += reply.ranks.Count;
        return reply;
    }

    /// <summary>The same for players, whose places it writes into the rows.</summary>
    /// <param name="job">0 for all.</param>
    /// <param name="order">Gives the rows of everybody, the best first.</param>
    public static TReply CutPage<TReply, TRow>(Player player, int start, int job, object list, Func<IEnumerable<TRow>> order)
        where TReply : IRankingPage<TRow>, new() where TRow : IPlayerPlace
    {
        return Job.IsValid(job)
            ? CutPage<TReply, TRow>(player, start, (job, list), Draw, row => row.rank!.player_id == player.Character.ID)
            : new TReply();

        List<TRow> Draw()
        {
            List<TRow> rows = [.. order().Where(row => job == 0 || row.rank!.job == job)];
            foreach (var (index, row) in rows.Index())
                row.rank!.rank = index + 1;
            return rows;
        }
    }

    [Handles]
    static GetExpRanking.Result ByExperience(Player player, GetExpRanking request) =>
        RankStandings<GetExpRanking.Result, TPlayerExpRanking>(
            player, request.start_index, request.job, request.rank_filter, 0, one => one.Experience,
            one => new() { rank = one.Player, exp = int.CreateSaturating(one.Experience) });

    [Handles]
    static GetAttackRanking.Result ByPower(Player player, GetAttackRanking request) =>
        RankStandings<GetAttackRanking.Result, TPlayerAttackRanking>(
            player, request.start_index, request.job, request.rank_filter, 0, one => one.Power,
            one => new() { rank = one.Player, total_attack_power = one.Power });

    [Handles]
    static GetHpMpRanking.Result ByVitals(Player player, GetHpMpRanking request)
    {
        int pool = request.hp_mp_filter is OnlyHP or OnlyMP ? request.hp_mp_filter : 0;
        return RankStandings<GetHpMpRanking.Result, TPlayerHpMpRanking>(
            player, request.start_index, request.job, request.rank_filter, pool,
            one => (pool == OnlyMP ? 0 : one.HP) + (pool == OnlyHP ? 0 : one.MP),
            one => new() { rank = one.Player, hp = one.HP, mp = one.MP });
    }

    [Handles]
    static GetClanRanking.Result OfClans(Player player, GetClanRanking request)
    {
        bool isCurrent = request.rank_filter == Current;
        var server = player.Server;
        return CutPage<GetClanRanking.Result, TClanRanking>(
            player, request.start_index, isCurrent, () => isCurrent ? RankClans(server) : server.State<LastWeek>().Clans,
            clan => clan.name == player.Clan?.Name);
    }

    /// <summary>Of two who are equal, the older character is ahead.</summary>
    static TReply RankStandings<TReply, TRow>(
        Player player, int start, int job, int period, int pool, Func<Standing, long> scoreOf, Func<Standing, TRow> rowOf)
        where TReply : IRankingPage<TRow>, new() where TRow : IPlayerPlace
    {
        var server = player.Server;
        bool isCurrent = period == Current;
        return CutPage<TReply, TRow>(player, start, job, (isCurrent, pool), () =>
            (isCurrent ? server.Characters.All.Select(Standing.Of) : server.State<LastWeek>().Players.Select(Standing.Copy))
            .OrderByDescending(scoreOf).ThenBy(one => one.Player.player_id).Select(rowOf));
    }

    /// <summary>What a player has seen the first page of. The filters are few, and so are the lists.</summary>
    sealed class DrawnLists
    {
        public Dictionary<(Type Kind, object Filters), object> Lists { get; } = [];
    }
}

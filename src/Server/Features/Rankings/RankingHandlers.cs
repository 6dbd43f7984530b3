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

    /// <summary>Ranks players by their scores. Of two who are equal, the older character is ahead.</summary>
    /// <param name="list">The job is 0 for all.</param>
    public static TReply RankPlayers<TReply, TRow>(
        Player player, int start, (int Period, int Job, int Part) list, Func<IEnumerable<(long Score, TRow Row)>> rows)
        where TReply : IRankingPage<TRow>, new() where TRow : IPlayerPlace
    {
        return Job.IsValid(list.Job) ? CutPage<TReply, TRow>(player, start, list, Draw, IsOwn) : new TReply();

        bool IsOwn(TRow row) => row.rank!.player_id == player.Character.ID;

        List<TRow> Draw()
        {
            List<TRow> ranked =
            [
                .. rows().Where(one => list.Job == 0 || one.Row.rank!.job == list.Job)
                    .OrderByDescending(one => one.Score).ThenBy(one => one.Row.rank!.player_id)
                    .Select(one => one.Row),
            ];
            foreach (var (index, row) in ranked.Index())
                row.rank!.rank = index + 1;
            return ranked;
        }
    }

    [Handles]
    static GetExpRanking.Result ByExperience(Player player, GetExpRanking request) =>
        RankStandings<GetExpRanking.Result, TPlayerExpRanking>(player, request.start_index, (request.rank_filter, request.job, 0),
            one => (one.Experience, new() { rank = one.Player, exp = int.CreateSaturating(one.Experience) }));

    [Handles]
    static GetAttackRanking.Result ByPower(Player player, GetAttackRanking request) =>
        RankStandings<GetAttackRanking.Result, TPlayerAttackRanking>(
            player, request.start_index, (request.rank_filter, request.job, 0),
            one => (one.Power, new() { rank = one.Player, total_attack_power = one.Power }));

    [Handles]
    static GetHpMpRanking.Result ByVitals(Player player, GetHpMpRanking request)
    {
        int pool = request.hp_mp_filter is OnlyHP or OnlyMP ? request.hp_mp_filter : 0;
        return RankStandings<GetHpMpRanking.Result, TPlayerHpMpRanking>(
            player, request.start_index, (request.rank_filter, request.job, pool),
            one => ((pool == OnlyMP ? 0 : one.HP) + (pool == OnlyHP ? 0 : one.MP),
                new() { rank = one.Player, hp = one.HP, mp = one.MP }));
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

    static TReply RankStandings<TReply, TRow>(
        Player player, int start, (int Period, int Job, int Part) list, Func<Standing, (long Score, TRow Row)> rowOf)
        where TReply : IRankingPage<TRow>, new() where TRow : IPlayerPlace
    {
        var server = player.Server;
        bool isCurrent = list.Period == Current;
        return RankPlayers<TReply, TRow>(player, start, list with { Period = isCurrent ? Current : 0 }, () =>
            (isCurrent ? server.Characters.All.Select(Standing.Of) : server.State<LastWeek>().Players.Select(Standing.Copy))
            .Select(rowOf));
    }

    /// <summary>What a player has seen the first page of. The filters are few, and so are the lists.</summary>
    sealed class DrawnLists
    {
        public Dictionary<(Type Kind, object Filters), object> Lists { get; } = [];
    }
}

/*
 * Feeds the ranking popups with made-up answers. RankingSample logs the sample player in and
 * registers an answer for each request type in Prepare, then picks the tab in Fill; its subclasses
 * differ only in that tab. Page builds the paged answers, Live the grouped one and Clans the clan
 * list. The map ranking sample instead hands its popup a JSON text directly.
 */
using System.Text.Json;

namespace Orvane;

/// <summary>The ranking screen, with a world of players and clans behind it.</summary>
abstract class RankingSample : Sample<Popup_Ranking>
{
    /// <summary>
    /// 30 players at 20 a page give a full page and one of 10, so loading on can be tried. Rank 214
    /// lies beyond the list, so the player's own place appears only in its separate cell.
    /// </summary>
    const int Players = 30, PageSize = 20, OwnRank = 214;

    protected virtual int Tab => Popup_Ranking.RankingTabs.TAB_LIVE;

    public override void Prepare()
    {
        SamplePlayer.LogIn();
        Answer((GetLiveRanking _) => Live());
        // Here and below, values fall as the rank number grows, which keeps the list in order, and
        // stay positive down to OwnRank: 485,000 - 214 * 1,940 = 69,840. The arena has the least
        // room, 1,980 - 214 * 9 = 54, so a much larger OwnRank would turn it negative.
        Answer((GetExpRanking request) => Page<GetExpRanking.Result, TPlayerExpRanking>(
            request.start_index, static place => new() { rank = place, exp = 485_000 - place.rank * 1_940 }));
        Answer((GetAttackRanking request) => Page<GetAttackRanking.Result, TPlayerAttackRanking>(
            request.start_index, static place => new() { rank = place, total_attack_power = 18_400 - place.rank * 73 }));
        Answer((GetHpMpRanking request) => Page<GetHpMpRanking.Result, TPlayerHpMpRanking>(
            request.start_index,
            static place => new() { rank = place, hp = 9_240 - place.rank * 31, mp = 4_120 - place.rank * 17 }));
        Answer((GetArenaOneVsOneRanking request) => Page<GetArenaOneVsOneRanking.Result, TPlayerArenaRanking>(
            request.start_index, static place => new() { rank = place, arena_point = 1_980 - place.rank * 9 }));
        // Has neither rows nor an own place; Popup_Ranking_EmptySample opens on this ranking.
        Answer((GetArenaThreeVsThreeRanking _) => new GetArenaThreeVsThreeRanking.Result());
        Answer((GetClanRanking _) => Clans());
    }

    protected override void Fill(Popup_Ranking screen)
    {
        screen.Object.Get<UITabManager>("tabCategory")!.SetCurrentIndex(Tab);
        // Overwrites the text that OnCreated took from the current map and room, so the sample
        // shows a fixed place.
        screen.Object.Get<Label>("txtCurrentChannel")!.Text =
            "Popup_Ranking_RealTime_NowLocation_F".L(ResourceMap.Get(1001)!.name, 1, 2);
    }

    static TReply Page<TReply, TRow>(int start, Func<TPlayerRanking, TRow> rowOf) where TReply : IRankingPage<TRow>, new()
    {
        var reply = new TReply { my_rank = rowOf(Place(SamplePlayer.ID, OwnRank, SamplePlayer.Name)) };
        reply.ranks.AddRange(SamplePeople.Some(Players).Skip(start).Take(PageSize)
            .Select((player, index) => rowOf(Place(player.id, start + index + 1, player.@public!.name))));
        // Start 0 gives ranks 1 to 20 and next_index 20; start 20 gives ranks 21 to 30 and
        // next_index 30. A request from 30 gets no rows and 30 again, and as that no longer
        // exceeds the cursor, CachedRankDataV2 stops asking.
        reply.next_index = Math.Min(start + PageSize, Players);
        return reply;
    }

    /// <summary>
    /// The id spreads players over jobs 1 to 4 and puts every third id into a clan, so rows with
    /// and without a clan name are seen. The level falls with the rank but not below 12: rank 1
    /// gives 98, rank 214 gives 12.
    /// </summary>
    static TPlayerRanking Place(long id, int rank, string? name) => new()
    {
        player_id = id,
        rank = rank,
        player_name = name,
        job = (int)(id % 4) + 1,
        job_level = 1,
        level = Math.Max(99 - rank, 12),
        clan_name = id % 3 == 0 ? "Lamplit" : "",
    };

    static GetLiveRanking.Result Live()
    {
        var reply = new GetLiveRanking.Result();
        // The sample player is added before grouping, so that one group holds the row that
        // RankingLiveGroup marks. The groups are sorted by job because RefreshRank_Live matches
        // them to its tables by index.
        reply.liveRankings.AddRange(SamplePeople.Some(13).Append(MyPlayer.Get()!.gs_tplayer!)
            .GroupBy(player => player.@public!.job).OrderBy(group => group.Key)
            .Select(group =>
            {
                var ranking = new TLIveRanking();
                ranking.players.AddRange(group.OrderByDescending(player => player.@public!.totalAttackPower));
                // One entry is enough, as RankingLiveGroup reads only the first stat and shows it
                // as HP or MP by job.
                ranking.players.ForEach(player => player.stats = new() { stats = { player.@public!.level * 31 } });
                return ranking;
            }));
        return reply;
    }

    /// <summary>
    /// Leaves next_index unset, so the list ends with this one page.
    /// </summary>
    static GetClanRanking.Result Clans()
    {
        var reply = new GetClanRanking.Result();
        reply.ranks.AddRange(SampleClans.Found().clans.Select((clan, index) => new TClanRanking
        {
            rank = index + 1,
            name = clan.name,
            level = clan.level,
            exp = 7_400 - index * 530,
            emblem_id = clan.emblem_id,
            emblem_color = clan.emblem_color,
            flag_id = clan.flag_id,
            flag_color = clan.flag_color,
            member_count = clan.players,
            max_member_count = clan.maxPlayers,
        }));
        // The second clan is taken as the player's own; with fewer than two clans there is none,
        // and the own cell is hidden.
        reply.my_rank = reply.ranks.ElementAtOrDefault(1);
        return reply;
    }
}

sealed class Popup_RankingSample : RankingSample;

sealed class Popup_Ranking_ExpSample : RankingSample
{
    protected override int Tab => Popup_Ranking.RankingTabs.TAB_EXP;
}

sealed class Popup_Ranking_HpMpSample : RankingSample
{
    protected override int Tab => Popup_Ranking.RankingTabs.TAB_HP_MP;
}

sealed class Popup_Ranking_ClansSample : RankingSample
{
    protected override int Tab => Popup_Ranking.RankingTabs.TAB_CLANS;
}

sealed class Popup_Ranking_EmptySample : RankingSample
{
    protected override int Tab => Popup_Ranking.RankingTabs.TAB_PVP_CLAN;
}

sealed class Popup_MapRankingSample : Sample<Popup_MapRanking>
{
    /// <summary>
    /// The entries leave out different parts to take Fill and ShowPicture through their branches:
    /// reward and unit picture, reward alone, neither. Without an image_url no web picture is
    /// loaded.
    /// </summary>
    const string Answer = """
        {"players": [
          {"name": "Yara", "details": "1,204", "avatarUnitID": 311, "reward": {"name": "First", "id": 2, "count": 50}},
          {"name": "달빛소녀", "details": "988", "avatarUnitID": 312, "reward": {"name": "Second", "id": 1, "count": 2000}},
          {"name": "Corwin", "details": "640", "reward": {"name": "Third", "id": 30002, "count": 5}},
          {"name": "Petra", "details": "77"}, {"name": "Odo", "details": "12"}]}
        """;

    protected override void Fill(Popup_MapRanking screen)
    {
        screen.Initialize(1101);
        // Fills the list at once, without waiting for the load that Initialize has started.
        screen.Show(new(JsonElement.Parse(Answer)));
    }
}

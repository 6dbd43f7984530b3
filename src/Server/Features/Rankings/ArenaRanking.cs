/*
 * Serves the duel and three-against-three rankings of an arena season through one generic method,
 * which leaves paging, the job filter and the numbering of places to RankingHandlers.CutPage.
 */
namespace Orvane.Practice;

/// <summary>The rankings of the arena's seasons.</summary>
static class ArenaRanking
{
    [Handles]
    static GetArenaOneVsOneRanking.Result OfDuels(Player player, GetArenaOneVsOneRanking request) =>
        Rank<GetArenaOneVsOneRanking.Result>(
            player, request.start_index, request.job, request.season_id, ArenaSubType.ONE_VS_ONE);

    [Handles]
    static GetArenaThreeVsThreeRanking.Result OfTeams(Player player, GetArenaThreeVsThreeRanking request) =>
        Rank<GetArenaThreeVsThreeRanking.Result>(
            player, request.start_index, request.job, request.season_id, ArenaSubType.THREE_VS_THREE);

    /// <summary>
    /// An unknown season gets an empty reply. The season alone is enough as the list's key, because
    /// CutPage also keys by the reply type, which differs between the two sizes.
    /// </summary>
    static TReply Rank<TReply>(Player player, int start, int job, int season, ArenaSubType size)
        where TReply : IRankingPage<TPlayerArenaRanking>, new() => ResourceManager.Get().GetArenaSeason(season) == null ? new()
            : RankingHandlers.CutPage<TReply, TPlayerArenaRanking>(player, start, job, season, () =>
                player.Server.RankedInArena(season, size).Select(fighter => new TPlayerArenaRanking
                {
                    // Made anew for each row, since CutPage writes the place into it.
                    rank = Standing.DescribePlayer(fighter),
                    arena_point = fighter.State<ArenaStanding>().RatingIn(season, size).rating,
                }));
}

/*
 * Ranks the players of the asker's field, by attack power or by vitals, afresh at each request.
 * One group is filled per job in a fixed order, and each row carries the score that it was sorted
 * by in place of its stats.
 */
namespace Orvane.Practice;

/// <summary>The players in one's own place, in four groups: warriors and novices, thieves, magicians, shamans.</summary>
static class LiveRanking
{
    const int ByVitals = 2;

    [Handles]
    static GetLiveRanking.Result List(Player player, GetLiveRanking request)
    {
        var reply = new GetLiveRanking.Result();
        foreach (int job in (ReadOnlySpan<int>)[Job.WARRIOR, Job.THIEF, Job.MAGICIAN, Job.SHAMAN])
        {
            var group = new TLIveRanking();
            group.players.AddRange(player.Field.Players.Where(other => GroupOf(other) == job)
                .OrderByDescending(other => ScoreOf(other, request.stat_type)).ThenBy(other => other.Character.ID)
                .Select(other => Describe(other, request.stat_type)));
            // Added even when nobody is in it, so that each job keeps its position in the reply.
            reply.liveRankings.Add(group);
        }
        return reply;
    }

    /// <summary>
    /// A job number below WARRIOR is raised to it, which puts novices among the warriors.
    /// </summary>
    static int GroupOf(Player player) => Math.Max(player.Character.Public.job, Job.WARRIOR);

    /// <summary>By vitals, it is the pool that the job lives by.</summary>
    static float ScoreOf(Player player, int type) => type != ByVitals ? player.Character.Public.totalAttackPower
        : GroupOf(player) is Job.MAGICIAN or Job.SHAMAN ? player.MaxMP
        : player.MaxHP;

    static TPlayer Describe(Player player, int type)
    {
        var record = player.Character.ToListRecord();
        record.stats = new() { stats = { ScoreOf(player, type) } };
        return record;
    }
}

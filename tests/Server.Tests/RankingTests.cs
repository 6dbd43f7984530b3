/*
 * Checks the rankings as one client, Ann, receives them in a world that the constructor fills with
 * 44 bots, which makes 45 characters to rank. Ask sends a request over Ann's connection and
 * returns its typed reply. Between requests, slash commands change Ann's level, her clan or the
 * clock, so a test can tell the present standings from those that have to stay as they were.
 */
using System.Text.Json;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class RankingTests : ServerTest
{
    /// <summary>
    /// Values for rank_filter: Current asks for the standings of the moment, Last for those kept
    /// when the week changed.
    /// </summary>
    const int Current = 1, Last = 0;

    readonly ScriptedClient ann;

    public RankingTests()
    {
        ann = Enter("Ann");
        Server.With("Ann", player =>
        {
            for (int number = 0; number < 44; number++)
                BotClans.MakeTownsperson(player.Server, "Fern");
        });
    }

    /// <summary>
    /// Ann starts as the last of 45. Level 60 after the first page would put her on top and push
    /// everybody else down by one, so later pages must go on from the list as it was first asked
    /// for. A fresh request then does show her first.
    /// </summary>
    [Fact]
    public void PagesEndMeetEverybodyOnceAndDoNotShift()
    {
        List<TPlayerExpRanking> seen = [];
        var page = new GetExpRanking.Result();
        // The start of -1 differs from the next_index of the empty reply, so the first round runs.
        // A page that returns its own start index is the last one.
        for (int start = -1; start != page.next_index; seen.AddRange(page.ranks))
        {
            start = page.next_index;
            page = Ask(new GetExpRanking { rank_filter = Current, start_index = start });
            Server.Command("Ann", "//level 60");
        }

        Assert.Equal(Enumerable.Range(1, 45), seen.Select(row => row.rank!.rank));
        Assert.Equal(45, seen.DistinctBy(row => row.rank!.player_id).Count());
        // The sort is stable, so rows with equal experience keep their order and do not upset the
        // comparison.
        Assert.Equal(seen.OrderByDescending(row => row.exp), seen);
        Assert.Equal(("Ann", 45, 0), (page.my_exp_rank!.rank!.player_name, page.my_exp_rank.rank.rank, page.my_exp_rank.exp));
        Assert.Equal(1, Ask(new GetExpRanking { rank_filter = Current }).my_exp_rank!.rank!.rank);
    }

    [Fact]
    public void LastWeeksStandingsStayAsTheyWere()
    {
        // No week has ended yet, so there is nothing to list.
        Assert.Empty(Ask(new GetAttackRanking { rank_filter = Last }).ranks);
        Server.Command("Ann", "//clan 2");
        Server.Command("Ann", "//clock week");
        Pass(1);
        // Raised only after the change of week: the kept standings must still say level 1 and clan
        // level 2, the current ones 99 and 4.
        Server.Command("Ann", "//level 99");
        Server.Command("Ann", "//clan 4");

        var kept = Ask(new GetAttackRanking { rank_filter = Last }).my_rank!;
        var now = Ask(new GetAttackRanking { rank_filter = Current }).my_rank!;
        Assert.Equal((1, 99), (kept.rank!.level, now.rank!.level));
        Assert.True(kept.total_attack_power < now.total_attack_power);
        Assert.Equal((2, 4), (Ask(new GetClanRanking { rank_filter = Last }).my_rank!.level,
            Ask(new GetClanRanking { rank_filter = Current }).my_rank!.level));

        var state = Server.With("Ann", player => player.Server.State<LastWeek>());
        // Writes the kept standings in the save format and reads them back. The comparison goes by
        // single values, since the objects read back are new instances.
        var saved = SaveFormat.Read<LastWeek>(JsonSerializer.SerializeToElement(state, SaveFormat.Options));
        Assert.Equal(state.Players.Select(one => (one.Player.player_name, one.Experience, one.HP)),
            saved.Players.Select(one => (one.Player.player_name, one.Experience, one.HP)));
    }

    /// <summary>
    /// Ann is no shaman and so gets no rank of her own in that list. A job that matches nobody
    /// gives an empty list, not an error.
    /// </summary>
    [Fact]
    public void FiltersChooseJobAndPool()
    {
        var shamans = Ask(new GetHpMpRanking { rank_filter = Current, job = Orvane.Formats.Job.SHAMAN, hp_mp_filter = 2 });
        Assert.Null(shamans.my_rank);
        Assert.All(shamans.ranks, row => Assert.Equal(Orvane.Formats.Job.SHAMAN, row.rank!.job));
        Assert.Equal(shamans.ranks.OrderByDescending(row => row.mp), shamans.ranks);
        Assert.Empty(Ask(new GetHpMpRanking { rank_filter = Current, job = 9 }).ranks);
    }

    [Fact]
    public void TheLiveRankingListsThoseWhoAreHereByTheirJobs()
    {
        Enter("Bob");
        Enter("Cyra", Village);
        Server.Command("Bob", "//job magician");

        var byPower = Ask(new GetLiveRanking { stat_type = 1 }).liveRankings;
        var byVitals = Ask(new GetLiveRanking { stat_type = 2 }).liveRankings;

        // The groups come in the order of the jobs, and SingleOrDefault throws if one holds two
        // players. Cyra, who is in Village, must therefore be missing, and so must the bots.
        Assert.Equal(["Ann", "", "Bob", ""], byPower.Select(group => group.players.SingleOrDefault()?.@public?.name ?? ""));
        Assert.Equal(Server.UnitOf("Bob").maxMP, byVitals[2].players.Single().stats!.stats.Single());
    }

    TReply Ask<TReply>(IRequest<TReply> request) where TReply : class, IExtensible => ann.Request<TReply>(request);
}

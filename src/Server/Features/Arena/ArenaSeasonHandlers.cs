/*
 * Pays out finished seasons and shows their best players. A reward is claimed by request while its
 * season is the last one finished; when the next season begins, CloseSeasons mails what is still
 * unclaimed. Both ways take the contents from RewardFor and set the row's reward flag, which keeps
 * a row from being paid twice. The ranker list and the statues share BestOf, the top three of the
 * season before the current one. The daily counters in the rows are cleared here too.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>What a season pays when it is over, and the statues of its best.</summary>
static class ArenaSeasonHandlers
{
    /// <summary>
    /// Serves both as the length of the list of the best and as the offset between the statues of
    /// the two sizes.
    /// </summary>
    const int Statues = 3;
    const float StatueReach = 6 * Land.Tile;
    const string StatuePrefix = "PVP_STATUE_";

    [Handles]
    static RequestTPlayerArenaInfoTotal.Result Describe(Player player, RequestTPlayerArenaInfoTotal _) =>
        new() { arena_info_total = ArenaLadder.ArenaRecordOf(player.Character) };

    /// <summary>One claim pays for both sizes.</summary>
    [Handles]
    static GetArenaSeasonReward.Result Claim(Player player, GetArenaSeasonReward request)
    {
        // Rows of either size, if the season is over and was fought in. While no season runs
        // ArenaSeason is -1, and no row with a positive season number is due.
        var due = player.State<ArenaStanding>().Ratings
            .FindAll(row => row.season_ID == request.season_id && row.season_ID < player.Server.ArenaSeason && row.count > 0);
        // TrueForAll is also true for an empty list, so the count decides which of the two
        // statuses is given.
        if (due.Count == 0 || due.TrueForAll(row => row.reward))
            return new() { status = due.Count == 0 ? NOT_ENOUGH_REWARD_CONDITION : ALREADY_GOT_REWARD };

        // One size may have been paid already; the claim then covers the other.
        due.RemoveAll(row => row.reward);
        var prize = new Exchange(player).MailOverflow(MailType.ARENA_SEASON_REWARD);
        due.ForEach(row => prize.Give(RewardFor(player.Character, row)));
        int status = prize.Commit();
        // Both rewards go through one exchange, and the flags are set once it has succeeded. After
        // a failure the claim can be made again.
        if (status == SUCCESS)
            due.ForEach(row => row.reward = true);
        return new() { status = status };
    }

    [Handles]
    static RequestArenaRanker.Result ListBest(Player player, RequestArenaRanker request)
    {
        var reply = new RequestArenaRanker.Result();
        reply.ranker.AddRange(BestOf(player.Server, request.type).Index()
            .Select(place => new TPlayerArenaRanker { rank = place.Index + 1, player = place.Item.ToPublicRecord() }));
        return reply;
    }

    /// <summary>Whoever honours a statue gets the season's blessing, after the reply, which asks whether they have it already.</summary>
    [Handles]
    static StatueTouched.Result Honour(Player player, StatueTouched request)
    {
        // Statues 1 to 3 belong to the small arena and 4 to 6 to the large one: rank 2 there is
        // statue 5.
        int number = request.rank + (request.type == (int)ArenaSubType.THREE_VS_THREE ? Statues : 0);
        // The rank is checked before the distance, as a rank of 4 in the small arena would
        // otherwise name the first statue of the large one.
        if (request.rank is < 1 or > Statues
            || player.Field.Land.DistanceTo($"{StatuePrefix}{number}", player.Position) > StatueReach)
            return new() { status = SKILL_TARGET_TOO_FAR };

        var blessing = player.Server.Calendar.Season?.GetTopRankerBuff();
        var reply = new StatueTouched.Result { is_can_top_ranker_buff = blessing != null, top_ranker_buff_id = blessing?.id ?? 0 };
        reply.topranker_name.AddRange(BestOf(player.Server, request.type).Select(character => character.Name));
        if (blessing != null && !player.Buffs.Any(buff => buff.Kind == blessing))
        {
            player.ReplyFirst();
            player.AddBuff(blessing.id);
        }
        return reply;
    }

    [OnNew(Period.Day)]
    static void ForgetYesterday(Player player)
    {
        // Clears the rows of past seasons as well. The gold counts against the daily limit in
        // ArenaMatch, the escapes against the one in ArenaQueue.
        foreach (var row in player.State<ArenaStanding>().Ratings)
        {
            row.daily_gold = 0;
            row.daily_escapes = 0;
        }
    }

    /// <summary>Titles come by themselves. A reward can be claimed for one season, and then comes by mail.</summary>
    [OnNew(Period.Season)]
    static void CloseSeasons(Player player)
    {
        int season = player.Server.ArenaSeason;
        foreach (var row in player.State<ArenaStanding>().Ratings.Where(row => row.season_ID < season && row.count > 0))
        {
            // A season that is not found gives null and one without a title gives 0 or less; the
            // pattern passes over both.
            if (ResourceManager.Get().GetArenaSeason(row.season_ID)?.getTitleAchievementID(row.tier) is > 0 and var title)
                player.CompleteAchievements(title);
            // With season 5 running, a row of season 4 is left for its player to claim, while an
            // unpaid one of season 3 is mailed now.
            if (row.reward || row.season_ID == season - 1)
                continue;

            var type = row.type == (int)ArenaSubType.ONE_VS_ONE
                ? MailType.ARENA_SEASON_REWARD_1VS1
                : MailType.ARENA_SEASON_REWARD_3VS3;
            Mailbox.Send(player.Character, type, "Arena_LateReward", RewardFor(player.Character, row));
            // From here on Claim answers that the reward has been given, and the next change of
            // season skips the row.
            row.reward = true;
        }
    }

    /// <summary>The last finished season's.</summary>
    static IEnumerable<Character> BestOf(PracticeServer server, int type) =>
        server.RankedInArena(server.ArenaSeason - 1, (ArenaSubType)type).Take(Statues);

    static List<PackItem> RewardFor(Character character, TPlayerRating row)
    {
        // The reward list is made from the row, so its rank is brought up to date first. A season
        // that is not found gives an empty list.
        ArenaLadder.Rank(character, row);
        return ResourceManager.Get().GetArenaSeason(row.season_ID)?.GetRewardPackItemList(
            ResourceArenaSeason.RewardType.TOTAL, (ArenaSubType)row.type, row) ?? [];
    }
}

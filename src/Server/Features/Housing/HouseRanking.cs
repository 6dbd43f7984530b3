/*
 * Counts the likes of each house, ranks the houses by them and rewards the best when the week
 * ends. Like raises the owner's scores and history, while the giver's own state remembers whom
 * they liked until AllowLikes clears it. Ranked is the one order behind RankOf, ListRanks and
 * EndWeek, so shown ranks and rewards follow the same rule. EndWeek moves WeekScore to
 * LastWeekScore, which ListRanks can still show.
 */
using System.Text.Json.Nodes;

namespace Orvane.Practice;

/// <summary>Likes, and the weekly ranking that they make.</summary>
static class HouseRanking
{
    const int RanksInPage = 6, LikesInPage = 20, LikesKept = 200, LastWeek = 1;

    /// <summary>0 for a house that nobody has liked this week.</summary>
    public static int RankOf(Character owner) =>
        owner.State<House>().WeekScore > 0 ? Ranked(owner.Server, house => house.WeekScore).IndexOf(owner) + 1 : 0;

    [Handles]
    static SetHousingLike.Result Like(Player player, SetHousingLike request)
    {
        var server = player.Server;
        if (server.Characters.Find(request.target_player_id) is not { } owner || House.Of(owner) is not { } house)
            return new() { status = HousingStatus.NoHouse };
        if (owner == player.Character)
            return new() { status = HousingStatus.OwnHouse };
        // Add both tests and records: it returns false for an owner already in the set. It comes
        // after the other checks, so that a refused request does not use up the day's like.
        if (!player.State<LikesGiven>().Today.Add(owner.ID))
            return new() { status = HousingStatus.LikedToday };

        house.WeekScore++;
        house.TotalScore++;
        // The time is also the like's id and the mark for paging, so it must rise with every like.
        // If the last At is 1000 and Now is 1000.7, the new like gets 1001. Without earlier likes
        // the right side is 0.
        long at = Math.Max((long)server.Now, house.Likes.LastOrDefault()?.At + 1 ?? 0);
        house.Likes.Add(new() { From = player.Character.ID, At = at });
        // Likes come one at a time, so removing the oldest is enough. The scores keep counting
        // what the history drops.
        if (house.Likes.Count > LikesKept)
            house.Likes.RemoveAt(0);
        HouseRoom.Of(owner)?.Field.SendRoom();
        player.ShowToast("Housing_YouLiked_F", owner.Name);
        if (owner.Player is { } host)
            host.ShowToast("Housing_LikedBy_F", player.Character.Name);
        return new();
    }

    [Handles]
    static GetHousingLikesHistories.Result ListLikes(Player player, GetHousingLikesHistories request)
    {
        var characters = player.Server.Characters;
        if (House.Of(characters.Find(request.target_player_id)) is not { } house)
            return new() { status = HousingStatus.NoHouse };
        // Newest first and strictly older than the mark, so a client gets the next page by sending
        // the created_at of the last like it has. Likes whose writer is not found go before Take
        // and do not shorten the page.
        var older = from like in Enumerable.Reverse(house.Likes)
                    let writer = characters.Find(like.From)
                    where like.At < request.updated_at && writer != null
                    select new THousingLike { id = like.At, write_player = writer.ToListRecord(), created_at = like.At };
        var reply = new GetHousingLikesHistories.Result();
        reply.housing_likes.AddRange(older.Take(LikesInPage));
        return reply;
    }

    [Handles]
    static GetHousingRanking.Result ListRanks(Player player, GetHousingRanking request)
    {
        Func<House, int> scoreOf = request.type_filter == LastWeek ? house => house.LastWeekScore : house => house.WeekScore;
        int start = Math.Max(0, int.CreateSaturating(request.start_index));
        var reply = new GetHousingRanking.Result();
        // Index comes before the search by name, so a house that is found keeps its place in the
        // whole ranking. The start and next_index count only rows that match the name.
        reply.data.AddRange(Ranked(player.Server, scoreOf).Index()
            .Where(row => row.Item.Name.Contains(request.name, StringComparison.OrdinalIgnoreCase))
            .Skip(start).Take(RanksInPage)
            .Select(row => Row(row.Item, row.Index + 1, scoreOf(row.Item.State<House>()))));
        reply.next_index = start + reply.data.Count;
        return reply;
    }

    [OnNew(Period.Day)]
    static void AllowLikes(Player player) => player.State<LikesGiven>().Today.Clear();

    [OnNew(Period.Week)]
    static void EndWeek(PracticeServer server)
    {
        var rewards = HousingRule.GetWeeklyRewards();
        // Ranked returns a finished list, so setting scores to 0 in the loop cannot disturb the
        // order. A bot keeps its place but gets no mail, and nobody moves up for it.
        foreach (var (index, owner) in Ranked(server, house => house.WeekScore).Index())
        {
            var house = owner.State<House>();
            if (house.WeekScore > 0 && index < rewards.Count && !owner.IsBot)
                Mailbox.Send(owner, MailType.HOUSING_RANKING_REWARD, "Mail_HousingRank", rewards[index].packs);
            house.LastWeekScore = house.WeekScore;
            house.WeekScore = 0;
        }
        server.Bots.ForEach(BotHouses.LikeNeighbours);
    }

    /// <summary>
    /// Equal scores go by the lower ID, so that places do not depend on the order of the
    /// characters.
    /// </summary>
    static List<Character> Ranked(PracticeServer server, Func<House, int> scoreOf) =>
    [
        .. server.Characters.All.Where(owner => House.Of(owner) != null)
            .OrderByDescending(owner => scoreOf(owner.State<House>())).ThenBy(owner => owner.ID),
    ];

    static string Row(Character owner, int place, int score)
    {
        var clothes = owner.Record.clothes!;
        var player = new JsonObject
        {
            ["id"] = owner.ID,
            ["name"] = owner.Name,
            ["gender"] = owner.Public.gender,
            ["head_id"] = clothes.head?.data_id,
            ["hair_id"] = clothes.hair?.data_id,
            ["hair_color_item_id"] = clothes.hair_color_item_id,
            ["weapon_id"] = clothes.equip_slot?.weapon?.data_id,
            ["shirt_id"] = clothes.equip_slot?.shirt?.data_id,
            ["cape_id"] = clothes.equip_slot?.cape?.data_id,
            ["hat_id"] = clothes.equip_slot?.hat?.data_id,
            ["shield_id"] = clothes.equip_slot?.shield?.data_id,
        };
        return new JsonObject
        {
            ["rank"] = score > 0 ? place : 0,
            ["week_score"] = score,
            ["is_opened"] = owner.State<House>().IsOpened,
            ["player"] = player,
        }.ToJsonString();
    }

    sealed class LikesGiven() : CharacterState("house-likes")
    {
        /// <summary>The ids of the owners.</summary>
        public HashSet<long> Today { get; init; } = [];
    }
}

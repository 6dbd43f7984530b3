/*
 * Makes up players by taking remainders of a number, so that equal numbers give equal players and
 * a list still varies in job, level and clan. Friends takes a run of them from Some and passes
 * each through AsFriend, where the place in the list decides the status.
 */
namespace Orvane;

/// <summary>Other players for the samples of lists.</summary>
public static class SamplePeople
{
    const long FirstID = 100;
    const int FirstHair = 501, FirstFace = 601, FirstShirt = 21000;

    static readonly string[] Names = ["Yara", "Isolde", "Corwin", "달빛소녀", "Petra", "Hamish", "Linnea", "Fenwick", "Odo", "Maren"];

    public static IEnumerable<TPlayer> Some(int count, int first = 0) => Enumerable.Range(first, count).Select(One);

    /// <summary>
    /// The number must not be negative, as it indexes Names. Number 12 gives "Corwin1", level 12 +
    /// 84 % 38 = 20, job 1 and a clan, since 12 divides by 3.
    /// </summary>
    public static TPlayer One(int number) => new()
    {
        id = FirstID + number,
        @public = new()
        {
            name = Names[number % Names.Length] + (number < Names.Length ? "" : $"{number / Names.Length}"),
            level = 12 + number * 7 % 38,
            job = number % 4 + 1,
            avatarUnitID = number % 3 == 2 ? NewCharacter.MaleBody : NewCharacter.FemaleBody,
            clanID = number % 3 == 0 ? 7 : 0,
            clanName = number % 3 == 0 ? "Lamplit" : "",
            clanNameColor = 0xFF3B6EA5,
            totalAttackPower = 840 + number * 2317 % 15000,
        },
        location = new() { map_id = 1001 + number % 2 },
        clothes = new()
        {
            hair = new() { data_id = FirstHair + number * 4 % 9 },
            head = new() { data_id = FirstFace + number % 6 },
            equip_slot = new() { shirt = new() { data_id = FirstShirt + number * 3 % 7 } },
        },
    };

    /// <summary>Every third is offline, and every fourth has had today's points.</summary>
    public static TPlayer AsFriend(TPlayer player, int index)
    {
        // Index 2 was last seen ten hours ago, index 5 twenty-five. The others need a location,
        // whose map name becomes their status.
        bool isOffline = index % 3 == 2;
        player.friend = new()
        {
            both_friend = true,
            status_text = isOffline ? FriendRule.Offline : ResourceMap.Get(player.location!.map_id)?.name ?? "",
            last_connected_at = isOffline ? GameTime.Get().NowMilliseconds - index * 5 * TimeSpan.MillisecondsPerHour : -1,
            already_send_friendship_point_today = index % 4 == 1,
            friend_type = index == 0 ? Constants.FriendType.BEST_FRIEND : Constants.FriendType.NORMAL_FRIEND,
        };
        // The same object that came in, now changed.
        return player;
    }

    public static GetFriendsResult Friends(int count)
    {
        // Both counts are fixed and do not follow the length of the list.
        var list = new GetFriendsResult { remainingCount = 48, totalCount = 50 };
        list.friends.AddRange(Some(count).Select(AsFriend));
        return list;
    }
}

sealed class PlayerRowSample : Sample<PlayerRow>
{
    protected override void Fill(PlayerRow row)
    {
        row.Object.Box.Width = 320;
        row.Show(SamplePeople.One(0));
    }
}

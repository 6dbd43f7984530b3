/*
 * Keeps a weekly medal count on each character. Grant raises it, List shows it with the rank, and
 * ClanWeek rewards the leaders of Ranking before it sets all counts to 0.
 */
namespace Orvane.Practice;

/// <summary>The golden medals that a character has earned this week, and the ranking by them.</summary>
sealed class GoldenMedals() : CharacterState("goldenMedals")
{
    public int Count { get; set; }

    public static int CountOf(Character character) => character.State<GoldenMedals>().Count;

    /// <summary>
    /// Characters without medals are left out. Equal counts are ordered by ID, so that ranks don't
    /// change from one call to the next.
    /// </summary>
    public static List<Character> Ranking(PracticeServer server) =>
        [.. server.Characters.All.Where(one => CountOf(one) > 0).OrderByDescending(CountOf).ThenBy(one => one.ID)];

    [Grants(ResourceItemType.CLAN_GOLDEN_MEDAL)]
    static void Grant(Player player, TItem item) =>
        player.State<GoldenMedals>().Count = int.CreateSaturating((long)CountOf(player.Character) + item.count);

    [Handles]
    static GetGoldenMedalRank.Result List(Player player, GetGoldenMedalRank request)
    {
        // Built once for the whole reply, before the keyword filters it, so a player found by name
        // still shows the rank among all.
        var ranking = Ranking(player.Server);
        var reply = new GetGoldenMedalRank.Result { myInfo = ToStub(player.Character) };
        reply.players.AddRange(ranking.Where(one => one.Name.Contains(request.keyword.Trim(), StringComparison.OrdinalIgnoreCase))
            .Skip(int.CreateSaturating(request.startIndex))
            .Take(Math.Clamp(request.count, 1, ClanLookupHandlers.LongestPage))
            .Select(ToStub));
        return reply;

        TPlayerStub ToStub(Character character)
        {
            var stub = character.ToStub();
            stub.goldenMedalCount = CountOf(character);
            // IndexOf gives -1 for a character without medals, which makes rank 0, and the leader
            // at index 0 gets rank 1.
            stub.goldenMedalRank = ranking.IndexOf(character) + 1;
            return stub;
        }
    }
}

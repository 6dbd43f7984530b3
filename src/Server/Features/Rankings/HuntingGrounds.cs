/*
 * Counts monster kills by map and character as they happen, moves the weekly counts on when a new
 * week begins, and answers web requests from the same stored tallies. Count makes the entries for
 * a map and a hunter at the first kill there, so the other methods meet only those who have killed
 * something.
 */
using System.Globalization;

namespace Orvane.Practice;

/// <summary>Who has defeated how many monsters on each map. The ranking site tells it to the web.</summary>
sealed class HuntingGrounds() : WorldState("huntingGrounds")
{
    const int LongestList = 100;

    /// <summary>By map, then by character.</summary>
    public Dictionary<int, Dictionary<long, Tally>> Maps { get; init; } = [];

    [OnProgress]
    static void Count(Player player, Killed killed)
    {
        if (killed.Victim is not Monster || player.Field.IsInstance)
            return;
        var maps = player.Server.State<HuntingGrounds>().Maps;
        int mapID = player.Field.Land.ID;
        if (!maps.TryGetValue(mapID, out var hunters))
            maps[mapID] = hunters = [];
        if (!hunters.TryGetValue(player.Character.ID, out var tally))
            hunters[player.Character.ID] = tally = new();
        tally.ThisWeek++;
        tally.Total++;
    }

    [OnNew(Period.Week)]
    static void TurnPage(PracticeServer server)
    {
        foreach (var tally in server.State<HuntingGrounds>().Maps.Values.SelectMany(hunters => hunters.Values))
        {
            // Must come before the reset, or the week would be lost: with 12 this week and 30 the
            // week before, 12 replaces 30 and the new week starts at 0.
            tally.LastWeek = tally.ThisWeek;
            tally.ThisWeek = 0;
        }
    }

    /// <summary>The ranking of a map; for any other question there is nothing to tell.</summary>
    [Serves("ranking.php")]
    static WebReply Tell(WebRequest request, PracticeServer server)
    {
        Func<Tally, int> countOf = request.Parameter("range") switch
        {
            "thisWeek" => tally => tally.ThisWeek,
            "lastWeek" => tally => tally.LastWeek,
            _ => tally => tally.Total,
        };
        // Another tab or an unreadable number becomes map 0, and a map without tallies gives an
        // empty list.
        int mapID = request.Parameter("tab") == "map" ? ValueGrammar.ParseOr(request.Parameter("map_id"), 0) : 0;
        // Characters that cannot be found and counts of zero drop out. Equal counts go by the
        // lower ID, which keeps the order steady where the list is cut.
        var hunters = from entry in server.State<HuntingGrounds>().Maps.GetValueOrDefault(mapID) ?? []
                      let hunter = server.Characters.Find(entry.Key)
                      let count = countOf(entry.Value)
                      where hunter != null && count > 0
                      orderby count descending, hunter.ID
                      select new { name = hunter.Name, details = count.ToString("#,##0", CultureInfo.InvariantCulture) };
        return WebReply.Json(new { players = hunters.Take(LongestList) });
    }

    public sealed class Tally
    {
        public int ThisWeek { get; set; }

        public int LastWeek { get; set; }

        public int Total { get; set; }
    }
}

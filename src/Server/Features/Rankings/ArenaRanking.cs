namespace Orvane.Practice;

/// <summary>The rankings of the arena's seasons.</summary>
static class ArenaRanking
{
    // Not built yet: the arena's ratings, so nobody has a place.
    [Handles]
    static GetArenaOneVsOneRanking.Result OfDuels(Player player, GetArenaOneVsOneRanking request) => new();

    [Handles]
    static GetArenaThreeVsThreeRanking.Result OfTeams(Player player, GetArenaThreeVsThreeRanking request) => new();
}

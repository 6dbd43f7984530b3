namespace Orvane.Practice;

/// <summary>The rankings as they stood when the week ended.</summary>
sealed class LastWeek() : WorldState("rankings")
{
    public List<Standing> Players { get; init; } = [];

    /// <summary>In their order.</summary>
    public List<TClanRanking> Clans { get; init; } = [];

    [OnNew(Period.Week)]
    static void Keep(PracticeServer server)
    {
        var kept = server.State<LastWeek>();
        kept.Players.Clear();
        kept.Players.AddRange(server.Characters.All.Select(Standing.Of));
        kept.Clans.Clear();
        kept.Clans.AddRange(RankingHandlers.RankClans(server));
    }

    /// <summary>Bots have been there for longer than the world, so its first week has one before it.</summary>
    [OnBotStart]
    static void Begin(Bot bot)
    {
        if (bot.Server.State<LastWeek>().Players.Count == 0)
            Keep(bot.Server);
    }
}

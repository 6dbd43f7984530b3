namespace Orvane.Practice;

/// <summary>A bots' clan holds the castle at first, and the others bid.</summary>
static class CastleBots
{
    const int SavingsPerLevel = 1000;

    [BotSetup(Order = 1)]
    static void Settle(Bot bot)
    {
        var server = bot.Server;
        if (bot.Number == 0 && server.Clans.Find(BotClans.Strongest) is { } clan && server.Castles.HeldBy(clan) == null
            && server.Castles.All.Find(castle => castle.HasBattle && castle.Owner == null) is { } castle)
            castle.GiveTo(clan);
    }

    /// <summary>Each bids for the castle that fewest want, and outbids another clan once in the extension.</summary>
    [Every(20)]
    static void Bid(Bot bot)
    {
        if (bot.Player.Clan is not { } clan || clan.Master != bot.Character)
            return;
        var castles = bot.Server.Castles;
        var goal = castles.SoughtBy(clan) ?? castles.All.Where(castle => castle.IsOpen).MinBy(castle => castle.Ranking.Count());
        if (goal is not { IsOpen: true } || castles.HeldBy(clan) != null || goal.Ranking.FirstOrDefault()?.ClanID == clan.ID)
            return;

        if (goal.BidOf(clan) is not { } standing || (goal.State == CastleBattleState.BID_EXTENDED && standing.Raises == 0))
            bot.Ask(new BidForCastle { castle_id = goal.ID, bid_money = (int)goal.MinBid });
    }

    /// <summary>They have something to bid with in every cycle, whatever else they spend.</summary>
    [OnCastleState]
    static void Save(PracticeServer server, Castle castle)
    {
        if (castle.State != CastleBattleState.BID)
            return;
        foreach (var clan in server.Clans.All.Where(clan => clan.Master is { IsBot: true }))
            clan.AddCapital(Math.Max(0, clan.Level * SavingsPerLevel - clan.Record.game_money));
    }
}

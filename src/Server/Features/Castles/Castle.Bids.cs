namespace Orvane.Practice;

// The bidding: capital is paid at once, and comes back to whoever is outbid when it closes.
sealed partial class Castle
{
    /// <summary>In the order in which they were made. A withdrawn one stays for its count of raises.</summary>
    public List<CastleBid> Bids { get; } = [];

    /// <summary>Unix seconds at which the extension ends for this castle. Each raise puts it off.</summary>
    public double ExtendedUntil { get; set; }

    /// <summary>How many times the length of one extension is left, begun ones included.</summary>
    public int Extensions => State == CastleBattleState.BID_EXTENDED
        ? Math.Max(0, (int)Math.Ceiling((ExtendedUntil - Server.Now) / Settings.BID_EXTEND_SECONDS)) : 0;

    /// <summary>Unix seconds until which clans may bid, in this phase.</summary>
    public double BidsUntil => State == CastleBattleState.BID_EXTENDED ? ExtendedUntil : Server.Castles.UntilAt;

    public bool IsOpen => State == CastleBattleState.BID || Extensions > 0;

    public long MinBid => CastleRule.GetMinBid(Record, Ranking.FirstOrDefault()?.Amount ?? 0);

    /// <summary>The highest first; of equal ones the older.</summary>
    public IEnumerable<CastleBid> Ranking => Bids.Where(bid => bid.Amount > 0).OrderByDescending(bid => bid.Amount);

    static GameDataCastleBattle Settings => GameData.CASTLEBATTLE;

    public CastleBid? BidOf(Clan clan) => Bids.Find(bid => bid.ClanID == clan.ID);

    /// <summary>Takes the amount from the clan's capital, less what it has bid here before.</summary>
    public void Bid(Clan clan, int amount)
    {
        var bid = BidOf(clan) ?? new CastleBid { ClanID = clan.ID };
        int raise = amount - bid.Amount;
        Bids.Remove(bid);
        Bids.Add(bid);
        bid.Amount = amount;
        if (State == CastleBattleState.BID_EXTENDED)
        {
            bid.Raises++;
            ExtendedUntil = Math.Min(ExtendedUntil + Settings.BID_EXTEND_SECONDS, Server.Castles.UntilAt);
        }
        clan.AddCapital(-raise);
        Publish();
    }

    /// <summary>Gives the capital back, less a fee.</summary>
    public void Withdraw(Clan clan)
    {
        var bid = BidOf(clan)!;
        int refund = bid.Amount - CastleRule.GetCancelFee(bid.Amount);
        bid.Amount = 0;
        if (bid.Raises == 0)
            Bids.Remove(bid);
        clan.AddCapital(refund);
        Publish();
    }

    public void Forget(Clan clan)
    {
        if (Bids.RemoveAll(bid => bid.ClanID == clan.ID) > 0)
            Publish();
    }

    /// <summary>Nobody extends what nobody wants.</summary>
    public void Extend() => ExtendedUntil = Ranking.Any() ? Server.Castles.StartedAt + Settings.BID_EXTEND_SECONDS : 0;

    /// <summary>The client counts it down, and has to hear when a part of it is over.</summary>
    public void FollowExtension()
    {
        if (shownExtensions != Extensions)
            Publish();
    }

    /// <summary>A damaged save may have lost the clans that made them.</summary>
    void DropLostBids() => Bids.RemoveAll(bid => Server.Clans.Find(bid.ClanID) == null);

    TCastleBid? DescribeBidOf(Clan clan) => BidOf(clan) is { } bid ? Describe(bid) : null;

    TCastleBid Describe(CastleBid bid) => new()
    {
        clan = Server.Clans.Find(bid.ClanID)?.Describe(),
        castle_id = ID,
        clan_capital = bid.Amount,
        extend_count = bid.Raises,
    };

    void CloseBidding()
    {
        var declared = Ranking.Take(HasBattle && Owner == null ? 2 : 1).ToList();
        var lost = Ranking.Except(declared).ToList();
        Bids.RemoveAll(bid => !declared.Contains(bid));
        foreach (var bid in lost)
        {
            var clan = Server.Clans.Find(bid.ClanID)!;
            clan.AddCapital(bid.Amount);
            if (clan.Master is { IsBot: false } master)
                Mailbox.Send(master, MailType.CLAN, "Mail_Castle_Outbid", items: []);
        }
    }
}

sealed class CastleBid
{
    public long ClanID { get; init; }

    /// <summary>0 once it is withdrawn.</summary>
    public int Amount { get; set; }

    /// <summary>How often the clan has bid in the extension.</summary>
    public int Raises { get; set; }
}

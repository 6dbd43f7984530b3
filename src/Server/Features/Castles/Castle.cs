using static Orvane.CastleBattleState;

namespace Orvane.Practice;

/// <summary>
/// A castle, or a territory: that has no battle ground, and is let to the highest bidder until the next siege ends.
/// </summary>
sealed partial class Castle
{
    const double SecondsInWeek = 7 * TimeSpan.SecondsPerDay;

    int shownExtensions;

    /// <summary>Of its record in the tables, and of the map that it stands for.</summary>
    public int ID { get; init; }

    /// <summary>A <see cref="Clan"/>, or 0.</summary>
    public long OwnerID { get; set; }

    public double OwnedAt { get; set; }

    /// <summary>Its own phase: a siege that is decided has ended, and a territory has none.</summary>
    public CastleBattleState State { get; set; }

    public ResourceCastle Record => ResourceManager.Get().GetCastle(ID)!;

    public bool HasBattle => Record.battleMapID > 0;

    /// <summary>Somebody is there to fight against.</summary>
    public bool IsContested => HasBattle && Challengers.Count() > (Owner == null ? 1 : 0);

    public Clan? Owner => Server.Clans.Find(OwnerID);

    /// <summary>Those who may attack, the highest bidder first. Two fight for a castle without owner.</summary>
    public IEnumerable<Clan> Challengers =>
        CastleRule.CanBid(State) ? [] : Ranking.Select(bid => Server.Clans.Find(bid.ClanID)).OfType<Clan>();

    /// <summary>Who keeps the castle if nobody takes it: the owner, or the highest bidder for a castle without one.</summary>
    public Clan? Defender => HasBattle ? Owner ?? Challengers.FirstOrDefault() : Challengers.FirstOrDefault();

    /// <summary>Weeks of ownership, counting the first.</summary>
    public int Week => Owner == null ? 0 : 1 + (int)((Server.Now - OwnedAt) / SecondsInWeek);

    /// <summary>Unix seconds.</summary>
    public double EndOfWeek => OwnedAt + Week * SecondsInWeek;

    PracticeServer Server { get; set; } = null!;

    public void Attach(PracticeServer server)
    {
        Server = server;
        DropLostBids();
    }

    /// <summary>Follows the schedule.</summary>
    public void Enter(CastleBattleState phase)
    {
        if (phase == BID)
            Bids.Clear();
        if (phase == BID_EXTENDED)
            Extend();
        if (phase == READY)
            CloseBidding();

        if (phase == END && State != END)
            Decide(Defender);
        else if (!CastleRule.IsBattle(phase) || (IsContested && State != END))
            ChangeState(phase);
    }

    /// <summary>Ends the siege, at once or at the end of its time, and gives the castle to the winner.</summary>
    public void Decide(Clan? winner)
    {
        Bids.Clear();
        GiveTo(winner);
        ChangeState(END);
        Server.Castles.EndEarly();
    }

    public void GiveTo(Clan? clan)
    {
        var former = Owner;
        if (former == clan)
            return;
        Server.Castles.HeldBy(clan)?.GiveTo(null);
        DeliverProducts();
        OwnerID = clan?.ID ?? 0;
        OwnedAt = clan == null ? 0 : Server.Now;
        Production.Clear();
        StartProduction();
        former?.ShowCastle(null);
        clan?.ShowCastle(this);
        Server.RunHooks<OnCastleOwnerAttribute>(this);
        Publish();
    }

    /// <summary>As a clan sees it, whose own bid may be for another castle.</summary>
    public TCastle Describe(Clan? viewer)
    {
        var leading = Ranking.Take(2).Select(Describe).ToList();
        var record = new TCastle
        {
            castle_id = ID,
            state = (int)State,
            server_id = PracticeServer.GroupID,
            owner_clan = Owner?.Describe(),
            owned_at = (long)OwnedAt,
            own_week = Week,
            bid_extend_count = Extensions,
            first_bid = leading.ElementAtOrDefault(0),
            second_bid = leading.ElementAtOrDefault(1),
            bid = viewer == null ? null : (Server.Castles.SoughtBy(viewer) ?? this).DescribeBidOf(viewer),
        };
        record.products.AddRange(Record.GetProducts().Select(product =>
            new TCastleProduct { data_id = (int)product.id, started_at = (long)Production.GetValueOrDefault(product.id) }));
        return record;
    }

    /// <summary>Tells those who follow the castle.</summary>
    public void Publish()
    {
        shownExtensions = Extensions;
        foreach (var player in Server.World.Players.Where(player => player.Transient<CastleWatch>().Covers(this)))
            ShowTo(player);
    }

    public void ShowTo(Player player) => player.Send(new CastleUpdated { castle = Describe(player.Clan) });

    void ChangeState(CastleBattleState state)
    {
        if (State != state)
        {
            State = state;
            Server.RunHooks<OnCastleStateAttribute>(this);
        }
        Publish();
    }
}

/*
 * Builds made-up castles, bids and towns, and has the fake server answer with them. LogIn signs
 * the sample player in, sets the phase and registers the answers; Held and Free supply one owned
 * and one ownerless castle. Times are counted from the current clock, so countdowns and production
 * totals look alive whenever a sample is opened.
 */
using static Orvane.CastleBattleState;

namespace Orvane;

/// <summary>Castles for the samples of screens.</summary>
public static class SampleCastles
{
    const int Castle = 2101, Territory = 1102, MinutesPerPhase = 12;

    static double Now => GameTime.Get().NowSeconds;

    /// <summary>Logs the sample player in as a clan's master, and begins that phase.</summary>
    public static void LogIn(CastleBattleState phase)
    {
        // Comes first, because the next line needs a logged-in player.
        SampleClans.LogIn();
        // A single phase that began a second ago and ends in 12 * 60 = 720 seconds.
        MyPlayer.Get()!.castleBattle.SetCastleBattleState(
            [new() { state = (int)phase, started_at = (long)Now - 1, until_at = (long)Now + MinutesPerPhase * 60 }]);
        var server = FakeServer.Get();
        // The castles are built within the answer, so each request gets times counted from that
        // moment.
        server.Answer((RequestAllCastles _) => new RequestAllCastles.Result { castles = { Held(phase), Free(phase) } });
        // Any id other than Castle is answered with the ownerless territory.
        server.Answer((RequestCastle request) =>
            new RequestCastle.Result { castle = request.castle_id == Castle ? Held(phase) : Free(phase) });
    }

    /// <summary>
    /// Sets the two fields by which Popup_Clan shows its castle tab and loads that page.
    /// </summary>
    public static void GiveTo(TClan clan)
    {
        clan.own_castle = true;
        clan.castle_id = Castle;
    }

    /// <summary>One with an owner and a challenger.</summary>
    public static TCastle Held(CastleBattleState phase = BID)
    {
        var castle = New(Castle, phase);
        castle.owner_clan = Clan(1);
        castle.own_week = 2;
        // The challenger is a different clan from the owner, Clan(1).
        castle.first_bid = new() { clan = Clan(2), castle_id = Castle, clan_capital = 1_400 };
        return castle;
    }

    /// <summary>One without an owner, for which the player's clan has bid too.</summary>
    public static TCastle Free(CastleBattleState phase = BID, int ownBid = 850)
    {
        var castle = New(Territory, phase);
        castle.first_bid = new() { clan = Clan(3), castle_id = Territory, clan_capital = 1_250 };
        castle.second_bid = new() { clan = SampleClans.Own(), castle_id = Territory, clan_capital = ownBid };
        // The same object as the second bid, so the clan's own bid and its place in the ranking
        // cannot disagree.
        castle.bid = castle.second_bid;
        return castle;
    }

    /// <summary>
    /// One town of each kind: the held one is closed to the player's clan, and the free one is open
    /// with the clan in second place.
    /// </summary>
    public static GetCastleOccupiedInfo.Result Towns()
    {
        var reply = new GetCastleOccupiedInfo.Result();
        foreach (int id in new[] { Castle, Territory })
        {
            // This one flag drives the owner, the right to bid, the rank and the clan's own bid,
            // so that they fit together. A rank of 0 is shown as a dash.
            bool isHeld = id == Castle;
            var town = new TCastleOccupiedInfo
            {
                town = new() { mapID = id, name = ResourceMap.GetName(id) },
                ownerClan = isHeld ? Clan(1) : null,
                isInBidding = true,
                isAbleToBid = !isHeld,
                myBiddingRank = isHeld ? 0 : 2,
                minBiddingPrice = 1_350,
                maxBiddingPrice = 12_450,
                occupyReward = string.Join(", ", ResourceManager.Get().GetCastle(id)!.GetProducts()
                    .Select(product => ResourceItem.Get(product.id)!.name)),
                myBiddingInfo = isHeld ? "" : "850",
                nextBattleStartTime = (long)(Now + 3600) * TimeSpan.MillisecondsPerSecond,
                biddingEndTime = (long)(Now + 754) * TimeSpan.MillisecondsPerSecond,
                myClan = SampleClans.Own(),
            };
            // Only the free town lists bidders, the player's clan among them, to match its rank of
            // 2.
            if (!isHeld)
                town.participatingClansInfo.AddRange([Clan(3).name, SampleClans.Own().name]);
            reply._castleInfos.Add(town);
        }
        return reply;
    }

    static TCastle New(int id, CastleBattleState phase)
    {
        // Two parts are left in the extension, because CheckCanBid refuses a castle with none.
        var castle = new TCastle { castle_id = id, state = (int)phase, bid_extend_count = phase == BID_EXTENDED ? 2 : 0 };
        // Production began 40,000 seconds ago, a little over 11 hours, so that products with
        // shorter batches show a count.
        castle.products.AddRange(ResourceManager.Get().GetCastle(id)!.GetProducts()
            .Select(product => new TCastleProduct { data_id = (int)product.id, started_at = (long)Now - 40_000 }));
        return castle;
    }

    static TClan Clan(int index)
    {
        var stub = SampleClans.Stub(index);
        // The ids follow the index, so Clan(3) is 103 wherever it is built and compares as the
        // same clan.
        return new()
        {
            id = 100 + index,
            name = stub.name,
            emblem_id = stub.emblem_id,
            emblem_color = stub.emblem_color,
            flag_id = stub.flag_id,
            flag_color = stub.flag_color,
        };
    }
}

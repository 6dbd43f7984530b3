/*
 * Answers a request for the castles with one town entry each, put together from the castle, its
 * ranking of bids and the asking player's clan. Nothing is kept between requests, so the ranks,
 * prices and permissions are worked out anew for whoever asks.
 */
using System.Globalization;

namespace Orvane.Practice;

/// <summary>The castles as a list of towns, with texts that the client shows as they are.</summary>
static class TownList
{
    [Handles]
    static GetCastleOccupiedInfo.Result List(Player player, GetCastleOccupiedInfo _)
    {
        var reply = new GetCastleOccupiedInfo.Result();
        reply._castleInfos.AddRange(player.Server.Castles.All.Select(castle => Describe(castle, player)));
        return reply;
    }

    static TCastleOccupiedInfo Describe(Castle castle, Player player)
    {
        var castles = player.Server.Castles;
        var clan = player.Clan;
        // The ranking knows only clan IDs. The lookup counts on every bidder still existing, for
        // which GiveUpCastles calls Forget on each castle when a clan is destroyed.
        var ranking = castle.Ranking.Select(bid => (Clan: player.Server.Clans.Find(bid.ClanID)!, bid.Amount)).ToList();
        // FindIndex gives -1 without a bid, or without a clan, which makes rank 0 and an own bid
        // of 0. The first in the ranking has rank 1.
        int rank = ranking.FindIndex(bid => bid.Clan == clan) + 1;
        long own = rank > 0 ? ranking[rank - 1].Amount : 0;
        // A standing bid counts towards the maximum: with 3,000 in the clan's funds and 2,000 bid,
        // it is 5,000.
        var town = new TCastleOccupiedInfo
        {
            town = new() { mapID = castle.ID, name = castle.Record.NameIn(player.Language) },
            ownerClan = castle.Owner?.Describe(),
            isInBidding = CastleRule.CanBid(castle.State),
            isAbleToBid = castle.IsOpen && clan?.Master == player.Character && castles.HeldBy(clan) == null,
            myBiddingRank = rank,
            minBiddingPrice = castle.MinBid,
            maxBiddingPrice = (clan?.Record.game_money ?? 0) + own,
            occupyReward = string.Join(", ", castle.Record.GetProducts()
                .Select(product => ResourceItem.Get(product.id)?.NameIn(player.Language))),
            myBiddingInfo = own > 0 ? Write(own) : player.Translate("Popup_CastleBattle_MyClan_NotBid"),
            biddingEndTime = Calendar.ToMilliseconds(castle.BidsUntil),
            nextBattleStartTime = Calendar.ToMilliseconds(castles.StartOf(CastleBattleState.BATTLE)),
            isAbleToEnterCastleBattle = CastleRule.IsBattle(castle.State) && castles.Of(clan) == castle,
            myClan = clan?.Describe(),
        };
        town.participatingClansInfo.AddRange(ranking.Select(bid => $"{bid.Clan.Name}: {Write(bid.Amount)}"));
        return town;
    }

    /// <summary>
    /// The invariant culture keeps the commas whatever the server's locale: 1234567 becomes
    /// 1,234,567.
    /// </summary>
    static string Write(long amount) => amount.ToString("#,0", CultureInfo.InvariantCulture);
}

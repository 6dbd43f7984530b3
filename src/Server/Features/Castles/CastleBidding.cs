/*
 * Answers requests about castle bids with a status, and changes a bid only after the checks have
 * passed. Both ways of bidding end in the private Bid, which runs Check, weighs the amount against
 * the clan's funds and leaves it to Castle to move the capital. One way never gives up a bid
 * standing elsewhere; the other does so if the request permits it, and otherwise answers with the
 * names of both castles.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>What clans' masters bid, withdraw and announce.</summary>
static class CastleBidding
{
    [Handles]
    static BidForCastle.Result Bid(Player player, BidForCastle request) =>
        new() { status = Bid(player, request.castle_id, request.bid_money, isMoving: false) };

    [Handles]
    static CancelBidCastle.Result Withdraw(Player player, CancelBidCastle _) => new()
    {
        status = player.InClanAs(ClanRole.MASTER, clan =>
        {
            if (player.Server.Castles.SoughtBy(clan) is not { } castle)
                return CastleStatus.NoBid;
            if (!castle.IsOpen)
                return CastleStatus.BiddingIsClosed;
            castle.Withdraw(clan);
            return SUCCESS;
        }),
    };

    [Handles]
    static SetBidding.Result BidForTown(Player player, SetBidding request)
    {
        if (player.Clan?.ID != request.clanId)
            return new() { status = NOT_JOINED_CLAN };
        int status = Bid(player, request.castleId, request.biddingPrice, request.bidOnAnotherCastle);
        var castles = player.Server.Castles;
        // Bid gives this status only after finding both castles and before changing anything, so
        // neither lookup below comes back null.
        return status != BID_ON_OTHER_CASTLE ? new() { status = status } : new()
        {
            status = status,
            castleName_BiddedBefore = castles.SoughtBy(player.Clan)!.Record.NameIn(player.Language),
            castleName_BiddedNow = castles.Find(request.castleId)!.Record.NameIn(player.Language),
        };
    }

    [Handles]
    static ChangeOccupiedCastleNotice.Result Announce(Player player, ChangeOccupiedCastleNotice request) => new()
    {
        status = player.InClanAs(ClanRole.MASTER, clan =>
        {
            int status = player.Server.Castles.HeldBy(clan) == null ? CastleStatus.NoCastle
                : ClanChecks.CheckText(request.text, Constants.MAX_CLAN_NOTICE_LENGTH);
            if (status != SUCCESS)
                return status;
            clan.Record.castle_notice = request.text.Trim();
            clan.Publish();
            return SUCCESS;
        }),
    };

    /// <param name="isMoving">A bid for another castle may be withdrawn for this one.</param>
    static int Bid(Player player, long castleID, long amount, bool isMoving) => player.InClanAs(ClanRole.MASTER, clan =>
    {
        var castles = player.Server.Castles;
        if (castles.Find(castleID) is not { } castle)
            return NOT_FOUND_GAME_DATA;

        // Null also when the clan's standing bid is for this same castle, which makes the request
        // a raise and not a move.
        var other = castles.SoughtBy(clan) is { } sought && sought != castle ? sought : null;
        int status = Check(clan, castle, other);
        if (status != SUCCESS)
            return status;
        if (other != null && !isMoving)
            return BID_ON_OTHER_CASTLE;

        long standing = other?.BidOf(clan)!.Amount ?? castle.BidOf(clan)?.Amount ?? 0;
        // A raise costs only the difference, a move gets the old bid back less the fee. With 500
        // in capital and 300 standing, a raise may reach 800; a move at a fee of 30 may reach 770.
        long funds = clan.Record.game_money + standing - (other == null ? 0 : CastleRule.GetCancelFee(standing));
        if (amount < castle.MinBid || amount > Math.Min(funds, int.MaxValue))
            return amount < castle.MinBid ? CastleStatus.BidTooLow : NOT_ENOUGH_CLAN_CAPITAL;

        // The refund has to come first, since the funds reckoned above count on it. The cap at
        // int.MaxValue keeps the cast below exact.
        other?.Withdraw(clan);
        castle.Bid(clan, (int)amount);
        return SUCCESS;
    });

    /// <summary>
    /// The first failing rule decides the status. Without a bid here the comparison of raises is
    /// with null, hence false, and passes; a withdrawn bid that was raised still counts.
    /// </summary>
    static int Check(Clan clan, Castle castle, Castle? other)
    {
        var settings = GameData.CASTLEBATTLE;
        return !castle.IsOpen || other?.IsOpen == false ? CastleStatus.BiddingIsClosed
            : clan.Server.Castles.HeldBy(clan) != null ? CastleStatus.HoldsCastle
            : clan.Level < settings.BID_MIN_CLAN_LEVEL ? CastleStatus.ClanLevel
            : clan.MemberIDs.Count < settings.BID_MIN_CLAN_MEMBER ? NOT_ENOUGH_CLAN_MEMBER
            : CastleRule.IsExtensionFull(castle.State, castle.Extensions) ? CastleStatus.ExtensionIsFull
            : castle.BidOf(clan)?.Raises >= settings.BID_MAX_CLAN_EXTEND ? CastleStatus.NoMoreRaises
            : SUCCESS;
    }
}

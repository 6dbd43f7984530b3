/*
 * Holds the data that castle, town and siege messages embed, and the results of sieges and clan
 * battles. TCastle is the root for a castle and takes in its owner, bids and products, whereas
 * TCastleOccupiedInfo describes a town and how the bidding stands for one player. The classes are
 * protobuf-net contracts without logic: nested objects are null when absent, and lists start empty
 * and are added to by the reader. Times come in seconds in some classes and milliseconds in
 * another, so convert before comparing.
 */
namespace Orvane.Wire;

/// <summary>A castle with its owner, bids and products.</summary>
[ProtoContract]
public sealed class TCastle : Extensible
{
    [ProtoMember(1)] public int castle_id { get; set; }
    [ProtoMember(2)] public int state { get; set; }
    [ProtoMember(3)] public int server_id { get; set; }
    /// <summary>
    /// Null when no owner was sent, so test it before using owned_at and own_week, which read as 0
    /// if absent.
    /// </summary>
    [ProtoMember(4)] public TClan? owner_clan { get; set; }
    [ProtoMember(5)] public long owned_at { get; set; }
    [ProtoMember(6)] public int own_week { get; set; }
    [ProtoMember(7)] public int bid_extend_count { get; set; }
    [ProtoMember(8)] public TCastleBid? first_bid { get; set; }
    [ProtoMember(9)] public TCastleBid? second_bid { get; set; }
    /// <summary>
    /// Nothing ties this to first_bid or second_bid. Even if the sender put one object in two of
    /// them, the reader gets separate copies, so compare by clan and not by reference.
    /// </summary>
    [ProtoMember(10)] public TCastleBid? bid { get; set; }
    [ProtoMember(11)] public List<TCastleProduct> products { get; } = [];
}

/// <summary>What a clan offers to besiege a castle.</summary>
[ProtoContract]
public sealed class TCastleBid : Extensible
{
    [ProtoMember(1)] public TClan? clan { get; set; }
    /// <summary>
    /// Repeats the id of the castle, so a bid can be used apart from its TCastle; nothing checks
    /// that the two agree.
    /// </summary>
    [ProtoMember(2)] public int castle_id { get; set; }
    [ProtoMember(3)] public int clan_capital { get; set; }
    [ProtoMember(4)] public int extend_count { get; set; }
}

/// <summary>Something that a castle produces.</summary>
[ProtoContract]
public sealed class TCastleProduct : Extensible
{
    [ProtoMember(1)] public int data_id { get; set; }
    /// <summary>
    /// No end or duration is sent, so the time left can't be worked out from this class alone.
    /// </summary>
    [ProtoMember(2)] public long started_at { get; set; } // Unix seconds
}

/// <summary>One phase of the siege schedule.</summary>
[ProtoContract]
public sealed class TCastleBattleState : Extensible
{
    [ProtoMember(1)] public int state { get; set; }
    /// <summary>
    /// Same unit as until_at, so their difference is the length of the phase: 1000 and 4600 make
    /// 3600 seconds.
    /// </summary>
    [ProtoMember(2)] public long started_at { get; set; } // Unix seconds
    [ProtoMember(3)] public long until_at { get; set; } // Unix seconds
}

/// <summary>Who holds a town and how the bidding for it stands.</summary>
[ProtoContract]
public sealed class TCastleOccupiedInfo : Extensible
{
    [ProtoMember(1)] public TRoomStub? town { get; set; }
    [ProtoMember(2)] public TClan? ownerClan { get; set; }
    [ProtoMember(3)] public bool isInBidding { get; set; }
    [ProtoMember(4)] public int myBiddingRank { get; set; }
    [ProtoMember(5)] public long minBiddingPrice { get; set; }
    [ProtoMember(6), DefaultValue("")] public string occupyReward { get; set; } = "";
    [ProtoMember(7)] public List<string> participatingClansInfo { get; } = [];
    [ProtoMember(8), DefaultValue("")] public string myBiddingInfo { get; set; } = "";
    /// <summary>
    /// TCastleBattleState counts in seconds: 1,700,000,000,000 here is the moment 1,700,000,000
    /// there. DateTimeOffset.FromUnixTimeSeconds would throw on the larger number.
    /// </summary>
    [ProtoMember(9)] public long nextBattleStartTime { get; set; } // Unix milliseconds
    [ProtoMember(10)] public long biddingEndTime { get; set; } // Unix milliseconds
    /// <summary>
    /// Absent reads as false, so bidding stays off unless the sender turns it on; the same goes for
    /// entering the battle.
    /// </summary>
    [ProtoMember(11)] public bool isAbleToBid { get; set; }
    [ProtoMember(12)] public bool isAbleToEnterCastleBattle { get; set; }
    [ProtoMember(13)] public TClan? myClan { get; set; }
    /// <summary>
    /// An absent limit reads as 0, and a plain price &lt;= maxBiddingPrice test would then refuse
    /// each bid above 0.
    /// </summary>
    [ProtoMember(14)] public long maxBiddingPrice { get; set; }
}

/// <summary>How a siege ended.</summary>
[ProtoContract]
public sealed class TRoomCastleBattleResult : Extensible
{
    [ProtoMember(1)] public long castleID { get; set; }
    [ProtoMember(2)] public long nextOwnerClanID { get; set; }
    [ProtoMember(3), DefaultValue("")] public string nextOwnerClanName { get; set; } = "";
    [ProtoMember(4)] public long mvpUnitDataID { get; set; }
    [ProtoMember(5), DefaultValue("")] public string mvpName { get; set; } = "";
    [ProtoMember(6)] public int mvpScore { get; set; }
    [ProtoMember(7)] public long mvpRewardID { get; set; }
    [ProtoMember(8)] public int mvpRewardCount { get; set; }
    [ProtoMember(9)] public int mvpRewardDays { get; set; }
}

/// <summary>What a clan battle earned the player.</summary>
[ProtoContract]
public sealed class TRoomClanBattleResult : Extensible
{
    [ProtoMember(1)] public long clanID { get; set; }
    /// <summary>
    /// The item comes as loose numbers and not as a TItem, so there is no null to test when none
    /// was sent, only zeros.
    /// </summary>
    [ProtoMember(2)] public long itemDataID { get; set; }
    [ProtoMember(3)] public int itemCount { get; set; }
    [ProtoMember(4)] public int itemGrade { get; set; }
    [ProtoMember(5)] public int itemLevel { get; set; }
    [ProtoMember(6)] public int clanContribution { get; set; }
    [ProtoMember(7)] public int clanGoldenMedal { get; set; }
    [ProtoMember(8)] public int bonusContribution { get; set; }
}

/*
 * Defines the protobuf-net messages for viewing a player: a profile looked up with GetPlayerInfo
 * and a life story read in pages with GetPlayerHistory. Both answers carry a status as field 1,
 * and the profile parts can be null.
 */
namespace Orvane.Wire;

/// <summary>A player's ranks, fame and birthday.</summary>
[ProtoContract]
public sealed class TPlayerDetails : Extensible
{
    /// <summary>
    /// Ranks are not required, so a rank of 0 and a missing rank look the same to a reader.
    /// </summary>
    [ProtoMember(1)] public int monthlyRank { get; set; }
    [ProtoMember(2)] public int weeklyRank { get; set; }
    [ProtoMember(3)] public int clanMonthlyRank { get; set; }
    [ProtoMember(4)] public int clanWeeklyRank { get; set; }
    [ProtoMember(5)] public long unitDataID { get; set; }
    [ProtoMember(6)] public int fame { get; set; }
    [ProtoMember(7)] public int weekFame { get; set; }
    [ProtoMember(8)] public int ladderRank { get; set; }
    [ProtoMember(9)] public long birthdayGameTimeAt { get; set; }
}

/// <summary>A line of a character's life story.</summary>
[ProtoContract]
public sealed class THistoryLine : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long history_id { get; set; }
    /// <summary>
    /// Not Unix time, so it must not be turned into a real date or compared with the times in
    /// mails.
    /// </summary>
    [ProtoMember(3, IsRequired = true)] public long gameTimeAt { get; set; } // seconds of the game's calendar
    [ProtoMember(4), DefaultValue("")] public string param1 { get; set; } = "";
}

/// <summary>Asks for a player's profile.</summary>
[ProtoContract]
public sealed class GetPlayerInfo : Extensible, IRequest<GetPlayerInfoResult>, IRepeatable
{
    [ProtoMember(1)] public long playerID { get; set; }
    /// <summary>
    /// A second way to name the player; the type allows both or neither to be set.
    /// </summary>
    [ProtoMember(2), DefaultValue("")] public string playerName { get; set; } = "";
}

/// <summary>A player's profile.</summary>
[ProtoContract]
public sealed class GetPlayerInfoResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public TPlayer? player { get; set; }
    [ProtoMember(4)] public TUnitClothes? clothes { get; set; }
    [ProtoMember(5)] public bool housePublic { get; set; }
    /// <summary>
    /// The numbers 2, 6 and 7 are skipped in this message. Keep the gaps, since renumbering would
    /// make readers put values into the wrong properties.
    /// </summary>
    [ProtoMember(8)] public bool hideHat { get; set; }
}

/// <summary>Asks for a page of a character's life story.</summary>
[ProtoContract]
public sealed class GetPlayerHistory : Extensible, IRequest<GetPlayerHistory.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public long target_playerID { get; set; }
    /// <summary>
    /// Marks where the page starts, with count as its size. The answer returns no next position, so
    /// the caller has to take it from the lines it received.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long paging_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<THistoryLine> lines { get; } = [];
    }
}

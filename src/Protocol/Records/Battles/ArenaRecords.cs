/*
 * Holds the arena data that messages embed: results per season, totals over all seasons, seasons
 * with their rewards, champions, open-field duels and match scores. TPlayerArenaInfoTotal gathers
 * the first two as lists, and ArenaResultOpen carries one of each after a match. The classes are
 * protobuf-net contracts that check and compute nothing, so related figures agree only if the
 * sender made them agree. Field numbers count within one class, so the same number can mean
 * different things in two of them.
 */
namespace Orvane.Wire;

/// <summary>A player's results in one season and arena size.</summary>
[ProtoContract]
public sealed class TPlayerRating : Extensible
{
    /// <summary>
    /// Season and type together identify a row, so a lookup in TPlayerArenaInfoTotal.ratings has to
    /// match both.
    /// </summary>
    [ProtoMember(1)] public int season_ID { get; set; }
    [ProtoMember(2)] public int type { get; set; } // ArenaSubType
    [ProtoMember(3)] public int rating { get; set; }
    [ProtoMember(4)] public int tier { get; set; }
    /// <summary>
    /// Sent ready made and not computed from the counters below, so nothing here keeps them in
    /// step.
    /// </summary>
    [ProtoMember(5)] public int count { get; set; }
    [ProtoMember(6)] public int wins { get; set; }
    [ProtoMember(7)] public int loses { get; set; }
    [ProtoMember(8)] public int escapes { get; set; }
    [ProtoMember(9)] public int draws { get; set; }
    [ProtoMember(10)] public bool reward { get; set; }
    [ProtoMember(11)] public int daily_gold { get; set; }
    [ProtoMember(12)] public int daily_escapes { get; set; }
    /// <summary>
    /// A row without a rank reads as 0, which an ascending sort puts ahead of rank 1.
    /// </summary>
    [ProtoMember(13)] public int rank { get; set; }
}

/// <summary>A player's results of all seasons in one arena size.</summary>
[ProtoContract]
public sealed class TPlayerTotalRecord : Extensible
{
    [ProtoMember(1)] public int type { get; set; } // ArenaSubType
    [ProtoMember(2)] public int count { get; set; }
    [ProtoMember(3)] public int wins { get; set; }
    [ProtoMember(4)] public int loses { get; set; }
    [ProtoMember(5)] public int escapes { get; set; }
    [ProtoMember(6)] public int best_rank { get; set; }
    /// <summary>
    /// Comes after best_rank, so the numbers don't follow TPlayerRating: draws is 7 here and 9
    /// there.
    /// </summary>
    [ProtoMember(7)] public int draws { get; set; }
}

/// <summary>All of a player's arena results.</summary>
[ProtoContract]
public sealed class TPlayerArenaInfoTotal : Extensible
{
    [ProtoMember(1)] public int current_season_id { get; set; }
    /// <summary>
    /// Mixes seasons and sizes. Given seasons 3 and 4 in two sizes there can be four rows, and
    /// current_season_id 4 picks out two of them.
    /// </summary>
    [ProtoMember(2)] public List<TPlayerRating> ratings { get; } = [];
    [ProtoMember(3)] public List<TPlayerTotalRecord> total_records { get; } = [];
}

/// <summary>A player's arena results in brief.</summary>
[ProtoContract]
public sealed class TPlayerArenaInfo : Extensible
{
    [ProtoMember(1)] public int current_season_id { get; set; }
    /// <summary>
    /// Each figure has its own field per size, so another arena size would need new numbers here,
    /// whereas TPlayerArenaInfoTotal would just get more rows.
    /// </summary>
    [ProtoMember(4)] public int total_wins_1vs1 { get; set; }
    [ProtoMember(5)] public int total_best_rank_1vs1 { get; set; }
    [ProtoMember(6)] public int total_wins_3vs3 { get; set; }
    [ProtoMember(7)] public int total_best_rank_3vs3 { get; set; }
    [ProtoMember(8)] public int prev_rank_1vs1 { get; set; }
    [ProtoMember(9)] public int prev_tier_1vs1 { get; set; }
    [ProtoMember(10)] public int prev_rating_1vs1 { get; set; }
    [ProtoMember(11)] public int prev_rank_3vs3 { get; set; }
    [ProtoMember(12)] public int prev_tier_3vs3 { get; set; }
    [ProtoMember(13)] public int prev_rating_3vs3 { get; set; }
    [ProtoMember(14)] public int curr_rank_1vs1 { get; set; }
    [ProtoMember(15)] public int curr_tier_1vs1 { get; set; }
    /// <summary>
    /// From number 16 on, the field key takes two bytes: 16 &lt;&lt; 3 is 128, which no longer fits
    /// in seven bits, while 15 &lt;&lt; 3 is 120 and does.
    /// </summary>
    [ProtoMember(16)] public int curr_rating_1vs1 { get; set; }
    [ProtoMember(17)] public int curr_rank_3vs3 { get; set; }
    [ProtoMember(18)] public int curr_tier_3vs3 { get; set; }
    [ProtoMember(19)] public int curr_rating_3vs3 { get; set; }
}

/// <summary>An arena season and its rewards.</summary>
[ProtoContract]
public sealed class TPlayerArenaSaeson : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string title { get; set; } = "";
    [ProtoMember(3)] public int startIntegerDate { get; set; }
    [ProtoMember(4)] public int endIntegerDate { get; set; }
    [ProtoMember(5)] public List<TItem> reward1vs1 { get; } = [];
    [ProtoMember(6)] public List<TItem> reward3vs3 { get; } = [];
}

/// <summary>One of the arena's champions.</summary>
[ProtoContract]
public sealed class TPlayerArenaRanker : Extensible
{
    /// <summary>
    /// Travels with the entry, so readers needn't rely on the order of the list.
    /// </summary>
    [ProtoMember(1)] public int rank { get; set; }
    [ProtoMember(2)] public TPlayer? player { get; set; }
}

/// <summary>A duel in the open.</summary>
[ProtoContract]
public sealed class TFieldArena : Extensible
{
    /// <summary>
    /// All four fields are required, so a duel at position 0, 0 still sends both coordinates.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long unit_id_1 { get; set; }
    [ProtoMember(2, IsRequired = true)] public long unit_id_2 { get; set; }
    [ProtoMember(3, IsRequired = true)] public int pos_x { get; set; }
    [ProtoMember(4, IsRequired = true)] public int pos_y { get; set; }
}

/// <summary>How much gold the arena pays at most.</summary>
[ProtoContract]
public sealed class TNPCCommandArena : Extensible
{
    [ProtoMember(1)] public int maxGainGold1vs1 { get; set; }
    [ProtoMember(2)] public int maxGainGold3vs3 { get; set; }
}

/// <summary>The score of an arena match.</summary>
[ProtoContract]
public sealed class TRoomArenaInfo : Extensible
{
    /// <summary>
    /// No winner is sent, only the numbers, so the reader has to compare them. A score of 0 is not
    /// written and reads back as 0.
    /// </summary>
    [ProtoMember(1)] public int scoreA { get; set; }
    [ProtoMember(2)] public int scoreB { get; set; }
    [ProtoMember(3)] public int scoreTarget { get; set; }
}

/*
 * Carries two kinds of timed events: THotTime, which raises gains, and TOnTime, which rewards
 * being online. A client fetches both lists with GetTimeEvents, then keeps them current from
 * HottimeUpdated and OntimeUpdated, which bring whole records to add and bare ids to remove.
 */
namespace Orvane.Wire;

/// <summary>A period of bonuses; a ratio of 0.1 is ten per cent more.</summary>
[ProtoContract]
public sealed class THotTime : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public long untilAt { get; set; }
    [ProtoMember(3)] public bool isEnabled { get; set; }
    [ProtoMember(4)] public int condition_time_begin { get; set; }
    [ProtoMember(5)] public int condition_time_end { get; set; }
    /// <summary>
    /// The extra share, not the full factor: multiply by 1 + ratio. With 0.1, 200 experience
    /// becomes 220. A ratio of 0 means no bonus and is not written, so an absent ratio is harmless.
    /// </summary>
    [ProtoMember(6)] public float exp_ratio { get; set; }
    [ProtoMember(7)] public float coin_ratio { get; set; }
    [ProtoMember(8)] public float item_enchant_success_ratio { get; set; }
    [ProtoMember(9)] public float item_promote_success_ratio { get; set; }
    [ProtoMember(10)] public float item_upgrade_success_ratio { get; set; }
    [ProtoMember(11)] public float spawn_pet_ratio { get; set; }
    [ProtoMember(12)] public float compose_pet_ratio { get; set; }
    [ProtoMember(13)] public float clan_exp_ratio { get; set; }
    [ProtoMember(14)] public long startAt { get; set; } // Unix seconds
    [ProtoMember(15)] public long endAt { get; set; } // Unix seconds
    [ProtoMember(16), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(17), DefaultValue("")] public string desc { get; set; } = "";
    /// <summary>
    /// Numbered 18, away from the other ratios at 6 to 13, so code that copies or lists the ratios
    /// must pick it up separately.
    /// </summary>
    [ProtoMember(18)] public float item_upgrade_cost_ratio { get; set; }
}

/// <summary>A period in which being online earns a reward.</summary>
[ProtoContract]
public sealed class TOnTime : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public long untilAt { get; set; }
    [ProtoMember(3)] public bool isEnabled { get; set; }
    [ProtoMember(4)] public int condition_time_begin { get; set; }
    [ProtoMember(5)] public int condition_time_end { get; set; }
    /// <summary>
    /// The reward is spread over flat fields, so one period can describe one item only; several
    /// rewards would need a list under a new number.
    /// </summary>
    [ProtoMember(6)] public long reward_item_id { get; set; }
    [ProtoMember(7)] public int reward_item_grade { get; set; }
    [ProtoMember(8)] public int reward_item_level { get; set; }
    [ProtoMember(9)] public int reward_item_count { get; set; }
    [ProtoMember(10)] public int reward_hour_limit { get; set; }
    [ProtoMember(11)] public long startAt { get; set; } // Unix seconds
    [ProtoMember(12)] public long endAt { get; set; } // Unix seconds
    [ProtoMember(13)] public bool rewarded { get; set; }
    [ProtoMember(14), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(15), DefaultValue("")] public string desc { get; set; } = "";
    [ProtoMember(16)] public int reward_type { get; set; }
}

/// <summary>Asks for the bonus and reward periods.</summary>
[ProtoContract]
public sealed class GetTimeEvents : Extensible, IRequest<GetTimeEvents.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Bonus periods and reward periods stay in separate lists, as their records share no base
        /// type beyond Extensible.
        /// </summary>
        [ProtoMember(3)] public List<THotTime> hottimes { get; } = [];
        [ProtoMember(4)] public List<TOnTime> ontimes { get; } = [];
    }
}

/// <summary>Bonus periods came or went.</summary>
[ProtoContract]
public sealed class HottimeUpdated : Extensible
{
    [ProtoMember(1)] public List<THotTime> addedEvents { get; } = [];
    /// <summary>
    /// Ids to match against THotTime.id. A client that knows 7 and 8 and gets 9 added and 7 removed
    /// ends with 8 and 9.
    /// </summary>
    [ProtoMember(2)] public List<long> removeEvents { get; } = [];
}

/// <summary>Reward periods came or went.</summary>
[ProtoContract]
public sealed class OntimeUpdated : Extensible
{
    [ProtoMember(1)] public List<TOnTime> addedEvents { get; } = [];
    /// <summary>
    /// These ids refer to TOnTime.id alone, so apply them to the reward periods and leave bonus
    /// periods with the same number in place.
    /// </summary>
    [ProtoMember(2)] public List<long> removeEvents { get; } = [];
}

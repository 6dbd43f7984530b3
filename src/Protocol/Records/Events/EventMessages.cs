/*
 * Describes events, event points and bought packages, and the messages that read them, claim their
 * rewards and announce changes. A client asks with GetEvents or GetPlayerEventPointHistories,
 * which are marked IRepeatable; the three reward claims change state and are not. EventUpdated,
 * EventCurrencyUpdated and PackageUpdated have no reply type and carry the changed records
 * themselves. EventUpdated reuses the TEvent of GetEvents.Result, so a field added to that record
 * reaches both paths. Gaps in the ProtoMember numbers are part of the wire format and must not be
 * closed up.
 */
namespace Orvane.Wire;

/// <summary>An event and the player's progress in it.</summary>
[ProtoContract]
public sealed class TEvent : Extensible
{
    /// <summary>
    /// Identifies this record; the key into the game data is param_1, so the two are not
    /// interchangeable.
    /// </summary>
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int type { get; set; }
    [ProtoMember(3), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(4), DefaultValue("")] public string desc { get; set; } = "";
    [ProtoMember(5)] public bool show_in_lobby_left { get; set; }
    [ProtoMember(6), DefaultValue("")] public string notice_url { get; set; } = "";
    [ProtoMember(7)] public bool show_badge { get; set; }
    /// <summary>
    /// Goes from 0 to 100 when the goal is met and to 101 once the reward is taken, so a reward is
    /// waiting only at 100. Being zero, "under way" is not written at all.
    /// </summary>
    [ProtoMember(8)] public int state { get; set; } // 0 under way, 100 done, 101 rewarded
    [ProtoMember(9)] public long param_1 { get; set; } // the event in the game data
    [ProtoMember(10)] public long param_2 { get; set; }
    [ProtoMember(11)] public int play_counter { get; set; }
    [ProtoMember(12)] public int day_counter { get; set; }
    /// <summary>
    /// Counted in seconds: compare it with DateTimeOffset.ToUnixTimeSeconds, since a millisecond
    /// clock would be about 1000 times too large and make each event look over.
    /// </summary>
    [ProtoMember(13)] public long until_at { get; set; } // Unix seconds
    [ProtoMember(14)] public long display_end_at { get; set; } // Unix seconds
    /// <summary>
    /// False is what a reader sees when the field is absent, so a sender has to set this to true
    /// explicitly.
    /// </summary>
    [ProtoMember(15)] public bool is_enabled { get; set; }
    [ProtoMember(16)] public int badge_key { get; set; }
    /// <summary>
    /// The property has no setter, so the serializer adds to the existing list. Merging a second
    /// payload into the same TEvent appends its keys to the old ones instead of replacing them.
    /// </summary>
    [ProtoMember(17)] public List<int> rewarded_keys { get; } = [];
    [ProtoMember(18)] public long start_at { get; set; } // Unix seconds
    /// <summary>
    /// JSON inside a protobuf string, so it needs a parse of its own. If field 19 is absent the
    /// initializer stays, so check for that before parsing.
    /// </summary>
    [ProtoMember(19), DefaultValue("")] public string data { get; set; } = ""; // JSON
}

/// <summary>The player's points of one event.</summary>
[ProtoContract]
public sealed class TEventCurrency : Extensible
{
    [ProtoMember(1)] public long currency_id { get; set; }
    [ProtoMember(2)] public long amount { get; set; }
}

/// <summary>Names an event reward already taken.</summary>
[ProtoContract]
public sealed class TEventRewardedInfo : Extensible
{
    [ProtoMember(1)] public List<int> key { get; } = [];
}

/// <summary>The player's progress in a bought package.</summary>
[ProtoContract]
public sealed class TPackage : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int packageID { get; set; }
    [ProtoMember(3)] public int state { get; set; } // 0 under way, 100 done, 101 rewarded
    /// <summary>
    /// Null when the field is absent, while a wrapper that is present but holds no missions gives
    /// an empty list. Check this property before reaching for the inner one.
    /// </summary>
    [ProtoMember(4)] public TPackageMissions? missions { get; set; }
}

/// <summary>The missions of a package.</summary>
[ProtoContract]
public sealed class TPackageMissions : Extensible
{
    [ProtoMember(1)] public List<TPackageMission> missions { get; } = [];
}

/// <summary>The progress in one mission of a package.</summary>
[ProtoContract]
public sealed class TPackageMission : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2)] public int current { get; set; }
    [ProtoMember(3)] public bool isCompleted { get; set; }
    [ProtoMember(4)] public int state { get; set; }
    [ProtoMember(5)] public long updated_at { get; set; }
}

/// <summary>One gain or spending of event points.</summary>
[ProtoContract]
public sealed class TPlayerEventPointHistory : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int event_point_id { get; set; }
    /// <summary>
    /// A spending is 0 and so is not written: an entry without field 3 reads as spent, not as
    /// unknown.
    /// </summary>
    [ProtoMember(3)] public int type { get; set; } // 0 spent, 1 gained
    [ProtoMember(4)] public int source { get; set; }
    [ProtoMember(5)] public int param1 { get; set; }
    [ProtoMember(6)] public int amount { get; set; }
    [ProtoMember(7)] public long created_at { get; set; }
}

/// <summary>Asks for the running events.</summary>
[ProtoContract]
public sealed class GetEvents : Extensible, IRequest<GetEvents.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Number 3 follows 1 directly. Moving it to 2 would make existing peers miss the list.
        /// </summary>
        [ProtoMember(3)] public List<TEvent> events { get; } = [];
    }
}

/// <summary>Claims an event's reward.</summary>
[ProtoContract]
public sealed class GetEventReward : Extensible, IRequest<GetEventReward.Result>
{
    [ProtoMember(1)] public long eventID { get; set; }
    [ProtoMember(2)] public int key { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public int dones { get; set; }
    }
}

/// <summary>Claims several rewards of an event.</summary>
[ProtoContract]
public sealed class GetEventRewardAll : Extensible, IRequest<GetEventRewardAll.Result>
{
    [ProtoMember(1)] public long event_id { get; set; }
    /// <summary>
    /// An empty list writes nothing, so the receiver gets only event_id and an empty list, never
    /// null.
    /// </summary>
    [ProtoMember(2)] public List<int> reward_keys { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Claims a package's reward.</summary>
[ProtoContract]
public sealed class GetPackageReward : Extensible, IRequest<GetPackageReward.Result>
{
    [ProtoMember(1)] public long packageID { get; set; }
    [ProtoMember(2)] public int key { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks where event points came from and went.</summary>
[ProtoContract]
public sealed class GetPlayerEventPointHistories : Extensible, IRequest<GetPlayerEventPointHistories.Result>, IRepeatable
{
    /// <summary>
    /// Written even when 0, so the request always states which points it asks about.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int event_point_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TPlayerEventPointHistory> histories { get; } = [];
    }
}

/// <summary>Events changed.</summary>
[ProtoContract]
public sealed class EventUpdated : Extensible
{
    /// <summary>
    /// Holds full TEvent records, not differences. An absent field means its default, not
    /// "unchanged": a record without state says 0, even if the receiver had 100 before.
    /// </summary>
    [ProtoMember(1)] public List<TEvent> events { get; } = [];
}

/// <summary>Event points changed.</summary>
[ProtoContract]
public sealed class EventCurrencyUpdated : Extensible
{
    /// <summary>
    /// The only field, yet numbered 2; the number has to stay for peers to find the list.
    /// </summary>
    [ProtoMember(2)] public List<TEventCurrency> currencies { get; } = [];
}

/// <summary>Packages changed.</summary>
[ProtoContract]
public sealed class PackageUpdated : Extensible
{
    [ProtoMember(1)] public List<TPackage> packages { get; } = [];
}

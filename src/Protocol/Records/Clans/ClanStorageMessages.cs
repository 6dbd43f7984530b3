/*
 * Carries the messages for the clan's shared storage: its tabs, its log, the items that found no
 * room, and handing items out. Lists come back through the requests marked IRepeatable. The
 * requests that unlock, retrieve or distribute return only a status, so a caller sees their effect
 * by asking for the lists again. An item is wrapped in a record that adds its own id, and often a
 * player's name and a time, around a TItem that may be null.
 */
namespace Orvane.Wire;

/// <summary>An item in the clan's storage.</summary>
[ProtoContract]
public sealed class TClanBagItem : Extensible
{
    /// <summary>
    /// Required, so it is written even at 0. ClanBagItemDistribute has a uid of the same type to
    /// name the stored item.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long uid { get; set; }
    [ProtoMember(2)] public TItem? item { get; set; }
}

/// <summary>An entry of the storage's log.</summary>
[ProtoContract]
public sealed class TClanStorageHistory : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public long playerID { get; set; }
    [ProtoMember(3), DefaultValue("")] public string playerName { get; set; } = "";
    [ProtoMember(4)] public TItem? item { get; set; }
    [ProtoMember(5)] public long createdAt { get; set; } // Unix milliseconds
}

/// <summary>An item for which the storage had no room.</summary>
[ProtoContract]
public sealed class TClanBagExcessBaggage : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long uid { get; set; }
    [ProtoMember(2)] public TItem? item { get; set; }
    [ProtoMember(3), DefaultValue("")] public string player_name { get; set; } = "";
    /// <summary>
    /// Number 4 is skipped here, so the time has number 5 as createdAt does in TClanStorageHistory.
    /// </summary>
    [ProtoMember(5)] public long created_at { get; set; } // Unix milliseconds
}

/// <summary>An item kept for the clan for the time being.</summary>
[ProtoContract]
public sealed class TClanTempStorageItem : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public long playerID { get; set; }
    [ProtoMember(3), DefaultValue("")] public string playerName { get; set; } = "";
    [ProtoMember(4)] public TItem? item { get; set; }
    [ProtoMember(5)] public long createdAt { get; set; }
}

/// <summary>Asks for one tab of the storage.</summary>
[ProtoContract]
public sealed class ClanBagItemList : Extensible, IRequest<ClanBagItemList.Result>, IRepeatable
{
    [ProtoMember(1)] public int bagID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TClanBagItem> items { get; } = [];
        /// <summary>
        /// ClanUnlockStorage does not return the new number of rows, so ask for the tab again after
        /// unlocking to refresh this.
        /// </summary>
        [ProtoMember(3)] public int unlockedRowCount { get; set; }
        [ProtoMember(4)] public long lastUpdatedID { get; set; }
    }
}

/// <summary>Opens another row of a storage tab.</summary>
[ProtoContract]
public sealed class ClanUnlockStorage : Extensible, IRequest<ClanUnlockStorage.Result>
{
    /// <summary>
    /// Required, so tab 0 is written out. In ClanBagItemList the same 0 is left off, and both
    /// requests read back as tab 0.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int bag_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Asks for a page of the storage's log.</summary>
[ProtoContract]
public sealed class ClanBagHistorieList : Extensible, IRequest<ClanBagHistorieList.Result>, IRepeatable
{
    [ProtoMember(1)] public int bagID { get; set; }
    /// <summary>
    /// The result has no next index, unlike that of GetClanHistories, so the caller must work out
    /// the start of the next page itself.
    /// </summary>
    [ProtoMember(2)] public long start { get; set; }
    [ProtoMember(3)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TClanStorageHistory> histories { get; } = [];
    }
}

/// <summary>Asks for the items for which the storage had no room.</summary>
[ProtoContract]
public sealed class ClanBagExcessBaggageList : Extensible, IRequest<ClanBagExcessBaggageList.Result>, IRepeatable
{
    /// <summary>
    /// There is a count but no start, so this request can limit the list but cannot ask for a later
    /// page.
    /// </summary>
    [ProtoMember(1)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TClanBagExcessBaggage> baggages { get; } = [];
    }
}

/// <summary>Moves a waiting item into the storage.</summary>
[ProtoContract]
public sealed class RetrieveClanStorage : Extensible, IRequest<RetrieveClanStorage.Result>
{
    /// <summary>
    /// Names the tab that is to take the item. The answer does not show the tab's new content,
    /// which has to be read through ClanBagItemList.
    /// </summary>
    [ProtoMember(1)] public int bagID { get; set; }
    [ProtoMember(2)] public long itemID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Shares a stored item out among members.</summary>
[ProtoContract]
public sealed class ClanBagItemDistribute : Extensible, IRequest<ClanBagItemDistribute.Result>
{
    [ProtoMember(1)] public long uid { get; set; }
    [ProtoMember(2)] public int count { get; set; }
    /// <summary>
    /// Holds whole TPlayer messages, where AllowJoinClan sends bare ids, so the payload grows with
    /// the data filled into each player.
    /// </summary>
    [ProtoMember(3)] public List<TPlayer> players { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

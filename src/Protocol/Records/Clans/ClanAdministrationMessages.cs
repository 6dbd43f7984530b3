/*
 * Carries the protobuf-net messages for running a clan: roles, texts, emblem, joining rule, paid
 * renaming, chronicle, attendance and base. A request names the message that answers it in the
 * type argument of IRequest, be it a separate class, a nested Result or, for both purchases, the
 * shared BuyCashItem.Result. The classes hold data only, and a member is known on the wire by its
 * ProtoMember number, so a changed number or type breaks the exchange while a changed name does
 * not. Fields that a reader does not know are kept by Extensible and written out again.
 */
namespace Orvane.Wire;

/// <summary>An entry of the clan's chronicle.</summary>
[ProtoContract]
public sealed class TClanHistory : Extensible
{
    /// <summary>
    /// The attribute and the initializer belong together: an empty name is left off the wire, and a
    /// reader that finds no field keeps the initializer's "" instead of null.
    /// </summary>
    [ProtoMember(1), DefaultValue("")] public string playerName { get; set; } = "";
    /// <summary>
    /// Sent as a plain int, so a value outside the enum still deserializes, and code that switches
    /// on it needs a default case.
    /// </summary>
    [ProtoMember(2)] public int type { get; set; } // Constants.ClanHistoryType
    [ProtoMember(3)] public long param1 { get; set; }
    [ProtoMember(4)] public long param2 { get; set; }
    [ProtoMember(5)] public long createdAt { get; set; }
}

/// <summary>Whether a member attended today.</summary>
[ProtoContract]
public sealed class TClanAttendanceListCell : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2)] public bool attendedToday { get; set; }
}

/// <summary>Appoints a member to a role.</summary>
[ProtoContract]
public sealed class SetClanRole : Extensible, IRequest<SetClanRoleResult>
{
    [ProtoMember(1)] public long playerID { get; set; }
    [ProtoMember(2)] public int role { get; set; } // ClanRole
}

/// <summary>The roles that an appointment changed.</summary>
[ProtoContract]
public sealed class SetClanRoleResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    /// <summary>
    /// Needs no setter because the deserializer adds to the list that is already there. An empty
    /// list writes nothing, so a reader cannot tell it from a missing one.
    /// </summary>
    [ProtoMember(2)] public List<TClanRoleInfo> infos { get; } = [];
}

/// <summary>Sets the clan's introduction.</summary>
[ProtoContract]
public sealed class ChangeClanDesc : Extensible, IRequest<ChangeClanDescResult>
{
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";
}

/// <summary>Answers a new introduction.</summary>
[ProtoContract]
public sealed class ChangeClanDescResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
}

/// <summary>Sets the notice for the members.</summary>
[ProtoContract]
public sealed class ChangeClanNotice : Extensible, IRequest<ChangeClanNoticeResult>
{
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";
}

/// <summary>Answers a new notice.</summary>
[ProtoContract]
public sealed class ChangeClanNoticeResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
}

/// <summary>Sets the clan's emblem and flag.</summary>
[ProtoContract]
public sealed class ChangeClanEmblem : Extensible, IRequest<ChangeClanEmblem.Result>
{
    [ProtoMember(1)] public long clan_id { get; set; }
    [ProtoMember(2)] public int emblem_id { get; set; }
    /// <summary>
    /// Colours go out here as signed ids, whereas CreateClan and TClan carry a uint emblem_color
    /// and flag_color, so the values are not interchangeable by type.
    /// </summary>
    [ProtoMember(3)] public int emblem_color_id { get; set; }
    [ProtoMember(4)] public int flag_id { get; set; }
    [ProtoMember(5)] public int flag_color_id { get; set; }

    /// <summary>
    /// A nested message needs its own ProtoContract, as the attribute on the outer class does not
    /// cover it.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Sets how the clan takes new members.</summary>
[ProtoContract]
public sealed class ChangeClanJoinType : Extensible, IRequest<ChangeClanJoinType.Result>
{
    [ProtoMember(1)] public long clanID { get; set; }
    [ProtoMember(2)] public int joinType { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Pays to rename the clan.</summary>
[ProtoContract]
public sealed class BuyChangeClanName : Extensible, IRequest<BuyCashItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
}

/// <summary>Pays to colour the clan's name.</summary>
[ProtoContract]
public sealed class BuyChangeClanNameColor : Extensible, IRequest<BuyCashItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    /// <summary>
    /// Unsigned because an opaque colour does not fit an int: 0xFFFF0000 is 4294901760, above the
    /// int limit of 2147483647.
    /// </summary>
    [ProtoMember(2)] public uint color { get; set; } // 0xAARRGGBB
    [ProtoMember(3)] public bool continuous { get; set; }
}

/// <summary>Asks for a page of the clan's chronicle.</summary>
[ProtoContract]
public sealed class GetClanHistories : Extensible, IRequest<GetClanHistories.Result>, IRepeatable
{
    [ProtoMember(1)] public long clanID { get; set; }
    [ProtoMember(2)] public int type { get; set; }
    /// <summary>
    /// Its counterpart is nextIndex in the result, which has the same type and tells where the
    /// following page begins.
    /// </summary>
    [ProtoMember(3)] public long startIndex { get; set; }
    [ProtoMember(4)] public int count { get; set; }
    [ProtoMember(5)] public bool sortASC { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Number 2 is skipped. Closing the gap would make the other end read this list and
        /// nextIndex under the wrong numbers.
        /// </summary>
        [ProtoMember(3)] public List<TClanHistory> histories { get; } = [];
        [ProtoMember(4)] public long nextIndex { get; set; }
    }
}

/// <summary>Signs the player in with the clan for today.</summary>
[ProtoContract]
public sealed class ClanAttendance : Extensible, IRequest<ClanAttendance.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// IsRequired writes the status even when it is 0. A plain status leaves 0 off the wire,
        /// and the reader ends up with 0 either way.
        /// </summary>
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public int monthly_attendance { get; set; }
    }
}

/// <summary>Goes to the clan's base.</summary>
[ProtoContract]
public sealed class JoinClanBase : Extensible, IRequest<JoinClanBase.Result>
{
    /// <summary>
    /// The request has no members and so serializes to an empty payload; only its type tells the
    /// receiver what is asked.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

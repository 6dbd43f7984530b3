/*
 * Defines the protobuf-net messages for finding and entering weddings. GetWeddingRoomList returns
 * the rooms, and CheckEnterWeddingRoom sends a chosen room's server_id, room_id and map_id back to
 * ask for entry. The answers carry a required status.
 */
namespace Orvane.Wire;

/// <summary>A wedding that guests can join.</summary>
[ProtoContract]
public sealed class TWeddingRoomInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int server_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int room_channel_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long room_id { get; set; }
    [ProtoMember(4, IsRequired = true)] public long map_id { get; set; }
    [ProtoMember(5, IsRequired = true)] public long groom_id { get; set; }
    [ProtoMember(6, IsRequired = true)] public long bride_id { get; set; }
    /// <summary>
    /// The names can be null while the IDs are written even when 0, so identify the couple by ID.
    /// </summary>
    [ProtoMember(7)] public string? groom_name { get; set; }
    [ProtoMember(8)] public string? bride_name { get; set; }
    /// <summary>
    /// Tells a guest before asking that the room is secret; the matching text goes into
    /// CheckEnterWeddingRoom.secret.
    /// </summary>
    [ProtoMember(9, IsRequired = true)] public bool is_secret { get; set; }
    [ProtoMember(10)] public long created_at { get; set; } // Unix seconds
}

/// <summary>The couple of a wedding room.</summary>
[ProtoContract]
public sealed class TRoomWeddingInfo : Extensible
{
    /// <summary>
    /// Not required here, unlike in TWeddingRoomInfo, so a 0 is left out and reads back as 0.
    /// </summary>
    [ProtoMember(1)] public long groom_id { get; set; }
    [ProtoMember(2)] public long bride_id { get; set; }
}

/// <summary>Asks for the weddings under way.</summary>
[ProtoContract]
public sealed class GetWeddingRoomList : Extensible, IRequest<GetWeddingRoomList.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TWeddingRoomInfo> wedding_room_infos { get; } = [];
    }
}

/// <summary>Asks to be let in to a wedding.</summary>
[ProtoContract]
public sealed class CheckEnterWeddingRoom : Extensible, IRequest<CheckEnterWeddingRoom.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int server_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long room_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long map_id { get; set; }
    /// <summary>
    /// Null is not written, so a request for a room without a secret can leave this unset.
    /// </summary>
    [ProtoMember(4)] public string? secret { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

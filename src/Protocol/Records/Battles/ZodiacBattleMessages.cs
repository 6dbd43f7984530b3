/*
 * Declares the protobuf-net messages of the zodiac battle: finding a room, queueing for a full
 * one, entering, leaving, and the news pushed during the fight. A request names its reply through
 * IRequest and nests it as Result, while the other types have no reply. By protobuf-net's
 * defaults, members marked IsRequired are written even at zero; the rest are left out at zero or
 * empty, and the reader then keeps the property's initial value. The ProtoMember number identifies
 * a value on the wire, not its name, so properties can be renamed but not renumbered. Extensible
 * keeps fields with unknown numbers and writes them back.
 */
namespace Orvane.Wire;

/// <summary>A room of the zodiac battle.</summary>
[ProtoContract]
public sealed class TZodiacBattleInfo : Extensible
{
    /// <summary>
    /// The number becomes part of the wire key: member 1 as a varint has key 08, so room id 300
    /// goes out as 08 AC 02.
    /// </summary>
    [ProtoMember(1)] public long room_id { get; set; }
    [ProtoMember(2)] public long map_id { get; set; }
    [ProtoMember(3)] public int ardenvale_number { get; set; }
    [ProtoMember(4)] public int brackmoor_number { get; set; }
    [ProtoMember(5)] public int state { get; set; } // Room.State
    [ProtoMember(6)] public int win_team { get; set; }
    [ProtoMember(7)] public int server_id { get; set; }
    [ProtoMember(8)] public int index { get; set; }
    /// <summary>
    /// DefaultValue makes the serializer skip an empty host, and the initializer gives the reader
    /// the same empty string instead of null. The two have to agree.
    /// </summary>
    [ProtoMember(9), DefaultValue("")] public string host { get; set; } = "";
}

/// <summary>Asks which phase the zodiac battle is in.</summary>
[ProtoContract]
public sealed class GetZodiacBattleState : Extensible, IRequest<GetZodiacBattleState.Result>
{
    /// <summary>
    /// This reply has no status and does not implement IHasStatus, so code that checks replies
    /// through that interface passes it by.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible
    {
        /// <summary>
        /// Zero is not written, so a reply with state, zodiac and round all 0 is an empty message
        /// and still a valid one.
        /// </summary>
        [ProtoMember(1)] public int state { get; set; }
        [ProtoMember(2)] public int zodiac { get; set; }
        [ProtoMember(3)] public int round { get; set; }
    }
}

/// <summary>Asks for the rooms of the zodiac battle.</summary>
[ProtoContract]
public sealed class GetZodiacBattleInfo : Extensible, IRequest<GetZodiacBattleInfo.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// There is no setter: the deserializer and callers add to the existing list. An empty list
        /// writes nothing, so "no rooms" and "field absent" arrive alike.
        /// </summary>
        [ProtoMember(2)] public List<TZodiacBattleInfo> battle_infos { get; } = [];
        [ProtoMember(3)] public int state { get; set; }
    }
}

/// <summary>Queues for a full battle room.</summary>
[ProtoContract]
public sealed class IssuanceZodiacBattleRoomWaitNumber : Extensible, IRequest<IssuanceZodiacBattleRoomWaitNumber.Result>
{
    /// <summary>
    /// Server, room and map have the same numbers in the three queue requests, but not in
    /// TZodiacBattleInfo, where room is 1, map 2 and server 7. Copy them by name.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int server_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long room_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long map_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Not required, unlike status, so a wait number of 0 and a missing one look the same to
        /// the reader.
        /// </summary>
        [ProtoMember(2)] public int wait_number { get; set; }
    }
}

/// <summary>Asks for the player's place in the queue.</summary>
[ProtoContract]
public sealed class GetZodiacBattleRoomWaitNumber : Extensible, IRequest<GetZodiacBattleRoomWaitNumber.Result>
{
    /// <summary>
    /// The queueing reply hands out no ticket id, so the caller has to keep these three ids to ask
    /// for its place or to cancel.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int server_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long room_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long map_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public int wait_number { get; set; }
    }
}

/// <summary>Leaves the queue.</summary>
[ProtoContract]
public sealed class CancelZodiacBattleRoomWait : Extensible, IRequest<CancelZodiacBattleRoomWait.Result>
{
    [ProtoMember(1, IsRequired = true)] public int server_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long room_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long map_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Asks whether a battle room is open, and on which server.</summary>
[ProtoContract]
public sealed class PeekJoinableZodaicBattleRoom : Extensible, IRequest<PeekJoinableZodaicBattleRoom.Result>, IRepeatable
{
    /// <summary>
    /// Here room comes first and server last, the reverse of the queue requests, and none is
    /// required, so an id of 0 is not written.
    /// </summary>
    [ProtoMember(1)] public long room_id { get; set; }
    [ProtoMember(2)] public long map_id { get; set; }
    [ProtoMember(3)] public int server_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2), DefaultValue("")] public string host { get; set; } = "";
        [ProtoMember(3)] public long room_id { get; set; }
        [ProtoMember(4)] public long map_id { get; set; }
        [ProtoMember(5)] public int server_id { get; set; }
    }
}

/// <summary>Enters a battle room of this server.</summary>
[ProtoContract]
public sealed class RequestJoinZodiacBattleRoom : Extensible, IRequest<RequestJoinZodiacBattleRoom.Result>
{
    /// <summary>
    /// Only the room is named, so a room on another server cannot be expressed here; the peek reply
    /// carries host and server_id for that.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long room_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Leaves the zodiac battle.</summary>
[ProtoContract]
public sealed class LeaveZodiacBattle : Extensible, IRequest<LeaveZodiacBattle.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2), DefaultValue("")] public string host { get; set; } = "";
    }
}

/// <summary>The zodiac battle draws near, starts or is decided.</summary>
[ProtoContract]
public sealed class ZodiacBattleNotify : Extensible
{
    [ProtoMember(1)] public int state { get; set; }
    [ProtoMember(2)] public int hometown_id { get; set; }
    [ProtoMember(3)] public int start_remain_time { get; set; }
    [ProtoMember(4)] public long buff_id { get; set; }
}

/// <summary>Something happened in the battle room.</summary>
[ProtoContract]
public sealed class NotifyZodiacBattleRoom : Extensible
{
    [ProtoMember(1)] public int type { get; set; }
    [ProtoMember(2)] public int nation { get; set; }
    [ProtoMember(3)] public int zodiac { get; set; }
    [ProtoMember(4), DefaultValue("")] public string key { get; set; } = "";
}

/// <summary>How a moving objective of the battle stands.</summary>
[ProtoContract]
public sealed class ZodiacBattleCapture : Extensible
{
    [ProtoMember(1)] public long unit_id { get; set; }
    [ProtoMember(2)] public int state { get; set; }
    [ProtoMember(3)] public int move_energy { get; set; }
}

/// <summary>A nation has another leader.</summary>
[ProtoContract]
public sealed class ZodiacBattleLeaderChange : Extensible
{
    /// <summary>
    /// Both members are required, so a nation or leader id of 0 still reaches the wire as an
    /// explicit value.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int nation { get; set; }
    [ProtoMember(2, IsRequired = true)] public long leader_id { get; set; }
}

/// <summary>Who won the battle room; 0 is a draw.</summary>
[ProtoContract]
public sealed class ZodiacBattleRoomResult : Extensible
{
    /// <summary>
    /// A draw is 0, which is not written, so it arrives as an empty message. A reader has to take
    /// the missing field as a draw, not as an error.
    /// </summary>
    [ProtoMember(1)] public int hometownid { get; set; }
}

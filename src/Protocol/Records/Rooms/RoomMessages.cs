namespace Orvane.Wire;

/// <summary>Asks to move to a room, named by id, map, tag or a player in it.</summary>
[ProtoContract]
public sealed class RequestJoinRoom : Extensible, IRequest<RequestJoinRoom.Result>
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string secret { get; set; } = ""; // never log
    [ProtoMember(3), DefaultValue("")] public string tag { get; set; } = "";
    [ProtoMember(4)] public bool join_empty_room { get; set; }
    [ProtoMember(5)] public bool buy_ticket { get; set; }
    [ProtoMember(6), DefaultValue(true)] public bool use_teleport_ticket { get; set; } = true;
    [ProtoMember(7)] public int mode { get; set; } // Room.Mode
    [ProtoMember(8)] public int map_id { get; set; }
    [ProtoMember(9)] public long npc_id { get; set; }
    [ProtoMember(10)] public bool use_premium_ticket { get; set; }
    [ProtoMember(11)] public long target_player_id { get; set; }
    [ProtoMember(12)] public bool is_restart { get; set; }
    [ProtoMember(13)] public bool is_zodiac_battle_wait { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public long room_id { get; set; }
    }
}

/// <summary>The player is now in this room.</summary>
[ProtoContract]
public sealed class JoinRoom : Extensible
{
    [ProtoMember(1)] public TRoom? room { get; set; }
}

/// <summary>The room has entered another state.</summary>
[ProtoContract]
public sealed class RoomStateChanged : Extensible
{
    [ProtoMember(1)] public TRoom? room { get; set; }
    [ProtoMember(2)] public double state_started_at { get; set; } // Unix seconds
}

/// <summary>The room's record changed within its state.</summary>
[ProtoContract]
public sealed class RoomUpdated : Extensible
{
    [ProtoMember(1)] public TRoom? room { get; set; }
}

/// <summary>One player of the room changed.</summary>
[ProtoContract]
public sealed class RoomPlayerUpdated : Extensible
{
    [ProtoMember(1)] public TPlayer? player { get; set; }
}

/// <summary>Something happens once in the room, such as a sound or an effect.</summary>
[ProtoContract]
public sealed class FireRoomEvent : Extensible
{
    [ProtoMember(1)] public int type { get; set; }
    [ProtoMember(2)] public List<string> args { get; } = [];
}

/// <summary>The field just entered, with its units and drops.</summary>
[ProtoContract]
public sealed class WelcomeField : Extensible
{
    [ProtoMember(1)] public TField? field { get; set; }
    [ProtoMember(2)] public TUnit? me { get; set; }
    [ProtoMember(3)] public List<TUnit> units { get; } = [];
    [ProtoMember(4)] public List<TDropItem> dropItems { get; } = [];
}

/// <summary>What stands on the field changed.</summary>
[ProtoContract]
public sealed class FieldUpdated : Extensible
{
    [ProtoMember(1)] public TField? field { get; set; }
}

/// <summary>The weather changed.</summary>
[ProtoContract]
public sealed class WeatherUpdated : Extensible
{
    [ProtoMember(1)] public TWeather? weather { get; set; }
}

/// <summary>The room's timer changed.</summary>
[ProtoContract]
public sealed class TimerUpdated : Extensible
{
    [ProtoMember(1)] public float timer { get; set; }
}

/// <summary>Asks for the players close by.</summary>
[ProtoContract]
public sealed class GetNearPlayers : Extensible, IRequest<GetNearPlayers.Result>, IRepeatable
{
    [ProtoMember(1)] public int type { get; set; }
    [ProtoMember(2)] public int job { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TPlayer> players { get; } = [];
    }
}

/// <summary>Asks for the players in a room.</summary>
[ProtoContract]
public sealed class GetRoomPlayers : Extensible, IRequest<GetRoomPlayers.Result>, IRepeatable
{
    [ProtoMember(1)] public long roomID { get; set; }
    [ProtoMember(2)] public bool excludePartyMember { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TPlayer> players { get; } = [];
    }
}

/// <summary>The client has finished loading the field.</summary>
[ProtoContract]
public sealed class FieldJoined : Extensible;

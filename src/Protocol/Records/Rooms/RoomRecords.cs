/*
 * Carries the state of rooms and maps as protobuf-net records that hold data and no logic. A TRoom
 * nests its players and a set of optional result and info records. A TField nests map objects,
 * collision entries and, through housing_data, a TFieldData whose layers hold cells. The wire
 * knows a member by its ProtoMember number and not by its name, so a changed or reused number
 * makes the two ends misread each other. The Extensible base keeps fields with unknown numbers, so
 * they survive being read and written again.
 */
namespace Orvane.Wire;

/// <summary>A room with its mode, state and players.</summary>
[ProtoContract]
public sealed class TRoom : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string secret { get; set; } = ""; // never log
    [ProtoMember(3), DefaultValue("")] public string name { get; set; } = "";
    /// <summary>
    /// A 0 is not written, so a room in state 0 looks the same on the wire as one whose state was
    /// not sent.
    /// </summary>
    [ProtoMember(4)] public int state { get; set; } // Room.State
    [ProtoMember(5)] public float stateTimer { get; set; } // seconds
    [ProtoMember(6)] public int maxPlayers { get; set; }
    [ProtoMember(7)] public int mode { get; set; } // Room.Mode
    /// <summary>
    /// There is no setter, as the serializer adds to the existing list. Merging a second message
    /// into the same TRoom therefore appends: 3 players followed by the same 3 leave 6 entries.
    /// </summary>
    [ProtoMember(8)] public List<TPlayer> players { get; } = [];
    [ProtoMember(9)] public long masterPlayerID { get; set; }
    [ProtoMember(10)] public int round { get; set; }
    [ProtoMember(11)] public List<float> outsideTone { get; } = [];
    [ProtoMember(12)] public bool chatEnabled { get; set; }
    [ProtoMember(13)] public int winTeam { get; set; } // Constants.TeamTag
    [ProtoMember(14)] public int mapID { get; set; }
    /// <summary>
    /// Number 15 has no member here, and neither has 29 below. A value sent under one of them ends
    /// up in the Extensible data and not in a property.
    /// </summary>
    [ProtoMember(16)] public TPlayer? me { get; set; }
    /// <summary>
    /// Null when the field was not sent. A result whose members are all at their defaults still
    /// arrives as an object, so test for null and not for zeros.
    /// </summary>
    [ProtoMember(17)] public TRoomBossResult? bossResult { get; set; }
    [ProtoMember(18)] public int subState { get; set; }
    [ProtoMember(19)] public TRoomCastleBattleResult? castleBattleResult { get; set; }
    [ProtoMember(20), DefaultValue("")] public string scoreText { get; set; } = "";
    [ProtoMember(21)] public List<string> scoreInfo { get; } = [];
    [ProtoMember(22)] public int minLevel { get; set; }
    [ProtoMember(23)] public int minAttack { get; set; }
    [ProtoMember(24)] public bool runningCutScene { get; set; }
    [ProtoMember(25)] public int timerType { get; set; }
    [ProtoMember(26)] public int maxRound { get; set; }
    [ProtoMember(27)] public float timer { get; set; }
    [ProtoMember(28)] public TRoomArenaInfo? arenaInfo { get; set; }
    [ProtoMember(30)] public int roomChannelID { get; set; }
    [ProtoMember(31)] public TRoomClanBattleResult? clanBattleResult { get; set; }
    /// <summary>
    /// A point in time, unlike stateTimer, which is a number of seconds.
    /// </summary>
    [ProtoMember(32)] public long untilAt { get; set; } // Unix seconds
    [ProtoMember(33)] public bool isPremium { get; set; }
    [ProtoMember(34)] public int serverChannelID { get; set; }
    [ProtoMember(35)] public TRoomRaidInfo? raid_info { get; set; }
    [ProtoMember(36)] public bool can_skip_cut_scene { get; set; }
    [ProtoMember(37)] public THousingInfo? housing_info { get; set; }
    [ProtoMember(38)] public long creator_id { get; set; }
    [ProtoMember(39)] public TRoomWeddingInfo? wedding_info { get; set; }
}

/// <summary>What stands on one instance of a map.</summary>
[ProtoContract]
public sealed class TField : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(3)] public long map_data_id { get; set; }
    [ProtoMember(6)] public TFieldData? housing_data { get; set; }
    [ProtoMember(7)] public List<TMapObject> objects { get; } = [];
    [ProtoMember(11)] public List<TFieldMapObjectCollideTo> map_object_collide_to { get; } = [];
    [ProtoMember(12)] public List<TFieldArena> field_arena { get; } = [];
}

/// <summary>The tile layout of a house.</summary>
[ProtoContract]
public sealed class TFieldData : Extensible
{
    [ProtoMember(1)] public List<TFieldLayer> layers { get; } = [];
}

/// <summary>One layer of a house's tiles.</summary>
[ProtoContract]
public sealed class TFieldLayer : Extensible
{
    [ProtoMember(1)] public int id { get; set; } // TileType
    /// <summary>
    /// Cells bring their own coordinates, so empty places need no entry: tiles at (0, 0) and (5, 3)
    /// take two cells, not a full grid of 24.
    /// </summary>
    [ProtoMember(2)] public List<TFieldLayerCell> cells { get; } = [];
}

/// <summary>A tile at its place.</summary>
[ProtoContract]
public sealed class TFieldLayerCell : Extensible
{
    [ProtoMember(1)] public int pos_x { get; set; }
    [ProtoMember(2)] public int pos_y { get; set; }
    [ProtoMember(3)] public long tile_id { get; set; }
}

/// <summary>A named rectangle on a map.</summary>
[ProtoContract]
public sealed class TMapObject : Extensible
{
    [ProtoMember(1)] public int x { get; set; }
    [ProtoMember(2)] public int y { get; set; }
    [ProtoMember(3)] public int width { get; set; }
    [ProtoMember(4)] public int height { get; set; }
    [ProtoMember(5)] public bool trigger { get; set; }
    [ProtoMember(6), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(7), DefaultValue("")] public string check_condition_type { get; set; } = "";
    /// <summary>
    /// Travels as text whatever it stands for, so it has to be read together with
    /// check_condition_type.
    /// </summary>
    [ProtoMember(8), DefaultValue("")] public string check_condition_value { get; set; } = "";
    [ProtoMember(9)] public int id { get; set; }
}

/// <summary>Whom a named map object blocks.</summary>
[ProtoContract]
public sealed class TFieldMapObjectCollideTo : Extensible
{
    /// <summary>
    /// The entry has no object id, so the name is what can tie it to a TMapObject.
    /// </summary>
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2)] public int collideTo { get; set; }
}

/// <summary>A kind of housing tile that the player owns.</summary>
[ProtoContract]
public sealed class TTile : Extensible
{
    /// <summary>
    /// An int, while TFieldLayerCell.tile_id is a long; comparing the two widens this one.
    /// </summary>
    [ProtoMember(1)] public int data_id { get; set; }
}

/// <summary>The weather effects of a field.</summary>
[ProtoContract]
public sealed class TWeather : Extensible
{
    [ProtoMember(1)] public int events { get; set; }
}

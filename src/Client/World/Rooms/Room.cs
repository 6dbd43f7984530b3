using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The instance of a map that the player is in: its latest record, its state and the countdown of that state.</summary>
public sealed partial class Room : EventListener
{
    const int NoState = -1;

    ResourceMap? _resMap;

    /// <exception cref="ArgumentException">The message brings no room record.</exception>
    public Room(JoinRoom joinRoom)
    {
        troom = joinRoom.room ?? throw new ArgumentException("A room needs its record.", nameof(joinRoom));
        id = troom.id;
        mode = troom.mode;
        timerStartedAt = Now;
        ApplyRecord();
        HandleStateChanged(troom.state);
    }

    /// <summary>The channel that the player was in last, or has chosen on another server: the next login asks for it.</summary>
    public static int preferredRoomChannelID
    {
        get => Stage.Local<Choice>().ChannelID;
        set => Stage.Local<Choice>().ChannelID = value;
    }

    public TRoom troom { get; private set; }

    public long id { get; private set; }

    /// <summary>One of <see cref="Mode"/>. Another mode always comes as another room.</summary>
    public int mode { get; }

    /// <summary>One of <see cref="State"/>.</summary>
    public int state { get; private set; } = NoState;

    /// <summary>When <see cref="timer"/> began to count down, in seconds of the server.</summary>
    public double timerStartedAt { get; private set; }

    /// <summary>The seconds that are left of the current state.</summary>
    public float timer => troom.stateTimer <= 0 ? 0 : Math.Max(0, troom.stateTimer - (float)(Now - timerStartedAt));

    public ResourceMap? ResMap
    {
        get
        {
            if (_resMap?.id != troom.mapID)
                _resMap = ResourceMap.Get(troom.mapID);
            return _resMap;
        }
    }

    public bool IsPremium => troom.isPremium;

    public bool IsPVP => ResMap is { } map && (map.ContainsTag(ResourceTag.PVP)
        || map.ContainsTag(ResourceTag.PVP_ARENA_DEAD) || map.ContainsTag(ResourceTag.PVP_LOBBY)
        || map.ContainsTag(ResourceTag.PVP_CLAN_TEAM) || map.ContainsTag(ResourceTag.PVP_PARTY_TEAM));

    public bool IsAlive => troom.untilAt >= GameTime.Get().NowMilliseconds / TimeSpan.MillisecondsPerSecond;

    public bool isPlaying => State.IsPlaying(state);

    public bool isStarted => State.IsStarted(state);

    public bool gs_isMyField => (MyPlayer.Get()?.gs_tplayer?.id ?? 0) == troom.creator_id;

    public THousingInfo? gs_housingInfo => troom.housing_info;

    static double Now => GameTime.Get().NowSeconds;

    /// <summary>Null before the first join and after the logout.</summary>
    public static Room? Get() => Shell.Room;

    /// <summary>The shell calls it on the room that it drops. There is nothing to let go of.</summary>
    public void Destroy() { }

    public void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    public TPlayer? GetTPlayerByID(long playerID) => playerID < 0 ? null : troom.players.GetSafe(IndexOfPlayer(playerID));

    public bool IsSameGroup(long mapDataID) => ResourceMap.Get(mapDataID) is { } other && other.groupID == ResMap?.groupID;

    public void PlayMusic(string name, float delay) => Shell.PlayMusic(name, delay);

    public void PlaySE(string name) => Shell.PlaySE(name);

    public void OnRoomUpdated(TRoom? room)
    {
        if (room == null)
            return;
        timerStartedAt = Now;
        HandleTRoom(room);
        Shell.DispatchEvent(MY_ROOM_UPDATED);
    }

    [OnPacket]
    public void OnRoomStateChanged(RoomStateChanged changed)
    {
        if (changed.room is not { } room)
            return;
        id = room.id;
        timerStartedAt = changed.state_started_at;
        HandleTRoom(room);
        HandleStateChanged(room.state);
        Shell.DispatchEvent(MY_ROOM_STATE_CHANGED);
    }

    static bool IsRaidAutoMoveChanged(TRoom old, TRoom troom) => (Mode.IsRaid(old.mode) || Mode.IsRaid(troom.mode))
        && (old.raid_info?.map_id != troom.raid_info?.map_id
            || !(old.raid_info?.object_name).TextEquals(troom.raid_info?.object_name));

    [OnPacket]
    static void PlayEvent(FireRoomEvent fired) => RoomEvents.Play(fired);

    [OnPacket]
    void TakeRecord(RoomUpdated updated) => OnRoomUpdated(updated.room);

    [OnPacket]
    void ReplacePlayer(RoomPlayerUpdated updated)
    {
        if (updated.player is not { } player || IndexOfPlayer(player.id) is not (>= 0 and var index))
            return;
        troom.players[index] = player;
        if (troom.me?.id != player.id)
            return;
        troom.me = player;
        Shell.DispatchEvent(MY_ROOM_PLAYER_UPDATED);
    }

    int IndexOfPlayer(long playerID)
    {
        for (int i = 0; i < troom.players.Count; i++)
        {
            if (troom.players[i].id == playerID)
                return i;
        }
        return -1;
    }

    void HandleTRoom(TRoom record)
    {
        var previous = troom;
        troom = record;
        ApplyRecord(previous);
        if (IsRaidAutoMoveChanged(previous, record))
            Shell.DispatchEvent(MY_ROOM_RAID_NAVIGATION_UPDATED);
    }

    void ApplyRecord(TRoom? previous = null)
    {
        ClearOccupiedTiles();
        if (previous is not { runningCutScene: true } && troom.runningCutScene)
            Scene_Game.skipCutScene = false;
        if (previous != null && previous.stateTimer != troom.stateTimer)
            Shell.DispatchEvent(MY_ROOM_TIMER_CHANGED);
        Scene_Game.Get()?.CheckChangeRunningCutScene(troom);
    }

    sealed class Choice
    {
        public int ChannelID { get; set; }
    }
}

/*
 * Checks how the current room follows the server's messages: timer, record, players, raid goal,
 * occupied tiles and party rules. Tests make a room with Join, then either send messages through
 * the listener set up in the constructor or call the room directly. The test class is itself an
 * event listener and keeps the room events in order, so a test can compare exactly what was
 * announced.
 */
using static Orvane.GameEventType;
using static Orvane.Room.Mode;

namespace Orvane.Tests;

public class RoomTests : ScreenTest, EventListener
{
    /// <summary>
    /// Has to match the width of the Town map: it serves as the first column beyond the right edge.
    /// </summary>
    const int TownWidth = 48;

    readonly List<GameEventType> received = [];

    public RoomTests()
    {
        // Without this listener the messages given to Receive would not reach the room.
        new RoomEventListener().Init();
        Shell.AddListener(this);
    }

    void EventListener.HandleEvent(GameEvent e)
    {
        // The range relies on the order of the enum: an event type declared between these two is
        // recorded as well and would show up in the exact lists below.
        if (e.type is >= MY_ROOM_UPDATED and <= MY_ROOM_TIMER_CHANGED)
            received.Add(e.type);
    }

    [Fact]
    public void TheTimerRunsFromTheStartOfAStateButFromTheArrivalOfAnUpdate()
    {
        var room = Join(new TRoom { id = 1, stateTimer = 30 });
        Pass(12.5);
        Assert.Equal(17.5, room.timer, 0.05);

        // An update restarts the timer at its full 20 s. Its id, mode and state differ from the
        // room's on purpose: the next check wants them left as they were.
        Receive(new RoomUpdated { room = new TRoom { id = 2, mode = HOUSE, state = Room.State.PLAYING, stateTimer = 20 } });
        Assert.Equal(20, room.timer, 0.05);
        Assert.Equal((1L, FIELD, false), (room.id, room.mode, room.isStarted));

        var next = new TRoom { id = 3, state = Room.State.PLAYING, stateTimer = 20 };
        // A state change carries its own start, so 15 of the 20 s have already run and 5 remain.
        // Unlike the update, it also brings in the new id and state.
        Receive(new RoomStateChanged { room = next, state_started_at = GameTime.Get().NowSeconds - 15 });
        Assert.Equal(5, room.timer, 0.05);
        Assert.Equal((3L, true), (room.id, room.isPlaying));
        // 6 s pass with 5 left, so the timer has to stop at 0 and not run below it.
        Pass(6);
        Assert.Equal(0, room.timer);
        // The list is exact: the timer event comes before the update's own, and the state change
        // adds no second timer event.
        Assert.Equal([MY_ROOM_TIMER_CHANGED, MY_ROOM_UPDATED, MY_ROOM_STATE_CHANGED], received);
    }

    [Fact]
    public void MessagesWithoutARecordLeaveTheRoomAlone()
    {
        var room = Join(new TRoom { id = 1 });

        // Each message is sent with its record left null; none may replace the room, throw or
        // raise an event.
        Receive(new JoinRoom());
        Receive(new RoomUpdated());
        Receive(new RoomStateChanged());
        Receive(new RoomPlayerUpdated());

        Assert.Same(room, Room.Get());
        Assert.Empty(received);
    }

    /// <summary>
    /// The room starts with the goal "gate" on map 7. Another spelling in capitals is the same
    /// goal; another map or object is a new one, and losing the goal counts as a change too. A
    /// dungeon is no raid, so its change stays silent.
    /// </summary>
    [Theory]
    [InlineData(PARTY_RAID, 7, "GATE", false)]
    [InlineData(PARTY_RAID, 8, "gate", true)]
    [InlineData(CLAN_RAID, 7, "well", true)]
    [InlineData(CLAN_RAID, 0, null, true)]
    [InlineData(DUNGEON, 8, "well", false)]
    public void OnlyARaidsNewGoalIsAnnounced(int mode, int mapID, string? goal, bool isAnnounced)
    {
        var room = Join(new TRoom { mode = mode, raid_info = new() { map_id = 7, object_name = "gate" } });

        TRoomRaidInfo? next = goal == null ? null : new() { map_id = mapID, object_name = goal };
        room.OnRoomUpdated(new TRoom { mode = mode, raid_info = next });

        Assert.Equal(isAnnounced, received.Contains(MY_ROOM_RAID_NAVIGATION_UPDATED));
    }

    /// <summary>
    /// The wish to skip survives an update while the same cut scene runs on, and is dropped when
    /// the scene goes from not running to running.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void OnlyANewCutSceneForgetsTheWishToSkip(bool wasRunning, bool isStillWished)
    {
        var room = Join(new TRoom { runningCutScene = wasRunning });
        Scene_Game.skipCutScene = true;

        room.OnRoomUpdated(new TRoom { runningCutScene = true });

        Assert.Equal(isStillWished, Scene_Game.skipCutScene);

        // Joining a room where a cut scene already runs counts as a new scene, whatever the wish
        // was before.
        Join(new TRoom { runningCutScene = true });
        Assert.False(Scene_Game.skipCutScene);
    }

    [Fact]
    public void APlayerIsReplacedOnlyIfListedAndOnlyTheOwnIsAnnounced()
    {
        var room = Join(new TRoom { me = new() { id = 1 }, players = { new() { id = -1 }, new() { id = 1 }, new() { id = 2 } } });

        // Ids 1 and 2 are listed and take level 9. Id 3 is not and must not be added, and the
        // entry with id -1 stays untouched.
        foreach (int id in new[] { 1, 2, 3 })
            Receive(new RoomPlayerUpdated { player = new() { id = id, @public = new() { level = 9 } } });

        Assert.Equal([null, 9, 9, null], new[] { -1, 1, 2, 3 }.Select(id => room.GetTPlayerByID(id)?.@public?.level));
        // The own player is held twice, in the list and as me; both must point to the same new
        // object after the replacement.
        Assert.Same(room.GetTPlayerByID(1), room.troom.me);
        Assert.Equal([MY_ROOM_PLAYER_UPDATED], received);
    }

    [Fact]
    public void ATileBelongsToTheLivingUnitThatCameLast()
    {
        var room = Join(new TRoom { mapID = Town });
        MovableUnit first = new() { gs_tunit = new() }, second = new() { gs_tunit = new() };

        room.MarkTileOccupied(3, 4, first);
        room.MarkTileOccupied(3, 4, second);
        // The first unit leaves a tile that the second has since taken, so its removal must not
        // clear the second's mark. Asking for 4, 3 as well catches swapped axes.
        room.RemoveTileOccupied(3, 4, first);
        Assert.Equal((true, false), (room.IsTileOccupied(3, 4), room.IsTileOccupied(4, 3)));

        // The mark itself stays; death alone makes the tile count as free.
        second.gs_tunit.dead = true;
        Assert.False(room.IsTileOccupied(3, 4));
        Assert.Null(room.GetOccupiedUnit(3, 4));

        room.MarkTileOccupied(3, 4, first);
        // An update drops the marks even though the map is the same. The unit is alive, so the
        // tile is not free for the reason tested above.
        room.OnRoomUpdated(new TRoom { mapID = Town });
        Assert.False(room.IsTileOccupied(3, 4));
    }

    /// <summary>
    /// The cases are the first column past the right edge, the row below the bottom, and a map id
    /// without a map, where even 0, 0 lies outside.
    /// </summary>
    [Theory]
    [InlineData(Town, TownWidth, 0)]
    [InlineData(Town, 0, -1)]
    [InlineData(987654, 0, 0)]
    public void AllOffTheMapIsOccupied(int mapID, int x, int y)
    {
        var room = Join(new TRoom { mapID = mapID });

        Assert.False(room.MarkTileOccupied(x, y, null));
        Assert.True(room.IsTileOccupied(x, y));
    }

    [Theory]
    [InlineData(FIELD, true, true, true)]
    [InlineData(CLAN_BATTLE, false, false, true)]
    [InlineData(CLAN_RAID, false, false, true)]
    [InlineData(DAILY_DUNGEON, false, false, true)]
    [InlineData(ABYSS_TOWER, false, false, true)]
    [InlineData(ARENA_RANK_3VS3, false, true, false)]
    [InlineData(QUEST_FIELD, false, true, false)]
    public void APartyRuleThatRefusesSaysWhyInWords(int mode, bool mayInvite, bool mayJoin, bool mayOpen)
    {
        // The first rule asks the joined room for its mode, while the other two are static and
        // take the mode as an argument.
        var room = Join(new TRoom { mode = mode });
        (Func<bool> Ask, bool Allows)[] rules =
        [
            (room.CanInvitePartyRoomMode, mayInvite),
            (() => Room.CanOpenPartyJoin(mode), mayJoin),
            (() => Room.CanOpenPartyUI(mode), mayOpen),
        ];

        foreach (var (ask, allows) in rules)
        {
            // Clears what an earlier rule may have said, so the words found below belong to this
            // one.
            Shell.HideAllPopups(forced: true);
            Assert.Equal(allows, ask());
            Pass(0.5);
            // A full stop at the end is how a refusal is recognised, so no other text on the
            // screen may end in one.
            Assert.Equal(!allows, Texts.Any(text => text.EndsWith('.')));
        }
    }

    /// <summary>
    /// Builds the room straight from a join message and makes it the current one, without going
    /// through the listener.
    /// </summary>
    static Room Join(TRoom record) => Shell.Room = new Room(new JoinRoom { room = record });
}

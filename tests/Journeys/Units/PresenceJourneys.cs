/*
 * Checks how other units appear, move, are drawn and vanish around the player Ann. One test brings
 * in a second client, but most feed records to the game with Push, built from Stranger and altered
 * by a small callback, and then look at the scene's units, the screen or the records received.
 * Joins may take effect some frames after they are pushed, which is why many tests let frames or
 * time pass before looking. Listener gathers the arguments of one kind of event for the boss test.
 */
namespace Orvane.Tests;

public class PresenceJourneys : FieldJourney
{
    const int Boss = 305;

    public PresenceJourneys() => EnterWorld("Ann");

    [Fact]
    public void AnotherPlayerComesWalksOutOfSightAndLeaves()
    {
        var bram = ScriptedClient.Enter(Server, "Bram");
        WaitFor("Bram");
        var unit = Scene.GetUnitByID(bram.Me!.id)!;

        bram.WalkTo("FROM_1101");
        WaitUntil(() => !bram.IsWalking, 20);
        // Leaves the shown unit time to catch up with the real position; it must do so although it
        // is off screen.
        Pass(1.5);
        Assert.True(Vector2.Distance(bram.Position, unit.gs_position) < 2);
        Assert.True(unit.isOutOfScreen);

        Server.Teleport("Ann", Town, bram.Position - new Vector2(64, 0));
        // The short limit demands that Bram is shown almost at once when Ann arrives beside him.
        WaitFor("Bram", 0.2);

        bram.Dispose();
        WaitUntilGone("Bram");
        Assert.Null(Scene.GetUnitByID(bram.Me.id));
        Assert.Null(Scene.GetTUnit(bram.Me.id));
    }

    [Fact]
    public void WhoeverWasKeptOutOfAPhotoIsSeenAgainInTheirNextUse()
    {
        Push(new UnitJoined { unit = Stranger(901, static unit => (unit.dead, unit.hp) = (true, 0)) });
        Pass(1);
        var unit = Scene.GetUnitByID(901)!;
        Click("[camera]");
        Click("Other players");
        // The unit leaves while the photo option still hides it. Once it is gone, it must be
        // inactive yet marked as showable, or its next use would stay invisible.
        Push(new UnitLeft { unitID = 901 });
        Press(Key.Escape);
        Pass(6);

        Assert.Equal((false, true), (unit.IsActive, unit.GetIsShowLayerForPhotoOption()));
    }

    [Theory]
    [InlineData(UnitType.PLAYER)]
    [InlineData(UnitType.NPC)]
    public void WhoeverStandsOnTheSameSpotHidesNeitherThePlayerNorTheirName(int type)
    {
        // Stranger stands 64 to the right of Ann, so taking 64 away puts both on the same spot.
        Push(new UnitJoined { unit = Stranger(901, unit => (unit.type, unit.posX) = (type, unit.posX - 64)) });
        Frames(3);

        // Ann must be sorted exactly one above the other, which draws her in front.
        Assert.Equal(1, OrderOf(Ann) - OrderOf(Scene.GetUnitByID(901)!));
        var other = WaitFor("Stranger901").At;
        // Both names share the same x, and their y values differ by more than 12 and less than 40,
        // so neither covers the other.
        Assert.Contains(ScreenReader.Read(Stage),
            seen => seen.Text == "Ann" && seen.At.X == other.X && other.Y - seen.At.Y is > 12 and < 40);

        static int OrderOf(MovableUnit unit) => unit.Object.GetInChildren<SortingGroup>()!.SortingOrder;
    }

    [Fact]
    public void AUnitThatWaitsItsTurnMissesNothing()
    {
        var at = Ann.gs_position;

        // Everything goes in at once, so the later records reach units that are not made yet and
        // have to wait with them.
        Push(
            new UnitJoined { unit = Stranger(901) }, new UnitJoined { unit = Stranger(902) },
            new UnitJoined { unit = Stranger(903) },
            new UnitUpdated { unit = Stranger(902, unit => (unit.name, unit.clothes) = ("Renamed", null)) },
            new UnitMpHpUpdated { unit_id = 902, hp = 3 },
            new UnitMove2 { unitID = 902, posX = (int)at.X - 32, posY = (int)at.Y },
            new UnitMove2 { unitID = 902, posX = (int)at.X - 96, posY = (int)at.Y },
            new UnitLeft { unitID = 903 });
        // Proves that 902 was indeed still waiting; without this the test could pass without
        // touching the queue.
        Assert.Null(Scene.GetUnitByID(902));
        Frames(3);

        var late = Scene.GetUnitByID(902)!;
        // The records must be applied in order: of the two moves the later wins, so x ends at 96
        // left of Ann and not 32.
        Assert.Equal(("Renamed", 3, at.X - 96), (late.gs_tunit!.name, late.gs_tunit.hp, late.gs_position.X));
        // The update carried no clothes, and that must not wipe those the unit joined with.
        Assert.NotNull(late.gs_tunit.clothes);
        Assert.Null(Scene.GetUnitByID(903));
    }

    [Fact]
    public void ASecondClickOnAPlayerOpensTheirMenuUnlessTheyAreTheOpponent()
    {
        Push(new UnitJoined { unit = Stranger(901) });
        Pass(4);
        var stranger = Scene.GetUnitByID(901)!;
        // The first click must open nothing; only the second brings up the menu.
        ClickStranger();
        Assert.Null(Shell.GetPopup<Popup_PlayerMenu>());
        ClickStranger();
        WaitFor("Challenge");

        Press(Key.Escape);
        // Once the stranger's target is Ann, even two clicks may not open the menu.
        stranger.SetFieldPVPTarget(Ann.gs_id);
        ClickStranger();
        ClickStranger();
        Assert.Null(Shell.GetPopup<Popup_PlayerMenu>());

        void ClickStranger()
        {
            // The point is worked out at each click, from where the stranger is seen at that
            // moment.
            Click(Scene.WorldCamera.WorldToScreen(stranger.gs_bounds.Center));
            Pass(0.3);
        }
    }

    [Fact]
    public void NobodyIsMadeTwiceOrFromAnUpdateAlone()
    {
        int before = Scene.unitList.Count;

        // Two joins with one id must make one unit that bears the later name. Ann's own id, an
        // update for an unknown unit and records without a unit must add nothing, so the count
        // grows by exactly one.
        Push(new UnitJoined { unit = Stranger(901) }, new UnitJoined { unit = Stranger(901, unit => unit.name = "Again") });
        Push(new UnitJoined { unit = Stranger(Ann.gs_id) }, new UnitUpdated { unit = Stranger(902) });
        Push(new UnitMove2 { unitID = 903 }, new UnitJoined(), new UnitUpdated());
        Frames(3);

        Assert.Equal(before + 1, Scene.unitList.Count);
        Assert.True(Sees("Again") && SeesOwnNamePlate);
        // The move for 903, which never joined, may not leave a packet waiting.
        Assert.True(Scene.IsEmptyWaitingPackets(903));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 64)]
    public void AnUpdateMovesThePlayerOnlyWhenItSaysSo(bool fixesPosition, float moved)
    {
        float from = Ann.gs_position.X;

        // The record places Ann 64 to the right. The level must change in both cases, but the
        // position, in the record and on screen, only when fix_position is set.
        Push(new UnitUpdated { unit = Stranger(Ann.gs_id, unit => unit.level = 7), fix_position = fixesPosition });

        Assert.Equal((7, from + moved, from + moved), (Ann.gs_tunit!.level, Ann.gs_tunit.posX, Ann.gs_position.X));
    }

    [Theory]
    [InlineData(UnitType.PLAYER, 32)]
    [InlineData(UnitType.FAKE_PLAYER, 0)]
    public void OnlyPlayersCanBePushed(int type, float moved)
    {
        var record = Stranger(901, unit => unit.type = type);

        Push(new UnitJoined { unit = record });
        // The push aims 32 to the left over 0.2 seconds. A player ends there, within 1 unit; a
        // FAKE_PLAYER stays where it was.
        Push(new UnitPushed { unitID = 901, posX = record.posX - 32, posY = record.posY, time = 0.2f });
        Pass(1);

        Assert.Equal(record.posX - moved, Scene.GetUnitByID(901)!.gs_position.X, 1f);
    }

    [Theory]
    [InlineData(Room.Mode.FIELD, false)]
    [InlineData(Room.Mode.PARTY_RAID, true)]
    public void ABossIsPointedAtOnlyInAnInstance(int mode, bool isPointedAt)
    {
        var pointer = new Listener(GameEventType.GAME_SCENE_TARGET_UNIT_ID_REFRESHED);
        // Listens before the room is joined, so no event from the join or the boss's arrival is
        // missed.
        Shell.AddListener(pointer);
        Push(new JoinRoom { room = new TRoom { mapID = Town, mode = mode } }, new UnitJoined { unit = Stranger(901) });

        var boss = Stranger(902, unit => (unit.type, unit.dataID, unit.skin_id) = (UnitType.ENEMY, Boss, Boss));
        Push(new UnitJoined { unit = boss });
        Frames(2);

        // The raid must name the boss exactly once; the field must raise no such event, so its
        // list stays empty.
        Assert.Equal(isPointedAt ? [902L] : [], pointer.Arguments);
    }

    [Fact]
    public void AUnitOfAQuestIsSteeredOnlyWhileThatQuestIsUnderWay()
    {
        var record = Stranger(901, unit => (unit.type, unit.questID) = (UnitType.FAKE_PLAYER, 77));
        var turn = new UnitSetDirection { id = 901, directionX = 1 };

        // Quest 77 is not under way yet, so this turn must be ignored. The same record is pushed
        // again after the quest starts and must then take effect.
        Push(new UnitJoined { unit = record }, turn);
        Assert.NotEqual(Vector2.UnitX, Scene.GetUnitByID(901)!.gs_direction);

        Me.SetQuestDic([new TQuest { data_id = 77, state = QuestState.DOING }]);
        Push(turn);
        Assert.Equal(Vector2.UnitX, Scene.GetUnitByID(901)!.gs_direction);
    }

    [Fact]
    public void ATapOnAPersonSpeaksToThemUnlessAScreenIsOpen()
    {
        var person = Scene.unitList.Where(UnitRule.IsNPC).MinBy(unit => Vector2.Distance(unit.gs_position, Ann.gs_position))!;
        // The same pixel is clicked twice. With the alert open no touch may reach the server;
        // after Escape exactly one must.
        var pixel = Scene.WorldCamera.WorldToScreen(person.gs_bounds.Center);

        Shell.ShowAlert(Popup_Alert.Type.OK, "Wait.").SetEnabledCancelEventTrigger(false);
        Click(pixel);
        Assert.Empty(Received.OfType<UnitTouched>());

        Press(Key.Escape);
        Click(pixel);
        Assert.Single(Received.OfType<UnitTouched>());
    }

    [Theory]
    [InlineData(" 901 ", "1000", "2.5", 1002.5)]
    [InlineData("901", "1000", "NaN", 0)]
    [InlineData("901", "soon", "2.5", 0)]
    [InlineData("902", "1000", "2.5", 0)]
    public void ARoomEventTakesOnlyWellFormedNumbers(string unitID, string start, string seconds, double castsUntil)
    {
        Push(new UnitJoined { unit = Stranger(901) });

        // Start and seconds add up: "1000" and "2.5" give 1002.5, and blanks around the id do no
        // harm. "NaN", a word or an id that fits no unit leaves the value at 0.
        Push(new FireRoomEvent { type = 120, args = { unitID, start, seconds } });

        Assert.Equal(castsUntil, Scene.GetUnitByID(901)!.castingSkillData.untilAt);
    }

    [Fact]
    public void NoRoomEventFailsOnMissingOrHostileTexts()
    {
        string[][] texts = [[], [$"{Ann.gs_id}"], [$"{Ann.gs_id}", "1", "1"], ["../../x", "../../x"], ["../x", "9"]];

        foreach (string[] args in texts)
        {
            // Covers the 28 types from 99 to 126, and gives each the same texts: none, too few, or
            // ones that are not what the event expects.
            var events = Enumerable.Range(99, 28).Select(type => new FireRoomEvent { type = type }).ToList();
            events.ForEach(fired => fired.args.AddRange(args));
            Push([.. events]);
        }

        // A failure inside an event would be collected as an error instead of reaching the test,
        // so the collected errors are what is checked.
        Assert.Empty(TakeErrors());
    }

    sealed class Listener(GameEventType type) : EventListener
    {
        public List<object?> Arguments { get; } = [];

        /// <summary>
        /// Keeps the first argument of matching events, so the chosen type must carry at least one.
        /// </summary>
        public void HandleEvent(GameEvent e)
        {
            if (e.type == type)
                Arguments.Add(e.args[0]);
        }
    }
}

/*
 * Leads Ann to places that open only under conditions and checks both the refusal and the way in.
 * Commands starting with // set her level, quest and position, and after a change of map
 * WaitForField has to come before anything is looked up in the scene. She then walks by holding a
 * key until a sentence, a map or a position is reached. The server is asked which map she is on,
 * the scene what she sees.
 */
using Orvane.Formats;
using static Orvane.NavigationManager;

namespace Orvane.Tests;

/// <summary>Ann finds the doors behind the barrow's gate, and the room that one quest opens for her and her party.</summary>
public sealed class HiddenPlaceJourneys() : WalkJourney(hasMonsters: true, hasBots: true)
{
    /// <summary>
    /// Doors and Room13 are maps for the //go command, King and Sow are data ids of figures
    /// standing in a map. QuestOfGate is used with one added, which puts the story past that quest.
    /// </summary>
    const int Doors = 1303, Room13 = 1302, QuestOfGate = 12, King = 2011, Sow = 214;

    /// <summary>What each door says, and from where.</summary>
    static readonly (string Spot, string Sentence)[] refusals =
    [
        ("2 4", "You need level 60 to go there."),
        ("6 4", "You need job rank 4 to go there."),
        ("10 4", "You need 5000 HP without equipment to go there."),
        ("14 4", "You need 5000 MP without equipment to go there."),
        ("18 4", "Your Red Bird must be at level 10 to go there."),
        ("22 4", "Your guardians need 30 levels in total to go there."),
        ("26 4", "This way is for one job only: Shaman."),
        ("30 4", "Only people of Brackmoor may go there."),
        ("8 12", "This way has been closed since you took up \"The Long Watch\"."),
        ("12 12", "Finish \"Four Who Watch\" first."),
        ("16 12", "This way is open only during \"The Thirteenth Door\"."),
        ("20 12", "You need this to go there: Moth Wing."),
        ("24 12", "This way is for one sign only: Blue Dragon."),
    ];

    /// <summary>
    /// Finds the drawn map object nearest to a cell, so a cell without one yields a neighbour. Rows
    /// are given from the top but the terrain counts from the bottom: with 30 rows, row 6 becomes
    /// 30 - 1 - 6 = 23.
    /// </summary>
    static SpriteRenderer BarsAt(int column, int row) => Scene.terrain._mapObjects
        .Where(thing => thing.Get<MapObjectHandler>() is { spriteRenderer: not null })
        .MinBy(thing => Vector2.Distance(thing.Position2D, Scene.terrain.ConvToWorldPos(column, Scene.terrain.height - 1 - row)))!
        .Get<SpriteRenderer>()!;

    [Fact]
    public void AQuestOpensTheGateAndAnotherTheThirteenthDoor()
    {
        EnterWorld();
        // Fights on the way would otherwise disturb the walking.
        Server.Switches.AreMonstersPeaceful = true;
        Command("//level 20");
        Command($"//go {Barrow} 23 9");
        WaitForField();
        Assert.True(BarsAt(23, 6).Enabled);
        // She stands below the gate and pushes against it; the sentence appears only when she
        // tries to pass.
        HoldUntil(Key.Up, () => Sees("Finish \"The Long Watch\" first."));
        SavePicture("gate-closed");

        // With the story beyond the gate's quest the bars vanish on the map she is already on,
        // without entering it again.
        Command($"//story {QuestOfGate + 1}");
        Pass(1.5);
        Assert.False(BarsAt(23, 6).Enabled);
        SavePicture("gate-open");
        Command($"//go {Barrow} 23 9");
        HoldUntil(Key.Up, () => Server.MapOf("Ann") == Doors);
        WaitForField();
        Pass(1);
        SavePicture("doors");
        // From the map of doors no automatic walk may start, not even a forced one.
        Assert.False(NavigationManager.Get().StartNavigationToMap(Town, StartType.MAP, null, null, forceAutoMove: true));
        WaitFor("You must find your own way on this map.");
        // Ann is set down before each door and walks up into it. No sentence occurs twice, so one
        // left on screen from an earlier door cannot satisfy the wait for the next.
        foreach (var (spot, sentence) in refusals)
        {
            Command($"//go {Doors} {spot}");
            HoldUntil(Key.Up, () => Sees(sentence));
        }
        SavePicture("door-refuses");

        Command($"//go {Doors} 19 14");
        Pass(0.5);
        var king = Scene.GetNPCByDataID(King)!;
        foreach (var speaker in new[] { king, Ann })
            Push(new Say { unit_id = speaker.gs_id, chat_message_type = ChatMessageType.NON_CHAT_MESSAGE, text = "/e1" });
        // Both are told to show the same emoticon, but only Ann may do so; the king has to ignore
        // it.
        Assert.Equal((false, true), (king.GetDoingSay(ExpressionType.EMOTICON), Ann.GetDoingSay(ExpressionType.EMOTICON)));
        Click(Scene.WorldCamera.WorldToScreen(king.gs_bounds.Center));
        Click("New");
        Click("I will do it");
        Click("Go on");
        WaitFor("0/5 Coil");
        // The king's speech has to end before she can be sent on to the door.
        WaitUntil(() => !Scene.IsActivePanelNPCSayQuest(), 15);
        Command($"//go {Doors} 16 13");
        // This is the door at 16 12 that refused her in the loop above. The quest just accepted is
        // the one it asks for, so it now leads into the room.
        HoldUntil(Key.Up, () => Server.MapOf("Ann") == Room13);
        WaitForField();
        Pass(1);
        Assert.Equal(Room.Mode.QUEST_FIELD, Room.mode);
        SavePicture("quest-field");

        // Choosing another place inside a quest field asks first, and leaving brings her back to
        // the map of doors she came from.
        Click("[map]");
        WaitFor("leave the quest area");
        SavePicture("leave");
        Click("Leave");
        WaitUntil(() => Server.MapOf("Ann") == Doors);
        WaitForField();
        Pass(1);
        Assert.Equal(Doors, Server.MapOf("Ann"));
    }

    [Fact]
    public void SomeMapsForbidPetsOneSkillOrAutoPlay()
    {
        const int Duckling = 911001, Fox = 911023, Meteor = 3006, HardHall = 6202;
        EnterWorld();
        Server.Switches.AreMonstersPeaceful = true;
        Command("//level 50");
        Command("//job magician");
        Command("//skills");
        Command($"//item {Duckling} 1");
        Command($"//item {Fox} 1");
        // Both summons must return 0 here, or the missing companion and mount on the next map
        // would prove nothing.
        Server.With("Ann", player =>
            Assert.Equal((0, 0), (Outing.Summon(player, Duckling), Outing.Summon(player, Fox))));
        Command($"//go {Doors}");
        WaitForField();
        Pass(1);
        Server.With("Ann", player => Assert.Equal((null, null), (player.Companion, player.MountOrShape)));
        // The skill works on this map, which shows that its refusal in the next one comes from the
        // map and not from Ann.
        Assert.True(Ann.CheckSkillAvailable(Meteor, withCoolCheck: false, verbose: true));

        Command($"//go {Room13}");
        WaitForField();
        Assert.False(Ann.CheckSkillAvailable(Meteor, withCoolCheck: false, verbose: true));
        SavePicture("no-meteor");

        Command($"//go {HardHall}");
        WaitForField();
        Pass(1);
        Press(Key.F);
        // Auto play is refused until the raid has been cleared once, and it must stay off after
        // the key.
        WaitFor("Clear this raid once to use auto play here.");
        Assert.False(Scene_Game.IsAutoOn);
    }

    [Fact]
    public void ABeastOfTheTownStandsInProfileAndHasNothingToSay()
    {
        EnterWorld();
        Command($"//go {Town} 15 34");
        Pass(0.5);
        // Walks at the animal until she is stuck or has passed 15.4 tiles, so the loop ends
        // whether or not it blocks her.
        HoldUntil(Key.Left, () => Ann.HasState(UnitState.STUCK) || Ann.gs_position.X < 15.4f * Tile);
        Pass(0.5);
        Assert.Null(Ann.GetTouchedUnit());
        Assert.Equal("left", Scene.GetNPCByDataID(Sow)!.gs_s.GetSpriteAnimator().actionName);
        SavePicture("rosie");
        Click(Scene.WorldCamera.WorldToScreen(Scene.GetNPCByDataID(Sow)!.gs_bounds.Center));
        Pass(2);
        // Two seconds after the click no touch may have been sent to the server.
        Assert.Empty(Received.OfType<UnitTouched>());
    }

    [Fact]
    public void WhoWantsToWalkThereIsOfferedItsEntrance()
    {
        EnterWorld();
        Command($"//go {Barrow}");
        WaitForField();
        // Shows the region before and after the quest; these two steps only take pictures and
        // assert nothing.
        OpenRegion("locked");
        Command($"//story {QuestOfGate + 1}");
        OpenRegion("open");
        Command($"//go {Town}");
        WaitForField();
        // The map of doors cannot be walked to directly, so the offer has to name the barrow,
        // where its gate is.
        Popup_MoveToLocation.Show(Doors);
        Click("Walk");
        WaitFor("Walk as far as The Old Barrow?");
        SavePicture("walk-to-entrance");
    }

    [Fact]
    public void HerPartysLeaderCallsHerIntoTheField()
    {
        EnterWorld();
        Server.Switches.AreMonstersPeaceful = true;
        Command("//level 20");
        Command("//job warrior");
        Command("//party invite");
        WaitFor("Accept");
        // The invitation comes from a bot. Its button is given a second to settle before it is
        // clicked.
        Pass(1);
        Click("Accept");
        WaitUntil(() => Me.HasParty());
        Command("//party field");
        WaitFor("has gone into The Thirteenth Room. Go there too?");
        SavePicture("field-invitation");
        Click("Accept");
        // Accepting takes her to the leader's field without passing the door or having its quest.
        WaitUntil(() => Server.MapOf("Ann") == Room13);
        WaitForField();
        Pass(1);
        // She and the leader share one room, and do not each get their own.
        Assert.Equal(2, Room.troom.players.Count);
    }

    void OpenRegion(string name)
    {
        // Escape closes the map again, and the last wait lets it disappear before the caller goes
        // on.
        Popup_WorldMap.ShowDetail();
        Pass(1);
        SavePicture(name);
        Press(Key.Escape);
        Pass(0.5);
    }
}

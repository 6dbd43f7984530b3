/*
 * Checks what the client makes of a field it is welcomed to: who stands there, what the player
 * keeps, and what becomes of news that arrives while a map still loads. A field changes either by
 * Server.Teleport or by records pushed to the client, and WaitForField marks the end of the load;
 * whatever happens before that call is meant to fall into the load. Tests that must act before the
 * world is up go through the character list themselves instead of calling EnterWorld.
 */
namespace Orvane.Tests;

public class FieldJourneys : FieldJourney
{
    static CanvasGroup? Hud => Scene_Game.Get()?.Object.Find("groupGameUI")?.Get<CanvasGroup>();

    [Fact]
    public void TheTownShowsItsNameItsPeopleAndOtherPlayers()
    {
        using var bram = ScriptedClient.Enter(Server, "Bram");
        bram.WalkTo(bram.Position + new Vector2(64, 0));
        EnterWorld("Ann");
        Pass(4);
        SavePicture("landscape");

        Assert.All(["Ardenvale", "Ann", "Bram"], text => Assert.True(Sees(text), text));
        // The scene is measured against what Bram's client knows rather than a fixed number, so
        // the town may gain people without breaking this.
        Assert.Equal(bram.Units.Count + 1, Scene.unitList.Count);
        // Only the last two of these records count, and their order matters: the positions are
        // asked for first, then the join is reported.
        Assert.Equal([typeof(RequestUnitsPositionUpdate), typeof(FieldJoined)],
            Received.Where(record => record is RequestUnitsPositionUpdate or FieldJoined).TakeLast(2).Select(r => r.GetType()));

        TurnWindow();
        Pass(1);
        SavePicture("portrait");
    }

    [Fact]
    public void EachFieldHasItsOwnUnitsAndThePlayerKeepsHers()
    {
        using var bram = ScriptedClient.Enter(Server, "Bram");
        EnterWorld("Ann");
        var ann = Ann;
        // The round below ends in the town again, so a unit left over or lost on the way shows as
        // a different count.
        int inTown = Scene.unitList.Count;

        foreach (var (map, name) in new[] { (Inn, "The Sleeping Boar"), (Meadow, "The Greenreach"), (Town, "Ardenvale") })
        {
            Server.Teleport("Ann", map);
            WaitForField();
            Pass(0.7);
            SavePicture($"{map}");

            var there = Server.UnitOf("Ann");
            Assert.True(Sees(name) && SeesOwnNamePlate);
            // Bram never leaves the town, so his name must be gone on the first two maps and back
            // on the third.
            Assert.Equal(map == Town, Sees("Bram"));
            Assert.Equal(new Vector2(there.posX, there.posY), ann.gs_position);
            Assert.True(ann.IsActive);
            // The player's unit is the same object in all three fields and stays first in the
            // list.
            Assert.Same(ann, Scene.unitList[0]);
            // A unit of the last field that was not cleared away would still be found on the stage
            // but not in the list, and the two counts would differ.
            Assert.Equal(Scene.unitList.Count(IsShown), Stage.FindAll<MovableUnit>().Count(IsShown));
        }
        Assert.Equal(inTown, Scene.unitList.Count);

        // Whoever comes only for a quest waits unseen.
        static bool IsShown(MovableUnit unit) => unit.Object.ActiveSelf;
    }

    [Fact]
    public void TheDeadWhoStillFadeStayBehind()
    {
        EnterWorld("Ann");
        Push(new UnitJoined { unit = Stranger(700) });
        WaitUntil(() => Scene.GetUnitByID(700)?.gs_resUnit != null);
        var fallen = Scene.GetUnitByID(700)!;
        // Death and departure arrive together, yet the unit must stay active for a while, because
        // it is still fading.
        Push(new UnitUpdated { unit = Stranger(700, unit => unit.dead = true) }, new UnitLeft { unitID = 700 });
        Assert.True(fallen.IsActive);

        Server.Teleport("Ann", Inn);
        WaitForField();
        // The object may already serve somebody else in the new field, so being active is wrong
        // only while it still has the id 700.
        Assert.False(fallen.IsActive && fallen.gs_id == 700);
    }

    [Fact]
    public void PeopleStandAtOnceAndPlayersComeOneInAFrameUntilTheNextWelcome()
    {
        EnterWorld("Ann");
        var people = Enumerable.Range(900, 3).Select(id => Stranger(id, unit => unit.type = UnitType.FAKE_PLAYER));
        // The nine players, 800 to 808, are listed before the three people, 900 to 902, so the
        // order of the list cannot be what brings the people in first.
        Push(Welcome(Town, [.. Enumerable.Range(800, 9).Select(id => Stranger(id)), .. people]));
        WaitForField();

        // Ann is skipped. All three people are there, and of the nine players only the first.
        Assert.Equal([900, 901, 902, 800], Scene.unitList.Skip(1).Select(unit => unit.gs_id));
        Frame();
        // One frame later there is one more player: Ann, three people, 800 and 801 make 6.
        Assert.Equal(6, Scene.unitList.Count);

        // Seven players still wait their turn here. If the new welcome did not drop them, they
        // would walk into the new field during the next second.
        Push(Welcome(Town, Stranger(700)));
        Pass(1);
        Assert.Equal([Ann.gs_id, 700], Scene.unitList.Select(unit => unit.gs_id));
        Assert.False(Sees("Stranger8") || Sees("Stranger9"));
    }

    [Fact]
    public void AQuestsMonsterIsOnTheMinimapOnlyForWhoDoesThatQuest()
    {
        const int Forge = 129;
        EnterWorld("Ann");
        Pass(1);
        Push(new UnitJoined { unit = Stranger(700, unit => (unit.type, unit.questID) = (UnitType.ENEMY, Forge)) });
        Pass(0.5);
        // The monster is in the scene's list from the start but inactive, and has no mark.
        Assert.Equal((false, 0), (Scene.GetUnitByID(700)!.Object.ActiveSelf, Marks()));

        Command("//level 20");
        Command($"//quest {Forge}");
        // No second UnitJoined is sent: the unit that was hidden has to appear because the quest
        // has begun.
        WaitUntil(() => Scene.GetUnitByID(700)!.Object.ActiveSelf);
        Assert.Equal(1, Marks());

        static int Marks() => Panel_MiniMap.Get()!.Object.GetAllInChildren<Image>()
            .Count(mark => mark.Enabled && mark.Sprite == GlobalData.Get().spriteEnemy);
    }

    [Fact]
    public void AWelcomeDuringALoadWinsAndTheServerHearsOfOneJoin()
    {
        EnterWorld("Ann");
        // Forgets the join reported on entering, which would otherwise be counted below.
        Received.Clear();

        Server.Teleport("Ann", Inn);
        // Short enough that the inn is still loading when the next welcome comes. The single
        // FieldJoined at the end shows that the load cut short was never reported.
        Pass(0.2);
        Server.Teleport("Ann", Meadow);
        Pass(2);

        Assert.True(Sees("The Greenreach") && Ann.IsActive);
        Assert.Single(Received.OfType<FieldJoined>());
    }

    [Fact]
    public void TheHudAppearsAlsoWhenAnotherWelcomeCutsTheFirstLoadShort()
    {
        PassLogos();
        Server.AddCharacter(Account, "Ann");
        OpenCharacterList();
        PlayAs("Ann");
        // Waits for the moment when the HUD exists but is still transparent. Before the scene or
        // the group is there, Hud gives null, which is not 0, so the wait goes on.
        WaitUntil(static () => Hud?.Opacity == 0, 20);
        Server.Teleport("Ann", Inn);
        Push();

        WaitForWorld();
        Pass(1);
        Assert.Equal((Inn, 1), (Scene.terrain.resMap!.id, Hud!.Opacity));
    }

    [Fact]
    public void WhatTheServerDoesToTheMapDuringALoadIsDoneToTheNewOne()
    {
        EnterWorld("Ann");
        Server.Teleport("Ann", Meadow);

        // Comes before WaitForField, while the meadow is loading. The change must wait for the new
        // map and not be lost with the old one.
        Push(new MapObjectCollisionUpdated { name = "@WARP_1001", collideTo = Constants.CollisionTag.RED });
        WaitForField();

        Assert.Equal(Constants.CollisionTag.RED, Scene.terrain.GetMapObject("@WARP_1001")!.Get<MapObjectCollider>()!.collideTo);
    }

    [Fact]
    public void AWoundDuringALoadIsNotHealedByIt()
    {
        EnterWorld("Ann");
        Server.Teleport("Ann", Meadow);

        // If the load put back the health that came with the welcome, the 3 would be overwritten.
        Push(new UnitMpHpUpdated { unit_id = Server.UnitOf("Ann").id, hp = 3 });
        WaitForField();
        Assert.Equal(3, Ann.gs_tunit!.hp);

        // Once the field is up, news must take effect at once again and no longer be held for a
        // load.
        Push(new UnitMpHpUpdated { unit_id = Ann.gs_id, hp = 2 });
        Assert.Equal(2, Ann.gs_tunit.hp);
    }

    /// <summary>
    /// Null stands for a welcome with nothing filled in, the number for a map that does not exist.
    /// Only the latter announces an error beforehand.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(987654)]
    public void AFieldThatCannotBeLoadedLeadsBackToTheLogin(int? mapID)
    {
        if (mapID != null)
            ExpectError($"Map {mapID} could not be loaded");
        EnterWorld("Ann");

        Push(mapID == null ? new WelcomeField() : Welcome(mapID.Value));
        WaitFor("could not be loaded");
        Click("OK");

        WaitUntil(() => Stage.Scenes.Name == Scene_Base.LoginScene);
        // The client's return to the login is not enough: the server must have let go of the
        // player too.
        WaitUntil(() => Server.PlayersOnline.Count == 0);
    }

    /// <summary>
    /// The time in the wall has to start anew after each escape. She is in it for 6.5 seconds,
    /// which brings the warning, then out for 1.1, then in again. After 6.9 seconds of the second
    /// stay no rescue has been asked for, although both stays together make 13.4; by 8.2 seconds
    /// she is home.
    /// </summary>
    [Fact]
    public void APlayerInsideAWallIsToldAndThenRescued()
    {
        EnterWorld("Ann");
        var home = Ann.gs_position;

        Server.Teleport("Ann", Town, new Vector2(16));
        Pass(6.5);
        Assert.True(Sees("stuck"));
        Server.Teleport("Ann", Town, home);
        Pass(1.1);
        Server.Teleport("Ann", Town, new Vector2(16));
        Pass(6.9);
        Assert.Empty(Received.OfType<MoveToSafePosition>());

        Pass(1.3);
        Assert.Equal(home, Ann.gs_position);
    }

    [Fact]
    public void ACutSceneHidesTheHudAndATapSkipsALineThatCouldBeRead()
    {
        // The server does nothing about a skip, so the scene ends only with the room pushed at the
        // end.
        Server.Switches.Ignore<UnitCutSceneSkipChat>();
        EnterWorld("Ann");
        Push(new RoomUpdated { room = new TRoom { mapID = Town, runningCutScene = true } });
        Assert.False(Sees("[menu]"));

        Scene.NoteCutSceneLine(7);
        Click(Window.Size / 3);
        Assert.Empty(Received.OfType<UnitCutSceneSkipChat>());
        Pass(1);
        Click(Window.Size / 3);
        Click(Window.Size / 3);
        Assert.Equal(7, Assert.Single(Received.OfType<UnitCutSceneSkipChat>()).chatID);

        Push(new RoomUpdated { room = new TRoom { mapID = Town } });
        WaitFor("[menu]");
    }

    [Fact]
    public void ACutSceneOfTheFirstRoomHidesTheHudToo()
    {
        PassLogos();
        Server.AddCharacter(Account, "Ann");
        // Has to listen before the world is entered, or the first room would be joined without a
        // cut scene.
        Shell.AddListener(new Director());

        OpenCharacterList();
        PlayAs("Ann");
        WaitForWorld();

        Assert.False(Sees("[menu]"));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void ADungeonsCutSceneIsSkippedForThoseWhoChoseSoOnceTheFieldIsUp(bool hasChosen, int skips)
    {
        EnterWorld("Ann");
        Me.gs_loginResult.options!.cut_scene_skip = hasChosen;
        // The room exists only in the pushed record, so the server is told to refuse the request;
        // it is still counted among those received.
        Server.Switches.Refuse<SkipGame>();
        var room = new TRoom { mapID = Town, mode = Room.Mode.DAILY_DUNGEON, runningCutScene = true, can_skip_cut_scene = true };

        Push(new JoinRoom { room = room }, Welcome(Town));
        Pass(0.2);
        // Nothing may be sent this early, even for a player who chose to skip; the request belongs
        // after the load.
        Assert.Empty(Received.OfType<SkipGame>());
        Pass(1);

        Assert.Equal(skips, Received.OfType<SkipGame>().Count());
        // The flag is static and would outlast this dungeon, so it must be down again in both
        // cases.
        Assert.False(Scene_Game.skipCutScene);
    }

    /// <summary>Has every room begin with a cut scene.</summary>
    sealed class Director : EventListener
    {
        public void HandleEvent(GameEvent e)
        {
            if (e.type == GameEventType.MY_ROOM_JOINED)
                Room.troom.runningCutScene = true;
        }
    }
}

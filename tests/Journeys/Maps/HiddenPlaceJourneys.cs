using Orvane.Formats;
using static Orvane.NavigationManager;

namespace Orvane.Tests;

/// <summary>Ann finds the doors behind the barrow's gate, and the room that one quest opens for her and her party.</summary>
public sealed class HiddenPlaceJourneys() : WalkJourney(hasMonsters: true, hasBots: true)
{
    const int Doors = 1303, Room13 = 1302, QuestOfGate = 12, King = 2011;

    static SpriteRenderer BarsAt(int column, int row) => Scene.terrain._mapObjects
        .Where(thing => thing.Get<MapObjectHandler>() is { spriteRenderer: not null })
        .MinBy(thing => Vector2.Distance(thing.Position2D, Scene.terrain.ConvToWorldPos(column, Scene.terrain.height - 1 - row)))!
        .Get<SpriteRenderer>()!;

    [Fact]
    public void AQuestOpensTheGateAndAnotherTheThirteenthDoor()
    {
        EnterWorld();
        Server.Switches.AreMonstersPeaceful = true;
        Command("//level 20");
        Command($"//go {Barrow} 23 9");
        WaitForField();
        Assert.True(BarsAt(23, 6).Enabled);
        HoldUntil(Key.Up, () => Sees("Finish \"The Long Watch\" first."));
        SavePicture("gate-closed");

        Command($"//story {QuestOfGate + 1}");
        Pass(1.5);
        Assert.False(BarsAt(23, 6).Enabled);
        SavePicture("gate-open");
        Command($"//go {Barrow} 23 9");
        HoldUntil(Key.Up, () => Server.MapOf("Ann") == Doors);
        WaitForField();
        Pass(1);
        SavePicture("doors");
        Assert.False(NavigationManager.Get().StartNavigationToMap(Town, StartType.MAP, null, null, forceAutoMove: true));
        WaitFor("You must find your own way on this map.");
        Command($"//go {Doors} 2 4");
        HoldUntil(Key.Up, () => Sees("You need level 60 to go there."));
        SavePicture("door-refuses");

        Command($"//go {Doors} 16 13");
        HoldUntil(Key.Up, () => Sees("This way is open only during \"The Thirteenth Door\"."));
        Command($"//go {Doors} 19 14");
        Pass(0.5);
        Click(Scene.WorldCamera.WorldToScreen(Scene.GetNPCByDataID(King)!.gs_bounds.Center));
        Click("New");
        Click("I will do it");
        Click("Go on");
        WaitFor("Coil 0/5");
        WaitUntil(() => !Scene.IsActivePanelNPCSayQuest(), 15);
        Command($"//go {Doors} 16 13");
        HoldUntil(Key.Up, () => Server.MapOf("Ann") == Room13);
        WaitForField();
        Pass(1);
        Assert.Equal(Room.Mode.QUEST_FIELD, Room.mode);
        SavePicture("quest-field");

        Press(Key.F);
        Pass(0.5);
        SavePicture("no-auto");
        Assert.False(Scene_Game.IsAutoOn);
        Click("[map]");
        WaitFor("leave the quest area");
        SavePicture("leave");
        Click("OK");
        WaitUntil(() => Server.MapOf("Ann") == Doors);
        WaitForField();
        Pass(1);
        Assert.Equal(Doors, Server.MapOf("Ann"));
    }

    [Fact]
    public void WhoWantsToWalkThereIsOfferedItsEntrance()
    {
        EnterWorld();
        Command($"//story {QuestOfGate + 1}");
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
        Pass(1);
        Click("Accept");
        WaitUntil(() => Me.HasParty());
        Command("//party field");
        WaitFor("has gone into The Thirteenth Room. Go there too?");
        SavePicture("field-invitation");
        Click("OK");
        WaitUntil(() => Server.MapOf("Ann") == Room13);
        WaitForField();
        Pass(1);
        Assert.Equal(2, Room.troom.players.Count);
    }
}

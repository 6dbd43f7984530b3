/*
 * Drives the map screens through simulated clicks, keys and wheel turns, then checks where the
 * player ends up and which requests the server received. Most journeys enter the world or walk to
 * the gate, choose a place by the text shown on screen, and wait until the terrain of the expected
 * map is loaded. The helpers at the end share the steps of opening the map, going back, clicking a
 * button within a named row and waiting for arrival. They let time pass between steps, so a click
 * belongs after its helper has returned. The route search is checked by direct calls, without
 * entering the world.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>Getting about with the map screens.</summary>
public sealed class MapJourneys : WalkJourney
{
    const int Innkeeper = 201;
    const string AtTheGate = "Choose where to travel", Overview = "Choose a place to see";
    const double LongWalk = 120;

    /// <summary>
    /// Null while no map window is open, which the journeys use to check that arriving has closed
    /// it.
    /// </summary>
    static Popup_WorldMap? MapWindow => Shell.GetPopup<Popup_WorldMap>();

    static int Tickets => Me.TeleportTicketCount;

    [Fact]
    public void FromEveryMapTheWalkButtonLeadsToAPlaceOfItsList()
    {
        EnterWorld();
        Command("//level 50");
        foreach (var map in MapsToWalkTo)
        {
            Command($"//go {map.id}");
            Pass(2);
            // A map that is its own castle has to aim elsewhere, so it walks to the Meadow; any
            // other walks to its castle. A map 5 with castleID 3 aims for 3, while map 3 with
            // castleID 3 aims for the Meadow.
            var goal = ResourceMap.Get(map.castleID == map.id ? Meadow : map.castleID)!;
            OpenMap();
            // The pointer has to be over the list for the wheel to scroll it, so the place of a
            // Walk button is used.
            Wheel(WaitFor("Walk").At, 20);
            Pass(1);
            ClickInRow(goal.name, "Walk");
            WaitForArrival(goal.id);
        }
    }

    [Fact]
    public void TheWalkButtonOfAPersonOnAnotherMapEndsInATalk()
    {
        EnterWorld();
        OpenMap();
        Click("Beds, supper");
        Click("People");
        var rows = MapWindow!.Object.GetAllInChildren<Panel_CastleMap_DetailCell>();
        // Inactive rows are passed over, so one that is not shown may still be marked as chosen
        // without failing this.
        Assert.DoesNotContain(rows, row => row.IsActive && row.Chosen);
        ClickInRow(ResourceUnit.Get(Innkeeper)!.name, "Walk");

        // Arriving is not enough: the server must receive a touch with its click flag set, which
        // shows that the walk went on to the person.
        WaitUntil(() => Received.OfType<UnitTouched>().Any(touch => touch.click), LongWalk);
        Assert.Equal(Inn, Server.MapOf("Ann"));
    }

    [Fact]
    public void TheHistoryLeadsBackThroughTheWorldAndATicketTakesThePlayerToWhatWasFound()
    {
        EnterWorld();
        Command($"//item {ItemIDs.TELEPORT_TICKET} 2");
        // Read after the command has granted two tickets, so the comparison at the end measures
        // the cost of the journey alone.
        int tickets = Tickets;
        OpenMap();
        Click("World");
        Click("The Amberwood");
        Pass(0.6);
        Click("Monsters");
        WaitFor("Found in The Amberwood");

        // Two steps back undo the two steps forward: from the list of finds to the world, then to
        // the town where the window opened. There the history is empty and its button is hidden.
        GoBack();
        WaitFor(Overview);
        GoBack();
        WaitFor("A market town");
        Assert.False(MapWindow!.Object.Find("btnPrevMap")!.ActiveSelf);

        Click("Places");
        ClickInRow("The Greenreach", "Teleport");
        Click("Use");
        WaitForArrival(Meadow);
        Assert.Null(MapWindow);
        Assert.Equal(tickets - 1, Tickets);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGateLeadsOverTheWorldMapForNothing(bool closesOnTheWay)
    {
        EnterGate();
        int tickets = Tickets;
        Click("Ardenvale");
        Pass(2.5);
        // The second place is clicked while the first choice is still under way. Arriving in Town
        // with a single join request shows that the first choice holds, and that closing the
        // window with Escape does not cancel it.
        Click("The Amberwood");
        Assert.Empty(Received.OfType<RequestJoinRoom>());
        if (closesOnTheWay)
            Press(Key.Escape);

        WaitForArrival(Town);
        Assert.Null(MapWindow);
        Assert.Single(Received.OfType<RequestJoinRoom>());
        Assert.Equal(tickets, Tickets);
        Assert.Equal(Town, Panel_WorldMap.GetMyCastleID());
    }

    [Fact]
    public void ARefusedJourneySaysWhyAndAnotherCanBeMade()
    {
        EnterGate();
        Server.Switches.Refusals[Packet.Type.RequestJoinRoom] = StatusCode.ROOM_FULL;
        Click("The Greenreach");
        WaitFor(StatusCode.L(StatusCode.ROOM_FULL));

        // The refusal stays in force until it is cleared, so without this the second choice would
        // be turned down as well.
        Server.Switches.Refusals.Clear();
        Pass(1);
        Click("The Amberwood");
        WaitForArrival(Amberwood);
    }

    [Fact]
    public void TheWheelZoomsAroundThePointerAndTheMarkersFollow()
    {
        EnterGate();
        Vector2 here = MarkerOf("Brackmoor"), there = MarkerOf("The Amberwood");
        Wheel(here, 2);
        Pass(0.1);

        Assert.InRange(Vector2.Distance(here, MarkerOf("Brackmoor")), 0, 2);
        // Two notches enlarge the map by 1.2 × 1.2 = 1.44, so markers 100 apart end up 144 apart.
        // The distance is taken from the pointer, the fixed point of the zoom, around which
        // Brackmoor may drift by at most 2.
        Assert.Equal(1.44, Vector2.Distance(here, MarkerOf("The Amberwood")) / Vector2.Distance(here, there), 0.02);

        // The label's parent is measured, as it carries the marker's place on the map. A name that
        // is not shown makes First throw.
        static Vector2 MarkerOf(string name) =>
            MapWindow!.Object.GetAllInChildren<Label>().First(label => label.Text == name).Object.Parent!.Position2D;
    }

    [Fact]
    public void TheMinimapKeepsThePlayerInItsMiddleAndShowsTheNextMap()
    {
        EnterWorld();
        var picture = Panel_MiniMap.Get()!.Object.GetInChildren<RawImage>()!;
        // Town comes last because the portal checks after the loop need its terrain and its door.
        foreach (int mapID in (int[])[Meadow, Town])
        {
            Command($"//go {mapID}");
            WaitForArrival(mapID);
            Hold(Key.Left, 0.3);
            Pass(0.5);
            Assert.Equal($"{mapID}_m", picture.Texture!.Name);
            Assert.False(picture.Texture.IsDestroyed);
            // The picture moves against the player at an eighth of the scale: with Ann at (80, 40)
            // it must lie at (-10, -5), which puts her in the middle.
            Assert.InRange(Vector2.Distance(Ann.gs_position / -8, picture.Rect.AnchoredPosition), 0, 0.2);
        }
        // Marks lie on the picture and move with it, so their places keep the sign of the terrain:
        // a door at (80, 40) has its mark at (10, 5).
        var door = Scene.terrain.GetMapObject($"@WARP_{Inn}")!.Position2D;
        var portals = picture.Object.GetAllInChildren<Image>().Where(mark => mark.Sprite == GlobalData.Get().spritePortal);
        Assert.Contains(portals, mark => mark.IsActive && Vector2.Distance(mark.Rect.AnchoredPosition, door / 8) < 1);
    }

    [Fact]
    public void TheBoardInTownLeadsToADungeonsLootAndThenThere()
    {
        StandAt(InTown(42, 19));
        HoldUntil(Key.Up, () => Sees("Party dungeons"));
        Click("Party dungeons");
        Click("Details");
        WaitFor("What they drop");
        Press(Key.Escape);
        Click("Walk");
        WaitForArrival(Barrow);
    }

    [Fact]
    public void TheMenuOpensTheDungeonsAndBackLeadsToItsHub()
    {
        EnterWorld();
        Command("//level 50");
        Press(Key.X);
        Click("Dungeon");
        Click("Party dungeons");
        WaitFor("The Old Barrow");
        Press(Key.Escape);
        WaitFor("Abyss Tower");
    }

    [Fact]
    public void ThePeopleOfTheRegionAreListedWithTheWayToThem()
    {
        EnterWorld();
        Click(Scene.rtCanvas.Object.Find("btnNpcInfo")!.Rect.World.Center);
        Wheel(WaitFor("Walk").At, -50);
        Pass(1);
        ClickInRow(ResourceUnit.Get(Innkeeper)!.name, "Walk");
        WaitForArrival(Inn);
    }

    [Fact]
    public void AListedPersonOfThisMapIsWalkedTo()
    {
        EnterWorld();
        // The list can name people of other maps, so the first one whose own map is Town is taken.
        var person = ResourceUnit.Get(ResourceMap.Get(Town)!.npcList.First(npc => npc.mapID == Town).unitID)!;
        Click(Scene.rtCanvas.Object.Find("btnNpcInfo")!.Rect.World.Center);
        ClickInRow(person.name, "Walk");
        WaitUntil(() => Received.OfType<UnitTouched>().Any(touch => touch.click), LongWalk);
    }

    [Fact]
    public void TheWalkToThePlayersOwnMapSaysSo()
    {
        EnterWorld();
        OpenMap();
        ClickInRow("Ardenvale", "Walk");
        WaitFor("You are there already");
    }

    [Fact]
    public void TheDialogForAPlaceWalksThere()
    {
        EnterWorld();
        Popup_MoveToLocation.Show(Inn);
        Click("Walk");
        WaitForArrival(Inn);
    }

    [Fact]
    public void ADirectionIsChosenOnTheRegionsMap()
    {
        EnterWorld();
        List<int> chosen = [];
        Popup_DirectionSelector.Show(1, chosen.Add);
        Pass(0.5);
        Click(Shell.GetPopup<Popup_DirectionSelector>()!.Object.Find("btMap")!.Rect.World.Center);
        WaitFor("Borin's Forge");
        var labels = Shell.GetPopup<Popup_DirectionMap>()!.Object.GetAllInChildren<Label>();
        Click(labels.First(label => label.Text == "South").Rect.World.Center);

        WaitFor("Heading South");
        // The list gathers what the callback is given, so this also proves that it was called
        // exactly once.
        Assert.Equal([Popup_DirectionSelector.Direction.SOUTH], chosen);
        Assert.False(Sees("Borin's Forge") || Sees("Which way?"));
    }

    [Fact]
    public void BannersGoByThemselves()
    {
        EnterWorld();
        Push(new Alert { type = AlertType.MAPALERT_BOSS });
        WaitFor("A boss has appeared");
        WaitUntilGone("A boss has appeared", 3);

        Popup_MapAlert_Start.Show(Room.Mode.CASTLE_BATTLE, Room.ResMap, GameTime.Get().NowSeconds, 1.5f, 2);
        Pass(1);
        // The text must be missing after one second and appear within the next 1.5, so a banner
        // that shows it at once fails.
        Assert.False(Sees("Fight!"));
        WaitFor("Fight!", 1.5);
        WaitUntilGone("Fight!", 3);
        Assert.Null(Shell.GetPopup<Popup_MapAlert_Start>());
    }

    [Fact]
    public void APasswordIsSentAsTypedAndAnEmptyOneIsNot()
    {
        EnterWorld();
        Shell.ShowPopup<Popup_EnterSecret>().Initialize(77);
        // The field is still empty here. The single request found at the end shows that this click
        // sent nothing, and the next click needs the window to be still open.
        Click("OK");
        Click("Password");
        Type(" open ");
        Click("OK");

        WaitFor(StatusCode.L(StatusCode.NOT_EXIST_ROOM));
        // The spaces on both sides must survive, as trimming would change the password.
        Assert.Equal(" open ", Assert.Single(Received.OfType<RequestJoinRoom>()).secret);
        Assert.False(Shell.isLoading);
    }

    /// <summary>
    /// The matrix holds the one-way roads 0→1, 0→2, 1→3 and 2→3. From 0 to 3 the ways over 1 and
    /// over 2 are equally long, and the lower index wins. A region reaches itself by a route of one
    /// entry, and 3 has no road out, so its result is null.
    /// </summary>
    [Theory]
    [InlineData(0, 3, new[] { 0, 1, 3 })]
    [InlineData(2, 2, new[] { 2 })]
    [InlineData(3, 0, null)]
    public void RoutesAreOneWayAndPreferTheEarlierRegion(int from, int to, int[]? route) => Assert.Equal(
        route, Panel_WorldMap.DoDijkstra(new[,] { { 0, 1, 1, 0 }, { 0, 0, 0, 1 }, { 0, 0, 0, 1 }, { 0, 0, 0, 0 } }, from, to));

    void OpenMap()
    {
        Press(Key.M);
        WaitFor("Places");
        Assert.False(Shell.isLoading);
        Pass(0.6);
    }

    /// <summary>
    /// Walks up from where the player enters the Village until the gate's window shows its text.
    /// </summary>
    void EnterGate()
    {
        EnterWorld(mapID: Village);
        HoldUntil(Key.Up, () => Sees(AtTheGate));
        Pass(0.6);
    }

    void GoBack()
    {
        Click(MapWindow!.Object.Find("btnPrevMap")!.Rect.World.Center);
        Pass(0.6);
    }

    void ClickInRow(string name, string button)
    {
        Pass(0.2);
        // Names and buttons repeat across the screen, so the row is found first and the button is
        // looked up among that row's labels alone. The name must match the whole label, and a
        // missing row or button makes First throw.
        var row = Scene.rtCanvas.Object.GetAllInChildren<Panel_CastleMap_DetailCell>()
            .Where(row => row.IsActive).Select(row => row.Object.GetAllInChildren<Label>())
            .First(labels => labels.Exists(label => label.Text == name));
        Click(row.First(label => label.Text == button).Rect.World.Center);
    }

    void WaitForArrival(long mapID)
    {
        // Loaded is tested before the map's id is read, so a terrain that is missing or still
        // loading counts as not arrived.
        WaitUntil(() => Scene.terrain is { Loaded: true } land && land.resMap!.id == mapID, LongWalk, $"{mapID} was not reached");
        Pass(2);
    }
}

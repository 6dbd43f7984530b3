/*
 * Checks the objects that stand on a map: those from the map file, from the server's field
 * records, from placed templates and those spawned by id. Tests load a small map with Thing
 * entries or spawn an object, send a server message, then look at the terrain's object lists or at
 * the tiles of the bottom row. The y of a map file is measured from the top, so expected world
 * positions are the map's height minus that value. Objects live as long as their map, and spawned
 * ones can also be replaced under the same id.
 */
namespace Orvane.Tests;

public sealed class TerrainObjectTests : TerrainTest
{
    const int Player = Constants.CollisionTag.PLAYER, Enemy = Constants.CollisionTag.ENEMY;
    const int Capture = (int)MapSpawnObjectType.CAPTURE;

    [Fact]
    public void TheNameSaysWhatAnObjectIs()
    {
        Load(Open(10, 20), Thing("@WARP_120", 96, 64, 2), Thing("@WARP_120", 0, 0), Thing("HOME", 0, 0), Thing("gone.txt", 0, 0),
            Thing("../prop_oak.txt", 0, 0), Thing("prop_oak.txt", 0, 0), Thing("prop_oak.txt", 0, 30));

        // Two portals and two oaks remain. HOME is a position without an object, gone.txt has no
        // picture, and a name that climbs out with "../" is refused.
        Assert.Equal(4, Terrain._mapObjects.Count);
        var portal = Terrain.GetNearestMapObjectNameStartsWith("@WARP_", new(200, 500))!.collider2D!;
        // The map is 20 * 32 = 640 high, so the portal's lower edge is 640 - 64 - 32 = 544; its
        // width of 2 tiles gives 64.
        Assert.Equal((new Rect(96, 544, 64, 32), true), (portal.Bounds, portal.IsTrigger));
        // This lookup wants the whole name, so the prefix that worked above finds nothing.
        Assert.Null(Terrain.GetNearestMapObject("@WARP_", default));
        var behind = Terrain._mapObjects[2].Get<SpriteRenderer>()!;
        var before = Terrain._mapObjects[3].Get<SpriteRenderer>()!;
        // The second oak lies 30 units lower on the map and has to be drawn in front, 10 steps
        // higher: one step for 3 units.
        Assert.Equal(10, before.SortingOrder - behind.SortingOrder);

        Terrain.RemoveMapObject(portal.Object);
        Assert.Equal(new Vector2(16, 624), Terrain.GetMapObject("@WARP_120")!.Position2D);
    }

    [Theory]
    [InlineData("WALL_3")]
    [InlineData("@WALL_3")]
    public void AWallBlocksPlayersUntilTheServerSaysOtherwise(string name)
    {
        // The wall starts at x = 32 and is 2 tiles wide, so it covers columns 1 and 2.
        Load(["...."], Thing(name, 32, 0, 2));
        Assert.Equal((".##.", "...."), (Row(Player), Row(Enemy)));

        // The new tag replaces the old one and is not added to it: enemies are blocked now and
        // players are let through. A tag of 0 in a field record blocks neither.
        Terrain.HandleMapObjectCollisionUpdated(new() { name = name, collideTo = Enemy });
        Assert.Equal(("....", ".##."), (Row(Player), Row(Enemy)));

        Terrain.HandleTField(new TField { map_object_collide_to = { new() { name = name, collideTo = 0 } } });
        Assert.Equal("....", Row(Enemy));
    }

    [Fact]
    public void AnAreaThatBecomesAWallBlocksWhereItLies()
    {
        // An area with this name starts out as no obstacle; x = 64 is column 2, where the block
        // has to appear once the server names a tag.
        Load(["...."], Thing("@GATE", 64, 0));

        Terrain.HandleMapObjectCollisionUpdated(new() { name = "@GATE", collideTo = Player });

        Assert.Equal("..#.", Row(Player));
    }

    [Fact]
    public void AFieldRecordThatComesAgainAddsNothingTwice()
    {
        Load(["...."]);

        // The same id comes three times, the last time at another place. One object must remain,
        // and its old tile in column 0 must be open again.
        foreach (int x in (int[])[0, 0, 64])
            Terrain.HandleTField(new TField { objects = { new() { id = 7, name = "WALL_1", x = x, width = 32, height = 32 } } });

        Assert.Single(Terrain._mapObjects);
        Assert.Equal("..#.", Row(Player));
    }

    [Fact]
    public void ABarrierShowsUntilItsConditionIsMet()
    {
        // The player is set up with level 4 before the map loads, so the barrier is created with
        // its condition unmet.
        Shell.MyPlayer = new MyPlayer(new LoginResult { player = new() { @public = new() { level = 4 } } });
        Load(Open(4, 4), Thing("prop_oak.txt", 0, 0) with { checkConditionType = "LEVEL", checkConditionValue = "5" });
        var barrier = Assert.Single(Terrain.GetConditionMapObjectsByTypes([MapConditionType.LEVEL]));
        Assert.True(barrier.spriteRenderer!.Enabled);
        // Asking for the condition does more than answer: a refusal also tells the player why,
        // which is the message awaited next.
        Assert.False(barrier.CheckMapCondition());
        WaitFor("You need level 5");

        Shell.MyPlayer.gs_tplayer!.@public!.level = 5;
        barrier.RefreshCondition();

        Assert.False(barrier.spriteRenderer.Enabled);
    }

    [Fact]
    public void TownsAreKeptUntilAnotherRegionIsEntered()
    {
        Terrain.Load(Town);
        var portal = Terrain.GetMapObject("@WARP_1101")!;
        var outline = Terrain._colliders[0];

        Terrain.Load(Meadow);
        // Taken while the meadow is loaded, to show that its objects are destroyed on leaving,
        // unlike those of the town.
        var tree = Terrain._mapObjects[^1];
        Assert.False(portal.ActiveInTree || outline.IsActive);

        Terrain.Load(Town);
        // The same portal object comes back, not an equal copy: leaving for the meadow only
        // switched it off.
        Assert.Same(portal, Terrain.GetMapObject("@WARP_1101"));
        Assert.True(portal.ActiveInTree && outline.IsActive);
        Assert.False(tree.Exists());

        // The village belongs to another region, so the kept town is destroyed, outlines included.
        Terrain.Load(Village);
        Assert.False(portal.Exists() || outline.Exists());
    }

    [Fact]
    public void SpawnedObjectsAreReplacedByIdAndLeaveWithTheMap()
    {
        Load(Open(4, 4));
        // The last argument holds the arrow directions; "up" turns the one arrow by 90 degrees.
        Terrain.SpawnObject(1, 1, "", new(10, 20), 0, ["up"]);
        Assert.Equal(90, Assert.Single(Terrain.GetSpawnedTemplate(1)!.Find("Arrow")!.Children.ToArray()).LocalRotation);

        // The same id again, without directions: the object must be at the new place and keep no
        // arrow of the former one.
        Terrain.SpawnObject(1, 1, "", new(30, 20), 0, []);
        var signpost = Terrain.GetSpawnedTemplate(1)!;
        Assert.Equal((30, 0), (signpost.Position2D.X, signpost.Find("Arrow")!.Children.Length));

        Load(Open(4, 4));
        Assert.False(signpost.ActiveInTree);
    }

    /// <summary>
    /// Folder and extension are dropped before the name is looked up. Names that climb out of the
    /// folder, ask for a picture, or match a popup, scene or manager class spawn nothing.
    /// </summary>
    [Theory]
    [InlineData("Objects/TestGate.prefab", true)]
    [InlineData("ArrowBlueUp", true)]
    [InlineData("../TestGate", false)]
    [InlineData("prop_oak.png", false)]
    [InlineData(nameof(Popup_Alert), false)]
    [InlineData(nameof(Scene_Game), false)]
    [InlineData(nameof(CameraManager), false)]
    public void TheServerSpawnsThingsOfTheWorldAndNoPartOfTheProgram(string name, bool isSpawned)
    {
        OpenGatePack();

        Terrain.SpawnObject(1, 0, name, default, 0, []);

        Assert.Equal(isSpawned, Terrain.GetSpawnedTemplate(1) != null);
    }

    [Fact]
    public void APlacedTemplateBecomesAnAreaAndOneWithoutASourceIsSkipped()
    {
        OpenGatePack();
        var map = Make(Open(4, 4), []);
        var placements = new MapPlacements([new(1, "TestGate.xml")], [new("@LOST", 2, 0, 0), new("@GATE", 1, 48, 22)]);
        // The pack has to be open before the map loads, because the placements are looked up by
        // the map's file name during loading.
        Assets.Open(
            Pack.InMemory("placed", new Dictionary<string, byte[]> { [$"{map.fileName}_prefabs.bytes"] = placements.ToBytes() }));

        Terrain.Load(map);

        var gate = Assert.Single(Terrain._mapTemplates);
        var trigger = gate.Get<MapObjectTrigger>()!;
        // The place 48, 22 is the centre: 128 - 22 = 106 in the world, less half a tile gives 90
        // as the lower edge. The order of -30 fits that edge at one step for 3 units.
        Assert.Equal(("@GATE", new Rect(32, 90, 32, 32)), (trigger.objectName, trigger.collider2D!.Bounds));
        Assert.Equal(-30, gate.GetInChildren<SpriteRenderer>()!.SortingOrder);
    }

    [Fact]
    public void ASpawnedObjectDoesNotInheritTheAnimationOfTheLast()
    {
        OpenGatePack();
        Terrain.SpawnObject(1, 0, "TestGate", default, 0, []);
        var animator = Terrain.GetSpawnedTemplate(1)!.Get<Animator>()!;
        animator.Controller = new AnimatorController().With(AnimatorParameterKind.Bool, "Open");
        Terrain.SetSpawnedObjectAnimationKey(1, "Open", true);
        Assert.True(animator.GetBool("Open"));

        // Same id and same template, which is the case where the old state could most easily come
        // along.
        Terrain.SpawnObject(1, 0, "TestGate", default, 0, []);

        Assert.False(Terrain.GetSpawnedTemplate(1)!.Get<Animator>()!.GetBool("Open"));
    }

    [Fact]
    public void AnAnimationTakesOnlyValuesOfItsParametersKind()
    {
        var animator =
            new SceneObject()
                .Add(new Animator { Controller = new AnimatorController().With(AnimatorParameterKind.Bool, "Open") });

        // None of these may switch the parameter on: the first two carry another type than the
        // Bool parameter takes, and the third has the right type but a value that is no truth
        // value.
        foreach (var (type, value) in new[] { (1, "1"), (0, ""), (2, "yes") })
            Terrain.SetSpawnedObjectAnimation(animator, new() { type = type, key = "Open", value = value });
        Assert.False(animator.GetBool("Open"));

        // The case of the letters does not matter for a truth value.
        Terrain.SetSpawnedObjectAnimation(animator, new() { type = 2, key = "Open", value = "TRUE" });
        Assert.True(animator.GetBool("Open"));
    }

    [Fact]
    public void ACaptureKeepsItsProgressAndNeverRunsAtDoubleSpeed()
    {
        var (point, area, label) = SpawnCapture("2.0");
        point.HandlePlayerEnter(area);
        // Half a second of the 2 is done before the player leaves; the 3 s outside must add
        // nothing.
        Pass(0.5);
        point.HandlePlayerExit(area);
        Pass(3);
        Assert.Equal("Interrupted", label.Text);

        point.HandlePlayerEnter(area);
        // Entering twice must not start a second run. After 1.1 s a single one stands at 1.6 of 2
        // s, while two would be past the end.
        point.HandlePlayerEnter(area);
        Pass(1.1);
        Assert.Equal("Capturing…", label.Text);
        // 0.5 + 1.1 + 0.5 = 2.1 s completes the capture. Had the first half second been lost, it
        // would stand at 1.6 and still be running.
        Pass(0.5);
        Assert.Equal("Captured!", label.Text);
    }

    [Fact]
    public void ACaptureWithoutATimeIsInert()
    {
        // The text cannot be read as a number of seconds, so entering must leave the label empty.
        var (point, area, label) = SpawnCapture("soon");

        point.HandlePlayerEnter(area);
        Pass(1);

        Assert.Equal("", label.Text);
    }

    /// <summary>
    /// Adds a template named TestGate, an animator with one sprite child, for the tests that spawn
    /// or place it.
    /// </summary>
    static void OpenGatePack() => Assets.Open(Pack.InMemory("gates", new Dictionary<string, byte[]>
    {
        ["TestGate.xml"] = [.. """<Animator><SpriteRenderer name="Sprite" /></Animator>"""u8],
    }));

    (MapObjectCaptureTrigger, Collider, Label) SpawnCapture(string seconds)
    {
        // The time travels as text in the first argument. The id is fixed, so a second call in one
        // test would replace the first capture.
        Terrain.SpawnObject(1, Capture, "", default, 0, [seconds]);
        var go = Terrain.GetSpawnedTemplate(1)!;
        return (go.Get<MapObjectCaptureTrigger>()!, go.GetInChildren<Collider>()!, go.GetInChildren<Label>()!);
    }

    /// <summary>
    /// Draws the bottom row as the given tag meets it, in the notation the maps are written in. It
    /// reads the width from the terrain, so a map must be loaded first.
    /// </summary>
    string Row(int tag) => string.Concat(Enumerable.Range(0, Terrain.width).Select(x => Terrain.IsSolid(x, 0, tag) ? '#' : '.'));
}

/*
 * Puts maps on the stage with the game's own terrain and cameras. Show is the base of every
 * picture: it loads a map, aims the follow camera at the home and sets the hour. ShowWhole,
 * ShowCrowd and ShowSpawns take the terrain it returns, and widen the view or add units and
 * objects near the home. EffectSubjects and PlateSubjects call Show as well, so a change to it
 * alters their pictures too.
 */
namespace Orvane;

/// <summary>Every map as a player sees it on arriving, and whole; those under the sky also at night.</summary>
sealed class MapSubjects : ILookSource
{
    const string File = "content/maps";
    const float Noon = 12, Dusk = 17.9f, Midnight = 0;

    public IEnumerable<LookSubject> Subjects()
    {
        // Maps that share a file are drawn once, under the id of the first.
        var maps = ResourceManager.Get().allMaps.DistinctBy(map => map.fileName).ToList();
        foreach (var map in maps)
        {
            (string Name, float Hour)[] times =
                map.ContainsTag(ResourceTag.INTERIOR) ? [("", Noon)] : [("_noon", Noon), ("_night", Midnight)];
            foreach (var (name, hour) in times)
            {
                // An interior with id 7 gives Map_7 and MapWhole_7, a map under the sky
                // Map_7_noon, Map_7_night and the same two for MapWhole. The map is loaded only
                // when the action runs, and each action keeps the map and hour of its own turn of
                // the loops.
                yield return Subject($"Map_{map.id}{name}", () => Show(map, hour));
                yield return Subject($"MapWhole_{map.id}{name}", () => ShowWhole(Show(map, hour)));
            }
        }

        if (maps.Find(map => map.ContainsTag(ResourceTag.TOWN)) is not { } town)
            yield break;
        yield return Subject($"Map_{town.id}_dusk", () => Show(town, Dusk));
        yield return Subject("Map_Sorting", () => ShowCrowd(Show(town, Noon))) with { Seconds = 1 };
        yield return Subject("Map_Spawns", () => ShowSpawns(Show(town, Noon))) with { Seconds = 1.2f };
    }

    /// <summary>Puts a map and the game's cameras on the stage, looking at its home.</summary>
    public static Terrain2D Show(ResourceMap map, float hour)
    {
        var terrain = Template.Of<Terrain2D>().Create<Terrain2D>();
        var cameras = Template.Of<CameraManager>().Create<CameraManager>();
        terrain.followCamera = cameras.followCamera;
        terrain.Load(map);
        cameras.followCamera.zoom = 1;
        // Has to wait for Load, since the position is looked up in the loaded map. A map without a
        // home is viewed at (0, 0).
        cameras.followCamera.target =
            new SceneObject("Home") { Position2D = terrain.GetObjectPosition(PlaceNames.Home) ?? default };
        cameras.SetActiveDayNightCamera(!terrain.interior);
        // The cycle counts in seconds of the day: dusk at 17.9 is 64440.
        DayNightCycle.Get()?.SetSeconds(hour * 3600);
        return terrain;
    }

    static LookSubject Subject(string name, Action show) => new(name, File, show) { HasTwoForms = false, Seconds = 0.1f };

    static void ShowWhole(Terrain2D terrain)
    {
        var follower = terrain.followCamera!;
        var map = terrain.mapBounds;
        // Switched off first, or the follower would go on tracking the home and leave the middle
        // of the map.
        follower.Enabled = false;
        follower.position = map.Center;
        // The orthographic size is half the visible height. A map of 2000 by 800 at a ratio of 1.6
        // needs 2000 / 1.6 = 1250 in height to fit its width, which is more than 800, so the size
        // is 625.
        foreach (var camera in follower.Object.GetAllInChildren<Camera>())
            camera.OrthographicSize = Math.Max(map.Height, map.Width / follower.orthoRatio) / 2;
    }

    // Somebody on every tile that has a solid one above or below it: each must be before or behind what stands there.
    static void ShowCrowd(Terrain2D terrain)
    {
        const int Across = 10, Up = 5, FeetBelowMiddle = 12;
        var home = terrain.ConvToTilePos(terrain.followCamera!.target!.Position2D);
        // The second argument is a count, so this covers 20 columns from home.X - 10 to home.X +
        // 9, and the rows likewise from -5 to +4.
        var spots = from x in Enumerable.Range(home.X - Across, 2 * Across)
                    from y in Enumerable.Range(home.Y - Up, 2 * Up)
                    where !terrain.IsSolid(x, y, 0) && (terrain.IsSolid(x, y + 1, 0) || terrain.IsSolid(x, y - 1, 0))
                    select terrain.ConvToWorldPos(x, y);
        var pool = new SceneObject("Units").Add<UnitObjectPooling>();
        foreach (var (i, spot) in spots.Index())
        {
            var record = UnitLineup.RecordOf(Outfit.Mixed(i));
            var facing = UnitLineup.Facings[i % UnitLineup.Facings.Length];
            // Starts at 1, and gives each unit an id of its own.
            record.id = i + 1;
            record.posX = spot.X;
            record.posY = spot.Y - FeetBelowMiddle;
            record.dirX = (int)facing.X;
            record.dirY = (int)facing.Y;
            pool.GetUnitObject().HandleTUnit(record, fixPosition: true);
        }
    }

    static void ShowSpawns(Terrain2D terrain)
    {
        var home = terrain.followCamera!.target!.Position2D;
        string[] directions = ["LEFT", "UP", "DOWN", "RIGHT"];
        // Four objects, 140 apart and centred on the home: -210, -70, 70 and 210.
        foreach (var (i, direction) in directions.Index())
            terrain.SpawnObject(i, i + 1, "", home + new Vector2(i * 140 - 210, 120), 0, [direction]);

        // The arrows have taken ids 0 to 3, so these are 4, 5 and 6. They must stay distinct,
        // because the taken point is looked up by its id below.
        int idle = directions.Length, taken = idle + 1, gate = idle + 2;
        terrain.SpawnObject(gate, 0, nameof(RaidGate), home + new Vector2(0, -180), 0, []);
        terrain.SpawnObject(idle, (int)MapSpawnObjectType.CAPTURE, "", home + new Vector2(-120, -40), 0, ["2"]);
        terrain.SpawnObject(taken, (int)MapSpawnObjectType.CAPTURE, nameof(DungeonCoffer), home + new Vector2(120, -40), 0, ["2"]);
        var point = terrain.GetSpawnedTemplate(taken)!;
        // No player walks here, so the trigger is called by hand, with a collider of the point
        // itself in the place of the player's.
        point.Get<MapObjectCaptureTrigger>()!.HandlePlayerEnter(point.GetInChildren<Collider>()!);
    }
}

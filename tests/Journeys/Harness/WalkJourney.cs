using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>A journey on which Ann walks, by keys and pointer alone. The server must believe every step of it.</summary>
public abstract class WalkJourney(
    bool hasMonsters = false, bool isSaved = false, bool hasBots = false, bool hasEvents = false, bool hasTutorials = false)
    : FieldJourney(hasMonsters, isSaved, hasBots, hasEvents, hasTutorials)
{
    protected const float Tile = 32, Step = 2;

    const int TownRows = 40;
    const float NearBoard = 1.5f * Tile;

    protected static Vector2 PadMiddle => Scene.dpadController.Rect.World.Center;

    /// <summary>Those that a walk leads to by itself.</summary>
    protected static List<ResourceMap> MapsToWalkTo => [.. ResourceManager.Get().allMaps.Where(map =>
        NavigationManager.Get().FindPath(map.id) != null && !map.ContainsTag(ResourceTag.CANT_AUTO_MOVE_HERE))];

    protected List<UnitMove2> Moves => [.. Received.OfType<UnitMove2>()];

    protected Vector2 OnServer
    {
        get
        {
            var unit = Server.UnitOf("Ann");
            return new Vector2(unit.posX, unit.posY);
        }
    }

    public override void Dispose()
    {
        int refused = Server.RefusedMoves;
        base.Dispose();
        Assert.Equal(0, refused);
    }

    protected override void EndProgram()
    {
        Assert.Equal(0, Server.RefusedMoves);
        base.EndProgram();
    }

    /// <summary>Where one stands on a tile, counted as the town's drawing counts them.</summary>
    protected static Vector2 InTown(int column, int row) => Land.SpotOn(new(column, TownRows - 1 - row));

    protected static Key KeyTowards(Vector2 way) =>
        way.ToDir4() switch { { X: > 0 } => Key.Right, { X: < 0 } => Key.Left, { Y: > 0 } => Key.Up, _ => Key.Down };

    /// <summary>Enters the town, waits until it is in full view, and forgets what was said on the way.</summary>
    protected void StandAt(Vector2 place)
    {
        EnterWorld(position: place);
        Pass(0.5);
        Received.Clear();
    }

    protected void Post(InputEvent happened)
    {
        Stage.Input.Post(happened);
        Frame();
    }

    protected void HoldUntil(Key key, Func<bool> isDone, double seconds = 5)
    {
        Stage.Input.Post(InputEvent.KeyDown(key));
        WaitUntil(isDone, seconds, $"Holding {key} led nowhere from {Ann.gs_position}");
        Stage.Input.Post(InputEvent.KeyUp(key));
    }

    /// <summary>Finds the way around walls, people and the adventures board, which opens when one walks into it, and walks it until the next field is in view.</summary>
    protected void WalkThrough(int mapID)
    {
        var terrain = Scene.terrain;
        var portal = Scene.terrain.GetMapObject($"@WARP_{mapID}")!;
        var board = terrain.GetMapObject("@TRAVEL")?.Position2D;
        var path = terrain.FindPath(
            Ann.GetColliderCenter().WithZ(), portal.Position,
            (x, y) => Room.IsTileOccupied(x, y)
                || (board is { } there && Vector2.Distance(there, terrain.ConvToWorldPos(x, y)) < NearBoard))!;
        var middles = path.Select(tile => terrain.ConvToWorldPos(tile.x, tile.y)).ToList();
        foreach (var middle in middles.TakeWhile(_ => terrain.Loaded))
        {
            var way = (middle - Ann.GetColliderCenter()).ToDir4();
            HoldUntil(KeyTowards(way), () => !terrain.Loaded || Vector2.Dot(middle - Ann.GetColliderCenter(), way) < 1);
        }
        WaitForField();
        Pass(0.5);
        Assert.Equal((mapID, mapID), (Server.MapOf("Ann"), terrain.resMap!.id));
    }
}

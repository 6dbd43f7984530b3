/*
 * Walks a map's tiles from its home place and yields one message for each rule a place breaks.
 * Flood gathers the reachable tiles once; each place is then tested against that set, the other
 * maps and this map's portals. The sequence is lazy, so nothing is checked until a caller
 * enumerates it.
 */
using System.Drawing;

namespace Orvane.Content.Art;

/// <summary>Finds what would strand a player: places that cannot be walked to, and portals that lead nowhere.</summary>
static class MapChecks
{
    static readonly Size[] Steps = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    public static IEnumerable<string> Problems(MapSource map, IReadOnlyList<MapSource> world)
    {
        if (map.Places.Find(place => place.Name == PlaceNames.Home) is not { } home)
        {
            yield return map.FirstRow.Error($"there is no place \"{PlaceNames.Home}\"").Message;
            yield break;
        }

        // Starts at home's top left tile; if that is not walkable, the set stays empty and every
        // place is reported, home included.
        var reached = Flood(map, home.Tiles.Location);
        var portals = map.Places.FindAll(place => place.NumberAfter(PlaceNames.WarpPrefix) != null);
        foreach (var place in map.Places)
        {
            string Problem(string text) => place.Line.Error($"{place.Name} {text}").Message;

            // One reached tile is enough, so a place may lie partly in a wall.
            if (!MapSource.TilesOf(place.Tiles).Any(reached.Contains))
                yield return Problem($"cannot be reached from {PlaceNames.Home}");
            if (place.NumberAfter(PlaceNames.WarpPrefix) is { } target && !HasArrival(world, target, map.Id))
                yield return Problem($"needs a map {target} with a place {PlaceNames.ArrivalPrefix}{map.Id}");

            // A unit is wider than a point: next to a portal it would touch it and be sent straight back.
            var around = Rectangle.Inflate(place.Tiles, 1, 1);
            // Corners count: an arrival on 5,5 covers 4,4 to 6,6, so a portal at 6,6 is reported,
            // one at 7,5 not.
            if (place.NumberAfter(PlaceNames.ArrivalPrefix) != null
                && portals.Exists(portal => portal.Tiles.IntersectsWith(around)))
                yield return Problem("touches a portal");
        }
    }

    static bool HasArrival(IReadOnlyList<MapSource> world, int target, int from) =>
        world.Any(map => map.Id == target && map.Places.Exists(place => place.NumberAfter(PlaceNames.ArrivalPrefix) == from));

    static HashSet<Point> Flood(MapSource map, Point start)
    {
        HashSet<Point> reached = [];
        Stack<Point> open = new([start]);
        while (open.TryPop(out var tile))
        {
            // IsWalkable rejects tiles beyond the edge and Add those already seen, so the stack
            // runs empty.
            if (map.IsWalkable(tile) && reached.Add(tile))
                Array.ForEach(Steps, step => open.Push(tile + step));
        }
        return reached;
    }
}

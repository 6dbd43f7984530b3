using System.Drawing;

namespace Orvane.Practice;

/// <summary>Checks the layouts that clients send, and puts them into the form that clients get.</summary>
static class HouseLayouts
{
    /// <summary>A client erases from the first layer that has a tile, so what lies on top comes first.</summary>
    static readonly TileType[] Layers = [TileType.OBJECTS, TileType.STAIRS, TileType.WALL, TileType.FLOOR];

    public static IEnumerable<ResourceTile> Tiles => Layers.SelectMany(ResourceManager.Get().GetTilesByTile);

    /// <summary>The layout to keep; null if a tile is not owned, outside the land, in the wrong layer or in the way.</summary>
    public static TFieldData? Check(House house, TFieldData sent)
    {
        var area = HousingRule.AreaOf(house.FieldLevel)!;
        var placed = Layers.SelectMany(type => CellsOf(sent, type), (type, cell) => (Type: type, Cell: cell)).ToList();
        bool isSound = placed.TrueForAll(one => ResourceTile.Get(one.Cell.tile_id) is { } tile
            && tile.type == one.Type && house.Owns(tile) && area.Contains(one.Cell.pos_x, one.Cell.pos_y)
            && !HousingRule.BlocksEntrance(tile.type, one.Cell.pos_x, one.Cell.pos_y));
        return isSound ? Of(placed.Select(one => (PlaceOf(one.Cell), (int)one.Cell.tile_id))) : null;
    }

    /// <summary>Of two tiles of one kind on one cell, the later stays.</summary>
    public static TFieldData Of(IEnumerable<(Point At, int TileID)> tiles)
    {
        var byType = tiles.ToLookup(tile => ResourceTile.Get(tile.TileID)!.type);
        var layout = new TFieldData();
        layout.layers.AddRange(Layers.Select(type => LayerOf(type, byType[type].Reverse().DistinctBy(tile => tile.At))));
        return layout;
    }

    /// <summary>The house's layout, with locks on all the land that its level has not opened.</summary>
    public static TFieldData WithLocks(House house, Land land)
    {
        var area = HousingRule.AreaOf(house.FieldLevel)!;
        var locked = from y in Enumerable.Range(0, land.Height)
                     from x in Enumerable.Range(0, land.Width)
                     where !area.Contains(x, y)
                     select (new Point(x, y), HousingRule.LockTileID);
        var layout = new TFieldData { layers = { LayerOf(TileType.LOCKED, locked) } };
        layout.layers.AddRange(
            Layers.Select(type => house.Layout.layers.Find(layer => layer.id == (int)type) ?? LayerOf(type, [])));
        return layout;
    }

    /// <summary>Stairs lead over a wall.</summary>
    public static IEnumerable<Point> BlockedCells(TFieldData layout)
    {
        return Places(TileType.WALL).Except(Places(TileType.STAIRS)).Concat(Places(TileType.OBJECTS))
            .Concat(Places(TileType.LOCKED));

        IEnumerable<Point> Places(TileType type) => CellsOf(layout, type).Select(PlaceOf);
    }

    static Point PlaceOf(TFieldLayerCell cell) => new(cell.pos_x, cell.pos_y);

    static IEnumerable<TFieldLayerCell> CellsOf(TFieldData layout, TileType type) =>
        layout.layers.Where(layer => layer.id == (int)type).SelectMany(layer => layer.cells);

    static TFieldLayer LayerOf(TileType type, IEnumerable<(Point At, int TileID)> tiles)
    {
        var layer = new TFieldLayer { id = (int)type };
        layer.cells.AddRange(
            tiles.Select(tile => new TFieldLayerCell { pos_x = tile.At.X, pos_y = tile.At.Y, tile_id = tile.TileID }));
        return layer;
    }
}

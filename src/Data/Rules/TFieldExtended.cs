using Orvane.Engine;

namespace Orvane;

/// <summary>Finds and sets the tiles of a housing field's layout, whose layers list only the cells that hold something.</summary>
[Unused]
public static class TFieldExtended
{
    /// <summary>Puts a tile at a position, adding the cell if need be; false only when there is no layer.</summary>
    public static bool SetCell(this TFieldLayer? layer, int x, int y, long tileId)
    {
        if (layer.GetCell(x, y) is { } cell)
            cell.tile_id = tileId;
        else
            layer?.cells.Add(new TFieldLayerCell { pos_x = x, pos_y = y, tile_id = tileId });
        return layer != null;
    }

    public static TFieldLayerCell? GetCell(this TFieldLayer? layer, int x, int y) =>
        layer?.cells.Find(cell => cell != null && cell.pos_x == x && cell.pos_y == y);

    /// <summary>Only the first layer with that id is searched.</summary>
    public static TFieldLayerCell? GetCell(this TFieldData? thousing, int layerId, int x, int y) =>
        thousing?.layers.Find(layer => layer.id == layerId).GetCell(x, y);
}

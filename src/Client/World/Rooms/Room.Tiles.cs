namespace Orvane;

// Which unit stands on which tile. The other units write it as they walk, and the player's routes go round them.
public sealed partial class Room
{
    MovableUnit?[] _tileOccupied = [];

    /// <summary>Changes when a new record wipes the grid, so that units who stand still mark their tiles again.</summary>
    public int GridVersion { get; private set; }

    public bool NeedToCheckOccupiedUnit() => mode == Mode.ZODIAC_BATTLE;

    public bool NeedToCheckCollideUnitInAutoMode() => mode == Mode.ZODIAC_BATTLE;

    /// <returns>-1 outside the map.</returns>
    public int GetOccupiedUnitIndex(int x, int y) =>
        _resMap is { } map && x >= 0 && x < map.tileWidth && y >= 0 && y < map.tileHieght ? x + y * map.tileWidth : -1;

    public MovableUnit? GetOccupiedUnit(int x, int y) =>
        GetOccupiedUnitIndex(x, y) is >= 0 and var index ? _tileOccupied[index] : null;

    /// <returns>False outside the map.</returns>
    public bool MarkTileOccupied(int x, int y, MovableUnit? unit)
    {
        int index = GetOccupiedUnitIndex(x, y);
        if (index >= 0)
            _tileOccupied[index] = unit;
        return index >= 0;
    }

    /// <summary>A tile that another unit has taken since stays that unit's.</summary>
    public void RemoveTileOccupied(int x, int y, MovableUnit? unit)
    {
        if (GetOccupiedUnit(x, y) == unit)
            MarkTileOccupied(x, y, null);
    }

    /// <summary>All outside the map counts as occupied. The dead are forgotten as they are found.</summary>
    public bool IsTileOccupied(int x, int y) =>
        GetOccupiedUnit(x, y)?.gs_tunit is { dead: false } || !MarkTileOccupied(x, y, null);

    void ClearOccupiedTiles()
    {
        GridVersion++;
        int count = ResMap is { tileWidth: > 0, tileHieght: > 0 } map ? map.tileWidth * map.tileHieght : 0;
        if (_tileOccupied.Length == count)
            Array.Clear(_tileOccupied);
        else
            _tileOccupied = new MovableUnit?[count];
    }
}

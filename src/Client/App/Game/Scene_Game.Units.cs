namespace Orvane;

// The units on the field, and the ways to find one.
public sealed partial class Scene_Game
{
    /// <summary>In the order in which they came, the player's own first.</summary>
    public readonly List<MovableUnit> unitList = [];

    readonly Dictionary<long, MovableUnit> _unitDict = [];

    public MovableUnit? GetUnitByID(long id) => _unitDict.GetValueOrDefault(id).OrNull();

    public MovableUnit? GetUnitByPlayerID(long playerID) => FindUnit(playerID, static (record, id) => record.playerID == id);

    public MovableUnit? GetNPCByDataID(long id) => FindUnit(id, static (record, id) => record.dataID == id && record.type is 2 or 9);

    public List<MovableUnit> GetUnitsByPlayerIDs(List<TPlayer> players) =>
        [.. unitList.Where(unit => players.Exists(player => player.id == unit.gs_tunit?.playerID)).Take(players.Count)];

    // The id is handed through, so that a look-up in every frame captures nothing.
    MovableUnit? FindUnit(long id, Func<TUnit, long, bool> matches)
    {
        foreach (var unit in unitList)
        {
            if (unit.Exists() && unit.gs_tunit is { } record && matches(record, id))
                return unit;
        }
        return null;
    }
}

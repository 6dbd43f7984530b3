namespace Orvane;

// The units on the field: finding one, and asking all to redraw.
public sealed partial class Scene_Game
{
    /// <summary>In the order in which they came, the player's own first.</summary>
    public readonly List<MovableUnit> unitList = [];

    readonly Dictionary<long, MovableUnit> _unitDict = [];

    public MovableUnit? GetUnitByID(long id) => _unitDict.GetValueOrDefault(id).OrNull();

    /// <summary>Monsters and townsfolk have no player, and nobody's id names none of them.</summary>
    public MovableUnit? GetUnitByPlayerID(long playerID) =>
        playerID > 0 ? FindUnit(playerID, static (record, id) => record.playerID == id) : null;

    public MovableUnit? GetNPCByDataID(long id) =>
        FindUnit(id, static (record, id) => record.dataID == id && record.type is UnitType.NPC or UnitType.QUEST_NPC);

    public List<MovableUnit> GetUnitsByPlayerIDs(List<TPlayer> players) =>
        [.. unitList.Where(unit => players.Exists(player => player.id == unit.gs_tunit?.playerID)).Take(players.Count)];

    public int GetUnitCountByDataID(long id) => unitList.Count(unit => unit.gs_resUnit != null && unit.gs_tunit?.dataID == id);

    /// <summary>A unit that belongs to a quest is seen only by those who are doing it.</summary>
    public bool IsVisibleState(TUnit unit) => unit.questID < 1 || MyPlayer.Get()?.quest.IsDoingQuest(unit.questID) == true;

    public void RefreshAllUnits() => ForEachUnit(static unit => unit.RefreshAllNames());

    public void RefreshUnitVisibleAll() => ForEachUnit(RefreshIfBoundToQuest);

    public void RefreshNPCUnitIconAll() => ForEachUnit(static unit =>
    {
        if (UnitRule.IsNPC(unit))
            unit.RefreshNPCUnitIcon();
    });

    static void RefreshIfBoundToQuest(MovableUnit unit)
    {
        if (unit.gs_tunit is { questID: > 0 } or { type: UnitType.QUEST_NPC })
            unit.RefreshVisible();
    }

    internal void ForEachUnit(Action<MovableUnit> action)
    {
        for (int i = 0; i < unitList.Count; i++)
        {
            if (unitList[i].Exists())
                action(unitList[i]);
        }
    }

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

    [OnEvent(GameEventType.SETTINGS_CHANGED, GameEventType.SETTINGS_DONE)]
    void ApplySettingsToUnits() => ForEachUnit(static unit =>
    {
        if (unit.Object.ActiveSelf && unit.gs_tunit is { } record)
            unit.HandleTUnit(record, fixPosition: false);
    });

    // Those who came or went get other colours and a gauge.
    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void RefreshPartyUnits(TParty? before, TParty? after)
    {
        var changed = MembersOf(before);
        changed.SymmetricExceptWith(MembersOf(after));
        foreach (long playerID in changed)
            GetUnitByPlayerID(playerID)?.RefreshUnitUI();

        static HashSet<long> MembersOf(TParty? party) => [.. party?.players.Select(member => member.id) ?? []];
    }
}

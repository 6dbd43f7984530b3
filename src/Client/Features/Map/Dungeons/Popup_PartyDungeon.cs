/*
 * Shows the party dungeons in two tabs, normal and PvP, and starts the walk to one. Both lists are
 * fetched in OnCreated, and Refresh fills the table from the current tab's list. Each row gets
 * this window as its owner and comes back to it for its icon, its cached drop information and the
 * walk. What is cached depends on the player's level, so a level-up empties the cache before the
 * rows are drawn again.
 */
using static Orvane.Formats.ResourceTag;

namespace Orvane;

/// <summary>The dungeons of the open world that a party walks or teleports into.</summary>
public sealed class Popup_PartyDungeon : DungeonPopup
{
    const int PvpTab = 1;

    public readonly UITableView table_PartyDungeons = null!;

    readonly UITabManager tab = null!;
    readonly Sprite spriteMine = null!, spriteField = null!, spriteTown = null!, spriteLocked = null!;
    readonly Dictionary<long, MapCacheInfo> cacheInfo = [];
    List<ResourceMap> lstNormalDungeon = [], lstPVPDungeon = [];

    List<ResourceMap> Listed => tab.CurrentIndex == PvpTab ? lstPVPDungeon : lstNormalDungeon;

    [OnEvent(GameEventType.MY_ROOM_UPDATED, GameEventType.FIELD_JOINED)]
    public override void Refresh() =>
        table_PartyDungeons.Show(Listed, (map, row) => row.Get<Popup_Travel_Cell>()!.Initialize(this, map));

    /// <summary>
    /// The lock comes before the map's own sprite, and that before the choice by tag. A castle
    /// without a sprite yields null, for which the row hides its image. With no player the
    /// comparison is false, so nothing counts as locked.
    /// </summary>
    public Sprite? GetFieldIcon(ResourceMap resMap) => MyPlayer.Get()?.GetPlayerLevel() < resMap.minLevel
        ? spriteLocked
        : resMap.sprite.Get() ?? (resMap.ContainsTag(INN) ? spriteMine
            : resMap.ContainsTag(CASTLE) ? null
            : resMap.ContainsTag(TOWN) ? spriteTown
            : spriteField);

    public MapCacheInfo GetMapCacheInfo(ResourceMap resMap) => MapCacheInfo.From(cacheInfo, resMap);

    /// <summary>Scrolls to a map's row, for a tutorial to point at. Null if the tab does not list the map.</summary>
    public SceneObject? FindPartyDungeonListCellByID(long mapID)
    {
        int index = Listed.FindIndex(map => map.id == mapID);
        if (index < 0)
            return null;
        // Rows have equal heights, so with a height of 80 the row at index 3 starts at 240. If the
        // table has no object for the index even then, the first cell is returned.
        table_PartyDungeons.SetScrollVertical(index * table_PartyDungeons.rowHeight);
        return table_PartyDungeons.GetObject(index) ?? table_PartyDungeons.GetCellByIndex(0);
    }

    public void Walk(long id)
    {
        if (!MapTrips.Walk(id))
            return;
        Shell.DispatchEvent(GameEventType.TOUCH_PARTYDUNGEON_WALK);
        OnAllCancel();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        GameData.PLAYER.GetSortedPartyDungenMap(out lstNormalDungeon, out lstPVPDungeon);
    }

    void OnTab() => Refresh();

    [OnEvent(GameEventType.MY_PLAYER_LEVEL_UP)]
    void FollowLevel()
    {
        cacheInfo.Clear();
        Refresh();
    }
}

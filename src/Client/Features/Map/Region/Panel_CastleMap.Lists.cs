/*
 * Fills the table beside the map picture for the chosen tab. ShowMapDetail is the centre: it hides
 * tabs without content, picks the table and calls the filler for portals, people or monsters, and
 * OnTab runs it again for the shown map. The fillers read portalMaps and _npcs, which Init refills
 * before it calls ShowMapDetail. The buttons of a row lead to MapTrips, while a click on a map's
 * row opens that map through GoTo.
 */
using static Orvane.Formats.ResourceTag;

namespace Orvane;

// The tabs beside the picture: where one can go from the map, its people, and its monsters.
public sealed partial class Panel_CastleMap
{
    public const int TabPortal = 0, TabNPC = 1, TabQuest = 2, TabMonster = 3;

    const int NoRow = -1;

    public readonly UITabManager detailTabs = null!;
    public readonly Panel_CastleMap_MonsterDetail detailMonsterTable = null!;

    readonly UITableView detailMenueTable = null!;
    readonly SceneObject graTable = null!;

    /// <summary>The map's region, then each map of its group followed by those outside that it has portals to.</summary>
    public static List<ResourceMap> GetDungeonList(long mapID)
    {
        if (ResourceMap.Get(mapID) is not { } map)
            return [];
        var store = ResourceManager.Get();
        var region = ResourceMap.Get(map.castleID);
        var group = store.GetMapsByGroupID(map.groupID);
        List<ResourceMap> list = region == null ? [] : [region];
        if (group.Count == 0)
            return [.. list, map];

        // Negative sort keys count as 0 and the id settles ties: key -1 with id 7 and key 0 with
        // id 5 come out as 5, then 7.
        foreach (var member in group.OrderBy(member => Math.Max(member.orderByGroup, 0)).ThenBy(member => member.id))
        {
            // Skipping a filtered member also skips the outside maps that it leads to.
            if (member.ContainsTag(FILTERED_MAP_IN_MINIMAP))
                continue;
            list.Add(member);
            list.AddRange((store.GetLazyMapByID(member.id)?.enterableFieldList ?? [])
                .Select(way => ResourceMap.Get(way.mapID)).OfType<ResourceMap>()
                .Where(next => next != region && !group.Contains(next)));
        }
        return list;
    }

    public static void MoveTravel(long id)
    {
        MapTrips.CloseScreens();
        // StopFighting may halt the unit, so it has to run before Walk starts the new movement.
        StopFighting();
        if (Scene_Game.GetFollow() == FollowMode.ENABLED)
        {
            // A follower in a party goes to DISABLED; one without a party, or without player data,
            // goes to BUTTON_OFF.
            int mode = MyPlayer.Get()?.HasParty() == true ? FollowMode.DISABLED : FollowMode.BUTTON_OFF;
            Scene_Game.SetFollow(mode, verbose: false, forced: true);
        }
        MapTrips.Walk(id);
    }

    public static void OnInfo(long mapID)
    {
        Shell.PlayClick();
        var info = Shell.GetPopup<Popup_DungeonRewardInfo>() ?? Shell.ShowPopup<Popup_DungeonRewardInfo>();
        info.SetOrder(UIPopup.ORDER.UI_NORMAL);
        info.Initialize(mapID, checkGroupMap: false);
    }

    public void ShowMapDetail(long mapID)
    {
        if (ResourceMap.Get(mapID) is not { } map)
            return;
        detailTabs.SetButtonActive(TabNPC, _npcs.Count > 0);
        detailTabs.SetButtonActive(TabMonster, MapLoot.MonstersOf(map).Any());
        // A tab hidden just above cannot stay chosen: with the people tab open on a map without
        // people, the choice falls back to the portals.
        if (!detailTabs.buttons[detailTabs.CurrentIndex].Object.ActiveSelf)
            detailTabs.SetCurrentIndex(TabPortal);

        // Read after the fallback, so that the table matches the tab. TabQuest has no branch below
        // and gets the portal list.
        int tab = detailTabs.CurrentIndex;
        detailMenueTable.SetActive(tab != TabMonster);
        detailMonsterTable.SetActive(tab == TabMonster);
        if (tab == TabMonster)
            detailMonsterTable.Initialize(map);
        else if (tab == TabNPC)
            RefreshTable_NPC(map);
        else
            RefreshTable_Portal(map);
        RefreshShade();
    }

    static void StopFighting()
    {
        if (!Scene_Game.IsAutoOn)
            return;
        MyPlayerUnit.Get()?.StopMoveTo();
        Scene_Game.StopAuto();
    }

    static void WalkToPerson(long mapID, long personID)
    {
        MapTrips.CloseScreens();
        StopFighting();
        MapTrips.WalkToPerson(mapID, personID);
    }

    /// <summary>
    /// OrderBy is stable, so maps with an equal groupSort keep the order in which their portals
    /// were found.
    /// </summary>
    List<ResourceMap> GetPortalList() => [.. portalMaps.OrderBy(map => map.groupSort)];

    void OnTab()
    {
        ShowMapDetail(_resMap?.id ?? 0);
        detailMenueTable.ScrollsToTop();
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(GameEventType.WORLD_MAP_TAB_CHANGED);
    }

    /// <summary>
    /// Depends on both the table's visibility and its scroll position, so it runs after
    /// ShowMapDetail switches tables and on each scroll.
    /// </summary>
    void RefreshShade() => graTable.SetActive(detailMenueTable.Object.ActiveSelf && !detailMenueTable.IsBottom());

    void RefreshTable_Portal(ResourceMap shown)
    {
        var maps = shown.ContainsTag(TOWN) ? GetPortalList() : GetDungeonList(shown.id);
        detailMenueTable.Show(maps, (map, cell) => FillRow(cell.Get<Panel_CastleMap_DetailCell>()!, map), GoTo);
        int index = maps.IndexOf(shown);
        // After Initialize(-1) the asked id is -1, so the player's map is shown with no row
        // chosen. A shown map that is missing from the list gives -1 too, the same as NoRow.
        detailMenueTable.Chosen = _lastMapID == shown.id ? index : NoRow;
        // Leaves one row visible above the shown map: index 5 scrolls by 4 row heights, while 0
        // and -1 stay at the top.
        detailMenueTable.SetScrollVertical(detailMenueTable.rowHeight * Math.Max(index - 1, 0));
    }

    void FillRow(Panel_CastleMap_DetailCell row, ResourceMap map)
    {
        // Towns and inns get no reward button even if monsters spawn there, since a null callback
        // hides it.
        bool hasLoot = !map.ContainsTag(TOWN) && !map.ContainsTag(INN) && MapLoot.MonstersOf(map).Any();
        bool isLocked = !MapRule.CheckMapConditions(map, showCenterLabel: false);
        row.SetInfo(map.name, map.desc, IconOf(map), isHere: map == MapTrips.Here, isLocked);
        row.SetRewardButton(hasLoot ? () => OnInfo(map.id) : null);
        row.SetTravelButton(() => MapTrips.AfterMatching(map.id, () => MoveTravel(map.id)));
        row.SetWarpButton(() => MapTrips.Teleport(map.id));
    }

    void RefreshTable_NPC(ResourceMap map)
    {
        detailMenueTable.Chosen = NoRow;
        detailMenueTable.Show(_npcs, (person, cell) =>
        {
            var row = cell.Get<Panel_CastleMap_DetailCell>()!;
            row.SetInfo(person.name, "", person.sprite.Get());
            row.SetRewardButton(null);
            row.SetTravelButton(() => WalkToPerson(map.id, person.id));
            row.SetWarpButton(() => MyPlayer.Get()?.JoinRoomByNPCID((int)person.id, MapTrips.CloseScreens, filterMapID: map.id));
        });
    }
}

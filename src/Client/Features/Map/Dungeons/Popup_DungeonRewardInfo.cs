/*
 * Lists the monsters of a map, or of its whole group, with their drops, and offers party matching,
 * teleport and a walk. Initialize stores the map that these three buttons read, so it must succeed
 * before they are used. For a town, an inn or an unknown id it closes the window instead.
 */
namespace Orvane;

/// <summary>Who lives on a map and what they drop, with the ways there.</summary>
public sealed class Popup_DungeonRewardInfo : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly Image imgBanner = null!;
    readonly Label txtLevelInfo = null!;
    readonly UITableView scrollRectMonster = null!, scrollRectReward = null!;
    ResourceMap resMap = null!;

    /// <param name="checkGroupMap">Counts in all maps of its group.</param>
    public void Initialize(long resMapID, bool checkGroupMap)
    {
        if (ResourceMap.Get(resMapID) is not { } map || map.ContainsTag(ResourceTag.TOWN) || map.ContainsTag(ResourceTag.INN))
        {
            Hide();
            return;
        }
        resMap = map;
        header.SetHeaderText(map.name);
        imgBanner.Sprite = map.banner.Get();
        imgBanner.SetActive(imgBanner.Sprite != null);
        txtLevelInfo.Text = map.desc;

        var maps = checkGroupMap ? ResourceManager.Get().GetMapsByGroupID(map.groupID) : [];
        // An empty list falls back to the map itself, which covers both checkGroupMap being false
        // and a group without maps. A monster found on several maps is listed once.
        var monsters = maps.DefaultIfEmpty(map).SelectMany(MapLoot.MonstersOf).Distinct().ToList();
        MapLoot.ShowMonsters(scrollRectMonster, monsters);
        MapLoot.ShowItems(scrollRectReward, MapLoot.DropsOf(monsters));
    }

    public void OnPartyMatching()
    {
        PlayClick();
        Popup_PartyMatching.Show(Room.Mode.DUNGEON, resMap.id);
    }

    public void OnQuickJoin()
    {
        PlayClick();
        NavigationManager.Get().StopAll(verbose: false);
        MapTrips.Teleport(resMap.id);
    }

    public void OnWalk()
    {
        PlayClick();
        // The window stays open if no walk begins, for example when the player is already on this
        // map.
        if (MapTrips.Walk(resMap.id))
            Hide();
    }
}

/*
 * Maps a quest objective to the screen where it can be pursued. OpenFor opens one screen and
 * reports whether the objective's type has one, while OpenBattlesFor handles only modes and maps
 * and goes through all maps named. Both share OpenForMode and OpenForMap, which choose between
 * raid, tower and daily dungeon.
 */
using static Orvane.Constants;
using static Orvane.Formats.ResourceTag;
using static Orvane.QuestObjectiveType;

namespace Orvane;

/// <summary>Opens the screens in which objectives are completed that have no place on a map, such as crafting.</summary>
static class QuestScreens
{
    /// <returns>False if no screen belongs to the objective.</returns>
    public static bool OpenFor(QuestObjective goal)
    {
        switch (goal.type)
        {
            case QuestObjectiveType.UPGRADE_ITEM:
                Popup_Advance.Show(Popup_Advance.TAB_UPGRADE);
                return true;
            case CRAFT_ITEM:
                Popup_Craft.Show();
                return true;
            case EQUIP_ITEM:
                // The first listed item decides the tab. If it has no resource the bag stays shut,
                // yet the result is still true.
                if (ResourceItem.Get(goal.paramList1.FirstOrDefault())?.type is { } type)
                    OpenBag(type == ResourceItemType.WEAPON ? FilterCategoryType.WEAPON : FilterCategoryType.ARMOR_ACCESSORY);
                return true;
            case USE_ITEM or USE_ITEM_LOCKER:
                OpenBag(FilterCategoryType.CONSUMABLE);
                return true;
            case PLAY_MODE or START_MODE:
                OpenForMode((int)goal.id);
                return true;
            // Without a single known map the guard fails and the case falls to default, which
            // returns false.
            case START_MAP_ID or PLAY_MAP_ID when MapsOf(goal).FirstOrDefault() is { } map:
                OpenForMap(map);
                return true;
            default:
                return false;
        }
    }

    /// <summary>The screens of the raids and dungeons that an objective names; one for each of its maps.</summary>
    public static void OpenBattlesFor(QuestObjective? goal)
    {
        if (goal?.type is PLAY_MODE or START_MODE)
            OpenForMode((int)goal.id);
        else if (goal?.type is START_MAP_ID or PLAY_MAP_ID)
            MapsOf(goal).ToList().ForEach(OpenForMap);
    }

    /// <summary>
    /// Ids without a resource drop out, so a list of one unknown and one known id yields just the
    /// known map.
    /// </summary>
    static IEnumerable<ResourceMap> MapsOf(QuestObjective goal) => goal.paramList1.Select(ResourceMap.Get).OfType<ResourceMap>();

    static void OpenBag(int tab)
    {
        Panel_Items_Bag_2.Get()?.Show(true);
        Panel_Items_Bag_2.Get()?.tabCategory?.SetCurrentIndex(tab);
    }

    static void OpenForMode(int mode)
    {
        // No particular map is named in this case, so -1 takes the place of the map id that
        // OpenForMap passes.
        if (Room.Mode.IsRaid(mode))
            MyPlayer.Get()?.ShowRaidPopup(mode == Room.Mode.CLAN_RAID, -1, initDiff: false, null);
        else if (mode == Room.Mode.ABYSS_TOWER)
            Popup_AbyssTower.Show();
        else if (mode == Room.Mode.DAILY_DUNGEON)
            Popup_DailyDungeon.Show(null);
    }

    static void OpenForMap(ResourceMap map)
    {
        // The raid tag is tested first; the clan and hard tags only refine that call and open
        // nothing by themselves.
        if (map.ContainsTag(PARTY_RAID))
            MyPlayer.Get()?.ShowRaidPopup(map.ContainsTag(CLAN_RAID), map.id, map.ContainsTag(HARD_RAID), null);
        else if (map.ContainsTag(ABYSS_TOWER))
            Popup_AbyssTower.Show();
        else if (map.ContainsTag(DAILY_DUNGEON))
            Popup_DailyDungeon.Show(null);
    }
}

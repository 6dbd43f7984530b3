namespace Orvane;

/// <summary>The monsters of a map and what they drop.</summary>
static class MapLoot
{
    /// <summary>Those that spawn there, then the bosses; each once.</summary>
    public static IEnumerable<ResourceUnit> MonstersOf(ResourceMap map) =>
        UnitsOf(map.spawnMobList.Concat(ResourceManager.Get().GetBossSpawnByMapID(map.id).Select(boss => boss.unitID)));

    public static IEnumerable<ResourceUnit> UnitsOf(IEnumerable<long> ids) =>
        ids.Distinct().Select(ResourceUnit.Get).OfType<ResourceUnit>();

    /// <summary>What can end up in the bag, each once. A box stands for its contents.</summary>
    public static IEnumerable<ResourceItem> DropsOf(IEnumerable<ResourceUnit> monsters) => monsters
        .SelectMany(monster => monster.dropItems)
        .Select(drop => ResourceItem.Get(drop.itemID))
        .SelectMany(item => item?.type == ResourceItemType.GACHA ? item.AddItems.Select(one => ResourceItem.Get(one.id)) : [item])
        .OfType<ResourceItem>()
        .Where(item => item.ContainsTag(ResourceTag.BAG_ITEM))
        .DistinctBy(item => item.id);

    public static void ShowName(ResourceUnit monster) => Popup_TextToolTip.Show()
        .SetAlign(TextAnchor.MiddleCenter)
        .SetLine(monster.name, fontSize: 16)
        .SetPos(Input.Current.MousePosition);
}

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
    /// <param name="isBox">Usually only what opens as it is picked up is one.</param>
    public static IEnumerable<ResourceItem> DropsOf(IEnumerable<ResourceUnit> monsters, Func<ResourceItem, bool>? isBox = null)
    {
        isBox ??= static item => item.type == ResourceItemType.GACHA;
        return monsters
            .SelectMany(monster => monster.dropItems)
            .Select(drop => ResourceItem.Get(drop.itemID))
            .OfType<ResourceItem>()
            .SelectMany(item => isBox(item) ? item.AddItems.Select(one => ResourceItem.Get(one.id)) : [item])
            .OfType<ResourceItem>()
            .Where(item => item.ContainsTag(ResourceTag.BAG_ITEM))
            .DistinctBy(item => item.id);
    }

    public static void ShowName(ResourceUnit monster) => TextTips.ShowAtPointer(monster.name);

    /// <summary>Fills a strip of icons from its start. A tap on one tells what it is.</summary>
    public static void ShowMonsters(UITableView strip, IEnumerable<ResourceUnit> monsters)
    {
        strip.Show(monsters, static (monster, cell) =>
            ThumbOf(cell).RefreshUnit(monster).SetOnClick(_ => ShowName(monster), pressnullcolor: true));
        strip.ScrollsToTop();
    }

    /// <inheritdoc cref="ShowMonsters"/>
    public static void ShowItems(UITableView strip, IEnumerable<ResourceItem> items)
    {
        strip.Show(items, static (item, cell) =>
            ThumbOf(cell).RefreshItem(item).SetOnClick(_ => ShowTip(item), pressnullcolor: true));
        strip.ScrollsToTop();
    }

    static IThumbView ThumbOf(SceneObject cell) => cell.GetInChildren<Thumb>()!.SetFlag(Thumb.FlagType.BASIC);

    static void ShowTip(ResourceItem item) =>
        Panel_ToolTip.Get()?.Show(ToNetwork.GetFakeTItem(item, itemLevel: 0, count: 0), toolTipType: ToolTipButton.TYPE.ITEM);
}

/*
 * Lists the sources of one item by tab, with actions that lead to them. Initialize resolves the
 * item, RefreshTable turns the cached ids into Source records and picks a tab, and Refresh draws
 * the head and calls ShowTab, which filters the records by the current tab. FillRow draws a record
 * either as a name with a button or as a recipe with its materials. Actions that open another
 * screen go through Leave, which refuses in an arena and otherwise opens the target and closes the
 * guides.
 */
using static Orvane.Popup_ItemAcquisition.AcquisitionTab;

namespace Orvane;

/// <summary>Tells where an item can be had, and leads there.</summary>
public sealed class Popup_ItemAcquisition : UIPopup
{
    const int HighestRaidLevel = 99, EasyRaidDigit = 1;
    const float MissingGrey = 0.5f;

    readonly Thumb thumbTarget = null!;
    readonly Label txtTargetName = null!;
    readonly UITabManager tab = null!;
    readonly UITableView tableMulti = null!;
    ResourceItem? _targetItem;
    /// <summary>
    /// Built once per Initialize for all tabs; changing the tab only filters it again.
    /// </summary>
    List<Source> sources = [];

    public enum AcquisitionTab { TAB_HUNT, TAB_SHOP, TAB_RAID, TAB_CRAFT, TAB_DAILYDUNGEON }

    public override PopupKind Kind => PopupKind.ClosesInDungeons;

    /// <summary>
    /// Counts the cached entries without resolving them, so it is cheaper than ListSources, which
    /// also drops entries by their records.
    /// </summary>
    public static bool HasAcquisition(long itemDataID) => ResourceManager.Get().GetItemCacheByID(itemDataID) is { } cache
        && cache.spawnedMap.Count + cache.shopNPC.Count + cache.raidMap.Count + cache.dailyMap.Count + cache.craft.Count > 0;

    public static void Show(long itemID)
    {
        Shell.ShowPopup<Popup_ItemAcquisition>().Initialize(itemID);
        Shell.HideAllPopupByType<Popup_DungeonRewardInfo>();
    }

    public void Initialize(long itemID)
    {
        // Must be set before RefreshTable, whose recipe filter reads it; Refresh comes last
        // because it draws the sources and tab chosen there.
        _targetItem = ResourceItem.Get(itemID);
        RefreshTable(itemID);
        Refresh();
    }

    public override void Refresh()
    {
        // An id without a record closes the popup instead of drawing an empty one.
        if (_targetItem == null)
        {
            Hide();
            return;
        }
        thumbTarget.SetFlag(Thumb.FlagType.BASIC).RefreshItem(ToNetwork.GetFakeTItem(_targetItem, 0, 0));
        txtTargetName.Text = _targetItem.name;
        txtTargetName.Ink = ItemLooks.InkOfGrade(_targetItem.minGrade);
        ShowTab();
    }

    /// <summary>A material's tooltip may have opened further guides; they close together.</summary>
    public override void OnCancel()
    {
        PlayClick();
        Shell.HideAllPopupByType<Popup_ItemAcquisition>();
    }

    /// <returns>Whether the player is in an arena, and has been told.</returns>
    static bool RefuseInArena()
    {
        bool isArena = Room.Get() is { } room && Room.Mode.IsArena(room.mode);
        if (isArena)
            Shell.ShowCenterLabel("Center_Cannot_Other_Content_In_Arena".L());
        return isArena;
    }

    /// <summary>The key of the reason why the player may not enter a clan's raid.</summary>
    static string? CheckClanRaid(MyPlayer player, ResourceMap raid)
    {
        // The lowest level among the clan raid maps. A map without a record counts as 99, and the
        // appended 99 keeps Min from failing on an empty list: 40, missing and 55 give 40.
        int minLevel = GameData.Get().GetIntArray("ClanPartyRaidMaps")
            .Select(id => ResourceMap.Get(id)?.minLevel ?? HighestRaidLevel).Append(HighestRaidLevel).Min();
        // The first failing condition wins: no clan, then the clan's level, then the player's.
        // Null means entry is allowed.
        return player.gs_tClan is not { } clan ? "Cannot_Use_ClanRaid_NotJoined"
            : clan.level < raid.minClanLevel ? "Cannot_Use_ClanRaid_LackClanLevel"
            : player.GetPlayerLevel() < minLevel ? "Cannot_Use_ClanRaid_LackLevel"
            : null;
    }

    /// <summary>
    /// Sets each part both ways, shown or hidden, so nothing stays from a source the row showed
    /// before.
    /// </summary>
    static void FillRow(Source source, SceneObject row)
    {
        var cell = row.Get<MultiPurposeCell>()!;
        var name = cell.Get<Label>("txtName")!;
        name.Text = source.Name;
        name.SetActive(source.Recipe == null);
        var button = cell.Get<Button>("btShow")!;
        button.Click = source.Open;
        button.SetActive(source.Open != null);

        var materials = cell.Get<ObjectPoolManager>("hBox")!;
        materials.SetActive(source.Recipe != null);
        materials.Show<ResourceCraft.Material, MultiPurposeCell>(source.Recipe?.allMaterials ?? [], FillMaterial);
    }

    /// <summary>
    /// With 3 held of 5 needed the thumb is greyed by 0.5; with 5 or more it has its full colour.
    /// </summary>
    static void FillMaterial(ResourceCraft.Material material, MultiPurposeCell cell)
    {
        int held = MyPlayer.Get().CountHeld(material.itemID);
        bool isMissing = held < material.count;
        cell.Get<Thumb>("thumb")!.RefreshItem(material.itemID)
            .SetGray(isMissing ? MissingGrey : 0)
            .SetOnClick(_ => Panel_ToolTip.Preview(material.itemID));
        cell.Get<Label>("txtCount")!.Text = MaterialCell.HaveAndNeed(held, material.count);
    }

    void RefreshTable(long targetItemID)
    {
        // The list is filled at once, so the recipe filter runs against the item set just now and
        // not at some later redraw.
        sources = ResourceManager.Get().GetItemCacheByID(targetItemID) is { } cache ? [.. ListSources(cache)] : [];
        // Button positions must match the enum's values. Sources for hunt and craft give 0 and 3:
        // those two buttons show and 0 is selected. With a single kind its button stays visible
        // but takes no clicks.
        var kinds = sources.Select(source => (int)source.Tab).Distinct().ToList();
        foreach (var (index, button) in tab.buttons.Index())
        {
            button.SetActive(kinds.Contains(index));
            button.Object.GetOrAdd<CanvasGroup>().BlocksPointer = kinds.Count > 1;
        }
        if (kinds.Count > 0)
            tab.SetCurrentIndex(kinds[0]);
    }

    /// <summary>In the order of the tabs. An entry whose record is missing is left out.</summary>
    IEnumerable<Source> ListSources(ResourceItemCache cache)
    {
        foreach (var (mapID, regionID) in cache.spawnedMap)
        {
            if (ResourceMap.Get(mapID) is { } map)
                yield return new(TAB_HUNT, ResourceMap.Get(regionID) is { } region ? $"[{region.name}] {map.name}" : map.name,
                    () => OpenWorldMap(mapID));
        }
        foreach (var (unitID, mapID) in cache.shopNPC)
        {
            if (ResourceUnit.Get(unitID) is { } merchant)
                yield return new(TAB_SHOP, "Popup_ItemAcquisition_FromNPC_F".L(merchant.anotherName), () => OpenWorldMap(mapID));
        }
        // OfType drops the nulls that ids without a map record give.
        foreach (var raid in cache.raidMap.Select(id => ResourceMap.Get(id)).OfType<ResourceMap>())
            yield return new(TAB_RAID, raid.name, () => OpenRaid(raid));
        foreach (var recipe in cache.craft.Select(id => ResourceManager.Get().GetCraftByID(id)))
        {
            // Keeps a recipe when the target counts as a kind of at least one of its results;
            // tutorial recipes are left out.
            if (recipe is { isTutorial: false } && recipe.successItems.Any(result => _targetItem?.IsKindOf(result.id) == true))
                yield return new(TAB_CRAFT, "", Open: null, recipe);
        }
        foreach (var dungeon in cache.dailyMap.Select(id => ResourceMap.Get(id)).OfType<ResourceMap>())
            yield return new(TAB_DAILYDUNGEON, dungeon.name, () => Leave(static () => Popup_DailyDungeon.Show(null)));
    }

    /// <summary>
    /// Runs on a tab's redraw and also when a bag item changes, which keeps the held counts of
    /// materials current.
    /// </summary>
    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    void ShowTab() => tableMulti.Show(sources.FindAll(source => (int)source.Tab == tab.CurrentIndex), FillRow);

    void OpenWorldMap(int mapID) => Leave(() => Popup_WorldMap.ShowMap(mapID));

    void OpenRaid(ResourceMap raid)
    {
        if (MyPlayer.Get() is not { } player)
            return;
        bool isClanRaid = raid.ContainsTag(ResourceTag.CLAN_RAID);
        // The last digit of the map id decides the starting difficulty argument: an id ending in 1
        // passes false, one ending in 2 passes true. A clan raid is checked first, and a refusal
        // leaves the guide open.
        if (isClanRaid && CheckClanRaid(player, raid) is { } refusal)
            Shell.ShowRefusal(refusal.L());
        else
            Leave(() => player.ShowRaidPopup(isClanRaid, raid.id, initDiff: raid.id % 10 != EasyRaidDigit, callback: null));
    }

    /// <summary>
    /// In an arena nothing opens and the guide stays. Otherwise the target opens first, and then
    /// OnCancel closes all guides of this type.
    /// </summary>
    void Leave(Action open)
    {
        if (RefuseInArena())
            return;
        open();
        OnCancel();
    }

    /// <summary>
    /// A null Open hides the row's button; a Recipe swaps the name for the list of materials.
    /// </summary>
    sealed record Source(AcquisitionTab Tab, string Name, Action? Open, ResourceCraft? Recipe = null);
}

namespace Orvane;

// The items that can be promoted and that the player has not seen in the list yet, and the dots that lead to them.
public sealed partial class Popup_Advance
{
    bool _isMainTabChanged;
    int _tempPromoteItemTab;
    List<long>? _tempPromoteItem;

    static HashSet<long> _canPromoteItems => Stage.Local<PromotableItems>().IDs;

    public static void AddCanPromoteItem(long id) => _canPromoteItems.Add(id);

    public static void AddCanPromoteItem(IEnumerable<long> ids) => _canPromoteItems.UnionWith(ids);

    public static void RemoveCanPromoteItem(long id) => _canPromoteItems.Remove(id);

    /// <summary>The player has seen these.</summary>
    public static void CheckCanPromoteItem(IEnumerable<long> ids) => _canPromoteItems.ExceptWith(ids);

    public static void ClearCanPromoteItem() => _canPromoteItems.Clear();

    public static bool HasCanPromoteItem() => _canPromoteItems.Count > 0;

    /// <summary>Marks all of the game bag that can be promoted.</summary>
    public static void MarkPromotableItems() =>
        AddCanPromoteItem(ItemRule.GetHasCanPromoteItemIDs(Me?.GetBagItems(ItemIDs.GAME_BAG) ?? []));

    void RefreshPromoteCategoryRedDot()
    {
        tabItems.InitBadges();
        if (tab.CurrentIndex != TAB_PROMOTE)
            return;
        foreach (var kind in _canPromoteItems.Select(id => BagItem(id).GetData()).OfType<ResourceItem>())
            tabItems.BadgeActive(ItemTabOf(kind), true);
    }

    // The list that the tab opens on keeps its dot until the player leaves it, or the dot would never be seen.
    [OnEvent(GameEventType.UPDATED_PANEL_ITEMS_EQUIP)]
    void MarkListAsSeen()
    {
        if (tab.CurrentIndex == TAB_PROMOTE && HasCanPromoteItem()
            && ItemRule.GetHasCanPromoteItemIDs(equipItems.Shown) is { Count: > 0 } ids)
        {
            _tempPromoteItemTab = tabItems.CurrentIndex;
            _tempPromoteItem = ids;
            if (!_isMainTabChanged)
                ClearDeferredMarks();
        }
        tab.BadgeActive(TAB_PROMOTE, HasCanPromoteItem());
    }

    void ClearDeferredMarks()
    {
        if (_tempPromoteItem == null)
            return;
        CheckCanPromoteItem(_tempPromoteItem);
        tabItems.BadgeActive(_tempPromoteItemTab, false);
        _tempPromoteItem = null;
        _isMainTabChanged = false;
    }

    sealed class PromotableItems
    {
        public HashSet<long> IDs { get; } = [];
    }
}

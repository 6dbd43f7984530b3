/*
 * Keeps the items that lie on the field, from the server's packets to pooled scene objects.
 * Outside a join, AddDropItem creates an item at once. During a join, ExpectDropItems opens a
 * waiting list, packets edit that list, and CreateJoinedDropItems turns it into objects and closes
 * it. The old field's items stay visible until DestroyOldDropItems runs under the cover.
 */
namespace Orvane;

// Items on the ground.
public sealed partial class Scene_Game
{
    const float EruptionSeconds = 0.65f;

    readonly SceneObject panel_DropItem = null!;
    readonly Dictionary<long, DropItem> _dropItems = [];
    readonly List<DropItem> _dropItemPools = [];
    readonly List<DropItem> _oldDropItems = [];

    /// <summary>Those of a field that is still being joined.</summary>
    List<TDropItem>? _joinDropItems;

    /// <summary>All of this field, also those that are hidden; see <see cref="DropItem.CanBePickedUp"/>.</summary>
    public Dictionary<long, DropItem>.ValueCollection DropItems => _dropItems.Values;

    /// <param name="erupt">It leaps out of where it was dropped.</param>
    public DropItem CreateDropItem(TDropItem t, bool erupt)
    {
        // Taken before the old holder of this id is destroyed, so an object that its destruction
        // might return to the pool is not reused in this call.
        var drop = TakePooledDropItem() ?? Template.Of<DropItem>().Create<DropItem>(panel_DropItem);
        RemoveAndDestroyDropItemByID(t.id);
        drop.HandleTDropItem(t);
        _dropItems[t.id] = drop;
        if (erupt)
        {
            var random = Stage.Current.Random;
            // Between 5 and 15 to either side: a draw of 0 and then 0.5 gives -10. The resting
            // place moves before the jump starts, so the jump ends there.
            float aside = (random.Next(2) == 0 ? -1 : 1) * float.Lerp(5, 15, random.NextSingle());
            float height = float.Lerp(50, 60, random.NextSingle());
            drop.restingPlace += new Vector2(aside, 0);
            drop.Object.TweenJump(drop.restingPlace, height, EruptionSeconds);
        }
        return drop;
    }

    public DropItem? GetDropItemByID(long id) => _dropItems.GetValueOrDefault(id);

    /// <summary>The quest items of that kind that can be seen on the field.</summary>
    public List<DropItem> GetFieldDropItemByID(long itemDataID) =>
    [
        .. DropItems.Where(drop =>
            drop is { IsActive: true, Type: DropItemType.FIELD_ITEM } && drop.tdropItem?.item?.data_id == itemDataID),
    ];

    /// <summary>
    /// Does nothing for an unknown id, so repeated removals do no harm.
    /// </summary>
    public void RemoveAndDestroyDropItemByID(long id)
    {
        if (_dropItems.Remove(id, out var drop))
            drop.Destroy();
    }

    public void ReturnDropItemObject(DropItem drop)
    {
        // An object pooled twice would later be handed out for two items.
        if (!_dropItemPools.Contains(drop))
            _dropItemPools.Add(drop);
    }

    public void OnGetDropItem()
    {
        Shell.PlayClick();
        MyUnit?.GetDropItem();
    }

    [OnPacket]
    void AddDropItem(DropItemAdded added)
    {
        if (added.dropItem is not { } drop)
            return;
        // While joining, the erupt flag is dropped and the item later appears at rest. Otherwise a
        // known id keeps its present object.
        if (_joinDropItems != null)
            _joinDropItems.Add(drop);
        else if (!_dropItems.ContainsKey(drop.id))
            CreateDropItem(drop, added.erupt);
    }

    [OnPacket]
    void RemoveDropItem(DropItemRemoved removed)
    {
        RemoveAndDestroyDropItemByID(removed.drop_item_id);
        // Without this, an item removed during loading would still appear once the field opens.
        _joinDropItems?.RemoveAll(drop => drop.id == removed.drop_item_id);
    }

    [OnPacket]
    static void RelayPickUp(GotDropItem got) => Shell.DispatchEvent(GameEventType.GOT_DROP_ITEM, got.status, got.dropItem);

    [OnPacket]
    void ShowGotCoin(GotCoin coin) => PlayFXCoin(null, new Vector2(coin.posX, coin.posY), 1, 0.08f);

    DropItem? TakePooledDropItem()
    {
        if (_dropItemPools is not [.., var last])
            return null;
        // The entry leaves the pool even if OrNull then gives null, in which case the caller
        // creates a new object.
        _dropItemPools.RemoveAt(_dropItemPools.Count - 1);
        return last.OrNull();
    }

    /// <summary>Sets those of the old field aside, and keeps the new field's until its units are made.</summary>
    void ExpectDropItems(List<TDropItem> drops)
    {
        // DropItems is a live view, so it is copied before the clear.
        _oldDropItems.AddRange(DropItems);
        _dropItems.Clear();
        _joinDropItems = [.. drops];
    }

    void DestroyOldDropItems()
    {
        _oldDropItems.ForEach(static drop => drop.Destroy());
        _oldDropItems.Clear();
    }

    void CreateJoinedDropItems()
    {
        _joinDropItems?.ForEach(drop => CreateDropItem(drop, erupt: false));
        // From here on, AddDropItem creates items directly again.
        _joinDropItems = null;
    }

    bool TouchQuestDrop(Vector2 point)
    {
        if (!DropItems.Any(drop => drop.IsMarkerAt(point)))
            return false;
        // The touched item is not passed on, and the touch counts as handled even without a unit.
        MyUnit?.GetDropItem();
        return true;
    }
}

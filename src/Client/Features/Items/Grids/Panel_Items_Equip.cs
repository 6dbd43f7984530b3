/*
 * Lists main-bag items by kind and grade in a chosen order. Refresh only raises a flag; the next
 * OnFrame sees it and runs ResetItems, which filters with IsListed, sorts with InOrder and has the
 * base class draw the result. Changed filter or order fields therefore show only after a rebuild,
 * which ends by raising UPDATED_PANEL_ITEMS_EQUIP.
 */
namespace Orvane;

/// <summary>The equipment in the main bag, or the materials that improve it, by kind and grade, with check boxes.</summary>
public sealed class Panel_Items_Equip : Panel_Items_Selector
{
    public const int ALL_GRADE = -1;

    public ItemEquipType equipType;
    public int equipGrade = ALL_GRADE;

    /// <summary>The order: 0 by age, 1 by grade, 2 by the name's first letter, 3 by type.</summary>
    public int type;

    public bool desc;

    /// <summary>
    /// The kind at the last rebuild; only a different kind sends the list back to its start.
    /// </summary>
    ItemEquipType old_equipType;
    bool isResetDue;

    /// <summary>
    /// Without doReset the list comes back as last built, and the new order waits for the next
    /// rebuild.
    /// </summary>
    public List<TItem> GetItems(bool doReset, int _type, bool _desc)
    {
        type = _type;
        desc = _desc;
        if (doReset)
            ResetItems();
        return _items;
    }

    public void ResetItems()
    {
        // Cleared first, so that a Refresh made during the rebuild, by a listener for instance,
        // still counts for the next frame.
        isResetDue = false;
        _items = [.. InOrder(MyPlayer.Get()?.GetBagItems(ItemIDs.GAME_BAG).Where(IsListed) ?? [])];
        // Reverses ties too. Order 1 already puts the highest grade first, so desc makes it lowest
        // first.
        if (desc)
            _items.Reverse();
        // The override here would only raise the flag again.
        base.Refresh();
        if (equipType != old_equipType)
            recyclingList.RefreshByStartIndex(0);
        old_equipType = equipType;
        Shell.DispatchEvent(GameEventType.UPDATED_PANEL_ITEMS_EQUIP);
    }

    /// <summary>Several calls build the list once, in the next frame.</summary>
    public override void Refresh() => isResetDue = true;

    public void OnClickAutoEquip()
    {
        Shell.PlayClick();
        MyPlayer.Get()?.AutoEquip();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        allowDrag = false;
    }

    protected override void OnFrame()
    {
        if (isResetDue)
            ResetItems();
        else
            base.OnFrame();
    }

    /// <summary>
    /// Items without data are dropped, which is what lets InOrder use GetData() without a null
    /// test.
    /// </summary>
    bool IsListed(TItem item) => item.GetData() is { } data && (equipGrade < 0 || equipGrade == ItemRule.GetGrade(data))
        && equipType switch
        {
            ItemEquipType.NONE => ItemRule.IsEquipment(data),
            ItemEquipType.WEAPON => ItemRule.IsWeapon(data.type),
            ItemEquipType.ARMOR => ItemRule.IsArmor(data.type),
            ItemEquipType.ACCESSORY => ItemRule.IsAccessory(data.type),
            ItemEquipType.MATERIAL_UPGRADE => data.ContainsTag(ResourceTag.MATERIAL_UPGRADE),
            ItemEquipType.MATERIAL_ENCHANT => data.ContainsTag(ResourceTag.MATERIAL_ENCHANT),
            ItemEquipType.MATERIAL_PROMOTE => data.ContainsTag(ResourceTag.MATERIAL_PROMOTE),
            _ => true,
        };

    IEnumerable<TItem> InOrder(IEnumerable<TItem> listed) => type switch
    {
        0 => listed.OrderBy(static item => item.id),
        1 => listed.OrderByDescending(static item => ItemRule.GetGrade(item)),
        2 => listed.OrderBy(static item => item.GetData()!.name.FirstOrDefault()),
        3 => listed.OrderBy(static item => item.GetData()!.type),
        _ => listed,
    };
}

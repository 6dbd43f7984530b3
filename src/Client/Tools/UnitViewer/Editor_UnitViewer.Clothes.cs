/*
 * Keeps the clothes of the viewer's made-up player and changes them as items are put on and taken
 * off. A change is written to Clothes first, and RefreshInfo then redraws the tables and the
 * figure from it. Head and hair are fields of their own, and taking one off puts the base one
 * back; the other types go through WornSlot, where null means empty. ListWorn and FillWorn turn
 * the clothes into the rows of the second table.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane;

// What the figure wears.
public sealed partial class Editor_UnitViewer
{
    const int MaleBody = 100, FemaleBody = 101, BaseHeadID = 601, BaseHairID = 507;

    /// <summary>The slots that are listed after face and hair, each with the number of its icon.</summary>
    static readonly (ResourceItemType Type, int Icon)[] ListedSlots =
    [
        (HAT, 0), (WEAPON, 1), (SHIELD, 2), (SHIRT, 3), (SHOES, 4), (NECKLACE, 5), (CAPE, 7), (RING, 8), (SUB_ACC, 10),
        (AVATAR_HAT, 0), (AVATAR_WEAPON, 1), (AVATAR_SHIELD, 2), (AVATAR_SHIRT, 3), (AVATAR_CAPE, 7),
    ];

    readonly TPlayer _tplayer = GetFakeTPlayer();

    /// <summary>
    /// GetFakeTPlayer fills the clothes from the start, so they can be used without a null check.
    /// </summary>
    TUnitClothes Clothes => _tplayer.clothes!;

    /// <summary>Takes off what the tabs offer, except for face and hair.</summary>
    public void OnClearClothes()
    {
        foreach (var slot in _typeList.SelectMany(WornSlot.Of))
            slot.Set(Clothes, null);
        RefreshInfo();
    }

    /// <summary>
    /// The body and the gender have to agree with each other and with tab 0 of tab_gender, which is
    /// male.
    /// </summary>
    static TPlayer GetFakeTPlayer() => new()
    {
        id = 1,
        @private = new() { unit_data_id = 1 },
        @public = new() { avatarUnitID = MaleBody, gender = true },
        clothes = new() { head = CopyOf(BaseHeadID), hair = CopyOf(BaseHairID), equip_slot = new(), avatar_slot = new() },
    };

    static TItem CopyOf(long dataID) => ToNetwork.GetFakeTItem(dataID, 0, 0);

    /// <summary>
    /// Items can be bound to one gender, so the slots are emptied with the change. The gender is
    /// set first, because OnClearClothes ends in RefreshInfo, which lists the items by it.
    /// </summary>
    void ChangeGender()
    {
        bool isMale = tab_gender.CurrentIndex == 0;
        _tplayer.@public!.gender = isMale;
        _tplayer.@public.avatarUnitID = isMale ? MaleBody : FemaleBody;
        OnClearClothes();
    }

    /// <summary>Of two slots that are both taken, the second gives way.</summary>
    void Equip(ResourceItem item)
    {
        // A type with slots fills its first empty one, or overwrites the last when none is empty.
        // A type without slots matches no branch, and the clothes stay as they are.
        if (item.type == HEAD)
            Clothes.head = CopyOf(item.id);
        else if (item.type == HAIR)
            Clothes.hair = CopyOf(item.id);
        else if (WornSlot.Of(item.type) is [.., var last] slots)
            (Array.Find(slots, slot => slot.Get(Clothes) == null) ?? last).Set(Clothes, CopyOf(item.id));
        RefreshInfo();
    }

    /// <summary>
    /// The slot is found by the item's id, so when two slots hold the same item, the first of them
    /// is emptied. If no slot holds it, nothing is taken off.
    /// </summary>
    void Unequip(ResourceItem item)
    {
        if (item.type == HEAD)
            Clothes.head = CopyOf(BaseHeadID);
        else if (item.type == HAIR)
            Clothes.hair = CopyOf(BaseHairID);
        else
            Array.Find(WornSlot.Of(item.type), slot => slot.Get(Clothes)?.data_id == item.id)?.Set(Clothes, null);
        RefreshInfo();
    }

    /// <summary>
    /// Empty slots are listed too, with a null item, so rows keep their places as clothes change. A
    /// type with two slots gives two rows with the same icon.
    /// </summary>
    List<EquipSlot> ListWorn() =>
    [
        new(Clothes.head, 0),
        new(Clothes.hair, 0),
        .. ListedSlots.SelectMany(
            listed => WornSlot.Of(listed.Type), (listed, slot) => new EquipSlot(slot.Get(Clothes), listed.Icon)),
    ];

    void FillWorn(EquipSlot slot, SceneObject cell)
    {
        var kind = slot.item.GetData();
        // Emptied first, because the method returns before RefreshItem when the slot holds
        // nothing.
        var thumb = cell.Get<Thumb>("Thumb")!.SetFlag(Thumb.FlagType.TOOL_TIP).RefreshEmpty();
        var icon = cell.Get<Image>("EmptyIcon")!;
        var takeOff = cell.Get<Button>("btUnequip")!;
        icon.Sprite = GlobalData.Get().GetSpriteEquipIcon(slot.iconIndex);
        icon.SetActive(kind == null);
        takeOff.Interactable = kind != null;
        cell.Get<Label>("txtName")!.Text = kind?.name ?? "";
        if (kind == null)
            return;
        thumb.RefreshItem(kind);
        // Not replaced for an empty slot, whose button was made unusable above.
        takeOff.Click = () => Unequip(kind);
    }

    readonly record struct EquipSlot(TItem? item, int iconIndex);
}

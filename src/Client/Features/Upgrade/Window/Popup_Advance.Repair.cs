/*
 * Runs the repair tab, where one target item is restored with materials held in a fixed set of
 * slots. Selecting or removing an item only changes ids, and RefreshRepair then works out the
 * chance, price and status from them. A confirmed click sends the ids, and while the outcome
 * plays, isRepairShowing holds the slots still and _ignoreEvents is set. FinishRepair lifts both
 * and refreshes. InitRepair must run first, since it makes the slots.
 */
using static Orvane.Formats.ResourceTag;
using static Orvane.GameEventType;
using static Orvane.Wire.StatusCode;

namespace Orvane;

// Restoring an item's upgrade durability with other equipment.
public sealed partial class Popup_Advance
{
    public readonly UIRect rtSelectedRepairMats = null!, rtRepairRatio = null!;

    readonly CostButton btnRepair = null!;
    readonly AdvanceTarget targetRepair = null!;
    readonly Template materialSlot = null!;
    readonly SceneObject panelRepairWork = null!, curtainRepairMats = null!;
    readonly SceneObject txtIsMaxRepairProbability = null!, txtSelectedItemUpDurabilityZero = null!;
    readonly DurabilityPips pipsRepair = null!;
    readonly Label txtRepairProbability = null!;
    readonly List<SelectedItem> matItemList = [];

    /// <summary>While the animation plays, the slots keep what it animates.</summary>
    bool isRepairShowing;

    public SelectedItem repairItem { get; private set; } = null!;

    /// <summary>
    /// Looks the ids up in the bag each time; empty slots and items no longer found drop out.
    /// </summary>
    List<TItem> Materials => [.. matItemList.Select(slot => BagItem(slot.titemID)).OfType<TItem>()];

    /// <summary>
    /// Reads the slots as they are now, so its answer changes as soon as a slot's id does.
    /// </summary>
    bool isMaxProbability => RepairRule.GetChance(_selectedItem, Materials) >= RepairRule.MaxChance;

    public void OnClickRepair()
    {
        PlayClick();
        if (ChooseMarked())
            return;
        if (_selectedStatus != SUCCESS)
            Shell.ShowRefusal(_selectedStatus);
        else if (CanRepair(_selectedItem))
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "AlertDesc_RepairUpDurability".L(), DoRepair)
                .SetDeed("UI_Repair_Up").AsWarning()
                .SetTitle("AlertTitle_RepairUpDurability".L());
        else
            Shell.ShowAlert(Popup_Alert.Type.OK, "AlertDesc_Failed_RepairUpDurability".L())
                .SetTitle("AlertTitle_Failed_RepairUpDurability".L());
    }

    /// <summary>
    /// The check of GetData also covers a null item, which is why the item can be used without a
    /// check after it.
    /// </summary>
    static bool CanRepair(TItem? titem) => titem.GetData() != null && titem!.up_durability < titem.up_durability_max;

    void InitRepair()
    {
        repairItem = new(targetRepair.Object, targetRepair.thumb, targetRepair.btClear);
        for (int i = 0; i < RepairRule.MaxMaterials; i++)
        {
            var made = materialSlot.Create(rtSelectedRepairMats.Object);
            var slot = new SelectedItem(made, made.Get<Thumb>("Thumb")!, made.Get<Button>("Cancel")!);
            // Reads the id at the time of the click, because a refresh may have moved another item
            // into this slot.
            slot.btnCancel.Click = () => DeselectMatItemForRepair(slot.titemID);
            matItemList.Add(slot);
        }
    }

    void OnSubTabChanged()
    {
        // An item chosen elsewhere may need no repair, so it is dropped before the refresh draws
        // it.
        if (IsRepairing && !CanRepair(_selectedItem))
            DropTarget();
        if (IsRepairing)
            Shell.DispatchEvent(TOUCH_ADVANCE_REAPIR_TAB);
        Refresh();
    }

    void OnRepairBaseHelp() => Utility.ShowTextToolTipByKey("Popup_Advance_Tip_RepairUpDurability_Base");

    void OnRepairMaterialHelp() => Utility.ShowTextToolTipByKey("Popup_Advance_Tip_RepairUpDurability_Matrial");

    bool isSelectedMaterial(TItem titem) => matItemList.Exists(slot => slot.titemID == titem.id);

    /// <summary>
    /// A material has to share the target's type, carry no ban tag, be neither locked nor worn, and
    /// help this target. Without a target nothing qualifies.
    /// </summary>
    bool CouldBeMaterial(TItem item) => _selectedItem is { } target && item.GetData() is { } kind
        && kind.type == target.GetData()?.type && !kind.ContainsTag(NO_REPAIR_UP_DURABILITY_MATERIAL)
        && !item.locked && !Me!.IsEquipped(item.id) && RepairRule.Helps(target, item);

    /// <summary>
    /// The list serves two steps: it offers items to repair until a target is set, then materials
    /// that are not in a slot yet.
    /// </summary>
    bool CheckSelectable_RepairTab(TItem titem, ResourceItem resItem) => _selectedItem == null
        ? ItemRule.CanRepaiUpDurability(titem, resItem)
        : CouldBeMaterial(titem) && !isSelectedMaterial(titem);

    /// <summary>The key of the text that says why such an item is never taken here.</summary>
    string? RepairBanOf(ResourceItem kind) =>
        _selectedItem == null && kind.ContainsTag(NO_REPAIR_UP_DURABILITY) ? "Cannot_Repair_Upgrade_Durability_Msg"
        : kind.ContainsTag(NO_REPAIR_UP_DURABILITY_MATERIAL) ? "Cannot_Repair_Upgrade_Durability_Material_Msg"
        : null;

    [OnEvent(BAG_ITEM_TOOLTIP_APPLY_UPGRADE_REPAIR_ITEM)]
    void SelectRepairItem(long itemID)
    {
        SetTarget(itemID);
        Refresh();
    }

    [OnEvent(BAG_ITEM_TOOLTIP_APPLY_UPGRADE_REPAIR_MATERIAL)]
    void SelectMatItemForRepair(long itemID)
    {
        // An id below 1 marks a free slot. The chance is checked before the item is added, so the
        // last material may carry it past the maximum, but none can follow.
        if (matItemList.Find(slot => slot.titemID < 1) is not { } free)
            Shell.ShowCenterLabel("Cannot_Add_Repair_Durability_Material_More".L());
        else if (_selectedItem is not { } target || BagItem(itemID) is not { } item
            || Me!.IsEquipped(item.id) || !RepairRule.Helps(target, item) || isSelectedMaterial(item))
            return;
        else if (isMaxProbability)
            Shell.ShowRefusal("Enough_Material_UpDurability_Repair_Percent".L());
        else
            free.titemID = item.id;
        // Also reached after either message; only an unsuitable item returns early.
        isListAsked = false;
        Refresh();
    }

    void DeselectMatItemForRepair(long titemID)
    {
        // Only empties the slot; the refresh moves the later materials up.
        matItemList.Find(slot => slot.titemID == titemID)?.titemID = 0;
        Refresh();
    }

    void RefreshRepair()
    {
        // A refresh now would rewrite the slot ids that the animation is using.
        if (isRepairShowing)
            return;
        var target = _selectedItem;
        // Materials chosen for an earlier target fall out here if they do not help the present
        // one.
        var materials = Materials.FindAll(item => target != null && RepairRule.Helps(target, item));
        repairItem.titemID = target?.id ?? 0;
        targetRepair.Show(target);
        panelRepairWork.SetActive(target != null);
        pipsRepair.Show(target);
        txtSelectedItemUpDurabilityZero.SetActive(target is { up_durability_max: < 1 });
        // Packs the materials to the front: slots holding 5, 0, 7 become 5, 7, 0. Slots past the
        // end get null and are emptied. This has to precede the reads of isMaxProbability below,
        // which go by the slots.
        foreach (var (index, slot) in matItemList.Index())
            slot.Show(materials.GetSafe(index), onEmptyClick: () => ShowList(ItemTabOf(target.GetData()!)));

        txtRepairProbability.Text = $"{RepairRule.GetChance(target, materials) * 100:0.0}%";
        txtRepairProbability.Ink = isMaxProbability ? "good" : "text";
        txtIsMaxRepairProbability.SetActive(isMaxProbability);
        curtainRepairMats.SetActive(materials.Count == 0);

        int price = RepairRule.GetPrice(target, materials);
        // A faulty material outranks the target's own refusal, which is only the fallback when all
        // materials pass. Of several faulty ones the last decides.
        _selectedStatus = target == null ? FAILED
            : !CanPay(price) ? NOT_ENOUGH_GAME_MONEY
            : materials.Select(RefusalAsMaterial).LastOrDefault(status => status != SUCCESS, RepairRule.GetRefusal(target));
        // Having no materials is not a refusal, so the button needs its own check for it.
        btnRepair.ShowPrice(target == null ? null : price, _selectedStatus == SUCCESS && materials.Count > 0);
        // Without a target the status is FAILED, but passing SUCCESS keeps the refusal text
        // hidden.
        targetRepair.Explain(target == null ? SUCCESS : _selectedStatus);

        static int RefusalAsMaterial(TItem item) =>
            Me!.IsEquipped(item.id) ? ITEM_EQUIPPED : item.@sealed ? ITEM_SEALED : item.locked ? ITEM_LOCKED : SUCCESS;
    }

    void DoRepair()
    {
        if (!IsOpen)
            return;
        var request = new RepairUpDurability { repairItemID = _selectedItemID };
        // Taken from the slots at the moment of confirmation, not when the question was asked.
        request.repairMatIDs.AddRange(Materials.Select(item => item.id));
        Send(request, reply =>
        {
            Shell.SetDelayMessage(false);
            if (!IsOpen)
                return;
            // The list greys out what needs no repair, and so would give the outcome away.
            _ignoreEvents = true;
            isRepairShowing = true;
            Result.Get_RepairUpDurability()?.Play(new Result_RepairUpDurability.Data
            {
                status = reply.status,
                rtSize = Rect,
                repairedItem = repairItem,
                materials = matItemList,
                onComplete = () => FinishRepair(reply.status),
            });
        });
    }

    void FinishRepair(int status)
    {
        // Both flags are cleared before the check for a closed window, so they do not outlast the
        // show. The refresh below also needs isRepairShowing to be false, or it would return at
        // once.
        _ignoreEvents = false;
        isRepairShowing = false;
        if (!IsOpen)
            return;
        Shell.ShowCenterLabel(status);
        // A fully restored item has nothing left to repair, so it makes way for another.
        if (!CanRepair(_selectedItem))
            DropTarget();
        Refresh();
    }
}

/*
 * Keeps the server's list of damaged items and offers to repair one, the worn ones or all. The
 * prices shown come from that list, and a repair passes on the request for a fresh list as its
 * follow-up.
 */
namespace Orvane;

// Damaged equipment, whose prices the server names.
public sealed partial class Popup_NPCShop
{
    readonly CostButton btRepairAll = null!, btRepairEquipped = null!;

    List<TRepairData> _repairItems = [];

    public void RequestRepairItems() => Ask(new GetRepairItems(), reply =>
    {
        // The rows and the filter for worn items rely on each entry having an item.
        _repairItems = reply.items.FindAll(static entry => entry.item != null);
        Refresh();
    });

    public void ShowRepairItem(TItem titem)
    {
        var question = Shell.ShowQuestionOnTop(
            "Alert_RepairItem".L(titem.GetName()), () => Repair(new() { itemID = titem.id, npcID = resUnit?.id ?? 0 }))
            .SetDeed("UI_Repair");
        question.SetTitle("UI_Repair".L());
        // An item missing from the fetched list is still asked about, but without a price.
        if (_repairItems.Find(entry => entry.item!.id == titem.id) is { } listed)
            question.SetPrice(Currency.GOLD, listed.repair_price);
    }

    public void OnRepairAll()
    {
        PlayClick();
        // A request that names no item means everything.
        Repair(new());
    }

    public void OnRepairEquipped()
    {
        PlayClick();
        Repair(new() { only_equipped = true });
    }

    /// <summary>
    /// Adds up as long, so that many int prices cannot overflow, and disables the button when there
    /// is nothing to repair.
    /// </summary>
    static void Offer(CostButton button, string captionKey, List<TRepairData> repairs) => button
        .SetName(captionKey.L())
        .SetPrice(Currency.GOLD, repairs.Sum(static entry => (long)entry.repair_price))
        .SetInteractable(repairs.Count > 0);

    void RefreshRepairs()
    {
        Offer(btRepairAll, "Popup_NPCShop_Repair_All", _repairItems);
        Offer(btRepairEquipped, "Popup_NPCShop_Repair_Equiped",
            _repairItems.FindAll(static entry => MyPlayer.Get()?.IsEquipped(entry.item!.id) == true));
        ShowRows(_repairItems, "Empty_NPC_Shop_Repair_List",
            (cell, entry) => cell.ShowRepair(entry, () => ShowRepairItem(entry.item!)));
    }

    void Repair(RepairItem request) => this.AskForRepair(request, "sfx_ui_store_repair", RequestRepairItems);
}

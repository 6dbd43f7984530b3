/*
 * Fetches the damaged items when first activated, lists them with their prices and totals them for
 * the button that repairs everything. A repair passes RequestUpdate along, so that the list can be
 * fetched again.
 */
namespace Orvane;

/// <summary>Repairs equipment, piece by piece or all at once.</summary>
[Unused]
public sealed class Popup_NPC_RepairShop : ServiceCounter
{
    readonly Button btAll = null!;
    readonly Panel_Price panelPrice = null!;

    public override void RequestUpdate() => Fetch(new GetRepairItems(), Show, AskOptions.NoOverlay);

    public void OnRepairAll()
    {
        PlayClick();
        // The id 0 stands for all items.
        Repair(0, "ui_repair_all");
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        RequestUpdate();
    }

    void Show(GetRepairItems.Result reply)
    {
        // Entries without an item would break the rows and the question, which read it unchecked.
        var repairs = reply.items.FindAll(static entry => entry.item != null);
        btAll.Interactable = repairs.Count > 0;
        // Added up as long, so that the total cannot overflow an int.
        panelPrice.Initialize(Currency.GOLD, repairs.Sum(static entry => (long)entry.repair_price));
        table.Show(
            repairs,
            static (entry, row) => FillRow(row, entry.item!, entry.item.GetData()?.sprite.Get(), entry.repair_price.ToMoneyNum()),
            entry => Shell.ShowQuestionOnTop(
                "Alert_RepairItem".L(entry.item!.GetName()), () => Repair(entry.item!.id, "ui_repair_single"))
                .SetDeed("UI_Repair"));
    }

    void Repair(long itemID, string sound) =>
        this.AskForRepair(new RepairItem { itemID = itemID }, sound, RequestUpdate);
}

/*
 * Lists the bag items that match a given set of kinds and sells part or all of the chosen stack.
 * Choosing a row opens the selling panel and sets up its stepper, from which the texts and the
 * request take the count. Once a sale is answered, the panel closes and the list is built again
 * from the bag.
 */
namespace Orvane;

/// <summary>Sells, one stack at a time, the few kinds of item that a person asks for.</summary>
[Unused]
public sealed class Popup_NPC_SellShop : ServiceCounter
{
    readonly SceneObject panelSell = null!;
    readonly Label txtNPCName = null!, txtDesc = null!, txtPrice = null!, txtTotalPrice = null!;
    readonly CountStepper stepper = null!;

    TItem? _selectedItem;
    int[] _filterItemDataIDs = [];

    long UnitPrice => _selectedItem.GetData()?.sellPrice ?? 0;

    /// <summary>
    /// Stores the name and the filter without redrawing the list, so the rows follow with the next
    /// RequestUpdate.
    /// </summary>
    public void Initialize(string npcName, int[] filterItemIDs)
    {
        txtNPCName.Text = npcName;
        _filterItemDataIDs = filterItemIDs;
    }

    /// <summary>
    /// Reads the local bag and sends nothing. Without a player, or with an empty filter, the list
    /// is empty.
    /// </summary>
    public override void RequestUpdate() => table.Show(
        MyPlayer.Get()?.GetBagItems(ItemIDs.GAME_BAG)
            .Where(item => item.id > 0 && _filterItemDataIDs.Contains(item.data_id)) ?? [],
        static (item, row) => FillRow(row, item, item.GetData()?.sprite.Get(), Gold(item.GetData()?.sellPrice ?? 0)), Choose);

    public override void Refresh()
    {
        // There is nothing to price until a row has been chosen.
        if (_selectedItem == null)
            return;
        txtDesc.Text = "Popup_ItemCount_SellItem".L(_selectedItem.GetName());
        txtPrice.Text = $"x {Gold(UnitPrice)}";
        txtTotalPrice.Text = "Popup_ItemCount_SellItem_Result".L(Gold(UnitPrice * stepper.Count));
    }

    public void Choose(TItem item)
    {
        PlayClick();
        _selectedItem = item;
        panelSell.SetActive(true);
        // Sets the stepper up anew for this stack, so a count chosen for another item does not
        // carry over.
        stepper.Initialize(1, item.count);
    }

    public void AddCount(int add) => stepper.Add(add);

    public void OnCountAll() => stepper.Set(stepper.Max);

    public void OnSell()
    {
        PlayClick();
        // Items with a time limit are listed like the others but end here without a request.
        if (_selectedItem == null || stepper.Count < 1 || ItemRule.IsTimeLimitedItem(_selectedItem))
            return;
        Ask(new SellNPCShopItem { bagItemID = _selectedItem.id, count = stepper.Count }, _ =>
        {
            panelSell.SetActive(false);
            RequestUpdate();
        }, AskOptions.ShowSuccess);
    }

    public void OnCancelSell()
    {
        PlayClick();
        panelSell.SetActive(false);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        RequestUpdate();
    }

    static string Gold(long amount) => "GameMoney_F".L(amount.ToMoneyNum());
}

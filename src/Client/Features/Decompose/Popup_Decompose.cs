/*
 * Runs the taking apart of items, from choice to result. Items reach the basket singly, through
 * the tooltip's apply event and Pick, or in bulk from the easy selector; both ways are filtered by
 * CheckApplyItem. The basket's list is the one record of what is chosen, and the preview, the
 * price and the buttons are worked out from it. DecomposeItems checks the choice and asks for
 * confirmation, then Send makes the request, empties the basket and opens the result.
 */
namespace Orvane;

/// <summary>Takes items apart: what is picked from the bags, the materials that it gives and the gold that it costs.</summary>
public sealed class Popup_Decompose : UIPopup
{
    readonly Panel_Items_Decompose panelBag = null!;
    readonly Panel_Items_Basket panelDecomposeBag = null!;
    readonly RewardStrip panelDecomposePreviewBag = null!;
    readonly CostButton btDecompose = null!;
    readonly Button btClear = null!;

    List<TItem> Chosen => panelDecomposeBag.items;

    public static Popup_Decompose Show()
    {
        Shell.HideAllPopupByType<Popup_Decompose>();
        return Shell.ShowPopup<Popup_Decompose>(poolable: true);
    }

    public override void Refresh() => RefreshContents();

    public void RefreshContents()
    {
        panelBag.Refresh();
        panelDecomposeBag.Refresh();
        RefreshPreview();
    }

    public void RefreshPreview()
    {
        // May be null, in which case the preview is empty and the price is zero.
        var salvage = Salvage.Of(Chosen);
        panelDecomposePreviewBag.Show(salvage?.Items ?? []);
        btDecompose.SetName("Alert_Decompose_Title".L()).SetPrice(Currency.GOLD, salvage?.Price ?? 0)
            .SetInteractable(Chosen.Count > 0);
        btClear.Interactable = Chosen.Count > 0;
    }

    public bool IsFullDecomposeBag() => panelDecomposeBag.IsFull;

    public bool IsInDecomposeItemList(TItem titem) => panelDecomposeBag.Holds(titem.id);

    /// <summary>
    /// The order matters: IsInDecomposeItemList reads the item's id, so IsDecomposable has to turn
    /// away a null first. An item already in the basket does not apply again.
    /// </summary>
    public bool CheckApplyItem(TItem? titem, bool ckeckWithFullBag) => !(ckeckWithFullBag && IsFullDecomposeBag())
        && ItemRule.IsDecomposable(MyPlayer.State, titem) && !IsInDecomposeItemList(titem);

    public bool CheckApplyItem(long id, bool ckeckWithFullBag) => CheckApplyItem(Find(id), ckeckWithFullBag);

    public void DecomposeItems()
    {
        PlayClick();
        // Looks each entry up in the bags again, because an item may have been locked or equipped
        // since it was picked. The first negative status is reported and stops the deed; with
        // none, FirstOrDefault yields 0.
        int status = Chosen.Select(static entry => RefusalOf(Find(entry.id))).FirstOrDefault(static why => why < 0);
        if (Shell.HandleCommonStatus(status))
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_Decompose_Title".L(), "Alert_Decompose_Desc".L(), Send)
                .SetDeed("Alert_Decompose_Title", isFinal: true);
    }

    public void OnClear()
    {
        PlayClick();
        panelDecomposeBag.Clear();
    }

    public void OnEasySelector()
    {
        PlayClick();
        Shell.ShowPopup<Popup_EasySelector>().Initialize(AddItemListToDecomposeItemList);
    }

    public void AddItemListToDecomposeItemList(Popup_EasySelector? selector, List<TItem> items)
    {
        // The selector closes only if AddAll reports success; otherwise it stays open for another
        // choice.
        if (panelDecomposeBag.AddAll(items.Where(item => CheckApplyItem(item, ckeckWithFullBag: false))))
            selector?.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        panelBag.SetBagItemID(ItemIDs.GAME_BAG);
        panelBag.onClick = Describe;
        panelBag.itemSelected = () => Chosen;
        panelBag.onShowingDisable = id => !CheckApplyItem(id, ckeckWithFullBag: true);
        // Items in the basket no longer apply, so they are let in separately; without that their
        // tick would vanish as soon as they were picked.
        panelBag.onShowCheckbox = item => CheckApplyItem(item, ckeckWithFullBag: true) || IsInDecomposeItemList(item);
        panelBag.onShowChecked = IsInDecomposeItemList;
    }

    /// <summary>
    /// The popup is shown as poolable, so it can open again with its old contents; both panels
    /// start afresh each time.
    /// </summary>
    protected override void OnOpening()
    {
        panelDecomposeBag.StartOver();
        panelBag.StartOver();
    }

    static TItem? Find(long id) =>
        MyPlayer.Get()?.GetBagItem(ItemIDs.GAME_BAG, id) ?? MyPlayer.Get()?.GetBagItem(ItemIDs.AVATAR_BAG, id);

    /// <summary>
    /// The arms are tried from the top, so an item both locked and worn is reported as locked.
    /// </summary>
    static int RefusalOf(TItem? item) => item switch
    {
        { locked: true } => StatusCode.ITEM_LOCKED,
        { @sealed: true } => StatusCode.CANNOT_USE_ITEM_BY_SEALED,
        not null when MyPlayer.Get()?.IsWorn(item.id) == true => StatusCode.ITEM_EQUIPPED,
        _ => StatusCode.SUCCESS,
    };

    void Describe(int idx, bool isEnable) => Panel_ToolTip.Get()?.Show(
        panelBag.GetItemBySlot(idx), mine: true, toolTipType: ToolTipButton.TYPE.APPLY, onClose: panelBag.UnSelect,
        checkItem: id => CheckApplyItem(id, ckeckWithFullBag: true), showCompare: false, tooltipRectTransform: panelBag.Rect);

    void Send()
    {
        // A copy, because the reply clears the basket before the result popup needs the entries.
        List<TItem> entries = [.. Chosen];
        var request = new DecomposeGameItem();
        request.items.AddRange(entries.Select(static entry =>
            new TDecomposeItem { bag_id = ItemRule.GetBagID(entry.GetData()!), item_id = entry.id, count = entry.count }));
        // AnyStatus brings refusals to this handler too, so it checks the status itself. The
        // basket is emptied in either case.
        Ask(request, reply =>
        {
            panelDecomposeBag.Clear();
            if (!StatusCode.IsSuccess(reply.status))
            {
                Shell.HandleCommonStatusAsPopup(reply.status);
                return;
            }
            Shell.PlaySE("sfx_ui_craft_teardown");
            Shell.ShowPopup<Popup_DecomposeResult>().Initialize(entries);
        }, AskOptions.AnyStatus);
    }

    [OnEvent(GameEventType.BAG_ITEM_TOOLTIP_APPLY_ITEM)]
    void Pick(long itemID)
    {
        if (Find(itemID) is not { } item || !CheckApplyItem(item, ckeckWithFullBag: true))
            return;
        // A single item goes straight in; a stack, say of 12, first opens a popup that asks how
        // many and passes the answer to the basket.
        if (item.count < 2)
            panelDecomposeBag.Add(item, 1);
        else
            Popup_ItemCount.Show(Popup_ItemCount.Type.DECOMPOSE_ITEM, item, panelDecomposeBag.Add).SetDeed("Popup_Alert_Item_Sell_Add");
    }
}

/*
 * Confirms the sealing of one item. Initialize stores the item and the callback and fills the
 * screen, ShowPapers keeps the cost current as the bag changes, and OnOK closes the popup and
 * passes the item to the callback, which does the actual work.
 */
namespace Orvane;

/// <summary>Asks whether to seal an item, and shows the papers that it takes. Too few are the server's to refuse.</summary>
public sealed class Popup_Alert_Seal : UIPopup
{
    readonly Thumb thumb = null!;
    readonly Label txtDesc = null!, txtSealableCount = null!;
    readonly CostButton btOK = null!;
    Action<TItem>? _callback;
    TItem? _targetItem;

    public void Initialize(TItem titem, Action<TItem>? callback)
    {
        // Without item data or a known paper there is no cost to show, so the popup closes before
        // anything is stored.
        if (titem.GetData() is not { } kind || ResourceItem.Get(ItemRule.GetSealPaperDataId(kind.id)) == null)
        {
            Hide();
            return;
        }

        _callback = callback;
        _targetItem = titem;
        thumb.RefreshItem(titem).SetOnClick(_ => Panel_ToolTip.Get()?.Show(titem, mine: true));
        txtDesc.Text = "Popup_Alert_Seal_Desc_F".L(titem.GetTitle(withGrade: true));
        txtSealableCount.Text = "Popup_Alert_Seal_SealableCount_F".L(titem.seal_available_count);
        btOK.SetName("Tooltip_Seal".L());
        ShowPapers();
    }

    public override void OnOK()
    {
        PlayClick();
        if (_targetItem is { } item)
            CloseAfter(() => _callback?.Invoke(item));
    }

    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    void ShowPapers()
    {
        // A bag update can arrive before Initialize has set the item.
        if (_targetItem.GetData() is not { } kind || ResourceItem.Get(ItemRule.GetSealPaperDataId(kind.id)) is not { } paper)
            return;
        // Papers may lie in several stacks: 3 and 4 count as 7. Without a player it is 0.
        int owned = MyPlayer.Get()?.GetBagItemsByDataID(ItemIDs.GAME_BAG, paper.id).Sum(static stack => stack.count) ?? 0;
        btOK.SetIcon(paper.sprite.Get()).SetCost(MaterialCell.HaveAndNeed(owned, ItemRule.GetSealPaperCount(kind)));
    }
}

/*
 * Presents an item with a price given by the caller, and hands the purchase to ItemManager when OK
 * is pressed. Initialize must come first, as it sets the item that OnOK buys; the setters and
 * AddItem then adjust what is shown. The displayed count, price and extras do not reach
 * ItemManager, which receives the item's record and works from that.
 */
namespace Orvane;

/// <summary>Offers one item, perhaps with others thrown in. OK leads on to the question of the purchase itself.</summary>
public sealed class Popup_BuyItem : UIPopup
{
    public enum Type { OK, OK_CANCEL }

    public readonly CostButton btOK = null!;

    readonly UIHeaderComponent header = null!;
    readonly Thumb thumbItem = null!;
    readonly Label txtName = null!, txtDesc = null!, txtBtDesc = null!;
    readonly Button btCancel = null!;
    readonly ObjectPoolManager panelItems = null!;
    TItem? _titem;

    public void Initialize(long itemDataID, int count, Currency currency, long price) =>
        Initialize(new TItem { data_id = (int)itemDataID, count = count }, currency, price);

    public void Initialize(TItem titem, Currency currency, long price)
    {
        _titem = titem;
        thumbItem.RefreshItem(titem.data_id).SetOnClick(_ => Panel_ToolTip.Preview(titem.data_id));
        // A count of 0 or less leaves the name alone; otherwise the count follows in brackets.
        txtName.Text = ItemRule.GetName(titem.data_id) + (titem.count > 0 ? $"({"ItemCount_F".L(titem.count)})" : "");
        btOK.SetName("UI_Buy".L()).SetPrice(currency, price);
        // Brings the cancel button back, so a caller that wants OK alone has to call SetType
        // afterwards.
        SetType(Type.OK_CANCEL);
    }

    public void AddItem(TItem titem)
    {
        // An ID without a record is skipped, and the panel stays as it was.
        if (ResourceItem.Get(titem.data_id) == null)
            return;
        panelItems.SetActive(true);
        panelItems.CloneCell().Get<Thumb>()!.RefreshItem(titem).SetOnClick(_ => Panel_ToolTip.Preview(titem.data_id));
    }

    public void SetTitle(string value) => header.SetHeaderText(value);

    public void SetDesc(string value) => txtDesc.Text = value;

    public void SetOKText(string value) => btOK.SetName(value);

    public void SetButtonDesc(string txt)
    {
        txtBtDesc.SetActive(true);
        txtBtDesc.Text = txt;
    }

    public void SetType(Type type) => btCancel.SetActive(type == Type.OK_CANCEL);

    /// <summary>Replaces the purchase.</summary>
    public void SetCustomCallback(Callback<bool> callback) => btOK.SetOnClick(() => CloseAfter(PlayClick, () => callback(true)));

    public override void OnOK()
    {
        PlayClick();
        // The record is looked up by ID, and BuyItem does nothing if none is found. It makes its
        // own checks and asks before buying.
        ItemManager.Get().BuyItem(ResourceItem.Get(_titem?.data_id ?? 0));
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_BUY_POPUP);
    }
}

/*
 * Shows the name, count and experience gain of one stack, and passes a count to the callback once
 * the player agrees. OnOK sells the whole stack through OnSell, which takes other counts too.
 */
namespace Orvane;

/// <summary>Asks whether to sell one stack, and says what experience that brings.</summary>
[Unused]
public sealed class Popup_SellItem : UIPopup
{
    readonly Label txtName = null!, txtDesc = null!;
    readonly Image imgItem = null!;
    TItem? _targetItem;
    Callback<int>? _callback;

    /// <param name="callback">Gets the count to sell.</param>
    public void Initialize(TItem targetItem, Callback<int>? callback)
    {
        _targetItem = targetItem;
        _callback = callback;
        txtName.Text = $"{ItemRule.GetNameByCanTrade(targetItem)}\n({"ItemCount_F".L(targetItem.count)})";
        // Without data for its kind the item still shows name and count; text and picture stay
        // untouched.
        if (targetItem.GetData() is not { } kind)
            return;
        txtDesc.ShowUnlessEmpty(kind.sellEXP > 0 ? "Popup_SellItem_Desc".L(kind.name, kind.sellEXP) : "");
        imgItem.Sprite = kind.sprite.Get();
    }

    public void OnSell(int count) => CloseAfter(PlayClick, () => _callback?.Invoke(count));

    public override void OnOK() => OnSell(_targetItem?.count ?? 0);
}

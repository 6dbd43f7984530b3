namespace Orvane;

/// <summary>Warns before a listing that is priced far below the market.</summary>
public sealed class Popup_Alert_ItemExchange_BargainSale : UIPopup
{
    Action? onConfirmed;

    public void Initialize(Action? callback) => onConfirmed = callback;

    public override void OnOK()
    {
        PlayClick();
        CloseAfter(onConfirmed);
    }

    public void OnShowDes() => OnCancel();
}

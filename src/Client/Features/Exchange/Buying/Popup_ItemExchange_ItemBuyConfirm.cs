namespace Orvane;

/// <summary>Says that a purchase cannot be undone.</summary>
[Unused]
public sealed class Popup_ItemExchange_ItemBuyConfirm : UIPopup;

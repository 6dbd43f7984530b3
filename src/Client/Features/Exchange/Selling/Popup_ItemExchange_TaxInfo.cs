namespace Orvane;

/// <summary>Explains the fees of the exchange.</summary>
[Unused]
public sealed class Popup_ItemExchange_TaxInfo : UIPopup
{
    public void Initialize() { }
}

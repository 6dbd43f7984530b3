namespace Orvane;

/// <summary>The frame for the details of a listing. The tooltip shows those, so nothing fills it.</summary>
[Unused]
public sealed class Popup_ItemExchange_ItemDetailInfo : Component
{
    public void Initialize(TExchangeProduct item) { }

    public void OnOK() { }
}

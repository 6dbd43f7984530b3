/*
 * Shows the price and count it is given, and on OK closes and runs the callback. It sends no
 * request itself; Popup_ClanDonate passes AllowMore for that.
 */
namespace Orvane;

/// <summary>Offers more donations today for rubies.</summary>
public sealed class Popup_Alert_Donate : ClanPopup
{
    readonly Label txtDesc = null!;
    readonly CostButton cost = null!;
    Action? _callback;

    public void Initialize(int payToReset, int maxAdditionalCount, Action? callback)
    {
        _callback = callback;
        txtDesc.Text = "Alert_Clan_Donate_Desc_F".L(payToReset, maxAdditionalCount);
        cost.SetName("UI_Donate".L()).SetPrice(Currency.RUBY, payToReset);
    }

    public override void OnOK() => CloseAfter(_callback);
}

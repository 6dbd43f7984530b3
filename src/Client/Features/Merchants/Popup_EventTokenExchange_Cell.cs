/*
 * Shows the prize and price for one trade size, and asks the server for the trade once the
 * player's balance covers it.
 */
namespace Orvane;

/// <summary>One size of trade.</summary>
public sealed class Popup_EventTokenExchange_Cell : Component
{
    readonly Thumb thumb = null!;
    readonly Label txtLabel = null!;
    readonly CostButton button = null!;

    int _count;

    public void Initialize(int count)
    {
        _count = count;
        thumb.ShowReward(ToNetwork.GetFakeTItem(ItemIDs.EVENT_PRIZE, 0, 0));
        txtLabel.Text = "Popup_EventTokenExchange_Cell_F".L(count);
        button.SetName("Popup_EventTokenExchange_Trade".L()).SetPrice(Currency.EVENT_TOKEN, count);
    }

    public void OnExchange()
    {
        Shell.PlayClick();
        // Without a player the comparison with null is false, so that case also ends in the
        // message about too few tokens.
        if (MyPlayer.Get()?.GetCurrency(Currency.EVENT_TOKEN) >= _count)
            this.Ask(new ExchangeEventToken { count = _count },
                static _ => Shell.ShowCenterLabel("System_SuccessExchangeEventPrize".L()));
        else
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_EVENT_TOKEN);
    }
}

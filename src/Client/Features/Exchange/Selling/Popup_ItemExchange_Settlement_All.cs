/*
 * Lists the waiting sales with the sum of their net proceeds, and on OK has the exchange window
 * settle them in one request. Like the bill of a single sale, it stays open until
 * EXCHANGE_ITEM_RETRIEVED_OR_WITHDRAWN is raised.
 */
namespace Orvane;

/// <summary>All sales that wait, before their proceeds are collected together.</summary>
public sealed class Popup_ItemExchange_Settlement_All : UIPopup
{
    readonly UITableView tableSettleList = null!;
    readonly AmountLine txtGetMoneyTotal = null!;
    Popup_ItemExchange? _parent;
    List<TExchangeSettlement> _settlemants = [];

    public void Initialize(Popup_ItemExchange? parent, List<TExchangeSettlement>? settlemants)
    {
        // Leaves before anything is stored, so _settlemants is never null.
        if (parent == null || settlemants == null)
        {
            Hide();
            return;
        }
        _parent = parent;
        _settlemants = settlemants;
        txtGetMoneyTotal.Show(settlemants.Sum(ExchangeRule.GetNetProceeds));
        tableSettleList.Show(settlemants);
    }

    public override void OnOK()
    {
        PlayClick();
        _parent.OrNull()?.SendSettleOrRetrieve(Popup_ItemExchange.SettleRequestFor(_settlemants), retrieve: false);
    }

    [OnEvent(GameEventType.EXCHANGE_ITEM_RETRIEVED_OR_WITHDRAWN)]
    void OnCollected() => Hide();
}

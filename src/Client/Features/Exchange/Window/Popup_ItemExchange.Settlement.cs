/*
 * Fetches the player's settlements, shows them in a table with two counts, and sends requests to
 * collect sale proceeds or take back unsold goods. RequestSettlement replaces the list with the
 * server's reply, and the sold and unsold entries are filtered from that list on each read. Unsold
 * goods are requested at the click, while sales open a popup first. SendSettleOrRetrieve then
 * drops the entries that the reply confirms and redraws.
 */
namespace Orvane;

// What the exchange holds for the player: the proceeds of sales, and the items that were not sold.
public sealed partial class Popup_ItemExchange
{
    public readonly UIRect rtSettleList = null!;
    public readonly Button btSettleAll = null!, btRecallAll = null!;

    readonly UITableView tableSettlement = null!;
    readonly Label textSettleCount = null!, textRetrieveCount = null!;
    List<TExchangeSettlement> _settlements = [];
    /// <summary>
    /// Game time in milliseconds until which a click on refresh does nothing; RequestSettlement
    /// sets it.
    /// </summary>
    long _untilAtSettlement;

    List<TExchangeSettlement> _waitSettles => _settlements.FindAll(static entry => entry.type == ExchangeOutcome.SOLD);

    List<TExchangeSettlement> _waitRetrieves => _settlements.FindAll(IsUnsold);

    public static bool IsUnsold(TExchangeSettlement entry) => entry.type is ExchangeOutcome.EXPIRED or ExchangeOutcome.CANCELED;

    public static ExchangeSettle SettleRequestFor(params IEnumerable<TExchangeSettlement> entries)
    {
        var request = new ExchangeSettle();
        request.settlement_ids.AddRange(entries.Select(static entry => entry.settlement_id));
        return request;
    }

    public void OnClickSettleCell(TExchangeSettlement settlement)
    {
        if (settlement.type == ExchangeOutcome.SOLD)
            Shell.ShowPopup<Popup_ItemExchange_Settlement>().Initialize(this, settlement);
        else if (IsUnsold(settlement))
            SendSettleOrRetrieve(SettleRequestFor(settlement), retrieve: true);
    }

    public void OnClickSettleAll()
    {
        PlayClick();
        if (_waitSettles is { Count: > 0 } sales)
            Shell.ShowPopup<Popup_ItemExchange_Settlement_All>().Initialize(this, sales);
        else
            Shell.ShowAlert(Popup_Alert.Type.OK, "Popup_ItemExchange_No_Withdraw".L());
    }

    public void OnClickRetrieveAll()
    {
        PlayClick();
        if (_waitRetrieves is { Count: > 0 } unsold)
            SendSettleOrRetrieve(SettleRequestFor(unsold), retrieve: true);
        else
            Shell.ShowAlert(Popup_Alert.Type.OK, "Popup_ItemExchange_No_Retrieve".L());
    }

    public void OnClickRefreshSettlement()
    {
        PlayClick();
        // Goes through RequestExchangeMyProperty, which comes back to RequestSettlement while this
        // tab is chosen and so starts the next pause.
        if (GameTime.Get().IsBeforeNowMilli(_untilAtSettlement))
            RequestExchangeMyProperty();
    }

    public void SendSettleOrRetrieve(ExchangeSettle request, bool retrieve) => Ask(request, reply =>
    {
        // The sum has to be taken before RemoveAll, which drops the very entries it counts.
        // Entries whose ids are missing from the reply stay listed: of three sent and two
        // confirmed, one remains.
        long sum = _settlements.Where(IsDone).Sum(ExchangeRule.GetNetProceeds);
        _settlements.RemoveAll(IsDone);
        Shell.ShowCenterLabel(
            retrieve ? "CenterLabel_ItemExchange_RetrieveOK".L() : "CenterLabel_ItemExchange_SettleOK".L(sum.ToMoneyNum()));
        Shell.DispatchEvent(GameEventType.EXCHANGE_ITEM_RETRIEVED_OR_WITHDRAWN);
        RefreshSettlement();

        bool IsDone(TExchangeSettlement entry) => reply.result_settlement_ids.Contains(entry.settlement_id);
    }, AskOptions.OneAtATime);

    void ClearSettlement()
    {
        _settlements = [];
        RefreshSettlement();
    }

    void RequestSettlement(AskOptions options)
    {
        // A background request leaves the pause alone; any other holds the refresh click back for
        // 5000 ms from now.
        if (!options.HasFlag(AskOptions.Background))
            _untilAtSettlement = GameTime.Get().NowMilliseconds + RefreshPauseMilliseconds;
        Ask(new ExchangeSettlements { count = OwnListLength }, reply =>
        {
            _settlements = reply.settlements;
            RefreshSettlement();
        }, options);
    }

    void RefreshSettlement()
    {
        textRetrieveCount.Text = $"({_waitRetrieves.Count})";
        textSettleCount.Text = $"({_waitSettles.Count})";
        tableSettlement.Show(_settlements);
    }
}

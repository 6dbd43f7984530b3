/*
 * Keeps the results of a character's trades. Market.Close calls AddEnded when a seller's listing
 * is sold, canceled or expired, which adds a settlement, a total and a history entry. AddPurchase
 * does the buyer's side, with no settlement. Both write history through Note, which keeps it
 * short.
 */
namespace Orvane.Practice;

/// <summary>A character's own affairs on the exchange: what waits to be collected, past trades, and totals.</summary>
sealed class TradeBook() : CharacterState("exchange")
{
    const int LongestHistory = 100;

    public List<TExchangeSettlement> Settlements { get; } = [];

    /// <summary>The newest first.</summary>
    public List<TExchangeHistory> History { get; } = [];

    /// <summary>Its <c>cancel_count</c> is today's.</summary>
    public TExchangeProperty Totals { get; set; } = new();

    public void AddEnded(PracticeServer server, Listing listing, int outcome)
    {
        var product = listing.Product;
        // An expired listing is closed when somebody next looks at the market, so the time is
        // capped: closing at 1000 but noticed at 1600, it is dated 1000.
        var settlement = new TExchangeSettlement
        {
            settlement_id = server.NextID(),
            player_id = product.player_id,
            type = outcome,
            item = product.item,
            created_at = Math.Min((long)server.Now, product.closing_at),
        };
        switch (outcome)
        {
            case ExchangeOutcome.SOLD:
                settlement.payment = product.price;
                // The sale fee includes the castle's part, so it is split here: 50 with a castle
                // fee of 10 gives 40 and 10. The payment stays the full price, with the fees
                // beside it.
                settlement.base_fee = listing.SaleFee - listing.CastleFee;
                settlement.castle_fee = listing.CastleFee;
                settlement.added_fee = listing.AddedFee;
                Totals.sale_count++;
                Totals.sale_payment += product.price;
                break;
            case ExchangeOutcome.CANCELED:
                Totals.cancel_count++;
                break;
            case ExchangeOutcome.EXPIRED:
                Totals.expired_count++;
                break;
        }
        Settlements.Add(settlement);
        Note(server, product, outcome, settlement.created_at);
    }

    public void AddPurchase(PracticeServer server, TExchangeProduct product)
    {
        Totals.purchasee_count++;
        Totals.purchase_payment += product.price;
        Note(server, product, ExchangeOutcome.BOUGHT, (long)server.Now);
    }

    /// <summary>
    /// The other totals are left to run on from day to day.
    /// </summary>
    [OnNew(Period.Day)]
    static void AllowWithdrawals(Player player) => player.State<TradeBook>().Totals.cancel_count = 0;

    void Note(PracticeServer server, TExchangeProduct product, int outcome, long time)
    {
        History.Insert(0, new()
        {
            id = server.NextID(),
            type = outcome,
            payment = product.price,
            item = product.item,
            created_at = time,
        });
        // Entries come in one at a time, so there is at most one too many, and the oldest is last.
        if (History.Count > LongestHistory)
            History.RemoveAt(LongestHistory);
    }
}

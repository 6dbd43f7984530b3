namespace Orvane.Practice;

/// <summary>How many of each product were bought in its current period. Any saved state may hold one.</summary>
sealed class PurchaseLedger
{
    /// <summary>The year 2200: the client takes a period that has no end ahead for over.</summary>
    const long Never = 7_258_118_400;

    public List<TShopProductReceipt> Receipts { get; } = [];

    /// <summary>A limit for the world counts over all characters of the account.</summary>
    public static PurchaseLedger Of(Player player, ResourceShopProduct product) =>
        product.buyLimit.type == ShopItemBuyLimit.Type.WORLD ? OfAccount(player) : OfCharacter(player);

    public static PurchaseLedger OfCharacter(Player player) => player.State<CharacterPurchases>().Ledger;

    public static PurchaseLedger OfAccount(Player player) => player.Character.Account.State<AccountPurchases>().Ledger;

    /// <summary>A copy; for a product that was not bought in this period, one that counts none.</summary>
    public TShopProductReceipt ReceiptOf(PracticeServer server, ResourceShopProduct product)
    {
        var kept = Receipts.Find(receipt => receipt.product_id == product.id && receipt.limited_at > server.Now);
        return new()
        {
            product_id = product.id,
            buy_count = kept?.buy_count ?? 0,
            buylimit_count = product.buyLimit.MaxInPeriod,
            limited_at = kept?.limited_at ?? EndOfPeriod(server.Calendar, product.buyLimit),
        };
    }

    public void Add(PracticeServer server, ResourceShopProduct product, int count)
    {
        var receipt = ReceiptOf(server, product);
        receipt.buy_count += count;
        Receipts.RemoveAll(old => old.product_id == product.id || old.limited_at <= server.Now);
        Receipts.Add(receipt);
    }

    static long EndOfPeriod(Calendar calendar, ShopItemBuyLimit limit) => limit.resetType switch
    {
        ShopItemBuyLimit.ResetType.DAILY => (long)calendar.EndOf(Period.Day),
        ShopItemBuyLimit.ResetType.WEEKLY => (long)calendar.EndOf(Period.Week),
        ShopItemBuyLimit.ResetType.MONTHLY => (long)calendar.EndOf(Period.Month),
        ShopItemBuyLimit.ResetType.DAY =>
            (long)calendar.StartOf(Period.Day) + Math.Max(1, limit.resetDay) * TimeSpan.SecondsPerDay,
        _ => Never,
    };

    sealed class CharacterPurchases() : CharacterState("purchases")
    {
        public PurchaseLedger Ledger { get; } = new();
    }

    sealed class AccountPurchases() : AccountState("purchases")
    {
        public PurchaseLedger Ledger { get; } = new();
    }
}

namespace Orvane;

// How many of each product were bought in its current period. The server says when that period ends.
public sealed partial class ItemManager
{
    const long PeriodOver = -1;

    public readonly Dictionary<long, TShopProductReceipt> TShopReceipts = [];
    public readonly Dictionary<long, TClanShopLimitProduct> TClanShopReceipts = [];

    /// <summary>Whether the receipts have been loaded since the catalogue was built.</summary>
    public bool HasReceipts { get; private set; }

    public static void RefreshShopReceipt(TShopProductReceipt? receipt)
    {
        if (receipt == null || !GameTime.Get().IsBeforeNow(receipt.limited_at))
            return;
        receipt.buy_count = 0;
        receipt.limited_at = PeriodOver;
    }

    /// <param name="onSuccess">Not run when nothing is sent, or when its screen has gone.</param>
    /// <param name="enableAutoReset">Asks even if the list is known.</param>
    public void RequestTShopReceipts(Action? onSuccess, bool enableAutoReset, Action? onFailed = null)
    {
        if (!enableAutoReset && HasReceipts)
            return;
        this.Ask(new ShopProductReceipts(), reply =>
        {
            HasReceipts = true;
            TShopReceipts.Clear();
            reply.receipts.ForEach(UpdateShopReceipts);
            RunIfOwnerExists(onSuccess);
        }, AskOptions.NoOverlay, onFailed);
    }

    public void RequestTClanShopReceipts(Action? onSuccess) => this.Ask(new GetMyClanShopInfo(), reply =>
    {
        TClanShopReceipts.Clear();
        foreach (var record in reply.limit_products)
            TClanShopReceipts[record.product_id] = record;
        RefreshTClanShopReceipts();
        RunIfOwnerExists(onSuccess);
    }, AskOptions.NoOverlay);

    public bool TryGetShopReceipt(long productId, out TShopProductReceipt? receipt)
    {
        receipt = TShopReceipts.GetValueOrDefault(productId);
        RefreshShopReceipt(receipt);
        return receipt != null;
    }

    public void UpdateShopReceipts(TShopProductReceipt receipt)
    {
        RefreshShopReceipt(receipt);
        TShopReceipts[receipt.product_id] = receipt;
    }

    public void RefreshTShopReceipts()
    {
        foreach (var receipt in TShopReceipts.Values)
            RefreshShopReceipt(receipt);
    }

    public void RefreshTClanShopReceipts()
    {
        foreach (var record in TClanShopReceipts.Values.Where(static record => GameTime.Get().IsBeforeNow(record.limited_at)))
            record.buy_count = 0;
    }

    /// <summary>The receipt as it is stored; one whose period has ended counts as none.</summary>
    public TShopProductReceipt? GetShopItemLimit(long shopItemID, bool ignoreLimitedAt = false) =>
        TShopReceipts.TryGetValue(shopItemID, out var receipt)
        && (ignoreLimitedAt || GameTime.Get().IsAfterNow(receipt.limited_at))
            ? receipt
            : null;

    internal static void RunIfOwnerExists(Action? action)
    {
        if (IsAwaited(action))
            action?.Invoke();
    }

    /// <summary>False for the method of a screen or cell that has gone.</summary>
    internal static bool IsAwaited(Delegate? handler) => handler?.Target is not IDestroyable { IsDestroyed: true };
}

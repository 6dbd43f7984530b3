using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>
/// Lets a feature have its say in every <see cref="Purchase"/> that has passed the shop's own checks, before anything is paid.
/// The method takes the purchase, and may refuse it, add to its exchange, or have something done after it.
/// </summary>
sealed class OnPurchaseAttribute() : HookAttribute(typeof(Purchase));

/// <summary>One player buying so many of one product: checks, price, delivery and the count against its limit.</summary>
sealed class Purchase(Player player, ResourceShopProduct product, int count)
{
    readonly List<Action> afterwards = [];
    int refusal = SUCCESS;

    public Player Player => player;

    public ResourceShopProduct Product => product;

    public int Count => count;

    /// <summary>Takes further costs and gains.</summary>
    public Exchange Exchange { get; } = new Exchange(player).For(PointCause.Of(product));

    /// <summary>Where the purchase is counted.</summary>
    public PurchaseLedger Ledger { get; init; } = PurchaseLedger.Of(player, product);

    /// <summary>Of the mail that brings it.</summary>
    public MailType MailType { get; init; } =
        product.payment.type == PaymentInfo.Type.FRIENDSHIP_POINT
            ? MailType.BUY_BM_SHOP_ITEM_BY_FRIENDSHIP_POINT
            : MailType.BUY_BM_SHOP_ITEM;

    /// <summary>For all of them. Steps go on from what was bought in this period.</summary>
    public long Price => product.payment.GetTotal(Receipt.buy_count, count);

    public TShopProductReceipt Receipt => Ledger.ReceiptOf(player.Server, product);

    /// <summary>What was given, boxes opened. The silver that comes with it is no result.</summary>
    public IEnumerable<TBuyShopResultItem> Results => Exchange.Received
        .Where(item => item.data_id != ItemIDs.SILVER)
        .Select(item => new TBuyShopResultItem { data_id = item.data_id, count = item.count });

    /// <summary>The first refusal holds; a success is none.</summary>
    public void Refuse(int status) => refusal = refusal == SUCCESS && !IsSuccess(status) ? status : refusal;

    /// <summary>Refuses to sell more than are left.</summary>
    public void RefuseAbove(int left) =>
        Refuse(left < 1 ? ALREADY_OVER_BUY_MAX_COUNT : left < count ? OVER_BUY_LIMIT_COUNT : SUCCESS);

    /// <summary>Runs if the purchase succeeds.</summary>
    public void Then(Action action) => afterwards.Add(action);

    /// <returns><c>SUCCESS</c>, or the refusal; then nothing has changed.</returns>
    public int Commit()
    {
        Refuse(Check());
        RefuseAbove(Receipt.buylimit_count - Receipt.buy_count);
        foreach (var hook in Hook.MarkedWith<OnPurchaseAttribute>().TakeWhile(_ => refusal == SUCCESS))
        {
            if (!hook.Run(player.Server, this))
                Refuse(FAILED);
        }
        if (refusal == SUCCESS)
            Refuse(PayAndDeliver());
        if (refusal != SUCCESS)
            return refusal;

        Ledger.Add(player.Server, product, count);
        afterwards.ForEach(action => action());
        player.Report(new Bought(product.id, count));
        return SUCCESS;
    }

    int Check()
    {
        if (product.ContainsTag(ResourceTag.NOT_FOR_SALE) || product.payment.GetCount() < 0)
            return NOT_BUYABLE;
        if (!ShopRule.IsValidOrder(product, count))
            return BAD_REQUEST;
        if (ShopRule.CheckOnSale(player, product) is var status and not SUCCESS)
            return status;
        return player.Character.Public.level < product.buyLevel ? INVALID_BUY_LEVEL : SUCCESS;
    }

    int PayAndDeliver()
    {
        if (product.payment.ItemID is not { } money)
            return NOT_BUYABLE;
        Exchange.Pay(money, Price, product.payment.Shortage);
        if (!product.ContainsTag(ResourceTag.NONE_MAILBOX))
            Exchange.MailAll(MailType, "Mail_Purchase", but: ItemIDs.SILVER);
        return Exchange.Give(product.addItems, times: count).Commit();
    }
}

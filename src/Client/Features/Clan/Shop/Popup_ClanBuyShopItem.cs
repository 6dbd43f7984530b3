/*
 * Lets the player choose a count and buys that many of a product. Initialize sets the bounds of
 * the stepper from the receipts, Refresh shows the price for the current count, and BuyItem sends
 * it. The receipts are fetched again before the popup closes, so the callback finds the new
 * counts.
 */
namespace Orvane;

/// <summary>Buys some of a supplied product with clan coins. A price with steps rises within one purchase too.</summary>
[Unused]
public sealed class Popup_ClanBuyShopItem : ClanPopup
{
    readonly Image imgItem = null!;
    readonly Label txtItemName = null!, txtBuyableCount = null!;
    readonly AmountLine txtOwnClanCoin = null!, txtTotalPrice = null!;
    readonly CountStepper stepper = null!;
    readonly Button btBuy = null!;
    ResourceShopProduct? _resShopItem;
    Action? _onSuccess;

    /// <summary>
    /// Null when there is no receipt for the product. Total then counts from 0 bought, and
    /// Initialize takes maxBuyCount as what is left. Needs _resShopItem to be set, as Total does.
    /// </summary>
    TClanShopLimitProduct? Limit => ItemManager.Get().TClanShopReceipts.GetValueOrDefault(_resShopItem!.id);

    /// <summary>
    /// The pieces bought earlier are passed as the starting point: with 2 bought and 3 chosen, the
    /// price is that of 3 pieces following the first 2.
    /// </summary>
    long Total => _resShopItem!.payment.GetTotal(Limit?.buy_count ?? 0, stepper.Count);

    public void Initialize(ResourceShopProduct resShopItem, Action? onSuccess)
    {
        _resShopItem = resShopItem;
        _onSuccess = onSuccess;
        // With a limit of 5 and 3 bought, 2 are left, and a maxBuyCount of 10 does not raise that.
        int left = Limit is { } limit ? limit.buylimit_count - limit.buy_count : resShopItem.maxBuyCount;
        stepper.Initialize(1, Math.Min(left, resShopItem.maxBuyCount));
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    public override void Refresh()
    {
        if (_resShopItem is not { } product)
            return;
        imgItem.Sprite = GlobalData.Get().ValidateSprite(product.sprite?.Get());
        txtItemName.Text = product.name;
        txtBuyableCount.Text = "Buy_Clan_Shop_Item_Limit_F".L(stepper.Max);
        // A negative amount is shown as 0, while the comparison for the price uses it unchanged.
        txtOwnClanCoin.Show(Math.Max(product.payment.GetMyCount(), 0));
        txtTotalPrice.Show(Total, isShort: product.payment.GetMyCount() < Total);
        btBuy.Interactable = stepper.Count > 0;
    }

    public void OnIncreaseCount() => stepper.Add(1);

    public void OnDecreaseCount() => stepper.Add(-1);

    public void BuyItem()
    {
        if (_resShopItem is not { } product || stepper.Count < 1)
            return;
        if (product.payment.GetMyCount() < Total)
        {
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_CLAN_MONEY);
            return;
        }
        Ask(new ClanBuyShopItem { shop_data_id = (int)product.id, buy_count = stepper.Count },
            _ => ItemManager.Get().RequestTClanShopReceipts(() => CloseAfter(_onSuccess)), AskOptions.OneAtATime);
    }
}

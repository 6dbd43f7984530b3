namespace Orvane;

/// <summary>A product's price button, and above it the price before the discount: together they fit a narrow cell.</summary>
public sealed class PriceTag : Component
{
    public readonly CostButton button = null!;
    public Action? click;

    readonly SceneObject discount = null!;
    readonly Label txtBefore = null!, txtPercent = null!;

    /// <summary>Shows what the next one costs, or that none can be bought.</summary>
    /// <param name="caption">Says on the button what it buys.</param>
    public void Show(ShopItemData entry, string? caption = null)
    {
        var payment = entry.resShopItem.payment;
        var info = entry.GetLimitInfo();
        long price = payment.GetTotal(info.havingCount, 1);
        bool isOpen = info.state == ShopItemData.State.CAN_BUY;
        button.SetCostButton(payment, info.state, info.havingCount);
        if (price == 0)
            button.SetCost("Button_Price_Free".L());
        else if (isOpen)
            button.SetPrice(payment, price);
        if (!isOpen)
            button.SetName((info.isLevelLimit ? "Popup_CashShop_Locked" : "Popup_CashShop_SoldOut").L()).SetShowName(true);
        else if (caption != null)
            button.SetName(caption).SetShowName(true);

        long? before = payment.GetOriginalTotal(info.havingCount, 1);
        discount.SetActive(isOpen && before > price);
        txtBefore.Text = before?.ToMoneyNum() ?? "";
        txtPercent.Text = $"−{payment.GetDiscountPercent(payment.HasSteps ? info.havingCount : 0)}%";
    }

    /// <summary>Shows the price of a banner's product. It hides for one that is unknown.</summary>
    public void Show(BannerInfo? banner, string? caption = null)
    {
        SetActive(banner?.ResShopItem != null);
        if (banner?.ResShopItem is { } product)
            Show(Popup_CashShop.GetShopItemData(product.id) ?? new ShopItemData(product), caption);
    }

    protected override void OnCreated()
    {
        var caption = button.Object.Get<Label>("txtText")!;
        caption.Lines = 1;
        caption.MayCut = true;
    }

    void OnBuy() => click?.Invoke();
}

/*
 * Lets the player choose a number of tickets and buys them from the shop. Initialize looks up the
 * ticket and its product, refuses if either is missing or the player already holds the maximum,
 * and then requests the receipts that today's count rests on. Refresh recomputes count, price and
 * buttons from the fields, and runs after a step, a player or bag update or a shop refresh. OnOK
 * asks for confirmation before the purchase is sent and the popup closes.
 */
namespace Orvane;

/// <summary>Sells entry tickets for rubies, up to a number each day.</summary>
public sealed class Popup_BuyTicket : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly Image imgTicketIcon = null!;
    readonly Label txtCount = null!, txtTip = null!, txtRemain = null!;
    readonly AmountLine txtTotalMoney = null!, txtTotalPrice = null!;
    readonly Button btBuy = null!, btMinus = null!, btPlus = null!;
    ResourceItem? resTicket;
    ResourceShopProduct? resShopTicketProxy;
    ItemManager.HandleResultBuyShopProduct? buyCallBack;
    ItemManager? shop;
    int count;
    bool stepPrice;
    long totalPrice;

    int Bought => ItemManager.Get().GetShopItemLimit(resShopTicketProxy?.id ?? 0)?.buy_count ?? 0;

    /// <summary>
    /// Zero without a product, and never negative, even if more have been bought than the limit
    /// allows.
    /// </summary>
    int LeftToday => Math.Max(0, (resShopTicketProxy?.maxBuyCount ?? 0) - Bought);

    int Held => MyPlayer.Get().CountHeld(resTicket?.id ?? 0, ItemIDs.CABINET_BAG);

    /// <param name="callback">Gets the status of the purchase.</param>
    public static void Show(long ticketID, long productID, bool stepPrice, Action<int>? callback = null) =>
        Shell.ShowPopup<Popup_BuyTicket>()
            .Initialize(ticketID, productID, stepPrice, 0, (status, _, _) => callback?.Invoke(status));

    /// <param name="buyType">Has no effect.</param>
    public void Initialize(
        long ticket, long ticketProxy, bool stepPrice, int buyType, ItemManager.HandleResultBuyShopProduct? callback)
    {
        resTicket = ResourceItem.Get(ticket);
        resShopTicketProxy = ResourceShopProduct.Get(ticketProxy);
        this.stepPrice = stepPrice;
        buyCallBack = callback;
        if (resTicket == null || resShopTicketProxy == null)
        {
            Refuse(StatusCode.L(StatusCode.NOT_FOUND_ITEM));
            return;
        }
        if (Held >= resTicket.maxCount)
        {
            Refuse("Alert_CanNotBuyTicket_Full".L());
            return;
        }

        header.SetHeaderText("UI_Title_BuyTicket_F".L(resTicket.name));
        imgTicketIcon.Sprite = resTicket.sprite.Get();
        count = 1;
        // The count must be set before this, as Refresh runs once the receipts are there. Without
        // them the day's purchases are unknown, so a failed request closes the popup.
        ItemManager.Get().RequestTShopReceipts(Refresh, enableAutoReset: true, onFailed: Hide);
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED, GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public override void Refresh()
    {
        // Events can arrive before Initialize has found the ticket and product, or after it has
        // refused.
        if (MyPlayer.Get() is not { } player || resTicket == null || resShopTicketProxy is not { } product)
            return;
        long rubies = player.GetCurrency(Currency.RUBY);
        // Purchases counted since the last draw can lower the limit below the chosen count; with
        // nothing left the count becomes 0, which also disables buying.
        count = Math.Min(count, LeftToday);
        // A stepped price depends on how many were bought today, so the total starts from there. A
        // flat price of 50 for 3 tickets gives 150, multiplied as long to avoid overflow.
        totalPrice = stepPrice ? product.payment.GetTotal(Bought, count) : (long)product.payment.GetCount() * count;

        btBuy.Interactable =
            ItemManager.Get().HasReceipts && count > 0 && rubies >= totalPrice && Held + count <= resTicket.maxCount;
        Stepping.Offer(btMinus, count > 0, btPlus, count < LeftToday);
        txtCount.Text = count.ToMoneyNum();
        txtTip.Text = "BuyTicketTip_Limit".L(product.maxBuyCount);
        txtRemain.Text = "BuyTicketTip_Today".L(Bought, product.maxBuyCount);
        txtTotalMoney.Show(rubies, isShort: rubies < totalPrice);
        txtTotalPrice.Show(totalPrice);
    }

    public void OnMinus() => SetCount(count - 1);

    public void OnPlus() => AddCount();

    /// <returns>Whether the day's limit left room for one more.</returns>
    public bool AddCount() => SetCount(count + 1);

    public void OnCountAll() => SetCount(LeftToday);

    public override void OnOK()
    {
        PlayClick();
        // Kept apart from the field, because a Refresh may lower count while the question is open,
        // and the purchase must match the number that was confirmed.
        int asked = count;
        Shell.ShowQuestionOnTop("Scene_Shop_BuyItem_Count".L(resTicket?.name ?? "", asked), Buy)
            .SetButtonType(Popup_Alert.Type.BUY_CANCEL)
            .SetPrice(Currency.RUBY, totalPrice);

        void Buy()
        {
            ItemManager.Get().BuyShopItem(resShopTicketProxy, asked, buyCallBack);
            Hide();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The manager is remembered so that OnDestroyed unsubscribes from the same object,
        // whatever Get returns by then.
        shop = ItemManager.Get();
        shop.OnRefresh += Refresh;
    }

    protected override void OnDestroyed()
    {
        shop?.OnRefresh -= Refresh;
        base.OnDestroyed();
    }

    bool SetCount(int wanted)
    {
        // A number out of range is rejected, not clamped: the count stays as it was and the caller
        // learns of it through false.
        if (wanted < 0 || wanted > LeftToday)
            return false;
        count = wanted;
        Refresh();
        return true;
    }

    void Refuse(string reason)
    {
        Hide();
        Shell.ShowAlert(Popup_Alert.Type.OK, reason);
    }
}

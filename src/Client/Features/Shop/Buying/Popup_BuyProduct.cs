/*
 * Presents one product, lets the player set a count, and shows the limit and price that go with
 * it. Initialize must accept an entry first, since Product and Payment read through _shopItemData;
 * RefreshInfo then fills the fixed parts and RefreshLimit sets up the stepper. RefreshPricePanel
 * works out the totals from the stepper's count and the number already bought, and runs on player
 * and bag events. When a RUBY_STEP price lacks its receipts, RequestPrice loads them and
 * OnReceipts sets the limit again.
 */
using static Orvane.PaymentInfo.Type;

namespace Orvane;

/// <summary>Shows a product with its contents and its price for the count that the player chooses, and buys it.</summary>
public sealed partial class Popup_BuyProduct : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly Image img_Item = null!, img_Price = null!, img_MyMoney = null!;
    readonly Label txt_ItemName = null!, txt_ItemDesc = null!, txt_LimitCount = null!, mileageText = null!;
    readonly Label txt_Before = null!, txt_Price = null!, txt_MyMoney = null!, txt_NeedsCurrency = null!, txt_HasCurrency = null!;
    readonly ProductContents list = null!;
    readonly CountStepper stepper = null!;
    readonly SceneObject mileage = null!, inGameMoneyPanel = null!, caution1By1Panel = null!, txt_ClanInfo = null!;
    readonly SceneObject links = null!, panelBefore = null!;
    readonly Button bt_OK = null!, bt_Percentage = null!, bt_PayBack = null!;
    readonly CostButton cashBuyButton = null!;
    ShopItemData? _shopItemData;
    ItemManager.HandleResultBuyShopProduct? _onResult;
    string _address = "";

    /// <summary>
    /// Throws until Initialize has accepted an entry, so code that can run earlier must test
    /// _shopItemData itself.
    /// </summary>
    ResourceShopProduct Product => _shopItemData!.resShopItem;

    PaymentInfo Payment => Product.payment;

    /// <summary>A price with steps is not known until it is known how many were bought. The clan shop knows that of its goods.</summary>
    bool IsPriceKnown => Payment.type != RUBY_STEP || ItemManager.Get().HasReceipts;

    public void Initialize(ShopItemData? data, ItemManager.HandleResultBuyShopProduct? onResult, bool isCashShop)
    {
        if (data == null || data.resShopItem.ContainsTag(ResourceTag.NOT_FOR_SALE))
        {
            Shell.HandleCommonStatus(data == null ? StatusCode.NOT_FOUND_ITEM : StatusCode.CANNOT_SELL);
            Hide();
            return;
        }

        _shopItemData = data;
        _onResult = onResult;
        header.SetPremium(isCashShop);
        if (Payment.type == BEAUTY_COUPON)
        {
            header.SetHeaderText("Popup_BuyCashItem_Case_Use_Title".L());
            txt_HasCurrency.Text = "Popup_BuyCashItem_Case_Use_Has".L();
            txt_NeedsCurrency.Text = "Popup_BuyCashItem_Case_Use_Needs".L();
        }
        RefreshInfo();
        if (!IsPriceKnown)
            RequestPrice();
    }

    public bool IsOffPercentage() => Payment.type is CLAN_CAPITAL or CLAN_GOLD or CLAN_GOLD_STEP;

    public void OnGatchaRatioInfo()
    {
        PlayClick();
        if (_address != "")
            PlatformManager.Get().ShowWeb("Webview_Title_Probability".L(), _address);
    }

    public void OnPayBackDetail()
    {
        PlayClick();
        PlatformManager.Get().ShowWeb("", "Url_ShopItemRefundInfo".LRaw());
    }

    public void OnClickHelp() => Popup_BuyCashItemInfo.Show(_shopItemData);

    // Left empty: this dialog plays no sound and fires no event when it opens.
    protected override void OnFirstActivate() { }

    void RefreshInfo()
    {
        img_Item.Sprite = GlobalData.Get().ValidateSprite(Product.sprite?.Get());
        txt_ItemName.Text = Product.name;
        txt_ItemDesc.Text = string.IsNullOrEmpty(Product.desc) ? Product.name : Product.desc;
        long silver = ShopRule.GetSilverBonus(Product);
        mileage.SetActive(silver > 0);
        mileageText.Text = "Get_Silver".L(silver.ToMoneyNum());
        list.Show(Product);

        _address = Product.GetOddsAddress();
        bt_Percentage.SetActive(_address != "" && !IsOffPercentage());
        bt_PayBack.SetActive(!string.IsNullOrEmpty("Url_ShopItemRefundInfo".LRaw()));
        // Reads the active flags of both buttons, so it has to follow the lines that set them.
        links.SetActive(bt_Percentage.Object.ActiveSelf || bt_PayBack.Object.ActiveSelf);
        caution1By1Panel.SetActive(Product.maxBuyCount == 1);
        RefreshLimit(count: 1);
    }

    void RequestPrice()
    {
        // OK is turned off for the request, since the total depends on the receipts; if loading
        // fails, the dialog closes.
        bt_OK.Interactable = false;
        ItemManager.Get().RequestTShopReceipts(OnReceipts, enableAutoReset: true, onFailed: Hide);
    }

    void OnReceipts()
    {
        Shell.GetPopup<Popup_CashShop>()?.RefreshBase();
        // Starts from the count the player had chosen, while the maximum follows the fresh
        // receipts.
        RefreshLimit(stepper.Count);
    }

    void RefreshLimit(int count)
    {
        var entry = _shopItemData!;
        var info = entry.GetLimitInfo();
        // Timed offers carry their own count, so they are limited even when buyLimit is NONE.
        bool isCounted = entry.IsTimedOffer || Product.buyLimit.type != ShopItemBuyLimit.Type.NONE;
        txt_LimitCount.SetActive(isCounted && (info.isLimited || info.isResetType));
        txt_LimitCount.Text = entry.IsTimedOffer
            ? "Popup_BuyCashItem_Limit_F".L(info.havingCount, info.limitCount)
            : entry.GetLimitText(info);

        int left = isCounted ? info.limitCount - info.havingCount : int.MaxValue;
        // With 3 of 5 bought and a maxBuyCount of 10, left is 2 and so is the stepper's maximum.
        // Sold out gives 0, which is raised to 1; uncounted goods get maxBuyCount itself. That
        // must be at least 1, or Math.Clamp throws.
        stepper.Initialize(count, Math.Clamp(left, 1, Product.maxBuyCount));
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED, GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    void RefreshPricePanel()
    {
        // These events can arrive before Initialize has set an entry.
        if (_shopItemData == null)
            return;
        var info = _shopItemData.GetLimitInfo();
        bool isInGame = inGameMoneyPanel.SetActiveReturn(Payment.type != NONE);
        bt_OK.SetActive(isInGame);
        cashBuyButton.SetActive(!isInGame);
        txt_ClanInfo.SetActive(!isInGame && Product.clanAddItems.Count > 0);
        if (!isInGame)
        {
            // Without an in-game currency the cash button takes over, so none of the totals below
            // apply.
            cashBuyButton.SetCostButton(Payment, info.state, info.havingCount, showBuyButtonTitle: true);
            return;
        }

        // The step is how many were bought before. CLAN_GOLD_STEP takes it from the limit info;
        // other payments take it from the stored receipt, where a missing or ended one counts as
        // 0.
        int step = Payment.type == CLAN_GOLD_STEP
            ? info.havingCount
            : ItemManager.Get().GetShopItemLimit(Product.id)?.buy_count ?? 0;
        long total = Payment.GetTotal(step, stepper.Count);
        long held = Payment.GetMyCount();
        long? before = Payment.GetOriginalTotal(step, stepper.Count);
        panelBefore.SetActive(before != null);
        txt_Before.Text = before?.ToMoneyNum() ?? "";
        txt_Price.Text = total.ToMoneyNum();
        txt_MyMoney.Text = Math.Max(held, 0).ToMoneyNum();
        // Compares the real holding, not the shown one that is raised to 0. Being short only
        // changes the ink: the button depends on the limit and level state, and CheckPayable tests
        // the payment on OK.
        txt_MyMoney.Ink = held < total ? "bad" : "text";
        img_Price.Sprite = Payment.GetSprite();
        img_MyMoney.Sprite = img_Price.Sprite;
        bt_OK.Interactable = info.state == ShopItemData.State.CAN_BUY;
        bt_OK.Text = (!bt_OK.Interactable ? "Cannot_buy"
            : Payment.type == BEAUTY_COUPON ? "Popup_BuyCashItem_Case_Use_Button"
            : "Popup_BuyItem_OK").L();
    }
}

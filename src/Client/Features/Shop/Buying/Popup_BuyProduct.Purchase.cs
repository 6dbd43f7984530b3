/*
 * Carries a purchase from the OK click to its aftermath. OnClickOk validates the order, then loads
 * a missing price, buys a timed offer at once, or asks through Confirm before sending a clan or
 * ordinary purchase. Each kind has its own result handler. While isBought is set or the question
 * is open, OnClickOk ignores clicks. Answer passes a result to the opener's callback, provided
 * that its owner still exists.
 */
using static Orvane.PaymentInfo.Type;
using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// From the question to what follows the purchase.
public sealed partial class Popup_BuyProduct
{
    Popup_Alert? question;

    /// <summary>It stays on the screen during a pet's summoning, and must not sell again.</summary>
    bool isBought;

    public void OnClickOk()
    {
        if (isBought || question is { IsOpen: true } || _shopItemData is not { } entry)
            return;
        PlayClick();
        int count = stepper.Count;
        // CheckPayable runs only for a valid count; an invalid one becomes BAD_REQUEST and ends in
        // the shared status handling.
        int status = ShopRule.IsValidOrder(Product, count) ? Payment.CheckPayable() : StatusCode.BAD_REQUEST;
        if (!StatusCode.IsSuccess(status))
        {
            Shell.HandleCommonStatus(status);
        }
        else if (!IsPriceKnown)
        {
            // Only loads the receipts; the player has to press OK again once the price is known.
            RequestPrice();
        }
        else if (entry.IsTimedOffer)
        {
            ItemManager.Get().BuyTimeShopItem(entry, count, HandleBuyTimeShopItemResult);
        }
        else if (Payment.type is CLAN_GOLD or CLAN_GOLD_STEP)
        {
            Confirm((count == 1 ? "Shop_Alert_Buy_Confirm_F" : "Shop_Alert_Buy_Confirm_Count_F").L(Product.name, count),
                () => ItemManager.Get().BuyClanShopItem(entry, count, HandleBuyClanShopItemResult));
        }
        else
        {
            Confirm((Product.ContainsTag(ResourceTag.NONE_MAILBOX) ? "Shop_Alert_Buy_NoneMailBox" : "Shop_Alert_Buy_MailBox").L(),
                () => ItemManager.Get().BuyShopItem(entry, count, HandleBuyShopItemResult));
        }
    }

    public void HandleBuyShopItemResult(int status, ResourceShopProduct? resShop, IReadOnlyList<TBuyShopResultItem> resultItems)
    {
        if (!StatusCode.IsSuccess(status))
            return;
        isBought = true;
        Shell.PlaySE(Payment.type is RUBY_STEP or RUBY or SAPPHIRE ? "sfx_ui_buy_ruby" : "sfx_ui_buy_coin");
        if (Product.ContainsTag(ResourceTag.SHOW_RESULT_SUMMON_PET) && Product.mainItem is { } box && ItemRule.IsGacha(box)
            && resultItems.Count > 0)
        {
            ShowSummoning(box, resultItems);
            return;
        }

        ShowDelivery();
        // A limited product's receipts are reloaded before the opener is told, so that the counts
        // are fresh by then; a failed reload still reports.
        if (Product.buyLimit.type != ShopItemBuyLimit.Type.NONE)
            ItemManager.Get().RequestTShopReceipts(Report, enableAutoReset: true, onFailed: Report);
        else
            Report();
        Hide();

        // Capturing the arguments makes the delegate's target a closure rather than this popup, so
        // RunIfOwnerExists still runs it after Hide.
        void Report() => Answer(status, resShop, resultItems);
    }

    public void HandleBuyTimeShopItemResult(int status)
    {
        if (StatusCode.IsSuccess(status))
            Hide();
    }

    void HandleBuyClanShopItemResult(int status) => CloseAfter(() => Answer(status, null, []));

    void Answer(int status, ResourceShopProduct? product, IReadOnlyList<TBuyShopResultItem> resultItems)
    {
        if (ItemManager.IsAwaited(_onResult))
            _onResult?.Invoke(status, product, resultItems);
    }

    void Confirm(string text, Action onOK) => question = Shell.ShowPopup<Popup_Alert>()
        .SetBMHeader()
        .SetButtonType(Popup_Alert.Type.OK_CANCEL)
        .SetDeed("UI_Buy")
        .SetDesc(text)
        .SetButtonCallback(BtOK, onOK);

    void ShowDelivery()
    {
        // Mailbox goods only need the mailbox refreshed. For the others, just the packs with a
        // lifetime are listed, and without such packs no result popup opens.
        if (!Product.ContainsTag(ResourceTag.NONE_MAILBOX))
            MyPlayer.Get()?.RequestMailBoxUpdate();
        else if (Product.addItems.Where(static pack => pack.Lifetime != null).ToList() is { Count: > 0 } timed)
            Shell.ShowPopup<Popup_Alert_ShopResult>()
                .Initialize(timed, "Shop_Alert_Result_NoneMailBox_F".L(Product.name), isBM: true);
    }

    void ShowSummoning(ResourceItem box, IReadOnlyList<TBuyShopResultItem> resultItems)
    {
        // One entry for each pet, not for each result: two of one pet and five coins give two
        // entries.
        var pets = resultItems.Where(static item => ResourceItem.Get(item.data_id) is { type: ResourceItemType.PET })
            .SelectMany(static item => Enumerable.Repeat(ToNetwork.GetFakeTPet(item.data_id), (int)item.count));
        Shell.SetDelayMessage(true);
        Result.Get_PetSummon()?.Play(
            new Result_PetSummon.Data { gachaID = box.id, tpets = [.. pets], playShake = true, onClick = Finish });

        void Finish()
        {
            Shell.GetPopup<Popup_CashShop>()?.RefreshBase();
            // The popup may be gone by the time the player clicks, hence OrNull.
            this.OrNull()?.Hide();
        }
    }
}

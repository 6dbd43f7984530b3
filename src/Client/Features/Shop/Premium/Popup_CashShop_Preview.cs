/*
 * Shows the player's figure in what is being tried on and, on beauty tabs, the buttons that buy a
 * look by coupon or ruby. _buyBasket holds the tried products; adding, removing and toggling go
 * through RefreshPreview, which dresses the figure from the basket and rebuilds the thumbnails.
 * Events then let the product cells update their marks. The window must call Show first, because
 * it sets shop, from which the current tab is read.
 */
using System.Collections;
using static Orvane.PaymentInfo.Type;

namespace Orvane;

/// <summary>The player's figure in the things that are tried on, and the barber's offer.</summary>
public sealed class Popup_CashShop_Preview : Component
{
    const int PleasedAction = 10, AnnoyedAction = 11;
    const float BalloonSeconds = 1;

    /// <summary>
    /// The types that get a thumbnail, in this order. Hair, head and colours are not among them, so
    /// trying only those leaves the hint visible.
    /// </summary>
    static readonly ResourceItemType[] CostumeTypes =
    [
        ResourceItemType.AVATAR_HAT, ResourceItemType.AVATAR_WEAPON, ResourceItemType.AVATAR_SHIELD,
        ResourceItemType.AVATAR_SHIRT, ResourceItemType.AVATAR_FACE_DECORATION, ResourceItemType.AVATAR_CAPE,
    ];

    readonly CharacterFigure playerPreview = null!;
    readonly List<Sprite> sprites_Bg = [];
    readonly SceneObject avatarPanel = null!, beautyPanel = null!, beautyButtons = null!, txtHint = null!;
    readonly SceneObject panelTextBalloon = null!;
    readonly ObjectPoolManager slots = null!;
    readonly Button btnAd = null!, btnUnequip = null!, btnResetAvatarInPreview = null!;
    readonly Image imgAd = null!;
    readonly CostButton btnBeautyTicket = null!, btnBeautyCash = null!;
    readonly FittingBasket _buyBasket = new();
    Popup_CashShop shop = null!;
    /// <summary>
    /// The offer of the current beauty category, set by RefreshBeauty. Its banners are the ways to
    /// pay, and FindBanner picks one by payment type.
    /// </summary>
    ResourceShopProduct? beautyBanner;
    Routine? balloon;
    /// <summary>
    /// While true, the figure is dressed without the player's own equipment.
    /// </summary>
    bool _unequiped = true;
    int _bgIdx;

    bool IsBeauty => Popup_CashShop.IsBeautyCategory(shop.CurrentMain);

    public static bool IsBeautyButtonOn(int mainIndex, int subIndex) =>
        Popup_CashShop.IsBeautyCategory(mainIndex) && GameData.SHOP is { } settings
        && (subIndex == settings.SHOP_BEAUTY_HAIR_PREMIUM_INDEX || subIndex == settings.SHOP_BEAUTY_HEAD_PREMIUM_INDEX
            || settings.SHOP_BEAUTY_HAIR_COLOR_PREMIUM_INDEX_LIST.Contains(subIndex));

    /// <param name="isArrival">The player comes from a tab of another kind, so the fitting starts over.</param>
    public void Show(Popup_CashShop window, bool isArrival)
    {
        shop = window;
        if (isArrival)
        {
            // A beauty tab starts without the equipment, a costume tab with it.
            _unequiped = IsBeauty;
            playerPreview.FaceFront();
        }
        avatarPanel.SetActive(!IsBeauty);
        btnUnequip.SetActive(!IsBeauty);
        if (beautyPanel.SetActiveReturn(IsBeauty))
            RefreshBeauty();
        RefreshPreview(clearData: isArrival);
    }

    public bool HavePreviewItem(ShopItemData? data) => _buyBasket.Holds(data);

    public void AddPreviewItem(ShopItemData data)
    {
        if (!FittingBasket.Takes(data))
            return;
        // A refusal leaves the basket as it was, but the event still goes out, with the refused
        // entry and the flag.
        if (RefusesDye())
            Changed(data, isRefused: true);
        else
            Changed(_buyBasket.Put(data));
    }

    public void RemovePreviewItem(ShopItemData data)
    {
        // Acts only if this very product is held, so another one of the same type stays on. A held
        // product has passed Takes, so its mainItem is not null.
        if (HavePreviewItem(data))
            RemovePreviewItem(data.resShopItem.mainItem!.type);
    }

    public void RemovePreviewItem(ResourceItemType slot) => Changed(_buyBasket.Remove(slot));

    /// <summary>A new look was bought, so it replaces what was tried on.</summary>
    public void ShowOff(ResourceItem? look)
    {
        playerPreview.Act(PleasedAction);
        if (look != null)
            RemovePreviewItem(look.type);
    }

    public void OnClickLeft() => Shell.Click(playerPreview.TurnLeft);

    public void OnClickRight() => Shell.Click(playerPreview.TurnRight);

    public void OnToggleUnequip() => Shell.Click(() =>
    {
        _unequiped = !_unequiped;
        // Taking the equipment off empties the basket too; putting it back on leaves the basket
        // alone.
        RefreshPreview(clearData: _unequiped);
    });

    public void OnClickUnequipAllAvatarItem() => Shell.Click(() => RefreshPreview(clearData: true));

    public void OnChangeBackground() => Shell.Click(() =>
    {
        // Wraps around: with 3 backgrounds, index 2 is followed by 0. The list must not be empty,
        // as a remainder by zero throws.
        _bgIdx = (_bgIdx + 1) % sprites_Bg.Count;
        playerPreview.imgStage.Sprite = sprites_Bg[_bgIdx];
    });

    public void OnClickOpenPlayerInfoForAavatar() => Shell.Click(static () =>
    {
        // Closes the popups first, since afterwards it would close the one opened below as well.
        Shell.HideAllPopups();
        if (MyPlayer.Get() is { } me)
            Popup_PlayerInfo.Show(me.gs_id, Popup_PlayerInfo.MainTab.AVATAR);
    });

    public void OnClickChangeBeautyByTicket() => BuyBeauty(BEAUTY_COUPON);

    public void OnClickChangeBeautyByRuby() => BuyBeauty(RUBY);

    public void OnClickBeautyAd()
    {
        // Open plays the click sound itself, so only the other branch goes through Shell.Click.
        if (beautyBanner?.banners is [var first, ..])
            shop.Open(first);
        else
            Shell.Click(SayNotFound);
    }

    /// <summary>
    /// Hides the balloon even if its routine has not reached the end, so that it is not still there
    /// on the next visit.
    /// </summary>
    protected override void OnDeactivate() => panelTextBalloon.SetActive(false);

    static void SayNotFound() => Shell.ShowCenterLabel(StatusCode.NOT_FOUND_ITEM);

    /// <summary>
    /// Redraws before the event, which also goes out after an addition. takenOff is then the
    /// product that was replaced, or null if the slot was empty.
    /// </summary>
    void Changed(ShopItemData? takenOff, bool isRefused = false)
    {
        RefreshPreview(clearData: false);
        Shell.DispatchEvent(GameEventType.REMOVED_SHOP_PREVIEW_DATA, takenOff, isRefused);
    }

    void RefreshPreview(bool clearData)
    {
        if (clearData)
            _buyBasket.Clear();
        // Dress builds new clothes, so the fitting does not alter the player's record. Without a
        // record the figure is left as it is.
        if (MyPlayer.State?.Record is { } me)
            playerPreview.Show(new TPlayer { @public = me.@public, clothes = _buyBasket.Dress(me.clothes, !_unequiped) });
        btnUnequip.Chosen = !_unequiped;
        btnResetAvatarInPreview.Interactable = !_buyBasket.IsEmpty;

        slots.Clear();
        foreach (var type in CostumeTypes)
        {
            // Each pass has its own type variable, so a thumbnail takes off its own slot when
            // clicked.
            if (_buyBasket.ItemOf(type) is { } costume)
                slots.CloneCell().Get<Thumb>()!.RefreshItem(costume).SetOnClick(_ => Shell.Click(() => RemovePreviewItem(type)));
        }
        txtHint.SetActive(slots.GetUsedCellCount() == 0);
        // Sent last, because cells answer by asking HavePreviewItem, and the basket must be empty
        // by then.
        if (clearData)
            Shell.DispatchEvent(GameEventType.REMOVED_SHOP_PREVIEW_ALL_DATA);
    }

    void RefreshBeauty()
    {
        beautyBanner = Popup_CashShop.GetCategoryData(shop.CurrentKey)
            ?.First(static entry => entry.resShopItem.uiType == ResourceShopProduct.UIType.PREVIEW_BANNER)?.resShopItem;
        imgAd.Sprite = beautyBanner?.sprite?.Get();
        btnAd.SetActive(imgAd.Sprite != null);
        if (!beautyButtons.SetActiveReturn(IsBeautyButtonOn(shop.CurrentMain, shop.CurrentSub)))
            return;

        // With 3 coupons held and 5 needed, the button reads 3/5. Without a coupon banner it shows
        // the picture of the hair colour ticket and 0/0.
        var coupon = FindBanner(BEAUTY_COUPON)?.ResShopItem!.payment;
        btnBeautyTicket.SetName("Button_Beauty_Ticket".L())
            .SetIcon(coupon?.GetSprite() ?? ResourceItem.Get(ItemIDs.BEAUTY_HAIR_COLOR_TICKET)?.sprite.Get())
            .SetCost($"{Math.Max(coupon?.GetMyCount() ?? 0, 0)}/{coupon?.GetCount() ?? 0}");
        btnBeautyCash.SetName("UI_Change".L())
            .SetPrice(Currency.RUBY, FindBanner(RUBY)?.ResShopItem!.payment.GetCount() ?? 0);
    }

    /// <summary>
    /// A banner without a product has a null payment type and does not match, so a banner found
    /// here has its ResShopItem.
    /// </summary>
    BannerInfo? FindBanner(PaymentInfo.Type paidWith) =>
        beautyBanner?.banners.FirstOrDefault(banner => banner.ResShopItem?.payment.type == paidWith);

    void BuyBeauty(PaymentInfo.Type paidWith)
    {
        // Asked first, so that a refused dye is not bought. RefusesDye shows the balloon itself,
        // which leaves just the click sound.
        if (RefusesDye())
            Shell.PlayClick();
        else if (FindBanner(paidWith) is { } banner)
            shop.Buy(Popup_CashShop.GetShopItemData(banner.shopItemID));
        else
            Shell.Click(SayNotFound);
    }

    /// <summary>A bald character refuses a hair dye with a balloon.</summary>
    bool RefusesDye()
    {
        // IsBeauty goes first: it is true only when the shop settings exist, which makes
        // GameData.SHOP! hold. The hair is read from the player's record, so trying other hair on
        // does not lift the refusal.
        if (!IsBeauty || !GameData.SHOP!.SHOP_BEAUTY_HAIR_COLOR_PREMIUM_INDEX_LIST.Contains(shop.CurrentSub)
            || MyPlayer.State?.Record.clothes?.hair?.data_id != ItemIDs.BALD_HAIR)
            return false;
        playerPreview.Act(AnnoyedAction);
        // Stops the earlier routine, which would otherwise hide the new balloon before its second
        // is over.
        balloon?.Stop();
        balloon = StartRoutine(ShowBalloon());
        return true;
    }

    IEnumerator ShowBalloon()
    {
        panelTextBalloon.SetActive(true);
        yield return Wait.Seconds(BalloonSeconds);
        panelTextBalloon.SetActive(false);
    }
}

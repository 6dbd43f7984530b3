/*
 * Extension members that turn a record's stored reference, button colour, currency or item tag
 * into a picture, by way of GlobalData or the item list.
 */
namespace Orvane;

/// <summary>The pictures and skins that records stand for.</summary>
public static class RecordPictures
{
    extension(LazyResourceSprite lazy)
    {
        public ResourceSprite? Get() => (ResourceSprite?)lazy.Load();
    }

    extension(BannerInfo banner)
    {
        public Skin? GetButtonSptite() => banner.buttonColor switch
        {
            BannerInfo.ColorType.RED => GlobalData.Get().GetButton(GlobalData.ButtonType.RED),
            BannerInfo.ColorType.LIGHT_GOLD => GlobalData.Get().GetButton(GlobalData.ButtonType.LIGHTGOLD),
            BannerInfo.ColorType.GOLD => GlobalData.Get().GetButton(GlobalData.ButtonType.GOLD),
            BannerInfo.ColorType.GRAY => GlobalData.Get().GetButton(GlobalData.ButtonType.GRAY),
            _ => null,
        };
    }

    extension(PaymentInfo payment)
    {
        // Only a payment with currency NONE looks at its item. If that gives no sprite, the
        // currency's icon is used, and failing that spriteUnknown, which may itself be null.
        public Sprite? GetSprite() => (payment.currency == Currency.NONE ? payment.resPayItem?.sprite.Get() : null)
            ?? GlobalData.Get().GetCurrencySprite(payment.currency);
    }

    extension(ItemRule)
    {
        public static Sprite? GetSpriteByTag(ResourceTag tag) =>
            ResourceManager.Get().allItems.FirstOrDefault(item => item.ContainsTag(tag))?.sprite.Get();
    }
}

/*
 * Reads a banner from XML, taking a null element as a banner with default values, and finds the
 * product it points to only when ResShopItem is asked for.
 */
namespace Orvane;

/// <summary>A promotion picture of a shop product, and what a click on it does.</summary>
public sealed class BannerInfo(TXMLElement? element)
{
    public readonly long shopItemID = element?.GetAttributeLong("ShopItemID") ?? 0;
    public readonly EventType eventType = element?.GetAttributeEnum("Event", EventType.NONE) ?? EventType.NONE;
    public readonly string? webAddress = element == null ? "" : element.GetAttributeText("WEB");
    public readonly bool useButton = element?.GetAttributeBoolean("UseButton") ?? false;
    /// <summary>
    /// Only the exact text VERTICAL turns this off, so a missing attribute or element gives true.
    /// </summary>
    public readonly bool lanscapeButton = element?.GetAttributeText("ButtonArray") != "VERTICAL";
    public readonly ColorType buttonColor = element?.GetAttributeEnum("ButtonColor", ColorType.RED) ?? ColorType.RED;

    public readonly LazyLoad<Sprite>? sprite =
        element == null ? new(null) : RecordReading.SpriteOrNull(element.GetAttributeText("ShopIcon"));

    public enum EventType
    {
        NONE,
        PAGE,
        BUY,
        WEB,
        GACHA,
    }

    public enum ColorType
    {
        RED,
        LIGHT_GOLD,
        GOLD,
        GRAY,
    }

    /// <summary>
    /// An id below 1 means no product. A found product is kept, but a null result is not
    /// remembered, so the next call searches again.
    /// </summary>
    public ResourceShopProduct? ResShopItem => shopItemID < 1 ? null : field ??= ResourceShopProduct.Get(shopItemID);
}

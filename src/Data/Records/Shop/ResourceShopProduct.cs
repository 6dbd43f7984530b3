/*
 * Builds a shop product from its XML node and answers lookups for its name, picture and tile size.
 * The constructor does the reading, and its order counts: the item lists come before the main
 * item, which in turn lends its picture when the node supplies none. Lists pass through
 * ReadUntilFault, so a faulty entry is reported and the product still gets built. The static
 * lookups search the products that ResourceManager holds.
 */
using System.Globalization;

namespace Orvane;

/// <summary>One product of the premium shop or the clan shop: what it gives, what it costs, for whom and when.</summary>
public sealed class ResourceShopProduct : ResourceBase
{
    const int MaxAtOnce = 999;
    const float UsualIconSize = 125;

    // What the buyer gets
    public readonly IReadOnlyList<PackItem> addItems, clanAddItems, totalAddItems;
    public readonly ResourceItem? mainItem;
    public readonly int referenceItem;

    // Its tile in the shop
    public readonly UIType uiType;
    /// <summary>
    /// Filled by AddCategory while the constructor runs; the initializer comes before the
    /// constructor's body, so the dictionary already exists by then.
    /// </summary>
    public readonly Dictionary<int, ShopItemCategory> categories = [];
    public readonly LazyLoad<Sprite>? sprite;
    public readonly IReadOnlyList<BannerInfo> banners;
    public readonly float iconSizeX = UsualIconSize, iconSizeY = UsualIconSize;
    public readonly string? decsDetail;
    public readonly bool visible;

    /// <summary>As the table gives it: whoever opens it has to check that it is a web address.</summary>
    public readonly string webLink;

    // Who may buy it, and when
    public readonly PaymentInfo payment;
    public readonly ShopItemBuyLimit buyLimit;
    public readonly int job, buyLevel, minClanLevel, maxBuyCount, lifeDays;
    public readonly bool? gender;
    public readonly DateTime? beginAt, endAt;

    public ResourceShopProduct(SmartXmlNode node) : base(node)
    {
        addItems = ReadUntilFault(node, "AddItem", e => new PackItem(e));
        clanAddItems = ReadUntilFault(node, "ClanAddItem", e => new PackItem(e));
        totalAddItems = [.. addItems, .. clanAddItems];
        // When no item has the given id, the first item handed out takes its place, the buyer's
        // before the clan's. It stays null if both lists are empty or that item is unknown.
        mainItem = ResourceManager.Get().GetItemByID(node.GetChildInt("MainItemID")) ?? totalAddItems.FirstOrDefault()?.Data;
        referenceItem = node.GetChildInt("ReferenceItem", -1);

        uiType = node.GetChildEnum("UIType", UIType.NONE);
        // The returned list is dropped, since AddCategory itself stores each entry in categories.
        ReadUntilFault(node, "Category", AddCategory);
        sprite = RecordReading.SpriteOrNull(node.GetChildText("Sprite")) ?? mainItem?.sprite;
        banners = ReadUntilFault(node, "Banner", e => new BannerInfo(e));
        // Without this element both sides keep the 125 from their field initializers.
        if (node.GetChild("IconSize") is { } size)
            (iconSizeX, iconSizeY) = ReadIconSize(size);
        decsDetail = node.GetChildText(node.InLanguage("DescDetail"));
        visible = node.GetChildBoolean("Visible", true);
        webLink = node.GetChildText("WebLink", "");

        payment = new(node.GetChild("Payment"));
        buyLimit = new(node.GetChild("BuyLimit"));
        job = Job.FromString(node.GetChildText("Job"));
        gender = Constants.Gender.FromString(node.GetChildText("Gender"));
        buyLevel = node.GetChildInt("BuyLevel", -1);
        minClanLevel = node.GetChildInt("MinClanLevel", -1);
        // Keeps the amount between 1 and 999: a table value of 0 becomes 1, 5000 becomes 999, and
        // a missing one gives 999.
        maxBuyCount = Math.Clamp(node.GetChildInt("MaxBuyCount", MaxAtOnce), 1, MaxAtOnce);
        lifeDays = node.GetChildInt("LifeDays", -1);
        beginAt = ReadMoment(node, "BeginAt");
        endAt = ReadMoment(node, "EndAt");
    }

    /// <summary>The form of a product's tile; the digits are its columns and rows.</summary>
    public enum UIType
    {
        NONE,
        PREVIEW_BANNER,
        BUY_ITEM_11,
        PREVIEW_ITEM_11,
        BUY_BANNER_21,
        TALL_BANNER_12,
        SCROLL_BANNER_32,
        GACHA_BANNER_32,
        FRIEND_BANNER_32,
    }

    public enum TabType
    {
        /// <summary>
        /// Starting at -1 makes ITEMS 0 and the tabs after it 1, 2 and 3.
        /// </summary>
        NOT_IN_SHOP = -1,
        ITEMS,
        AVATAR,
        BEAUTY,
        PRODUCT,
    }

    public static ResourceShopProduct? Get(long id) => ResourceManager.Get().GetShopItemByID(id);

    public static string GetName(long id) => Get(id)?.name ?? $"{id}";

    public static Sprite? GetSprite(long id) => Get(id)?.sprite?.Get();

    public static Sprite? GetSpriteByTag(ResourceTag tag) =>
        ResourceManager.Get().allShopItems.FirstOrDefault(product => product.ContainsTag(tag))?.sprite?.Get();

    /// <summary>
    /// Cells are columns times rows, so a 32 form gives 3, 2 and 6. PREVIEW_BANNER gets zeros just
    /// as NONE does, so a caller must not divide by these numbers unchecked.
    /// </summary>
    public (int columns, int rows, int cells) GetPosSizeAndCount() => uiType switch
    {
        UIType.BUY_ITEM_11 or UIType.PREVIEW_ITEM_11 => (1, 1, 1),
        UIType.BUY_BANNER_21 => (2, 1, 2),
        UIType.TALL_BANNER_12 => (1, 2, 2),
        UIType.SCROLL_BANNER_32 or UIType.GACHA_BANNER_32 or UIType.FRIEND_BANNER_32 => (3, 2, 6),
        _ => (0, 0, 0),
    };

    /// <summary>
    /// The id is compared with those of the items handed out. If an item is in both lists, the
    /// buyer's entry is found first.
    /// </summary>
    public PackItem? GetByIdOrDefault(long shopItemID) => totalAddItems.FirstOrDefault(pack => pack.id == shopItemID);

    /// <summary>A bad entry ends its list, but leaves the product on sale with the entries before it.</summary>
    static List<T> ReadUntilFault<T>(SmartXmlNode node, string key, Func<TXMLElement, T> read)
    {
        // Declared outside the try so that entries read before a fault survive it. If the third of
        // five fails, the first two are returned and the last two are never read.
        List<T> entries = [];
        try
        {
            foreach (var element in node.GetChildren(key))
                entries.Add(read(element));
        }
        catch (DataException error)
        {
            DataException.Report(error.Message);
        }
        return entries;
    }

    static (float x, float y) ReadIconSize(TXMLElement element)
    {
        (float x, float y) size = default;
        try
        {
            // Each side is stored as soon as it is read, so a fault in Y leaves the X already
            // found. A missing attribute counts as 125.
            size.x = element.GetAttributeFloat("X", UsualIconSize);
            size.y = element.GetAttributeFloat("Y", UsualIconSize);
        }
        catch (DataException error)
        {
            DataException.Report(error.Message);
        }
        return size;
    }

    /// <summary>
    /// Null means that there is no usable moment, whether the text is missing, empty or unreadable;
    /// only unreadable text is reported.
    /// </summary>
    static DateTime? ReadMoment(SmartXmlNode node, string key)
    {
        if (node.GetChildText(key) is not { Length: > 0 } text)
            return null;
        // Text with an offset is converted to UTC, so 09:00 at +09:00 becomes 00:00. Text without
        // one keeps its clock time and is not marked as UTC. The invariant culture makes the
        // result independent of the player's system settings.
        if (DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var moment))
            return moment;
        node.Report(key, $"\"{text}\" is not a date and time");
        return null;
    }

    ShopItemCategory AddCategory(TXMLElement element)
    {
        var category = new ShopItemCategory(element);
        // A repeated key leaves the first category in place and throws, which also keeps the
        // categories after it from being read.
        return categories.TryAdd(category.key, category) ? category : throw element.Error("Category", "it is given twice");
    }
}

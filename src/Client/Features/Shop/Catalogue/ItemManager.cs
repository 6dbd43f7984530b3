namespace Orvane;

/// <summary>The shop's catalogue for this character, what it has bought of it, and the ways to buy more.</summary>
public sealed partial class ItemManager : EventListener, IDestroyable
{
    /// <summary>The offer of every product on sale, by product id.</summary>
    public readonly Dictionary<long, TShopItem> TShopItems = [];

    /// <summary>The entry that was made last for each product.</summary>
    public readonly Dictionary<long, ShopItemData> ShopItems = [];

    /// <summary>By key, and so in the order of the tabs.</summary>
    public readonly SortedDictionary<int, ShopCategoryData> ShopCategories = [];

    ItemManager() => Shell.AddListener(this);

    public bool IsDestroyed { get; private set; }

    public static ItemManager Get() => Stage.Local<Holder>().Manager ??= new ItemManager();

    /// <summary>Drops the manager, together with the replies that it still waits for.</summary>
    public static void Clear()
    {
        var holder = Stage.Local<Holder>();
        if (holder.Manager is not { } manager)
            return;
        Shell.RemoveListener(manager);
        manager.IsDestroyed = true;
        holder.Manager = null;
    }

    /// <summary>The offer of a product that the server does not offer itself. Its dates are in ticks.</summary>
    public static TShopItem? GetFakeTShop(ResourceShopProduct? product) => product == null
        ? null
        : new() { data_id = product.id, start_at = product.beginAt?.Ticks ?? 0, until_at = product.endAt?.Ticks ?? 0 };

    public void InitShopItems()
    {
        TShopItems.Clear();
        HasReceipts = false;
        if (MyPlayer.State is not { } player || GameData.SHOP is not { } shop)
            return;

        foreach (var product in ResourceManager.Get().allShopItems)
        {
            if (ShopRule.CheckOnSale(player, product) == StatusCode.SUCCESS)
                TShopItems[product.id] = GetFakeTShop(product)!;
        }
        for (int main = 0; main < shop.GetTotalMainCategoryCount(); main++)
        {
            for (int sub = 0; sub < shop.GetShopSubTabNameArray(main)?.Length; sub++)
                RefreshShopCategoryData(ShopItemCategory.GetKey(main, sub), TShopItems.Values);
        }
    }

    public void RefreshShopCategoryData(int categoryKey, IEnumerable<TShopItem>? tShopItems)
    {
        var category = ShopCategories.ComputeIfAbsent(categoryKey, static key => new ShopCategoryData { Key = key });
        category.ClearData();
        foreach (var offer in tShopItems ?? [])
        {
            if (ResourceShopProduct.Get(offer.data_id) is not { } product
                || !product.categories.TryGetValue(categoryKey, out var place))
                continue;

            // A timed product is for sale only while the server offers it.
            var entry = new ShopItemData(product, place, offer);
            if (entry.IsTimedOffer && product.uiType == ResourceShopProduct.UIType.BUY_ITEM_11 && offer.item_id < 1)
                continue;
            ShopItems[entry.id] = entry;
            category.AddData(entry);
        }
        category.SortData();
    }

    public void UpdateTShopItem(TShopItem? tshop, bool withCategory = false)
    {
        if (tshop == null)
            return;
        TShopItems[tshop.data_id] = tshop;
        foreach (var category in ShopCategories.Values)
            category.GetByIdOrDefault(tshop.data_id)?.tshopItem = tshop;
    }

    public void HandleEvent(GameEvent e)
    {
        if (e.type == GameEventType.MY_PLAYER_UPDATED && e.subTypes.Contains(GameEventType.MY_PLAYER_JOB_UPDATED))
            InitShopItems();
    }

    sealed class Holder
    {
        public ItemManager? Manager { get; set; }
    }
}

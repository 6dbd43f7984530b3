namespace Orvane;

/// <summary>What a clan holds of the clan shop: supplies and buffs are both entries among its private items.</summary>
public static class ClanRule
{
    /// <summary>The clan's entry for a supply or a buff, by the product that started it.</summary>
    public static TItem? GetHeld(TClan? clan, ResourceShopProduct product) =>
        clan?.@private?.items.Find(held => held.data_id == product.id);

    /// <summary>A supply without an end lasts.</summary>
    public static bool IsSupplied(TItem? supply, double now) => supply != null && (supply.until_at < 1 || supply.until_at > now);

    /// <summary>What the master buys with the clan's capital, so that members can buy the product that it refers to.</summary>
    public static IEnumerable<ResourceShopProduct> ListSupplies() =>
        ResourceManager.Get().allClanItems.Where(product => product.categories.ContainsKey(GameData.SHOP!.SHOP_CLAN_MASTER_KEY));

    public static IEnumerable<ClanBuff> ListBuffs() => ResourceManager.Get().allClanItems
        .Where(product => product.categories.ContainsKey(GameData.SHOP!.SHOP_CLAN_BUFF_KEY))
        .Select(ClanBuff.Of).OfType<ClanBuff>();
}

/// <summary>A buff that the clan's master can start for all members.</summary>
/// <param name="Item">Has its prices, its cool-down and its highest level.</param>
public sealed record ClanBuff(ResourceShopProduct Product, ResourceItem Item, ResourceBuff Buff)
{
    public int MaxLevel => Item.oldUpgrade?.maxLevel ?? Item.initLevel;

    public static ClanBuff? Of(ResourceShopProduct product) =>
        product.addItems is [{ Data: { } item }, ..] && ResourceBuff.Get((long)item.param1.Get(0, 0)) is { } buff
            ? new(product, item, buff)
            : null;

    public int GetLevel(TClan? clan) => ClanRule.GetHeld(clan, Product)?.level ?? Item.initLevel;

    public int GetStartPrice(int level) => Item.startPrice.Get(level, 0);

    public long GetUpgradePrice(int level) => Item.upgradePrice.Get(level, 0);

    /// <summary>In seconds.</summary>
    public float GetCoolTime(int level) => Item.coolTime.Get(level, 0);
}

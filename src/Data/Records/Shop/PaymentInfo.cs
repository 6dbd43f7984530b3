namespace Orvane;

/// <summary>The price of a product or a recipe. Some prices rise step by step with every purchase.</summary>
public sealed class PaymentInfo
{
    /// <summary>The answer when it cannot be told what the player holds or has to pay.</summary>
    const int Unknown = -1;

    public readonly Type type;
    public readonly Currency currency;
    public readonly ResourceItem? resPayItem;
    public readonly IReadOnlyList<int> counts = [], originalCounts = [], discountPercents = [];

    public PaymentInfo(TXMLElement? element)
    {
        if (element == null)
            return;
        type = element.GetAttributeEnum("Type", Type.NONE);
        currency = GetCurrency(type);
        resPayItem = ResourceManager.Get().GetItemByID(element.GetAttributeLong("ItemID"));
        counts = CommaList.Readable<int>(element.GetAttributeText("Count"));
        originalCounts = CommaList.Readable<int>(element.GetAttributeText("OriginalCount"));
        discountPercents = CommaList.Readable<int>(element.GetAttributeText("DiscountPercent"));
        if (originalCounts.Count == 0)
            originalCounts = [.. counts.Zip(discountPercents, PriceBefore)];
        else if (discountPercents.Count == 0)
            discountPercents = [.. counts.Zip(originalCounts, PercentOff)];
    }

    public enum Type
    {
        NONE,
        OTHER_PAY,
        FRIENDSHIP_POINT,
        RUBY_STEP,
        RUBY,
        SILVER,
        GOLD,
        MATERIAL = 8,
        CLAN_CAPITAL,
        CLAN_GOLD,
        CLAN_GOLD_STEP,
        EVENT_POINT,
        BEAUTY_COUPON,
        SAPPHIRE,
    }

    public bool HasSteps => type is Type.RUBY_STEP or Type.CLAN_GOLD_STEP;

    /// <summary>The status for holding too little.</summary>
    public int Shortage => type switch
    {
        Type.FRIENDSHIP_POINT => StatusCode.NOT_ENOUGH_FRIENDSHIP_POINT,
        Type.RUBY or Type.RUBY_STEP => StatusCode.NOT_ENOUGH_CASH_MONEY,
        Type.SILVER => StatusCode.NOT_ENOUGH_SILVER,
        Type.GOLD => StatusCode.NOT_ENOUGH_GAME_MONEY,
        Type.MATERIAL => StatusCode.NOT_ENOUGH_MATERIAL,
        Type.CLAN_CAPITAL or Type.CLAN_GOLD or Type.CLAN_GOLD_STEP => StatusCode.NOT_ENOUGH_CLAN_MONEY,
        Type.SAPPHIRE => StatusCode.NOT_ENOUGH_BLUEGEM,
        _ => StatusCode.NOT_ENOUGH_ITEM,
    };

    /// <summary>The item that stands for what is paid; null where that is nothing which a character holds.</summary>
    public long? ItemID => type switch
    {
        Type.GOLD => ItemIDs.GOLD,
        Type.RUBY or Type.RUBY_STEP => ItemIDs.RUBY,
        Type.SILVER => ItemIDs.SILVER,
        Type.SAPPHIRE => ItemIDs.SAPPHIRE,
        Type.FRIENDSHIP_POINT => ItemIDs.FRIENDSHIP_POINT,
        Type.CLAN_GOLD or Type.CLAN_GOLD_STEP => ItemIDs.CLAN_COIN,
        Type.CLAN_CAPITAL => null,
        _ => resPayItem?.id,
    };

    bool IsPaidFromBag => type is Type.OTHER_PAY or Type.MATERIAL or Type.BEAUTY_COUPON;

    public static Currency GetCurrency(Type paymentType) => paymentType switch
    {
        Type.FRIENDSHIP_POINT => Currency.FRIENDSHIP,
        Type.RUBY or Type.RUBY_STEP => Currency.RUBY,
        Type.SILVER => Currency.SILVER,
        Type.GOLD => Currency.GOLD,
        Type.CLAN_CAPITAL => Currency.CLANCAPITAL,
        Type.CLAN_GOLD or Type.CLAN_GOLD_STEP => Currency.CLANGOLD,
        Type.SAPPHIRE => Currency.SAPPHIRE,
        _ => Currency.NONE,
    };

    public int GetCount(int step = 0) => counts.GetClamp(step, Unknown);

    public int GetOriginalCount(int step = 0) => originalCounts.GetClamp(step, Unknown);

    public int GetDiscountPercent(int step = 0) => discountPercents.GetClamp(step, Unknown);

    /// <summary>The price of so many.</summary>
    /// <param name="bought">How many were bought in this period before; only a price with steps minds.</param>
    public long GetTotal(int bought, int count) => Sum(counts, bought, count);

    /// <summary>What so many would cost without the discount; null where there is none.</summary>
    public long? GetOriginalTotal(int bought, int count) =>
        GetOriginalCount(HasSteps ? bought : 0) > 0 ? Sum(originalCounts, bought, count) : null;

    /// <summary>How much of the currency or item the player holds, or -1.</summary>
    public long GetHeldCount(IPlayerState? player) => Held(player) ?? Unknown;

    /// <summary>Whether the player can pay the first step's price, as a status code.</summary>
    public int CheckPayable(IPlayerState? player) => Held(player) is { } held ? Compare(held, GetCount(), Shortage) : Unknown;

    /// <summary>The check before a purchase: it takes a pay item from either bag and names the shortage more exactly.</summary>
    public int CheckPayable(IPlayerState? player, int step)
    {
        if (player == null)
            return StatusCode.BAD_REQUEST;
        if (Held(player) is not { } held)
            return StatusCode.NOT_FOUND_ITEM;
        int price = GetCount(HasSteps ? step : 0);
        if (IsPaidFromBag)
        {
            long fullest = Math.Max(InBag(player, ItemIDs.GAME_BAG), InBag(player, ItemIDs.CABINET_BAG));
            return Compare(fullest, price, StatusCode.NOT_ENOUGH_ITEM);
        }
        return Compare(held, price, type switch
        {
            Type.CLAN_CAPITAL => StatusCode.NOT_ENOUGH_CLAN_CAPITAL,
            Type.EVENT_POINT => StatusCode.NOT_ENOUGH_POINT,
            _ => Shortage,
        });
    }

    static int PriceBefore(int price, int percentOff) =>
        percentOff is > 0 and < 100 ? int.CreateSaturating(price * 100L / (100 - percentOff)) : 0;

    static int PercentOff(int price, int before) =>
        before > price ? int.CreateSaturating(((long)before - price) * 100 / before) : 0;

    long Sum(IReadOnlyList<int> prices, int bought, int count) => Enumerable.Range(0, Math.Max(count, 0))
        .Sum(i => (long)prices.GetClamp(HasSteps ? int.CreateSaturating((long)bought + i) : 0, Unknown));

    static int Compare(long held, int price, int shortage) => held >= price ? StatusCode.SUCCESS : shortage;

    long InBag(IPlayerState player, int bagID) => player.CountItems(bagID, resPayItem!.id);

    long? Held(IPlayerState? player)
    {
        if (player is not { Record: var record })
            return null;
        if (IsPaidFromBag && resPayItem != null)
            return InBag(player, resPayItem.ContainsTag(ResourceTag.BAG_ITEM) ? ItemIDs.GAME_BAG : ItemIDs.CABINET_BAG);
        return type switch
        {
            Type.FRIENDSHIP_POINT => record.currency?.friendship_point,
            Type.RUBY or Type.RUBY_STEP => record.currency?.ruby,
            Type.SILVER => record.currency?.silver,
            Type.GOLD => record.currency?.gold,
            Type.CLAN_CAPITAL => player.Clan?.game_money,
            Type.CLAN_GOLD or Type.CLAN_GOLD_STEP => record.currency?.clan_gold,
            Type.SAPPHIRE => record.currency?.sapphire,
            Type.EVENT_POINT when resPayItem != null => player.GetEventCurrencyCount(resPayItem.id),
            _ => null,
        };
    }
}

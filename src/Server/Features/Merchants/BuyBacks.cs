namespace Orvane.Practice;

/// <summary>What a character has sold lately, which each merchant keeps for a day, just as it was.</summary>
sealed class BuyBacks() : CharacterState("buy-backs")
{
    const int MaxKept = 40;

    public Dictionary<int, List<TRefundItem>> ByMerchant { get; set; } = [];

    /// <summary>The merchant's own list, newest first.</summary>
    public static List<TRefundItem> At(Player player, ResourceUnit merchant)
    {
        var shelves = player.State<BuyBacks>().ByMerchant;
        if (!shelves.TryGetValue(merchant.id, out var shelf))
            shelves[merchant.id] = shelf = [];
        shelf.RemoveAll(entry => entry.until_at <= player.Server.Now);
        return shelf;
    }

    public static void Add(Player player, ResourceUnit merchant, TItem sold)
    {
        var shelf = At(player, merchant);
        long until = (long)player.Server.Now + TimeSpan.SecondsPerDay;
        shelf.Insert(0, new() { id = player.Server.NextID(), titem = sold, until_at = until });
        if (shelf.Count > MaxKept)
            shelf.RemoveAt(MaxKept);
    }
}

/*
 * Turns one reward element of an achievement into the conditions on its receiver and a flat list
 * of items. Read parses the conditions for the ConditionalReward base and leaves the payout to
 * ReadItems, which treats money as items too, so that users handle one kind of thing.
 */
namespace Orvane;

/// <summary>The money and the item that an achievement gives, and who receives them.</summary>
public sealed class AchievementConditionalReward(
    bool? gender, int nation, int job, int minLevel, int maxLevel, List<PackItem> rewardItems)
    : ConditionalReward(gender, nation, job, minLevel, maxLevel)
{
    /// <summary>The attributes that name an amount of money, in the order in which a reward lists them.</summary>
    static readonly (string Attribute, long ItemID)[] Currencies =
    [
        ("GameMoney", ItemIDs.GOLD),
        ("CashMoney", ItemIDs.RUBY),
        ("FriendshipPoint", ItemIDs.FRIENDSHIP_POINT),
        ("ClanContribution", ItemIDs.CLAN_CONTRIBUTION),
        ("ClanCapital", ItemIDs.CLAN_CAPITAL),
        ("ClanCoin", ItemIDs.CLAN_COIN),
        ("GoldMedal", ItemIDs.CLAN_GOLDEN_MEDAL),
    ];

    public readonly List<PackItem> rewardItems = rewardItems;

    public static AchievementConditionalReward Read(TXMLElement e)
    {
        // MinLevel is read first because it is also the default of MaxLevel: MinLevel 30 alone
        // gives 30 to 30, and with neither present both are -1.
        int minLevel = e.GetAttributeInt("MinLevel", -1);
        return new(
            Constants.Gender.FromString(e.GetAttributeText("Gender")),
            ReadNation(e.GetAttributeText("Nation")),
            Job.FromString(e.GetAttributeText("Job")),
            minLevel,
            e.GetAttributeInt("MaxLevel", minLevel),
            ReadItems(e));
    }

    /// <summary>
    /// Currencies come first, in table order, and the named item last. ItemDays applies to them
    /// all, ItemCount to the named item alone.
    /// </summary>
    static List<PackItem> ReadItems(TXMLElement e)
    {
        int days = e.GetAttributeInt("ItemDays");
        int itemCount = e.GetAttributeInt("ItemCount");
        List<PackItem> items = [];
        foreach ((string attribute, long currency) in Currencies)
        {
            // Saturating keeps a large amount positive: 3000000000 becomes 2147483647, where a
            // plain cast would wrap to a negative count.
            if (e.GetAttributeLong(attribute) is > 0 and long amount)
                items.Add(Item(currency, int.CreateSaturating(amount)));
        }
        if (e.GetAttributeLong("ItemID") is > 0 and long itemID)
            items.Add(Item(itemID, itemCount));
        return items;

        PackItem Item(long id, int count) =>
            new(id, grade: 0, count, step: -1, price: -1, days, hours: -1, minutes: -1, seconds: -1);
    }
}

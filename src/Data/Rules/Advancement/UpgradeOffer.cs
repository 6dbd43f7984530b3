using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>The chance and the cost of an item's next upgrade: what the window shows, and the server rolls and charges.</summary>
public sealed class UpgradeOffer
{
    const int PriceStep = 100;

    UpgradeOffer(TItem item, ResourceItem kind, ResourceUpgrade rule, AdvanceTerms terms)
    {
        Rule = rule;
        Chance = rule.GetUpChance(item.level);
        IsGuaranteed = item.level < item.up_guarantee;
        Bonus = EventRule.GetHotTimeItemUpgradeAddPercent(terms.HotTimes) is >= 1 and var hotBonus
            ? hotBonus
            : EventRule.GetEventItemUpgradeSuccessAddPercent(terms.Events, kind.type, item.level, kind.minGrade, kind.itemPower);
        Discount = EventRule.GetHotTimeItemUpgradeDiscountCostRatio(terms.HotTimes) is > 0 and var hotDiscount
            ? hotDiscount
            : EventRule.GetEventItemUpgradeDiscountCostRatio(terms.Events, kind.type, item.level, kind.minGrade, kind.itemPower);

        var cost = rule.GetCost(item.level);
        int CountOf(float? factor) => factor is { } some ? ItemRule.GetUpgradeCostCount(some, kind.itemPower) : 0;
        Scroll = new(ItemRule.GetUpgradeScrollIDbyLevel(kind.type, item.level), CountOf(cost?.scroll));
        Stabilizer = new(GameData.ITEM.UPGRADE_STABILIZER_ITEM_ID, CountOf(cost?.stabilizer));
        Accelerator = new(GameData.ITEM.UPGRADE_ACCELERATOR_ITEM_ID, CountOf(cost?.accelerator));
        ExtraScrollCount = CountOf(cost?.addPercentItem);
        if (cost != null)
        {
            int gold = ItemRule.GetUpgradeGold(cost.gold, kind.itemPower);
            Price = terms.HasBuff(ResourceTag.TUTORIAL_BUFF_UPGRADE)
                ? 0
                : (Math.Max(gold - (long)(Discount * gold), 0) + PriceStep - 1) / PriceStep * PriceStep;
        }

        TopLevel = Math.Min(GameData.ITEM.UPGRADE_MAX_LEVEL, kind.upgradeMaxLevels.GetSafe(kind.minGrade, 0));
        Refusal = kind.ContainsTag(ResourceTag.NO_UPGRADE) || Chance == null || item.level >= TopLevel ? ITEM_NOT_UPGRADABLE
            : item.up_durability < 1 ? ITEM_NO_DURABILITY
            : item.@sealed ? ITEM_SEALED
            : item.locked ? ITEM_LOCKED
            : SUCCESS;
    }

    public ResourceUpgrade Rule { get; }

    public ResourceUpgrade.UpChance? Chance { get; }

    /// <summary>Percent that a hot time, or else a festival, adds.</summary>
    public int Bonus { get; }

    /// <summary>The share that a hot time, or else a festival, takes off the price.</summary>
    public float Discount { get; }

    /// <summary>The chance without an extra-chance scroll.</summary>
    public int Percent => Chance == null ? 0 : Math.Min(Chance.percent + Bonus, 100);

    /// <summary>A failure does the item no harm.</summary>
    public bool IsGuaranteed { get; }

    public int TopLevel { get; }

    /// <summary>In gold; null when the rule names no cost for this step.</summary>
    public long? Price { get; }

    public Need Scroll { get; }

    public Need Stabilizer { get; }

    public Need Accelerator { get; }

    public int ExtraScrollCount { get; }

    /// <summary>What the item itself has against it, whatever the player holds.</summary>
    public int Refusal { get; }

    /// <returns>Null for what is no equipment, or has no rule.</returns>
    public static UpgradeOffer? For(TItem? item, AdvanceTerms terms) =>
        item.GetData() is { } kind && ResourceUpgrade.Get(item) is { } rule ? new(item!, kind, rule, terms) : null;

    public static bool IsExtraScroll(ResourceItem? kind) =>
        kind is { upgradeAddPercent: > 0 } && kind.ContainsTag(ResourceTag.MATERIAL_UPGRADE);
}

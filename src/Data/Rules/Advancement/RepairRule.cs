/*
 * Rates the equipment given up against the item being repaired, and turns the total into a chance
 * and a price. CalcRepairVal sets the value to reach, and CalcRepairMaterialVal gives what one
 * material adds towards it. GetChance divides the total by that value and caps the result, while
 * GetPrice passes both on to CalcRepairCost. Neither calls Helps or GetRefusal, so a caller has to
 * make those checks itself.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>The chance and the cost of restoring an item's upgrade durability by giving up other equipment.</summary>
public static class RepairRule
{
    public const int MaxMaterials = 5;

    /// <summary>
    /// Only Helps applies this, and strictly: against a target value of 1000, a material worth 10
    /// does not count.
    /// </summary>
    const float MinShare = 0.01f;
    const int PriceStep = 100;

    /// <summary>
    /// The setting is in whole percent, so 80 gives 0.8.
    /// </summary>
    public static float MaxChance => GameData.ITEM.ITEM_UP_DURABILITY_REPAIR_MAX_PERCENT * 0.01f;

    static GameDataPlayer Settings => GameData.PLAYER;

    /// <summary>The value of materials that would make the repair certain, but for the cap.</summary>
    public static float CalcRepairVal(TItem? tItem) => tItem.GetData() is { } kind
        ? Settings.REPAIR_UP_DURABILITY_POWER_CORRECTION * kind.itemPower
            + Settings.REPAIR_UP_DURABILITY_LEVEL_CORRECTION * (tItem!.level + 1)
        : 0;

    /// <summary>
    /// Adds up shares for power, level and grade, each a fraction of the target's own value, then
    /// scales the sum.
    /// </summary>
    public static float CalcRepairMaterialVal(TItem? target, TItem? material)
    {
        if (target.GetData() is not { } repaired || material.GetData() is not { } given)
            return 0;
        float value = CalcRepairVal(target);
        float weight = Settings.REPAIR_UP_DURABILITY_LEVEL_WEIGHT;
        float byPower = Divide(value * Settings.REPAIR_UP_DURABILITY_POWER_RATIO * given.itemPower, repaired.itemPower);
        // The weight bends the level curve: with weight 2 and criteria 10, a level 5 material
        // earns a quarter of the full level share.
        float byLevel = Divide(
            value * Settings.REPAIR_UP_DURABILITY_LEVEL_RATIO * MathF.Pow(material!.level, weight),
            MathF.Pow(Settings.REPAIR_UP_DURABILITY_LEVEL_CRITERIA, weight));
        float byGrade = Divide(
            value * Settings.REPAIR_UP_DURABILITY_GRADE_RATIO * given.minGrade, Settings.REPAIR_UP_DURABILITY_GRADE_CRITERIA);
        var special = ResourceManager.Get().GetItemUpDurabilityByItemDataId(repaired.id);
        // The same kind of item takes its fixed bonus even if a special entry exists; with
        // neither, the factor is 1.
        float bonus = repaired.id == given.id
            ? GameData.ITEM.ITEM_UP_DURABILITY_BONUS_VALUE_SAME_MAT
            : special?.GetItemUpDurabilityBonusValue(given.originID) ?? 1;
        // Despite its name, the SUBTRACTION setting is a factor.
        return Settings.REPAIR_UP_DURABILITY_SUBTRACTION * (byPower + byLevel + byGrade) * bonus;
    }

    public static float CalcTotalRepairMaterialVal(TItem? repairItem, IEnumerable<TItem>? matItemList) =>
        matItemList?.Sum(material => CalcRepairMaterialVal(repairItem, material)) ?? 0;

    /// <summary>
    /// Rounds up to full hundreds: 730 becomes 800, while 700 stays.
    /// </summary>
    public static int CalcRepairCost(float targetVal, float totalMatVal) => PriceStep * (int)Math.Ceiling(
        (Math.Sqrt(targetVal) * Settings.REPAIR_UP_DURABILITY_TARGET_COST_RATIO
            + Math.Sqrt(totalMatVal) * Settings.REPAIR_UP_DURABILITY_MAT_COST_RATIO) / PriceStep);

    public static int GetPrice(TItem? target, IEnumerable<TItem> materials) =>
        CalcRepairCost(CalcRepairVal(target), CalcTotalRepairMaterialVal(target, materials));

    /// <summary>From 0 to <see cref="MaxChance"/>.</summary>
    public static float GetChance(TItem? target, IEnumerable<TItem> materials) =>
        Math.Min(Math.Clamp(Divide(CalcTotalRepairMaterialVal(target, materials), CalcRepairVal(target)), 0, 1), MaxChance);

    /// <summary>Whether the material is of the target's class of equipment, and good enough to count.</summary>
    public static bool Helps(TItem target, TItem material) => target.id != material.id
        && target.GetData() is { } repaired && material.GetData() is { } given
        && ItemRule.GetEquipType(repaired.type) == ItemRule.GetEquipType(given.type)
        && Divide(CalcRepairMaterialVal(target, material), CalcRepairVal(target)) > MinShare;

    /// <summary>What the item itself has against it.</summary>
    public static int GetRefusal(TItem target) => target.locked ? ITEM_LOCKED
        : target.@sealed ? ITEM_SEALED
        : target.up_durability_max < 1 ? ITEM_NO_MAX_UP_DURABILITY
        : target.up_durability >= target.up_durability_max ? ITEM_UP_DURABILITY_NOT_ZERO
        : SUCCESS;

    /// <summary>
    /// A zero divisor yields 0, not infinity or NaN, so a target without value gets no chance.
    /// </summary>
    static float Divide(float value, float by) => by == 0 ? 0 : value / by;
}
